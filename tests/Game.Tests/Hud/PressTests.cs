/*
 * Plays balls with scripted keys and mouse and checks that a shot, a call or an answer is settled
 * by when and where a press lands, not by its release. Each test sets up a match through
 * AtTheControls, NetsPlayer or ModelMatch and picks a steering scheme in ProfileManager. It then
 * waits for a state of the engine or the ball path before it sends input. Results are read from
 * the ball path, the HUD or the engine, and for a shot only once the engine has come to
 * INFIELDING, or the values would not yet be those of the ball that was hit.
 */
using System.Numerics;
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Screens;
using Game.Data;
using Game.Engine;
using Game.Match;
using Game.Launch;
using Game.Tests.Modes;
using Game.VersusUi;
using Tests;
using static Game.Engine.BallPathController;
using static Game.Engine.BallPathController.UserInputControlType;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Hud;

/// <summary>People hold a key or the mouse for a tenth of a second. What they meant is the moment and the place of the press.</summary>
public class PressTests
{
    /// <summary>
    /// Whole-number division gives the tenth of a second in ticks. A press and its release lie this
    /// far apart, so a game that waited for the release would act visibly late.
    /// </summary>
    private const int Held = World.TicksPerSecond / 10;

    /// <summary>
    /// Buttons are given by name because attribute arguments must be constants, and the controls
    /// exist only once a HUD is up.
    /// </summary>
    [Theory]
    [InlineData(Joystick, "_StickShots", Key.Digit1)]
    [InlineData(JoystickPro, "_Feet", Key.Z)]
    [InlineData(Joystick, "_ButtonBlock", Key.B)]
    public void A_click_hits_the_ball_as_the_key_does(UserInputControlType scheme, string button, Key key)
    {
        // Two whole matches are played that differ only in what is pressed. The comparison below
        // is exact, down to the force on the ball, so it also relies on play being repeatable.
        var (byKey, byMouse) = (Play(key), Play(Key.MouseLeft));

        // Checked on its own first, since two shots mistimed by the same amount would still be
        // equal.
        Assert.Equal(TimingStatus.ePerfact, byMouse.Timing);
        Assert.Equal(byKey, byMouse);

        (TimingStatus Timing, Vector3 Ball) Play(Key pressed)
        {
            using var player = new AtTheControls(TossDecision.BAT);
            // The scheme is chosen before the HUD is put on, so the HUD comes up with it.
            ProfileManager.Instance.SetInputType((int)scheme);
            var hud = player.PutOn("OfflineHud");
            var (path, shots) = (hud._RefBallPathController!, hud._Batting._Shots);
            player.Press(Key.Space);
            player.Game.Until(() => path.mCurrentBattingStats == BattingStats.eWaitingForInput);
            // Every name without an arm of its own ends at the block button, so a new row for
            // another button needs a new arm here.
            var control = button switch { "_Feet" => shots._Feet[0], "_StickShots" => shots._StickShots[0], _ => shots._ButtonBlock };
            // The pointer is moved in the run with the key as well, which leaves the pressed key
            // as the sole difference.
            player.Game.World.Input.MovePointer(control.ScreenPosition);
            // The time left runs down to zero, so this stops at the first check at or past the
            // best moment. The press falls there and the release a tenth of a second later.
            player.Game.Until(() => path.SecondsToBestMoment(ShotType.PUSH, ShotChoice.Straight) <= 0);

            player.Game.World.Strike(pressed, Held);

            player.Game.Until(() => player.Game.Engine.currGameState == CEI_GAMESTATE.INFIELDING);
            return (path.mCurrentTimingStatus, path.mFinalForceValue);
        }
    }

