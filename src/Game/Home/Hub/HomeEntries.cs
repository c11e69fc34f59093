/*
 * Holds the table of the places that can be reached from home, with the screen or template, the
 * unlock rule and the UiHome calls that lead there or back. Tiles, tabs and doors read these
 * values, while the delegates run only when asked, so that levels and news are current at the time
 * of the call. Entries refer to others through Door and TabOf, and static fields are initialised
 * from top to bottom. An entry therefore has to stand below those it names, and All below its
 * members, or null would be stored. LeadTo searches All for a mode that can be played.
 */
using Game.Career;
using Game.Match;
using static Game.App.Screens.UiBadgeManager.BADGE_TYPE;
using static Game.App.Screens.UiScreenID;
using static Game.Home.HomeEntry.Size;

namespace Game.Home;

/// <summary>All that the home screen leads to.</summary>
public static class HomeEntries
{
    /// <summary>
    /// It has no Tab, TabOf or Door, so its screens belong to no tab, and without a Return its
    /// match ends at home.
    /// </summary>
    public static readonly HomeEntry QuickMatch = new("QM", Hero)
    {
        Screen = SCREEN_QUICKMATCH_TEAMSELECTION_SCREEN,
        Mode = GameMode.QUICK_MATCH,
        TopBar = TopBarLayout.QMTournament,
        Open = static home => home.OnClickQuickMatch(),
    };

    /// <summary>
    /// No UnlockLevel is given, so the default of 1 holds. HomeTile asks HasNews in its Tick, so
    /// its mark follows the waiting rewards without a Refresh.
    /// </summary>
    public static readonly HomeEntry Legendary = new("LEGEND", Tall)
    {
        Screen = SCREEN_LEGEND,
        Tab = "star",
        Mode = GameMode.LEGEND,
        TopBar = TopBarLayout.Legendary,
        HasNews = static _ => StoryRewards.Instance.AreWaiting,
        Open = static home => home.OnClickLegendary(),
        Return = static home => home.OnClickLegendary(),
    };

    public static readonly HomeEntry Tournaments = new("TOURNAMENT", Tall)
    {
        Screen = SCREEN_TOURNAMENT_MAIN_SCREEN,
        Tab = "trophy",
        Mode = GameMode.TOURNAMENTS,
        TopBar = TopBarLayout.QMTournament,
        Emblem = "pictures/trophies/cup_gold",
        Open = static home => home.OnClickTournament(),
        Return = static home => home.ReturnToTournament(),
    };

    /// <summary>
    /// Open and Return call the same method and differ only in the flag. The level comes from the
    /// tables at each call: if they ask for 5, a player at 4 is locked out and one at 5 gets in.
    /// </summary>
    public static readonly HomeEntry Career = new("SERIES", Tall)
    {
        Screen = SCREEN_SEASON_MODE_MAIN_SCREEN,
        Tab = "chart",
        Mode = GameMode.SEASON,
        TopBar = TopBarLayout.Playoff,
        UnlockLevel = static tables => tables.pGlobalDataInstance._RequiredLevelForSeriesEntry,
        Open = static home => home.OnClickSeason(false),
        Return = static home => home.OnClickSeason(true),
    };

    public static readonly HomeEntry Events = new("EVENTS", Wide)
    {
        Screen = SCREEN_EVENTS,
        Tab = "calendar",
        Mode = GameMode.EVENT,
        TopBar = TopBarLayout.Events,
        UnlockLevel = static tables => tables.pEventModeGlobalData._EventModeUnlockLevenNo,
        Open = static home => home.OnClickEvents(),
        Return = static home => home.ReturnToEvent(),
    };

