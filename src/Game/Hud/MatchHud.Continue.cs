using System.Numerics;
using Framework;
using Framework.Ui;
using Game.Engine;
using Game.Match;

namespace Game.Hud;

// Between two balls the HUD waits for the player; then the bowler gets going.
public abstract partial class MatchHud
{
    /// <summary>A press that moves farther is a swipe.</summary>
    private const float TapMovesUpTo = 40;

    public Panel _TapToContinueGO = null!;

    /// <summary>Chooses the delivery, for the player or for the computer.</summary>
    public BowlingUIController _bowlingUIController = null!;

    private bool mStartBowling;
    private bool mUserInputForAutoBowl;
    private Vector2? tapBeganAt;

    /// <summary>Losing the focus pauses the match, except while it waits for the player anyway.</summary>
    private bool isInterruptionOnTapToPausePopup = true;

    private bool IsBallAwaited => GamePlay.mCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT;

    public void SetContinueBtnState(bool state)
    {
        mUserInputForAutoBowl = state;
        _TapToContinueGO.Object.IsActive = state;
        isInterruptionOnTapToPausePopup = !state;
    }

    /// <summary>The player is ready for the next ball.</summary>
    public virtual void OnContinue()
    {
        if (!mUserInputForAutoBowl || Engine.isPaused)
            return;
        SetContinueBtnState(false);
        mStartBowling = true;
    }

    /// <summary>A tap anywhere but on a control of the screen asks for the next ball too.</summary>
    private void OnFingerTap()
    {
        var (input, ui) = (World.Current.Input, World.Current.Ui);
        if (input.PointerWentDown)
            tapBeganAt = ui.HasPointer ? null : input.Pointer;
        if (input.PointerWentUp && tapBeganAt is { } began && Vector2.Distance(began, input.Pointer) < TapMovesUpTo)
            OnContinue();
    }

    private void StartRequestedBall()
    {
        if (!mStartBowling || Engine.isPaused || !IsBallAwaited)
            return;
        mStartBowling = false;
        SetContinueBtnState(false);
        ShowBatsmanMoveButton(UserBats);
        UpdateUIAccordingToInput();
        _bowlingUIController.BowlingTypeLogic();
    }
}
