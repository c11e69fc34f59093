using Framework.Animation;
using Sculpt;
using Sculpt.Shapes;

// Shapes every figure anew and writes it for the game: dotnet run --project tools/sculpt -c Release
const float MiddleShare = 0.38f;
var folder = args.Length > 0 ? args[0] : Path.Combine("content", "figures");
var hair = HeadGearShapes.All.Where(part => part.Name.StartsWith("hair", StringComparison.Ordinal)).ToArray();
Part[] parts =
[
    HeadShapes.HeadPart, ArmShapes.Arms, ArmShapes.Forearms, ArmShapes.Gloves, ArmShapes.KeeperGloves,
    ClothShapes.Shirt, ClothShapes.Collar, ClothShapes.Trousers,
    GearShapes.Shoes, GearShapes.Pads, GearShapes.KeeperPads, GearShapes.Bat,
    .. HeadGearShapes.All, .. hair.Select(HeadGearShapes.UnderCap),
];
Field body = point => Math.Min(Math.Min(ClothShapes.Shirt.Shape(point), ClothShapes.Trousers.Shape(point)), Math.Min(HeadShapes.Head(point), GearShapes.Shoes.Shape(point)));
var bars = new Part("helmet", point => 1, default, default, 1, 0, Bones.Head, Grille.Map);

var pieces = parts.Select(part => (part.Name, Details: Shape(part))).Append((bars.Name, Details: [Bars(joints: 12, sides: 5), Bars(joints: 6, sides: 3)])).ToList();
var shirt = pieces.First(piece => piece.Name == ClothShapes.Shirt.Name).Details;
pieces.Add(("lettering", [.. shirt.Select(Patch.Lettering.CutFrom)]));
pieces.Add(("badge", [.. shirt.Take(2).Select(Patch.Badge.CutFrom)]));
var meshes = pieces.GroupBy(piece => piece.Name).Select(group => new FigureMesh(group.Key,
    [.. Enumerable.Range(0, group.Max(piece => piece.Details.Count)).Select(level => FigureMesh.Detail.Join(group.Where(piece => piece.Details.Count > level).Select(piece => piece.Details[level])))])).ToArray();
foreach (var mesh in meshes)
    Console.WriteLine($"{mesh.Name}: {string.Join(", ", mesh.Details.Select(detail => detail.Corners.Length / 3))} triangles");

Directory.CreateDirectory(folder);
FigureMesh.Save(Path.Combine(folder, "figures.bin"), meshes);

List<FigureMesh.Detail> Shape(Part part)
{
    Field surroundings = part.Bones == Bones.Prop ? part.Shape : point => Math.Min(part.Shape(point), body(point));
    var near = Simplifier.Reduce(Mesher.Build(part.Shape, part.Low, part.High, part.Cell), part.Triangles);
    List<FigureMesh.Detail> details = [Baker.Bake(near, part, part.Shape, surroundings)];
    var middle = Simplifier.Reduce(near, (int)(part.Triangles * MiddleShare));
    details.Add(Baker.Bake(middle, part, part.Shape, surroundings));
    if (part.FarTriangles > 0)
        details.Add(Baker.Bake(Simplifier.Reduce(middle, part.FarTriangles), part, part.Shape, surroundings));
    return details;
}

FigureMesh.Detail Bars(int joints, int sides) => Baker.Bake(Grille.Build(joints, sides), bars, normals: null, point => 1);
