/*
 * Runs the tutorial as a chain of tasks. Started wires the signals and starts Run, which takes the
 * lessons in order, each with a TutorialBall that ReadyBall makes afresh. A lesson explains with
 * popup and hand, has the ball bowled and held, and waits; PlayHeldBall, called by a swipe or a
 * shot control, lets the ball fly and so ends the wait. Taps on the popup and steps of the batsman
 * reach the tasks through isAnswered. BallsPlayed is saved, so that a later start goes on at the
 * next lesson.
 */
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Engine;
using Game.Match;
using Game.Presentation.Sound;
using Game.Services;
using static Game.Engine.BallPathController;
using static Game.Engine.FTUEType;

namespace Game.Hud;

/// <summary>
/// The script of the tutorial match: one ball for each way to bat, held in the air until the player has played it,
/// and then his choice among them. Whoever leaves in the middle comes back at the ball that he hasn't played.
/// </summary>
public sealed class UIFTUEWaitForInput : HudPart
{
    private const string BallsPlayedKey = "KEY_FTUE_BALLS_PLAYED";
    /// <summary>
    /// Index of the last delivery; after the third lesson the count is 3, and ReadyBall holds to
    /// this one.
    /// </summary>
    private const int LastBall = 2;
    private const float mTimeDelayPopupShow = 0.5f;
    private const float PopupMoves = 0.2f;
    private const float SecondsBeforeFocus = 0.6f;
    private const float StepIsSeenFor = 1.2f;
    private const float StickLeansFor = 0.6f;

    /// <summary>The player has asked for his reward; the popup that shows it is still there.</summary>
    public static readonly Signal<FTUEPopUp> OnFinished = new();

    public SwipeHint _SwipeHint = null!;
    public Panel _HelpPanel = null!;

    private FTUEPopUp popup = null!;
    private LessonPointer hand = null!;
    private TutorialBall ball = null!;
    private UiDialog? mControllerSelection;
    /// <summary>
    /// Set by the signals from Started and cleared by Answer; one flag is enough because only one
    /// question is open at a time.
    /// </summary>
    private bool isAnswered;
    /// <summary>
    /// Run reads this only between lessons, so a lesson that has begun is still played to its end.
    /// </summary>
    private bool isSkipped;

    public FTUEType mCurrentFTUEStatus { get; private set; } = eWelcomeInfoLegendaryFTUE;

    /// <summary>
    /// Number of finished lessons, which is also the index of the next one.
    /// </summary>
    private static int BallsPlayed
    {
        get => PlayerPrefsPlus.GetInt(BallsPlayedKey);
        set => PlayerPrefsPlus.SetInt(BallsPlayedKey, value);
    }

    /// <summary>
    /// The cast fails on any other HUD, so this part belongs under a UiIngameFTUE.
    /// </summary>
    private UiIngameFTUE Tutorial => (UiIngameFTUE)Hud;

    private ShotControls Shots => Hud._Batting._Shots;

    /// <summary>The ball that was called for is worked out.</summary>
    internal void OnStartAction() => ball.Bowl();

    protected override void Started()
    {
        (popup, hand) = (FTUEPopUp.Create(Object), LessonPointer.Create(Object));
        popup.Continued.Add(() => isAnswered = true);
        // Skipping answers too, or the task that waits for the popup would never go on.
        popup.Skipped.Add(() => isAnswered = isSkipped = true);
        Hud._Batting._Steps.Stepped.Add(() => isAnswered = true);
        Shots.Played.Add(PlayHeldBall);
        Path.RegisterOnValidSwipeSuccess(PlayHeldBall);
        PlayerPrefsPlus.SetBool("KEY_IS_FRESH_INSTALL", true);
        SoundManager.Instance?.PlaySFXSound(SoundManager.SFX.CROWD_AMBIENT, loop: true);
        AnalyticsEvent.FBTutorialBeginEvent();
        StartTask(Run());
    }

    private static void Report(string step, int attempts = 0) => AnalyticsEvent.FtueEvent(step, isSkipped: false, skipIndex: 0, attempts);

