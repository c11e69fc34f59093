using System.Numerics;

namespace Framework.Animation;

/// <summary>
/// The measures of a figure at rest: it stands at the origin, looks along +z and holds its arms half way down.
/// World units, so a figure of 1.8 metres is 2.43 high.
/// </summary>
public static class Body
{
    public const int BoneCount = (int)Bone.Prop + 1;

    public const float UpperArm = 0.395f;
    public const float Forearm = 0.345f;
    public const float Thigh = 0.585f;
    public const float Shin = 0.572f;

    /// <summary>From the wrist to the middle of the palm.</summary>
    public const float Palm = 0.115f;

    /// <summary>Where the ball of the foot touches the ground, and the heel, seen from the ankle.</summary>
    public static readonly Vector3 BallOfFoot = new(0, -0.115f, 0.19f);
    public static readonly Vector3 Heel = new(0, -0.115f, -0.085f);

    /// <summary>The middle of the line between the shoulder joints, from which free hands are measured.</summary>
    public static readonly Vector3 BetweenShoulders = new(0, 1.935f, -0.01f);

    private static readonly Vector3[] Rest = Measure();

    /// <summary>Where the bone begins when the figure is at rest.</summary>
    public static Vector3 RestOf(Bone bone) => Rest[(int)bone];

    /// <summary>Which way an arm points at rest. Side is 1 for the right and -1 for the left.</summary>
    public static Vector3 ArmAtRest(float side) => new(side * 0.70710678f, -0.70710678f, 0);

    /// <summary>Which way a palm looks at rest: towards the thigh.</summary>
    public static Vector3 PalmAtRest(float side) => new(side * -0.70710678f, -0.70710678f, 0);

    private static Vector3[] Measure()
    {
        var rest = new Vector3[BoneCount];
        rest[(int)Bone.Hips] = new Vector3(0, 1.32f, 0);
        rest[(int)Bone.Spine] = new Vector3(0, 1.46f, -0.01f);
        rest[(int)Bone.Chest] = new Vector3(0, 1.68f, -0.01f);
        rest[(int)Bone.Neck] = new Vector3(0, 2.02f, -0.01f);
        rest[(int)Bone.Head] = new Vector3(0, 2.125f, 0.015f);
        MeasureSide(rest, Bone.LeftShoulder, Bone.LeftThigh, -1);
        MeasureSide(rest, Bone.RightShoulder, Bone.RightThigh, 1);
        return rest;
    }

    private static void MeasureSide(Vector3[] rest, Bone shoulder, Bone thigh, float side)
    {
        var arm = ArmAtRest(side);
        var place = new Vector3(side * 0.285f, 1.935f, -0.01f);
        rest[(int)shoulder] = new Vector3(side * 0.04f, 1.965f, 0);
        rest[(int)shoulder + 1] = place;
        rest[(int)shoulder + 2] = place += arm * UpperArm;
        rest[(int)shoulder + 3] = place += arm * Forearm;
        rest[(int)shoulder + 4] = place + arm * 0.135f;
        rest[(int)shoulder + 5] = place + arm * 0.178f;

        rest[(int)thigh] = new Vector3(side * 0.125f, 1.272f, 0);
        rest[(int)thigh + 1] = new Vector3(side * 0.125f, 1.272f - Thigh, 0);
        rest[(int)thigh + 2] = new Vector3(side * 0.125f, 1.272f - Thigh - Shin, 0);
        rest[(int)thigh + 3] = rest[(int)thigh + 2] + BallOfFoot + new Vector3(0, 0.03f, 0);
    }
}
