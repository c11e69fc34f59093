/*
 * Plays the same seeded match twice, once with a patient model player and once with one in a
 * hurry, and compares the ball-by-ball texts. Skipping scenes may save time but must not change a
 * result, for instance by drawing random numbers in another order.
 */
using Game.Match;
using Game.Modes;

namespace Game.Tests.Modes;

public sealed class WatchedMatchTests
{
    [Theory]
    [InlineData(3ul)]
    [InlineData(8ul)]
    public void A_match_is_the_same_ball_for_ball_whether_everything_is_watched_or_skipped(ulong seed)
    {
        var (watched, skipped) = (Play(seed, isInAHurry: false), Play(seed, isInAHurry: true));
        Assert.Equal(watched.Balls, skipped.Balls);
        Assert.True(watched.SceneTicks > 5 * skipped.SceneTicks, $"{watched.SceneTicks} ticks of scenes against {skipped.SceneTicks}");
    }

    private static (List<string> Balls, int SceneTicks) Play(ulong seed, bool isInAHurry)
    {
        using var match = new ModelMatch(new Friendly { First = TossDecision.NONE, Overs = 5 }, seed, new ModelPlayer { Seed = seed, IsInAHurry = isInAHurry });
        var (balls, sceneTicks) = (new List<string>(), 0);
        // Counts ticks while the timeline holds up play; the pattern skips ticks before the score
        // card exists.
        match.Watch = () => sceneTicks += match.Match is { mScoreCard: not null } && match.Engine._TimeLineManager.HasStoppedPlay ? 1 : 0;
        do
        {
            var ball = match.PlayBall();
            // The running total is included, so a drift in extras shows too.
            balls.Add($"{ball._Run} {ball._Outresult} to {match.Score.mRun}");
        }
        while (match.Match.pResult is GameResult.IN_PROGRESS or GameResult.INNING_COMPLETE);
        return (balls, sceneTicks);
    }
}
