using System.Numerics;

namespace Framework.Animation;

/// <summary>Turns the controls of a pose into bones.</summary>
public static class Skeleton
{
    private const float DegreesToRadians = MathF.PI / 180;

    // How much of the turn between hips and chest the small of the back takes, and the neck between chest and head.
    private const float SpineShare = 0.5f;
    private const float NeckShare = 0.45f;

    public static void Solve(Pose pose, BonePose[] bones)
    {
        SolveTrunk(pose, bones);
        Legs.Solve(pose, bones, Bone.LeftThigh, Control.LeftFoot, -1);
        Legs.Solve(pose, bones, Bone.RightThigh, Control.RightFoot, 1);

        var chest = bones[(int)Bone.Chest];
        var prop = new BonePose(
            chest.Carry(Body.BetweenShoulders + Arms.ClearOfChest(pose), Bone.Chest),
            Quaternion.Normalize(chest.Turn * pose.Turn(Control.PropTurn)));
        bones[(int)Bone.Prop] = prop;
        Arms.KeepInReach(pose, bones);
        Arms.Solve(pose, bones, Bone.RightShoulder, Control.RightGrip, 1);
        Arms.Solve(pose, bones, Bone.LeftShoulder, Control.LeftGrip, -1);
    }

    /// <summary>Where the point between the shoulders is, and the turn of the chest.</summary>
    public static BonePose ChestOf(Pose pose)
    {
        Span<BonePose> bones = stackalloc BonePose[Body.BoneCount];
        SolveTrunk(pose, bones);
        var chest = bones[(int)Bone.Chest];
        return chest with { Position = chest.Carry(Body.BetweenShoulders, Bone.Chest) };
    }

    /// <summary>The turn that carries one direction onto another, and as nearly as it can a second one too.</summary>
    internal static Quaternion TurnBetween(Vector3 from, Vector3 fromSide, Vector3 to, Vector3 toSide) =>
        Quaternion.Normalize(Frame(to, toSide) * Quaternion.Conjugate(Frame(from, fromSide)));

    internal static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * DegreesToRadians);

    private static void SolveTrunk(Pose pose, Span<BonePose> bones)
    {
        var (hipsTurn, chestTurn, headTurn) = (pose.Turn(Control.HipsTurn), pose.Turn(Control.ChestTurn), pose.Turn(Control.HeadTurn));
        bones[(int)Bone.Hips] = new BonePose(pose.Point(Control.Hips), hipsTurn);
        Add(bones, Bone.Spine, Bone.Hips, Quaternion.Slerp(hipsTurn, chestTurn, SpineShare));
        Add(bones, Bone.Chest, Bone.Spine, chestTurn);
        Add(bones, Bone.Neck, Bone.Chest, Quaternion.Slerp(chestTurn, headTurn, NeckShare));
        Add(bones, Bone.Head, Bone.Neck, headTurn);
    }

    internal static void Add(Span<BonePose> bones, Bone bone, Bone parent, Quaternion turn) =>
        bones[(int)bone] = new BonePose(bones[(int)parent].Carry(Body.RestOf(bone), parent), turn);

    private static Quaternion Frame(Vector3 forward, Vector3 side)
    {
        var z = Vector3.Normalize(forward);
        var x = Vector3.Normalize(side - z * Vector3.Dot(side, z));
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0,
            y.X, y.Y, y.Z, 0,
            z.X, z.Y, z.Z, 0,
            0, 0, 0, 1));
    }
}
