/*
 * Reports quick matches and tournaments from team choice to rewards, as well as revives, rank
 * rises, gem spending and streaks. Two parallel groups of methods cover the match flow, one keyed
 * by InQuickMatch and the other by InTournament, and both add level and rank before sending. The
 * squad and revive reports serve several modes and pick their event name and key from the current
 * Mode, so they must be called while that mode is still active. The profile and mode facts are
 * read at the moment of the call.
 */
using Game.Match;
using static Game.Services.PlayerFacts;

namespace Game.Services;

/// <content>Quick matches and tournaments.</content>
public static partial class AnalyticsEvent
{
    public static void QMTeamSelectEvent(int matchId, string ownTeam, string opponent, int overs, string difficulty, string stadium) =>
        Line("Quickmatch_Team_Select", InQuickMatch(matchId), ownTeam, opponent, overs, difficulty, stadium).LevelAndRank().AllBalances().Send();

    public static void QMSquadEvent(bool isOpponent, int matchId, bool hasContinued, params string[] players)
    {
        // The tournament facts are fetched in every mode but used only in the tournament branch
        // below.
        var (type, journey) = ModeFacts.Now.Tournament();
        // Tournament play has one event name for both squads, so isOpponent matters only outside
        // it. The two dots leave an empty part in the key: journey J, type T and match id 0 give
        // J..T.1.
        var line = Mode == GameMode.TOURNAMENTS
            ? Line("New_Tournament_Squard", $"{journey}..{type}.{matchId + 1}")
            : Line(isOpponent ? "Quickmatch_Opp_Squad" : "Quickmatch_Squad", InQuickMatch(matchId));
        // Fields 2 onwards are filled here for either branch, so both branches must put nothing
        // but the key in field 1.
        line.At(2, hasContinued).From(3, InPairs(players)).LevelAndRank().AllBalances().Send();
    }

    public static void QMStartEvent(int matchId, string ownTeam, string opponent, bool hasWonToss, string action, bool hasStar, string difficulty) =>
        Line("Quickmatch_Start", InQuickMatch(matchId), ownTeam, opponent, YesNo(hasWonToss), action, YesNo(hasStar), difficulty)
            .LevelAndRank().AllBalances().Send();

    public static void QMAutoplayEvent(int matchId, string kind, int overs, string after, string ownTeam, string opponent) =>
        Line("Quickmatch_Autoplay", InQuickMatch(matchId), kind, after, ownTeam, opponent).LevelAndRank().AllBalances().Send();

    public static void QMOverDetailsEvent(int matchId, int target, int wides, int noBalls, int wicketsSaved, int fours, int sixes) =>
        Line("Quickmatch_Over_Details", InQuickMatch(matchId), target, $"{wides}.{noBalls}", wicketsSaved, $"{fours}.{sixes}")
            .LevelAndRank().Source().AllBalances().Send();

    /// <summary>
    /// The first five fields match those of Quickmatch_Over_Details, with the choice and the balls
    /// following in 6 and 7.
    /// </summary>
    public static void QMForefitPopUpEvent(
        string choice, int matchId, int target, int wides, int noBalls, int wicketsSaved, int fours, int sixes, int balls) =>
        Line("Quickmatch_Forefit_Match_PopUp", InQuickMatch(matchId), target, $"{wides}.{noBalls}", wicketsSaved, $"{fours}.{sixes}", choice, balls)
            .LevelAndRank().AllBalances().Send();

    public static void QMEndEvent(
        int matchId, GamePlayMode side, string ownTeam, string opponent, int target, int runs, int balls, int wickets, string lossReason, int missed,
        bool usedStick, int fours, int sixes, string result, string difficulty, int xp, int gems, int coins) =>
        Line("Quickmatch_End", InQuickMatch(matchId), Teams(side, ownTeam, opponent), $"{target}.{runs}", $"{balls}.{wickets}", $"{missed}.{lossReason}")
            .From(6, [usedStick, $"{fours}.{sixes}", result]).LevelAndRank().Source().AllBalances(new(xp, Coins: coins, Gems: gems)).Send();

    /// <summary>
    /// Five values come first and the difficulty is placed at 8, so fields 6 and 7 get no value.
    /// </summary>
    public static void QMEndDetailsEvent(
        int matchId, GamePlayMode side, string ownTeam, string opponent, int dropped, int catches, int reviews, bool usedStick, string difficulty) =>
        Line("Quickmatch_End_Details", InQuickMatch(matchId), Teams(side, ownTeam, opponent), $"{dropped}.{catches}", reviews, usedStick)
            .At(8, difficulty).LevelAndRank().AllBalances().Send();

