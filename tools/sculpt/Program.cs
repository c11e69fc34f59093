using System.Diagnostics;
using Framework.Animation;
using Sculpt;
using Sculpt.Shapes;

// Shapes every figure anew and writes it for the game: dotnet run --project tools/sculpt -c Release
var folder = args.Length > 0 ? args[0] : Path.Combine("content", "figures");
var hair = HeadGearShapes.All.Where(part => part.Name.StartsWith("hair", StringComparison.Ordinal)).ToArray();
Part[] parts =
[
    HeadShapes.HeadPart, ArmShapes.Arms, ArmShapes.Forearms, ArmShapes.Gloves, ArmShapes.KeeperGloves,
    ClothShapes.Shirt, ClothShapes.Trousers,
    GearShapes.Shoes, GearShapes.Pads, GearShapes.KeeperPads, GearShapes.Bat,
    .. HeadGearShapes.All, .. hair.Select(HeadGearShapes.UnderCap),
];
Field body = point => Math.Min(Math.Min(ClothShapes.Shirt.Shape(point), ClothShapes.Trousers.Shape(point)), Math.Min(HeadShapes.Head(point), GearShapes.Shoes.Shape(point)));

var meshes = new List<FigureMesh>();
foreach (var part in parts)
{
    var clock = Stopwatch.StartNew();
    var fine = Mesher.Build(part.Shape, part.Low, part.High, part.Cell);
    Field surroundings = part.Bones == Bones.Prop ? part.Shape : point => Math.Min(part.Shape(point), body(point));
    var near = Simplifier.Reduce(fine, part.Triangles);
    List<FigureMesh.Detail> details = [Baker.Bake(near, part, part.Shape, surroundings)];
    if (part.FarTriangles > 0)
        details.Add(Baker.Bake(Simplifier.Reduce(near, part.FarTriangles), part, part.Shape, surroundings));
    meshes.Add(new FigureMesh(part.Name, details));
    Console.WriteLine($"{part.Name}: {fine.Triangles.Count / 3} to {string.Join(", ", details.Select(detail => detail.Corners.Length / 3))} triangles in {clock.ElapsedMilliseconds} ms");
}

var bars = new Part("grille", point => 1, default, default, 1, 0, Bones.Head, Grille.Map);
meshes.Add(new FigureMesh("grille", [Baker.Bake(Grille.Build(), bars, normals: null, point => 1)]));

Directory.CreateDirectory(folder);
FigureMesh.Save(Path.Combine(folder, "figures.bin"), meshes);
