/*
 * Pauses matches by key, button or loss of focus, goes through what the pause offers, and checks
 * that the match goes on from where it stood. Score cards, ball tracking and settings have to lead
 * back; the auto-play panel takes gems or a video and adds balls to the score. Several tests are
 * about stray input: a click or key meant for a closing panel must not reach the match beneath it.
 * Those use Strike or Drag without Settle in between, since the gap in ticks is what they test.
 */
using Framework;
using Framework.Input;
using Game.App.Lifetime;
using Game.App.Screens;
using Game.Data;
using Game.Data.Stores;
using Game.Economy;
using Game.Home;
using Game.Hud;
using Game.Match;
using Game.Services;
using Tests;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Hud;

public class PauseTests
{
    [Theory]
    [InlineData("Scorecard")]
    [InlineData("Batting")]
    [InlineData("Partnerships")]
    [InlineData("Manhattan")]
    public void A_card_seen_in_the_run_up_leads_back_to_the_pause_and_that_to_the_same_ball(string card)
    {
        using var player = new AtTheControls(TossDecision.BAT, overs: 2);
        player.Press(Key.Space);
        player.Game.Until(() => player.Game.Engine.currGameState == CEI_GAMESTATE.BOWLERRUN);
        // Loft is lit just before the pause, so that its button can show afterwards whether the
        // chosen shot was kept.
        player.Press(Key.Digit3, Key.Escape);
        player.Click(card);
        player.Game.World.Tick(5 * World.TicksPerSecond);
        Assert.IsNotType<PausePopup>(player.Top);
        player.Press(Key.Enter);
        player.Settle();
        Assert.IsType<PausePopup>(player.Top);
        // The card was up for five seconds, yet the bowler is still in his run-up: nothing moved
        // on behind it.
        Assert.Equal(CEI_GAMESTATE.BOWLERRUN, player.Game.Engine.currGameState);

        player.Press(Key.Escape);
        Assert.Same(player.Hud, player.Top);
        Assert.True(player.Hud._Batting._Shots._Swipe2ButtonLoft is { IsActive: true, IsOn: true });
        player.Game.Until(() => player.Game.Card.mSavedBallList.Count == 1);
    }

    [Fact]
    public void Who_looks_through_the_cards_by_keys_goes_from_one_to_the_next_at_once()
    {
        using var player = new AtTheControls(TossDecision.BAT, overs: 2);
        player.Press(Key.Escape);
        player.Click("Batting");
        player.Game.World.Tick(5 * World.TicksPerSecond);
        // Strike is used with a few ticks and no Settle, so the pause has to take the next keys as
        // soon as it is back.
        player.Game.World.Strike(Key.Enter, held: 5, after: 5);
        Assert.IsType<PausePopup>(player.Top);
        // Down moves on to the next card, and the Enter after it must open that one.
        player.Game.World.Strike(Key.Down, held: 3, after: 3);
        player.Game.World.Strike(Key.Enter, held: 5, after: 5);
        Assert.IsNotType<PausePopup>(player.Top);
    }

    [Fact]
    public void Overs_that_a_video_has_paid_for_are_played_whatever_is_pressed_after_it()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        player.Press(Key.Escape);
        player.Settle();
        var pause = (PausePopup)player.Top!;
        pause.ActivateSimulationPanel();
        pause.ButtonClick(100);
        // Six seconds let the video run far enough to have paid before the first key closes it.
        player.Game.World.Tick(6 * World.TicksPerSecond);

        // The first closes the video; who wants to be sure presses on.
        for (var press = 0; press < 6; press++)
            player.Press(press % 2 == 0 ? Key.Escape : Key.Enter);
        player.Game.Until(() => !pause.IsAlive);

