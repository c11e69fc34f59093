using static Game.Presentation.Cameras.CoreCameraScript;
using static Game.Presentation.Cameras.CoreCameraScript.ReplayCameraType;

namespace Game.Presentation.Cameras;

/// <summary>Where a replay camera stands, and how it is worked.</summary>
/// <param name="BoundSize">When it zooms, it shows so much above its target and as much below.</param>
internal sealed record ReplayStand(ReplayCameraType Type, CameraPose Pose, float BoundSize = 7, float LookSpeed = 8)
{
    /// <summary>All hang over the field, inside the boards: there no ground has a roof, a screen or a seat.</summary>
    public static readonly ReplayStand[] All =
    [
        new(ReplayDefaultCam, new(new(13, 6.5f, 34), default, 25)),
        new(StumpCamBatting, new(new(2.4f, 1.1f, -16), new(-2, -8, 0), 42)),
        new(SpiderCam, new(new(14, 22, 0), default, 25), BoundSize: 9),
        new(CommentatorAreaCam, new(new(24, 22, 80), default, 25), BoundSize: 9),
        new(MidPitch, new(new(7, 2.6f, -4), default, 40)),
        new(MidPitchCamType2, new(new(-7, 2.6f, -4), default, 40)),
        new(MountedCam_Bowler, new(default, default, 30)) { Carrier = static () => new RigController(height: 3.6f, zOffset: -1.5f) },
        new(BallCam, new(default, default, 36), LookSpeed: 14) { Carrier = static () => new FollowCam() },
        new(BatsmanFocusedCamera, new(new(3.6f, 2.2f, 3), default, 16)),
        new(BoundaryFourCameraQuadrantIII, new(new(-58, 9, 58), default, 30)),
        new(BoundaryFourCameraQuadrantIV, new(new(58, 9, 58), default, 30)),
        new(PitchSideFacingCamera, new(new(38, 9, 0), default, 30)),
        new(OnDriveCamera, new(new(-40, 7, 24), default, 20), BoundSize: 5),
        new(OffDriveCamera, new(new(40, 7, 24), default, 20), BoundSize: 5),
        new(HelvickCam, new(new(8, 20, -82), default, 15)),
        new(FenceCameraQIII, new(new(-44, 4, 70), default, 40)),
        new(FenceCameraQIV, new(new(44, 4, 70), default, 40)),
    ];

    public Func<ICameraCarrier>? Carrier { get; private init; }
}
