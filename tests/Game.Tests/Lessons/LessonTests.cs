/*
 * Runs matches with lessons switched on and checks which steps the HUD teaches, in what order, and
 * which keys it refuses meanwhile. FirstTime builds the match. Where a test presses keys itself
 * through Pupil, it first disables the model player, which would otherwise play on by itself.
 * Progress is read from the HUD, from the dialogs and from the completion marks in the profile.
 */
using Framework;
using Framework.Input;
using Game.App.Screens;
using Game.Data;
using Game.Engine;
using Game.Hud;
using Game.Launch;
using Game.Match;
using Game.Tests.Modes;
using static Game.Engine.FTUEType;
using static Game.Tests.Account.Visitor;
using static Game.Tests.Lessons.Pupil;

namespace Game.Tests.Lessons;

/// <summary>What the HUD teaches in the matches after the tutorial.</summary>
public sealed class LessonTests
{
    private static MatchHud Hud => Find<MatchHud>()!;

    private static ProfileManager Player => ProfileManager.Instance;

    [Fact]
    public void The_first_ball_of_a_career_teaches_bowling_and_the_catch_and_the_second_the_field()
    {
        using var match = FirstTime(GamePlayMode.BOWLING);
        var steps = new List<FTUEType>();
        // Notes each step the first time it is seen, so the list gives the order of the lesson and
        // not how long a step lasted. The pattern also covers moments when no HUD is found.
        match.Watch = () =>
        {
            if (Find<MatchHud>() is { TeachesBowling: true } hud && !steps.Contains(hud.mCurrentBowlingFTUEType))
                steps.Add(hud.mCurrentBowlingFTUEType);
        };
        match.PlayBall();
        Assert.Equal(1, match.Score.mWicket);
        match.PlayBall();

        // Lists compare in order, so a step that is skipped, added or moved fails the test.
        Assert.Equal(
            [
                eBowlingDeliverySelectionWithText, eBowlingDeliverySelectionWithHand, eBowlingPitchMarkerWithText, eBowlingPitchMarkerWithHand,
                eBowlingSwingSelectionWithText, eBowlingSpeedSelectionWithText, eBowlingCatchWithText, eBowlingFinishFTUEText, eTapToChangeField,
            ],
            steps);
        Assert.Equal((3, false), (Player.IsPlayOffBowlingModeFtueCompleted(), Hud.TeachesBowling));
    }

    [Fact]
    public void The_bowling_lesson_takes_no_pause_no_other_delivery_and_no_key_that_was_meant_for_its_text()
    {
        using var match = FirstTime(GamePlayMode.BOWLING);
        match.Player.IsEnabled = false;
        Click(Await<FTUEPopUp>()._ContinueButton);
        Until(static () => Hud.mCurrentBowlingFTUEType == eBowlingDeliverySelectionWithHand);
        var controls = Hud._bowlingUIController;
        Press(Key.Escape);
        Press(Key.F);
        // Picks a delivery that is not the taught one: the second key if the first is taught,
        // otherwise the first.
        Press(controls.TaughtDelivery == 0 ? Key.Digit2 : Key.Digit1);
        Assert.True(controls.IsChoosingDelivery && !match.Engine.isPaused && Find<UiDialog>() == null);

        // Counts on the digit keys following one another in the enum: a taught delivery of 0 gives
        // Digit1, 1 gives Digit2.
        Press(Key.Digit1 + controls.TaughtDelivery);
        Await<FTUEPopUp>();
        Press(Key.Space);
        Until(static () => Hud.mCurrentBowlingFTUEType == eBowlingSwingSelectionWithText);
        // The Space belonged to the pop-up. It must not have set the pitch marker as well,
        // although the lesson has moved on to the swing.
        Assert.Equal(BowlingUIController.UserControlState.ePitchMarker, controls.mCurrentUserControlState);
    }

    [Fact]
    public void A_batsman_is_led_through_the_pause_to_his_presets_once_also_in_the_first_match_of_a_career()
    {
        using var match = FirstTime(GamePlayMode.BATTING);
        match.Player.IsEnabled = false;
        Await<Spotlight>();
        // Space would normally call for the ball. While the spotlight is up it may not start play.
        Press(Key.Space);
        Assert.False(Hud.TeachesBowling || match.Match.mCurrGamePlayState == GamePlayState.STATE_IN_CORE_LOOP);

        // What is lit is done by its own key too.
        Press(Key.Escape);
        Await<PausePopup>();
        // A second Escape would leave the pause before the presets were shown, so it is answered
        // with a notice instead.
        Press(Key.Escape);
        Assert.True(Reads("First this step"));
        for (var step = 0; step < 2; step++)
        {
            // Waits until the topmost widget at the bubble belongs to the spotlight itself, so
            // that nothing else covers it when Enter is pressed.
            Until(static () => Find<Spotlight>() is { } light && World.Current.Ui.WidgetAt(light._Bubble.ScreenPosition)?.Object.GetComponentInParents<Spotlight>() == light);
            World.Current.Tick(5);
            Press(Key.Enter);
        }
        Until(static () => !Spotlight.IsShown);
        Press(Key.Enter);
        Until(static () => Hud.WaitsForPlayer && Find<UiDialog>() == null);
        Assert.Equal((1, false), (Player.IsNewBattingFtueCompleted(), match.Engine.isPaused));

        // One ball is played by the model player and the next awaited. Two seconds without a
        // spotlight then show that the lesson doesn't come back.
        match.Player.IsEnabled = true;
        match.PlayBall();
        match.AwaitBall();
        match.Player.IsEnabled = false;
        World.Current.Tick(2 * World.TicksPerSecond);
        Assert.False(Spotlight.IsShown);
    }

    [Fact]
    public void The_hand_on_the_pause_makes_way_for_a_popup_and_comes_back_after_it()
    {
        using var match = FirstTime(GamePlayMode.BATTING);
        match.Player.IsEnabled = false;
        Until(static () => Spotlight.IsShown);
        // Opens a dialog on top of the lesson. The hand has to give way, return once the dialog is
        // closed, and still lead to the pause.
        Hud._Batting.ShowControlSelection();
        Await<UiDialog>();
        Press(Key.Enter);

        Until(static () => Find<UiDialog>() == null && Spotlight.IsShown);
        Press(Key.Enter);
        Await<PausePopup>();
    }

    private static ModelMatch FirstTime(GamePlayMode kind) => new(new StagedFixture(kind) { WithLessons = true });
}
