using System.Numerics;

namespace Game.Presentation.Cameras;

/// <summary>What moves a camera that has no stand.</summary>
internal interface ICameraCarrier
{
    Transform? Target { get; set; }

    Vector3 PlaceFor(Vector3 target);
}

/// <summary>Flies after the ball, a little above it, and pulls up short of the batsman.</summary>
internal sealed class FollowCam : ICameraCarrier
{
    private const float zDistance = -3;
    private const float yPosition = 0.2f;
    private const float Highest = 100;
    private const float Above = 0.7f;
    private const float StopsAtZ = -5;

    public Transform? Target { get; set; }

    public Vector3 PlaceFor(Vector3 target)
    {
        var beyond = MathF.Max(0, StopsAtZ - (target.Z - zDistance));
        var across = target.X / (1 + beyond);
        return new(across, Math.Clamp(target.Y, yPosition, Highest) + Above, target.Z - zDistance + beyond);
    }
}

/// <summary>Goes with a running man, ahead of him and over his head. It doesn't bob with his stride.</summary>
internal sealed class RigController(float height, float zOffset) : ICameraCarrier
{
    public Transform? Target { get; set; }

    public Vector3 PlaceFor(Vector3 target) => new(target.X, height, target.Z + zOffset);
}
