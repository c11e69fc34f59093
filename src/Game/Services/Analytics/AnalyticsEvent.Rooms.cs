/*
 * Builds the analytics lines for matches in a room, for social points and for e-sports. An event
 * method gives Line its name and the values from position 1 on, may add a row from a later
 * position, then sets level, currency flow and balances as needed; nothing is logged until Send.
 * Positions 1 to 8 are left for the event's own values, since Level writes 9, Source or Sink 10
 * and Balances 11 to 16. Where one position carries several values, they are joined into one text,
 * mostly by dots.
 */
using Game.Match;

namespace Game.Services;

/// <content>Matches between two who are there at once: friends in a room, and e-sports.</content>
public static partial class AnalyticsEvent
{
    /// <summary>
    /// Without a profile this is false, because Mode is then NONE.
    /// </summary>
    private static bool IsInRoom => PlayerFacts.Mode is GameMode.LOBBY or GameMode.PVP_ESPORTS;

    public static void FPVPMainMenuEvent(string button) => Line("FPVP_Main_Menu", button).Send();

    /// <summary>
    /// Eleven names make five pairs and a single one, which fill positions 3 to 8 exactly. A
    /// thirteenth name would reach position 9, where Level, called later, writes over it.
    /// </summary>
    public static void FPvpTeamSelectEvent(string teamType, string team, int hireCost, params string[] players) =>
        Line("FPVP_Team_Select", teamType, $"{team}.{hireCost}").From(3, InPairs(players)).Level().Sink().Balances().Send();

    /// <summary>
    /// The five joined texts take positions 4 to 8. Coins and gems go in as the amounts of this
    /// event: 50 coins with a balance of 900 give "50.900" in position 14, while the balances not
    /// named here start with "0.".
    /// </summary>
    public static void FPvpMatchMakingEvent(
        string role, string team, int opponentId, int ownBatting, int ownBowling, int opponentBatting, int opponentBowling, int legendary, int rare,
        int uncommon, int common, int hired, int owned, int gems, int coins) =>
        Line("FMatch_Making_team", role, team, opponentId)
            .From(4, [$"{ownBatting}.{ownBowling}", $"{opponentBatting}.{opponentBowling}", $"{legendary}.{rare}", $"{uncommon}.{common}", $"{hired}.{owned}"])
            .Level().Sink().Balances(new(Coins: coins, Gems: gems)).Send();

    public static void FPvpMatchStartEvent(string matchId, string role) =>
        Line("FPVP_Match_Start", $"{matchId}.{role}").Level().Sink().Balances().Send();

    /// <summary>
    /// The empty text takes position 1, so that the reason lands in 2.
    /// </summary>
    public static void FPvpCancelBtnPressEvent(string reason) => Line("Cancel_Button_pressed", "", reason).Level().Send();

    public static void FPvpMatchMakingLostEvent(bool isCutOff, bool hasOpponentLeft) =>
        Line("FMatch_Making_lost", "", YesNo(isCutOff), YesNo(hasOpponentLeft)).Level().Send();

    /// <summary>
    /// The button's name decides its place: "Score_Clicked" goes to position 5, "Continue_Clicked"
    /// to 6, and any other text leaves both empty. Position 7 stays empty, and the result stands in
    /// 8.
    /// </summary>
    public static void FPvpMatchEndEvent(
        string matchId, string role, int balls, int wickets, string lossReason, int runs, string button, GameResult result) =>
        Line("FPVP_Match_End", $"{matchId}.{role}", $"{balls}.{wickets}", lossReason, runs)
            .From(5, [button == "Score_Clicked" ? button : "", button == "Continue_Clicked" ? button : "", "", result]).Level().Balances().Send();

