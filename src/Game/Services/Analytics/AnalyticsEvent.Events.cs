/*
 * Reports the course of a timed event: entry, login, match start and end, milestones and
 * leaderboard rewards. Each method turns its arguments into the positional fields of one line,
 * chains on whatever level, currency direction and balances that report carries, and ends with
 * Send. The order of the arguments is therefore part of the reported format. The methods share no
 * state here and do not call one another, so the caller reports each step as it happens.
 */
namespace Game.Services;

/// <content>Timed events with their leaderboards and milestones.</content>
public static partial class AnalyticsEvent
{
    public static void FTUEEventMode(string tutorial) => Line("FTUE_LIVE_EVENT", tutorial).Send();

    /// <summary>
    /// Takes gems before coins but hands the amounts on with coins before gems. All are ints, so a
    /// swap would compile and mix up the two currencies.
    /// </summary>
    public static void EventModeLBReward(
        string eventId, string kind, string reward, string quantity, string rank, string level, int xp, int rp, int eventTickets, int gems, int coins) =>
        Line("LE_Leaderboad_Reward", eventId, kind, reward, quantity, rank)
            .Standing(level).Source().Balances(new(xp, rp, eventTickets, coins, gems)).Send();

    public static void EventModeMatchEnter(string eventId, string user, string level, int gems, int coins, int eventTickets) =>
        Line("LE_Enter", eventId, user, "Enter_Successful")
            .Standing(level).Sink().Balances(new(EventTickets: eventTickets, Coins: coins, Gems: gems)).Send();

    public static void EventModeContinueButtonEvent(string screen, string reason) => Line("Continue_WhenTeamIsNotReady", screen, reason).Send();

    public static void EventModeLogin(string user) => Line("LE_Login", user).Level().Balances().Send();

    public static void EventModeMatchStart(
        string eventId, string opponentId, string ownStrength, string opponentStrength, string bestCards, string otherCards, string streak,
        string target, string level, bool hasWatchedAd) =>
        Line("LE_Match_Start", eventId, opponentId, ownStrength, opponentStrength, bestCards, otherCards, streak, target)
            .Standing(level).Source(hasWatchedAd).Balances().Send();

    public static void EventModeMatchEnd(
        string eventId, string opponentId, string ballsAndWickets, string lossReason, string rankAndRuns, string streaks, string trophies,
        string result, string level, int xp, int rp, int eventTickets, int gems, int coins) =>
        Line("LE_Match_End", eventId, opponentId, ballsAndWickets, lossReason, rankAndRuns, streaks, trophies, result)
            .Standing(level).Source().Balances(new(xp, rp, eventTickets, coins, gems)).Send();

    /// <summary>
    /// Joins related counts with a dot, so 30 balls and 2 wickets become 30.2, which is two counts
    /// and not a decimal. The empty string holds field 7 so that result lands in field 8, as it
    /// does in LE_Match_End.
    /// </summary>
    public static void EventModeMatchEndDetailEvent(
        string eventId, int target, int runs, int balls, int wickets, int missed, int powerShots, int fours, int sixes, string result, int xp, int rp,
        int eventTickets, int coins, int gems) =>
        Line("LE_Match_End_Details", eventId, target, runs, $"{balls}.{wickets}", $"{missed}.{powerShots}", $"{fours}.{sixes}", "", result)
            .Level().Balances(new(xp, rp, eventTickets, coins, gems)).Send();

    /// <summary>
    /// Fields 3 and 4 get no value, since the packed text goes straight to field 5: 120 points with
    /// a booster at milestone 3 gives 120.True.3.
    /// </summary>
    public static void EventMilestoneAchieved(string eventId, int achieved, int points, bool hasBooster, int milestone) =>
        Line("LE_Milestone_Achieved", eventId, achieved).At(5, $"{points}.{hasBooster}.{milestone}").Level().Send();

    public static void MilestoneRewarded(
        string eventId, int achieved, string kind, string reward, int quantity, int xp, int rp, int eventTickets, int coins, int gems, int tokens) =>
        Line("LE_Milestone_Reward", eventId, achieved, kind, reward, quantity)
            .Level().Source().Balances(new(xp, rp, eventTickets, coins, gems, tokens)).Send();

    public static void EventModeMatchTeam(IEnumerable<string> players) => new EventLine("LE_Match_Team", players).Send();
}
