/*
 * Holds the pose from which ClipDraft.Build takes a key at time 0 for each control that a clip
 * never mentions. Controls not listed keep what the Pose constructor gave them, and hands and prop
 * are already in the chest's measure.
 */
using System.Numerics;

namespace Framework.Animation;

/// <summary>A figure that stands at ease, which is what a clip starts from where it says nothing.</summary>
internal static class Standing
{
    /// <summary>
    /// One instance serves every clip, so writing to it would change those built later.
    /// </summary>
    public static readonly Pose Pose = new()
    {
        [Control.Hips] = new Vector4(0, 1.30f, 0, 0),
        [Control.LeftFoot] = new Vector4(-0.17f, 0, 0.12f, 0),
        [Control.LeftFootTurn] = Transform.Turn(0, -10, 0).AsVector4(),
        [Control.RightFoot] = new Vector4(0.17f, 0, 0.12f, 0),
        [Control.RightFootTurn] = Transform.Turn(0, 10, 0).AsVector4(),
        [Control.LeftHand] = new Vector4(-0.36f, -0.80f, 0.08f, 0),
        [Control.RightHand] = new Vector4(0.36f, -0.80f, 0.08f, 0),
        [Control.LeftFingers] = new Vector4(0.35f, 0, 0, 0),
        [Control.RightFingers] = new Vector4(0.35f, 0, 0, 0),
        [Control.Prop] = new Vector4(0, -0.7f, 0.4f, 0),
        [Control.PropTurn] = Transform.Turn(90, 0, 0).AsVector4(),
    };
}
