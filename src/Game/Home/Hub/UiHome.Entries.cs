using Game.App.Screens;
using Game.Economy;
using Game.Hud;
using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.Home;

/// <content>The ways into the modes and back.</content>
public sealed partial class UiHome
{
    /// <summary>The screen whose purse or price has led to the store; none when he went there by himself.</summary>
    private int? screenBeforeStore;

    public static bool IsQuickMatchUnderWay => QuickMatchPrefs.Load(GameMode.QUICK_MATCH) is { IsMatchActive: true };

    /// <summary>The career was entered straight from one of its matches.</summary>
    public bool mIsDirectInSeasonMode { get; private set; }

    /// <summary>E-sports was entered: by the player himself, or after a match. The screen takes it away once it has greeted him.</summary>
    public bool? isClicked { get; set; }

    /// <summary>The page at which the store was last asked to open; none for its first.</summary>
    public string? StorePage { get; private set; }

    /// <summary>To another part of the game, and not by the way that the screen offers: the screen may ask the player first.</summary>
    public void LeaveFor(Action elsewhere)
    {
        if (mOverlayScreen is ModeScreen { IsActive: true } shown)
            shown.LeaveFor(elsewhere);
        else
            elsewhere();
    }

    /// <summary>Leaves the mode and its screens.</summary>
    public void OnClickHome()
    {
        mIsDirectInSeasonMode = false;
        Player.mCurrGameMode = GameMode.NONE;
        var isBack = !IsHomeMiddlebarActive();
        HideChildScreen();
        choiceBefore = null;
        LeaveRoom();
        ResetAllModesTopBar();
        mUiHomeBottomBar.Light(null);
        _Middle.IsActive = true;
        if (isBack)
            Greeter.Arrive();
    }

    /// <summary>To another screen of the same mode, or home while there is no such screen.</summary>
    public void GoTo(int screen)
    {
        if (HomeScreens.IsBuilt(screen))
            ShowChildScreen(screen);
        else
            OnClickHome();
    }

    public void OnClickQuickMatch()
    {
        if (IsQuickMatchUnderWay)
            Enter(HomeEntries.QuickMatch, UiScreenID.SCREEN_QUICKMATCH_RESUME);
        else
            Enter(HomeEntries.QuickMatch, entered: GameEntryConfig.ForgetStar);
    }

    public void OnClickLegendary() =>
        Enter(HomeEntries.Legendary, entered: static () => Report("Legendary", "Legend_HomeScreen", "LEGEND_HOMESCREEN"));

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
    public void OnClickEvents() => EnterWithName(HomeEntries.Events);

    /// <summary>The strip of events at home, as large as the screen.</summary>
    public void OnClickEventsOfTheseDays() => Enter(HomeEntries.Events, UiScreenID.SCREEN_EVENT_MODE_MAIN_SCREEN);

    public void OnClickEventLeaderBoard() => Enter(HomeEntries.Events, UiScreenID.SCREEN_EVENT_LEADERBOARD);

    public void OnClickEventCricketerSelection() => Enter(HomeEntries.Events, UiScreenID.SCREEN_EVENTCRICKETER_SELECTION);

    /// <returns>Whether he may enter. If not he is told why.</returns>
    public bool OnEventLockClick() => HasLevel(HomeEntries.Events);

    /// <summary>The settings may ask for a newer game first.</summary>
    public void OnClickLiveTournament()
    {
        var settings = StaticGameData.Instance.pGlobalDataInstance;
        if (settings._harLuneUpdate == 1)
            Dialogs.Ask("KEY_UPDATE_HARLUNE_TITLE", "KEY_UPDATE_HARLUNE_DESC", ("KEY_UPDATE_NOW", () => Browser.Open(settings._URLForUpdate)), ("KEY_CANCEL", null));
        else
            EnterWithName(HomeEntries.LiveTournament);
    }

    /// <summary>To the fixture that is played now.</summary>
    public void OnClickLiveTournamentEvenetTile() => Enter(HomeEntries.LiveTournament, UiScreenID.SCREEN_LIVE_TOURNAMENT_EVENT_DETAIL_SCREEN);

    /// <summary>To the match that he has left there, or else to that fixture.</summary>
    public void OnClickLeagueMatchEvent()
    {
        if (QuickMatchPrefs.Load(GameMode.LIVETOURNAMENT_EVENT) is { IsMatchActive: true })
            Enter(HomeEntries.LiveTournament, UiScreenID.SCREEN_QUICKMATCH_RESUME);
        else
            OnClickLiveTournamentEvenetTile();
    }

    public void OnGlobalLeaderboardClick() => Enter(HomeEntries.LiveTournament, UiScreenID.SCREEN_LIVE_TOURNAMENT_GLOBAL_LEADERBOARD);

    public void OnTeamLeaderboardClick() => Enter(HomeEntries.LiveTournament, UiScreenID.SCREEN_LIVE_TOURNAMENT_TEAM_LEADERBOARD);

    /// <summary>Others see him there too.</summary>
    public void OnClickPvp() => EnterWithName(HomeEntries.Pvp);

    /// <returns>Whether he may enter. If not he is told why.</returns>
    public bool OnPvPLockClick() => HasLevel(HomeEntries.Pvp);

    /// <summary>To the season, or while that is locked to the choice where a friend can be met.</summary>
    public void OnClickRivals()
    {
        if (HomeEntries.Pvp.IsLocked)
            OnClickPvpLobby();
        else
            OnClickPvp();
    }