    private IEnumerator<Wait> Run()
    {
        Func<IEnumerator<Wait>>[] lessons = [TeachSwipe, TeachStick, TeachFeet];
        yield return Wait.For(() => GamePlay.mCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT);
        ProfileManager.Instance.SetInputType((int)UserInputControlType.Swipe2);
        yield return Do(ReadyBall());
        if (BallsPlayed == 0)
            yield return Do(Explain(eWelcomeInfoLegendaryFTUE));
        while (BallsPlayed < lessons.Length && !isSkipped)
        {
            yield return Do(lessons[BallsPlayed]());
            // Counted as soon as the shot is played: leaving while the ball flies doesn't repeat
            // the lesson, and ReadyBall below takes the next delivery.
            BallsPlayed++;
            yield return Do(ball.SeeOut());
            yield return Do(ReadyBall());
        }
        if (isSkipped)
            AnalyticsEvent.FtueEvent("Skip_Button_Clicked", isSkipped: true, BallsPlayed, attempts: 0);
        else
            yield return Do(ChooseControls());
        _HelpPanel.Object.IsActive = true;
        // Ask and not Explain, because the popup has to stay up for the listeners of OnFinished.
        yield return Do(Ask(eResultScreenInfo));
        _HelpPanel.Object.IsActive = false;
        // Were a count of 3 kept, the next run would pass over the welcome and the lessons.
        PlayerPrefsPlus.DeleteKey(BallsPlayedKey);
        OnFinished.Raise(popup);
    }

    private IEnumerator<Wait> ReadyBall() => (ball = new TutorialBall(Hud, Math.Min(BallsPlayed, LastBall))).Ready();

    private IEnumerator<Wait> TeachSwipe()
    {
        var steps = Hud._Batting._Steps;
        steps.Show(true);
        popup.Tell(Enter(eMoveBatsmanInfo), PopupMoves);
        hand.PointAt(steps._StepLeft);
        yield return Answer();
        Report("Tap_Batsman_Move");
        steps.Show(false);
        hand.Hide();
        popup.MoveDown(PopupMoves);
        yield return Wait.Seconds(StepIsSeenFor, Clocks.Match);

        Tutorial.ShowControls(UserInputControlType.Swipe2);
        Shots.Choose(ShotType.STROKE);
        yield return Do(ball.CallAndHold());
        Path.SetSwipeDataForFtue(ball.Shot._RegionIndex, ball.Shot._MinSwipeAngle, ball.Shot._MaxSwipeAngle);
        popup.Tell(Enter(eSpineBallSwipeShotInfo), PopupMoves);
        _SwipeHint.Show(ball.Shot._SwipeArrowRotation, ball.Shot._HandRotation);
        // The pause ends when PlayHeldBall lets the ball go. A swipe seen while it still lasts
        // wasn't accepted, so the hint starts over.
        for (Tutorial.TakesSwipes = true; Engine.isPaused;)
        {
            if (Tutorial.HasSwiped)
                _SwipeHint.AskAgain(withKeys: !World.Current.Input.PointerWentUp);
            yield return Wait.NextTick;
        }
        Tutorial.TakesSwipes = _SwipeHint.Object.IsActive = false;
        popup.MoveDown(PopupMoves);
        Report("Swipe_Learn_Tutorial_Complete");
    }

    private IEnumerator<Wait> TeachStick()
    {
        Tutorial.ShowControls(UserInputControlType.Joystick);
        hand.PointAt(Shots._JoystickThumb);
        yield return Do(Explain(eJoystickControlInfo));
        Report("Tap_To_Learn_Joystick_Controls");
        yield return Do(AimAndBowl(eJoystickControlUserInput));
        Enter(eJoystickControlButtonPress);
        Report("Joystick_Learn_Tutorial_Complete");
        var stroke = Shots._StickShots[(int)ShotType.STROKE];
        // Only the stroke is let through, so the wait below ends with the key that the hand points
        // at.
        Shots.AllowOnly(stroke);
        hand.PointAt(stroke, "KEY_FTUE_PRESS_STROKE");
        yield return Wait.For(() => !Engine.isPaused);
        Report("StrokeShot_Learn_Tutorial_Complete", attempts: 1);
    }