    [Fact]
    public void A_run_is_called_and_taken_back_when_the_mouse_goes_down()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        var (path, calls) = (player.Hud._RefBallPathController!, player.Hud._RunButtons);
        player.Press(Key.Space);
        player.Game.Until(() => path.mCurrentBattingStats == BattingStats.eWaitingForInput && path.SecondsToBestMoment(ShotType.PUSH, ShotChoice.Straight) <= 0);
        player.Press(Key.Space);
        // The order matters: a run has to be called before it can be taken back.
        foreach (var call in new[] { calls._ButtonRun, calls._ButtonCancel })
        {
            player.Game.Until(() => call.AcceptsInput);
            player.Game.World.Input.MovePointer(call.ScreenPosition);
            player.Game.World.Input.Press(Key.MouseLeft);
            player.Game.World.Tick();
            // The mouse button is still down here. A call that waited for the release would still
            // accept input and fail the test.
            Assert.False(call.AcceptsInput);
            player.Game.World.Input.Release(Key.MouseLeft);
            player.Game.World.Tick();
        }
    }

    [Fact]
    public void A_click_on_a_button_by_a_moving_hand_is_no_swipe()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        ProfileManager.Instance.SetInputType((int)Swipe2);
        var (path, loft) = (player.Hud._RefBallPathController!, player.Hud._Batting._Shots._Swipe2ButtonLoft);
        player.Press(Key.Space);
        player.Game.Until(() => path.mCurrentBattingStats == BattingStats.eWaitingForInput);

        // The hand travels 60 units to the right and lets go on the loft button. That has to
        // switch loft on without counting as a shot.
        player.Drag(loft.ScreenPosition - new Vector2(60, 0), loft.ScreenPosition);
        player.Game.Until(() => path.SecondsToBestMoment(ShotType.LOFT, ShotChoice.Straight) <= 0);
        // This is the real swipe, 200 units along Y, made at the best moment for a lofted shot.
        player.Drag(new Vector2(900, 600), new Vector2(900, 400));

        player.Game.Until(() => player.Game.Engine.currGameState == CEI_GAMESTATE.INFIELDING);
        // Had the first drag been taken for the shot, it would have come long before the best
        // moment and the timing would not be perfect.
        Assert.Equal((true, TimingStatus.ePerfact), (loft.IsOn, path.mCurrentTimingStatus));
    }

    [Theory]
    [InlineData(Joystick, Key.Digit2)]
    [InlineData(JoystickPro, Key.Z)]
    public void An_arrow_that_goes_down_with_the_shot_aims_it(UserInputControlType scheme, Key shot)
    {
        using var player = new NetsPlayer();
        ProfileManager.Instance.SetInputType((int)scheme);
        player.TakeGuard();
        player.CallForBall();
        player.Await(CEI_GAMESTATE.BALLRELEASE);
        var path = player.Engine.ballPhysicsScriptRef.mBallPathController;
        // The lambda gives null before the best moment and the path from then on.
        player.Until(() => path.SecondsToBestMoment(ShotType.PUSH, ShotChoice.Straight) <= 0 ? path : null);

        // No tick is run here between the arrow and the shot, so the aim has to come from an arrow
        // that has only just gone down.
        player.World.Input.Press(Key.Left);
        player.Press(shot, Held);

        player.Await(CEI_GAMESTATE.INFIELDING);
        // The ball must go more sideways than straight, and to positive X: (5, 0, 3) would pass,
        // (5, 0, -6) and (-5, 0, 3) would not.
        Assert.True(path.mFinalForceValue.X > MathF.Abs(path.mFinalForceValue.Z), $"The ball went {path.mFinalForceValue}");
    }

    [Fact]
    public void A_stick_put_back_beside_its_middle_stands_straight()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        ProfileManager.Instance.SetInputType((int)Joystick);
        player.Press(Key.Space);
        // Read once before the loop, so that each drag starts from the same point wherever the
        // thumb is left.
        var middle = player.Hud._Batting._Shots._JoystickThumb.ScreenPosition;
        // Pairs of sideways offset and expected aim: 90 gives full aim, 3 counts as the middle and
        // -30 gives half aim to the other side. The 3 comes after the 90, so the stick has to
        // return to zero and not merely start there.
        foreach (var (away, aim) in new[] { (90, 1f), (3, 0), (-30, -0.5f) })
        {
            player.Drag(middle, middle + new Vector2(away, 0));
            Assert.Equal(aim, player.Hud.StickDirection.X, 1);
        }
    }

    [Fact]
    public void Who_only_looks_at_the_controls_keeps_his_own_and_may_choose_among_all_three()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        ProfileManager.Instance.SetInputType((int)JoystickPro);
        // Escape and Enter both close the choice without a new pick, so the scheme stays and the
        // prompt is shown again.
        foreach (var (answer, scheme) in new[] { (Key.Escape, JoystickPro), (Key.Enter, JoystickPro) })
        {
            player.Press(Key.C);
            player.Settle();
            player.Press(answer);
            player.Settle();
            Assert.Equal((scheme, true), (player.Hud._RefBallPathController!.pUserControlType, player.Hud._Prompt.IsShown));
        }
        player.Press(Key.C);
        player.Click("Swipe");
        Assert.Equal(Swipe2, player.Hud._RefBallPathController!.pUserControlType);
    }

    [Fact]
    public void Taps_for_the_next_ball_of_a_race_leave_the_power_play_open()
    {
        using var match = new ModelMatch(new StagedRace { Overs = 5, IsRivalLive = true, PowerPlay = [-1, 1] });
        // The model player is switched off, or it could answer the question before the test does.
        match.Player.IsEnabled = false;
        match.Until(static () => UiScreenManager.pInstance!.pCurrentScreen is UiDialog);
        var question = (UiDialog)UiScreenManager.pInstance!.pCurrentScreen!;
        var yes = question._TextButton[0].Object.GetComponentInParents<Button>()!;

        // He steers by keys, so the ring is there.
        match.World.Strike(Key.Tab, Held, Held);
        match.World.Input.MovePointer(yes.ScreenPosition);
        match.World.Strike(Key.MouseLeft, Held, Held);
        for (var taps = 0; taps < 8; taps++)
            match.World.Strike(Key.Space, Held, Held);
        // The click on yes and the eight taps of Space all came while the question was up, and
        // none of them may have answered it.
        Assert.Equal((false, false), (question.IsClosing, match.Engine.powerPlayOn));

        // Enter does answer it, which also shows that the question was still open and working
        // after the taps.
        match.World.Strike(Key.Enter, Held, Held);
        match.Until(() => match.Playing.mCurrGamePlayState == GamePlayState.STATE_IN_CORE_LOOP);
        Assert.True(match.Engine.powerPlayOn);
    }

    [Fact]
    public void Whoever_changes_his_steering_while_the_bowler_of_a_race_runs_in_can_play_that_ball()
    {
        using var match = new ModelMatch(new StagedRace { Overs = 2, IsRivalLive = true, PowerPlay = [0] });
        match.Player.IsEnabled = false;
        ProfileManager.Instance.SetInputType((int)Swipe2);
        var hud = match.World.Scenes.FindFirst<UIPvpModeHud>()!;
        match.Until(() => match.Engine.currGameState == CEI_GAMESTATE.BOWLERRUN);

        // The settings are opened during the run-up, and the scheme changes from swipe to joystick
        // while they are up. After Escape the HUD gets 30 ticks to bring out the new buttons for
        // the same ball.
        hud._PauseButtons.OnSetting();
        match.World.Tick(30);
        ProfileManager.Instance.SetInputType((int)Joystick);
        match.World.Strike(Key.Escape, Held, after: 30);

        Assert.True(hud._Batting._Shots._JoystickButtons.IsActive);
    }
}
