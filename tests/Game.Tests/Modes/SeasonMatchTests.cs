using Game.Launch;
using Game.Match;

namespace Game.Tests.Modes;

public sealed class SeasonMatchTests
{
    [Theory]
    [InlineData(GamePlayMode.BATTING)]
    [InlineData(GamePlayMode.BOWLING)]
    [InlineData(GamePlayMode.BOTH)]
    public void TheModelPlayerPlaysEachKindOfFixtureToItsEnd(GamePlayMode kind)
    {
        using var match = new ModelMatch(new StagedFixture(kind), seed: 3);

        var result = match.PlayMatch();

        Assert.Equal(-1, match.Match.Slot.MatchIndex);
    }
}
