/*
 * Follows the ball from a fixed spot by turning and changing the field of view. PhysicsTick turns
 * the ball's height and speed into zoom factors, which AfterTick uses to zoom before it turns part
 * of the way towards the ball. CoreCameraScript activates the object to follow a hit and calls
 * Reset before switching it off.
 */
using System.Numerics;
using Framework.Graphics;
using Framework.Tweens;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Presentation.Cameras;

/// <summary>A fixed camera high in the stadium that turns and zooms with the hit ball, as a cameraman would.</summary>
public sealed class BroadcastCamera : Component
{
    private const float FarthestInField = 81;

    /// <summary>How fast it turns after the ball.</summary>
    public float _LookAtSpeed = 10;

    public float _MaxZoomMultiplier = 22;

    private Camera camera = null!;
    private (Vector3 Position, Quaternion Rotation, float FieldOfView) start;
    private Vector3 _BallPosition;
    private float _BallVeocity;
    private float m_BoundSize = 1;
    private float m_ZoomAmountMultiplier = 2;
    private float zoomSpeed;

    /// <summary>
    /// Looked up on first use and kept; while none is found, the next access searches again.
    /// </summary>
    private ballphysicsScript? Ball => field ??= World.Current.Scenes.FindFirst<ballphysicsScript>(includeInactive: true);

    /// <summary>Back to how it stood at first.</summary>
    public void Reset()
    {
        // Until Created has run, the stored pose is all zeros and must not be applied.
        if (start.FieldOfView <= 0)
            return;
        Transform.Place(start.Position, start.Rotation);
        camera.FieldOfView = start.FieldOfView;
        zoomSpeed = 0;
    }

    protected override void Created()
    {
        camera = GetComponent<Camera>() ?? Object.AddComponent<Camera>();
        start = (Transform.Position, Transform.Rotation, camera.FieldOfView);
        camera.HasDeepFocus = true;
    }

    protected override void Enabled()
    {
        // Faces the ball at once, so the gradual turn doesn't start from an old direction.
        if (Ball != null)
            Transform.Place(Transform.Position, Transform.Look(Ball.Transform.Position - Transform.Position));
    }

    protected override void PhysicsTick()
    {
        if (Ball == null)
            return;
        WatchBall();
        _BallVeocity = Ball.ballRigidBody.Velocity.Length();
        // Height 15 or less gives 1, height 75 or more gives 5; beyond the limit the last size
        // stays.
        if (new Vector2(_BallPosition.X, _BallPosition.Z).Length() <= FarthestInField)
            m_BoundSize = Math.Clamp(_BallPosition.Y / 15, 1, 5);
        var half = _MaxZoomMultiplier / 2;
        // With a maximum of 22 this runs from 11 on the ground to 22 at height 38.5.
        m_ZoomAmountMultiplier = Math.Clamp(Ball.Transform.Position.Y / 3.5f + half, half, _MaxZoomMultiplier);
    }

    protected override void AfterTick()
    {
        if (Ball == null)
            return;
        WatchBall();
        Zoom(Ball.Transform.Position);
        var towards = Transform.Look(_BallPosition - Transform.Position);
        // A tick of 0.02 s at speed 10 covers a fifth of the remaining angle; the cap prevents
        // overshooting.
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, towards, Math.Min(1, Clocks.Match.Delta * _LookAtSpeed));
    }

    /// <summary>While a fielder has the ball, the camera rests where he got it.</summary>
    private void WatchBall()
    {
        if (Ball!.coreEngineInterfaceScriptRef.currGameState is not (CEI_GAMESTATE.FIELDERPICKUPBALL or CEI_GAMESTATE.BALLWITHWK))
            _BallPosition = Ball.Transform.Position;
    }

    private void Zoom(Vector3 ball)
    {
        var distance = Vector3.Distance(Transform.Position, ball);
        var size = MathF.Atan2(m_BoundSize, distance) * 180 / MathF.PI;
        // A larger multiplier widens the picture: size 0.7 times 11, plus 30 / 5 for speed, gives
        // 13.7 degrees.
        var target = Math.Clamp(size * m_ZoomAmountMultiplier + _BallVeocity / 5, 1, 60);
        camera.FieldOfView = Smooth.Towards(camera.FieldOfView, target, ref zoomSpeed, seconds: 1, Clocks.Match.Delta);
    }
}
