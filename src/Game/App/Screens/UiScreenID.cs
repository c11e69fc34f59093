/*
 * Gives screens the numbers by which they are asked for, as compile-time constants, and lists
 * those on which a real-time room may stay open. A screen answers with its number from
 * UiScreen.Id, Created copies that into mID, and a root's ShowChildScreen takes the number as its
 * argument. UiScreen.Id is 0 by default and no constant here is 0, so a screen without a number of
 * its own can't be mistaken for one of these. Each value occurs once, and a new one must keep it
 * so, since nothing here checks for duplicates.
 */
namespace Game.App.Screens;

/// <summary>Numbers by which a mode's root finds its screens. Their hexadecimal digits count them: 9 is followed by 0x10.</summary>
public static class UiScreenID
{
    /// <summary>
    /// Being const, the value is copied into whatever is compiled against it. After a number
    /// changes, every assembly that uses it has to be built again, or the two sides ask for
    /// different screens.
    /// </summary>
    public const int SCREEN_HOME = 0x01;
    public const int SCREEN_LEGEND = 0x02;
    public const int SCREEN_QUICK = 0x03;
    public const int SCREEN_WORLD_SERIES = 0x04;
    public const int SCREEN_STORE = 0x05;
    public const int SCREEN_EVENTS = 0x06;
    public const int SCREEN_EVENTCRICKETER_SELECTION = 0x07;
    public const int SCREEN_EVENT_LEADERBOARD = 0x08;
    public const int SCREEN_PLAYERCARDS = 0x09;
    /// <summary>
    /// The step from 0x09 to 0x10 is seven in plain numbers, from 9 to 16. The values 10 to 15
    /// belong to no screen, so a loop that adds one, or an array indexed by these numbers, meets
    /// holes.
    /// </summary>
    public const int SCREEN_LEGEND_PREMATCH = 0x10;
    public const int SCREEN_LEGEND_HUD = 0x11;
    public const int SCREEN_LEGEND_WIN = 0x12;
    public const int SCREEN_LEGEND_LOSE = 0x13;
    public const int SCREEN_LEGEND_GAME = 0x14;
    public const int SCREEN_EVENT_HUD = 0x15;
    public const int SCREEN_EVENT_WIN = 0x16;
    public const int SCREEN_EVENT_LOSE = 0x17;
    public const int SCREEN_EVENT_DRAW = 0x18;
    public const int SCREEN_EVENT_GAME = 0x19;
    /// <summary>
    /// Decimal 32, though it is the twentieth constant. A log or debugger that prints mID in
    /// decimal has to be converted to hexadecimal before it is looked up here.
    /// </summary>
    public const int SCREEN_OFFLINE_GAME = 0x20;
    public const int SCREEN_OFFLINE_HUD = 0x21;
    public const int SCREEN_OFFLINE_SCORE_BOARD = 0x22;
    public const int SCREEN_OFFLINE_BATSMAN_SELECTION = 0x23;
    public const int SCREEN_OFFLINE_TEAM_SELECTION_SCREEN = 0x24;
    public const int SCREEN_OFFLINE_FIXTURE = 0x25;
    public const int SCREEN_OFFLINE_TARGET_SCREEN = 0x26;
    public const int SCREEN_OFFLINE_CONGRATULATION_SCREEN = 0x27;
    /// <summary>
    /// The SEASON_MODE numbers don't form one range: they run from here to 0x34 and go on from
    /// 0x64. A test for the mode by lowest and highest number would also catch the practice, PVP
    /// and lobby screens between them.
    /// </summary>
    public const int SCREEN_SEASON_MODE_GAME = 0x28;
    public const int SCREEN_SEASON_MODE_HUD = 0x29;
    public const int SCREEN_SEASON_MODE_SCORE_BOARD = 0x30;
    public const int SCREEN_SEASON_MODE_BATSMAN_SELECTION = 0x31;
    public const int SCREEN_SEASON_MODE_TEAM_SELECTION_SCREEN = 0x32;
    public const int SCREEN_SEASON_MODE_FIXTURE = 0x33;
    public const int SCREEN_SEASON_MODE_TARGET_SCREEN = 0x34;
    public const int SCREEN_PRACTICE_GAME = 0x35;
    public const int SCREEN_PRACTICE_HUD = 0x36;
    public const int SCREEN_PRACTICE_CONFIGURE = 0x37;
    public const int SCREEN_PRACTICE_OVER = 0x38;
    public const int SCREEN_INBOX = 0x39;
    public const int SCREEN_PVP = 0x40;
    /// <summary>
    /// Not in PVP_SCREEN_IDS, as is the HUD below. The list and not the prefix of the name decides
    /// whether a room may stay open, so a search by name gives another answer.
    /// </summary>
    public const int SCREEN_PVP_MODE_GAME = 0x41;
    public const int SCREEN_PVP_MODE_HUD = 0x42;
    public const int SCREEN_PVP_MODE_BATSMAN_SELECTION = 0x43;
    public const int SCREEN_PVP_MODE_SCORE_BOARD = 0x44;
    public const int SCREEN_PVP_MODE_FIXTURE = 0x45;
    public const int SCREEN_PVP_MODE_TARGET_SCREEN = 0x46;
    public const int SCREEN_PVP_MODE_SEASON_TILE = 0x47;
    /// <summary>
    /// The first entry of PVP_SCREEN_IDS. That list names its members one by one, so a new screen
    /// on which a room may stay open has to be added there too.
    /// </summary>
    public const int SCREEN_PVP_MODE_TEAM_SELECTION = 0x48;
    public const int SCREEN_PVP_MODE_CRICKETER_SELECTION = 0x49;
    public const int SCREEN_PVP_MATCH_MAKING = 0x50;
    public const int SCREEN_PVP_MODE_MAIN_SCREEN = 0x51;
    public const int SCREEN_PVP_LOBBY = 0x52;
    /// <summary>
    /// Left out of PVP_SCREEN_IDS, while SCREEN_PVP_LOBBY just above is in it: a lookup of 0x52
    /// finds an entry, one of 0x53 doesn't.
    /// </summary>
    public const int SCREEN_CHAMP_PVP_LOBBY = 0x53;
    public const int SCREEN_PVP_RESULT = 0x54;
    public const int SCREEN_PVP_RESULT_WINSTREAK = 0x55;
    /// <summary>
    /// In the list, unlike the HUD, score board, result and game of the lobby that follow it. Of
    /// the names with LOBBY_MODE only the cricketer selection, the VS screen and the team selection
    /// are listed.
    /// </summary>
    public const int SCREEN_LOBBY_MAIN_SCREEN = 0x56;
    public const int SCREEN_LOBBY_MODE_HUD = 0x57;
    public const int SCREEN_LOBBY_MODE_SCORE_BOARD = 0x58;
    public const int SCREEN_LOBBY_RESULT = 0x59;
    public const int SCREEN_LOBBY_MODE_GAME = 0x60;
    public const int SCREEN_LOBBY_MODE_CRICKETER_SELECTION = 0x61;
    public const int SCREEN_LOBBY_MODE_VS_SCREEN = 0x62;
    public const int SCREEN_LOBBY_MODE_TEAM_SELECT = 0x63;
    /// <summary>
    /// Takes up the SEASON_MODE numbers again after 0x34. Numbers follow the order of this table,
    /// not the mode, so a screen added to a mode gets the next free number at the end.
    /// </summary>
    public const int SCREEN_SEASON_MODE_MAIN_SCREEN = 0x64;
    public const int SCREEN_SEASON_MODE_ALL_SEASON = 0x65;
    public const int SCREEN_BOWLING_UI_CONTROLLER = 0x66;
    public const int SCREEN_SEASON_MODE_BOWLING_SELECTION = 0x67;
    public const int SCREEN_SEASON_MODE_INNING_COMPLETE = 0x68;
    public const int SCREEN_SEASON_MODE_MATCH_ACTION_SELECTION = 0x69;
    public const int SCREEN_SEASON_MODE_WAGON_WHEEL = 0x70;
    public const int SCREEN_SEASON_MODE_CRICKETER_INFO = 0x71;
    public const int SCREEN_SEASON_MODE_TOSS_SELECTION = 0x72;
    public const int SCREEN_SEASON_MODE_PARTNERSHIP = 0x73;
    public const int SCREEN_SEASON_MODE_BOWLING_SCORE_CARD = 0x74;
    public const int SCREEN_SEASON_MODE_SERIES_TEAM_SELECTION_SCREEN = 0x75;
    public const int SCREEN_SEASON_MODE_BATTING_SCORE_CARD = 0x76;
    public const int SCREEN_SEASON_MODE_MANHATTAN_SCREEN = 0x77;
    public const int SCREEN_SEASON_MODE_WAGON_WHEEL_SELECTION = 0x78;
    public const int SCREEN_QUICKMATCH_RESUME = 0x79;
    public const int SCREEN_TOURNAMENT_MAIN_SCREEN = 0x80;
    public const int SCREEN_TOURNAMENT_INTERNATIONAL_SCREEN = 0x81;
    public const int SCREEN_TOURNAMENT_DOMESTIC_SCREEN = 0x82;
    public const int SCREEN_TOURNAMENT_TEAMSELECTION_SCREEN = 0x83;
    public const int SCREEN_TOURNAMENT_MAINMENU_SCREEN = 0x84;
    public const int SCREEN_TOURNAMENT_FIXTURE_SCREEN = 0x85;
    public const int SCREEN_TOURNAMENT_STANDING_SCREEN = 0x86;
    public const int SCREEN_TOURNAMENT_RESUME_SCREEN = 0x87;
    public const int SCREEN_TOURNAMENT_RTWC_SCREEN = 0x88;
    public const int SCREEN_TOURNAMENT_RTPL_SCREEN = 0x89;
    public const int SCREEN_QMT_PLAYING_XI_MANAGEMENT = 0x90;
    public const int SCREEN_QUICKMATCH_TEAMSELECTION_SCREEN = 0x91;
    public const int SCREEN_QMT_WELCOME_SCREEN = 0x92;
    public const int SCREEN_QMT_MATCH_WIN = 0x93;
    public const int SCREEN_QMT_MATCH_LOSE = 0x94;
    public const int SCREEN_TOURNAMENT_JOURNEY_SCREEN = 0x95;
    public const int SCREEN_QMT_MODE_GAME = 0x96;
    public const int SCREEN_QMT_MODE_CRICKETER_INFO = 0x97;
    public const int SCREEN_QMT_MODE_HUD = 0x98;
    public const int SCREEN_QMT_MODE_BATSMAN_SELECTION = 0x99;
    /// <summary>
    /// After 0x99 the count gets a third digit, which is a jump from 153 to 256. These numbers
    /// therefore no longer fit in a byte: cast to one, 0x101 would become 0x01, the number of
    /// SCREEN_HOME.
    /// </summary>
    public const int SCREEN_QMT_MODE_BOWLING_SELECTION = 0x100;
    public const int SCREEN_QMT_MODE_SCORE_BOARD = 0x101;
    public const int SCREEN_QMT_MODE_MATCH_ACTION_SELECTION = 0x102;
    public const int SCREEN_QMT_MODE_WAGON_WHEEL = 0x103;
    public const int SCREEN_QMT_MODE_WAGON_WHEEL_SELECTION = 0x104;
    public const int SCREEN_QMT_MODE_TOSS_SELECTION = 0x105;
    public const int SCREEN_QMT_MODE_PARTNERSHIP = 0x106;
    public const int SCREEN_QMT_MODE_BOWLING_SCORE_CARD = 0x107;
    public const int SCREEN_QMT_MODE_BATTING_SCORE_CARD = 0x108;
    public const int SCREEN_QMT_MODE_MANHATTAN_SCREEN = 0x109;
    /// <summary>
    /// Follows 0x109, so the rule of decimal digits holds in the last two places here as well: 265
    /// is followed by 272.
    /// </summary>
    public const int SCREEN_QMT_MODE_INNING_COMPLETE = 0x110;
    public const int SCREEN_PVP_LOBBY_MODE_LANDING_SCREEN = 0x111;
    public const int SCREEN_QMT_OPPONENT_PLAYING_XI_MANAGEMENT = 0x112;
    public const int SCREEN_EVENT_MODE_MAIN_SCREEN = 0x113;
    public const int SCREEN_TOURNAMENT_PREMIER_SCREEN = 0x114;
    public const int SCREEN_LEAGUE_WITH_RAVLO_SCREEN = 0x115;
    /// <summary>
    /// This and the next three are all in PVP_SCREEN_IDS, the only listed numbers above 0x99.
    /// </summary>
    public const int SCREEN_PVP_ESPORTS_MAIN_SCREEN = 0x116;
    public const int SCREEN_PVP_ESPORTS_TEAM_SELECT = 0x117;
    public const int SCREEN_PVP_ESPORTS_MODE_CRICKETER_SELECTION = 0x118;
    public const int SCREEN_PVP_ESPORTS_MODE_LB = 0x119;
    public const int SCREEN_LIVE_TOURNAMENT_HOME_SCREEN = 0x120;
    public const int SCREEN_LIVE_TOURNAMENT_EVENT_DETAIL_SCREEN = 0x121;
    public const int SCREEN_LIVE_TOURNAMENT_MATCH_WIN = 0x122;
    public const int SCREEN_LIVE_TOURNAMENT_MATCH_LOSE = 0x123;
    public const int SCREEN_LIVE_TOURNAMENT_GLOBAL_LEADERBOARD = 0x124;
    /// <summary>
    /// The highest number in use, decimal 293. By the same way of counting 0x126 comes next, and
    /// after 0x129 comes 0x130.
    /// </summary>
    public const int SCREEN_LIVE_TOURNAMENT_TEAM_LEADERBOARD = 0x125;

    /// <summary>The screens on which a real-time room may stay open.</summary>
    public static readonly IReadOnlyList<int> PVP_SCREEN_IDS =
    [
        SCREEN_PVP_MODE_TEAM_SELECTION,
        SCREEN_PVP_MODE_CRICKETER_SELECTION,
        SCREEN_PVP_MATCH_MAKING,
        SCREEN_PVP_MODE_MAIN_SCREEN,
        SCREEN_PVP_LOBBY,
        SCREEN_LOBBY_MAIN_SCREEN,
        SCREEN_LOBBY_MODE_CRICKETER_SELECTION,
        SCREEN_LOBBY_MODE_TEAM_SELECT,
        SCREEN_LOBBY_MODE_VS_SCREEN,
        SCREEN_PVP_ESPORTS_MAIN_SCREEN,
        SCREEN_PVP_ESPORTS_TEAM_SELECT,
        SCREEN_PVP_ESPORTS_MODE_CRICKETER_SELECTION,
        SCREEN_PVP_ESPORTS_MODE_LB,
    ];
}
