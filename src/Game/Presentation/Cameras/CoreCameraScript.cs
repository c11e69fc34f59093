using System.Numerics;
using Framework.Graphics;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Presentation.Cameras;

/// <summary>The match's camera director: it decides, tick by tick, what the viewer sees.</summary>
public sealed partial class CoreCameraScript : Component
{
    /// <summary>Shown while the batsmen run.</summary>
    public Camera? runCam;

    /// <summary>Lent to whoever has something else to show: the third umpire, a wagon wheel.</summary>
    public Camera? userControlCamera;

    /// <summary>The camera still goes with the bowler: the ball has not left his hand.</summary>
    public bool followBowlerCam;

    public Camera? mainCamera;

    public Vector3 ballPosition => Engine.GetBallPos().Position;

    private bool doOnceChangeCamera;
    private bool doOnceThirdUmpire;

    public CoreEngineInterfaceScript coreEngineInterfaceRef => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    private CoreEngineInterfaceScript Engine => coreEngineInterfaceRef;

    private bool UserBowls => !Engine.ballPhysicsScriptRef.mBallPathController.UserBats;

    /// <summary>Puts every camera back for the next ball.</summary>
    public void resetCameraSystem()
    {
        replays?.DisableAllReplayCameras();
        ShowMainCamera();
        SwitchOff(runCam);
        SwitchOff(userControlCamera);
        followCamStatus = ShowsStumps = false;
    }

    /// <summary>As the reset, and shows the pitch from afar while the next ball is prepared.</summary>
    public void resetCameraWait()
    {
        resetCameraSystem();
        doOnceChangeCamera = true;
        Place(new CameraPose(new Vector3(0, 8, runUp.Far.Position.Z), new Vector3(9.15f, 180, 0), 8));
    }

    /// <summary>Shows the camera that goes with the running batsmen.</summary>
    public void runningCam()
    {
        if (runCam != null && !Engine.isReplayOn)
            runCam.Object.IsActive = true;
    }

    /// <summary>The running is over.</summary>
    public void HideRunningCam() => SwitchOff(runCam);

    protected override void Created()
    {
        mainCamera = CMainCamera.Cam;
        MakeThirdUmpireTexture();
    }

    protected override void Started()
    {
        MakeReplayCameras();
        resetCameraSystem();
        CameraVals();
    }

    /// <summary>The main camera outlives the match: left on, it would draw an empty ground behind every screen at home.</summary>
    protected override void Disabled()
    {
        resetThirdUmpireReplay();
        SwitchOff(mainCamera);
    }

    protected override void Tick()
    {
        ShowBanner();
        if (Engine.currGameState == CEI_GAMESTATE.USER_CONTROL_ON && doOnceChangeCamera
            && Engine.ballPhysicsScriptRef.mBallPathController.currHawkEyeState != eHawkEyeState.InHawkEyeState)
        {
            SwitchOff(runCam);
            doOnceChangeCamera = false;
        }
    }

    /// <summary>Runs after everything has moved, so that the camera sees the ball where it is.</summary>
    protected override void AfterTick()
    {
        if (Engine.isPaused)
            return;
        if (Engine.currGameState == CEI_GAMESTATE.WAITFORSTARTBOWLING)
            ResetWaitForStartBowling();

        if (ShowFixedShot())
            return;
        if (Engine.isReplayOn)
            ShowReplay();
        else if (followCamStatus)
            FollowBall();
        else if (Engine.currGameState is CEI_GAMESTATE.BOWLERRUN or CEI_GAMESTATE.BALLRELEASE)
            FollowRunUp();
    }

    /// <summary>Runs in every tick in which the next ball is awaited.</summary>
    private void ResetWaitForStartBowling()
    {
        RearmRunUp();
        doOnceThirdUmpire = true;
        doOnceChangeCamera = true;
        if (mainCamera != null)
            mainCamera.Object.IsActive = true;
    }

    /// <summary>A cut: whatever still moves the main camera ends here.</summary>
    private void Place(in CameraPose pose)
    {
        if (mainCamera == null)
            return;
        Framework.Tweens.Tween.Stop(mainCamera.Object);
        mainCamera.Transform.Place(pose.Position, pose.Turn);
        (mainCamera.FieldOfView, mainCamera.HasDeepFocus) = (pose.FieldOfView, false);
    }

    private static void SwitchOff(Component? camera)
    {
        if (camera != null)
            camera.Object.IsActive = false;
    }
}
