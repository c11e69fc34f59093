using Framework.Ui;
using Game.App.Screens;
using Game.Services;

namespace Game.Home;

/// <summary>The buttons of the settings that lead elsewhere.</summary>
public sealed class SettingLinks : Component
{
    public Button _BtnDelete = null!;
    public Button ClubAccountButton = null!;

    private UiDialog? opened;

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
        GWHelper.EmailUs();
    }

    public void OnAchievements() => Unbuilt.Here();

    public void OnClubAccount() => Unbuilt.Here();

    public void OnDeleteAccountClicked()
    {
        if (opened is not { IsAlive: true })
            opened = AccountDeletion.Ask();
    }

    protected override void Created() => _BtnDelete.IsInteractable = ProfileManager.Instance.mUserProfile != null;

    protected override void Tick() => ClubAccountButton.Text = I2Utility.GetTermValue(GWHelper.ClubAccountId.Length > 0 ? "KEY_DISCONNECT" : "KEY_CONNECT");

    private void Open(string name, string template)
    {
        if (opened is { IsAlive: true })
            return;
        AnalyticsEvent.SettingNavigationEvent(name);
        opened = UiScreenManager.pInstance!.ShowPopup(template, null, aCanDissmissFromOutSide: true);
    }
}
