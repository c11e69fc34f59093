using System.Numerics;
using Framework.Animation;
using static Sculpt.Fields;

namespace Sculpt.Shapes;

/// <summary>How a cricket shirt is cut, before it hangs: close on the shoulders, loose below.</summary>
public static class ShirtCut
{
    public const float SleeveLength = 0.30f;
    public const float Hem = 1.130f;

    public static readonly Vector3 Shoulder = Body.RestOf(Bone.RightUpperArm);
    public static readonly Vector3 Cuff = Shoulder + Body.ArmAtRest(1) * SleeveLength;
    public static readonly Vector3 Neck = new(0, 2.045f, -0.014f);

    private static readonly Loft Trunk = new(
        new(1.05f, 0.252f, 0.180f, 0.200f),
        new(1.16f, 0.250f, 0.178f, 0.202f),
        new(1.28f, 0.240f, 0.172f, 0.186f),
        new(1.42f, 0.222f, 0.164f, 0.158f),
        new(1.56f, 0.226f, 0.166f, 0.154f),
        new(1.70f, 0.248f, 0.176f, 0.164f) { Square = 2.2f },
        new(1.82f, 0.258f, 0.178f, 0.170f) { Square = 2.3f },
        new(1.92f, 0.236f, 0.150f, 0.160f) { Square = 2.2f },
        new(2.00f, 0.160f, 0.100f, 0.130f),
        new(2.06f, 0.090f, 0.070f, 0.090f));

    /// <summary>Where there is no cloth: below the hem, beyond the cuffs, at the neck.</summary>
    public static readonly Field[] Openings =
    [
        point => Hem - 0.002f - point.Y,
        point => Math.Min(Vector3.Dot(point with { X = MathF.Abs(point.X) } - Cuff, Body.ArmAtRest(1)), MathF.Abs(point.X) - 0.30f),
        point => point.Y < 1.95f ? -1 : 0.088f + (point.Y - Neck.Y) * 0.1f - new Vector2(point.X, point.Z - Neck.Z).Length(),
    ];

    public static Clay Cloth() => new Clay()
        .Add(0, Trunk.At)
        // Shoulders: from the neck outwards, and the cap of the arm.
        .Add(0.05f, Cone(new(0.03f, 2.005f, -0.035f), 0.078f, new(0.262f, 1.955f, -0.014f), 0.070f))
        .Add(0.05f, Cone(new(0, 2.030f, -0.055f), 0.074f, new(0.15f, 1.990f, -0.036f), 0.066f))
        .Add(0.035f, Egg(Shoulder + new Vector3(0.018f, -0.012f, 0), new(0.098f, 0.104f, 0.098f)))
        .Add(0.05f, Egg(new(0.115f, 1.832f, 0.098f), new(0.100f, 0.078f, 0.078f)))
        .Add(0.05f, Egg(new(0.135f, 1.850f, -0.092f), new(0.095f, 0.12f, 0.070f)))
        .Add(0.05f, Egg(new(0.090f, 1.235f, -0.098f), new(0.120f, 0.14f, 0.105f)))
        .Add(0.035f, Cone(Shoulder, 0.092f, Shoulder + Body.ArmAtRest(1) * 0.45f, 0.103f));

    /// <summary>
    /// Where each point lay when the cloth was cut: for arms that are raised a little, for a trunk that is a little
    /// longer, and turned against the hips. On a man at rest that leaves slack, and the slack falls in folds.
    /// </summary>
    public static Vector3 Pattern(Vector3 point)
    {
        const float chest = 1.80f;
        var below = Math.Clamp((chest - point.Y) / 0.35f, 0, 1);
        var trunk = new Vector3(point.X * (1 + 0.02f * below), chest + (point.Y - chest) * (point.Y < chest ? 1.045f : 1), point.Z * (1 + 0.02f * below));
        trunk = Vector3.Transform(trunk, Framework.Transform.Turn(0, -13 * below, 0));

        var side = MathF.Sign(point.X);
        var arm = Math.Clamp((MathF.Abs(point.X) - 0.17f) / 0.16f, 0, 1) * Math.Clamp((point.Y - 1.55f) / 0.2f, 0, 1);
        var joint = Shoulder with { X = Shoulder.X * side };
        return joint + Vector3.Transform(trunk - joint, Framework.Transform.Turn(0, 0, side * 12 * arm * arm * (3 - 2 * arm)));
    }
}
