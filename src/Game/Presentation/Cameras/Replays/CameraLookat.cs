using System.Numerics;

namespace Game.Presentation.Cameras;

/// <summary>Turns a replay camera after its target: at once when the target is new, then with a cameraman's lag.</summary>
internal sealed class CameraLookat(Transform camera, float speed)
{
    private const int SnapsFor = 5;

    private readonly Quaternion _OriginalRotation = camera.Rotation;
    private int _FrameCount;

    /// <summary>Share of the turn that is made in a second.</summary>
    public float _Speed { get; set; }

    /// <summary>It never snaps.</summary>
    public bool ShouldLookSmooth { get; set; }

    public Transform? _TargetObject { get; private set; }

    /// <summary>From 0 to 1, drawn with each target: it varies the cuts.</summary>
    public float _RandomValue { get; private set; }

    public void SetTarget(Transform? target) => (_TargetObject, _FrameCount, _RandomValue) = (target, 0, World.Current.ShowRandom.Unit());

    public void Reset()
    {
        camera.Rotation = _OriginalRotation;
        (ShouldLookSmooth, _Speed) = (false, speed);
        SetTarget(null);
    }

    public void Turn(Vector3 towards, float seconds)
    {
        var facing = Transform.Look(towards - camera.Position);
        var snaps = !ShouldLookSmooth && _FrameCount++ <= SnapsFor;
        camera.Rotation = snaps ? facing : Quaternion.Slerp(camera.Rotation, facing, MathF.Min(1, seconds * _Speed));
    }
}
