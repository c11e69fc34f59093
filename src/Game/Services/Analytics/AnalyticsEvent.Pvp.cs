/*
 * Reports matches against recorded opponents, from team choice and match making to results, score
 * calculation and interruptions, along with league tickets and menu steps. PvpName and PvpKey turn
 * the kind of match into the event name and match key, so most match reports tell normal and
 * championship play apart in the same way. Ticket reports share Tickets for the line and
 * TicketCurrency for the currency name, then send a second, separate currency event. Values are
 * positional, so a new one in the middle of a list shifts those after it.
 */
using Game.Match;
using static Game.Services.PlayerFacts;

namespace Game.Services;

/// <content>The season of matches against recorded opponents.</content>
public static partial class AnalyticsEvent
{
    public static void PvpTeamSelectEvent(string team, params string[] players) => Line("PVP_Team_Select", team).From(2, players).Send();

    /// <summary>
    /// Any kind other than NORMAL_PVP is labelled Champions_PVP here, just as PvpName gives every
    /// such kind the Champion_ prefix.
    /// </summary>
    public static void PvpMatchMakingEvent(
        string matchId, string leagueId, string opponentId, int refreshes, int ownBatting, int ownBowling, int opponentBatting, int opponentBowling,
        int legendary, int rare, int uncommon, int common, int hired, int owned, GamePVPMode kind, int gems, int coins) =>
        Line("Match_Making_team", $"{matchId}.{leagueId}", kind == GamePVPMode.NORMAL_PVP ? "PVP" : "Champions_PVP", $"{opponentId}.{refreshes}")
            .From(4, [$"{ownBatting}.{ownBowling}", $"{opponentBatting}.{opponentBowling}", $"{legendary}.{rare}", $"{uncommon}.{common}", $"{hired}.{owned}"])
            .LevelAndTier().Sink().Balances(new(Coins: coins, Gems: gems)).Send();

    public static void PvpMatchStartEvent(string matchId, string leagueId, string seriesId, string streakId, GamePVPMode kind, int gems, int coins) =>
        Line(PvpName("PVP_Match_Start", kind), PvpKey(matchId, leagueId, seriesId, streakId, kind))
            .LevelAndTier().Sink().Balances(new(Coins: coins, Gems: gems)).Send();

    /// <summary>
    /// The currency direction depends on the outcome: Source is set for any kind but NONE, and Sink
    /// only for a lost championship match, which therefore passes true to both. The empty string
    /// keeps field 7 in place so that the result stays in field 8.
    /// </summary>
    public static void PvpMatchEndEvent(
        string matchId, string leagueId, string seriesId, string streakId, string opponentId, int balls, int wicketsSaved, string lossReason,
        long runs, long points, long totalPoints, GameResult result, GamePVPMode kind, int gems, int coins) =>
        Line(PvpName("PVP_Match_End", kind), PvpKey(matchId, leagueId, seriesId, streakId, kind), opponentId, $"{balls}.{wicketsSaved}", lossReason, runs)
            .From(6, [$"{points}.{totalPoints}", "", result]).LevelAndTier()
            .Source(kind != GamePVPMode.NONE).Sink(kind == GamePVPMode.CHAMP_PVP && result == GameResult.LOST).Balances(new(Coins: coins, Gems: gems)).Send();

    /// <summary>
    /// Each booster field joins a label, the amount and the profile's own booster value. Without a
    /// profile the last part is empty, so 2 extra balls read "Extra_ball.2.".
    /// </summary>
    public static void PvpMatchEndDetailsEvent(
        string matchId, string leagueId, string seriesId, string streakId, int extraBalls, int doubleRuns, int freeHits, int halfCenturies,
        int centuries, int missed, int powerShots, int fours, int sixes, GameResult result, GamePVPMode kind, int gems, int coins) =>
        Line(PvpName("PVP_Match_End_Details", kind), PvpKey(matchId, leagueId, seriesId, streakId, kind))
            .At(2, $"Extra_ball.{extraBalls}.{Profile?.mAnimateBoosterExtraBall}")
            .At(3, $"Run_Double.{doubleRuns}.{Profile?.mAnimateBoosterDoubleRun}")
            .At(4, $"Free_hit.{freeHits}.{Profile?.mAnimateBoosterFreeHit}")
            .From(5, [$"{halfCenturies}/{centuries}", $"{missed}.{powerShots}", $"{fours}.{sixes}", result])
            .LevelAndTier().Source().Balances(new(Coins: coins, Gems: gems)).Send();