    /// <summary>
    /// Adds one to the match id, which the other quick match reports send as it is: id 4 is written
    /// as 5 here.
    /// </summary>
    public static void QMEndRewardEvent(int matchId, int xp, int tickets) =>
        Line("Quickmatch_End_Reward", InQuickMatch(matchId + 1), RankXpWon(xp), TicketsWon(tickets)).LevelAndRank().AllBalances().Send();

    /// <summary>
    /// No match has been chosen yet, so the key has only three parts and is built here, because
    /// InTournament would add a match number.
    /// </summary>
    public static void QMTournamentTeamSelectEvent(string tournament, string modeName, string series, string team, string overs, string difficulty) =>
        Line("New_Tournament_Teamselect", $"{tournament}.{modeName}.{series}", team, overs).At(7, difficulty).LevelAndRank().Source().AllBalances().Send();

    /// <summary>
    /// Packs the action and both teams into field 2, and the difficulty goes to 7, so fields 3 to 6
    /// get no value.
    /// </summary>
    public static void QMTournamentMatchStartEvent(
        string tournament, string modeName, string series, int matchId, string action, string ownTeam, string opponent, string difficulty) =>
        Line("New_Tournament_Match_Start", InTournament(tournament, modeName, series, matchId), $"{action}.{ownTeam}.{opponent}")
            .At(7, difficulty).LevelAndRank().Sink().AllBalances().Send();

    public static void QMTournamentAutoplayEvent(
        string tournament, string modeName, string series, int matchId, string kind, int overs, string after, string ownTeam, string opponent,
        string secondOpponent) =>
        Line("New_Tournament_Autoplay", InTournament(tournament, modeName, series, matchId), kind, overs, after, ownTeam, opponent, secondOpponent)
            .LevelAndRank().AllBalances().Send();

    public static void QMTournamentOverDetailsEvent(
        string tournament, string modeName, string series, int matchId, int target, int wides, int noBalls, int wicketsSaved, int fours, int sixes) =>
        Line("New_Tournament_Over_Details", InTournament(tournament, modeName, series, matchId))
            .From(2, [target, $"{wides}.{noBalls}", wicketsSaved, $"{fours}.{sixes}"]).LevelAndRank().Source().AllBalances().Send();

    /// <summary>
    /// Carries the same values as QMForefitPopUpEvent, with the tournament key in field 1, so a
    /// change to one layout usually concerns the other.
    /// </summary>
    public static void QMTournamentForefitPopUpEvent(
        string tournament, string modeName, string series, int matchId, string choice, int target, int wides, int noBalls, int wicketsSaved, int fours,
        int sixes, int balls) =>
        Line("New_Tournament_Forefit_Match_PopUp", InTournament(tournament, modeName, series, matchId))
            .From(2, [target, $"{wides}.{noBalls}", wicketsSaved, $"{fours}.{sixes}", choice, balls]).LevelAndRank().AllBalances().Send();

    /// <summary>
    /// Four values in the line and four from field 5 on put the difficulty in 7 and the result in
    /// 8. Quickmatch_End also has its result in 8, but its fields 5 to 7 hold other values, so the
    /// two cannot be read by one layout.
    /// </summary>
    public static void QMTournamentMatchEndEvent(
        string tournament, string modeName, string series, int matchId, GamePlayMode side, string ownTeam, string opponent, int target, int runs,
        int balls, int wickets, string lossReason, int missed, bool usedStick, int fours, int sixes, string result, string difficulty, int xp,
        int gems, int coins) =>
        Line("New_Tournament_Match_End", InTournament(tournament, modeName, series, matchId), Teams(side, ownTeam, opponent), $"{target}.{runs}", $"{balls}.{wickets}")
            .From(5, [lossReason, $"{missed}.{fours}.{sixes}", difficulty, result]).LevelAndRank().Source().AllBalances(new(xp, Coins: coins, Gems: gems)).Send();

