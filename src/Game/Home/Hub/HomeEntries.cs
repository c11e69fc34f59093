using Game.Match;
using static Game.App.Screens.UiBadgeManager.BADGE_TYPE;
using static Game.App.Screens.UiScreenID;
using static Game.Home.HomeEntry.Size;

namespace Game.Home;

/// <summary>All that the home screen leads to.</summary>
public static class HomeEntries
{
    /// <summary>The templates of the screens that lie in the home screen.</summary>
    public static readonly IReadOnlyDictionary<int, string> Screens = new Dictionary<int, string>
    {
        [SCREEN_QUICKMATCH_TEAMSELECTION_SCREEN] = "QuickMatch/TeamSelection",
        [SCREEN_QUICKMATCH_RESUME] = "QuickMatch/Resume",
        [SCREEN_QMT_PLAYING_XI_MANAGEMENT] = "QuickMatch/OwnEleven",
        [SCREEN_QMT_OPPONENT_PLAYING_XI_MANAGEMENT] = "QuickMatch/OpponentEleven",

        [SCREEN_STORE] = "UiStore",
        [SCREEN_PLAYERCARDS] = "UiPlayerCards",

        [SCREEN_EVENTS] = "UiEvents",

        [SCREEN_LEGEND] = "UiLegendaryTimeline",

        [SCREEN_SEASON_MODE_MAIN_SCREEN] = "UiSeasonMainScreen",
        [SCREEN_SEASON_MODE_ALL_SEASON] = "UiSeasonAllSeasonList",
        [SCREEN_SEASON_MODE_SERIES_TEAM_SELECTION_SCREEN] = "Career/SeriesTeam",
        [SCREEN_SEASON_MODE_TEAM_SELECTION_SCREEN] = "Career/LiveSeasonTeams",

        [SCREEN_SEASON_MODE_FIXTURE] = "UISeasonModeFixture",

        [SCREEN_TOURNAMENT_MAIN_SCREEN] = "Tournaments/Hub",
        [SCREEN_TOURNAMENT_INTERNATIONAL_SCREEN] = "Tournaments/InternationalList",
        [SCREEN_TOURNAMENT_DOMESTIC_SCREEN] = "Tournaments/DomesticList",
        [SCREEN_TOURNAMENT_JOURNEY_SCREEN] = "Tournaments/Journeys",
        [SCREEN_TOURNAMENT_RTWC_SCREEN] = "Tournaments/WorldJourneyList",
        [SCREEN_TOURNAMENT_RTPL_SCREEN] = "Tournaments/PremierJourneyList",
        [SCREEN_TOURNAMENT_TEAMSELECTION_SCREEN] = "Tournaments/CupEntry",
        [SCREEN_TOURNAMENT_RESUME_SCREEN] = "Tournaments/CupResume",
        [SCREEN_TOURNAMENT_MAINMENU_SCREEN] = "Tournaments/CupMenu",
        [SCREEN_TOURNAMENT_PREMIER_SCREEN] = "Tournaments/PremierList",

        [SCREEN_OFFLINE_TEAM_SELECTION_SCREEN] = "League/LeagueTeams",
        [SCREEN_OFFLINE_FIXTURE] = "League/LeagueFixtures",
        [SCREEN_OFFLINE_TARGET_SCREEN] = "League/LeagueTarget",
        [SCREEN_LEAGUE_WITH_RAVLO_SCREEN] = "Tournaments/StarVideos",

        [SCREEN_SEASON_MODE_TARGET_SCREEN] = "Career/SeasonTarget",
    };

    public static readonly HomeEntry QuickMatch = new("QM", Hero)
    {
        Screen = SCREEN_QUICKMATCH_TEAMSELECTION_SCREEN,
        Mode = GameMode.QUICK_MATCH,
        TopBar = TopBarLayout.QMTournament,
        Open = static home => home.OnClickQuickMatch(),
    };

    public static readonly HomeEntry Legendary = new("LEGEND", Tall)
    {
        Screen = SCREEN_LEGEND,
        Tab = "star",
        Mode = GameMode.LEGEND,
        TopBar = TopBarLayout.Legendary,
        Open = static home => home.OnClickLegendary(),
    };

    public static readonly HomeEntry Tournaments = new("TOURNAMENT", Tall)
    {
        Screen = SCREEN_TOURNAMENT_MAIN_SCREEN,
        Tab = "trophy",
        Mode = GameMode.TOURNAMENTS,
        TopBar = TopBarLayout.QMTournament,
        Emblem = "pictures/trophies/cup_gold",
        Open = static home => home.OnClickTournament(),
    };

