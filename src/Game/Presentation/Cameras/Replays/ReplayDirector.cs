/*
 * Runs the picture of a replay from the bowler's run onwards. Direct is called in every tick: the
 * first one in the run recalls the ball's story and picks an opening camera, or leaves the picture
 * to the main camera's plain shots. After the run, FollowPlay slows the match clock once, then
 * asks ReplayCuts for cuts and carries them out through ActivateReplayCamera or LookAt. Current
 * and the two flags hold the state between ticks, and DisableAllReplayCameras must clear them
 * before another replay can begin.
 */
using System.Numerics;
using Framework.Graphics;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Presentation.Cameras.CoreCameraScript;
using static Game.Presentation.Cameras.CoreCameraScript.ReplayCameraType;

namespace Game.Presentation.Cameras;

/// <summary>Works the replay cameras: puts the one on air that <see cref="ReplayCuts"/> asks for, and tells it what to look at.</summary>
internal sealed class ReplayDirector
{
    private const float SlowMotion = 0.5f;

    /// <summary>Seconds in which the stumps still fly slowly; the celebration has its own pace.</summary>
    private const float SlowAfterBall = 1;

    /// <summary>Its wire ends short of the stands.</summary>
    private const float SpiderReach = 80;

    /// <summary>A stumping is a matter of a foot and a line.</summary>
    private const float AroundStumping = 2.4f;
    /// <summary>
    /// Shown above the catcher and again below him, so 9 in all, against 14 for a stand with the
    /// default BoundSize of 7.
    /// </summary>
    private const float AroundCatcher = 4.5f;

    private readonly CoreEngineInterfaceScript engine;
    private readonly ReplayCamera[] cameras;
    private readonly ReplayedBall ball;
    private readonly MainCameraReplay plainShots;
    private readonly Transform crease;
    private bool hasBegun;
    private float sinceItsWork;
    private bool _IsReplayCamSwitchedOnBallRelease;

    public ReplayDirector(CoreEngineInterfaceScript engine, SceneObject parent)
    {
        this.engine = engine;
        cameras = [.. ReplayStand.All.Select(stand => new ReplayCamera(stand, parent))];
        crease = new SceneObject("Crease", parent).Transform;
        crease.Position = ReplayedBall.Crease;
        ball = new ReplayedBall(engine);
        plainShots = new MainCameraReplay(engine, ball);
    }

    /// <summary>None while the main camera has the picture.</summary>
    public ReplayCamera? Current { get; private set; }

    /// <summary>
    /// Clears the state that lets Begin and Release run once for a replay. The main camera and the
    /// scale of the match clock are left as they are.
    /// </summary>
    public void DisableAllReplayCameras()
    {
        Current?.Eye.Object.IsActive = false;
        (Current, hasBegun, _IsReplayCamSwitchedOnBallRelease) = (null, false, false);
    }

    /// <summary>Runs in every tick of a replay, when everything has moved.</summary>
    public void Direct(Camera main)
    {
        // Until the bowler runs there is no story to go by, so Direct does nothing at all and the
        // main camera keeps the picture.
        if (!hasBegun && engine.currGameState == CEI_GAMESTATE.BOWLERRUN)
            Begin();
        if (!hasBegun)
            return;
        if (Current == null)
        {
            plainShots.updateReplayCam(main);
            return;
        }
        main.Object.IsActive = false;
        if (engine.currGameState != CEI_GAMESTATE.BOWLERRUN)
            FollowPlay();
        // Comes after FollowPlay, which may just have cut to this camera. The tick's length is the
        // share of the gap that is closed: 10 behind the ball with a Delta of 0.02, it moves 0.2.
        if (Current.ReplayCameraType == SpiderCam)
            Current.Stand = Current.Stand with { Z = float.Lerp(Current.Stand.Z, GetSpiderCamPosition(Current).Z, Clocks.Match.Delta) };
        Current.Film(ball, Clocks.Match.Delta);
    }

