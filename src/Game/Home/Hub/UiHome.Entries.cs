using Game.App.Screens;
using Game.Hud;
using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.Home;

/// <content>The ways into the modes and back.</content>
public sealed partial class UiHome
{
    public static bool IsQuickMatchUnderWay => QuickMatchPrefs.Load(GameMode.QUICK_MATCH) is { IsMatchActive: true };

    /// <summary>The career was entered straight from one of its matches.</summary>
    public bool mIsDirectInSeasonMode { get; private set; }

    /// <summary>The page at which the store was last asked to open; none for its first.</summary>
    public string? StorePage { get; private set; }

    /// <summary>Leaves the mode and its screens.</summary>
    public void OnClickHome()
    {
        (Player.mCurrGameMode, mIsDirectInSeasonMode) = (GameMode.NONE, false);
        HideChildScreen();
        ResetAllModesTopBar();
        _Middle.IsActive = true;
        WelcomeBack();
    }

    public void OnClickQuickMatch() => Enter(HomeEntries.QuickMatch, IsQuickMatchUnderWay ? UiScreenID.SCREEN_QUICKMATCH_RESUME : null);

    public void OnClickLegendary()
    {
        if (Enter(HomeEntries.Legendary))
            Report("Legendary", "Legend_HomeScreen", "LEGEND_HOMESCREEN");
    }

    public void OnClickSeason(bool isFromFixture)
    {
        mIsDirectInSeasonMode = isFromFixture;
        Enter(HomeEntries.Career);
    }

    public void OnClickTournament() => Enter(HomeEntries.Tournaments);

    public void OnClickInternational() => Enter(HomeEntries.FeaturedCup);

    public void OnClickTournamentPremier() => Enter(HomeEntries.Premier);

    public void LaunchOfflineModeGame() =>
        Enter(HomeEntries.OfflineLeague, OfflineModeProfileData.Instance.GetLeagueTeamId() > 0 ? UiScreenID.SCREEN_OFFLINE_FIXTURE : null);

    public void OnClicLeagueWithRavlo() => Enter(HomeEntries.Videos);

    /// <summary>Others see him there, so he needs a name first.</summary>
    public void OnClickEvents()
    {
        if (ShownScreenId != HomeEntries.Events.Screen && MayEnter(HomeEntries.Events))
            UIDisplayNamepopup.Gate(() => Enter(HomeEntries.Events));
    }

    public void OnClickPlayerCards() => Enter(HomeEntries.Cards);

    /// <param name="redirect">The key of a page of the store.</param>
    public void OnClickStore(string? redirect)
    {
        StorePage = redirect;
        if (Enter(HomeEntries.Store))
            Report("Store", "StoreScreen", "STORESCREEN");
    }

    public void OnClickSubscription() => _RefUiTopBar.OnSubscriptionTriggerd();

    public void OnClickUserInbox()
    {
        if (MayEnter(HomeEntries.Inbox))
            _RefUiTopBar.OnUserInbox();
    }

    public bool IsInboxPopUpVisible() => _RefUiTopBar.IsInboxPopUpVisible();

    public void HideInboxPopup() => _RefUiTopBar.HideInboxPopup();

    public void OnClickDailyReward()
    {
        if (MayEnter(HomeEntries.Daily))
            Daily.ShowDailyRewardPopUp();
    }

    public void OnClickCustom()
    {
        if (!MayEnter(HomeEntries.Field))
            return;
        AnalyticsEvent.FieldingFTUE("Click_HomeScreen");
        ((FieldingSelectionPopUp)mUIManager!.ShowPopup(HomeEntries.Field.Template!, null)!).SetInfo(0, isPowerPlay: false);
    }

    public void OnClickPracticeMode()
    {
        Nets.Choose();
        MainContoller.pInstance._ShowLoadingTips = true;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }

    private static void Report(string entry, string screen, string screenClass)
    {
        AnalyticsEvent.MainMenuNavigationEvent(entry);
        AnalyticsEvent.FBScreenEvents(screen, screenClass);
    }

    private static bool MayEnter(HomeEntry entry) => entry.IsBuilt && !entry.IsCutOff && Shortfall.HasLevel(entry.Level);

    /// <param name="screen">In place of the entry's first.</param>
    private bool Enter(HomeEntry entry, int? screen = null)
    {
        var id = screen ?? entry.Screen;
        if (ShownScreenId == id || !MayEnter(entry))
            return false;
        // The screen that goes may lay the bar out too, so it goes first.
        HideChildScreen();
        Player.mCurrGameMode = entry.Mode ?? Player.mCurrGameMode;
        _RefUiTopBar.Lay(entry.TopBar);
        ShowChildScreen(id);
        return true;
    }

    private void ReturnToTournament() => Enter(HomeEntries.Tournaments,
        Player.mCurrTournamentMode == TournamentMode.PREMIER ? UiScreenID.SCREEN_TOURNAMENT_PREMIER_SCREEN : UiScreenID.SCREEN_TOURNAMENT_MAINMENU_SCREEN);
}
