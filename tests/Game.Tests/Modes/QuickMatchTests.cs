using Game.Match;
using Game.Modes;

namespace Game.Tests.Modes;

public sealed class QuickMatchTests
{
    [Theory]
    [InlineData(TossDecision.BAT)]
    [InlineData(TossDecision.BOWL)]
    [InlineData(TossDecision.NONE)]
    public void BothSidesBatAndTheHigherScoreWins(TossDecision first)
    {
        using var match = new ModelMatch(new Friendly { First = first, Overs = 2 });
        var (opener, playerOpens) = (match.Match.mBattingTeam, match.Match.pCurrMatchData._currentGamePlayMode == GamePlayMode.BATTING);

        var set = match.PlayInnings().mScore.mRun;
        var result = match.PlayMatch();

        Assert.Same(opener, match.Match.mBowlingTeam);
        Assert.Equal(set + 1, match.Match.pCurrMatchData._TargetScore);
        Assert.Equal(set, match.Card.mMatchSummaryFirstInning[0].teamRuns);
        Assert.Equal(match.Score.mRun == set ? GameResult.TIE : match.Score.mRun < set == playerOpens ? GameResult.WON : GameResult.LOST, result);
    }
}