    /// <summary>
    /// Starts at field 3 because the key and the teams take 1 and 2, and its six values then end
    /// with the result in 8.
    /// </summary>
    public static void QMTournamentMatchEndDetailsEvent(
        string tournament, string modeName, string series, int matchId, GamePlayMode side, string ownTeam, string opponent, int dropped, int catches,
        int reviews, bool usedStick, string points, string netRunRate, string difficulty, string result) =>
        Line("New_Tournament_Match_End_Details", InTournament(tournament, modeName, series, matchId), Teams(side, ownTeam, opponent))
            .From(3, [$"{dropped}.{catches}", reviews, usedStick, $"{points}.{netRunRate}", difficulty, result]).LevelAndRank().AllBalances().Send();

    public static void QMTournamentSetRewardEvent(
        string tournament, string modeName, string series, int matchId, string kind, string reward, int quantity) =>
        Line("New_Tournament_Set_Reward", InTournament(tournament, modeName, series, matchId), kind, reward, quantity).LevelAndRank().AllBalances().Send();

    public static void QMTMatchReviveEvent(
        string tournament, string modeName, string series, int matchId, int runsLeft, int ballsLeft, int revive, string decision, string source,
        string batsman)
    {
        // Picks the event name and match key together so that they cannot disagree. Only the
        // tournament case uses the tournament, modeName and series arguments, and the live case
        // takes its key from LiveContext. Any mode other than these and QUICK_MATCH keeps the
        // quick match name but sends an empty key.
        var (name, match) = Mode switch
        {
            GameMode.TOURNAMENTS => ("New_Tournament_Revive_PopUp", InTournament(tournament, modeName, series, matchId)),
            GameMode.LIVETOURNAMENT_EVENT => ("FC_REVIVE", LiveContext),
            _ => ("QuickmatchRevive_PopUp", Mode == GameMode.QUICK_MATCH ? InQuickMatch(matchId) : ""),
        };
        // The live mark precedes the balls left in all modes, so 12 balls read LIVE|12. That is
        // field 3, where LiveLine puts the mark too.
        Line(name, match, runsLeft, Live + ballsLeft, revive, decision, source, batsman).LevelAndRank().Sink().Balances().Send();
    }

    public static void PlayerRankUpEvent(bool hasReward, string reward, int quantity) =>
        Line("Player_Rank_Up", Mode, hasReward, reward, quantity).LevelAndRank().AllBalances().Send();

    /// <summary>
    /// Names only the gems, so the other amounts keep their defaults. The first field is the
    /// current team type and not what the gems were spent on.
    /// </summary>
    public static void Currency_SpendEvent(int gems) =>
        Line("Currency_Spend", PlayerFacts.TeamType).LevelAndRank().Sink().Balances(new(Gems: gems)).Send();

    /// <summary>
    /// Like the three reports after it, has no fields of its own: the name says what happened, and
    /// level, rank and balances give the setting. The caller decides when three wins have been
    /// reached, as nothing is counted here.
    /// </summary>
    public static void Consecutive3WinsEvent() => Line("Consecutive_Wins_Three").LevelAndRank().AllBalances().Send();

    public static void Consecutive3LossEvent() => Line("Consecutive_Losses_Three").LevelAndRank().AllBalances().Send();

    public static void TournamentWinEvent() => Line("Tournament_Win").LevelAndRank().AllBalances().Send();

    public static void TournamentLossEvent() => Line("Tournament_Loss").LevelAndRank().AllBalances().Send();

    /// <summary>
    /// Leaves the match id unchanged, unlike InTournament, so a caller wanting numbers from one
    /// must add it first.
    /// </summary>
    private static string InQuickMatch(int matchId) => $"{PlayerFacts.TeamType}.{matchId}";

    /// <summary>
    /// Expects a match id that counts from zero and reports it from one: id 0 ends the key with 1.
    /// Callers must not add one themselves.
    /// </summary>
    private static string InTournament(string tournament, string modeName, string series, int matchId) => $"{tournament}.{modeName}.{series}.{matchId + 1}";

    /// <summary>
    /// Joins the gain with the profile's total at this moment, so 50 won with a total of 450 reads
    /// Tournament_XP.50.450. Whether the total includes the gain depends on whether the caller
    /// credits it first. Without a profile the text ends with the dot.
    /// </summary>
    private static string RankXpWon(int xp) => $"Tournament_XP.{xp}.{Profile?.GetTournamentXp()}";

    /// <summary>
    /// Follows the same pattern for tickets, and the live tournament reward report uses both
    /// helpers, so a change of format here reaches that report too.
    /// </summary>
    private static string TicketsWon(int tickets) => $"Tournament_Ticket.{tickets}.{Profile?.GetTournamentTickets()}";
}
