/*
 * Opens the popups and screens behind the bar's buttons, and keeps the profile, settings and inbox
 * popups so that a second press does not open another while one is alive. Requests for the store
 * meet in OpenStore, where the current Layout decides between a popup and the store screen. What
 * needs the home screen goes through _RefUiHome and does nothing on a bar without one.
 */
using Game.App.Screens;
using Game.Economy;
using Game.Services;

namespace Game.Home;

/// <content>Where its buttons lead.</content>
public sealed partial class UiTopBar
{
    public SceneObject _inboxBadge = null!;

    private UiDialog? refPlayerProfilePopup;
    private UiDialog? refSettingPopup;
    private UiDialog? userInboxPopUp;

    /// <summary>Opens the store where that is sold; among rivals and friends as a popup, so that he stays where he is.</summary>
    public void TopUp(SetRewardType kind)
    {
        HideInboxPopup();
        if (kind == SetRewardType.LEAGUE_TICKET && Layout.Shows(kind))
            AnalyticsEvent.PVP_Menu_NavEvent("League_ticket");
        OpenStore(Counter.Of(kind)?.StorePage);
    }

    public void OpenStore(string? page)
    {
        // The league ticket marks the two PvP layouts and the friends ticket marks the lobby.
        // Without a page the store screen is opened even there, since both popups need a category.
        if (page != null && Layout.Shows(SetRewardType.LEAGUE_TICKET))
        {
            ShowPvpStorePopUp(page);
        }
        else if (page != null && Layout.Shows(SetRewardType.FRIENDS_TICKET))
        {
            ShowLobbyStorePopUp(page);
        }
        else
        {
            // Dialogs lie above the store screen and would cover it.
            CloseDialogs();
            _RefUiHome?.OnClickStore(page);
        }
    }

    public static void ShowPvpStorePopUp(string category, int missing = 0) =>
        PvpStorePopUp.Open(category, StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData()._CurrentUserTeamID, missing);

    public static void ShowLobbyStorePopUp(string category) => LobbyStorePopup.Open(category);

    public void OnAddGrindCurrency() => TopUp(SetRewardType.GRINDCURRENCY);

    public void OnAddPremiumCurrency() => TopUp(SetRewardType.PREMIUMCURRENCY);

    public void OnAddEventTicket() => TopUp(SetRewardType.INVENTORY_ITEM);

    public void OnTournamentTicketClick() => TopUp(SetRewardType.TOURNAMENT_TICKETS);

    public void OnHome() => _RefUiHome?.LeaveFor(_RefUiHome.OnClickHome);

    public void OnQuit() => _RefUiHome?.ShowExitConfirmation();

    public void OnEnergy()
    {
        AnalyticsEvent.MainMenuNavigationEvent("Energy");
        EnergyOffer.Open();
    }

    public void OnProfile()
    {
        // A popup that was closed is no longer alive, so the field may hold an old one and a new
        // one is opened.
        if (refPlayerProfilePopup is not { IsAlive: true })
            refPlayerProfilePopup = UiScreenManager.pInstance!.ShowPopup("PfPlayerProfilePopup", null, aCanDissmissFromOutSide: true);
        AnalyticsEvent.FBScreenEvents("PlayerProfileScreen", "PLAYERPROFILE");
    }

    public void OnSetting()
    {
        if (refSettingPopup is { IsAlive: true })
            return;
        AnalyticsEvent.MainMenuNavigationEvent("Setting");
        AnalyticsEvent.FBScreenEvents("SettingScreen", "SETTINGSCREEN");
        refSettingPopup = UiScreenManager.pInstance!.ShowPopup("PfSettingPopup", null, aCanDissmissFromOutSide: true);
    }

    public void OnGoldPass() => StoreFront.ShowGoldPass();

    public void OnSubscriptionTriggerd() => InGameStoreManager.pInstance.ShowMembership();

    public void OnUserInbox()
    {
        if (IsInboxPopUpVisible() || _RefUiHome is not { } home)
            return;
        // The player cards are left for the home screen before the inbox opens.
        if (home.ShownScreenId == UiScreenID.SCREEN_PLAYERCARDS)
            home.OnClickHome();
        userInboxPopUp = UiScreenManager.pInstance!.ShowPopup(HomeEntries.Inbox.Template!, InboxResultPopup);
    }

    public bool IsInboxPopUpVisible() => userInboxPopUp is { IsAlive: true };

    public void HideInboxPopup() => userInboxPopUp?.HideImmediately();

    public void SetInboxTab(bool isRewardTab)
    {
        // Without an open inbox the choice is dropped, not kept for the next one. Tab 0 holds the
        // rewards.
        if (userInboxPopUp is UiUserInbox { IsAlive: true } inbox)
            inbox.mTabs.Chosen = isRewardTab ? 0 : 1;
    }

    public void ShowInboxBadge(bool isShown) => _inboxBadge.IsActive = isShown;

    // The store screen opens below them. Each is told first, as by the back key.
    private static void CloseDialogs()
    {
        var screens = UiScreenManager.pInstance!;
        // The number of screens is read once, before the loop, so the loop ends even if a dialog
        // stays or another opens in its place. It also stops at the first screen that is not a
        // living dialog.
        for (var left = screens.Count; left > 0 && screens.pCurrentScreen is UiDialog { IsAlive: true } dialog; left--)
        {
            // A dialog that is closing already is not sent the back button a second time.
            if (!dialog.IsClosing)
                dialog.ButtonClick(UiDialog.BTN_BACK);
            dialog.HideImmediately();
        }
    }

    private void FollowInbox() => ShowInboxBadge(UserInbox.Instance.HasNews);

    private void InboxResultPopup(int button)
    {
        if (button != UiDialog.BTN_BACK)
            return;
        // While a reward is playing, the back key is refused with a notice and the inbox stays
        // open, so the popup for recurring rewards does not come up over it.
        if (userInboxPopUp is UiUserInbox { pIsPlayingRewardAnimation: true })
        {
            Notices.RefuseBackKeyWhileWaiting();
            return;
        }
        HideInboxPopup();
        _RefUiHome?.ShowRecurringRewardPopup();
    }
}
