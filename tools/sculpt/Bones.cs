/*
 * Groups bones by body region in arrays that all readers share: readonly fixes the field, not the
 * contents, so writing to an element would change that group everywhere.
 */
using Framework.Animation;

namespace Sculpt;

/// <summary>Which bones carry which regions of the body.</summary>
public static class Bones
{
    public static readonly Bone[] Head = [Bone.Head];
    public static readonly Bone[] HeadAndNeck = [Bone.Head, Bone.Neck, Bone.Chest];
    /// <summary>
    /// Reaches into both upper arms and thighs, which Arms and Legs list as well.
    /// </summary>
    public static readonly Bone[] Trunk =
    [
        Bone.Hips, Bone.Spine, Bone.Chest, Bone.Neck, Bone.LeftShoulder, Bone.LeftUpperArm,
        Bone.RightShoulder, Bone.RightUpperArm, Bone.LeftThigh, Bone.RightThigh,
    ];
    public static readonly Bone[] Arms =
    [
        Bone.LeftUpperArm, Bone.LeftForearm, Bone.LeftHand, Bone.LeftFingers, Bone.LeftFingertips,
        Bone.RightUpperArm, Bone.RightForearm, Bone.RightHand, Bone.RightFingers, Bone.RightFingertips,
    ];
    public static readonly Bone[] Hands =
    [
        Bone.LeftForearm, Bone.LeftHand, Bone.LeftFingers, Bone.LeftFingertips,
        Bone.RightForearm, Bone.RightHand, Bone.RightFingers, Bone.RightFingertips,
    ];
    public static readonly Bone[] Legs = [Bone.Hips, Bone.LeftThigh, Bone.LeftShin, Bone.RightThigh, Bone.RightShin];
    /// <summary>
    /// Begins at the shins, where Legs ends, so the two groups overlap there.
    /// </summary>
    public static readonly Bone[] Feet = [Bone.LeftShin, Bone.LeftFoot, Bone.LeftToes, Bone.RightShin, Bone.RightFoot, Bone.RightToes];
    public static readonly Bone[] Shins = [Bone.LeftShin, Bone.RightShin];
    public static readonly Bone[] Prop = [Bone.Prop];
}