        // Six balls are the one over that was paid for, neither lost nor played twice by the extra
        // presses.
        Assert.Equal(6, player.Game.Card.mSavedBallList.Count);
    }

    [Fact]
    public void A_late_click_for_a_panel_that_has_gone_brings_no_ball()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        // A point of the screen with no control under it, where a click counts as calling for the
        // ball.
        var grass = new System.Numerics.Vector2(900, 500);
        player.Press(Key.Escape);
        player.Settle();
        player.Press(Key.Escape);
        // Follows the closing key with no Settle, so this click comes while the panel is only just
        // going. The same click after Settle must call the ball.
        player.Drag(grass, grass);
        Assert.True(player.Hud._Prompt.IsShown);

        player.Settle();
        player.Drag(grass, grass);
        Assert.False(player.Hud._Prompt.IsShown);
    }

    /// <summary>
    /// Only the repeated key is held back. Escape or Enter followed by Space calls the ball at
    /// once, because a different key can't be the second half of a double strike.
    /// </summary>
    [Theory]
    [InlineData(Key.Enter, Key.Enter, false)]
    [InlineData(Key.Escape, Key.Space, true)]
    [InlineData(Key.Enter, Key.Space, true)]
    public void A_key_struck_twice_ends_the_pause_and_calls_no_ball_but_another_calls_it_at_once(Key ends, Key next, bool isCalled)
    {
        using var player = new AtTheControls(TossDecision.BAT);
        player.Press(Key.Escape);
        player.Settle();
        player.Game.World.Strike(ends, held: 5, after: 5);
        Assert.False(player.Game.Engine.isPaused);
        player.Game.World.Strike(next, held: 5, after: 10);
        Assert.Equal(!isCalled, player.Hud._Prompt.IsShown);

        // Where the repeated Enter was ignored, this Space now calls the ball; in the other cases
        // the prompt was gone already and stays so.
        player.Game.World.Strike(Key.Space);
        Assert.False(player.Hud._Prompt.IsShown);
    }

    [Fact]
    public void A_late_click_for_a_panel_that_has_gone_stops_no_needle()
    {
        using var player = new AtTheControls(TossDecision.BOWL);
        var (controls, grass) = (player.Hud._bowlingUIController, new System.Numerics.Vector2(900, 500));
        // Digit1 picks the delivery and Space goes one step on, to where the next click or key
        // would stop the needle.
        player.Press(Key.Digit1, Key.Space);
        // The step is remembered rather than named; the test only asks whether the late click
        // moves it.
        var step = controls.mCurrentUserControlState;
        player.Press(Key.Escape);
        player.Settle();
        player.Press(Key.Escape);
        player.Drag(grass, grass);
        Assert.Equal(step, controls.mCurrentUserControlState);

        player.Settle();
        player.Drag(grass, grass);
        Assert.NotEqual(step, controls.mCurrentUserControlState);
    }

    [Fact]
    public void The_key_that_ends_a_pause_stops_no_needle_when_it_is_struck_twice()
    {
        using var player = new AtTheControls(TossDecision.BOWL);
        var controls = player.Hud._bowlingUIController;
        player.Press(Key.Digit1, Key.Space);
        var step = controls.mCurrentUserControlState;
        player.Press(Key.Escape);
        player.Settle();
        // The first Enter ends the pause. The second comes a few ticks later and must leave the
        // step alone.
        for (var press = 0; press < 2; press++)
            player.Game.World.Strike(Key.Enter, held: 5, after: 5);
        Assert.Equal((false, step), (player.Game.Engine.isPaused, controls.mCurrentUserControlState));

        // Ten more ticks part this Enter from the double strike, so the same key counts for the
        // match again.
        player.Game.World.Tick(10);
        player.Game.World.Strike(Key.Enter);
        Assert.NotEqual(step, controls.mCurrentUserControlState);
    }

    [Fact]
    public void After_a_look_at_the_tracked_balls_the_bowler_has_his_deliveries_again()
    {
        using var player = new AtTheControls(TossDecision.BOWL);
        player.Enter(".");
        player.Press(Key.Escape);
        player.Click("Ball tracking");
        // Space is pressed until the tracking gives way to the pause. The limit of twenty makes
        // the check below fail where the loop would otherwise never end.
        for (var tries = 0; tries < 20 && player.Top is not PausePopup; tries++)
        {
            player.Press(Key.Space);
            player.Settle();
        }
        Assert.IsType<PausePopup>(player.Top);
        player.Press(Key.Escape);
        player.Settle();
        player.Press(Key.Digit1);
        Assert.True(player.Hud._ScoreBar.IsActive);
        // Digit1 has moved the controls on to the pitch marker, which shows that the deliveries
        // were there to be picked.
        Assert.Equal(Game.Engine.BowlingUIController.UserControlState.ePitchMarker, player.Hud._bowlingUIController.mCurrentUserControlState);
    }

    [Fact]
    public void A_ball_that_was_called_for_is_not_bowled_in_a_match_that_has_been_given_up()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        // The ball is called for and the match paused before it can be bowled, so the call is
        // still waiting when the match ends.
        player.Press(Key.Space, Key.Escape);
        player.Game.Match.ChangeState(GamePlayState.STATE_GAME_OVER);
        player.Game.Engine.CEI_setPauseStatus(false);
        List<string> log = [];
        // The event is static and outlives the match, so the handler has to be taken off again
        // after the three seconds.
        Log.Written += Note;
        player.Game.World.Tick(3 * World.TicksPerSecond);
        Log.Written -= Note;
        // The start of a delivery is recognised by this text in the log, so the check depends on
        // its wording.
        Assert.DoesNotContain(log, static line => line.Contains("Start Bowling"));

        void Note(LogLevel level, string line) => log.Add(line);
    }

    [Fact]
    public void Turning_away_pauses_a_ball_in_play_but_not_the_wait_for_one()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        // Raised twice on purpose: while the prompt waits there is nothing to stop, but once Space
        // has called for the ball the same event must pause.
        InterruptHandler.OnApplicationPauseEvent.Raise(true);
        Assert.False(player.Game.Engine.isPaused);
        player.Press(Key.Space);
        InterruptHandler.OnApplicationPauseEvent.Raise(true);
        Assert.True(player.Game.Engine.isPaused);
    }

    [Fact]
    public void While_the_player_bowls_each_team_stands_beside_its_own_score()
    {
        using var player = new AtTheControls(TossDecision.BOWL);
        player.Enter("4 1");
        player.Press(Key.Escape);
        var pause = Assert.IsType<PausePopup>(player.Top);
        // A four and a single make 5/0 for the side that bats; the player's own side has no score
        // yet and says so.
        Assert.Equal(("Australia", "5/0", "India", "Yet to bat"), (pause._BattingSide!._Team.Text, pause._BattingSide._Score.Text, pause._BowlingSide!._Team.Text, pause._BowlingSide._Score.Text));
    }

    [Fact]
    public void The_player_is_asked_before_he_leaves()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        player.Click(player.Hud._PauseButtons._ButtonPause);
        player.Click("Exit");
        // "No" must lead back to the pause with the match still stopped, so that "Exit" can be
        // clicked again.
        player.Click("No");
        player.Settle();
        Assert.True(player.Game.Engine.isPaused);
        player.Click("Exit");
        player.Click("Yes");
        player.Game.Until(() => player.Top is UiHome);
        // The match clock and the HUD instance are static, so leaving has to reset both or the
        // next match would start with them.
        Assert.False(Clocks.Match.IsPaused);
        Assert.Null(UIQMTModeHud.Instance);
    }

    /// <summary>
    /// With 19 gems nothing is taken and the score stays at the two balls entered. With 20 all are
    /// spent and play runs to ball 30, the end of the fifth over, which is 28 balls more.
    /// </summary>
    [Theory]
    [InlineData(19, 19, 2)]
    [InlineData(20, 0, 30)]
    public void Five_overs_play_themselves_for_twenty_gems(int gems, int left, int balls)
    {
        using var player = new AtTheControls(TossDecision.BAT, overs: 10);
        var profile = ProfileManager.Instance;
        // The purse is emptied first, so the balance is exactly the number of gems in the case,
        // whatever a new profile holds.
        profile.ConsumePremiumCurrency(profile.GetCurrPremiumCurrencyCnt());
        profile.AddPremiumCurrency(gems);
        player.Enter("1 1");
        player.Press(Key.Escape);
        player.Click("Auto-play");
        player.Click("20");
        var isPlayed = balls > 2;
        Assert.Equal((left, balls, !isPlayed), (profile.GetCurrPremiumCurrencyCnt(), player.Game.Score.mBall, player.Game.Engine.isPaused));
        Assert.Equal(isPlayed, PlayerPrefsPlus.GetBool("KEY_IS_SEASON_MODE_MATCH_AUTOPLAYED" + StaticGameData.Instance.CurrentSeriesId));
        if (!isPlayed)
        {
            Assert.IsType<PurchaseItemPopup>(player.Top);
            player.Settle();
            // Escape from the offer to buy gems must lead back to the pause, not into the match.
            player.Press(Key.Escape);
            Assert.IsType<PausePopup>(player.Top);
            return;
        }
        player.Game.Player.IsEnabled = true;
        // One more ball by the model player shows that the match can still be played after the
        // jump.
        player.Game.PlayBall();
    }

    [Theory]
    [InlineData(TossDecision.BAT)]
    [InlineData(TossDecision.BOWL)]
    public void The_rest_of_the_over_plays_itself_after_a_video(TossDecision first)
    {
        using var player = new AtTheControls(first);
        player.Enter("1 1");
        player.Press(Key.Escape);
        player.Click("Auto-play");
        // The first button of the panel is the one that starts the video.
        player.Click(((PausePopup)player.Top!)._SimulationPanel!._QMTMModePanel.Object.GetComponentsInChildren<Framework.Ui.Button>().First());
        player.Game.World.Tick(2 * World.TicksPerSecond);
        // After two seconds the video is still running, so nothing may have been played yet.
        Assert.Equal((2, true), (player.Game.Score.mBall, player.Game.Engine.isPaused));
        player.Game.World.Tick(4 * World.TicksPerSecond);
        player.Press(Key.Enter);
        player.Game.Until(() => !player.Game.Engine.isPaused);
        // Two balls had been entered, so only the four that were left of the over are added.
        Assert.Equal(6, player.Game.Score.mBall);
        player.Game.Player.IsEnabled = true;
        player.Game.PlayBall();
    }

    [Fact]
    public void After_a_video_that_was_left_early_somebody_elses_plays_no_overs()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        var (world, answers) = (player.Game.World, new List<bool>());
        player.Enter("1 1");
        player.Press(Key.Escape);
        player.Click("Auto-play");
        player.Click(((PausePopup)player.Top!)._SimulationPanel!._QMTMModePanel.Object.GetComponentsInChildren<Framework.Ui.Button>().First());
        world.Tick(3 * World.TicksPerSecond);
        Assert.True(AdsManager.Instance.mIsRewardedAdAlreadyRunning);
        // Leaves the video after three seconds, before it has paid; the wait that follows makes
        // sure that it has ended before another begins.
        player.Press(Key.Escape);
        player.Game.Until(static () => !AdsManager.Instance.mIsRewardedAdAlreadyRunning);

        // This video is asked for by other code and runs to its end. Its reward must reach only
        // its own callback, not the request that the pause made before.
        RewardedAd.Watch(player.Hud, placement: null, answers.Add);
        world.Tick(9 * World.TicksPerSecond);

        Assert.Equal([true], answers);
        Assert.Equal((2, true), (player.Game.Score.mBall, player.Game.Engine.isPaused));
    }

    [Fact]
    public void Typed_overs_are_kept_between_one_and_what_is_left()
    {
        using var player = new AtTheControls(TossDecision.BAT, overs: 20);
        player.Enter(". . . . . . . . .");
        player.Press(Key.Escape);
        var choices = Assert.IsType<PausePopup>(player.Top)._SimulationPanel!;
        // Nine balls of twenty overs leave the second over unfinished, and it counts as one that
        // can be played: 20 - 1 = 19, so 25 becomes 19. Zero, a negative number, an empty text and
        // a letter all become 1.
        foreach (var (typed, overs) in new[] { ("25", 19), ("7", 7), ("0", 1), ("", 1), ("x", 1), ("-3", 1) })
        {
            choices.OnEditDoneCheckForMaxOvers(typed);
            Assert.Equal(overs, choices.OversSelectedForSimulation);
        }
    }

    [Theory]
    [InlineData(TossDecision.BAT, "1 1", "1 over 5 overs Whole innings, no video OVERS")]
    [InlineData(TossDecision.BOWL, ". . 1", "1 over OVERS")]
    [InlineData(TossDecision.BAT, ". . . . . . 1", "1 over")]
    public void Each_stretch_of_auto_play_is_offered_once_and_says_what_it_does_and_takes(TossDecision first, string balls, string offers)
    {
        // Tests the length of the text, not the number of balls: "1 1" has three characters and
        // gets ten overs, the longer two get two.
        using var player = new AtTheControls(first, overs: balls.Length > 3 ? 2 : 10);
        player.Enter(balls);
        player.Press(Key.Escape);
        player.Click("Auto-play");

        var texts = ((PausePopup)player.Top!)._SimulationPanel!.Object.GetComponentsInChildren<Framework.Ui.Label>().Where(static label => label.IsActive).Select(static label => label.Text).ToArray();

        Assert.StartsWith(first == TossDecision.BAT ? "The computer bats" : "The computer bowls", texts[0]);
        Assert.Contains("A win pays", texts[0]);
        // Keeps the labels that speak of overs or innings and drops the first of them, the
        // headline. After seven balls of two overs just one over is left, so longer stretches and
        // the field for typing a number would repeat it and are not offered.
        Assert.Equal(offers, string.Join(' ', texts.Where(static text => text.Contains("over", StringComparison.OrdinalIgnoreCase) || text.Contains("innings")).Skip(1)));
    }

    [Fact]
    public void Who_turns_away_while_the_umpire_signals_is_told_that_the_match_goes_on()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        player.Press(Key.Space);
        // The umpire's signal is raised by hand. While it lasts the loss of focus can't stop the
        // match, and the toast has to tell the player so.
        player.Hud.GamePlayEventReceiver(GamePlayEventBroadcasting.Event.UMPIRE_SIGNAL_WIDE);

        InterruptHandler.OnApplicationPauseEvent.Raise(true);

        Assert.False(player.Game.Engine.isPaused);
        Assert.Contains("can't be paused", player.Game.World.Scenes.FindFirst<Toast>()!._Text.Text);
    }

    [Fact]
    public void The_match_goes_on_when_the_settings_are_left_with_the_back_key()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        player.Click(player.Hud._PauseButtons._ButtonSetting);
        player.Settle();
        Assert.True(player.Game.Engine.isPaused);

        // Leaving the settings with Escape has to end the pause that opening them began.
        player.Press(Key.Escape);
        player.Settle();

        Assert.False(player.Game.Engine.isPaused);
    }
}
