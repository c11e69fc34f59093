using Framework.Ui;
using Game.Engine;
using Game.Match;

namespace Game.Hud;

// Between two balls the HUD waits for the player; then the bowler gets going.
public abstract partial class MatchHud
{
    public Panel _TapToContinueGO = null!;

    /// <summary>Chooses the delivery, for the player or for the computer.</summary>
    public BowlingUIController _bowlingUIController = null!;

    private bool mStartBowling;
    private bool mUserInputForAutoBowl;

    /// <summary>Losing the focus pauses the match, except while it waits for the player anyway.</summary>
    protected bool isInterruptionOnTapToPausePopup { get; private set; } = true;

    public void SetContinueBtnState(bool state)
    {
        mUserInputForAutoBowl = state;
        _TapToContinueGO.Object.IsActive = state;
        isInterruptionOnTapToPausePopup = !state;
    }

    /// <summary>The player is ready for the next ball.</summary>
    public void OnContinue()
    {
        if (!mUserInputForAutoBowl || GamePlay.mCurrGamePlayState != GamePlayState.STATE_WAIT_FOR_USER_INPUT)
            return;
        SetContinueBtnState(false);
        mStartBowling = true;
    }

    private void StartRequestedBall()
    {
        if (!mStartBowling || Engine.isPaused)
            return;
        mStartBowling = false;
        if (UserBats)
            ShowBatsmanMoveButton(true);
        _ButtonPause.Object.IsActive = false;
        UpdateUIAccordingToInput();
        _bowlingUIController.BowlingTypeLogic();
    }
}
