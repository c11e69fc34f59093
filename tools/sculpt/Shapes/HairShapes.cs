using System.Numerics;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Hair: a cap that thins out at the hairline, and locks that lie on it as they were combed.</summary>
public static class HairShapes
{
    /// <summary>The thinnest hair lies this far above the skin, so that the coarser meshes of the two don't cross.</summary>
    public const float Clearance = 0.0024f;

    private const int Locks = 420;

    private static readonly Vector3 Low = new(-0.19f, 2.08f, -0.23f);
    private static readonly Vector3 High = new(0.19f, 2.56f, 0.21f);
    private static readonly Vector3 Middle = new(0, 2.332f, -0.014f);
    private static readonly Vector3 Skull = new(0.1025f, 0.1030f, 0.128f);

    /// <summary>Above which height hair grows, by degrees round from the front.</summary>
    private static readonly (float Angle, float Height)[] Hairline =
    [
        (0, 2.376f), (16, 2.378f), (32, 2.381f), (41, 2.372f), (48, 2.344f), (56, 2.322f), (68, 2.300f), (74, 2.262f), (83, 2.262f), (88, 2.300f),
        (100, 2.308f), (110, 2.298f), (120, 2.256f), (136, 2.222f), (160, 2.204f), (180, 2.200f),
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
            IsBuried = point => -0.002f - HeadShapes.Earless(point),
            Shade = point => 0.70f + 0.30f * Grain.Along(point * 0.6f, CombedAt(cut, point)),
            Gloss = point => Density(cut, point),
        };
    }

    private static float Cap(HairCut cut, Vector3 point)
    {
        var above = point.Y - LineAt(point);
        // It stays on the skin a little beyond its last hairs, so that its own edge is never seen.
        return HeadShapes.Earless(point) - Thickness(cut, point) + 0.012f * Ease((-above - 0.010f) / 0.012f);
    }

    private static float Thickness(HairCut cut, Vector3 point)
    {
        var full = float.Lerp(cut.Sides, cut.Top, Ease((point.Y - 2.33f) / 0.08f)) + cut.Front * Ease(point.Z / 0.08f) * Ease((point.Y - 2.375f) / 0.07f) * Ease(1.25f - MathF.Abs(point.X) / 0.08f);
        return float.Lerp(Clearance, full, Ease((point.Y - LineAt(point) + 0.002f) / 0.048f));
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
            if (above < 0.010f || (cut.Shaved > 0 && root.Y < 2.372f))
                continue;
            // Shorter towards the hairline, where it also lies flatter.
            var full = Math.Clamp(above / 0.06f, 0.3f, 1);
            var away = Vector3.Normalize(outwards / Skull);
            var way = CombedAt(cut, root) + cut.Disorder * new Vector3(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f);
            way = Vector3.Normalize(way - away * Vector3.Dot(way, away));
            var length = cut.Length * full * (0.8f + 0.4f * chance.NextSingle());
            var line = new Vector3[5];
            for (var piece = 0; piece < line.Length; piece++)
            {
                var share = piece / (line.Length - 1f);
                // It rises from the root and sinks back to the others.
                var place = Above(root + way * (length * share), 0);
                var rise = cut.Lift * length * full * MathF.Sin(share * 2.2f);
                // None hangs over the hairline: there it sinks into the skin.
                var sunk = cut.Width * (0.62f + Ease((LineAt(place) + 0.012f - place.Y) / 0.012f));
                line[piece] = Above(place, Thickness(cut, Above(place, cut.Top)) + rise - sunk);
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
        var scalp = HeadShapes.Earless;
        for (var round = 0; round < 3; round++)
            point += (height - scalp(point)) * Mesher.Normal(scalp, point);
        return point;
    }

    private static Vector3 CombedAt(HairCut cut, Vector3 point) => Vector3.Normalize(cut.Comb(point - Middle));

    private static float Strands(HairCut cut, Vector3 point) => 0.0004f * Grain.Along(point, CombedAt(cut, point));

    // Single hairs reach over the hairline and the skin shows between them; a lock that stands off the head is dense.
    private static float Density(HairCut cut, Vector3 point)
    {
        var grain = Grain.Along(point, CombedAt(cut, point));
        var grown = Ease((point.Y - LineAt(point) + 0.007f) / 0.018f + 0.13f * grain);
        var shaved = cut.Shaved * (1 - Ease((point.Y - 2.28f) / 0.09f)) * (1 + 0.25f * grain);
        return Math.Max(grown * (1 - shaved), Ease((HeadShapes.Earless(point) - 0.004f) / 0.003f));
    }
}