    /// <summary>
    /// It has a tile of its own but no tab, so TabOf has to name Events. Both read the same unlock
    /// level and so open together.
    /// </summary>
    public static readonly HomeEntry LiveTournament = new("LIVE", Small)
    {
        Screen = SCREEN_LIVE_TOURNAMENT_HOME_SCREEN,
        TabOf = Events,
        Mode = GameMode.LIVETOURNAMENT_EVENT,
        TopBar = TopBarLayout.QMTournament,
        UnlockLevel = static tables => tables.pEventModeGlobalData._EventModeUnlockLevenNo,
        Open = static home => home.OnClickLiveTournament(),
        Return = static home => home.OnClickLiveTournamentEvenetTile(),
    };

    /// <summary>The season against other players.</summary>
    public static readonly HomeEntry Pvp = new("PVP", Small)
    {
        Screen = SCREEN_PVP_MODE_MAIN_SCREEN,
        Tab = "versus",
        Mode = GameMode.PVP,
        TopBar = TopBarLayout.Pvp,
        UnlockLevel = static tables => tables.mPvpModeGlobalData._PvpModeUnlockLevenNo,
        LockedText = "KEY_NOT_ENOUGH_LEVEL_FOR_PVP_POPUP_INFO",
        Open = static home => home.OnClickRivals(),
        Return = static home => home.OnClickPvp(),
    };

    /// <summary>
    /// Its tab is found through Door: it has none itself, so Pvp is asked, which has one and
    /// returns itself. Being open from level 1, it also keeps the Pvp tile uncovered while Pvp is
    /// locked, since HomeTile lays a lock over a tile only when the entries behind it are locked
    /// too.
    /// </summary>
    public static readonly HomeEntry Friends = new("FRIENDS", Small)
    {
        Screen = SCREEN_LOBBY_MAIN_SCREEN,
        Door = Pvp,
        Mode = GameMode.LOBBY,
        TopBar = TopBarLayout.Lobby,
        Open = static home => home.OnClickLobby(),
        Return = static home => home.OnClickLobby(),
    };

    public static readonly HomeEntry Esports = new("ESPORTS", Small)
    {
        Screen = SCREEN_PVP_ESPORTS_MAIN_SCREEN,
        Door = Pvp,
        Mode = GameMode.PVP_ESPORTS,
        TopBar = TopBarLayout.Lobby,
        Open = static home => home.OnClickEsports(true),
        Return = static home => home.OnClickEsports(false),
    };

    /// <summary>
    /// With neither Screen nor Template there is nothing for IsBuilt to look up, so IsShown rests
    /// on the mode having a MakeGamePlay.
    /// </summary>
    public static readonly HomeEntry Practice = new("PRACTICEMODE", Small)
    {
        Mode = GameMode.PRACTICE,
        WorksOffline = true,
        Open = static home => home.OnClickPracticeMode(),
    };

    /// <summary>
    /// Shares its mode with Tournaments and Premier; of the three only Tournaments holds a Return.
    /// </summary>
    public static readonly HomeEntry FeaturedCup = new("FEATURED", Small)
    {
        Door = Tournaments,
        Screen = SCREEN_TOURNAMENT_INTERNATIONAL_SCREEN,
        Mode = GameMode.TOURNAMENTS,
        TopBar = TopBarLayout.QMTournament,
        Open = static home => home.OnClickInternational(),
    };

    public static readonly HomeEntry Premier = new("PREMIER", Small)
    {
        Door = Tournaments,
        Screen = SCREEN_TOURNAMENT_PREMIER_SCREEN,
        Mode = GameMode.TOURNAMENTS,
        TopBar = TopBarLayout.QMTournament,
        Open = static home => home.OnClickTournamentPremier(),
    };

    /// <summary>
    /// TabOf goes through Door to Practice, which has no tab either, and ends in null. WorksOffline
    /// keeps IsCutOff false when the game is offline.
    /// </summary>
    public static readonly HomeEntry OfflineLeague = new("OFFLINE", Small)
    {
        Door = Practice,
        Screen = SCREEN_OFFLINE_TEAM_SELECTION_SCREEN,
        Mode = GameMode.OFFLINE,
        WorksOffline = true,
        Open = static home => home.LaunchOfflineModeGame(),
        Return = static home => home.LaunchOfflineModeGame(),
    };

