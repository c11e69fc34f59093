using System.Numerics;
using Framework.Graphics;
using Game.Fielding;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Presentation.Cameras;

/// <summary>The cameras that follow the ball into the field.</summary>
public sealed partial class CoreCameraScript
{
    private const float LookRate = 5;
    private const float ZoomRate = 4;
    private const float HighestStand = 12;
    private const float CraneRate = 1.6f;

    /// <summary>The picture of a catch is at least so many units high, however near the catcher is.</summary>
    private const float AroundCatcher = 9;

    /// <summary>Behind the striker: how wide of the pitch the ball goes is measured from here.</summary>
    private static readonly Vector3 StrikersEnd = new(0, 0, -12);

    /// <summary>Practice never follows the ball: the next one comes at once.</summary>
    public bool _ForceFullyStopFollowingCamAfterBallBatHit;

    public InFieldCameraType _InFieldCameraType;
    public bool followCamStatus;
    public bool mIsBowlingFTUEActive;

    private InFieldStage stage;
    private Vector3 tempBallPosCamera;

    public enum InFieldCameraType
    {
        Normal = 0,
        Broadcast = 1,
    }

    private enum InFieldStage
    {
        Done,
        JustHit,
        InnerCircle,
        OuterCircle,
    }

    public BroadcastCamera? _BroadcastCamera => field is { IsAlive: true }
        ? field
        : field = World.Current.Scenes.FindFirst<BroadcastCamera>(includeInactive: true);

    /// <summary>The camera through which a hit ball is seen.</summary>
    public Camera? InFieldCamera => _BroadcastCamera is { Object.IsActive: true } broadcast ? broadcast.GetComponent<Camera>() : mainCamera;

    /// <summary>The picture has gone over to the end that the ball is thrown to.</summary>
    public bool ShowsStumps { get; private set; }

    /// <summary>The player learns to bowl with this ball: he sees every catch.</summary>
    public void SetChangeForBowlingFTUE(bool status) => mIsBowlingFTUEActive = status;

    /// <summary>The ball has left the bat: follow it from here.</summary>
    public void triggerfollowCamStatus(float ballPos_x, float ballPos_y, float ballPos_z)
    {
        if (_ForceFullyStopFollowingCamAfterBallBatHit || Engine.currGameState == CEI_GAMESTATE.WAITFORSTARTBOWLING)
            return;
        _InFieldCameraType = (InFieldCameraType)PlayerPrefsPlus.GetInt("KEY_FIELD_CAMERA_TYPE");
        if (_InFieldCameraType == InFieldCameraType.Normal)
            SwitchOff(_BroadcastCamera);
        tempBallPosCamera = new Vector3(ballPos_x, ballPos_y, ballPos_z);
        stage = InFieldStage.JustHit;
        followCamStatus = true;
    }

    /// <summary>The throw is about to arrive: cut to the stumps it is aimed at.</summary>
    public void SetKeeperCameraOn()
    {
        (stage, ShowsStumps) = (InFieldStage.Done, true);
        var atKeepersEnd = Engine.mWicketKeeperScript.atKeepersEnd;
        var taker = StumpSpot.For(atKeepersEnd ? -1 : 1, Engine.coreFieldingScriptRef.ballEndPos).Place;
        Place(KeeperShot.Of(ballPosition, atKeepersEnd, taker, Engine.umpireScriptRef.umpireObj?.Transform.Position ?? OutOfSight));
    }