    public static void PvPWinstreakSecureEvent(int matchId, string leagueId, int gems, int coins) =>
        Line("Win_Streak_Secure", $"{matchId}.{leagueId}").LevelAndTier().Sink().Balances(new(Coins: coins, Gems: gems)).Send();

    public static void EarnedLeagueTicketEvent(int matchId, string leagueId, string ticket, string source, int quantity, int total)
    {
        Tickets("Earn_league_ticket", matchId, leagueId, ticket, source, quantity, total);
        // The earn call takes currency, quantity, source, but the spend call in
        // SpendLeagueTicketEvent takes source, currency, quantity. Source and currency are both
        // strings there, so the compiler would not catch a swap.
        FBEarnIngameCurrencyEvent(TicketCurrency(ticket), quantity, source);
    }

    public static void SpendLeagueTicketEvent(int matchId, string leagueId, string ticket, string source, int quantity, int total)
    {
        Tickets("Spend_league_ticket", matchId, leagueId, ticket, source, quantity, total);
        FBSpendIngameCurrencyEvent(source, TicketCurrency(ticket), quantity);
    }

    public static void IAPOfferFunnelEvent() => Line("IAP_Offer_Funnel", "Offer_Button_Click").LevelAndTier().Send();

    public static void PVP_Menu_NavEvent(string item) => Line("PVP_Menu_Nav", item).LevelAndTier().Send();

    /// <summary>
    /// Eleven players fill fields 2 to 12, which is why level and tier go to field 13. A twelfth
    /// player would reach that field too.
    /// </summary>
    public static void PVP_FTUE_event(string step, params string[] players) =>
        Line("PVP_FTUE", step).From(2, players).At(13, $"{Level}.{ModeFacts.Now.Tier()}").Send();

    /// <summary>
    /// Eight values fill fields 1 to 8, and the second group starts at 10, so field 9 belongs to
    /// neither list. Adding a value to the first group would push the result out of field 8.
    /// </summary>
    public static void PVP_CaculateLeaguePtsEvent(
        string matchId, string leagueId, string seriesId, string streakId, string state, float winSpread, float lossSpread, float bracket,
        int reduction, float ownRating, float opponentRating, bool isOwnZero, bool isOpponentZero, float ownPoints, float opponentPoints,
        GameResult result, GamePVPMode kind) =>
        Line("Score_Calculation", PvpKey(matchId, leagueId, seriesId, streakId, kind), state, winSpread, lossSpread, bracket, reduction, ownRating, result)
            .LevelAndTier().From(10, [opponentRating, isOwnZero, isOpponentZero, ownPoints, opponentPoints]).Send();

    /// <summary>
    /// Four values are given in order and the result is placed at 8, the field it also has in the
    /// match end reports.
    /// </summary>
    public static void PVP_Interruption_Event(
        string matchId, string leagueId, string seriesId, string streakId, string state, double seconds, int serverSeconds, GameResult result,
        GamePVPMode kind) =>
        Line("interrupt_details", PvpKey(matchId, leagueId, seriesId, streakId, kind), state, seconds, serverSeconds).At(8, result).LevelAndTier().Send();

    private static string PvpName(string name, GamePVPMode kind) => kind == GamePVPMode.NORMAL_PVP ? name : $"Champion_{name}";

    private static string PvpKey(string matchId, string leagueId, string seriesId, string streakId, GamePVPMode kind) =>
        kind == GamePVPMode.NORMAL_PVP ? $"{matchId}.{leagueId}.{seriesId}.{streakId}" : $"{matchId}.{leagueId}";

    /// <summary>
    /// Two ticket names pass through unchanged, and any other text, even an empty one, is booked as
    /// Champions_League_ticket. A new kind of ticket needs its own name in this test.
    /// </summary>
    private static string TicketCurrency(string ticket) => ticket is "League_ticket" or "Friends_ticket" ? ticket : "Champions_League_ticket";

    private static void Tickets(string name, int matchId, string leagueId, string ticket, string source, int quantity, int total)
    {
        // In a room the match key is left empty and the line carries the level without the tier.
        // Quantity and new total share a field, so 2 tickets making 9 read 2.9.
        var line = Line(name, IsInRoom ? "" : $"{matchId}.{leagueId}", ticket, source, $"{quantity}.{total}");
        (IsInRoom ? line.Level() : line.LevelAndTier()).Sink().Balances().Send();
    }
}
