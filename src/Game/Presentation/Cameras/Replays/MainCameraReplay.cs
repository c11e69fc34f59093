/*
 * Moves the main camera through a replayed ball in two phases. Begin picks the run-up shot and
 * draws the number that helps to choose the later ones, so it has to come before updateReplayCam.
 * While the bowler runs in and releases, ShowRunUp drifts, turns or zooms the pose; afterwards
 * Follow takes a shot from updateSixCam or updateFourCam, chosen anew in each tick from the hit's
 * direction and the time since.
 */
using System.Numerics;
using Framework.Graphics;
using Framework.Tweens;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Presentation.Cameras;

/// <summary>
/// The replay of a ball that no replay camera is for, such as a run-out: the main camera shows it at its own pace, each
/// time from the next of eight places.
/// </summary>
internal sealed class MainCameraReplay(CoreEngineInterfaceScript engine, ReplayedBall ball)
{
    private const float SwitchesAfter = 0.2f;
    private const float ClosesInAfter = 1.5f;
    private const float DriftRate = 0.3f;
    private const float ZoomRate = 2;
    private const float TurnRate = 5;

    /// <summary>
    /// Begin steps through these in order, one for each replay.
    /// </summary>
    private static readonly RunUpShot[] Shots =
    [
        new(new(new(4.9f, 4.9f, 20), new(7.4f, 187, 0), 15)) { GoesWithBowler = true },
        new(new(new(37.4f, 8.2f, 25), new(7.4f, 225, 0), 22)) { GoesWithBowler = true },
        new(new(new(-9, 8.2f, -50), new(9.4f, 0, 0), 15)) { TurnsToBall = true },
        new(new(new(0, 8.1f, -54.5f), new(9.4f, 0, 0), 15)) { TurnsToBall = true },
        new(new(new(-22.4f, 20, 2), new(43, 74, 0), 48)) { DriftsToYaw = 90 },
        new(new(new(-27, 13, 35), new(18, 120, 0), 48)) { DriftsToYaw = 125 },
        new(new(new(7.37f, 1.14f, -17.7f), new(-2.7f, 330, 0), 40)) { DriftsToYaw = 320 },
        new(new(new(80.9f, 19.7f, -2), new(9.6f, 271, 0), 48)) { ClosesInTo = 18 },
    ];

    // For a ball that goes towards −x; for the other side they are mirrored.
    private static readonly Vector3 BesidePitch = new(14.33f, 9.1f, 8.1f);
    private static readonly Vector3 Square = new(49, 7.57f, -3.1f);
    private static readonly Vector3 BehindBowler = new(15.75f, 5.8f, 21.7f);
    private static readonly Vector3 MidOff = new(16.75f, 6.62f, 12.33f);
    private static readonly CameraPose AtBatsmansFeet = new(new(2.74f, 0.2f, -9.7f), new(-17.61f, -112.8f, 0), 60);
    private static readonly CameraPose UnderStumps = new(new(0, 0.26f, -13.2f), new(-20.53f, 0, 0), 75);

    /// <summary>
    /// Starts at -1 so that the first Begin lands on 0; after the last shot it wraps to 0 again.
    /// Before Begin it is no valid index into Shots.
    /// </summary>
    private int replayBowlerCamCounter = -1;
    /// <summary>
    /// Drawn once for each replay, so that the choice holds from tick to tick. With 4,
    /// updateFourCam starts from Square, and so does a six at 130 degrees; with 8 they start from
    /// BehindBowler and AtBatsmansFeet.
    /// </summary>
    private int randCam;
    /// <summary>
    /// The shot as chosen, without the bowler's offset or the correction by ClearOfFigures. Follow
    /// compares positions with it, so those shifts don't count as another shot.
    /// </summary>
    private CameraPose pose;
    /// <summary>
    /// Grows only in ticks outside the run-up and the release, and goes on growing while
    /// ShowsStumps holds Follow back.
    /// </summary>
    private float sinceDelivery;
    private bool isCut;

    private Vector3 Hit => engine.ballPhysicsScriptRef.prevVelocity;

    private float SinceHit => engine.coreFieldingScriptRef.fieldingTimeCounter;

    public void Begin()
    {
        replayBowlerCamCounter = (replayBowlerCamCounter + 1) % Shots.Length;
        (pose, randCam, sinceDelivery, isCut) = (Shots[replayBowlerCamCounter].Pose, World.Current.ShowRandom.Range(0, 20), 0, true);
    }

    public void updateReplayCam(Camera camera)
    {
        var field = engine.coreFieldingScriptRef;
        var stoodAt = camera.Transform.Position;
        // A tween still running on the camera would pull against the values set below.
        Tween.Stop(camera.Object);
        if (engine.currGameState is CEI_GAMESTATE.BOWLERRUN or CEI_GAMESTATE.BALLRELEASE)
            ShowRunUp(camera, Shots[replayBowlerCamCounter]);
        else if ((sinceDelivery += Clocks.Match.Delta) > SwitchesAfter && !engine.coreCameraScriptRef.ShowsStumps)
            Follow(camera, field.isSixOn && !field.ballCanBeCaught ? updateSixCam() : updateFourCam());
        camera.Transform.Position = ball.ClearOfFigures(camera.Transform.Position);
        if (ball.IsInPlay && !engine.coreCameraScriptRef.ShowsStumps)
            ReplayCamera.Hold(camera, ball.Place);
        // Looks at the distance as well as the flag, because ClearOfFigures can also shift the
        // camera far in one tick.
        if (isCut || Vector3.Distance(stoodAt, camera.Transform.Position) > 1)
            camera.Transform.Place(camera.Transform.Position, camera.Transform.Rotation);
        isCut = false;
    }