    public void ActivateReplayCamera(ReplayCameraType type)
    {
        // For a type that has no stand the present camera simply stays on air.
        if (cameras.Find(type, static (camera, wanted) => camera.ReplayCameraType == wanted) is not { } next)
            return;
        Current?.Eye.Object.IsActive = false;
        Current = next;
        // Reset must come before Prepare: it puts Stand back to the home place, which Prepare then
        // mirrors or moves.
        next.Reset();
        Prepare(next);

        // A cut opens on its subject, however slowly the camera turns afterwards.
        var isSmooth = next.Look.ShouldLookSmooth;
        // Saved after Prepare, which turns smoothing on for some cameras, and given back once the
        // first picture is set.
        next.Look.ShouldLookSmooth = false;
        next.Film(ball, 0);
        next.Look.ShouldLookSmooth = isSmooth;
        next.Eye.Transform.Place(next.Eye.Transform.Position, next.Eye.Transform.Rotation);
        next.Eye.Object.IsActive = true;
    }

    /// <summary>The stroke has been seen: now the ball matters.</summary>
    public void AimAtHitBall()
    {
        if (Current is not { } camera)
            return;
        var type = camera.ReplayCameraType;
        if (type is BoundaryFourCameraQuadrantIII or HelvickCam)
            (camera.Look._Speed, camera.Look.ShouldLookSmooth) = (2, true);
        if (type is BoundaryFourCameraQuadrantIII or BoundaryFourCameraQuadrantIV or PitchSideFacingCamera or HelvickCam or OnDriveCamera or OffDriveCamera)
            LookAt(ball.Ball);
        // The target is set for whichever camera is on air, but it only matters where the zoom is
        // enabled, here or earlier by Prepare or Release.
        camera.Zoom._Target = ball.Ball;
        if (ball.Story.Out == CEI_OUTSTATE.OUTCATCH)
            camera.Zoom._BoundSize = AroundCatcher;
        // The |= keeps a zoom that is already on. CommentatorAreaCam and HelvickCam gain one only
        // for a catch, while the four cameras named first gain it for any ball.
        camera.Zoom._ZoomEnabled |= type is MidPitch or MidPitchCamType2 or PitchSideFacingCamera or ReplayDefaultCam
            || (type is CommentatorAreaCam or HelvickCam && ball.Story.Out == CEI_OUTSTATE.OUTCATCH);
    }

    private void Begin()
    {
        (hasBegun, sinceItsWork) = (true, 0);
        // Has to come first: both First and Prepare choose by the Story that it fills.
        ball.Recall();
        if (ReplayCuts.First(ball.Story, World.Current.ShowRandom.Unit()) is { } first)
            ActivateReplayCamera(first);
        else
            plainShots.Begin();
    }

    private void FollowPlay()
    {
        if (!_IsReplayCamSwitchedOnBallRelease)
            Release(Current!);
        // Stays at 0 as long as the ball is in play, so the second of SlowAfterBall counts from
        // the last tick of play.
        sinceItsWork = ball.IsInPlay ? 0 : sinceItsWork + Clocks.Match.Delta;
        if (sinceItsWork > SlowAfterBall)
            Clocks.Match.Scale = 1;
        // Current is read again here because Release may have put BallCam in the place of
        // MountedCam_Bowler.
        var (camera, target) = (Current!, Current!.Look._TargetObject);
        var subject = target == ball.Ball ? Subject.Ball : target == ball.Striker ? Subject.Striker : Subject.Other;
        var cut = ReplayCuts.Next(new OnAir(camera.ReplayCameraType, subject, camera.Stand.Z, camera.Look._RandomValue), ball.Story, ball.Place);
        if (cut.To is { } next)
            ActivateReplayCamera(next);
        else if (cut.LookAt is { } wanted)
            LookAt(wanted == Subject.Ball ? ball.Ball : ball.Striker);
    }

