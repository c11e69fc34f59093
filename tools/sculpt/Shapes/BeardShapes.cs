/*
 * Builds the beard parts as fields over the head, negative inside. Make ties each beard's outlines
 * to two functions: Shape raises the surface off the skin, and Density says how much hair covers
 * it. Both ask Grown how deep a point lies within the outlines, and Grown asks Inside for each
 * outline. The outlines are flat drawings seen from the front, so depth along z is limited
 * separately in Grown.
 */
using System.Numerics;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Beards: the skin itself, thicker inside a line that a barber would draw.</summary>
public static class BeardShapes
{
    private static readonly Vector3 Low = new(-0.13f, 2.06f, -0.03f);
    private static readonly Vector3 High = new(0.13f, 2.32f, 0.19f);

    /// <summary>
    /// Only the +x half is drawn, because Grown folds points by |x|. An outline starts and ends at
    /// x = 0, and neighbouring points must differ, or Inside divides by zero.
    /// </summary>
    private static readonly Vector2[] Moustache = [new(0, 2.2270f), new(0.016f, 2.2285f), new(0.036f, 2.2180f), new(0.047f, 2.1970f), new(0.039f, 2.1970f), new(0.028f, 2.2070f), new(0, 2.2105f)];

    private static readonly Vector2[] Jaw =
    [
        new(0, 2.1880f), new(0.010f, 2.1870f), new(0.020f, 2.1800f), new(0.034f, 2.1860f), new(0.040f, 2.2120f), new(0.058f, 2.2160f), new(0.080f, 2.2380f), new(0.091f, 2.2900f),
        new(0.120f, 2.2900f), new(0.120f, 2.18f), new(0.085f, 2.162f), new(0.05f, 2.140f), new(0, 2.130f),
    ];

    private static readonly Vector2[] Chin =
    [
        new(0, 2.1880f), new(0.010f, 2.1870f), new(0.020f, 2.1780f), new(0.033f, 2.1830f), new(0.038f, 2.2040f), new(0.048f, 2.2020f), new(0.045f, 2.1650f), new(0.030f, 2.136f), new(0, 2.131f),
    ];

    private static readonly Vector2[] Strap =
    [
        new(0, 2.1740f), new(0.030f, 2.1740f), new(0.058f, 2.1900f), new(0.080f, 2.2200f), new(0.091f, 2.2900f), new(0.120f, 2.2900f), new(0.120f, 2.18f), new(0.05f, 2.141f), new(0, 2.131f),
    ];

    /// <summary>
    /// Static fields are set in textual order, so this stays below the outlines and bounds it
    /// reads.
    /// </summary>
    public static readonly Part[] All =
    [
        Make("beard_full", 0, 0.0085f, 1, Moustache, Jaw),
        Make("beard_short", 1, 0.0030f, 0.72f, Moustache, Jaw),
        Make("beard_goatee", 2, 0.0050f, 0.90f, Moustache, Chin),
        Make("beard_moustache", 3, 0.0055f, 1, Moustache),
        Make("beard_strap", 4, 0.0040f, 0.82f, Moustache, Strap),
    ];

    /// <summary>
    /// Beards take the map squares after those of the hair cuts, so each number must be unique.
    /// MapTo's squares are a quarter wide, which leaves room for 16 cuts and beards together.
    /// </summary>
    private static Part Make(string name, int number, float thickness, float density, params Vector2[][] lines) => new(name, point => Shape(point, thickness, lines), Low, High, 0.0036f, 1500, Bones.Head, HairShapes.MapTo(HairCut.All.Length + number))
    {
        FarTriangles = 90,
        Carried = HeadShapes.Carried,
        Relief = Relief.Hair,
        IsBuried = static point => -0.001f - HeadShapes.Earless(point),
        Shade = static point => 0.62f + 0.38f * Grain.Along(point, -Vector3.UnitY),
        Gloss = point => Density(point, density, lines),
    };

    private static float Shape(Vector3 point, float thickness, Vector2[][] lines)
    {
        // Longest at the chin.
        var length = thickness * (1 + 0.7f * Math.Clamp((2.175f - point.Y) / 0.04f, 0, 1) * Math.Clamp((point.Z - 0.03f) / 0.05f, 0, 1));
        // Fullness grows over the first 0.012 inside the line and fades out between heights 2.22
        // and 2.28, to meet the hair at the sides. The last term of the result sinks the surface
        // under the skin from 0.008 outside the line, which hides its edge.
        var grown = Grown(point, lines);
        var full = Ease(grown / 0.012f) * Ease((2.280f - point.Y) / 0.06f);
        var curls = length * full * 0.05f * Grain.Along(point, -Vector3.UnitY);
        return HeadShapes.Earless(point) - float.Lerp(HairShapes.Clearance, length, full) - curls + 0.010f * Ease((-grown - 0.008f) / 0.010f);
    }

    // It thins out over a finger's width on the cheek, and ends sharply at the lips.
    private static float Density(Vector3 point, float density, Vector2[][] lines)
    {
        // The edge is 0.006 wide within 0.025 of the mouth's middle and 0.018 beyond 0.060.
        var edge = float.Lerp(0.006f, 0.018f, Ease((Vector2.Distance(new(point.X, point.Y), new(0, 2.205f)) - 0.025f) / 0.035f));
        var grain = Grain.Along(point * 1.4f, -Vector3.UnitY);
        return Math.Clamp(Ease(Grown(point, lines) / edge + 0.45f + 0.2f * grain) * (density + (1.05f - density) * 0.40f * grain), 0, 1);
    }

    /// <summary>How far inside the beard a place lies. It ends before the ears and below the jaw.</summary>
    private static float Grown(Vector3 point, Vector2[][] lines)
    {
        var place = new Vector2(MathF.Abs(point.X), point.Y);
        var ahead = point.Z - float.Lerp(0.030f, 0.002f, Math.Clamp((point.Y - 2.12f) / 0.10f, 0, 1));
        // Max joins the outlines and Min then limits them to what lies far enough forward. At
        // least one outline is needed, since Max throws on none.
        return Math.Min(ahead, lines.Max(line => Inside(line, place)));
    }

    /// <summary>How far inside a line a place lies; negative outside.</summary>
    private static float Inside(Vector2[] line, Vector2 place)
    {
        var (nearest, isInside) = (float.MaxValue, false);
        for (var index = 0; index < line.Length; index++)
        {
            var (a, b) = (line[index], line[(index + 1) % line.Length]);
            // Both halves meet in the middle: that side is no edge.
            if (a.X > 0 || b.X > 0)
            {
                var way = b - a;
                nearest = Math.Min(nearest, Vector2.Distance(place, a + way * Math.Clamp(Vector2.Dot(place - a, way) / way.LengthSquared(), 0, 1)));
            }
            // Counts the edges crossed on the way towards +x; an odd count is inside. The height
            // test also rules out a.Y == b.Y, so the division is sound. For the moustache, (0.02,
            // 2.22) crosses just one edge, at x = 0.032, and so is inside.
            if (a.Y > place.Y != b.Y > place.Y && place.X < a.X + (place.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X))
                isInside = !isInside;
        }
        return isInside ? nearest : -nearest;
    }
}
