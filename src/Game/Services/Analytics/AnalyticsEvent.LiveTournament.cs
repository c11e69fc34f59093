/*
 * Reports live tournaments, from team choice and squads through matches and rewards to
 * leaderboards and the event list. Most methods go through LiveLine, which marks the third field
 * and adds level and rank, and the list reports reach it through Board. Match reports begin with
 * LiveContext, which names the tournament being played and its stored match count. Choosing a team
 * raises that count, so LiveTournament_TeamSelectEvent has to come before the other reports of the
 * same match.
 */
using Game.Match;

namespace Game.Services;

/// <content>Live tournaments.</content>
public static partial class AnalyticsEvent
{
    private const string Live = "LIVE|";

    /// <summary>
    /// Keeps a separate count for each tournament id. The text is a stored key, so changing it
    /// would start the counts again from 0.
    /// </summary>
    private static string LiveCounterKey => $"LIVE_TOURMENT_MATCH_COUNT_{ModeFacts.Now.PlayingEvent()?.Id}";

    private static string LiveContext =>
        ModeFacts.Now.PlayingEvent() is { } live ? $"{PlayerFacts.TeamType}.{live.Id}.{live.Name}.{Preferences.Store.Get(LiveCounterKey, 0)}" : "";

    public static void LiveTournament_TeamSelectEvent(string ownTeam, string opponent, int overs, string difficulty, string stadium)
    {
        // Raises the count before LiveContext reads it, so the first team choice in a tournament
        // is already reported as match 1. Calling this twice for one match would count it twice.
        Preferences.Store.Set(LiveCounterKey, Preferences.Store.Get(LiveCounterKey, 0) + 1);
        LiveLine("FC_TEAM_CONTINUE", LiveContext, ownTeam, opponent, overs, difficulty, stadium).AllBalances().Send();
    }

    public static void LiveTournament_SquadEvent(bool isOpponent, bool hasContinued, params string[] players) =>
        LiveLine(isOpponent ? "FC_SQUAD_OPP" : "FC_SQUAD_USER", [LiveContext, hasContinued, .. InPairs(players)]).AllBalances().Send();

    /// <summary>
    /// The fixed "No" keeps field 6 filled, where Quickmatch_Start reports hasStar, so the
    /// difficulty stays in field 7.
    /// </summary>
    public static void LiveTournament_MatchStartEvent(string ownTeam, string opponent, bool hasWonToss, string action, string difficulty, int overs) =>
        LiveLine("FC_MATCH_START", LiveContext, ownTeam, opponent, YesNo(hasWonToss), action, "No", $"{difficulty}.{overs}").AllBalances().Send();

    public static void LiveTournament_AutoplayEvent(string kind, int overs, string after, string ownTeam, string opponent, string tossDecision) =>
        LiveLine("FC_AUTOPLAY", LiveContext, kind, after, ownTeam, opponent, tossDecision).AllBalances().Send();

    public static void LiveTournament_OverDetailsEvent(int target, int wides, int noBalls, int wicketsSaved, int fours, int sixes) =>
        LiveLine("FC_OVER_DETAIL", LiveContext, target, $"{wides}.{noBalls}", wicketsSaved, $"{fours}.{sixes}").Source().AllBalances().Send();

    public static void LiveTournament_MatchEndEvent(
        GamePlayMode side, string ownTeam, string opponent, int target, int runs, int balls, int wickets, string lossReason, int missed,
        bool usedStick, int fours, int sixes, string result, string difficulty, int overs, int xp, int gems, int coins) =>
        LiveLine("FC_MATCH_END", LiveContext, Teams(side, ownTeam, opponent), $"{target}.{runs}", $"{balls}.{wickets}", $"{lossReason}.{missed}.{fours}.{sixes}")
            .From(6, [usedStick, $"{difficulty}.{overs}", result]).Source().AllBalances(new(xp, Coins: coins, Gems: gems)).Send();

