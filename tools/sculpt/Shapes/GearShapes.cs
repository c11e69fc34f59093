/*
 * Models the shoes and the bat as parts. A shoe is built on the +x side and doubled, while the bat
 * is centred on x = 0 and needs no doubling. Each map splits its picture in two along the same
 * surface that the part names as a seam, so a seam and its map must change together.
 */
using System.Numerics;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Shoes and the bat.</summary>
public static class GearShapes
{
    /// <summary>
    /// Positive on the outer half of a shoe, negative on the inner. It stands above Shoes because
    /// the Seams list there reads its value at once.
    /// </summary>
    private static readonly Field ShoeSide = point => MathF.Abs(point.X) - 0.128f;

    public static readonly Part Shoes = new("shoes", Twice(ShoeShape().At), new(-0.23f, -0.02f, -0.16f), new(0.23f, 0.24f, 0.36f), 0.0070f, 2600, Bones.Feet, MapShoe)
    {
        Softness = 0.02f,
        FarTriangles = 260,
        Seams = [ShoeSide],
        Gloss = static _ => 0.25f,
    };

    public static readonly Part Bat = new("bat", BatShape().At, new(-0.12f, -0.10f, -0.22f), new(0.12f, 0.07f, 1.10f), 0.0065f, 1500, Bones.Prop, MapBat)
    {
        FarTriangles = 160,
        Seams = [point => point.Y - 0.008f],
        Surroundings = static _ => 1,
        Gloss = static point => point.Z > 0.28f ? 0.35f : 0.1f,
    };

    private static Clay ShoeShape()
    {
        var shoe = new Clay()
            .Add(0, Cone(new(0.124f, 0.068f, -0.060f), 0.049f, new(0.130f, 0.060f, 0.10f), 0.051f))
            .Add(0.03f, Egg(new(0.135f, 0.050f, 0.195f), new(0.056f, 0.046f, 0.108f)))
            .Add(0.03f, Cone(new(0.124f, 0.085f, -0.036f), 0.050f, new(0.124f, 0.160f, -0.024f), 0.049f))
            .Add(0.02f, Cone(new(0.129f, 0.095f, 0.085f), 0.030f, new(0.126f, 0.165f, 0.018f), 0.034f))
            .Cut(0.004f, Below(new(0, 0.026f, 0), Vector3.UnitY));
        // Laces over the tongue, and a toe cap.
        for (var lace = 0; lace < 5; lace++)
        {
            // Five laces climb from height 0.108 to 0.162 while z falls from 0.105 to 0.031,
            // following the tongue. Add changes the clay itself, so its result can be dropped
            // here.
            var (y, z) = (0.108f + lace * 0.0135f, 0.105f - lace * 0.0185f);
            shoe.Add(0.002f, Cone(new(0.104f, y - 0.004f, z), 0.0055f, new(0.152f, y - 0.004f, z), 0.0055f));
        }
        // The sole is added after the cut at 0.026, which would otherwise remove it; it fills
        // heights 0 to 0.036. The last cut takes a notch out from under it, leaving a heel.
        return shoe
            .Add(0.002f, And(Egg(new(0.135f, 0.046f, 0.200f), new(0.059f, 0.047f, 0.107f)), Below(new(0, 0, 0.225f), -Vector3.UnitZ)))
            .Add(0.002f, And(Cone(new(0.124f, 0.016f, -0.060f), 0.056f, new(0.135f, 0.016f, 0.215f), 0.063f), point => MathF.Abs(point.Y - 0.018f) - 0.018f))
            .Cut(0.004f, And(Below(new(0, 0.012f, 0.03f), Vector3.UnitY), Box(new(0.128f, 0, 0.035f), new(0.08f, 0.02f, 0.04f), 0.004f)));
    }

    /// <summary>It lies along +z with its face to +y, and the hands meet at the origin.</summary>
    private static Clay BatShape() => new Clay()
        .Add(0, Cone(new(0, 0, -0.122f), 0.0235f, new(0, 0, 0.27f), 0.0205f))
        .Add(0.004f, Ball(new(0, 0, -0.126f), 0.0255f))
        .Add(0.03f, Box(new(0, -0.003f, 0.655f), new(0.0775f, 0.022f, 0.385f), 0.012f))
        .Add(0.04f, Cone(new(0, -0.010f, 0.34f), 0.020f, new(0, -0.036f, 0.78f), 0.036f))
        .Add(0.03f, Cone(new(0, -0.036f, 0.78f), 0.036f, new(0, -0.012f, 1.00f), 0.020f))
        .Cut(0.006f, And(Below(new(0, 0.018f, 0), -Vector3.UnitY), Below(new(0, 0, 0.30f), -Vector3.UnitZ)));

    /// <summary>
    /// The middle picks the half, so that points sharing it stay on one side. Both halves meet near
    /// 0.5 at the top, height 0.215, and reach 0.01 and 0.99 at the ground.
    /// </summary>
    private static Vector2 MapShoe(Vector3 point, Vector3 middle) =>
        FigureMap.In(FigureMap.Shoe, (point.Z + 0.13f) / 0.44f, (ShoeSide(middle) > 0 ? 0.49f : 0.51f) + (0.215f - point.Y) / 0.215f * (ShoeSide(middle) > 0 ? -0.48f : 0.48f));

    /// <summary>
    /// The face is centred on 0.25 and the back on 0.75. The blade's edge at x = 0.0775 lies 0.20
    /// from that centre, so neither side spills into the other.
    /// </summary>
    private static Vector2 MapBat(Vector3 point, Vector3 middle) =>
        FigureMap.In(FigureMap.Bat, (middle.Y > 0.008f ? 0.25f : 0.75f) + point.X / 0.17f * 0.44f, (point.Z + 0.2f) / 1.25f);
}
