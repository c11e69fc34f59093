using Game.Match;
using Game.Modes;

namespace Game.Tournaments;

/// <summary>The result of a match between two of the computer's sides. The stronger is likelier to win, never sure to.</summary>
internal static class UnplayedMatch
{
    private const float UsualRate = 5;
    private const int Unknown = -1;

    /// <summary>The winner's runs an over, by the length of the match.</summary>
    private static readonly Dictionary<int, (float Least, float Most)> Rates = new() { [5] = (8, 13), [10] = (7, 11), [15] = (6, 10), [20] = (5, 8), [50] = (4, 7) };

    public static (PlayedMatch.Side Winner, PlayedMatch.Side Loser) Draw(Fixture match, int overs)
    {
        var chance = RandomSource.Play;
        var rate = Rates.TryGetValue(overs, out var span) ? chance.Range(span.Least, span.Most) : UsualRate;
        var (first, second) = (Strength(match.Team1), Strength(match.Team2));
        var winner = chance.Range(0, first + second) < first ? match.Team1 : match.Team2;
        var (runs, balls) = ((int)(rate * overs), overs * CurrentOver.BallsInOver);
        return (new(winner, runs, balls, Unknown), new(match.OpponentOf(winner), runs - chance.Range(1, 2 * overs), balls, Unknown));
    }

    private static int Strength(int teamId) =>
        StaticGameData.Instance.GetTeamInfo(teamId, GameMode.TOURNAMENTS) is { } team ? (team._Rating_Bat + team._Rating_Bowl + team._Rating_Field) / 3 : 0;
}
