using System.Numerics;

namespace Framework.Animation;

/// <summary>Brings a hand to where the pose wants it, or onto what the figure holds, and bends the elbow to suit.</summary>
internal static class Arms
{
    private const float Length = Body.UpperArm + Body.Forearm + Body.Palm;

    // A handle lies slantwise in the hand, this far from the line of the fingers.
    private const float GripSlant = 52 * MathF.PI / 180;

    // From the middle of the palm to the middle of what it holds.
    private const float GripDepth = 0.035f;

    // How much further a hand comes because its shoulder follows.
    private const float ShrugReach = 0.05f;

    private const float ClosestToChest = 0.33f;

    public static void Solve(Pose pose, Span<BonePose> bones, Bone shoulder, Control grip, float side)
    {
        var first = (int)shoulder;
        var (hand, handTurn, elbow, fingers) = (grip - 4, grip - 3, grip - 2, grip - 1);
        var chest = bones[(int)Bone.Chest];
        var held = pose[grip];
        var holds = Math.Clamp(held.X, 0, 1);

        var free = chest.Carry(Body.BetweenShoulders + pose.Point(hand), Bone.Chest);
        var onProp = HandOnProp(bones[(int)Bone.Prop].Turn, held.Z, side);
        var palm = Vector3.Lerp(free, bones[(int)Bone.Prop].Position + Vector3.Transform(new Vector3(0, 0, held.Y), bones[(int)Bone.Prop].Turn), holds);

        bones[first] = new BonePose(chest.Carry(Body.RestOf(shoulder), Bone.Chest), Shrug(chest, palm, shoulder, side));
        var joint = bones[first].Carry(Body.RestOf(shoulder + 1), shoulder);
        var wrist = holds > 0
            ? Vector3.Lerp(FreeWrist(joint, free), WristOnProp(onProp, bones[(int)Bone.Prop], held.Y, side), holds)
            : FreeWrist(joint, free);

        var towards = ElbowSide(chest, wrist - joint, pose.Number(elbow), side);
        var bend = Limb.Bend(joint, ref wrist, Body.UpperArm, Body.Forearm, towards);
        var back = -Vector3.UnitZ;
        var rest = Body.ArmAtRest(side);
        var elbowSide = bend - joint - Vector3.Dot(bend - joint, Vector3.Normalize(wrist - joint)) * Vector3.Normalize(wrist - joint);
        if (elbowSide.LengthSquared() < 1e-6f)
            elbowSide = towards;
        bones[first + 1] = new BonePose(joint, Skeleton.TurnBetween(rest, back, bend - joint, elbowSide));
        var forearm = Skeleton.TurnBetween(rest, back, wrist - bend, elbowSide);

        var loose = forearm * pose.Turn(handTurn);
        var turn = Quaternion.Slerp(loose, onProp, holds);
        bones[first + 2] = new BonePose(bend, Quaternion.Normalize(Twist(forearm, turn, rest) * forearm));
        bones[first + 3] = new BonePose(wrist, turn);
        Curl(bones, shoulder + 3, float.Lerp(pose.Number(fingers), 1, holds), isEmpty: holds < 0.5f, side);
    }

    /// <summary>Where the prop is, seen from between the shoulders. Two hands on it can only meet in front of the body.</summary>
    public static Vector3 ClearOfChest(Pose pose)
    {
        var place = pose.Point(Control.Prop);
        var isInBoth = Math.Clamp(Math.Min(pose[Control.LeftGrip].X, pose[Control.RightGrip].X), 0, 1);
        return place with { Z = float.Lerp(place.Z, Math.Max(place.Z, ClosestToChest), isInBoth) };
    }

    /// <summary>Draws the prop closer when a hand that holds it would have to let go.</summary>
    public static void KeepInReach(Pose pose, Span<BonePose> bones)
    {
        for (var round = 0; round < 3; round++)
        {
            KeepInReach(pose[Control.LeftGrip], bones, Bone.LeftUpperArm, -1);
            KeepInReach(pose[Control.RightGrip], bones, Bone.RightUpperArm, 1);
        }
    }

    private static void KeepInReach(Vector4 held, Span<BonePose> bones, Bone upperArm, float side)
    {
        const float reach = (Body.UpperArm + Body.Forearm) * 0.99f + ShrugReach;
        if (held.X < 0.5f)
            return;
        var prop = bones[(int)Bone.Prop];
        var joint = bones[(int)Bone.Chest].Carry(Body.RestOf(upperArm), Bone.Chest);
        var way = WristOnProp(HandOnProp(prop.Turn, held.Z, side), prop, held.Y, side) - joint;
        if (way.Length() > reach)
            bones[(int)Bone.Prop] = prop with { Position = prop.Position - way * (1 - reach / way.Length()) };
    }

