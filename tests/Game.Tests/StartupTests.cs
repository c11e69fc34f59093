/*
 * Checks that two worlds created with the same seed draw the same twenty numbers in the same
 * order.
 */
using Game.Launch;

namespace Game.Tests;

public class StartupTests
{
    [Fact]
    public void The_same_seed_draws_the_same_chances()
    {
        var first = Draw();
        Assert.Equal(first, Draw());

        static int[] Draw()
        {
            var world = Startup.CreateWorld(seed: 7);
            return [.. Enumerable.Range(0, 20).Select(_ => world.Random.Range(0, 100))];
        }
    }
}
