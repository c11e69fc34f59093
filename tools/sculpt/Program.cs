/*
 * Meshes each chosen part at two or three levels of detail, carves its fine shape into a shared
 * relief, and writes all meshes and reliefs to the content folder. Shape does this for one part;
 * bars, collar and lettering are then added as further pieces, and pieces of one name are joined
 * level by level. Carving happens while the pieces are listed, so the reliefs must be loaded
 * before that and saved after it.
 */
using Framework.Animation;
using Sculpt;
using Sculpt.Shapes;

// Shapes figures anew and writes them for the game: dotnet run --project tools/sculpt -c Release
// With names of pieces behind it, such as "head hair_short", it leaves the others as they are.
const float MiddleShare = 0.34f;
var folder = Path.Combine("content", "figures");
var file = Path.Combine(folder, "figures.bin");
Part[] parts =
[
    HeadShapes.HeadPart, ArmShapes.Arms, ArmShapes.Forearms, GloveShapes.Gloves, GloveShapes.KeeperGloves,
    TrouserShapes.Trousers, ShirtShapes.Shirt,
    GearShapes.Shoes, PadShapes.Pads, PadShapes.KeeperPads, GearShapes.Bat,
    .. HeadGearShapes.All, .. HairShapes.All, .. HairShapes.UnderCaps, .. BeardShapes.All,
];
if (args.Length > 0)
    parts = [.. parts.Where(part => args.Contains(part.Name))];
var reliefs = new[] { new Relief(Relief.Kit, 2048), new Relief(Relief.Skin, 1024), new Relief(Relief.Hair, 2048) }.ToDictionary(relief => relief.Name);
// A partial run carves over the earlier pictures, or the places of parts left out would be lost.
if (args.Length > 0)
    foreach (var relief in reliefs.Values)
        relief.Load(folder);
// Grille makes the mesh, so the shape, box, cell and triangle count here are only fillers that
// never reach the Mesher.
var bars = new Part("helmet", point => 1, default, default, 1, 0, Bones.Head, Grille.Map);
var collar = new Collar();
var collared = ShirtShapes.Shirt with { Map = collar.Map, Seams = [] };

// The list forces Shape to run here, once for each part; left lazy, every later look at the pieces
// would mesh and carve again.
var pieces = parts.Select(part => (part.Name, part.Relief, Details: Shape(part))).ToList();
if (pieces.Exists(piece => piece.Name == bars.Name))
    pieces.Add((bars.Name, bars.Relief, [Bars(joints: 18, sides: 5), Bars(joints: 6, sides: 3)]));
// Without a shirt, Find gives an empty tuple whose Details is null, and the pattern doesn't match.
if (pieces.Find(piece => piece.Name == ShirtShapes.Shirt.Name) is { Details: { } shirt })
{
    pieces.Add(("lettering", Relief.Kit, [.. shirt.Select(detail => Patch.Cut(detail, FigureMap.Lettering))]));
    pieces.Add((collared.Name, collared.Relief, [Collar(joints: 24, isRounded: true), Collar(joints: 10, isRounded: true), Collar(joints: 5, isRounded: false)]));
}
var meshes = args.Length > 0 ? FigureMesh.Load(file).ToDictionary() : [];
foreach (var group in pieces.GroupBy(piece => piece.Name))
{
    // A piece with fewer levels is missing from the farther ones: the bars have two, so a third
    // level of the helmet goes without them.
    var levels = Enumerable.Range(0, group.Max(piece => piece.Details.Count))
        .Select(level => FigureMesh.Detail.Join(group.Where(piece => piece.Details.Count > level).Select(piece => piece.Details[level])));
    meshes[group.Key] = new FigureMesh(group.Key, group.First().Relief, [.. levels]);
    Console.WriteLine($"{group.Key}: {string.Join(", ", meshes[group.Key].Details.Select(detail => detail.Corners.Length / 3))} triangles");
}

Directory.CreateDirectory(folder);
FigureMesh.Save(file, meshes.Values);
foreach (var relief in reliefs.Values)
    relief.Save(folder);

List<FigureMesh.Detail> Shape(Part part)
{
    var whole = Mesher.Build(part.Shape, part.Low, part.High, part.Cell);
    // What is buried goes first, so that the triangles allowed are spent on what can be seen.
    var near = Simplifier.Reduce(part.IsBuried == null ? whole : Slicer.Keep(whole, part.IsBuried), part.Triangles);
    List<FigureMesh.Detail> details = [Baker.Bake(near, part, part.Shape)];
    if (part.IsCarved)
        reliefs[part.Relief].Carve(details[0], part, point => Math.Min(part.Shape(point), part.Surroundings(point)));
    // Each level is reduced from the one before: arms with 5200 triangles aim for 1768 here, then
    // 420.
    var middle = Simplifier.Reduce(near, (int)(part.Triangles * MiddleShare));
    details.Add(Baker.Bake(middle, part, part.Shape));
    if (part.FarTriangles > 0)
        details.Add(Baker.Bake(Simplifier.Reduce(middle, part.FarTriangles), part, part.Shape));
    return details;
}

FigureMesh.Detail Bars(int joints, int sides) => Baker.Bake(Grille.Build(joints, sides), bars, normals: null);

FigureMesh.Detail Collar(int joints, bool isRounded) => Baker.Bake(collar.Build(joints, isRounded), collared, normals: null);
