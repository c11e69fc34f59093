namespace Game.Match;

/// <summary>In a historical match the star bats on alone: whoever is out, it is the striker.</summary>
public sealed class ScorecardLegendaryMode(IGamePlay aGamePlay) : ScoreCard(aGamePlay)
{
    protected override void HandleBatsManOut()
    {
        if (mCurrBallResultParameter._Isout)
            Dismiss(mBattingLineup._BatsManOnStrike);
    }
}
