/*
 * Plays seeded cricket innings and boils them down to figures that can be set beside those of real
 * cricket. Each series plays its games in child processes when its Results are first read and
 * keeps them, so the measurements that share a series pay for it once. What a game yields travels
 * back as a line of JSON, which is why the games end in small records of plain values. Most
 * figures come from single balls, which PlayInnings records and the helpers below filter and
 * average. The automatic innings are held against the totals of the played ones.
 */
using Game.Match;
using Game.Modes;
using Game.Tests.Modes;
using static Game.Match.BatsMan.OutResult;

namespace Bench;

/// <summary>
/// Whether the computer's batting is cricket: innings at medium against the model player, every ball fielded and run, of
/// twenty overs where nothing else is said. Beside each figure stands that of a real season. Auto-play is held against them.
/// </summary>
internal static class SeasonMeasurements
{
    /// <summary>
    /// Seeds run from 1 to the number of games. The results come back grouped by process and not in
    /// the order of the seeds, so no figure may rest on which innings comes first.
    /// </summary>
    private static readonly Series<Ball[]> Season = new("season", games: 200, static seed => PlayInnings(seed, overs: 20));
    /// <summary>
    /// Differs from the season in Sprays alone and uses seeds that the season uses too, so the gap
    /// in runs an over tells what the spraying costs.
    /// </summary>
    private static readonly Series<Ball[]> Sprayed = new("sprayed", games: 40, static seed => PlayInnings(seed, overs: 20, sprays: true));
    /// <summary>
    /// Keeps only the total of each innings, since nothing asks for the single balls of these
    /// lengths.
    /// </summary>
    private static readonly Series<int> Short = new("five_overs", games: 100, static seed => Total(PlayInnings(seed, overs: 5)));
    private static readonly Series<int> Long = new("fifty_overs", games: 30, static seed => Total(PlayInnings(seed, overs: 50)));
    private static readonly Series<BowledOvers> Bowled = new("bowled", games: 40, BowlInnings);
    /// <summary>
    /// A length given to AutoPlay needs its entry in AverageTotals. That table is initialized after
    /// these fields, which works because it is read only when a game is played.
    /// </summary>
    private static readonly Series<AutoPlayed> AutoShort = AutoPlay(overs: 5);
    private static readonly Series<AutoPlayed> Auto = AutoPlay(overs: 20);
    private static readonly Series<AutoPlayed> AutoLong = AutoPlay(overs: 50);

    /// <summary>Of the computer's played innings, by overs.</summary>
    private static readonly Dictionary<int, int> AverageTotals = new() { [5] = 57, [20] = 186, [50] = 317 };

    public static IEnumerable<Series> AllSeries => [Season, Sprayed, Short, Long, Bowled, AutoShort, Auto, AutoLong];

