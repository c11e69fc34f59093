/*
 * Leads from the settings to popups, support and the club account. Help, credits and the question
 * about deletion share one field, so that only one of them is open at a time. Signing in and out
 * both go through Change, which locks the account button until the login manager calls back.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Services;

namespace Game.Home;

/// <summary>The buttons of the settings that lead elsewhere.</summary>
public sealed class SettingLinks : Component
{
    public Button _BtnDelete = null!;
    public Button ClubAccountButton = null!;

    /// <summary>
    /// Keeps its popup even after that has closed; IsAlive tells whether it still counts.
    /// </summary>
    private UiDialog? opened;

    private static bool IsConnected => GWHelper.ClubAccountId.Length > 0;

    public void OnSettingHelp() => Open("Help", "PfHelpPopup");

    public void OnSettingCredit() => Open("Credit", "PfCreditPopup");

    public void OnSettingPrivacy()
    {
        AnalyticsEvent.SettingNavigationEvent("Privacy");
        StaticGameData.Instance.OnPrivacy();
    }

    public void EmailUs()
    {
        AnalyticsEvent.SettingNavigationEvent("Support");
        if (ServerLink.Current is { IsOwn: true })
            Dialogs.Tell("KEY_SUPPORT", new("KEY_SUPPORT_OWN_HOST", DataFolder.PathOf("log.txt")));
        else
            GWHelper.EmailUs();
    }

    public void OnAchievements()
    {
        AnalyticsEvent.SettingNavigationEvent("Achievement");
        GameSocialAdapter.Instance.ShowAchievementsUI();
    }

    public void OnClubAccount()
    {
        if (!InternetReachabilityVerifier.IsVerified)
        {
            Notices.NoInternet();
            return;
        }
        // Signing out is confirmed first, while signing in starts at once.
        if (IsConnected)
            Dialogs.Confirm("KEY_SIGN_OUT_TITLE", ClubAccountGWLoginManager.IsGuestOfThisComputer ? "KEY_SIGN_OUT_AS_GUEST" : "KEY_SIGN_OUT_TO_GUEST", () => Change(static manager => manager.DoLogOut()));
        else
            Change(static manager => ClubAccountWrapper.Instance.FBLogin(manager.OnFBLoginSuccess, manager.OnFBLoginError));
    }

    public void OnDeleteAccountClicked()
    {
        if (opened is not { IsAlive: true })
            opened = AccountDeletion.Ask();
    }

    protected override void Created()
    {
        // AccountDeletion uses the profile without a null check, so the button works only when
        // there is one.
        _BtnDelete.IsInteractable = ProfileManager.Instance.mUserProfile != null;
        OnFBButtonEnable();
    }

    private void Change(Action<ClubAccountGWLoginManager> change)
    {
        var manager = ClubAccountGWLoginManager.Instance;
        ClubAccountButton.IsInteractable = false;
        // The way to unlock the button is handed over before the change starts, so that even an
        // immediate answer finds it.
        manager.FBBtnEnable(OnFBButtonEnable);
        AnalyticsEvent.FBLoginEvent("Process_Start");
        change(manager);
    }

    private void OnFBButtonEnable()
    {
        // The answer may come when the settings have gone. The text follows the login as it is
        // then, so after a failed attempt it reads as before.
        if (IsAlive)
            (ClubAccountButton.IsInteractable, ClubAccountButton.Text) = (true, I2Utility.GetTermValue(IsConnected ? "KEY_DISCONNECT" : "KEY_CONNECT"));
    }

    private void Open(string name, string template)
    {
        // A second click while a popup is open does nothing and sends no event.
        if (opened is { IsAlive: true })
            return;
        AnalyticsEvent.SettingNavigationEvent(name);
        opened = UiScreenManager.pInstance!.ShowPopup(template, null, aCanDissmissFromOutSide: true);
    }
}