    private IEnumerator<Wait> TeachFeet()
    {
        Tutorial.ShowControls(UserInputControlType.JoystickPro);
        hand.PointAt(Shots.goFootBtns);
        yield return Do(Explain(eProJoystickControlInfo));
        Report("Tap_To_Learn_Pro_Joystick_Controls");
        yield return Do(AimAndBowl(eProJoystickControlUserInput));
        Enter(eProJoystickControlButtonPress);
        Report("ProJoystick_Learn_Tutorial_Complete");
        var (loft, frontFoot) = (Shots._Swipe2ButtonLoft, Shots._Feet[(int)FootType.FRONT]);
        Shots.AllowOnly(loft);
        hand.PointAt(loft, "KEY_FTUE_PRESS_LOFT");
        yield return Wait.For(() => loft.IsOn);
        // All the feet are let through, though the hand points only at the front one.
        Shots.AllowOnly([loft, .. Shots._Feet]);
        hand.PointAt(frontFoot, "KEY_FTUE_PRESS_FOOT");
        yield return Wait.For(() => !Engine.isPaused);
    }

    /// <summary>A hand leans the stick for the player.</summary>
    private IEnumerator<Wait> AimAndBowl(FTUEType step)
    {
        Enter(step);
        var (stick, way) = (Shots._JoystickThumb, SwipeHint.Way(ball.Shot._SwipeArrowRotation));
        // The stick leans for 0.6 seconds and is held for as long again: at 0.3 it is halfway,
        // from 0.6 to 1.2 fully over.
        for (var seconds = 0f; seconds < 2 * StickLeansFor; seconds += Clocks.Screen.Delta)
        {
            stick.Lean(way * Ease.InOutSine(MathF.Min(1, seconds / StickLeansFor)));
            // The handle's centre can travel half of what the stick's width leaves beside the
            // handle: 200 wide with a handle of 80 gives 60.
            hand.Touch(stick.ScreenPosition + stick.Value * (stick.Size.X - stick.Look.HandleSize) / 2);
            yield return Wait.NextTick;
        }
        hand.Hide();
        yield return Do(ball.CallAndHold());
    }

    // Before the shot is passed on, so that it finds the match running. Each step is followed by its success.
    private void PlayHeldBall()
    {
        // Adding 1 relies on the order of FTUEType: the member after each step that waits for a
        // shot must be its success.
        Enter(mCurrentFTUEStatus + 1);
        Shots.AllowOnly();
        hand.Hide();
        ball.LetGo();
    }

    private IEnumerator<Wait> ChooseControls()
    {
        mControllerSelection = ControlChoicePopup.Ask(mayStay: false, static chosen => Report($"Conrtols_Selection_{chosen}"));

        // Whoever still taps the key of his last shot hasn't answered.
        yield return Wait.Seconds(SecondsBeforeFocus, Clocks.Screen);
        // The popup may have been answered during the wait, and the focus would then land
        // elsewhere.
        if (mControllerSelection.IsAlive)
            World.Current.Ui.FocusMainButton();
        yield return Wait.For(() => !mControllerSelection.IsAlive);
        _HelpPanel.Object.IsActive = true;
        yield return Do(Explain(eTutorialEndLegendaryMode));
        Report("FTUE_End_Delivery_Tutorial_Complete");
    }

    private IEnumerator<Wait> Explain(FTUEType step)
    {
        yield return Do(Ask(step));
        popup.MoveDown(PopupMoves);
        yield return Wait.For(() => !popup.IsActive);
    }

    private IEnumerator<Wait> Ask(FTUEType step)
    {
        Enter(step);
        yield return Wait.Seconds(mTimeDelayPopupShow, Clocks.Screen);
        popup.Ask(step, PopupMoves);
        yield return Answer();
    }

    private Wait Answer()
    {
        // Cleared when the wait begins, so that an earlier tap can't answer this question.
        isAnswered = false;
        return Wait.For(() => isAnswered);
    }

    private Wait Do(IEnumerator<Wait> part) => Wait.For(StartTask(part));

    /// <summary>
    /// Keeps the path controller and the status at the same step, and hands the step back so that a
    /// call to Tell can take it directly.
    /// </summary>
    private FTUEType Enter(FTUEType step)
    {
        Log.Info($"Tutorial: {step}");
        Path.SetFtueType(step);
        return mCurrentFTUEStatus = step;
    }
}
