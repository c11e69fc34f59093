using System.Numerics;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Hair: a cap that thins out at the hairline, and locks that lie on it as they were combed.</summary>
public static class HairShapes
{
    private const int Locks = 420;

    private static readonly Vector3 Low = new(-0.19f, 2.08f, -0.23f);
    private static readonly Vector3 High = new(0.19f, 2.56f, 0.21f);
    private static readonly Vector3 Middle = new(0, 2.335f, -0.014f);
    private static readonly Vector3 Skull = new(0.1045f, 0.1085f, 0.130f);

    /// <summary>Above which height hair grows, by degrees round from the front.</summary>
    private static readonly (float Angle, float Height)[] Hairline =
    [
        (0, 2.402f), (16, 2.406f), (30, 2.398f), (42, 2.376f), (52, 2.340f), (62, 2.302f), (70, 2.262f), (82, 2.262f), (88, 2.316f),
        (100, 2.328f), (112, 2.320f), (122, 2.272f), (136, 2.236f), (160, 2.214f), (180, 2.210f),
    ];

    // What a cap presses down.
    private static readonly Field UnderCapLine = Below(new(0, 2.342f, 0), new Vector3(0, 1, -0.10f));

    public static readonly Part[] All = [.. HairCut.All.Select(Make)];

    public static readonly Part[] UnderCaps = [.. All.Select(hair => hair with
    {
        Name = hair.Name + "_under",
        Shape = point => Math.Max(hair.Shape(point), UnderCapLine(point)),
        Triangles = hair.Triangles / 2,
        FarTriangles = 90,
        IsCarved = false,
    })];

    /// <summary>Each cut and each beard has its own square of their common relief.</summary>
    public static PictureMap MapTo(int number)
    {
        const float side = 0.25f;
        var place = new Vector4(number % 4 * side, number / 4 * side, side, side);
        return (point, middle) => HeadGearShapes.Map(place, point, middle, high: 2.53f, low: 2.08f);
    }

    private static Part Make(HairCut cut, int number)
    {
        var locks = Lay(cut);
        var hair = new Clay().Add(0, point => Cap(cut, point)).Add(0.006f, locks);
        if (cut.More != null)
            hair.Add(0.006f, cut.More);
        return new Part(cut.Name, point => hair.At(point) - Strands(cut, point), Low, High, 0.0052f, cut.Length > 0 ? 3200 : 1800, Bones.Head, MapTo(number))
        {
            FarTriangles = 170,
            Relief = Relief.Hair,
            Seams = [point => point.X],
            IsBuried = point => -0.006f - HeadShapes.Head(point),
            Gloss = point => Density(cut, point),
        };
    }

    private static float Cap(HairCut cut, Vector3 point)
    {
        var above = point.Y - LineAt(point);
        var thickness = float.Lerp(cut.Sides, cut.Top, Math.Clamp((point.Y - 2.33f) / 0.06f, 0, 1));
        return HeadShapes.Scalp(0)(point) - float.Lerp(-0.010f, thickness, Math.Clamp(above / 0.016f + 0.45f, 0, 1));
    }

    private static float LineAt(Vector3 point)
    {
        var angle = MathF.Atan2(MathF.Abs(point.X), point.Z) * 180 / MathF.PI;
        var next = 1;
        while (next < Hairline.Length - 1 && Hairline[next].Angle < angle)
            next++;
        var (from, to) = (Hairline[next - 1], Hairline[next]);
        return float.Lerp(from.Height, to.Height, (angle - from.Angle) / (to.Angle - from.Angle));
    }

    /// <summary>Spreads locks evenly over the scalp.</summary>
    private static Field Lay(HairCut cut)
    {
        var chance = new Random(3);
        var locks = new List<(Field Shape, Vector3 Middle, float Reach)>();
        for (var number = 0; number < Locks && cut.Length > 0; number++)
        {
            var up = 1 - 1.75f * (number + 0.5f) / Locks;
            var (sin, cos) = MathF.SinCos(number * 2.39996f);
            var flat = MathF.Sqrt(1 - up * up);
            var outwards = new Vector3(sin * flat, up, cos * flat);
            var root = Middle + outwards * Skull;
            var above = root.Y - LineAt(root);
            if (above < 0.004f)
                continue;
            // Shorter towards the hairline, where it also lies flatter.
            var full = Math.Clamp(above / 0.06f, 0.3f, 1);
            var away = Vector3.Normalize(outwards / Skull);
            var way = Vector3.Normalize(cut.Comb(root - Middle)) + cut.Disorder * new Vector3(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f);
            way = Vector3.Normalize(way - away * Vector3.Dot(way, away));
            var length = cut.Length * full * (0.8f + 0.4f * chance.NextSingle());
            var thickness = float.Lerp(cut.Sides, cut.Top, Math.Clamp((root.Y - 2.33f) / 0.06f, 0, 1)) - cut.Width * 0.5f;
            var line = new Vector3[5];
            for (var piece = 0; piece < line.Length; piece++)
            {
                var share = piece / (line.Length - 1f);
                // It rises from the root and sinks back to the others.
                line[piece] = Above(root + way * (length * share), thickness + cut.Lift * length * full * MathF.Sin(share * 2.2f));
            }
            var middle = (line[0] + line[^1]) / 2;
            locks.Add((Cord(line, cut.Width * (0.6f + 0.4f * full), cut.Width * 0.4f), middle, Vector3.Distance(middle, line[0]) + cut.Width * 1.6f));
        }
        return point =>
        {
            var nearest = 0.05f;
            foreach (var (shape, middle, reach) in locks)
                if (Vector3.Distance(point, middle) - reach < nearest)
                    nearest = Math.Min(nearest, shape(point));
            return nearest;
        };
    }

    private static Vector3 Above(Vector3 point, float height)
    {
        var scalp = HeadShapes.Scalp(0);
        for (var round = 0; round < 3; round++)
            point += (height - scalp(point)) * Mesher.Normal(scalp, point);
        return point;
    }

    private static float Strands(HairCut cut, Vector3 point) => 0.0011f * Grain.Along(point, Vector3.Normalize(cut.Comb(point - Middle)));

    // Single hairs reach over the hairline and the skin shows between them; a lock that stands off the head is dense.
    private static float Density(HairCut cut, Vector3 point)
    {
        var grown = (point.Y - LineAt(point) - 0.004f) / 0.020f + 0.45f * Grain.Along(point, Vector3.Normalize(cut.Comb(point - Middle)));
        return Math.Clamp(Math.Max(grown, (HeadShapes.Head(point) - 0.005f) / 0.004f), 0, 1);
    }
}
