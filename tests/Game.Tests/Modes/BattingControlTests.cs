using System.Numerics;
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.Data;
using Game.Engine;
using static Game.Engine.BallPathController;

namespace Game.Tests.Modes;

/// <summary>What the batsman's controls on the screen do, and when they are there.</summary>
public sealed class BattingControlTests : IDisposable
{
    private readonly NetsPlayer player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(UserInputControlType.Swipe, "_SwipeControls")]
    [InlineData(UserInputControlType.Joystick, "_JoystickControls _JoystickButtons")]
    [InlineData(UserInputControlType.Swipe2, "_ShotChoice")]
    [InlineData(UserInputControlType.JoystickPro, "_JoystickControls _ShotChoice goFootBtns")]
    public void Each_way_to_steer_has_its_controls_from_the_run_up_until_the_ball_is_hit(UserInputControlType scheme, string controls)
    {
        ProfileManager.Instance.SetInputType((int)scheme);
        player.TakeGuard();
        Assert.Empty(Shown());
        player.CallForBall();
        Assert.Equal(controls.Split(' ').Order(), Shown());

        string[] Shown() =>
        [
            .. new[] { "_SwipeControls", "_JoystickControls", "_JoystickButtons", "_ShotChoice", "goFootBtns" }
                .Where(name => ((Panel)typeof(Game.Hud.ShotControls).GetField(name)!.GetValue(player.Hud._Batting._Shots)!).IsActive).Order(),
        ];
    }

    [Theory]
    [InlineData(UserInputControlType.Joystick, Key.Digit2)]
    [InlineData(UserInputControlType.Swipe2, Key.Space)]
    [InlineData(UserInputControlType.JoystickPro, Key.Z)]
    public void Keys_alone_are_enough_to_hit_the_ball_where_the_player_wants(UserInputControlType scheme, Key strike)
    {
        ProfileManager.Instance.SetInputType((int)scheme);
        player.TakeGuard();
        player.CallForBall();
        player.Await(CoreEngineInterfaceScript.CEI_GAMESTATE.BALLRELEASE);
        player.World.Input.Press(Key.Left);
        var path = player.Engine.ballPhysicsScriptRef.mBallPathController;
        player.Until(() => path.SecondsToBestMoment(ShotType.PUSH, ShotChoice.Straight) <= 0 ? path : null);
        player.Press(strike);
        player.Await(CoreEngineInterfaceScript.CEI_GAMESTATE.INFIELDING);
        var ball = path.mFinalForceValue;
        Assert.True(ball.X > MathF.Abs(ball.Z), $"The ball went {ball}");
    }

    [Fact]
    public void Loft_and_charge_go_together_and_either_is_alone_when_pressed_again()
    {
        ProfileManager.Instance.SetInputType((int)UserInputControlType.Swipe);
        player.TakeGuard();
        player.CallForBall();
        var hud = player.Hud._Batting._Shots;
        Assert.Equal("Ground", Lit());
        player.Press(Key.Digit4);
        player.Press(Key.Digit3);
        Assert.Equal("Loft Charge", Lit());
        hud._ButtonLoft.Submit();
        Assert.Equal("Loft", Lit());
        hud._ButtonCharge.Submit();
        hud._ButtonCharge.Submit();
        Assert.Equal("Charge", Lit());
        hud._ButtonDefend.Submit();
        Assert.Equal("Defend", Lit());
        hud._ButtonDefend.Submit();
        Assert.Equal("Defend", Lit());

        string Lit() => string.Join(' ', new[] { (hud._ButtonLoft, "Loft"), (hud._ButtonCharge, "Charge"), (hud._ButtonGround, "Ground"), (hud._ButtonDefend, "Defend") }
            .Where(static button => button.Item1.IsOn).Select(static button => button.Item2));
    }

    [Fact]
    public void A_loft_that_was_chosen_before_the_run_up_and_taken_back_leaves_the_timing_as_easy_as_ever()
    {
        player.TakeGuard();
        player.Hud.OnChooseShot((int)ShotType.LOFT);
        player.CallForBall();
        player.Press(Key.Digit2);
        var meter = player.Engine.ballPhysicsScriptRef.mBallPathController.TimingMeter;
        var window = meter.PerfactTimeRegionX;
        meter.UpdateTimingMeterInCaseOfLoft(false);
        Assert.Equal(meter.PerfactTimeRegionX, window);
    }

    [Theory]
    [InlineData("RHB", Key.A, 5, 0.2f)]
    [InlineData("RHB", Key.D, 30, -0.6f)]
    [InlineData("LHB", Key.A, 30, 0.6f)]
    [InlineData("LHB", Key.D, 5, -0.2f)]
    public void A_tap_is_a_short_step_and_a_press_a_long_one_towards_that_side_of_the_picture(string hand, Key key, int ticks, float way)
    {
        player.TakeGuard(hand);
        player.CallForBall();
        player.World.Tick(30);
        var from = player.StrikerX;
        player.Press(key, ticks);
        player.World.Tick(World.TicksPerSecond);
        Assert.Equal(way, player.StrikerX - from, 2);
    }

    [Theory]
    [InlineData(0.35f, -0.25f)]
    [InlineData(-0.35f, 0.25f)]
    [InlineData(0.9f, -0.5f)]
    [InlineData(-10, 0.5f)]
    public void The_marker_runs_to_where_the_shot_was_timed(float early, float place)
    {
        player.TakeGuard();
        player.CallForBall();
        player.Await(CoreEngineInterfaceScript.CEI_GAMESTATE.BALLRELEASE);
        player.World.Tick(2);
        player.Engine.ballPhysicsScriptRef.mBallPathController.TimingMeter.UpdateBattingTimingStatus(early, 0);
        player.Hud.UpdateBattingTimingMeter();
        player.World.Tick(36);
        Assert.Equal(place, player.Hud._TimingMeter._BattingTimingMarker.Offset.X / player.Hud._TimingMeter._BattingTimingMeterObj.Size.X, 2);
    }

    [Theory]
    [InlineData(true, -0.5f)]
    [InlineData(false, 0.5f)]
    public void Who_swipes_while_the_bowler_has_the_ball_reads_that_he_was_early(bool swipes, float place)
    {
        player.TakeGuard();
        player.CallForBall();
        player.World.Tick(30);
        if (swipes)
            Lessons.Pupil.Drag(new Vector2(900, 600), new Vector2(-200, 0));
        player.Until(() => player.Hud._TimingMeter._BattingTimingText.IsActive ? player : null);
        Assert.Equal(place, player.Hud._TimingMeter._BattingTimingMarker.Offset.X / player.Hud._TimingMeter._BattingTimingMeterObj.Size.X, 2);
    }

    [Fact]
    public void A_hint_goes_for_good_once_the_player_has_done_what_it_says()
    {
        player.TakeGuard();
        player.CallForBall();
        Assert.Contains("Drag the mouse", player.Hud._Batting._Hints._HintText.Text);
        player.Hit(new Vector2(-200, 0));
        player.Await(CoreEngineInterfaceScript.CEI_GAMESTATE.WAITFORSTARTBOWLING);
        player.World.Tick(5);
        player.CallForBall();
        Assert.Contains("the sooner you have to play", player.Hud._Batting._Hints._HintText.Text);
        player.Await(CoreEngineInterfaceScript.CEI_GAMESTATE.WAITFORSTARTBOWLING);
        player.World.Tick(5);
        player.CallForBall();
        Assert.Contains("1, 2 and 3", player.Hud._Batting._Hints._HintText.Text);
        player.Press(Key.Digit3);
        player.Press(Key.A);
        player.Await(CoreEngineInterfaceScript.CEI_GAMESTATE.WAITFORSTARTBOWLING);
        player.World.Tick(5);
        player.CallForBall();
        Assert.False(player.Hud._Batting._Hints._HintPanel.IsActive);
    }

    [Fact]
    public void Another_way_to_steer_is_explained_anew_and_leads_on_to_the_next_hint()
    {
        player.TakeGuard();
        player.Hud._Batting._Hints.HasDone(Game.Hud.BattingHints.Lesson.HitBall, UserInputControlType.Swipe2);
        player.Hud._Batting._Hints.HasDone(Game.Hud.BattingHints.Lesson.PlaySooner, UserInputControlType.Swipe2);
        ProfileManager.Instance.SetInputType((int)UserInputControlType.Joystick);
        player.CallForBall();
        Assert.Contains("arrow keys", player.Hud._Batting._Hints._HintText.Text);
        player.Await(CoreEngineInterfaceScript.CEI_GAMESTATE.BALLRELEASE);
        player.World.Input.Press(Key.Left);
        player.World.Tick(36);
        player.Press(Key.Digit2);
        player.Await(CoreEngineInterfaceScript.CEI_GAMESTATE.WAITFORSTARTBOWLING);
        player.World.Tick(5);
        player.CallForBall();
        Assert.Contains("step across", player.Hud._Batting._Hints._HintText.Text);
    }
}
