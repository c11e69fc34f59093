using Game.Economy;

namespace Game.Match;

/// <summary>One bowler's line on the scorecard.</summary>
public sealed partial class Bowler(int team, Cricketer cricketer)
{
    /// <summary>His place in his team.</summary>
    public int _IndexTeam = team;
    public Cricketer mAssignedCricketer = cricketer;

    public int mBall;
    public int mRun;
    public int mWide;

    /// <summary>His own wickets: a run-out is nobody's.</summary>
    public int mWicket;
    public int mNoBall;
    public int mMadenOver;
    public int mExtraBall;

    /// <summary>All runs off his wides and no-balls, those off the bat included.</summary>
    public int mExtraRun;
    public int mCurrentOverRun;
    public int mCatchOuts;
    public int mCatchesMissed;
    public int mBowledOuts;
    public int mLBWOuts;

    /// <summary>Runs an over.</summary>
    public float GetEconomyRate() => mBall == 0 ? 0 : Figures.Rounded(mRun * 6, mBall);

    /// <summary>His complete overs, and the balls of the one he is in.</summary>
    public int GetTotalOver(out int balls)
    {
        balls = mBall % 6;
        return mBall / 6;
    }
}
