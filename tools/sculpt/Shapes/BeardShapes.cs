using System.Numerics;

namespace Sculpt.Shapes;

/// <summary>Beards: the skin itself, thicker inside a line that a barber would draw.</summary>
public static class BeardShapes
{
    private static readonly Vector3 Low = new(-0.13f, 2.06f, -0.03f);
    private static readonly Vector3 High = new(0.13f, 2.32f, 0.19f);

    private static readonly Vector2[] Moustache = [new(0, 2.2285f), new(0.014f, 2.2290f), new(0.034f, 2.2140f), new(0.041f, 2.1980f), new(0.035f, 2.1985f), new(0.020f, 2.2120f), new(0, 2.2145f)];

    private static readonly Vector2[] Jaw =
    [
        new(0, 2.1840f), new(0.018f, 2.1850f), new(0.034f, 2.1960f), new(0.040f, 2.2080f), new(0.056f, 2.2080f), new(0.074f, 2.2320f), new(0.083f, 2.2950f),
        new(0.110f, 2.2950f), new(0.110f, 2.18f), new(0.085f, 2.15f), new(0.05f, 2.120f), new(0, 2.108f),
    ];

    private static readonly Vector2[] Chin = [new(0, 2.1840f), new(0.016f, 2.1850f), new(0.032f, 2.1980f), new(0.042f, 2.1980f), new(0.034f, 2.1650f), new(0.026f, 2.12f), new(0, 2.112f)];

    private static readonly Vector2[] Strap =
    [
        new(0, 2.1680f), new(0.030f, 2.1720f), new(0.055f, 2.1900f), new(0.076f, 2.2200f), new(0.083f, 2.2950f), new(0.110f, 2.2950f), new(0.110f, 2.18f), new(0.05f, 2.122f), new(0, 2.110f),
    ];

    public static readonly Part[] All =
    [
        Make("beard_full", 0, 0.0100f, Moustache, Jaw),
        Make("beard_short", 1, 0.0060f, Moustache, Jaw),
        Make("beard_goatee", 2, 0.0080f, Moustache, Chin),
        Make("beard_moustache", 3, 0.0075f, Moustache),
        Make("beard_strap", 4, 0.0060f, Strap),
    ];

    private static Part Make(string name, int number, float thickness, params Vector2[][] lines) => new(name, point => Shape(point, thickness, lines), Low, High, 0.0052f, 1500, Bones.Head, HairShapes.MapTo(HairCut.All.Length + number))
    {
        FarTriangles = 90,
        Relief = Relief.Hair,
        IsBuried = static point => -0.004f - HeadShapes.Head(point),
        Gloss = point => Density(point, lines),
    };

    private static float Shape(Vector3 point, float thickness, Vector2[][] lines)
    {
        // Longest at the chin.
        var length = thickness * (1 + 0.7f * Math.Clamp((2.175f - point.Y) / 0.04f, 0, 1) * Math.Clamp((point.Z - 0.03f) / 0.05f, 0, 1));
        length *= Math.Clamp((2.295f - point.Y) / 0.045f, 0.25f, 1);
        var curls = thickness * 0.16f * Grain.Along(point, -Vector3.UnitY);
        return HeadShapes.Head(point) - float.Lerp(-0.010f, length + curls, Math.Clamp(Grown(point, lines) / 0.014f + 0.62f, 0, 1));
    }

    private static float Density(Vector3 point, Vector2[][] lines) =>
        Math.Clamp(Grown(point, lines) / 0.011f + 0.15f + 0.5f * Grain.Along(point, -Vector3.UnitY), 0, 1);

    /// <summary>How far inside the beard a place lies. It ends before the ears and below the jaw.</summary>
    private static float Grown(Vector3 point, Vector2[][] lines)
    {
        var place = new Vector2(MathF.Abs(point.X), point.Y);
        var ahead = point.Z - float.Lerp(0.030f, 0.002f, Math.Clamp((point.Y - 2.12f) / 0.10f, 0, 1));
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
            if (a.Y > place.Y != b.Y > place.Y && place.X < a.X + (place.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X))
                isInside = !isInside;
        }
        return isInside ? nearest : -nearest;
    }
}
