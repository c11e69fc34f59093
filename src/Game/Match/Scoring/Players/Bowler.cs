namespace Game.Match;

/// <summary>One bowler's line on the scorecard.</summary>
public sealed class Bowler(int team, Cricketer cricketer)
{
    /// <summary>His place in his team.</summary>
    public int _IndexTeam = team;
    public Cricketer mAssignedCricketer = cricketer;

    public int mBall;
    public int mRun;
    public int mWide;

    /// <summary>What his wides cost: this is what stands in most published cards.</summary>
    public int mWideRun;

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

    private int ballsThisOver;
    private bool hasFinishedOver;

    // Balls that miscounted overs had too few, so that they count as whole overs all the same.
    private int ballsMissing;

    /// <summary>His overs, such as "3.4".</summary>
    public string Overs => new OverCount(GetTotalOver(out var balls), balls).ToString();

    private int BallsOfSixABallOvers => mBall + ballsMissing;

    /// <summary>Runs an over.</summary>
    public float GetEconomyRate() => mBall == 0 ? 0 : Figures.Rounded(mRun * CurrentOver.BallsInOver, BallsOfSixABallOvers);

    /// <summary>His complete overs, and the balls of the one he is in.</summary>
    public int GetTotalOver(out int balls)
    {
        balls = BallsOfSixABallOvers % CurrentOver.BallsInOver;
        return BallsOfSixABallOvers / CurrentOver.BallsInOver;
    }

    /// <summary>He is handed an over.</summary>
    public void InitBowlerParameter()
    {
        mCurrentOverRun = 0;
        ballsThisOver = 0;
        hasFinishedOver = false;
    }

    /// <summary>Adds a ball that he bowled.</summary>
    public void SetBowlerParameter(BallResultParameterStruct ball)
    {
        if (hasFinishedOver)
            InitBowlerParameter();
        mRun += ball.Conceded;
        mCurrentOverRun += ball.Conceded;
        mWideRun += ball.WideRuns;
        if (ball._IsWide)
            mWide++;
        if (ball._IsNoBall)
            mNoBall++;
        if (ball._IsWide || ball._IsNoBall)
        {
            mExtraBall++;
            mExtraRun += ball.Conceded;
        }
        AddWicket(ball);
        if (ball.CountsInOver)
            AddValidBall(ball.OverLength);
    }

    private void AddWicket(in BallResultParameterStruct ball)
    {
        if (!ball.IsBowlersWicket)
            return;
        mWicket++;
        switch (ball._Outresult)
        {
            case BatsMan.OutResult.BOWLED:
                mBowledOuts++;
                break;
            case BatsMan.OutResult.CATCH:
                mCatchOuts++;
                break;
            case BatsMan.OutResult.LBW:
                mLBWOuts++;
                break;
        }
    }

    private void AddValidBall(int overLength)
    {
        mBall++;
        ballsThisOver++;
        if (ballsThisOver < overLength)
            return;
        hasFinishedOver = true;
        ballsMissing += CurrentOver.BallsInOver - overLength;
        if (mCurrentOverRun == 0)
            mMadenOver++;
    }
}