    /// <summary>
    /// Each reading builds new measurements, but they draw on the static series, so no game is
    /// played again for it.
    /// </summary>
    public static IEnumerable<Measurement> All =>
    [
        new("season_runs_an_over", "runs (real 9.61)", () => RunsAnOver(Balls)),
        new("season_dots", "% (real 33.9)", () => Share(Balls, ball => ball.Total == 0)),
        new("season_ones", "% (real 38.7)", () => Share(Balls, ball => ball.BatRuns == 1)),
        new("season_twos", "% (real 5.8)", () => Share(Balls, ball => ball.BatRuns == 2)),
        new("season_fours", "% (real 13.6)", () => Share(Balls, ball => ball.BatRuns == 4)),
        new("season_sixes", "% (real 7.8)", () => Share(Balls, ball => ball.BatRuns == 6)),
        new("season_wickets", "in 120 balls (real 6.33)", () => WicketsIn120(Balls)),
        new("season_wickets_1_6", "in 120 balls (real 4.9)", () => WicketsIn120(Overs(1, 6))),
        new("season_wickets_7_15", "in 120 balls (real 5.4)", () => WicketsIn120(Overs(7, 15))),
        new("season_wickets_16_20", "in 120 balls (real 10.5)", () => WicketsIn120(Overs(16, 20))),
        new("season_caught", "% of wickets (real 72)", () => Share(Wickets, ball => ball.How == CATCH)),
        new("season_bowled", "% of wickets (real 15)", () => Share(Wickets, ball => ball.How == BOWLED)),
        new("season_lbw", "% of wickets (real 6)", () => Share(Wickets, ball => ball.How == LBW)),
        new("season_run_out", "% of wickets (real 4.5)", () => Share(Wickets, ball => ball.How == RUNOUT)),
        new("season_stumped", "% of wickets (real 2)", () => Share(Wickets, ball => ball.How == STUMPING)),
        new("season_overs_1_6", "runs an over (real 9.6)", () => RunsAnOver(Overs(1, 6))),
        new("season_overs_7_15", "runs an over (real 9.0)", () => RunsAnOver(Overs(7, 15))),
        new("season_overs_16_20", "runs an over (real 10.9)", () => RunsAnOver(Overs(16, 20))),
        new("season_extras", "wides and no-balls an over of the computer's bowling (real 0.26)", static () =>
            (double)Bowled.Results.Sum(innings => innings.Extras) * CurrentOver.BallsInOver / Bowled.Results.Sum(innings => innings.Balls)),
        new("season_spread", "runs, standard deviation of the totals (real 34)", () => Spread(Season.Results.Select(Total))),
        new("season_fifty_overs", "runs in 50 overs (real 289)", static () => Long.Results.Average()),
        new("season_auto_play_5", "% of the played total", static () => 100 * AutoShort.Results.Average(auto => auto.Total) / Short.Results.Average()),
        new("season_auto_play_20", "% of the played total", static () => 100 * Auto.Results.Average(auto => auto.Total) / Season.Results.Average(Total)),
        new("season_auto_play_50", "% of the played total", static () => 100 * AutoLong.Results.Average(auto => auto.Total) / Long.Results.Average()),
        new("season_auto_chases_won", "% of those after an average total", static () =>
            100 * AutoShort.Results.Concat(Auto.Results).Concat(AutoLong.Results).Average(auto => auto.IsChaseWon ? 1 : 0)),
        new("season_lowest_total", "runs", () => Season.Results.Min(Total)),
        new("season_highest_total", "runs", () => Season.Results.Max(Total)),
        new("season_innings_alike", "that begin with the same three overs as another", () =>
            Season.Results.Length - Season.Results.DistinctBy(innings => string.Concat(innings.Take(18).Select(ball => ball.IsWicket ? "W" : $"{ball.Total}"))).Count()),
        new("season_line_and_length_saves", "% of the runs an over that spraying costs", () =>
            100 * (1 - RunsAnOver(Balls) / RunsAnOver(Sprayed.Results.SelectMany(innings => innings)))),
    ];

    private static IEnumerable<Ball> Balls => Season.Results.SelectMany(innings => innings);

    private static IEnumerable<Ball> Wickets => Balls.Where(ball => ball.IsWicket);

    /// <summary>
    /// Overs count from 1 and both ends are included. With six balls an over, a ball with 35 bowled
    /// before it gives 35 / 6 + 1 = 6, and one with 36 before it opens over 7.
    /// </summary>
    private static IEnumerable<Ball> Overs(int first, int last) =>
        Balls.Where(ball => ball.BowledBefore / CurrentOver.BallsInOver + 1 is var over && over >= first && over <= last);

    /// <summary>
    /// The standard deviation over all the totals, divided by their number and not by one less.
    /// Totals of 150 and 190 average 170, both squares are 400, and the spread is 20.
    /// </summary>
    private static double Spread(IEnumerable<int> totals)
    {
        var average = totals.Average();
        return Math.Sqrt(totals.Average(total => (total - average) * (total - average)));
    }

    private static int Total(IEnumerable<Ball> balls) => balls.Sum(ball => ball.Total);

    /// <summary>
    /// Runs count from every ball, but only balls that count in the over go into the divisor. Eight
    /// runs from five such balls and one that does not count give 6.0 * 8 / 5 = 9.6.
    /// </summary>
    private static double RunsAnOver(IEnumerable<Ball> balls)
    {
        // The balls arrive as a lazy query and are walked twice, so they are gathered once first.
        var all = balls.ToArray();
        return 6.0 * Total(all) / all.Count(ball => ball.CountsInOver);
    }

