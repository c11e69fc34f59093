/*
 * Builds trousers from a seat and one leg, mirrored by Twice into the smooth field Uncut. Hung
 * drapes a sheet over the legs once, on first use, with Pattern giving each point's place in the
 * cut cloth. Sewn combines the smooth field with that drape, then trims the hem and waist and
 * hollows the openings, while Map lays each leg on its own picture area.
 */
using System.Numerics;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Straight trousers that break over the shoes.</summary>
public static class TrouserShapes
{
    private const float LegX = 0.130f;

    private static readonly Loft Seat = new(
        new(0.98f, 0.100f, 0.050f, 0.060f),
        new(1.06f, 0.215f, 0.128f, 0.150f),
        new(1.16f, 0.232f, 0.150f, 0.178f) { Square = 2.2f },
        new(1.28f, 0.222f, 0.148f, 0.168f) { Square = 2.2f },
        new(1.42f, 0.196f, 0.140f, 0.136f));

    // Thigh, knee, calf, and the hem over the heel.
    private static readonly Loft Leg = new(
        new(0.00f, 0.088f, 0.124f, 0.100f) { X = LegX, Z = -0.002f },
        new(0.14f, 0.082f, 0.102f, 0.092f) { X = LegX, Z = -0.006f },
        new(0.30f, 0.084f, 0.086f, 0.098f) { X = LegX, Z = -0.008f },
        new(0.48f, 0.090f, 0.088f, 0.106f) { X = LegX, Z = -0.008f },
        new(0.66f, 0.090f, 0.094f, 0.092f) { X = LegX, Z = 0.002f },
        new(0.76f, 0.094f, 0.100f, 0.092f) { X = LegX, Z = 0.004f },
        new(0.94f, 0.110f, 0.116f, 0.110f) { X = LegX - 0.004f, Z = 0.004f },
        new(1.12f, 0.122f, 0.126f, 0.136f) { X = LegX - 0.010f, Z = 0 },
        new(1.24f, 0.112f, 0.120f, 0.140f) { X = LegX - 0.018f, Z = 0 });

    // Higher in front, where they lie on the shoe.
    private static readonly Field Hem = point => (point.Y - 0.056f - point.Z * 0.30f) / 1.044f;

    /// <summary>
    /// Cloth reads Seat and Leg, so both must be declared above this field; static fields are
    /// initialised in written order.
    /// </summary>
    private static readonly Field Uncut = Twice(Cloth().At);

    /// <summary>
    /// The two openings are positive where cloth is absent: below the slanted hem and above 1.42.
    /// The sheet runs higher than the finished trousers, which Sewn ends at 1.31.
    /// </summary>
    private static readonly Lazy<Drape> Hung = new(() => new Drape(Uncut, new(-0.38f, -0.03f, -0.27f), new(0.38f, 1.50f, 0.27f), [point => 0.002f - Hem(point), point => point.Y - 1.42f], 0.015f, Hang));

    public static readonly Part Trousers = new("trousers", Sewn, new(-0.38f, 0.0f, -0.27f), new(0.38f, 1.5f, 0.26f), 0.0115f, 4400, Bones.Legs, Map)
    {
        Softness = 0.05f,
        Middle = static point => float.Lerp(0.004f, 0.12f, Ease((point.Y - 0.94f) / 0.10f)),
        FarTriangles = 600,
        Seams = [point => point.X, point => point.Z],
        Surroundings = BodyShapes.Legless,
    };

    private static Clay Cloth() => new Clay()
        .Add(0, Seat.At)
        .Add(0.035f, Leg.At);

    // Hollow at the hems: there the cloth is thin, and thicker upwards. Under the shirt they make room for it, and end.
    private static float Sewn(Vector3 point)
    {
        const float thickness = 0.014f, lining = 0.040f, rounded = 0.007f, room = 0.020f, top = 1.31f;
        // The drape is consulted only within 0.06 of the smooth surface; farther away the folds
        // cannot move the surface enough to matter.
        var outside = Uncut(point);
        if (MathF.Abs(outside) < 0.06f)
            outside -= Hung.Value.At(point);
        // Adding to the field shrinks it, here by up to 0.020 at the waist.
        outside += room * Ease((point.Y - 1.10f) / 0.08f);
        // Hem is a true distance from the slanted plane, positive above it, as 1.044 is the length
        // of (1, 0.30).
        var height = Hem(point);
        // The wall is 0.014 thick at the hem and 0.014 + 0.040 * 0.6 = 0.038 where the hollow
        // ends, 0.040 higher.
        var hollow = Math.Max(outside + thickness + Math.Max(height, 0) * 0.6f, height - lining);
        return Math.Max(Math.Max(Rounded(outside, -height, rounded), point.Y - top), -hollow);
    }

    private static ClothSheet Hang(Mesh mesh)
    {
        var sheet = new ClothSheet(mesh, Pattern, point => point.Y > 1.34f || Hem(point) < 0.010f, stiffness: 0.5f);
        sheet.Settle(BodyShapes.Legs, seconds: 1.2f);
        return sheet;
    }

    // Cut a little longer at the knees and above the shoes, and turned round the legs.
    private static Vector3 Pattern(Vector3 point)
    {
        // Past climbs smoothly from 0 to 1 and is 0.5 at its place, so the extra length gathers
        // round heights 0.13 and 0.66 and totals 0.023 well above both.
        var y = point.Y + 0.013f * Past(point.Y, 0.13f, 0.11f) + 0.010f * Past(point.Y, 0.66f, 0.14f);
        var side = MathF.Sign(point.X);
        var leg = new Vector3(side * LegX, y, 0);
        // The turn peaks at 14 degrees at height 0.55 and fades to none at 0 and 1.1. It is
        // opposite on the two legs, and zero at X = 0, where side is 0.
        var turn = point.Y < 1.1f ? MathF.Sin((1.1f - point.Y) / 1.1f * MathF.PI) * 14 * side : 0;
        return leg + Vector3.Transform(point with { Y = y } - leg, Framework.Transform.Turn(0, turn, 0));
    }

    private static float Past(float height, float place, float width) => 0.5f + 0.5f * MathF.Tanh((height - place) / width);

    private static Vector2 Map(Vector3 point, Vector3 middle)
    {
        // The leg is chosen by middle, not by point, so a point on the centre line goes to the
        // same picture as its middle. The left leg is mirrored to share the right one's formula.
        var isRight = middle.X > 0;
        var x = isRight ? point.X : -point.X;
        // Higher up the two legs become one body, whose inner seams meet in the middle.
        var centre = float.Lerp(LegX, 0.055f, Math.Clamp((point.Y - 1.02f) / 0.22f, 0, 1));
        var angle = MathF.Atan2(point.Z, x - centre);
        var around = Round.Share(angle, middle.Z);
        return FigureMap.In(isRight ? FigureMap.RightLeg : FigureMap.LeftLeg, around, (1.46f - point.Y) / 1.43f);
    }
}
