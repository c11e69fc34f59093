/*
 * Bats twenty minutes of game time first, so that allocations made only once are behind it, then
 * forgets the counts and demands zero bytes in play over five more.
 */
using Framework;

namespace Game.Tests.Modes;

public class NetsGarbageTests
{
    private const int Minute = 60 * World.TicksPerSecond;

    [Fact]
    public void Ball_after_ball_in_the_nets_makes_no_garbage()
    {
        using var batsman = new NetsRegular();
        batsman.Bat(20 * Minute);
        batsman.ForgetCounts();
        batsman.Bat(5 * Minute);

        Assert.True(batsman is { Overs: >= 3, Hits: >= 12 }, $"{batsman.Hits} hits in {batsman.Overs} overs");
        Assert.Equal(0, batsman.BytesInPlay);
    }
}