    /// <summary>To the choice between the season and a friend.</summary>
    public void OnClickPvpLobby() => Enter(HomeEntries.Pvp.IsLocked ? HomeEntries.Friends : HomeEntries.Pvp, UiScreenID.SCREEN_PVP_LOBBY_MODE_LANDING_SCREEN);

    public void OnClickPvpEntry() => Enter(HomeEntries.Pvp, UiScreenID.SCREEN_PVP_LOBBY);

    public void OnClickPvpChampions() => Enter(HomeEntries.Pvp, UiScreenID.SCREEN_CHAMP_PVP_LOBBY);

    public void OnClickPvpSeasons() => Enter(HomeEntries.Pvp, UiScreenID.SCREEN_PVP_MODE_SEASON_TILE);

    public void OnClickPvpMatchMaking() => Enter(HomeEntries.Pvp, UiScreenID.SCREEN_PVP_MATCH_MAKING);

    public void OnClickPvpMode() => Enter(HomeEntries.Pvp, UiScreenID.SCREEN_PVP_MODE_TEAM_SELECTION);

    public void OnClickPvpCricketerSelection() => Enter(HomeEntries.Pvp, UiScreenID.SCREEN_PVP_MODE_CRICKETER_SELECTION);

    public void OnClickLobby() => Enter(HomeEntries.Friends);

    /// <param name="aIsClicked">He chose it himself, and doesn't just come back from a match.</param>
    public void OnClickEsports(bool aIsClicked)
    {
        isClicked = aIsClicked;
        EnterWithName(HomeEntries.Esports);
    }

    public void OnClickPlayerCards() => Enter(HomeEntries.Cards);

    /// <param name="redirect">The key of a page of the store.</param>
    public void OnClickStore(string? redirect)
    {
        StorePage = redirect;
        if (ShownScreenId != HomeEntries.Store.Screen || redirect == null)
            screenBeforeStore = redirect != null && ShownScreenId != mID && !UiScreenID.PVP_SCREEN_IDS.Contains(ShownScreenId) ? ShownScreenId : null;
        if (ShownScreenId == HomeEntries.Store.Screen && redirect != null)
            ((UiStore)GetScren(ShownScreenId)).ShowTab(redirect);
        else
            Enter(HomeEntries.Store, entered: static () => Report("Store", "StoreScreen", "STORESCREEN"));
    }

    /// <summary>One step back: to the screen that has sent him there, or home.</summary>
    public void LeaveStore()
    {
        var entries = HomeEntries.All;
        var entry = entries.FirstOrDefault(entry => entry.Screen == screenBeforeStore) ?? entries.FirstOrDefault(static entry => entry.Mode == Player.mCurrGameMode);
        if (screenBeforeStore is { } screen && entry is { IsCutOff: false })
            Enter(entry, screen);
        else
            OnClickHome();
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
        var fields = UiDialog.Open<FieldingSelectionPopUp>(HomeEntries.Field.Template!);
        fields.SetInfo(0, isPowerPlay: false);
        // Here none is chosen for a match.
        fields._CloseBtn.Text = I2Utility.GetTermValue("KEY_CLOSE");
    }

    public void OnClickPracticeMode() => LeaveFor(static () =>
    {
        Nets.Choose();
        MainContoller.pInstance._ShowLoadingTips = true;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    });

    private static void Report(string entry, string screen, string screenClass)
    {
        AnalyticsEvent.MainMenuNavigationEvent(entry);
        AnalyticsEvent.FBScreenEvents(screen, screenClass);
    }

    private static bool HasLevel(HomeEntry entry) => Shortfall.HasLevel(entry.Level, entry.LockedText);

    private static bool MayEnter(HomeEntry entry)
    {
        if (entry is { IsBuilt: true, IsCutOff: true })
            Notices.NoInternet();
        return entry is { IsBuilt: true, IsCutOff: false } && HasLevel(entry);
    }

    private void EnterWithName(HomeEntry entry)
    {
        if (ShownScreenId != entry.Screen && MayEnter(entry))
            UIDisplayNamepopup.Gate(() => Enter(entry));
    }

    /// <param name="screen">In place of the entry's first.</param>
    /// <param name="entered">Is called once the screen is shown: he may be asked before he leaves another.</param>
    private void Enter(HomeEntry entry, int? screen = null, Action? entered = null)
    {
        var id = screen ?? entry.Screen;
        if (ShownScreenId == id || !HomeScreens.IsBuilt(id) || !MayEnter(entry))
            return;
        LeaveFor(() =>
        {
            // The screen that goes may lay the bar out too, so it goes first.
            HideChildScreen();
            LeaveRoom();
            Player.mCurrGameMode = entry.Mode ?? Player.mCurrGameMode;
            _RefUiTopBar.Lay(entry.TopBar);
            ShowChildScreen(id);
            mUiHomeBottomBar.Light(entry.TabOf);
            entered?.Invoke();
        });
    }

    /// <summary>To the board, where he sees what he has just won.</summary>
    internal void ReturnToEvent()
    {
        if (Player.IsEventModeFtueCompleted())
            OnClickEventLeaderBoard();
        else
            OnClickEvents();
    }

    internal void ReturnToTournament() => Enter(HomeEntries.Tournaments,
        Player.mCurrTournamentMode == TournamentMode.PREMIER ? UiScreenID.SCREEN_TOURNAMENT_PREMIER_SCREEN : UiScreenID.SCREEN_TOURNAMENT_MAINMENU_SCREEN);
}
