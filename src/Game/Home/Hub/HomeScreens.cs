using static Game.App.Screens.UiScreenID;

namespace Game.Home;

/// <summary>The screens that lie in the home screen.</summary>
public static class HomeScreens
{
    /// <summary>The templates of the screens that lie in the home screen.</summary>
    public static readonly IReadOnlyDictionary<int, string> Templates = new Dictionary<int, string>
    {
        [SCREEN_QUICKMATCH_TEAMSELECTION_SCREEN] = "QuickMatch/TeamSelection",
        [SCREEN_QUICKMATCH_RESUME] = "QuickMatch/Resume",
        [SCREEN_QMT_PLAYING_XI_MANAGEMENT] = "QuickMatch/OwnEleven",
        [SCREEN_QMT_OPPONENT_PLAYING_XI_MANAGEMENT] = "QuickMatch/OpponentEleven",

        [SCREEN_STORE] = "UiStore",
        [SCREEN_PLAYERCARDS] = "UiPlayerCards",

        [SCREEN_EVENTS] = "UiEvents",
        [SCREEN_EVENT_MODE_MAIN_SCREEN] = "UiEventMainScreen",
        [SCREEN_EVENTCRICKETER_SELECTION] = "UiEventCricketerSelection",
        [SCREEN_EVENT_LEADERBOARD] = "UiEventLeaderBoard",

        [SCREEN_LIVE_TOURNAMENT_HOME_SCREEN] = "UILiveTournamentHomeScreen",
        [SCREEN_LIVE_TOURNAMENT_EVENT_DETAIL_SCREEN] = "UiLiveTeamSelectionScreen",
        [SCREEN_LIVE_TOURNAMENT_GLOBAL_LEADERBOARD] = "UiLiveGlobalTournamentLeaderboard",
        [SCREEN_LIVE_TOURNAMENT_TEAM_LEADERBOARD] = "UiLiveTournamentTeamLeaderboard",

        [SCREEN_PVP_MODE_MAIN_SCREEN] = "UiPvpMainScreen",
        [SCREEN_PVP_LOBBY_MODE_LANDING_SCREEN] = "UiPvpLobbyLandingScreen",
        [SCREEN_PVP_MODE_SEASON_TILE] = "UiSeason",
        [SCREEN_PVP] = "UiPvp",
        [SCREEN_PVP_LOBBY] = "UiPvpLobbyScreen",
        [SCREEN_CHAMP_PVP_LOBBY] = "UiChampPvpLobby",
        [SCREEN_PVP_MATCH_MAKING] = "UiPvpMatchMaking",
        [SCREEN_PVP_MODE_TEAM_SELECTION] = "UIPvpModeTeamSelection",
        [SCREEN_PVP_MODE_CRICKETER_SELECTION] = "UiPvpCricketerSelection",

        [SCREEN_LOBBY_MAIN_SCREEN] = "UiLobbyMainScreen",
        [SCREEN_LOBBY_MODE_TEAM_SELECT] = "UiLobbyTeamSelection",
        [SCREEN_LOBBY_MODE_CRICKETER_SELECTION] = "UiLobbyCricketerSelection",
        [SCREEN_LOBBY_MODE_VS_SCREEN] = "UiLobbyVsScreen",

        [SCREEN_PVP_ESPORTS_MAIN_SCREEN] = "UiPvpEsportsMainScreen",
        [SCREEN_PVP_ESPORTS_TEAM_SELECT] = "UiPvpEsportsTeamSelection",
        [SCREEN_PVP_ESPORTS_MODE_CRICKETER_SELECTION] = "UiPvpEsportsCricketerSelection",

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

    /// <summary>Until then nothing leads there.</summary>
    public static bool IsBuilt(int screen) => Templates.TryGetValue(screen, out var template) && World.Current.Ui.Templates.Find(template) != null;
}