    // The palm is asked for; the wrist lies a hand's length before it on the way from the shoulder.
    private static Vector3 FreeWrist(Vector3 joint, Vector3 palm)
    {
        var way = palm - joint;
        var reach = way.Length();
        return reach < 1e-4f ? palm : palm - way / reach * Math.Min(Body.Palm, reach * 0.5f);
    }

    /// <summary>The turn of a hand that is closed round the prop: the left one from behind its face, the right one from in front.</summary>
    private static Quaternion HandOnProp(Quaternion prop, float roll, float side)
    {
        var toe = Vector3.Transform(Vector3.UnitZ, prop);
        var face = Vector3.Transform(Vector3.UnitY, prop * Skeleton.About(Vector3.UnitZ, roll));
        var palm = face * side;
        // Seen along the palm, the fingers point away from the handle by the slant, to the side that the thumb leaves free.
        var fingers = Vector3.Transform(toe, Quaternion.CreateFromAxisAngle(palm, -side * GripSlant));
        return Skeleton.TurnBetween(Body.ArmAtRest(side), Body.PalmAtRest(side), fingers, palm);
    }

    private static Vector3 PalmFromWrist(float side) => Body.ArmAtRest(side) * Body.Palm + Body.PalmAtRest(side) * GripDepth;

    private static Vector3 WristOnProp(Quaternion hand, BonePose prop, float along, float side)
    {
        var handle = prop.Position + Vector3.Transform(new Vector3(0, 0, along), prop.Turn);
        return handle - Vector3.Transform(PalmFromWrist(side), hand);
    }

    /// <summary>A shoulder lifts and comes forward for a hand that reaches high or far.</summary>
    private static Quaternion Shrug(BonePose chest, Vector3 palm, Bone shoulder, float side)
    {
        var joint = chest.Carry(Body.RestOf(shoulder + 1), Bone.Chest);
        var way = Vector3.Transform(palm - joint, Quaternion.Conjugate(chest.Turn)) / Length;
        var reach = Math.Clamp(way.Length(), 0, 1.2f);
        var lift = Math.Clamp(way.Y + 0.1f, 0, 1) * 28 * reach;
        var forward = Math.Clamp(way.Z * 22, -12, 26) * reach + Math.Clamp(-way.X * side, 0, 1) * 22 * reach;
        return chest.Turn * Skeleton.About(Vector3.UnitZ, side * lift) * Skeleton.About(Vector3.UnitY, -side * forward);
    }

    /// <summary>Elbows point back and out when the hand hangs, down when it is held out, forward when it is up or across the chest.</summary>
    private static Vector3 ElbowSide(BonePose chest, Vector3 way, float lift, float side)
    {
        var direction = Vector3.Normalize(Vector3.Transform(way, Quaternion.Conjugate(chest.Turn)));
        var forward = Math.Max(0, direction.Y) + Math.Max(0, -direction.X * side);
        var elbow = new Vector3(side * 0.34f, -0.65f, -0.55f + forward * 0.95f);
        elbow -= direction * Vector3.Dot(elbow, direction);
        return Vector3.Transform(Vector3.Transform(elbow, Skeleton.About(direction, side * lift)), chest.Turn);
    }

    // Half of the hand's roll happens in the forearm, or the wrist would be wrung like a cloth.
    private static Quaternion Twist(Quaternion forearm, Quaternion hand, Vector3 rest)
    {
        var axis = Vector3.Transform(rest, forearm);
        var difference = hand * Quaternion.Conjugate(forearm);
        var along = Vector3.Dot(new Vector3(difference.X, difference.Y, difference.Z), axis);
        var angle = 2 * MathF.Atan2(along, difference.W);
        if (angle > MathF.PI)
            angle -= 2 * MathF.PI;
        else if (angle < -MathF.PI)
            angle += 2 * MathF.PI;
        return Quaternion.CreateFromAxisAngle(axis, angle / 2);
    }

    /// <summary>Closes the fingers, an empty hand in the end to a fist.</summary>
    private static void Curl(Span<BonePose> bones, Bone hand, float amount, bool isEmpty, float side)
    {
        // Fingers are sculpted a little bent, so an open hand turns them back.
        var bend = float.Lerp(-15, 65, Math.Clamp(amount, 0, 1));
        if (isEmpty)
            bend += 22 * Math.Clamp((amount - 0.9f) / 0.1f, 0, 1);
        var axis = new Vector3(0, 0, -side);
        var turn = bones[(int)hand].Turn;
        Skeleton.Add(bones, hand + 1, hand, turn * Skeleton.About(axis, bend));
        Skeleton.Add(bones, hand + 2, hand + 1, turn * Skeleton.About(axis, bend * 2.1f));
    }
}