    private static float Ease(float value, float target, float rate) => value + Clocks.Match.Delta * (target - value) * 0.99f * rate;

    private void ShowRunUp(Camera camera, RunUpShot shot)
    {
        var way = ball.Place - pose.Position;
        // A shot without a target eases towards its own yaw and so stays put. Ease knows nothing
        // of the full circle: 330 drifts to 320 by way of 325, but a target written as -40 would
        // send it the long way round.
        var yaw = shot.TurnsToBall ? float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)) : Ease(pose.Rotation.Y, shot.DriftsToYaw ?? pose.Rotation.Y, DriftRate);
        pose = pose with { Rotation = pose.Rotation with { Y = yaw }, FieldOfView = Ease(pose.FieldOfView, shot.ClosesInTo ?? pose.FieldOfView, DriftRate) };
        // The offset goes to the camera and not into pose, or it would add up tick by tick. A shot
        // at z 20 with the bowler at z 15 stands at 35; with no bowler it stands at 20.
        camera.Transform.Position = pose.Position + Vector3.UnitZ * (shot.GoesWithBowler ? ball.Bowler?.Position.Z ?? 0 : 0);
        (camera.Transform.Rotation, camera.FieldOfView) = (pose.Turn, pose.FieldOfView);
    }

    /// <summary>Cuts when the shot is from another place than the last; within one it pans and zooms.</summary>
    private void Follow(Camera camera, CameraPose shot)
    {
        // Must be compared before pose is overwritten. The first shot after the run-up normally
        // differs in place and so is a cut.
        isCut = shot.Position != pose.Position;
        pose = shot;
        camera.Transform.Position = shot.Position;
        camera.FieldOfView = isCut ? shot.FieldOfView : Ease(camera.FieldOfView, shot.FieldOfView, ZoomRate);
        // A zero rotation means that the camera looks at the ball; AtBatsmansFeet and UnderStumps
        // bring their own and hold it.
        var facing = shot.Rotation == default ? Transform.Look(ball.Focus - shot.Position) : shot.Turn;
        camera.Transform.Rotation = isCut ? facing : Quaternion.Slerp(camera.Transform.Rotation, facing, TurnRate * Clocks.Match.Delta);
    }

    /// <returns>Without a rotation it looks at the ball.</returns>
    private CameraPose updateSixCam() => CoreCameraScript.AngleToPitch(Hit) switch
    {
        < 50 => SinceHit > 0.5f ? new(MidOff, default, 35) : UnderStumps,
        _ when randCam < 3 => AwayFromBall(new(BesidePitch, default, 20)),
        var angle when angle < 110 || randCam < 6 => AwayFromBall(new(Square, default, 20)),
        _ => AwayFromBall(SinceHit > 0.5f ? new(MidOff with { X = -MidOff.X }, default, 35) : AtBatsmansFeet),
    };

    private CameraPose updateFourCam()
    {
        CameraPose shot = randCam switch
        {
            < 3 => new(BesidePitch, default, 35),
            < 6 => new(Square, default, 35),
            _ => new(BehindBowler, default, 40),
        };
        // A shot that stays in its place eases towards the narrow view; one that moves to Square
        // here is a cut and takes it at once.
        if (SinceHit > ClosesInAfter)
            shot = shot with { Position = CoreCameraScript.AngleToPitch(Hit) > 110 ? Square : shot.Position, FieldOfView = 10 };
        // Mirrored first, because the widening below measures the distance from the final place.
        // From 30 units away, 10 units of height need about 18.9 degrees, so a view of 10 opens to
        // that; from 60 away they need 9.5, and 10 stays.
        shot = AwayFromBall(shot);

        // However long the lens, a whole fielder and the grass round him stay in the picture.
        return shot with { FieldOfView = MathF.Max(shot.FieldOfView, MathF.Min(40, FieldFraming.Showing(10, ball.Place, shot.Position))) };
    }

    /// <summary>
    /// Negating x and yaw mirrors a shot across the pitch's long axis: AtBatsmansFeet goes to x
    /// -2.74 with yaw 112.8. A ball hit dead straight, with x 0, is mirrored too. A zero rotation
    /// still equals default afterwards, so Follow goes on looking at the ball.
    /// </summary>
    private CameraPose AwayFromBall(CameraPose shot) => Hit.X < 0
        ? shot
        : shot with { Position = shot.Position with { X = -shot.Position.X }, Rotation = shot.Rotation with { Y = -shot.Rotation.Y } };

    private sealed record RunUpShot(CameraPose Pose)
    {
        /// <summary>Its place along the pitch counts from him.</summary>
        public bool GoesWithBowler { get; init; }

        public bool TurnsToBall { get; init; }

        /// <summary>
        /// Degrees; null keeps the yaw of the pose.
        /// </summary>
        public float? DriftsToYaw { get; init; }

        public float? ClosesInTo { get; init; }
    }
}