    /// <summary>
    /// Uses Line and not LiveLine because the live mark belongs to the teams in field 2 here, and
    /// so it has to add level and rank itself.
    /// </summary>
    public static void LiveTournament_MatchEndDetailsEvent(
        GamePlayMode side, string ownTeam, string opponent, int dropped, int catches, int reviews, bool usedStick, string difficulty, string overs,
        string result) =>
        Line("FC_MATCH_END_DETAIL", LiveContext, Live + Teams(side, ownTeam, opponent), $"{dropped}.{catches}", reviews)
            .From(6, [usedStick, $"{difficulty}.{overs}", result]).LevelAndRank().AllBalances().Send();

    public static void LiveTournament_MatchEndRewardEvent(int xp, int tickets) =>
        LiveLine("FC_MATCH_END_REWARD", LiveContext, RankXpWon(xp), TicketsWon(tickets)).AllBalances().Send();

    public static void LiveTournament_TeamLeaderboardEvent(LiveTournamentFacts tournament, IReadOnlyList<(string TeamId, long Score)> board)
    {
        // An empty board takes its teams from the given tournament, any other board from the one
        // being played.
        var teams = board.Count == 0 ? tournament.TeamIds : ModeFacts.Now.PlayingEvent()?.TeamIds ?? [];
        // Teams missing from the board are appended with a score of 0. With only team 4 on the
        // board at 90 and teams 4 and 7 in the tournament, the rows are team 4 with 90, then team
        // 7 with 0.
        var scores = board.Concat(teams.Except(board.Select(static row => row.TeamId)).Select(static id => (TeamId: id, Score: 0L)))
            .Select(static row => $"{TeamName(row.TeamId)}.{row.Score}").ToArray();
        LiveLine("FC_TEAM_LEADERBOARD", $"{PlayerFacts.TeamType}.{tournament.Id}.{tournament.Name}", scores.ElementAtOrDefault(0), scores.ElementAtOrDefault(1))
            .From(4, [tournament.Coins, tournament.Gems, tournament.Xp]).Source().AllBalances().Send();
    }

    public static void LiveTournament_TeamLeaderBoard(IEnumerable<(string TeamId, int Played, int Won, int Lost, long Score)> board) =>
        Board("FC_TOURNAMENT_LEADERBOARD", board.Select(static row => $"{TeamName(row.TeamId)}.{row.Played}.{row.Won}.{row.Lost}.{row.Score}."));

    /// <summary>
    /// The rank is just the position in the sequence, so the rows must arrive sorted with the best
    /// first.
    /// </summary>
    public static void LiveTournament_GlobalLeaderBoard(IEnumerable<(string Name, double Trophies)> board) =>
        Board("FC_GLOBAL_LEADERBOARD_CLICK", board.Select(static (row, index) => $"rank_{index + 1}.{row.Name}.{row.Trophies}"));

    /// <summary>
    /// Each running tournament yields two rows, its identity and its minutes left, so 90 seconds
    /// become 1.5. Two tournaments make four rows, within Board's limit of five.
    /// </summary>
    public static void LiveTournament_EventList(IEnumerable<LiveTournamentFacts> all) =>
        Board("FC_MATCHES", all.Where(static live => live.IsRunning).Take(2)
            .SelectMany(static live => new[] { $"{live.TeamType}.{live.Id}.{live.Name}", $"{live.SecondsLeft / 60f}" }));

    /// <summary>
    /// Writes field 3 again with the live mark in front, so a third value of 150.148 becomes
    /// LIVE|150.148. With fewer than three values the field holds the mark alone.
    /// </summary>
    private static EventLine LiveLine(string name, params object?[] first) => Line(name, first).At(3, Live + first.ElementAtOrDefault(2)).LevelAndRank();

    private static void Board(string name, IEnumerable<string> rows) => LiveLine(name, [.. rows.Take(5)]).Source().AllBalances().Send();

    /// <summary>
    /// An id that is not a number, or that has no team, gives an empty name, and its row then
    /// starts with the dot.
    /// </summary>
    private static string TeamName(string id) =>
        int.TryParse(id, out var number) ? StaticGameData.Instance.GetTeamInfo(number, GameMode.QUICK_MATCH)?._DisplayName ?? "" : "";
}