    /// <summary>
    /// Scales to the 120 balls of a twenty-over innings, whatever slice comes in: 2 wickets in 40
    /// counted balls make 120.0 * 2 / 40 = 6.
    /// </summary>
    private static double WicketsIn120(IEnumerable<Ball> balls)
    {
        var all = balls.ToArray();
        return 120.0 * all.Count(ball => ball.IsWicket) / all.Count(ball => ball.CountsInOver);
    }

    /// <summary>
    /// A percentage of the balls handed in, so the caller picks the base: all balls for dots,
    /// wickets alone for the ways of getting out. Three of eight give 37.5. An empty sequence makes
    /// Average throw.
    /// </summary>
    private static double Share(IEnumerable<Ball> balls, Func<Ball, bool> counts) => 100 * balls.Average(ball => counts(ball) ? 1 : 0);

    /// <summary>
    /// The model player's side takes the field first, so these are the computer's balls at the bat.
    /// Runs as long as the match is in progress and notes each ball as it is played.
    /// </summary>
    private static Ball[] PlayInnings(ulong seed, int overs, bool sprays = false)
    {
        var friendly = new Friendly { First = TossDecision.BOWL, Overs = overs, Difficulty = GameDifficulty.MEDIUM };
        // The match and the model player get the same seed, so that one number stands for the
        // whole game.
        using var match = new ModelMatch(friendly, seed, new ModelPlayer { Seed = seed, Sprays = sprays });
        var balls = new List<Ball>();
        // Hung in before the first ball, so that it watches the innings from its start.
        match.Watch = new BoundaryScorer(match).Look;
        while (match.Match.pResult == GameResult.IN_PROGRESS)
        {
            // Read before the ball is played, because playing it moves the count on. Read
            // afterwards, the last ball of over 6 would show 36 and fall into over 7.
            var bowledBefore = match.Score.mBall;
            var ball = match.PlayBall();
            balls.Add(new Ball(bowledBefore, ball.Total, ball.BatRuns, ball.CountsInOver, ball.IsWicket, ball._Outresult));
        }
        return [.. balls];
    }

    /// <summary>
    /// The other way round: the model player's side bats and the computer bowls. Wides and no-balls
    /// are summed over the bowlers' cards, and the balls of the innings go along so that the
    /// measurement can weigh all innings together.
    /// </summary>
    private static BowledOvers BowlInnings(ulong seed)
    {
        using var match = new ModelMatch(new Friendly { First = TossDecision.BAT, Overs = 20, Difficulty = GameDifficulty.MEDIUM }, seed);
        var card = match.PlayInnings();
        return new BowledOvers(card.Bowled.Sum(static bowler => bowler.mWide + bowler.mNoBall), card.mScore.mBall);
    }

    /// <summary>Both sides bat first and chase in turn. What they chase is the average of played innings.</summary>
    private static Series<AutoPlayed> AutoPlay(int overs) => new($"auto_play_{overs}", games: 100, seed =>
    {
        // Even seeds bat first and odd ones bowl, so each side has the first innings in about half
        // of the games.
        using var match = new ModelMatch(new Friendly { First = seed % 2 == 0 ? TossDecision.BAT : TossDecision.BOWL, Overs = overs, Difficulty = GameDifficulty.MEDIUM }, seed);
        var total = match.AutoPlayInnings().mScore.mRun;
        // One run more than the average wins, so after 57 in five overs the target is 58. It does
        // not depend on the total just made, which serves only the comparison of totals.
        var target = AverageTotals[overs] + 1;
        return new AutoPlayed(total, match.AutoPlayInnings(target).mScore.mRun >= target);
    });

    private sealed record BowledOvers(int Extras, int Balls);

    private sealed record AutoPlayed(int Total, bool IsChaseWon);

    /// <summary>
    /// BowledBefore places the ball in its over. How is read only for balls with IsWicket set.
    /// </summary>
    private sealed record Ball(int BowledBefore, int Total, int BatRuns, bool CountsInOver, bool IsWicket, BatsMan.OutResult How);
}
