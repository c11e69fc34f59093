using System.Numerics;
using Framework.Tweens;

namespace Game.Presentation.Cameras;

/// <summary>The view down the pitch from behind the bowler, before and during his run-up.</summary>
public sealed partial class CoreCameraScript
{
    private const float StretchIsOver = 0.98f;

    // Shares of the run-up. Most bowlers are there sooner than the first stretch is over, and a batsman wants to be
    // near when the ball comes: the camera catches up, but only once the bowler is well inside the picture.
    private const float CatchesUpFrom = 0.4f;
    private const float CaughtUpBy = 0.78f;

    /// <summary>High above the pitch: the user judges the path of his own ball from here.</summary>
    private static readonly CameraPose Trajectory = new(new(0, 15.5f, 59.43f), new(14.5f, 180, 0), 10);

    /// <summary>The camera stands at the bowler view or runs in from it.</summary>
    public bool mCamAtBowlerView = true;

    private BowlerView runUp = BowlerView.Usual;

    // How far the first and the second stretch have got, 0 to 1.
    private float lerpTimer;
    private float lerpTimer1;

    private float CaughtUp => (Engine.mCoreBowlingScript.RunUpDone - CatchesUpFrom) / (CaughtUpBy - CatchesUpFrom);

    /// <summary>Takes the bowler view for the current bowler, side and play mode.</summary>
    public void CameraVals()
    {
        runUp = BowlerView.Of(Engine.bowlerIdType, UserBowls, Engine.mCurrentBowlingSideType) ?? runUp;
        if (StaticGameData.Instance.pIsBowlingEnabled)
            MoveCamForSideChange();
    }

    /// <summary>The bowler has been placed at the start of his run-up.</summary>
    public void setCamVals(float speed, float x, float y, float z, int holdCamVal)
    {
        // These hold only for bowlers without a view of their own.
        runUp = runUp with { Far = runUp.Far with { Position = new Vector3(x, y, z) }, Speed = speed };
        CameraVals();
    }

    public void MoveCamForSideChange()
    {
        Glide(runUp.Far, 0.3f);
        if (mainCamera != null)
            mainCamera.FieldOfView = runUp.Far.FieldOfView;
    }

    /// <summary>Cuts to the bowler view.</summary>
    public void SetCamCounter()
    {
        Place(runUp.Far);
        mCamAtBowlerView = true;
    }

    /// <summary>Rises to a view in which the user can judge the path of his own ball.</summary>
    public void MoveCamForTrajectoryView()
    {
        mCamAtBowlerView = false;
        Glide(Trajectory, 0.3f);
        Zoom(Trajectory.FieldOfView, 0.3f);
    }

    public void MoveCamToBowlerView()
    {
        Glide(runUp.Far, 0.5f);
        Zoom(runUp.Far.FieldOfView, 0.5f)?.Then(() => mCamAtBowlerView = true);
    }

    private void RearmRunUp() => lerpTimer = lerpTimer1 = 0;

    /// <summary>Runs in with the bowler, and stops half-way when the ball is called dead.</summary>
    private void FollowRunUp()
    {
        if (!mCamAtBowlerView || mainCamera == null)
            return;
        var seconds = Clocks.Match.Delta;
        if (lerpTimer <= StretchIsOver)
            lerpTimer = Math.Max(lerpTimer + seconds * runUp.Speed, UserBowls ? 0 : CaughtUp);
        else if (lerpTimer1 <= StretchIsOver && !Engine.isDeadBall)
            lerpTimer1 += seconds * BowlerView.SecondSpeed;

        var pose = lerpTimer1 > 0
            ? CameraPose.Lerp(runUp.Near, runUp.End, Math.Min(1, lerpTimer1))
            : CameraPose.Lerp(runUp.Far, runUp.Near, Math.Min(1, lerpTimer));
        Tween.Stop(mainCamera.Object);
        mainCamera.Transform.Position = pose.Position;
        mainCamera.Transform.Rotation = pose.Turn;
        mainCamera.FieldOfView = pose.FieldOfView;
    }

    private void Glide(in CameraPose pose, float seconds)
    {
        if (mainCamera == null)
            return;
        mainCamera.Transform.MoveTo(pose.Position, seconds, Clocks.Match);
        mainCamera.Transform.TurnTo(pose.Turn, seconds, Clocks.Match);
    }

    private Tween? Zoom(float target, float seconds)
    {
        if (mainCamera is not { } camera)
            return null;
        return Tween.Start(camera.Object, seconds, (camera, start: camera.FieldOfView, target),
            static (zoom, t) => zoom.camera.FieldOfView = float.Lerp(zoom.start, zoom.target, t), Clocks.Match).Replacing("field of view");
    }
}
