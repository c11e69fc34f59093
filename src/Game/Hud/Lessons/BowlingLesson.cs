/*
 * Leads the player through his first balls as a bowler, one step at a time. BallIsOffered decides
 * whether a lesson is on and with which step it begins. ShowFTUEForBowling brings the bubble for
 * the step that the controls have reached, and OnClickFTUEOverlayButton sends it away and, after
 * most steps that are read, starts GoOnFrom to carry on. The methods share mCurrentBowlingFTUEType
 * as the current step. Stop clears the lesson's state, which also lets HoldsControls give the keys
 * back to the match.
 */
using System.Numerics;
using Game.App.Screens;
using Game.Engine;
using Game.Match;
using Game.Presentation.Cameras;
using Game.Services;
using static Game.Engine.BowlingUIController;
using static Game.Engine.FTUEType;

namespace Game.Hud;

/// <summary>The first match of a career teaches the bowling controls and the catch with its first ball, and the field before its second.</summary>
public sealed class BowlingLesson : HudPart
{
    private const float Rises = 0.3f;
    private const float MarkerWaves = 2;

    private Spotlight? fieldHint;
    /// <summary>
    /// Holds GoOnFrom and then the demonstration that it may start, so that Stop can end whichever
    /// is running.
    /// </summary>
    private RunningTask? next;
    private bool isDemonstrating;

    public bool mIsBowlingFTUEActive { get; private set; }

    public FTUEType mCurrentBowlingFTUEType { get; private set; } = eBowlingDeliverySelectionWithText;

    /// <summary>The player reads or watches: his keys don't reach the match.</summary>
    internal bool HoldsControls => mIsBowlingFTUEActive && (Popup.IsAsking || isDemonstrating || mCurrentBowlingFTUEType == eTapToChangeField);

    private FTUEPopUp Popup => field ??= ListenTo(FTUEPopUp.Create(Object));

    private LessonPointer Hand => field ??= LessonPointer.Create(Object);

    private BowlingUIController Controls => Hud._bowlingUIController;

    /// <summary>The controls have come to their next step.</summary>
    internal void ShowFTUEForBowling()
    {
        // Swing and speed are told, since the player leaves them by using the controls. The other
        // steps are asked, and hold the match's keys until he continues.
        if (Controls.mCurrentUserControlState == UserControlState.eSpinOrSwing)
            Popup.Tell(mCurrentBowlingFTUEType = eBowlingSwingSelectionWithText, Rises);
        else if (Controls.mCurrentUserControlState == UserControlState.eSpeed)
            Popup.Tell(mCurrentBowlingFTUEType = eBowlingSpeedSelectionWithText, Rises);
        else
            Popup.Ask(mCurrentBowlingFTUEType, Rises);
        if (mCurrentBowlingFTUEType == eBowlingFinishFTUEText)
            Hand.PointAt(Hud._FieldChange._FieldPresetName.Parent!, fromLeft: true);
    }

    /// <summary>The player has read that step, or done what it asks for.</summary>
    internal void OnClickFTUEOverlayButton(FTUEType done)
    {
        // The bubble went away before the hand came, so there is nothing to move down and the next
        // one can rise at once.
        if (done == eBowlingDeliverySelectionWithHand)
        {
            Hand.Hide();
            Report("Click_Continue_5(Click inswing)");
            Popup.Ask(mCurrentBowlingFTUEType = eBowlingPitchMarkerWithText, Rises);
            return;
        }
        Popup.MoveDown(Rises);
        if (done == eBowlingSwingSelectionWithText)
        {
            Report("Click_Continue_6(Click swing meter)", $"{Controls.currSpinSwingSelectionType}");
        }
        else if (done == eBowlingSpeedSelectionWithText)
        {
            Report("Click_Continue_7(Click ball speed)", $"{Controls.currSpeedSelectionType}");
            // The step moves on now, but its bubble waits until ExplainCatch is called.
            mCurrentBowlingFTUEType = eBowlingCatchWithText;
        }
        else
        {
            next = StartTask(GoOnFrom(done));
        }
    }

    /// <summary>A ball is due. A wide or a no-ball doesn't count, so the first lesson comes again.</summary>
    internal void BallIsOffered()
    {
        // Has to come before the flag is set anew, because Stop does nothing unless the previous
        // lesson is still marked as active.
        Stop();
        var balls = GamePlay.mScoreCard.mScore.mBall;
        mIsBowlingFTUEActive = !Hud.UserBats && balls <= 1 && GamePlay.pCurrMatchData is TwoInningsMatchData { _MatchIndexInFixture: 0 }
            && StaticGameData.Instance.GetSeasonModeData()?.SeasonId == SeasonModeData.FirstSeriesId && !ProfileManager.Instance.IsSeasonFTUECompeleted();
        // With no ball counted the lesson starts at the delivery, with one it starts at the
        // closing text; from two on the flag above is false.
        mCurrentBowlingFTUEType = balls == 0 ? eBowlingDeliverySelectionWithText : eBowlingFinishFTUEText;
    }

