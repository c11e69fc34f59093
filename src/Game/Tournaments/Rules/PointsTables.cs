using System.Globalization;
using Game.Match;
using Game.Modes;
using static Game.Tournaments.TournamentScheduler;

namespace Game.Tournaments;

/// <summary>The tables of the groups and of the super series.</summary>
public readonly struct PointsTables(TournamentPrefs cup)
{
    private const int PointsOfWin = 2;
    private const int PointsOfTie = 1;

    /// <summary>Two decimals, and no minus before a zero.</summary>
    public static string Text(float netRunRate) => netRunRate.ToString("0.00;-0.00;0.00", CultureInfo.InvariantCulture);

    /// <summary>Rows that are level in everything keep their order.</summary>
    public static List<TeamPerformance> Ranked(IEnumerable<TeamPerformance> rows) =>
        [.. rows.OrderByDescending(static row => row.points).ThenByDescending(static row => row.NetRunRate)];

    public List<TeamPerformance> GetGroupStandings(int group) => Ranked(cup.standings.Where(row => row.group == group));

    public List<TeamPerformance> GetSuperSeriesStandings() => Ranked(cup.standingsSuperSeries);

    public TeamPerformance GetTeamPerformance(int team) => cup.standings.First(row => row.Team == team);

    public int GetGroupOfTeam(int team) => GetTeamPerformance(team).group;

    /// <summary>From 1.</summary>
    public int GetRankInGroup(int teamId) => GetGroupStandings(GetGroupOfTeam(teamId)).FindIndex(row => row.Team == teamId) + 1;

    /// <summary>The best of each group, group by group.</summary>
    public List<int> BestOfEachGroup(int count)
    {
        var tables = this;
        return [.. Enumerable.Range(0, cup.totalGroups).SelectMany(group => tables.GetGroupStandings(group).Take(count)).Select(static row => row.Team)];
    }

    /// <summary>Enters a decided fixture of the league or the super series.</summary>
    public void Enter(Fixture match)
    {
        if (match.StageType == TournamentStage.League)
            Enter(match, cup.standings);
        if (match.StageType == TournamentStage.SuperSeries || cup.carriesPoints)
            Enter(match, cup.standingsSuperSeries);
    }

    // A side's net run rate is the sum of what it gained and lost match by match, so a table always adds up to 0.
    private void Enter(Fixture match, List<TeamPerformance> table)
    {
        var (winner, loser) = (Played(match.WinningSide), Played(match.LosingSide));
        if (match.Winner == MATCH_TIE)
        {
            (winner.tie, loser.tie) = (winner.tie + 1, loser.tie + 1);
            (winner.points, loser.points) = (winner.points + PointsOfTie, loser.points + PointsOfTie);
            return;
        }
        winner.wins++;
        winner.points += PointsOfWin;
        loser.loses++;
        var lead = MathF.Abs(RunRate(match.InningsOf(winner.Team)) - RunRate(match.InningsOf(loser.Team)));
        winner.NetRunRate += lead;
        loser.NetRunRate -= lead;

        TeamPerformance Played(int team)
        {
            var (row, innings) = (table.First(row => row.Team == team), match.InningsOf(team));
            row.matchesPlayed++;
            row.runsScored += innings.Runs;
            row.ballsPlayed += innings.Balls;
            return row;
        }
    }

    /// <summary>A side that was all out counts as having used all its overs.</summary>
    private float RunRate(PlayedMatch.Side innings) => innings.Runs
        / (innings.Wickets >= Matchscore.WicketsOfAnInnings || innings.Balls <= 0 ? cup.tournamentSettings.Overs : innings.Balls / (float)CurrentOver.BallsInOver);
}
