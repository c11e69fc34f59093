using System.Numerics;
using Framework.Graphics;
using static Game.Presentation.Cameras.CoreCameraScript;

namespace Game.Presentation.Cameras;

/// <summary>One of the cameras round the ground that only replays are seen through. It moves only while it is on air.</summary>
public sealed class ReplayCamera
{
    // How far from the middle of the picture the ball may get, as shares of the way to its edge.
    private const float LeewayAcross = 0.55f;
    private const float LeewayUp = 0.65f;

    private readonly Vector3 home;

    internal ReplayCamera(ReplayStand stand, SceneObject parent)
    {
        (ReplayCameraType, home, Carrier) = (stand.Type, stand.Pose.Position, stand.Carrier?.Invoke());
        var holder = new SceneObject($"{stand.Type}", parent) { IsActive = false };
        holder.Transform.Place(home, stand.Pose.Turn);
        holder.AddComponent(Eye = new Camera { FieldOfView = stand.Pose.FieldOfView, HasDeepFocus = stand.Type != ReplayCameraType.BatsmanFocusedCamera });
        Look = new CameraLookat(holder.Transform, stand.LookSpeed);
        Zoom = new CamAutoZoom(Eye, stand.BoundSize);
    }

    public ReplayCameraType ReplayCameraType { get; }

    public Camera Eye { get; }

    internal CameraLookat Look { get; }

    internal CamAutoZoom Zoom { get; }

    internal ICameraCarrier? Carrier { get; }

    /// <summary>Where it stands for this replay, unless it is carried or somebody is in its way.</summary>
    internal Vector3 Stand { get; set; }

    /// <summary>Turns a camera no more than it must to keep the ball well inside its picture.</summary>
    internal static void Hold(Camera camera, Vector3 ball)
    {
        var (now, wanted) = (AnglesOf(camera.Transform.Forward), AnglesOf(ball - camera.Transform.Position));
        var half = MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2));
        var (across, up) = (MathF.Atan(half * camera.Aspect * LeewayAcross), MathF.Atan(half * LeewayUp));
        var yaw = wanted.Yaw + Math.Clamp(MathF.IEEERemainder(now.Yaw - wanted.Yaw, MathF.Tau), -across, across);
        var pitch = wanted.Pitch + Math.Clamp(now.Pitch - wanted.Pitch, -up, up);
        camera.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }

    /// <summary>As it was before any replay.</summary>
    internal void Reset()
    {
        Stand = home;
        Look.Reset();
        Zoom.Reset();
    }

    /// <param name="side">1 towards +x, −1 towards −x.</param>
    internal void MoveToSide(int side) => Stand = Stand with { X = MathF.Abs(Stand.X) * side };

    internal void Aim(Transform? target, bool zooms)
    {
        Look.SetTarget(target);
        (Zoom._Target, Zoom._ZoomEnabled) = (target, zooms);
    }

    internal void Film(ReplayedBall ball, float seconds)
    {
        Eye.Transform.Position = ball.ClearOfFigures(Carrier?.Target is { } carried ? Carrier.PlaceFor(carried.Position) : Stand);
        if (Look._TargetObject is { } target)
            Look.Turn(target == ball.Ball ? ball.Focus : target.Position, seconds);
        Zoom.Zoom(seconds);
        if (ball.IsInPlay)
            Hold(Eye, ball.Place);
    }

    private static (float Yaw, float Pitch) AnglesOf(Vector3 way) => (MathF.Atan2(way.X, way.Z), MathF.Atan2(-way.Y, new Vector2(way.X, way.Z).Length()));
}