    public static readonly HomeEntry Career = new("SERIES", Tall)
    {
        Screen = SCREEN_SEASON_MODE_MAIN_SCREEN,
        Tab = "chart",
        Mode = GameMode.SEASON,
        TopBar = TopBarLayout.Playoff,
        UnlockLevel = static global => global._RequiredLevelForSeriesEntry,
        Open = static home => home.OnClickSeason(false),
    };

    public static readonly HomeEntry Practice = new("PRACTICEMODE", Small)
    {
        Mode = GameMode.PRACTICE,
        WorksOffline = true,
        Open = static home => home.OnClickPracticeMode(),
    };

    public static readonly HomeEntry FeaturedCup = new("FEATURED", Small)
    {
        Screen = SCREEN_TOURNAMENT_INTERNATIONAL_SCREEN,
        Mode = GameMode.TOURNAMENTS,
        TopBar = TopBarLayout.QMTournament,
        Open = static home => home.OnClickInternational(),
    };

    public static readonly HomeEntry Premier = new("PREMIER", Small)
    {
        Screen = SCREEN_TOURNAMENT_PREMIER_SCREEN,
        TopBar = TopBarLayout.QMTournament,
        Open = static home => home.OnClickTournamentPremier(),
    };

    public static readonly HomeEntry OfflineLeague = new("OFFLINE", Small)
    {
        Screen = SCREEN_OFFLINE_TEAM_SELECTION_SCREEN,
        Mode = GameMode.OFFLINE,
        WorksOffline = true,
        Open = static home => home.LaunchOfflineModeGame(),
    };

    // Dozens of cards are on sale at any time: each says so itself, and only those that have come are news here.
    public static readonly HomeEntry Cards = new("CARDS", None)
    {
        Screen = SCREEN_PLAYERCARDS,
        Tab = "cards",
        Badges = [NEW_CRICKETER],
        Open = static home => home.OnClickPlayerCards(),
    };

    public static readonly HomeEntry Presets = new("PRESETS", None)
    {
        Template = "BattingShotsPresetSelectionPopup",
        Tab = "bat-ball",
        WorksOffline = true,
        Open = static _ => SettingPopup.ShowBattingPresetsPopup(),
    };

    public static readonly HomeEntry Videos = new("VIDEOS", Small)
    {
        Screen = SCREEN_LEAGUE_WITH_RAVLO_SCREEN,
        TopBar = TopBarLayout.QMTournament,
        Open = static home => home.OnClicLeagueWithRavlo(),
    };

    public static readonly HomeEntry Field = new("FIELD", None)
    {
        Template = "PfFieldingCreationScreen",
        Tab = "field",
        UnlockLevel = static global => global._RequiredLevelForSeriesEntry,
        Open = static home => home.OnClickCustom(),
    };

    public static readonly HomeEntry Store = new("STORE", Small)
    {
        Screen = SCREEN_STORE,
        Tab = "store",
        TopBar = TopBarLayout.Store,
        Badges = [SALE_TAG],
        Open = static home => home.OnClickStore(null),
    };

    public static readonly HomeEntry Daily = new("DAILY", Small)
    {
        Template = "PfDailyRewardPopup",
        HasNews = static home => home.Daily.IsWaiting,
        Open = static home => home.OnClickDailyReward(),
    };

    public static readonly HomeEntry Events = new("EVENTS", None)
    {
        Screen = SCREEN_EVENTS,
        Open = static home => home.OnClickEvents(),
    };

    public static readonly HomeEntry Inbox = new("INBOX", None)
    {
        Template = "PfUiInboxPopup",
        Open = static home => home.OnClickUserInbox(),
    };

    /// <summary>In the order of their tiles and tabs.</summary>
    public static readonly IReadOnlyList<HomeEntry> All =
        [QuickMatch, Legendary, Tournaments, Career, Practice, FeaturedCup, Premier, OfflineLeague, Videos, Cards, Presets, Field, Daily, Store];

    /// <summary>Tiles that fill themselves, beside those of the modes.</summary>
    public static readonly IReadOnlyList<string> Offers = ["StarterPackHomeScreen", "UIStoreDiscountTile", "TournamentDiscountTile", "StoreHomeScreen", "SurveyWall"];

    public static bool LeadTo(GameMode mode) => All.Any(entry => entry.Mode == mode && entry.IsShown);
}
