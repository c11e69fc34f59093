using System.Numerics;

namespace Game.Presentation.Cameras;

/// <summary>Where a camera stands, how it is turned (pitch, yaw and roll in degrees) and its vertical field of view.</summary>
public readonly record struct CameraPose(Vector3 Position, Vector3 Rotation, float FieldOfView)
{
    public Quaternion Turn => Transform.Turn(Rotation.X, Rotation.Y, Rotation.Z);

    public static CameraPose Lerp(in CameraPose from, in CameraPose to, float t) => new(
        Vector3.Lerp(from.Position, to.Position, t),
        Vector3.Lerp(from.Rotation, to.Rotation, t),
        float.Lerp(from.FieldOfView, to.FieldOfView, t));
}
