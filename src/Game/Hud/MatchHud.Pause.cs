using Game.App.Lifetime;
using Game.App.Screens;
using Game.App.Texts;
using Game.Presentation.Sound;

namespace Game.Hud;

// A pause stops the match clock and every sound, and opens the mode's own popup.
public abstract partial class MatchHud
{
    private UiDialog? pausePopup;

    private bool MayPause => !Engine.isPaused && !Engine.thirdUmpireOn && !Engine.isReplayOn && !Engine._TimeLineManager._IsInGameCinematic
        && mUIManager?.GetDialog() != true;

    public void OnPause(bool isButtonTapped)
    {
        if (pausePopup is { IsAlive: true })
            return;
        Engine.CEI_setPauseStatus(true);
        SoundManager.Instance?.PauseAllAudio();
        pausePopup = OpenPausePopup();
    }

    /// <summary>The back key.</summary>
    public override void OnBack()
    {
        if (MayPause && _ButtonPause.IsActive)
            OnPause(false);
        else
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_BACK_KEY_IS_NOT_WORK"));
    }

    protected abstract UiDialog? OpenPausePopup();

    protected void ResumeGame()
    {
        Engine.CEI_setPauseStatus(false);
        SoundManager.Instance?.ResumeAllAudio();
    }

    /// <summary>The player turned to another window.</summary>
    private void OnFocusLost(bool isPaused)
    {
        if (isPaused && MayPause && isInterruptionOnTapToPausePopup)
            OnPause(false);
    }
}
