using System.Numerics;
using Framework;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Bare arms and hands, and the gloves that may cover them.</summary>
public static class ArmShapes
{
    private static readonly Vector3 Shoulder = Body.RestOf(Bone.RightUpperArm);
    private static readonly Vector3 Elbow = Body.RestOf(Bone.RightForearm);
    private static readonly Vector3 Wrist = Body.RestOf(Bone.RightHand);
    private static readonly Vector3 Low = new(-1.1f, 1.05f, -0.16f);
    private static readonly Vector3 High = new(1.1f, 2.05f, 0.16f);

    private static readonly (float Side, float Length)[] Fingers = [(0.036f, 0.105f), (0.012f, 0.118f), (-0.012f, 0.110f), (-0.035f, 0.088f)];

    private static readonly Clay Bare = BareArm();

    public static readonly Part Arms = new("arms", Twice(WithHand(BareArm(), 1).At), Low, High, 0.0085f, 2600, Bones.Arms, OnSkin) { FarTriangles = 360, Softness = 0.022f };

    public static readonly Part Forearms = new("forearms", Twice(Bare.At), Low, High, 0.012f, 700, Bones.Arms, OnSkin) { FarTriangles = 160 };

    public static readonly Part Gloves = new("gloves", Twice(BattingGlove().At), Low, High, 0.0085f, 3000, Bones.Hands, OnGlove) { FarTriangles = 360, Softness = 0.016f };

    public static readonly Part KeeperGloves = new("keeper_gloves", Twice(KeeperGlove().At), Low, High, 0.010f, 1800, Bones.Hands, OnGlove) { FarTriangles = 360, Softness = 0.02f };

    /// <summary>A place on the right hand: along the fingers, towards the thumb, out of the palm.</summary>
    private static Vector3 Hand(float along, float thumb, float palm) =>
        Wrist + Body.ArmAtRest(1) * along + Vector3.UnitZ * thumb + Body.PalmAtRest(1) * palm;

    private static Clay BareArm() => new Clay()
        .Add(0, Cone(Shoulder + Body.ArmAtRest(1) * 0.24f, 0.060f, Elbow, 0.050f))
        .Add(0.03f, Egg(Vector3.Lerp(Shoulder, Elbow, 0.72f) + new Vector3(0, 0, 0.010f), new(0.052f, 0.070f, 0.056f), Transform.Turn(0, 0, 45)))
        .Add(0.03f, Cone(Elbow + new Vector3(0, 0, -0.004f), 0.048f, Vector3.Lerp(Elbow, Wrist, 0.3f), 0.053f))
        .Add(0.02f, Cone(Vector3.Lerp(Elbow, Wrist, 0.3f), 0.052f, Wrist, 0.034f));

    private static Clay WithHand(Clay arm, float scale)
    {
        arm.Add(0.02f, Cone(Hand(0.035f, 0.022f, 0), 0.024f, Hand(0.125f, 0.032f, 0), 0.020f))
            .Add(0.02f, Cone(Hand(0.035f, -0.018f, 0), 0.024f, Hand(0.120f, -0.028f, 0), 0.019f))
            .Add(0.015f, Cone(Hand(0.040f, 0, 0.004f), 0.026f, Hand(0.120f, 0, 0), 0.021f));
        foreach (var (side, length) in Fingers)
        {
            var middle = Hand(0.125f + length * 0.55f, side * 1.08f, 0.012f);
            arm.Add(0.008f, Cone(Hand(0.120f, side, 0), 0.0155f * scale, middle, 0.0140f * scale))
                .Add(0.004f, Cone(middle, 0.0140f * scale, Hand(0.120f + length, side * 1.05f, 0.034f), 0.0115f * scale));
        }
        return arm
            .Add(0.015f, Cone(Hand(0.030f, 0.035f, 0.010f), 0.022f, Hand(0.080f, 0.068f, 0.024f), 0.0165f))
            .Add(0.006f, Cone(Hand(0.080f, 0.068f, 0.024f), 0.0165f, Hand(0.125f, 0.074f, 0.042f), 0.0130f));
    }

    /// <summary>Thick rolls along each finger, a padded back and a wide cuff.</summary>
    private static Clay BattingGlove()
    {
        var glove = new Clay()
            .Add(0, Cone(Hand(-0.075f, 0, 0), 0.050f, Hand(0.01f, 0, 0), 0.046f))
            .Add(0.02f, Cone(Hand(0.03f, 0.024f, -0.004f), 0.033f, Hand(0.125f, 0.034f, -0.004f), 0.028f))
            .Add(0.02f, Cone(Hand(0.03f, -0.020f, -0.004f), 0.033f, Hand(0.12f, -0.032f, -0.004f), 0.027f));
        foreach (var (side, length) in Fingers)
        {
            var wide = side * 1.25f;
            glove.Add(0.004f, Cone(Hand(0.055f, wide, -0.022f), 0.0165f, Hand(0.110f, wide, -0.020f), 0.0175f))
                .Add(0.003f, Cone(Hand(0.130f, wide, -0.008f), 0.0205f, Hand(0.128f + length * 0.42f, wide, -0.002f), 0.0200f))
                .Add(0.003f, Cone(Hand(0.136f + length * 0.55f, wide, 0.004f), 0.0190f, Hand(0.128f + length, wide * 0.96f, 0.022f), 0.0165f));
        }
        return glove
            .Add(0.010f, Cone(Hand(0.030f, 0.045f, 0.004f), 0.026f, Hand(0.085f, 0.078f, 0.020f), 0.0225f))
            .Add(0.004f, Cone(Hand(0.092f, 0.080f, 0.024f), 0.0215f, Hand(0.135f, 0.084f, 0.042f), 0.0175f));
    }

    /// <summary>Big soft mitts with webbing between thumb and first finger.</summary>
    private static Clay KeeperGlove()
    {
        var glove = new Clay()
            .Add(0, Cone(Hand(-0.10f, 0, 0), 0.066f, Hand(0.01f, 0, 0), 0.050f))
            .Add(0.03f, Egg(Hand(0.085f, 0.002f, 0), new(0.085f, 0.034f, 0.078f), Transform.Turn(0, 0, -45)));
        foreach (var (side, length) in Fingers)
            glove.Add(0.010f, Cone(Hand(0.12f, side * 1.6f, 0), 0.027f, Hand(0.135f + length * 1.1f, side * 1.85f, 0.030f), 0.022f));
        return glove
            .Add(0.015f, Cone(Hand(0.030f, 0.060f, 0.006f), 0.032f, Hand(0.140f, 0.118f, 0.034f), 0.024f))
            .Add(0.010f, Box(Hand(0.115f, 0.085f, 0.016f), new(0.050f, 0.007f, 0.028f), 0.006f, Transform.Turn(0, 0, -45)));
    }

    private static Vector2 OnSkin(Vector3 point)
    {
        var along = Vector3.Dot(point with { X = MathF.Abs(point.X) } - Shoulder, Body.ArmAtRest(1));
        return FigureMap.In(FigureMap.Skin, along / 1.05f, 0.5f + point.Z * 3);
    }

    private static Vector2 OnGlove(Vector3 point)
    {
        var local = point with { X = MathF.Abs(point.X) } - Wrist;
        return FigureMap.In(FigureMap.Glove, (Vector3.Dot(local, Body.ArmAtRest(1)) + 0.1f) / 0.4f, 0.5f - Vector3.Dot(local, Body.PalmAtRest(1)) * 8);
    }
}
