using Game.Match;
using Game.Modes;
using Game.Tests.Modes;
using static Game.Match.BatsMan.OutResult;

namespace Bench;

/// <summary>
/// Whether the computer's batting is cricket: twenty-over innings at medium against the model player, every ball
/// fielded and run. Beside each figure stands that of a real season.
/// </summary>
internal static class SeasonMeasurements
{
    private static readonly Series<Ball[]> Season = new("season", games: 200, static seed => PlayInnings(seed, sprays: false));
    private static readonly Series<Ball[]> Sprayed = new("sprayed", games: 40, static seed => PlayInnings(seed, sprays: true));

    public static IEnumerable<Series> AllSeries => [Season, Sprayed];

    public static IEnumerable<Measurement> All =>
    [
        new("season_runs_an_over", "runs (real 9.61)", () => RunsAnOver(Balls)),
        new("season_dots", "% (real 33.9)", () => Share(Balls, ball => ball.Total == 0)),
        new("season_ones", "% (real 38.7)", () => Share(Balls, ball => ball.BatRuns == 1)),
        new("season_twos", "% (real 5.8)", () => Share(Balls, ball => ball.BatRuns == 2)),
        new("season_fours", "% (real 13.6)", () => Share(Balls, ball => ball.BatRuns == 4)),
        new("season_sixes", "% (real 7.8)", () => Share(Balls, ball => ball.BatRuns == 6)),
        new("season_wickets", "in 120 balls (real 6.33)", () => 120.0 * Wickets.Count() / Balls.Count(ball => ball.CountsInOver)),
        new("season_caught", "% of wickets (real 72)", () => Share(Wickets, ball => ball.How == CATCH)),
        new("season_bowled", "% of wickets (real 15)", () => Share(Wickets, ball => ball.How == BOWLED)),
        new("season_lbw", "% of wickets (real 6)", () => Share(Wickets, ball => ball.How == LBW)),
        new("season_run_out", "% of wickets (real 4.5)", () => Share(Wickets, ball => ball.How == RUNOUT)),
        new("season_stumped", "% of wickets (real 2)", () => Share(Wickets, ball => ball.How == STUMPING)),
        new("season_lowest_total", "runs", () => Season.Results.Min(Total)),
        new("season_highest_total", "runs", () => Season.Results.Max(Total)),
        new("season_innings_alike", "that begin with the same three overs as another", () =>
            Season.Results.Length - Season.Results.DistinctBy(innings => string.Concat(innings.Take(18).Select(ball => ball.IsWicket ? "W" : $"{ball.Total}"))).Count()),
        new("season_line_and_length_saves", "% of the runs an over that spraying costs", () =>
            100 * (1 - RunsAnOver(Balls) / RunsAnOver(Sprayed.Results.SelectMany(innings => innings)))),
    ];

    private static IEnumerable<Ball> Balls => Season.Results.SelectMany(innings => innings);

    private static IEnumerable<Ball> Wickets => Balls.Where(ball => ball.IsWicket);

    private static int Total(IEnumerable<Ball> balls) => balls.Sum(ball => ball.Total);

    private static double RunsAnOver(IEnumerable<Ball> balls)
    {
        var all = balls.ToArray();
        return 6.0 * Total(all) / all.Count(ball => ball.CountsInOver);
    }

    private static double Share(IEnumerable<Ball> balls, Func<Ball, bool> counts) => 100 * balls.Average(ball => counts(ball) ? 1 : 0);

    private static Ball[] PlayInnings(ulong seed, bool sprays)
    {
        var friendly = new Friendly { First = TossDecision.BOWL, Overs = 20, Difficulty = GameDifficulty.MEDIUM };
        using var match = new ModelMatch(friendly, seed, new ModelPlayer { Seed = seed, Sprays = sprays });
        var balls = new List<Ball>();
        match.Watch = new BoundaryScorer(match).Look;
        while (match.Match.pResult == GameResult.IN_PROGRESS)
        {
            var ball = match.PlayBall();
            balls.Add(new Ball(ball.Total, ball.BatRuns, ball.CountsInOver, ball.IsWicket, ball._Outresult));
        }
        return [.. balls];
    }

    private sealed record Ball(int Total, int BatRuns, bool CountsInOver, bool IsWicket, BatsMan.OutResult How);
}
