/*
 * Checks where the match camera stands, what it has in the picture and which camera is on, through
 * the phases of a ball. The constructor sets up a bowling net without a whole match; tests set the
 * engine's phase, place the ball by hand, tick the world and read position, field of view or
 * viewport. In the viewport the picture runs from 0 to 1, so 0.3 to 0.7 is its middle. Some tests
 * make a net of their own in which the user bowls.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Graphics;
using Game.App.Utilities;
using Game.Data.Stores;
using Game.Fielding;
using Game.Presentation.Cameras;
using Game.Presentation.Characters;
using Game.Tests.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Presentation;

public class MatchCameraTests
{
    private readonly BowlingNet net;
    private readonly CoreCameraScript director;
    private readonly Camera camera;

    public MatchCameraTests()
    {
        net = new BowlingNet();
        director = net.Engine.coreCameraScriptRef;
        camera = director.mainCamera!;
        Phase = CEI_GAMESTATE.WAITFORSTARTBOWLING;
        net.World.Tick();
    }

    /// <summary>
    /// Sets the engine's phase directly, so a test can show the camera a phase without playing up
    /// to it.
    /// </summary>
    private CEI_GAMESTATE Phase
    {
        set => net.Engine.currGameState = value;
    }

    [Fact]
    public void The_camera_runs_in_with_the_bowler_and_waits_half_way_when_the_ball_is_dead()
    {
        net.Engine.bowlerIdType = CEI_BOWLER_TYPE_ID.FAST_BOWLER_1;
        director.CameraVals();
        // Comes after CameraVals, and the two together put the camera at its start, which the next
        // line checks.
        director.SetCamCounter();
        Assert.Equal(new Vector3(0, 14.5f, 72), camera.Transform.Position);

        // Once the ball is live, two seconds bring the camera close to 22.45. Six seconds on a
        // dead ball that end at 65.8 therefore show that it is held there, not that it is slow.
        net.Engine.isDeadBall = true;
        RunIn(seconds: 6);
        Assert.Equal(65.8f, camera.Transform.Position.Z, 0.2f);
        net.Engine.isDeadBall = false;
        RunIn(seconds: 2);
        Assert.Equal(22.45f, camera.Transform.Position.Z, 1f);
        Assert.Equal(10, camera.FieldOfView, 1);
    }

    [Fact]
    public void Whoever_bowls_for_the_user_is_seen_from_close_behind_on_the_side_he_comes_from()
    {
        var bowling = new BowlingNet(playerDoes: Game.Match.GamePlayMode.BOWLING);
        var cameras = bowling.Engine.coreCameraScriptRef;
        bowling.Engine.bowlerIdType = CEI_BOWLER_TYPE_ID.OFF_SPINNER_1;
        bowling.Engine.mCurrentBowlingSideType = BowlingSideType.eSideRoundtheWicket;
        cameras.CameraVals();
        cameras.SetCamCounter();
        Assert.Equal(new Vector3(-0.5f, 3, 30), cameras.mainCamera!.Transform.Position);
        // He comes from the side of negative X, so the camera has to look across towards positive
        // X.
        Assert.True(cameras.mainCamera!.Transform.Forward.X > 0.1f);
    }

    [Theory]
    [InlineData(0, 0, 60, 30)]
    [InlineData(40, 0, 5, 20)]
    public void A_hit_ball_is_followed_and_kept_in_the_picture(float x, float y, float z, float fieldOfView)
    {
        director.SetCamCounter();
        Phase = CEI_GAMESTATE.INFIELDING;
        // Keeps physics from moving the ball, which the loop puts in place itself.
        net.Ball.ballRigidBody.IsKinematic = true;
        net.Ball.Transform.Position = new Vector3(0, 1, -12);
        director.triggerfollowCamStatus(0, 1, -12);
        for (var tick = 0; tick < 3 * World.TicksPerSecond; tick++)
        {
            // The ball gets to its goal in 120 ticks and then rests there, while the camera has
            // the remaining ticks to settle on it.
            net.Ball.Transform.Position = Vector3.Lerp(new Vector3(0, 1, -12), new Vector3(x, y, z), Math.Min(1, tick / 120f));
            Phase = CEI_GAMESTATE.INFIELDING;
            net.World.Tick();
        }
        var seen = camera.WorldToViewport(new Vector3(x, y, z));
        Assert.InRange(seen.X, 0.3f, 0.7f);
        Assert.InRange(seen.Y, 0.3f, 0.7f);
        Assert.Equal(fieldOfView, camera.FieldOfView, 1f);
        Assert.True(camera.HasDeepFocus);

        // Ends the following, and the deep focus must go with it.
        director.resetCameraWait();
        Assert.False(camera.HasDeepFocus);
    }

    [Fact]
    public void A_paused_match_and_the_nets_leave_the_camera_alone()
    {
        director.SetCamCounter();
        // With this set, the request to follow a hit ball must be refused.
        director._ForceFullyStopFollowingCamAfterBallBatHit = true;
        Phase = CEI_GAMESTATE.INFIELDING;
        director.triggerfollowCamStatus(0, 1, -12);
        Assert.False(director.followCamStatus);

        var before = camera.Transform.Position;
        net.Engine.isPaused = true;
        // The run-up is a phase in which the camera otherwise moves, so standing still here is due
        // to the pause.
        Phase = CEI_GAMESTATE.BOWLERRUN;
        net.World.Tick(60);
        Assert.Equal(before, camera.Transform.Position);
    }

    [Theory]
    [InlineData(true, 1, -7)]
    [InlineData(true, 1, -7.1f)]
    [InlineData(true, -1, -17)]
    [InlineData(true, 0, -9)]
    [InlineData(false, 1, 7)]
    [InlineData(false, 0, 12)]
    public void A_throw_is_seen_from_near_the_stumps_that_it_goes_to(bool atKeepersEnd, float x, float z)
    {
        net.Engine.mWicketKeeperScript.atKeepersEnd = atKeepersEnd;
        net.Ball.Transform.Position = new Vector3(x, 0, z);
        // The end of the throw is given as well as the ball's place, both at the same spot, before
        // the camera is switched on.
        net.Engine.coreFieldingScriptRef.ballEndPos = new Vector3(x, 0, z);
        director.SetKeeperCameraOn();
        var stumps = new Vector3(0, 0.5f, atKeepersEnd ? -13.6f : 13.6f);
        // Z is the distance in front of the camera: above 0 the stumps aren't behind it, and below
        // 12 it is near them.
        Assert.True(camera.WorldToViewport(stumps) is { X: > 0.3f and < 0.7f, Y: > 0.2f and < 0.7f, Z: > 0 and < 12 });
    }

    /// <summary>Where the catch is taken, and where the ball is when the match stops to teach it: by the keeper, standing back and up, and by the bowler.</summary>
    [Theory]
    [InlineData(-0.47f, -21.7f, -0.17f, 1.84f, -15.62f)]
    [InlineData(0.55f, -15.9f, 0.78f, 1.5f, -12.86f)]
    [InlineData(1.4f, 9.27f, 0.83f, 3.03f, 1.22f)]
    public void Neither_the_batsman_nor_the_catcher_hides_the_catch_that_is_taught(float takenAtX, float takenAtZ, float x, float y, float z)
    {
        var bowling = new BowlingNet(playerDoes: Game.Match.GamePlayMode.BOWLING);
        var (cameras, fielding, ball) = (bowling.Engine.coreCameraScriptRef, bowling.Engine.coreFieldingScriptRef, new Vector3(x, y, z));
        // A bare object stands in the field as the catcher, with the animator, markers and hand
        // component of a fielder. His id 0 is his place in the list of one.
        var catcher = new SceneObject("catcher");
        FigureMarkers.Add(catcher.AddComponent<Animator>(), isFielder: true);
        catcher.AddComponent<GetFielderHandBone>();
        (fielding.fielders, fielding.catchFielderId, fielding.ballEndPos) = ([catcher], 0, new Vector3(takenAtX, 0, takenAtZ));
        bowling.Ball.ballRigidBody.IsKinematic = true;
        bowling.Ball.Transform.Position = ball;
        cameras.SetChangeForBowlingFTUE(status: true);
        bowling.Engine.currGameState = CEI_GAMESTATE.INFIELDING;
        cameras.triggerfollowCamStatus(0, 1, -12);
        bowling.World.Tick();

        var seenFrom = cameras.mainCamera!;
        Assert.True(seenFrom.WorldToViewport(ball) is { X: > 0.3f and < 0.7f, Y: > 0.3f and < 0.7f, Z: > 0 });
        foreach (var man in (Vector3[])[fielding.ballEndPos, bowling.Engine.mCoreBattingScript.GetStrikerBatsman()!.Transform.Position])
        {
            var head = man + new Vector3(0, 1.7f, 0);
            // Takes the point on the line from camera to ball that is nearest to the head, 1.7
            // metres above the man's feet, and wants more than 0.3 metres between them. A head
            // beyond either end of the line is measured from that end.
            Assert.True(Vector3.Distance(head, MathUtils.ProjectPointOnLineSegment(seenFrom.Transform.Position, ball, head)) > 0.3f);
        }
    }

    [Fact]
    public void The_broadcast_camera_takes_over_for_the_hit_and_gives_back_to_the_umpire()
    {
        // Stored before the stadium is loaded, so that the choice of field camera is there when
        // its broadcast camera comes in.
        PlayerPrefsPlus.SetInt("KEY_FIELD_CAMERA_TYPE", 1);
        net.World.Scenes.Load("Tarnwick_stadium", additive: true);
        net.World.Tick();
        var broadcast = director._BroadcastCamera!;
        Phase = CEI_GAMESTATE.INFIELDING;
        director.triggerfollowCamStatus(0, 1, -12);
        net.Ball.ballRigidBody.IsKinematic = true;
        net.Ball.Transform.Position = new Vector3(30, 12, 20);
        // Gives the broadcast camera time to turn to the ball, which is held at one place. The
        // phase is set again before each tick.
        for (var tick = 0; tick < 120; tick++)
        {
            Phase = CEI_GAMESTATE.INFIELDING;
            net.World.Tick();
        }
        Assert.True(broadcast.IsActive);
        Assert.False(camera.Object.IsActive);
        Assert.InRange(broadcast.GetComponent<Camera>()!.FieldOfView, 1, 60);
        // Whatever marks the ball in the picture finds it there.
        Assert.True(director.InFieldCamera!.WorldToViewport(net.Ball.Transform.Position) is { X: > 0.3f and < 0.7f, Y: > 0.3f and < 0.7f, Z: > 0 });

        // The switch back takes one tick. The main camera is then on with a field of view of 25,
        // and InFieldCamera must name it again.
        Phase = CEI_GAMESTATE.UMPIRE_STATE;
        net.World.Tick();
        Assert.False(broadcast.IsActive);
        Assert.True(camera.Object.IsActive);
        Assert.Equal(25, camera.FieldOfView);
        Assert.Same(camera, director.InFieldCamera);
    }

    [Fact]
    public void A_menu_over_the_match_gives_the_camera_back_as_it_was_and_there_is_only_one()
    {
        var main = CMainCamera.pInstance!;
        main.Transform.Place(new Vector3(0, 8, 60), Transform.Turn(9, 180, 0));
        CMainCamera.Cam!.FieldOfView = 12;
        main.SetUIAnimatorActive(true);
        net.World.Tick(30);
        // X was 0, so another value shows that the menu has moved the camera.
        Assert.NotEqual(0, main.Transform.Position.X);
        // Switched on a second time while the camera is already away from its place. Were the pose
        // stored again here, switching off would give back the moved one and not the one from
        // before the menu.
        main.SetUIAnimatorActive(true);
        main.SetUIAnimatorActive(false);
        Assert.Equal(new Vector3(0, 8, 60), main.Transform.Position);
        Assert.Equal(12, CMainCamera.Cam.FieldOfView);

        var second = new SceneObject("second");
        second.AddComponent<Camera>();
        second.AddComponent<CMainCamera>();
        Assert.Same(main, CMainCamera.pInstance);
        // A second main camera leaves the first in charge, and its own picture is switched off.
        Assert.False(second.GetComponent<Camera>()!.IsEnabled);
    }

    [Fact]
    public void A_free_hit_blinks_on_the_screen_until_the_ball_is_dead()
    {
        var banner = director.replayTxt!;
        net.Engine.freeHitOn = true;
        // At 0.9 seconds the banner is at full size and at 1.2 its parent is scaled to zero. The
        // blinking is thus done by scale, while the banner itself stays active.
        RunIn(seconds: 0.9f);
        Assert.Equal(("FREE HIT", true, Vector3.One), (banner.Text, banner.IsActive, banner.Transform.Parent!.LocalScale));
        RunIn(seconds: 0.3f);
        Assert.Equal(Vector3.Zero, banner.Transform.Parent!.LocalScale);
        // The six is signalled and celebrated while the next ball isn't due yet.
        foreach (var phase in (CEI_GAMESTATE[])[CEI_GAMESTATE.UMPIRE_STATE, CEI_GAMESTATE.USER_CONTROL_ON])
        {
            // Brings the banner back before each phase, so that either phase is shown to hide it
            // by itself.
            RunIn(seconds: 0.1f);
            Assert.True(banner.IsActive);
            Phase = phase;
            net.World.Tick();
            Assert.False(banner.IsActive);
        }
    }

    [Fact]
    public void Only_a_ball_that_is_bowled_again_is_called_a_replay()
    {
        net.Engine.isReplayOn = true;
        // The replay flag is on throughout, so the phase alone decides whether the word is shown.
        foreach (var (phase, isTold) in ((CEI_GAMESTATE, bool)[])[(CEI_GAMESTATE.USER_CONTROL_ON, false), (CEI_GAMESTATE.BOWLERRUN, true), (CEI_GAMESTATE.INFIELDING, true)])
        {
            Phase = phase;
            net.World.Tick();
            Assert.Equal(isTold, director.replayTxt!.IsActive);
        }
    }

    /// <summary>
    /// Sets the phase before each tick, so that the camera sees a run-up the whole time, even if
    /// the engine moves on during a tick.
    /// </summary>
    private void RunIn(float seconds)
    {
        for (var tick = 0; tick < seconds * World.TicksPerSecond; tick++)
        {
            Phase = CEI_GAMESTATE.BOWLERRUN;
            net.World.Tick();
        }
    }
}
