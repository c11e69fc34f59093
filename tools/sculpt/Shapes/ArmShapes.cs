using System.Numerics;
using Framework;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>Bare arms and hands.</summary>
public static class ArmShapes
{
    private static readonly Vector3 Shoulder = Body.RestOf(Bone.RightUpperArm);
    private static readonly Vector3 Elbow = Body.RestOf(Bone.RightForearm);
    private static readonly Vector3 Wrist = Body.RestOf(Bone.RightHand);
    private static readonly Vector3 Low = new(-1.12f, 1.03f, -0.17f);
    private static readonly Vector3 High = new(1.12f, 2.05f, 0.17f);

    /// <summary>For each finger: where its knuckle is along the hand and aside, where its tip is aside, its length and thickness.</summary>
    private static readonly (float Along, float Side, float Tip, float Length, float Thickness)[] Fingers =
    [
        (0.126f, 0.041f, 0.050f, 0.102f, 0.0150f),
        (0.131f, 0.0135f, 0.016f, 0.114f, 0.0155f),
        (0.126f, -0.014f, -0.018f, 0.106f, 0.0148f),
        (0.114f, -0.040f, -0.051f, 0.083f, 0.0130f),
    ];

    private static readonly Quaternion AlongArm = Transform.Turn(0, 0, 45);

    public static readonly Part Arms = new("arms", Twice(WithHand(BareArm()).At), Low, High, 0.0062f, 5200, Bones.Arms, Map)
    {
        FarTriangles = 420,
        Softness = 0.022f,
        Relief = Relief.Skin,
        Seams = [PalmSide],
        Gloss = static _ => 0.16f,
    };

    public static readonly Part Forearms = new("forearms", Twice(BareArm().At), Low, High, 0.011f, 1000, Bones.Arms, Map)
    {
        FarTriangles = 160,
        Relief = Relief.Skin,
        Seams = [PalmSide],
        IsCarved = false,
    };

    /// <summary>A place on the right hand: along the fingers, towards the thumb, out of the palm.</summary>
    public static Vector3 Hand(float along, float thumb, float palm) =>
        Wrist + Body.ArmAtRest(1) * along + Vector3.UnitZ * thumb + Body.PalmAtRest(1) * palm;

    /// <summary>Positive on the inside of arms and palms, negative on their backs. Fingers bend towards the palm, and so does the line between.</summary>
    public static float PalmSide(Vector3 point)
    {
        var p = point with { X = MathF.Abs(point.X) } - Wrist;
        var along = Math.Max(0, Vector3.Dot(p, Body.ArmAtRest(1)) - 0.13f);
        return Vector3.Dot(p, Body.PalmAtRest(1)) - along * (0.12f + along * 2.6f);
    }

    public static Clay BareArm()
    {
        Vector3 Forearm(float share, float thumb, float palm) => Vector3.Lerp(Elbow, Wrist, share) + Vector3.UnitZ * thumb + Body.PalmAtRest(1) * palm;
        return new Clay()
            .Add(0, Cone(Shoulder + Body.ArmAtRest(1) * 0.23f, 0.062f, Elbow - Body.ArmAtRest(1) * 0.03f, 0.055f))
            // Biceps in front, triceps behind.
            .Add(0.03f, Egg(Vector3.Lerp(Shoulder, Elbow, 0.66f) + new Vector3(0, 0, 0.018f), new(0.056f, 0.095f, 0.060f), AlongArm))
            .Add(0.03f, Egg(Vector3.Lerp(Shoulder, Elbow, 0.68f) + new Vector3(0.010f, 0.010f, -0.024f), new(0.052f, 0.090f, 0.052f), AlongArm))
            // Elbow: the tip of the bone behind.
            .Add(0.02f, Cone(Elbow + new Vector3(0, 0, -0.006f), 0.050f, Forearm(0.10f, 0.002f, 0), 0.055f))
            .Add(0.015f, Ball(Elbow + new Vector3(0.012f, 0.008f, -0.036f), 0.020f))
            // The forearm is thickest a quarter of the way down, and flat at the wrist.
            .Add(0.03f, Cone(Forearm(0.05f, 0.004f, 0), 0.055f, Forearm(0.95f, 0, 0), 0.031f))
            .Add(0.03f, Egg(Forearm(0.24f, 0.024f, -0.016f), new(0.046f, 0.105f, 0.044f), AlongArm))
            .Add(0.03f, Egg(Forearm(0.27f, -0.014f, 0.014f), new(0.046f, 0.110f, 0.046f), AlongArm))
            .Add(0.02f, Cone(Forearm(0.80f, 0.012f, 0), 0.030f, Forearm(1.02f, 0.013f, 0), 0.0295f))
            .Add(0.02f, Cone(Forearm(0.80f, -0.012f, 0), 0.030f, Forearm(1.02f, -0.013f, 0), 0.0285f))
            .Add(0.012f, Ball(Forearm(0.94f, -0.024f, -0.018f), 0.014f));
    }