    /// <summary>
    /// Half-centuries and centuries are joined by a slash and the other counts by dots: 2 and 1
    /// give "2/1" in position 5.
    /// </summary>
    public static void FPvpMatchEndDetailsEvent(
        string matchId, string role, int extraBall, int extraBalls, int doubleRun, int doubleRuns, int freeHit, int freeHits, int halfCenturies,
        int centuries, int missed, int powerShots, int fours, int sixes, GameResult result) =>
        Line("FPVP_Match_End_Details", $"{matchId}.{role}", $"{extraBall}.{extraBalls}", $"{doubleRun}.{doubleRuns}", $"{freeHit}.{freeHits}")
            .From(5, [$"{halfCenturies}/{centuries}", $"{missed}.{powerShots}", $"{fours}.{sixes}", result]).Level().Balances().Send();

    public static void SocialClaimPopupEvent(string challenge, int number, bool isClaimed, int points, int totalPoints) =>
        Line("Social_Claim_Popup", $"{challenge}.{number}", YesNo(isClaimed), points, totalPoints).Level().Source().Balances().Send();

    public static void SocialPurchaseEvent(string item, int points, int totalPoints) =>
        Line("Social_purchase", item, "", points, totalPoints).Level().Source().Balances().Send();

    public static void SocialPurchaseRefreshedEvent(int refresh, int gems, int coins) =>
        Line("Social_Purchase_Refresh", refresh).Level().Sink().Balances(new(Coins: coins, Gems: gems)).Send();

    public static void ESportsEnterEvent(bool isRegistered) => Line("E_Sport_Enter", Registered(isRegistered)).Level().Balances().Send();

    public static void ESportsClickRegisterEvent(string screen) => Line("Click_Register", screen).Level().Balances().Send();

    /// <summary>
    /// The mask is a fixed text, so position 2 is taken but tells nothing.
    /// </summary>
    public static void TournamentRegistrationEvent(string user) => Line("Tournament_Registration", user, Masked).Level().Balances().Send();

    public static void UserVerificationEvent(string user) => Line("User_Verfication", user, Masked).Level().Balances().Send();

    public static void ResendOTPEvent(string requests) => Line("Resend_OTP", requests).Level().Balances().Send();

    public static void ESportsLederboardHomescreenEvent(string user, bool isRegistered) =>
        Line("Lederboard_Homescreen", user, Registered(isRegistered)).Level().Balances().Send();

    public static void EsportsClickPlayEvent(int energy) => Line("Click_Play", energy).Level().Balances().Send();

    /// <summary>
    /// The order of the players decides who shares a position: the first two stand together in 3,
    /// the next two in 4.
    /// </summary>
    public static void ESportTeamSelectEvent(bool isRegistered, string team, params string[] players) =>
        Line("E_Sport_Team_Select", team, Registered(isRegistered)).From(3, InPairs(players)).Level().Balances().Send();

    public static void ESportMatchStartEvent(string role, string ownTeam, string opponent, bool isBot) =>
        Line("E_Sport_Match_Start", role, ownTeam, opponent, isBot ? "Bot" : "Real_Player").Level().Balances().Send();

    /// <summary>
    /// The row from position 5 ends with the level in 8, so Level() isn't called here and 9 stays
    /// empty. Counts stand before their points: 3 fours and 12 points give "3.12".
    /// </summary>
    public static void ESportMatchEndEvent(
        int balls, int wickets, int wicketPoints, int runs, int runPoints, int missed, int powerShots, string lossReason, int winPoints, int fours,
        int fourPoints, int sixes, int sixPoints, string status) =>
        Line("E_Sport_Match_End", $"{balls}.{wickets}.{wicketPoints}", $"{runs}.{runPoints}", $"{missed}.{powerShots}", $"{lossReason}.{winPoints}")
            .From(5, [$"{fours}.{fourPoints}", $"{sixes}.{sixPoints}", status, PlayerFacts.Level]).Balances().Send();

    public static void ESportScoreCardClickEvent() => Line("Score_Card").Level().Balances().Send();

    private static string Registered(bool isRegistered) => isRegistered ? "Register" : "Non_Register";
}
