/*
 * Scores made-up innings on score cards and reads the clock or the managed heap around them. Balls
 * yields an endless stream; PlayInnings takes an innings from it and times the scoring, while
 * SaveEveryBall times a save after each ball. Nothing runs until a Measurement calls its function,
 * and each function builds its own cards.
 */
using System.Diagnostics;
using Framework;
using Game.Data;
using Game.Launch;
using Game.Match;
using static Game.Match.BallResultParameterStruct;

namespace Bench;

/// <summary>What it costs to keep the score.</summary>
internal static class MatchMeasurements
{
    private const int Innings = 500;
    private const int BallsOfAnInnings = 120;
    private const int BallsOfAWicket = 15;

    private static readonly BallResultParameterStruct Caught = FromScorebook().Out(BatsMan.OutResult.CATCH, fielder: 4);

    public static readonly Measurement[] All =
    [
        new("scoring_a_ball", "us", () =>
        {
            // This innings is played only to warm up, so the cost of first calls stays out of the
            // sum.
            PlayInnings();
            var took = TimeSpan.Zero;
            for (var innings = 0; innings < Innings; innings++)
                took += PlayInnings();
            return took.TotalMicroseconds / (Innings * BallsOfAnInnings);
        }),
        new("memory_kept_by_a_scored_ball", "bytes", () =>
        {
            // ToArray builds the cards before the first reading; built lazily inside the loop,
            // their blank weight would count as memory of the balls.
            var cards = Enumerable.Range(0, Innings).Select(_ => NewCard()).ToArray();
            var before = GC.GetTotalMemory(forceFullCollection: true);
            foreach (var card in cards)
                PlayInnings(card);
            var kept = GC.GetTotalMemory(forceFullCollection: true) - before;
            // Without this the collector could free the cards before the second reading, as
            // nothing uses them afterwards.
            GC.KeepAlive(cards);
            return (double)kept / (Innings * BallsOfAnInnings);
        }),
        new("memory_of_a_blank_scorecard", "kB", () =>
        {
            var before = GC.GetTotalMemory(forceFullCollection: true);
            var cards = Enumerable.Range(0, Innings).Select(_ => NewCard()).ToArray();
            var kept = GC.GetTotalMemory(forceFullCollection: true) - before;
            GC.KeepAlive(cards);
            return kept / 1000.0 / Innings;
        }),
        new("saving_a_ball_at_worst", "ms", () =>
        {
            // Other programs interrupt this one now and then: of several tries the quickest tells what a save costs.
            const int tries = 7;
            // One slot for each ball, starting at the maximum so that the first try fills it. A
            // ball saved in 3, 2 and 9 ms keeps 2, and the slowest of these 300 bests is the
            // figure.
            var best = Enumerable.Repeat(TimeSpan.MaxValue, 300).ToArray();
            for (var attempt = 0; attempt < tries; attempt++)
                best = [.. best.Zip(SaveEveryBall(best.Length), (one, other) => one < other ? one : other)];
            return best.Max().TotalMilliseconds;
        }),
    ];

    private static IEnumerable<TimeSpan> SaveEveryBall(int balls)
    {
        // The same seed for each try lets the times be compared ball by ball.
        var world = Startup.CreateWorld(seed: 1);
        new SceneObject("Profile").AddComponent<ProfileManager>();
        var card = NewCard();
        foreach (var ball in Balls(world.Random).Take(balls))
        {
            card.UpdateScore(ball);
            var began = Stopwatch.GetTimestamp();
            // Gathering the data happens inside the timed stretch, so it counts as part of the
            // save.
            GamePlayBase.SaveDataInBinary("bench", ScoreCard.BallResultData.GetDataForBinaryWritter(card.mSavedBallList));
            yield return Stopwatch.GetElapsedTime(began);
        }
    }

    private static TimeSpan PlayInnings() => PlayInnings(NewCard());

    private static TimeSpan PlayInnings(ScoreCard card)
    {
        // The balls are drawn before the clock starts, so only scoring is timed.
        var balls = Balls(RandomSource.Play).Take(BallsOfAnInnings).ToArray();
        var began = Stopwatch.GetTimestamp();
        foreach (var (number, ball) in balls.Index())
        {
            // Balls 14, 29 and so on to 119 are catches: 8 wickets in 120 balls, fewer than an
            // eleven can lose.
            card.UpdateScore(number % BallsOfAWicket == BallsOfAWicket - 1 ? Caught : ball);
            card.mBattingLineup.GetNextBatsman();
        }
        return Stopwatch.GetElapsedTime(began);
    }

    private static IEnumerable<BallResultParameterStruct> Balls(RandomSource chance)
    {
        while (true)
            yield return chance.Range(0, 10) switch
            {
                < 4 => FromScorebook(),
                < 8 => FromScorebook(bat: chance.Range(1, 4)),
                8 => FromScorebook(bat: 4),
                _ => FromScorebook(wides: 1),
            };
    }

    private static ScoreCard NewCard()
    {
        var team = TeamDataContainer.Of("Team", [.. Enumerable.Range(1, 11).Select(id => new Cricketer
        {
            _CricketerId = id,
            _PlayingMode = Cricketer.Mode.ALL_ROUNDER,
        })]);
        return new ScoreCard(new BattingLineup(aTeam: team), new BowlingLineup(GameMode.QUICK_MATCH, team), GameMode.QUICK_MATCH);
    }
}
