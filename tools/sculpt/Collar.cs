using System.Numerics;
using Framework.Animation;
using Sculpt.Shapes;

namespace Sculpt;

/// <summary>A shirt's collar. Cloth this thin comes out of a field with ragged edges, so it is laid row by row between drawn lines.</summary>
public sealed class Collar
{
    private const float Thickness = 0.0045f;

    // His right half, from the throat to the nape: where the collar folds over, and where its leaf ends.
    private static readonly Vector3[] Fold = [new(0.001f, 1.984f, 0.116f), new(0.048f, 2.042f, 0.080f), new(0.086f, 2.082f, 0.026f), new(0.091f, 2.098f, -0.040f), new(0.058f, 2.108f, -0.094f), new(0, 2.111f, -0.113f)];
    private static readonly Vector3[] Edge = [new(0.070f, 1.956f, 0.130f), new(0.100f, 2.004f, 0.086f), new(0.124f, 2.040f, 0.028f), new(0.122f, 2.056f, -0.050f), new(0.076f, 2.056f, -0.118f), new(0, 2.054f, -0.140f)];

    private readonly Dictionary<Vector3, Vector2> places = [];

    /// <param name="joints">Pieces along each half.</param>
    /// <param name="isRounded">With rounded fold and hem, for eyes that are near.</param>
    public Mesh Build(int joints, bool isRounded)
    {
        var mesh = new Mesh([], []);
        for (var joint = -joints; joint <= joints; joint++)
        {
            var row = Across(1 - Math.Abs(joint) / (float)joints, isRounded);
            for (var corner = 0; corner < row.Length; corner++)
            {
                var (here, point) = (mesh.Points.Count, row[corner].Point with { X = row[corner].Point.X * Math.Sign(joint) });
                mesh.Points.Add(point);
                places[point] = new Vector2(0.5f + 0.45f * joint / joints, row[corner].Down);
                if (joint < joints && corner < row.Length - 1)
                    mesh.Triangles.AddRange([here, here + 1, here + row.Length, here + 1, here + row.Length + 1, here + row.Length]);
            }
        }
        return mesh;
    }

    public Vector2 Map(Vector3 point, Vector3 middle) => FigureMap.In(FigureMap.Collar, places[point].X, places[point].Y);

    // From inside at the neck, over the fold and down the leaf.
    private static (Vector3 Point, float Down)[] Across(float along, bool isRounded)
    {
        var (fold, edge) = (OnShirt(Curve(Fold, along)), OnShirt(Curve(Edge, along)));
        var outwards = Vector3.Normalize((fold - ShirtCut.Neck) with { Y = 0 });
        var inside = fold - outwards * 0.012f - Vector3.UnitY * 0.04f;
        if (!isRounded)
            return [(inside, 0.1f), (fold, 0.3f), (edge, 0.7f)];
        var under = -Mesher.Normal(ShirtShapes.Surface, edge, 0.01f);
        return
        [
            (inside, 0.1f),
            (fold - outwards * Thickness - Vector3.UnitY * Thickness, 0.25f),
            (fold + Vector3.UnitY * 0.001f, 0.3f),
            (Leaf(0.15f), 0.39f),
            (Leaf(0.55f), 0.63f),
            (Leaf(0.92f), 0.85f),
            (edge, 0.9f),
            (edge + under * 0.014f, 0.95f),
        ];

        Vector3 Leaf(float share) => OnShirt(Vector3.Lerp(fold, edge, share) + outwards * (0.005f * MathF.Sqrt(MathF.Sin(share * MathF.PI))));
    }

    private static Vector3 OnShirt(Vector3 point)
    {
        for (var round = 0; round < 4; round++)
            point += Math.Max(0, 2 * Thickness - ShirtShapes.Surface(point)) * 0.7f * Mesher.Normal(ShirtShapes.Surface, point, 0.01f);
        return point;
    }

    // Through every point; beyond the nape it goes on as its own mirror image.
    private static Vector3 Curve(Vector3[] line, float along)
    {
        var from = Math.Min((int)(along * (line.Length - 1)), line.Length - 2);
        var t = along * (line.Length - 1) - from;
        var (b, c) = (line[from], line[from + 1]);
        var a = from > 0 ? line[from - 1] : 2 * b - c;
        var d = from + 2 < line.Length ? line[from + 2] : b with { X = -b.X };
        return b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }
}
