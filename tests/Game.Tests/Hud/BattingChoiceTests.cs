/*
 * Plays matches through the HUD as the batting side and checks what keys and mouse choose before
 * and during a ball. The AtTheControls constructor has already waited for the first ball and
 * switched the model player off, so the next press of Space calls for that ball. From there the
 * tests run the world with Until to a state of the engine or of the batting path, act at that
 * moment, and compare the HUD's widgets with the BallPathController that plays the shot.
 */
using System.Numerics;
using Framework.Animation;
using Framework.Input;
using Game.Data;
using Game.Engine;
using Game.Match;
using Tests;
using static Game.Engine.BallPathController;

namespace Game.Tests.Hud;

/// <summary>What the batsman may choose in a match before the ball comes.</summary>
public class BattingChoiceTests
{
    [Fact]
    public void The_stick_is_chosen_between_two_balls_and_keeps_its_aim_for_one_when_the_mouse_lets_go()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        player.Press(Key.C);
        player.Click("Stick");
        // The choice has reached the path controller while the prompt still stands, so neither the
        // key nor the click on "Stick" has called for the ball.
        Assert.Equal((UserInputControlType.Joystick, true), (player.Hud._RefBallPathController!.pUserControlType, player.Hud._Prompt.IsShown));

        player.Click("Next ball");
        var stick = player.Hud._Batting._Shots._JoystickThumb;
        player.Drag(stick.ScreenPosition, stick.ScreenPosition - new Vector2(200, 0));
        // Drag releases the button and ticks three times before it returns, so the -1 read here is
        // the aim kept after the mouse has let go. Only the end of that one ball sets it back to
        // zero.
        Assert.Equal(-1, player.Hud.StickDirection.X, 2);
        player.Game.Until(() => player.Game.Card.mSavedBallList.Count == 1);
        Assert.Equal(default, player.Hud.StickDirection);
    }

    [Fact]
    public void A_member_steps_through_his_presets_while_the_bowler_runs_in()
    {
        const int Premium = 8000;
        using var player = new AtTheControls(TossDecision.BAT);
        ProfileManager.Instance.GetUserSubscriptionsData().AddOrUpdateUserSubscriptionList(StaticGameData.Instance.FindProduct(Premium)!, updateToServer: true);
        // The match stands before the subscription is added, so the presets are loaded after it;
        // the strip is then expected to offer the three premium ones.
        BattingPresets.Load();
        player.Press(Key.Space);
        var strip = player.Hud._Batting._Presets;
        // The row does not wrap: the fourth E finds "Premium 3" at the end and stays there, and
        // the Q after it goes one back to "Premium 2".
        foreach (var (key, name) in new[] { (Key.Q, "Ravlo's shots"), (Key.E, "Premium 1"), (Key.E, "Premium 2"), (Key.E, "Premium 3"), (Key.E, "Premium 3"), (Key.Q, "Premium 2") })
        {
            player.Press(key);
            Assert.Equal(name, strip.txtPreset.Text);
        }
        player.Game.Until(() => player.Game.Engine.currGameState == CoreEngineInterfaceScript.CEI_GAMESTATE.BALLRELEASE);
        player.Press(Key.Q);
        // 3 is the number of "Premium 2", the last one chosen in the run-up. Once the ball is
        // released Q has to leave it as it is.
        Assert.Equal(3, player.Hud._RefBallPathController!.GetCurrentPreset());
    }

    [Theory]
    [InlineData(Key.A, Key.A)]
    [InlineData(Key.A, Key.D)]
    public void A_second_quick_press_is_a_short_step_of_its_own(Key first, Key second)
    {
        using var player = new AtTheControls(TossDecision.BAT);
        var (world, steps) = (player.Game.World, new List<string>());
        var batsman = player.Game.Engine.mCoreBattingScript.GetStrikerBatsman().GetComponent<Animator>()!;
        player.Press(Key.Space);
        // The animator's state is noted at the moment of each step, so the list holds one
        // animation name per step, in order.
        player.Hud._Batting._Steps.Stepped.Add(() => steps.Add(batsman.State));

        // The second is still held when the first would have become a long one.
        world.Strike(first, held: 5);
        world.Strike(second, held: 9);
        world.Tick(20);

        Assert.Equal(2, steps.Count);
        Assert.All(steps, static step => Assert.Contains("SideMove", step));
        // A twice must give the same animation twice, and A followed by D two different ones.
        Assert.Equal(first == second, steps[0] == steps[1]);
    }

    [Fact]
    public void With_the_experts_stick_a_season_lights_the_shot_that_will_be_played()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        // Written to the profile before PutOn creates the season's HUD, so that the new HUD finds
        // this input type from the start.
        ProfileManager.Instance.SetInputType((int)UserInputControlType.JoystickPro);
        var hud = player.PutOn("SeasonHud");
        // PutOn hands the old HUD's path controller to the new one, so the flags read below belong
        // to the match already being played.
        var (path, shots) = (hud._RefBallPathController!, hud._Batting._Shots);
        player.Press(Key.Space);
        Assert.True(shots.goFootBtns.IsActive);
        foreach (var (key, shot) in new[] { (Key.Digit2, 1), (Key.Digit1, 0), (Key.Digit3, 2) })
        {
            player.Press(key);
            // Just one of the three is true, for Digit2 (false, true, false). The lit buttons and
            // the path's flags are held against the same triple, so the light can't differ from
            // the shot to come.
            var only = (shot == 0, shot == 1, shot == 2);
            Assert.Equal(only, (shots._Swipe2ButtonGround.IsOn, shots._Swipe2ButtonStroke.IsOn, shots._Swipe2ButtonLoft.IsOn));
            Assert.Equal(only, (path.mDefendStatusForBatting, path.mStrokeStatusForBatting, path.mLoftStatusForBatting));
        }
    }

    [Fact]
    public void In_the_league_one_key_blocks_the_ball_though_loft_is_lit()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        var path = player.PutOn("OfflineHud")._RefBallPathController!;
        player.Press(Key.Space, Key.Digit3);
        // Waits until the best moment for a straight push has come, which is what makes the timing
        // of B perfect.
        player.Game.Until(() => path.mCurrentBattingStats == BattingStats.eWaitingForInput && path.SecondsToBestMoment(ShotType.PUSH, ShotChoice.Straight) <= 0);

        player.Press(Key.B);

        player.Game.Until(() => player.Game.Engine.currGameState == CoreEngineInterfaceScript.CEI_GAMESTATE.INFIELDING);
        // The loft lit by Digit3 has to be off again: B both plays the ball and replaces the
        // chosen shot.
        Assert.Equal((TimingStatus.ePerfact, false), (path.mCurrentTimingStatus, path.mLoftStatusForBatting));
    }

    [Fact]
    public void A_perfect_loft_for_six_is_called_perfect_and_then_the_ball_has_the_picture()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        var (path, meter) = (player.Hud._RefBallPathController!, player.Hud._TimingMeter);
        player.Press(Key.Space, Key.Digit3);
        // The best moment is asked for LOFT because Digit3 has chosen it. The first Space called
        // for the ball; the next one plays the shot.
        player.Game.Until(() => path.mCurrentBattingStats == BattingStats.eWaitingForInput && path.SecondsToBestMoment(ShotType.LOFT, ShotChoice.Straight) <= 0);
        player.Press(Key.Space);
        player.Game.Until(() => player.Game.Engine.isSix);

        player.Settle();
        Assert.Equal((true, "PERFECT"), (meter._BattingTimingText.IsActive, meter._BattingTimingText.Text));

        player.Game.World.Tick(Framework.World.TicksPerSecond);
        // One second after the word was read, the following camera has taken over and the meter
        // must be gone.
        Assert.Equal((true, false), (player.Game.Engine.coreCameraScriptRef.followCamStatus, meter._BattingTimingMeterObj.IsActive));
    }

    [Fact]
    public void A_perfect_shot_that_a_fielder_had_is_explained_before_the_next_ball_and_once()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        var (path, card) = (player.Hud._RefBallPathController!, player.Game.Card);
        // Both lists have one entry per ball, at index ball - 1: whether the hint explained
        // something before the shot, and whether the ball then brought no run.
        var (explained, forNothing) = (new List<bool>(), new List<bool>());
        for (var ball = 1; ball <= 5; ball++)
        {
            player.Game.AwaitBall();
            player.Settle();
            player.Press(Key.Space);
            explained.Add(player.Hud._Batting._Hints._HintText.Text.Contains("clear the field", StringComparison.Ordinal));
            player.Game.Until(() => path.mCurrentBattingStats == BattingStats.eWaitingForInput && path.SecondsToBestMoment(ShotType.PUSH, ShotChoice.Straight) <= 0);
            player.Press(Key.Space);
            player.Game.Until(() => card.mSavedBallList.Count == ball);
            forNothing.Add(card.mCurrBallResultParameter.Total == 0);
        }

        // IndexOf gives -1 when every ball scored, which fails the range. Index 4 fails too, since
        // no ball would be left to carry the explanation. If the second ball is the first without
        // a run, first is 1 and the hint may appear at index 2 alone.
        var first = forNothing.IndexOf(true);
        Assert.InRange(first, 0, 3);
        Assert.Equal([first + 1], Enumerable.Range(0, 5).Where(ball => explained[ball]));
    }

    [Fact]
    public void Whoever_is_bowled_reads_how_his_shot_was_until_the_umpire_comes()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        var (engine, meter) = (player.Game.Engine, player.Hud._TimingMeter);
        // No shot is played, so sooner or later a ball hits the stumps. Thirty balls are the limit
        // that keeps the loop from running on without end.
        for (var ball = 0; engine.currGameState != CoreEngineInterfaceScript.CEI_GAMESTATE.BOWLEDOUT && ball < 30; ball++)
        {
            player.Game.AwaitBall();
            player.Press(Key.Space);
            player.Game.Until(() => engine.currGameState == CoreEngineInterfaceScript.CEI_GAMESTATE.BALLRELEASE);
            // Leaving BALLRELEASE shows how the ball ended; the loop's condition then looks for
            // BOWLEDOUT before another ball is awaited.
            player.Game.Until(() => engine.currGameState != CoreEngineInterfaceScript.CEI_GAMESTATE.BALLRELEASE);
        }

        player.Settle();
        Assert.Equal((true, "MISS"), (meter._BattingTimingText.IsActive, meter._BattingTimingText.Text));
    }
}
