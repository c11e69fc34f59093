namespace Game.Match;

/// <summary>The batting side's totals and its overs, one after the other.</summary>
public sealed class Matchscore
{
    private const int UsualOvers = 20;

    /// <summary>Balls of the innings, wides and no-balls not counted.</summary>
    public int mBall;
    public int mRun;

    /// <summary>All runs that are nobody's with the bat; the five columns below add up to it.</summary>
    public int mExtra;
    public int mWideRun;
    public int mNoBallRun;
    public int mByeRun;
    public int mLegByeRun;
    public int mPenaltyRun;

    /// <summary>Wide balls, whatever they cost.</summary>
    public int mWide;
    public List<CurrentOver> mOverDataList = new(UsualOvers);
    public int mWicket;
    public List<ScoreCard.FallOfWicket> mFallOfWicketList = [];

    // Made beforehand, so that entering a ball asks for no memory that stays.
    private readonly Stack<CurrentOver> oversToCome = new(Enumerable.Range(0, UsualOvers).Select(static _ => new CurrentOver()));

    /// <summary>The innings so far, such as "13.4". An over that the umpire miscounted is an over all the same.</summary>
    public string Overs => Figures.Overs(GetCurrentOverNo(), IsOverInProgress ? mOverDataList[^1]._ValidBallCount : 0);

    private bool IsOverInProgress => mOverDataList is [.., { IsComplete: false }];

    /// <summary>The over in progress, or the one just finished; the first one begins by being asked for.</summary>
    public CurrentOver GetCurrentOver()
    {
        if (mOverDataList.Count == 0)
            BeginOver();
        return mOverDataList[^1];
    }

    /// <summary>Overs completed.</summary>
    public int GetCurrentOverNo() => mOverDataList.Count - (IsOverInProgress ? 1 : 0);

    /// <summary>Adds a ball to the totals and to its over, and says what is worth telling of it.</summary>
    public ScoreCard.ScoreEvent UpdateScore(BallResultParameterStruct ball, out int milestone, out int eventValue)
    {
        milestone = ScoreCard.FnScoreEvent(mRun, ball.Total);
        if (ball.CountsInOver)
            mBall++;
        AddRuns(ball);
        if (ball.IsDelivery)
            AddToOver(ball);
        if (ball.IsWicket)
        {
            mWicket++;
            mFallOfWicketList.Add(new ScoreCard.FallOfWicket(mRun, Overs));
        }
        return ScoreCard.FnBallResultEvent(ball, out eventValue);
    }

    private void AddRuns(in BallResultParameterStruct ball)
    {
        mRun += ball.Total;
        mExtra += ball.Extras;
        mWideRun += ball.WideRuns;
        mNoBallRun += ball.NoBallRuns;
        mByeRun += ball.ByeRuns;
        mLegByeRun += ball.LegByeRuns;
        mPenaltyRun += ball._PenaltyRun;
        if (ball._IsWide)
            mWide++;
    }

    // A wide or no-ball after the last ball of an over is the first of the next one.
    private void AddToOver(in BallResultParameterStruct ball)
    {
        if (GetCurrentOver().IsComplete)
            BeginOver();
        GetCurrentOver().UpdateCurrentOverParameter(ball);
    }

    private void BeginOver() => mOverDataList.Add(oversToCome.TryPop(out var over) ? over : new CurrentOver());
}
