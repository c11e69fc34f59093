using System.Numerics;

namespace Framework.Animation;

/// <summary>A place on a figure that others ask for. It is worked out only when they do.</summary>
internal sealed class Marker(Animator animator, Transform transform, Bone bone, Vector3 placeAtRest, Quaternion turn) : IPoseSource
{
    public (Vector3 Position, Quaternion Rotation) Now
    {
        get
        {
            animator.Remember(transform);
            return PoseOf(animator.BonesNow);
        }
    }

    public (Vector3 Position, Quaternion Rotation) BetweenTicks(float blend) => PoseOf(animator.BonesBetweenTicks(blend));

    private (Vector3 Position, Quaternion Rotation) PoseOf(ReadOnlySpan<BonePose> bones)
    {
        var carried = bones[(int)bone];
        return (carried.Carry(placeAtRest, bone), Quaternion.Normalize(carried.Turn * turn));
    }
}