    private void FollowBall()
    {
        if (_InFieldCameraType == InFieldCameraType.Broadcast && _BroadcastCamera != null)
        {
            SwitchOff(mainCamera);
            _BroadcastCamera.Object.IsActive = true;
            return;
        }
        if (mainCamera == null || Clocks.Match.Delta <= 0)
            return;
        switch (stage)
        {
            case InFieldStage.JustHit:
                stage = InFieldStage.InnerCircle;
                if (WatchesCatcher)
                    ShowCatch();
                break;
            case InFieldStage.InnerCircle:
                var (fieldOfView, mayLeave) = AngleToPitch(ballPosition - StrikersEnd) switch
                {
                    < 30 => (30, false),
                    < 45 => (20, false),
                    _ => (25, true),
                };
                TurnAfterBall(fieldOfView);
                if (mayLeave && mainCamera.FieldOfView > fieldOfView - 0.2f && ballPosition.Length() >= 20)
                    stage = InFieldStage.OuterCircle;
                break;
            case InFieldStage.OuterCircle:
                TurnAfterBall(20);
                break;
        }
        mainCamera.HasDeepFocus = true;
    }

    private bool WatchesCatcher => UserBowls && Engine.coreFieldingScriptRef.catchFielderId >= 0;

    private void TurnAfterBall(float fieldOfView)
    {
        var camera = mainCamera!;
        var framing = new FieldFraming(Engine.coreFieldingScriptRef, ballPosition);
        if (!WatchesCatcher)
            camera.FieldOfView = Approach(camera.FieldOfView, framing.FieldOfView(fieldOfView, camera.Transform.Position), ZoomRate);
        tempBallPosCamera += (framing.Focus - tempBallPosCamera) * (0.99f * LookRate * Clocks.Match.Delta);
        camera.Transform.LookAt(tempBallPosCamera);
        var place = camera.Transform.Position;
        if (place.Y > HighestStand + 0.2f)
            camera.Transform.Position = place with { Y = Approach(place.Y, HighestStand, 6) };
        // From the bowler's height the deep is a thin strip, and the ball is lost against the crowd.
        else if (UserBowls && !WatchesCatcher)
            camera.Transform.Position = place with { Y = Approach(place.Y, HighestStand, CraneRate) };
    }

    /// <summary>The user's bowler may have his man: stand behind the catcher, or close in on him.</summary>
    private void ShowCatch()
    {
        var fielding = Engine.coreFieldingScriptRef;
        var catcher = fielding.fielders[fielding.catchFielderId];
        var place = fielding.ballEndPos;
        var isStraight = place.Z >= 30 && MathF.Abs(place.X) <= 55;
        if (mIsBowlingFTUEActive || isStraight)
        {
            // He is still on his way to where he will take it.
            var beside = catcher.GetComponent<GetFielderHandBone>()?.GetCatchCam().LocalPosition ?? default;
            // From the pitch the batsman would hide a catch behind him, and from any lower the keeper's own head.
            var behind = place.Z < StrikersEnd.Z ? new Vector3(0, 1.2f, -9) : new Vector3(0, 0, 9);
            var stand = place + Vector3.Transform(beside, Transform.Look(StrikersEnd - place)) + behind;
            Place(new CameraPose(stand, default, 50));
            mainCamera!.Transform.Place(stand, Transform.Look(ballPosition - stand));
        }
        else if (place.Z < 30)
        {
            mainCamera!.FieldOfView = fielding.totalBallTime switch { <= 1.2f => 15, <= 2 => 20, _ => 25 };
            Zoom(MathF.Max(place.Length() <= 66 ? 20 : 7, FieldFraming.Showing(AroundCatcher, place, mainCamera.Transform.Position)), fielding.totalBallTime);
        }
    }

    private void ShowMainCamera()
    {
        if (_InFieldCameraType == InFieldCameraType.Broadcast)
        {
            _BroadcastCamera?.Reset();
            SwitchOff(_BroadcastCamera);
        }
        mainCamera?.Object.IsActive = true;
    }

    /// <summary>Degrees between a direction and the way from the striker to the bowler.</summary>
    internal static float AngleToPitch(Vector3 direction)
    {
        var length = direction.Length();
        return length < 1e-15f ? 0 : MathF.Acos(Math.Clamp(direction.Z / length, -1, 1)) * 180 / MathF.PI;
    }
}
