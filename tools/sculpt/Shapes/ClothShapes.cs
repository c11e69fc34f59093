/*
 * Models a shirt, its collar and trousers as parts, each with a shape, bounds and a map onto the
 * figure's picture. The shapes are put together on the +x side, ruffled by a fold function and
 * only then doubled by Twice, so both sides carry the same folds. The map functions fold x in the
 * same way, and left and right share one piece of the picture.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Shirt and trousers, cut loose as cricketers wear them.</summary>
public static class ClothShapes
{
    private static readonly Vector3 Shoulder = Body.RestOf(Bone.RightUpperArm);
    /// <summary>
    /// Sleeves end here, 0.285 along the arm. OnSleeve spans 0.30, so the cuff falls at 0.95 of its
    /// picture; lengthening the sleeve past 0.30 would run off it.
    /// </summary>
    private static readonly Vector3 Cuff = Shoulder + Body.ArmAtRest(1) * 0.285f;

    private static readonly Vector3 Neck = new(0, 2.045f, -0.010f);

    /// <summary>
    /// Beyond |x| = 0.238 the sleeve's map takes over from the trunk's. The bounds must leave room
    /// for the folds as well as for the plain shape.
    /// </summary>
    public static readonly Part Shirt = new("shirt", Twice(Ruffle(ShirtShape().At, ShirtFolds)), new(-0.62f, 1.1f, -0.26f), new(0.62f, 2.16f, 0.26f), 0.0115f, 4000, Bones.Trunk, OnShirt)
    {
        Softness = 0.05f,
        FarTriangles = 600,
        Seam = point => MathF.Abs(point.X) - 0.238f,
        MapBeyondSeam = OnSleeve,
    };

    public static readonly Part Collar = new("shirt", Twice(CollarShape().At), new(-0.2f, 1.8f, -0.2f), new(0.2f, 2.16f, 0.2f), 0.0065f, 640, Bones.Trunk, OnCollar) { FarTriangles = 90 };

    public static readonly Part Trousers = new("trousers", Twice(Ruffle(TrouserShape().At, TrouserFolds)), new(-0.36f, 0.02f, -0.26f), new(0.36f, 1.5f, 0.26f), 0.0125f, 3600, Bones.Legs, OnTrousers)
    {
        Softness = 0.035f,
        FarTriangles = 560,
    };

    /// <summary>
    /// The order matters: every Cut comes after the Adds, so none fills an opening again. The first
    /// cut ends the sleeve and is held to x over 0.27 to spare the trunk. The second hollows the
    /// sleeve: its cone starts 0.045 beyond the cuff, but its round end of 0.070 reaches 0.025 back
    /// inside. The last two cut the hem and the neck hole.
    /// </summary>
    private static Clay ShirtShape() => new Clay()
        .Add(0, Wide(1.52f, Cone(new(0, 1.805f, 0.002f), 0.141f, new(0, 1.53f, 0.004f), 0.122f)))
        .Add(0.04f, Wide(1.55f, Cone(new(0, 1.53f, 0.004f), 0.122f, new(0, 1.05f, 0), 0.152f)))
        .Add(0.05f, Cone(new(0, 1.985f, -0.028f), 0.082f, new(0.235f, 1.922f, -0.012f), 0.080f))
        .Add(0.05f, Cone(new(0, 2.010f, -0.052f), 0.082f, new(0.13f, 1.975f, -0.030f), 0.070f))
        .Add(0.05f, Egg(new(0.10f, 1.825f, 0.082f), new(0.088f, 0.075f, 0.058f)))
        .Add(0.05f, Egg(new(0.12f, 1.84f, -0.080f), new(0.09f, 0.11f, 0.055f)))
        .Add(0.06f, Egg(new(0.085f, 1.26f, -0.075f), new(0.115f, 0.15f, 0.100f)))
        .Add(0.04f, Cone(Shoulder, 0.084f, Shoulder + Body.ArmAtRest(1) * 0.45f, 0.090f))
        .Cut(0.008f, And(Below(Cuff, -Body.ArmAtRest(1)), Below(new(0.27f, 0, 0), -Vector3.UnitX)))
        .Cut(0.006f, Cone(Cuff + Body.ArmAtRest(1) * 0.045f, 0.070f, Cuff + Body.ArmAtRest(1) * 0.2f, 0.076f))
        .Cut(0.008f, Below(new(0, 1.165f, 0), Vector3.UnitY))
        .Cut(0.010f, Cone(Neck, 0.074f, Neck + new Vector3(0, 0.2f, 0), 0.10f));

    private static Clay CollarShape() => new Clay()
        .Add(0, FoldedBand)
        .Add(0.002f, Box(new(0, 1.925f, 0.146f), new(0.018f, 0.072f, 0.006f), 0.004f, Transform.Turn(-9, 0, 0)));

    // Upright at the neck, then laid over outwards, and open in front.
    private static float FoldedBand(Vector3 point)
    {
        const float half = 0.036f, thickness = 0.0095f;
        var up = Vector3.Normalize(new Vector3(0, 1, 0.30f));
        var p = point - Neck - new Vector3(0, -0.010f, 0);
        var along = Vector3.Dot(p, up);
        // The band is 0.086 in radius at the top and widens below 0.016, reaching 0.118 at its
        // lower edge, where along is -0.036.
        var radius = 0.086f + Math.Max(0, 0.016f - along) * 0.62f;
        // Distance to a rectangle in radius and height, less 0.002 to round its corners. Both
        // parts stop at 0, so the value is never below -0.002, however deep the point.
        var band = new Vector2(Math.Max(MathF.Abs((p - up * along).Length() - radius) - thickness, 0), Math.Max(MathF.Abs(along) - half, 0)).Length() - 0.002f;
        // Positive within the gap, whose half width grows from 0.007 at the top to 0.029 at the
        // bottom. It applies only in front, or the collar would be split at the back as well.
        var opening = 0.007f + (half - along) * 0.30f - MathF.Abs(p.X);
        return p.Z > 0 ? Math.Max(band, opening) : band;
    }

    private static Clay TrouserShape() => new Clay()
        .Add(0, Wide(1.45f, Cone(new(0, 1.40f, 0), 0.105f, new(0, 1.25f, -0.004f), 0.126f)))
        .Add(0.05f, Egg(new(0.085f, 1.23f, -0.060f), new(0.085f, 0.10f, 0.080f)))
        .Add(0.05f, Cone(new(0.106f, 1.20f, 0), 0.108f, new(0.130f, 0.70f, 0.008f), 0.088f))
        .Add(0.04f, Cone(new(0.130f, 0.70f, 0.008f), 0.088f, new(0.134f, 0.16f, -0.012f), 0.080f))
        .Add(0.03f, Cone(new(0.134f, 0.14f, 0.010f), 0.080f, new(0.134f, 0.04f, 0.012f), 0.084f))
        .Cut(0.008f, Below(new(0, 0.078f, 0), Vector3.UnitY));

    // Cloth hangs from the chest in long soft folds and bunches at the waist.
    private static float ShirtFolds(Vector3 p)
    {
        // Folds start at height 1.72 and are full from 1.37 down. The sleeve's term below reads
        // p.X without its sign removed, so it relies on being called for the +x side.
        var hang = Math.Clamp((1.72f - p.Y) / 0.35f, 0, 1);
        var long1 = MathF.Sin(p.X * 26 + MathF.Sin(p.Y * 7) * 1.6f + p.Z * 9);
        var bunch = MathF.Sin(p.Y * 42 + p.X * 14 + MathF.Sin(p.Z * 15) * 1.5f) * MathF.Exp(-MathF.Pow((p.Y - 1.40f) / 0.12f, 2));
        var sleeve = Math.Clamp((p.X - 0.27f) / 0.1f, 0, 1) * MathF.Sin((p.X - p.Y) * 30 + p.Z * 22);
        return hang * long1 * 0.0055f + bunch * 0.0045f + sleeve * 0.004f;
    }

    private static float TrouserFolds(Vector3 p)
    {
        // Each bell curve keeps its wrinkles near one height: at 0.12 from the knee's 0.66 they
        // are down to 37%. Only the crease runs the whole length.
        var knee = MathF.Exp(-MathF.Pow((p.Y - 0.66f) / 0.12f, 2)) * MathF.Sin(p.Y * 48 + p.Z * 14 + p.X * 9);
        var ankle = MathF.Exp(-MathF.Pow((p.Y - 0.16f) / 0.12f, 2)) * MathF.Sin(p.Y * 58 + p.Z * 17 - p.X * 12);
        var crotch = MathF.Exp(-MathF.Pow((p.Y - 1.14f) / 0.10f, 2)) * MathF.Sin(p.Y * 34 + p.X * 40);
        var crease = MathF.Sin(p.Y * 6 + p.Z * 20 + p.X * 18);
        return knee * 0.0055f + ankle * 0.008f + crotch * 0.005f + crease * 0.003f;
    }

    private static Vector2 OnShirt(Vector3 point) => FigureMap.In(FigureMap.Shirt, Around(point), (2.04f - point.Y) / 0.9f);

    private static Vector2 OnCollar(Vector3 point) => FigureMap.In(FigureMap.Collar, Around(point), (2.10f - point.Y) / 0.26f);

    private static Vector2 OnSleeve(Vector3 point)
    {
        // Across the picture goes the angle round the arm, 0 opposite the palm and 1 at the palm;
        // down it goes the distance from the shoulder.
        var p = point with { X = MathF.Abs(point.X) } - Shoulder;
        return FigureMap.In(FigureMap.Sleeve, MathF.Atan2(MathF.Abs(p.Z), Vector3.Dot(p, -Body.PalmAtRest(1))) / MathF.PI, Vector3.Dot(p, Body.ArmAtRest(1)) / 0.30f);
    }

    private static Vector2 OnTrousers(Vector3 point)
    {
        var p = point with { X = MathF.Abs(point.X) };
        // The axis that the angle is taken round moves from the middle of the leg, 0.135, to 0.05
        // at the hips, where the legs have joined. The angle is 0 on the outside and 1 on the
        // inside.
        var outwards = p.X - float.Lerp(0.135f, 0.05f, Math.Clamp((p.Y - 1.05f) / 0.25f, 0, 1));
        return FigureMap.In(FigureMap.Trousers, MathF.Atan2(MathF.Abs(p.Z), outwards) / MathF.PI, (1.45f - p.Y) / 1.4f);
    }

    /// <summary>
    /// 0 in front, 0.5 at the side, 1 at the back.
    /// </summary>
    private static float Around(Vector3 point) => MathF.Atan2(MathF.Abs(point.X), point.Z) / MathF.PI;
}
