/*
 * Offers guest play or a club account while the stored due mark is set, and otherwise goes
 * straight home. A guest goes directly to Leave; a club sign-in runs through ClubAccountWrapper
 * and then ClubAccountGWLoginManager, and SignInEnded decides whether to leave or offer the
 * buttons again. Both ways out delete the due mark.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;

namespace Game.Services;

/// <summary>A newcomer's choice between playing as a guest and a club account. Either way it opens the home screen.</summary>
public sealed class LoginPopup : UiDialog, IShowsSamples
{
    private const string DueKey = "KEY_SIGN_IN_CHOICE_DUE";
    private const float SecondsBeforeHome = 1;

    public SceneObject goLoginBtns = null!;
    public SceneObject loadingBg = null!;
    public SceneObject infoPanel = null!;

    /// <summary>He hasn't chosen yet, and the server is there to take an account.</summary>
    public static bool IsDue => Preferences.Store.Get(DueKey, 0) == 1 && GWHelper.ClubAccountId.Length == 0
        && GWManager.User != null && InternetReachabilityVerifier.IsVerified;

    public static void AskOnce() => Preferences.Store.Set(DueKey, 1);

    public void OnGuestLogin()
    {
        AnalyticsEvent.FBLoginEvent("Guest");
        StartTask(Leave());
    }

    public void OnFBLogin()
    {
        ShowButtons(false);
        // The callback is handed over before the sheet opens, so it is in place by the time
        // SignedIn calls the login manager.
        ClubAccountGWLoginManager.Instance.FBBtnEnable(SignInEnded);
        ClubAccountWrapper.Instance.FBLogin(SignedIn, NotSignedIn);
    }

    public void ShowInfoPanel() => infoPanel.IsActive = true;

    public void HideInfoPanel() => infoPanel.IsActive = false;

    public void ToggleInfoPanel() => infoPanel.IsActive = !infoPanel.IsActive;

    void IShowsSamples.ShowSamples(int count) => AskOnce();

    protected override void Created()
    {
        base.Created();
        OnButtonPress.Add(static _ => Notices.RefuseBackKey());
    }

    protected override void Started()
    {
        base.Started();
        // Without a UI manager the popup stays open even when no choice is due.
        if (!IsDue && mUIManager != null)
            GoHome();
    }

    private void SignedIn()
    {
        Preferences.Store.Delete(DueKey);
        ClubAccountGWLoginManager.Instance.OnFBLoginSuccess();
    }

    /// <summary>
    /// Reached when the player closes the sheet without an account; the due mark is kept, so the
    /// choice remains open.
    /// </summary>
    private void NotSignedIn()
    {
        ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_CLUB_LOGIN_ERROR"));
        ShowButtons(true);
    }

    private void SignInEnded()
    {
        // The account id decides, not the sheet's success: if it is still empty, the player may
        // choose again.
        if (GWHelper.ClubAccountId.Length > 0)
            StartTask(Leave());
        else
            ShowButtons(true);
    }

    /// <summary>
    /// Just one of the two shows, so the buttons can't be pressed while the loading background is
    /// up.
    /// </summary>
    private void ShowButtons(bool areShown) => (goLoginBtns.IsActive, loadingBg.IsActive) = (areShown, !areShown);

    private IEnumerator<Wait> Leave()
    {
        // Deleted before the wait, so the choice already counts as made during that second.
        Preferences.Store.Delete(DueKey);
        ShowButtons(false);
        yield return Wait.Seconds(SecondsBeforeHome, Clocks.Screen);
        GoHome();
    }

    private void GoHome()
    {
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
        HideImmediately();
    }
}
