using System.Numerics;

namespace Framework.Animation;

/// <summary>Where a bone begins and how it is turned away from rest, both seen from the figure's feet.</summary>
public readonly record struct BonePose(Vector3 Position, Quaternion Turn)
{
    /// <summary>A point that was there when the figure stood at rest.</summary>
    public Vector3 Carry(Vector3 pointAtRest, Bone bone) =>
        Position + Vector3.Transform(pointAtRest - Body.RestOf(bone), Turn);
}