    private static Clay WithHand(Clay arm)
    {
        arm.Add(0.02f, Cone(Hand(0.030f, 0.026f, 0.002f), 0.024f, Hand(0.122f, 0.040f, 0.000f), 0.0200f))
            .Add(0.02f, Cone(Hand(0.030f, -0.018f, 0.002f), 0.024f, Hand(0.110f, -0.038f, 0.002f), 0.0185f))
            .Add(0.015f, Cone(Hand(0.040f, 0.004f, 0.000f), 0.025f, Hand(0.126f, 0, -0.002f), 0.0205f))
            // The balls of the thumb and of the little finger.
            .Add(0.015f, Egg(Hand(0.058f, 0.036f, 0.018f), new(0.024f, 0.038f, 0.022f), AlongArm))
            .Add(0.015f, Egg(Hand(0.058f, -0.028f, 0.016f), new(0.018f, 0.040f, 0.018f), AlongArm));
        foreach (var (along, side, tip, length, thickness) in Fingers)
        {
            float Aside(float share) => float.Lerp(side, tip, share);
            var (first, second) = (Hand(along + length * 0.42f, Aside(0.42f), 0.006f), Hand(along + length * 0.74f, Aside(0.74f), 0.020f));
            arm.Add(0.010f, Ball(Hand(along - 0.004f, side, -0.006f), thickness * 1.08f))
                .Add(0.005f, Cone(Hand(along, side, -0.002f), thickness, first, thickness * 0.94f))
                .Add(0.003f, Cone(first, thickness * 0.96f, second, thickness * 0.86f))
                .Add(0.003f, Cone(second, thickness * 0.88f, Hand(along + length * 0.97f, Aside(1), 0.036f), thickness * 0.76f));
        }
        return arm
            // The thumb lies in front of the first finger, so that it closes a fist.
            .Add(0.016f, Cone(Hand(0.026f, 0.036f, 0.012f), 0.021f, Hand(0.072f, 0.066f, 0.036f), 0.0165f))
            .Add(0.005f, Cone(Hand(0.072f, 0.066f, 0.036f), 0.0168f, Hand(0.104f, 0.067f, 0.058f), 0.0155f))
            .Add(0.003f, Cone(Hand(0.104f, 0.067f, 0.058f), 0.0160f, Hand(0.130f, 0.056f, 0.074f), 0.0120f));
    }

    // Backs on the upper half of the strip, insides on the lower one: the arm unrolled, the hand seen straight on.
    private static Vector2 Map(Vector3 point, Vector3 middle)
    {
        var p = point with { X = MathF.Abs(point.X) } - Shoulder;
        var along = Vector3.Dot(p, Body.ArmAtRest(1));
        var palm = Vector3.Dot(p, Body.PalmAtRest(1));
        var unrolled = MathF.Atan2(p.Z, MathF.Abs(palm)) / MathF.PI * 0.46f;
        var isHand = Math.Clamp((along - 0.70f) / 0.08f, 0, 1);
        return FigureMap.In(FigureMap.Skin, along / 1.02f, (PalmSide(middle) < 0 ? 0.25f : 0.75f) + float.Lerp(unrolled, point.Z * 2.2f, isHand));
    }
}
