namespace Game.Match;

/// <summary>The batting side's totals and its overs, one after the other.</summary>
public sealed partial class Matchscore
{
    public int mBall;
    public int mRun;
    public int mExtra;
    public int mWide;
    public List<CurrentOver> mOverDataList = [];
    public int mWicket;
    public List<ScoreCard.FallOfWicket> mFallOfWicketList = [];

    /// <summary>The over in progress, or the one just finished; the first one begins by being asked for.</summary>
    public CurrentOver GetCurrentOver()
    {
        if (mOverDataList.Count == 0)
            mOverDataList.Add(new CurrentOver());
        return mOverDataList[^1];
    }

    public int GetCurrentOverNo() => mBall / 6;
}