    /// <summary>
    /// Done once for each replay, in the first tick after the run. Cameras not named here keep
    /// their subject until ReplayCuts asks for another.
    /// </summary>
    private void Release(ReplayCamera camera)
    {
        _IsReplayCamSwitchedOnBallRelease = true;
        Clocks.Match.Scale = SlowMotion;
        if (camera.ReplayCameraType is ReplayDefaultCam or CommentatorAreaCam or PitchSideFacingCamera)
            LookAt(ball.Ball);
        else if (camera.ReplayCameraType == MountedCam_Bowler)
            ActivateReplayCamera(BallCam);
        // A stumping opens with ReplayDefaultCam, so the camera given here is still the one on
        // air.
        if (ball.Story.Out == CEI_OUTSTATE.STUMPINGOUT)
            (camera.Zoom._Target, camera.Zoom._BoundSize, camera.Zoom._ZoomEnabled) = (ball.Striker, AroundStumping, true);
    }

    /// <summary>A camera that is on air pans to its next subject: a jump would look like a fault.</summary>
    private void LookAt(Transform? target)
    {
        // ReplayCuts may ask for the same subject in tick after tick, and a pan that is under way
        // must not be started anew.
        if (Current!.Look._TargetObject == target)
            return;
        Current.Look.ShouldLookSmooth = true;
        Current.Look.SetTarget(target);
    }

    private void Prepare(ReplayCamera camera)
    {
        switch (camera.ReplayCameraType)
        {
            // It gets no subject. Without one, Film leaves out the look, and only Hold turns the
            // camera while the ball is in play.
            case StumpCamBatting:
                break;
            case BatsmanFocusedCamera:
                // From his off side: from the other his back hides the stumps.
                camera.MoveToSide(ball.Story.IsLefty ? -1 : 1);
                camera.Aim(crease, zooms: false);
                break;
            case ReplayDefaultCam:
                camera.MoveToSide(engine.mCurrentBowlingSideType == BowlingSideType.eSideRoundtheWicket ? -1 : 1);
                camera.Aim(ball.Bowler, zooms: false);
                break;
            case PitchSideFacingCamera:
                // Quadrants 2 and 3 lie towards −x, so the camera goes to X 38, across the pitch
                // from the ball; for 1 and 4 it goes to −38.
                camera.MoveToSide(ball.Story.Quadrant is 2 or 3 ? 1 : -1);
                camera.Aim(ball.Bowler, zooms: false);
                break;
            case SpiderCam:
                camera.Stand = GetSpiderCamPosition(camera);
                camera.Aim(ball.Ball, zooms: true);
                break;
            case MountedCam_Bowler:
                // Only this stand and BallCam's have a Carrier. Its target must be set before
                // Film, which otherwise uses Stand, for these two the origin.
                camera.Carrier!.Target = ball.Bowler;
                camera.Aim(crease, zooms: false);
                break;
            case BallCam:
                camera.Aim(camera.Carrier!.Target = ball.Ball, zooms: false);
                break;
            case BoundaryFourCameraQuadrantIII or BoundaryFourCameraQuadrantIV:
                camera.Aim(ball.Striker, zooms: true);
                (camera.Look._Speed, camera.Look.ShouldLookSmooth) = (3, true);
                break;
            case OnDriveCamera or OffDriveCamera:
                camera.Aim(ball.Striker, zooms: true);
                break;
            case FenceCameraQIII or FenceCameraQIV:
                camera.Aim(ball.Ball, zooms: true);
                camera.Look.ShouldLookSmooth = true;
                break;
            default:
                // Reached by the two MidPitch cameras, CommentatorAreaCam and HelvickCam. One that
                // opens the replay starts on the bowler, one cut to later starts on the ball.
                camera.Aim(engine.currGameState == CEI_GAMESTATE.BOWLERRUN ? ball.Bowler : ball.Ball, zooms: false);
                break;
        }
    }

    /// <summary>It slides on a wire along the pitch, level with the ball.</summary>
    private Vector3 GetSpiderCamPosition(ReplayCamera camera) => ball.IsSkied
        ? camera.Stand with { Z = 0 }
        : MathUtils.ProjectPointOnLineSegment(camera.Stand with { Z = -SpiderReach }, camera.Stand with { Z = SpiderReach }, ball.Place);
}