    // Dozens of cards can be bought at any time. They are counted where they are, and only those that have come are news here.
    public static readonly HomeEntry Cards = new("CARDS", None)
    {
        Screen = SCREEN_PLAYERCARDS,
        Tab = "cards",
        Badges = [NEW_CRICKETER],
        Open = static home => home.OnClickPlayerCards(),
    };

    /// <summary>
    /// The template is named here because there is no Screen by which HomeScreens could supply it.
    /// </summary>
    public static readonly HomeEntry Presets = new("PRESETS", None)
    {
        Template = "BattingShotsPresetSelectionPopup",
        Tab = "bat-ball",
        WorksOffline = true,
        Open = static _ => SettingPopup.ShowBattingPresetsPopup(),
    };

    /// <summary>
    /// Without a Mode it needs only its template to be shown, and LeadTo can't match it.
    /// </summary>
    public static readonly HomeEntry Videos = new("VIDEOS", Small)
    {
        Door = Practice,
        Screen = SCREEN_LEAGUE_WITH_RAVLO_SCREEN,
        TopBar = TopBarLayout.QMTournament,
        Open = static home => home.OnClicLeagueWithRavlo(),
    };

    /// <summary>
    /// Reads the same required level as Career, so both unlock together. Offline it is cut off, and
    /// HomeTab then shows a tab that can't be clicked.
    /// </summary>
    public static readonly HomeEntry Field = new("FIELD", None)
    {
        Template = "PfFieldingCreationScreen",
        Tab = "field",
        UnlockLevel = static tables => tables.pGlobalDataInstance._RequiredLevelForSeriesEntry,
        Open = static home => home.OnClickCustom(),
    };

    /// <summary>
    /// HomeTab compares the clicked entry with this one, and its Screen with the one on show, to
    /// tell whether the store was visited.
    /// </summary>
    public static readonly HomeEntry Store = new("STORE", None)
    {
        Screen = SCREEN_STORE,
        Tab = "store",
        TopBar = TopBarLayout.Store,
        Badges = [SALE_TAG],
        Open = static home => home.OnClickStore(null),
    };

    public static readonly HomeEntry Daily = new("DAILY", Gift)
    {
        Template = "PfDailyRewardPopup",
        HasNews = static home => home.Daily.IsWaiting,
        Open = static home => home.OnClickDailyReward(),
    };

    /// <summary>
    /// It isn't in All, so whatever walks that list passes it by; code that wants it has to name
    /// it.
    /// </summary>
    public static readonly HomeEntry Inbox = new("INBOX", None)
    {
        Template = "PfUiInboxPopup",
        Open = static home => home.OnClickUserInbox(),
    };

    /// <summary>In the order of their tiles and tabs.</summary>
    public static readonly IReadOnlyList<HomeEntry> All =
    [
        QuickMatch, Legendary, Tournaments, Career,
        Events, LiveTournament, Pvp, Friends, Esports, Practice, FeaturedCup, Premier, OfflineLeague, Videos,
        Cards, Presets, Field, Store, Daily,
    ];

    /// <summary>Tiles that fill themselves. They take turns below those of the modes.</summary>
    public static readonly IReadOnlyList<string> Offers = ["StoreHomeScreen", "StarterPackHomeScreen", "UIStoreDiscountTile", "TournamentDiscountTile", "SurveyWall"];

    /// <summary>
    /// One shown entry is enough: TOURNAMENTS matches three, and the answer is true while any of
    /// them is shown. IsShown looks for the template again at each call, so the result isn't fixed.
    /// </summary>
    public static bool LeadTo(GameMode mode) => All.Any(entry => entry.Mode == mode && entry.IsShown);
}
