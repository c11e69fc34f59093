using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Presentation.Cameras;

/// <summary>During a replay the <see cref="ReplayDirector"/> has the say.</summary>
public sealed partial class CoreCameraScript
{
    /// <summary>Higher up the bowler has been put out of sight.</summary>
    private const float BowlerIsGoneAbove = 5;

    private ReplayDirector? replays;

    public enum ReplayCameraType
    {
        ReplayDefaultCam,
        StumpCamBatting,
        MountedCamBatsman,
        SpiderCam,
        WideMidWicket,
        CommentatorAreaCam,
        MidPitch,
        MidPitchCamType2,
        MountedCam_Bowler,
        BallCam,
        BatsmanFocusedCamera,
        BoundaryFourCameraQuadrantIII,
        BoundaryFourCameraQuadrantIV,
        PitchSideFacingCamera,
        OnDriveCamera,
        OffDriveCamera,
        WKCamera,
        HelvickCam,
        FenceCameraQIII,
        FenceCameraQIV,
    }

    public ReplayCamera? CurrentReplayCamera => replays?.Current;

    /// <summary>The replayed ball has been hit.</summary>
    public void AimReplayAtBall() => replays?.AimAtHitBall();

    private void MakeReplayCameras() => replays = new ReplayDirector(Engine, new SceneObject("Replay cameras", Object));

    private void ShowReplay()
    {
        // A replay is announced while the scenes before it still run.
        if (mainCamera == null || Engine.currGameState is CEI_GAMESTATE.WAITFORSTARTBOWLING or CEI_GAMESTATE.USER_CONTROL_ON)
            return;
        var isInterrupted = Engine._TimeLineManager._IsInGameCinematic || Engine.mCoreBowlingScript.bowlerObj?.Transform.Position.Y > BowlerIsGoneAbove
            || CMainCamera.pInstance?.IsDrifting == true;
        if (isInterrupted && CurrentReplayCamera != null)
            Engine.CEI_handleReplaySkip();
        else
            replays?.Direct(mainCamera);
    }
}
