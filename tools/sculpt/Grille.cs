/*
 * Builds the bars as tubes appended to one shared mesh: four that Curve bends round the front,
 * then two uprights just behind them. Each bar is a function from 0 to 1, which AddTube samples
 * into rings of points joined by triangles. Joints must be at least 1, since AddTube divides by
 * it.
 */
using System.Numerics;
using Framework.Animation;

namespace Sculpt;

/// <summary>The bars before a batsman's face: thin tubes, bent round the chin.</summary>
public static class Grille
{
    private const float Thickness = 0.0052f;

    /// <param name="joints">Pieces along each bar.</param>
    /// <param name="sides">Faces round it.</param>
    public static Mesh Build(int joints, int sides)
    {
        var mesh = new Mesh([], []);
        foreach (var (y, forward) in new[] { (2.252f, 0.178f), (2.215f, 0.186f), (2.178f, 0.186f), (2.142f, 0.172f) })
            AddTube(mesh, joints, sides, t => Curve(t, y, forward));
        AddTube(mesh, joints, sides, t => new Vector3(0.046f, float.Lerp(2.252f, 2.142f, t), Curve(0.39f, 0, 0.186f).Z - 0.010f + MathF.Sin(t * MathF.PI) * 0.008f));
        AddTube(mesh, joints, sides, t => new Vector3(-0.046f, float.Lerp(2.252f, 2.142f, t), Curve(0.39f, 0, 0.186f).Z - 0.010f + MathF.Sin(t * MathF.PI) * 0.008f));
        return mesh;
    }

    public static Vector2 Map(Vector3 point, Vector3 middle) => FigureMap.In(FigureMap.Metal, 0.5f, 0.5f);

    // From one ear guard round the front to the other; the bars draw together where they are screwed on.
    private static Vector3 Curve(float t, float y, float forward)
    {
        // The 0.999 keeps the cosine just above zero at both ends, because a negative one raised
        // to 0.7 would give NaN. There the bars have closed up: the one at 2.142 has risen to
        // about 2.216, the one at 2.252 only to 2.258.
        var (sin, cos) = MathF.SinCos((t - 0.5f) * MathF.PI * 0.999f);
        return new Vector3(sin * 0.134f, float.Lerp(y, 2.262f, 0.62f * MathF.Pow(1 - cos, 1.5f)), MathF.Pow(cos, 0.7f) * (forward + 0.03f) - 0.03f);
    }

    private static void AddTube(Mesh mesh, int joints, int sides, Func<float, Vector3> line)
    {
        for (var joint = 0; joint <= joints; joint++)
        {
            var t = joint / (float)joints;
            var way = Vector3.Normalize(line(Math.Min(1, t + 0.01f)) - line(Math.Max(0, t - 0.01f)));
            // A reference axis parallel to the bar would give a zero cross product and NaN, so the
            // uprights use X instead of Y.
            var side = Vector3.Normalize(Vector3.Cross(way, MathF.Abs(way.Y) > 0.8f ? Vector3.UnitX : Vector3.UnitY));
            var up = Vector3.Cross(side, way);
            for (var corner = 0; corner < sides; corner++)
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.Tau / sides);
                var point = mesh.Points.Count;
                mesh.Points.Add(line(t) + (side * cos + up * sin) * Thickness);
                if (joint == joints)
                    continue;
                // The remainder joins the last corner to the first of the same ring.
                var next = point - corner + (corner + 1) % sides;
                mesh.Triangles.AddRange([point, next, point + sides, next, next + sides, point + sides]);
            }
        }
    }
}
