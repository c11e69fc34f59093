/*
 * Checks how a race between two innings is judged and which reports of the rival's innings are
 * accepted. RaceResult.Of compares runs and whether each innings is over, while RivalInnings takes
 * reports one at a time, holds each against the figures it already has, and signals through
 * BallIsBowled and Changed. A report carries running totals, not what one ball added.
 */
using Game.Launch;
using Game.Match;
using static Game.Match.GameResult;

namespace Game.Tests.Match;

public sealed class RaceTests : IDisposable
{
    private readonly Framework.World world = Startup.CreateWorld(seed: 1);

    public void Dispose() => Startup.End(world);

    /// <summary>
    /// Level with a finished rival, the race stays open while one's own innings runs, since one
    /// more run wins it. A rival who is ahead of a finished innings has won before his own is over.
    /// </summary>
    [Theory]
    [InlineData(20, false, 30, false, IN_PROGRESS)]
    [InlineData(20, false, 30, true, IN_PROGRESS)]
    [InlineData(30, false, 30, true, IN_PROGRESS)]
    [InlineData(31, false, 30, true, WON)]
    [InlineData(30, true, 29, false, INNING_COMPLETE)]
    [InlineData(30, true, 30, false, INNING_COMPLETE)]
    [InlineData(30, true, 31, false, LOST)]
    [InlineData(31, true, 30, true, WON)]
    [InlineData(30, true, 30, true, TIE)]
    [InlineData(29, true, 30, true, LOST)]
    public void ARaceIsDecidedWhenNothingCanChangeIt(int own, bool ownIsOver, int rival, bool rivalIsOver, GameResult result) =>
        Assert.Equal(result, RaceResult.Of(new(own, ownIsOver), new(rival, rivalIsOver)));

    [Fact]
    public void ARivalsInningsTakesOnlyWhatCanFollow()
    {
        var rival = new RivalInnings(length: 12);
        var (balls, changes) = (0, 0);
        rival.BallIsBowled.Add(_ => balls++);
        rival.Changed.Add(() => changes++);

        Assert.True(rival.Add(Ball("4", 4, 1, 0)));
        Assert.True(rival.Add(Ball("WD", 5, 1, 0)));
        // Against 5 runs after 1 ball these are, in turn, too many runs for one step, fewer runs,
        // fewer balls, more balls than 12, more than ten wickets, and a total whose difference
        // from 5 overflows an int.
        Assert.All(
            [Ball("6", 900, 2, 0), Ball("6", 3, 2, 0), Ball("1", 6, 0, 0), Ball("1", 6, 13, 0), Ball("W", 5, 2, 11), Ball("1", int.MinValue, 2, 0)],
            nonsense => Assert.False(rival.Add(nonsense)));
        Assert.True(rival.CatchUp(17, 7, 2));
        Assert.False(rival.CatchUp(17, 6, 2));

        Assert.Equal((17, 7, 2, false), (rival.Runs, rival.Balls, rival.Wickets, rival.IsOver));
        // Between known points the runs are interpolated: after 4 balls 5 + (17 - 5) * 3 / 6 = 11.
        // Past the last point they stay at 17.
        Assert.Equal((0, 5, 11, 17, 17), (rival.Pace.RunsAfter(0), rival.Pace.RunsAfter(1), rival.Pace.RunsAfter(4), rival.Pace.RunsAfter(7), rival.Pace.RunsAfter(99)));
        // CatchUp raises Changed but not BallIsBowled; refused reports raise neither.
        Assert.Equal((2, 3), (balls, changes));

        // The same ball again and again.
        var flooded = new RivalInnings(length: 12);
        // A ball count that stands still is accepted, as it is after a wide, but not without end.
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => flooded.Add(Ball("0", 0, 1, 0))), 12, 100);

        Assert.True(rival.Add(Ball("W", 17, 8, 10)));
        Assert.True(rival.IsOver);
        Assert.False(rival.Add(Ball("1", 18, 9, 10)));
    }

    private static RealtimeScoreData Ball(string action, int runs, int balls, int wickets) =>
        new(action, eBoosterType.NONE, BatsMan.OutResult.NOT_OUT, runs, balls, wickets, overStart: false, overEnd: balls % 6 == 0);
}
