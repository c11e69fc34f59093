using System.Numerics;

namespace Framework;

/// <summary>Tells an object where it is, seen from its parent. It is asked only when somebody wants to know.</summary>
internal interface IPoseSource
{
    (Vector3 Position, Quaternion Rotation) Now { get; }

    (Vector3 Position, Quaternion Rotation) BetweenTicks(float blend);
}
