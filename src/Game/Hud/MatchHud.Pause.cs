using Game.App.Lifetime;
using Game.App.Screens;
using Game.App.Texts;

namespace Game.Hud;

// A pause stops the match clock, and with it everything on the field, and opens the mode's own popup.
public abstract partial class MatchHud
{
    private UiDialog? pausePopup;
    private UiDialog? mRefSettingPopup;

    private bool MayPause => _ButtonPause.IsActive && !Engine.isPaused && !Engine.thirdUmpireOn && !Engine.isReplayOn
        && !Engine._TimeLineManager._IsInGameCinematic && mUIManager?.GetDialog() != true;

    public void OnPause(bool isButtonTapped)
    {
        if (pausePopup is { IsAlive: true })
            return;
        Engine.CEI_setPauseStatus(true);
        pausePopup = OpenPausePopup();
    }

    /// <summary>Volumes and picture. The match waits for as long as they are open.</summary>
    public void OnSetting()
    {
        if (!MayPause)
            return;
        Engine.CEI_setPauseStatus(true);
        mRefSettingPopup = mUIManager?.ShowPopup("PfSettingPopup", null, aCanDissmissFromOutSide: true);
    }

    /// <summary>The back key.</summary>
    public override void OnBack()
    {
        if (MayPause)
            OnPause(false);
        else
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_BACK_KEY_IS_NOT_WORK"));
    }

    protected abstract UiDialog? OpenPausePopup();

    private void ResumeAfterSettings()
    {
        if (mRefSettingPopup is not { IsAlive: false })
            return;
        mRefSettingPopup = null;
        ResumeGame();
    }

    protected void ResumeGame() => Engine.CEI_setPauseStatus(false);

    /// <summary>The player turned to another window.</summary>
    private void OnFocusLost(bool isPaused)
    {
        if (isPaused && MayPause && isInterruptionOnTapToPausePopup)
            OnPause(false);
    }
}