    /// <summary>The ball drops into a fielder's hands: the match stands still until the player has read what to do.</summary>
    internal void ExplainCatch()
    {
        // GoOnFrom lifts this pause again after the player has continued.
        Engine.CEI_setPauseStatus(true);
        Popup.Ask(mCurrentBowlingFTUEType = eBowlingCatchWithText, Rises);
    }

    /// <summary>The field screen opens, and takes over from here.</summary>
    /// <returns>Whether a lesson was on.</returns>
    internal bool StopChangeFieldFTUE()
    {
        // Read before Stop, which clears the flag.
        var wasActive = mIsBowlingFTUEActive;
        Stop();
        return wasActive;
    }

    protected override void Disabled() => Stop();

    private static void Report(string step, string detail = "") => AnalyticsEvent.TournamentFTUEEvent(step, detail);

    private FTUEPopUp ListenTo(FTUEPopUp popup)
    {
        popup.Continued.Add(() => OnClickFTUEOverlayButton(popup.mCurrentFTUEType));
        return popup;
    }

    private void Stop()
    {
        // Hand and Popup are created on first use. Without this return, being disabled with no
        // lesson on would build both just to hide them.
        if (!mIsBowlingFTUEActive)
            return;
        (mIsBowlingFTUEActive, isDemonstrating, mCurrentBowlingFTUEType) = (false, false, eNone);
        next?.Stop();
        Hand.Hide();
        Popup.Object.IsActive = false;
        if (fieldHint is { IsAlive: true })
            fieldHint.Close();
    }

    private IEnumerator<Wait> GoOnFrom(FTUEType read)
    {
        // Waits for the bubble to sink, which takes 0.3 seconds, so that neither hand nor match
        // starts behind it.
        yield return Wait.For(() => !Popup.IsAsking);
        switch (read)
        {
            case eBowlingDeliverySelectionWithText:
                mCurrentBowlingFTUEType = eBowlingDeliverySelectionWithHand;
                Controls.mIsBallDeliverySelected = false;
                Hand.PointAt(Controls.Panel!.ButtonOf(Controls.TaughtDelivery), fromLeft: true);
                break;
            case eBowlingPitchMarkerWithText:
                Report("Click_Continue_5(Click line and length)");
                // Replaces the task that is running this very line and is about to end, so Stop
                // reaches the demonstration from now on.
                next = StartTask(ShowHowToAim());
                break;
            case eBowlingCatchWithText:
                Report("Click_Continue_9(Click on green region for catch)");
                PlayerPrefsPlus.SetBool("KEY_IS_TOURNAMENT_FTUE_REPLAY", true);
                Engine.CEI_setPauseStatus(false);
                // The taught catch is held whatever the player does, and is decided only once the
                // engine runs again.
                Hud._Catch.Decide(isTaken: true);
                break;
            case eBowlingFinishFTUEText:
                Report("Click_Continue_10(Click on left/Right arrow to switch fielding)");
                PointAtFieldScreen();
                break;
        }
    }

    private IEnumerator<Wait> ShowHowToAim()
    {
        (mCurrentBowlingFTUEType, isDemonstrating) = (eBowlingPitchMarkerWithHand, true);
        foreach (var wave in new Action[] { Controls.UpdateForFTUEInX, Controls.UpdateForFTUEInY })
        {
            wave();
            // Each wave lasts two seconds of the match clock, so the two together take four.
            for (var until = Clocks.Match.Now + MarkerWaves; Clocks.Match.Now < until;)
            {
                // Projected afresh each tick, so that the hand follows the position across the
                // screen.
                var seen = CMainCamera.Cam!.WorldToScreen(Path.P3.Position);
                Hand.Touch(World.Current.Ui.FromPixel(new Vector2(seen.X, seen.Y)));
                yield return Wait.NextTick;
            }
        }
        Hand.Hide();
        (mCurrentBowlingFTUEType, isDemonstrating) = (eBowlingSwingSelectionWithText, false);
    }

    private void PointAtFieldScreen()
    {
        var player = ProfileManager.Instance;
        if (player.IsPlayOffBowlingModeFtueCompleted() == 1)
        {
            player.SavePlayOffBowlingModeFtue(2);
            player.SynchPlayOffBowlingModeFtue();
        }
        Hand.Hide();
        // This step alone makes HoldsControls true, with no bubble up. That lasts until Stop runs:
        // from the field screen, with the next ball, or straight away below when the button takes
        // no input.
        mCurrentBowlingFTUEType = eTapToChangeField;
        // Before a free hit the field can't be changed.
        if (Hud._FieldChange._FieldChangeBtn.AcceptsInput)
            fieldHint = Spotlight.Show(Hud._FieldChange._FieldChangeBtn, I2Utility.GetTermValue("KEY_PLAY_OFF_BOWLING_FTUE_CUSTOM_FIELD_EDIT_INFO_IN_GAME"));
        else
            Stop();
    }
}
