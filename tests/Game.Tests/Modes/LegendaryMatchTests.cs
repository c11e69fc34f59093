using Game.Data;
using Game.Match;
using Game.Modes;

namespace Game.Tests.Modes;

public sealed class LegendaryMatchTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(11)]
    public void TheModelPlayerPlaysAChaseToItsEnd(int set)
    {
        using var game = new ModelMatch(new LegendaryPlace(set, 0));
        var result = game.PlayMatch();
        Assert.Equal(game.Legendary.RemainingRuns <= 0 ? GameResult.WON : GameResult.LOST, result);
    }
}
