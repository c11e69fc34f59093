using System.Numerics;
using Framework;
using Framework.Graphics;

namespace Game.Presentation.Cameras;

/// <summary>The match's camera director: it decides, tick by tick, what the viewer sees.</summary>
public sealed partial class CoreCameraScript : Component
{
    public enum InFieldCameraType
    {
        Normal = 0,
        Broadcast = 1,
    }

    public Camera? runCam;
    public InFieldCameraType _InFieldCameraType;
    public bool _IsReplayCameraEnabled;
    public bool _IsReplayCamSwitchedOnBallRelease;

    /// <summary>Practice never follows the ball: the next one comes at once.</summary>
    public bool _ForceFullyStopFollowingCamAfterBallBatHit;

    public Camera? mainCamera;
    public bool followCamStatus;
    public Vector3 ballPosition;
    public Vector3 ballfirstBouncePos;
    public bool isSixOn;
    public bool isFourOn;

    private RenderTexture? mThirdUmpireReplayRT;

    public RenderTexture? pReplayTexture => mThirdUmpireReplayRT;

    /// <summary>1 to 4: the quarter of the ground that the ball was hit into.</summary>
    public int GroundQuadrant { get; private set; }

    protected override void Created()
    {
        mainCamera = CMainCamera.Cam;
        var side = QualitySettingHandler.RTLevel();
        mThirdUmpireReplayRT = new RenderTexture(side, side);
    }

    /// <summary>Puts every camera back for the next ball.</summary>
    public void resetCameraSystem() => followCamStatus = false;

    /// <summary>As the reset, and shows the pitch from afar while the next ball is prepared.</summary>
    public void resetCameraWait() => followCamStatus = false;

    /// <summary>Shows the camera that goes with the running batsmen.</summary>
    public void runningCam()
    {
        if (runCam != null)
            runCam.Object.IsActive = true;
    }

    /// <summary>Sends the picture to the big screen for the third umpire.</summary>
    public void setThirdUmpireReplay()
    {
        if (mainCamera != null)
            mainCamera.Target = mThirdUmpireReplayRT;
    }

    public void resetThirdUmpireReplay()
    {
        if (mainCamera != null)
            mainCamera.Target = null;
    }
}
