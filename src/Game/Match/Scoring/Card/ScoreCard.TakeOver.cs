namespace Game.Match;

public partial class ScoreCard
{
    /// <summary>Fills a blank card as the innings stood when the star took over. Every wicket was the striker's.</summary>
    public void BeginAt(LegendaryModeMatchData start)
    {
        (mScore.mBall, mScore.mRun, mScore.mWicket) = (start._BallsPlayed, start._MatchStartScore, start._WicketGone);
        for (var wicket = 0; wicket < start._WicketGone; wicket++)
        {
            mBattingLineup._BatsManOnStrike.mIsOut = true;
            mBattingLineup.GetNextBatsman();
        }
    }
}
