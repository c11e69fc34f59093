namespace Game.Match;

/// <summary>The batting side's totals and its overs, one after the other.</summary>
/// <param name="overs">So many overs get their room at once; a longer innings finds more.</param>
public sealed class Matchscore(int overs = Matchscore.UsualOvers)
{
    public const int UsualOvers = 20;
    public const int WicketsOfAnInnings = 10;

    /// <summary>Balls of the innings, wides and no-balls not counted. A historical match begins with some.</summary>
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
    public List<CurrentOver> mOverDataList = new(overs);
    public int mWicket;
    public List<ScoreCard.FallOfWicket> mFallOfWicketList = new(WicketsOfAnInnings);

    // Made beforehand, so that entering a ball asks for no memory that stays.
    private readonly Stack<CurrentOver> oversToCome = new(Enumerable.Range(0, overs).Select(static _ => new CurrentOver()));

    // Balls that miscounted overs had too few, so that they count as whole overs all the same.
    private int ballsMissing;

    /// <summary>The innings so far, such as "13.4".</summary>
    public string Overs => OversBowled.ToString();

    /// <summary>The coming ball is a free hit.</summary>
    public bool IsFreeHitDue => mOverDataList is [.., { IsFreeHitDue: true }];

    // Until the umpire calls it, an over of seven goes on to "13.6".
    internal OverCount OversBowled => mOverDataList is [.., { IsComplete: false, _ValidBallCount: >= CurrentOver.BallsInOver and var balls }]
        ? new((mBall + ballsMissing - balls) / CurrentOver.BallsInOver, balls)
        : new((mBall + ballsMissing) / CurrentOver.BallsInOver, (mBall + ballsMissing) % CurrentOver.BallsInOver);

    /// <summary>The over in progress, or the one just finished; the first one begins by being asked for.</summary>
    public CurrentOver GetCurrentOver()
    {
        if (mOverDataList.Count == 0)
            BeginOver();
        return mOverDataList[^1];
    }

    /// <summary>Overs completed.</summary>
    public int GetCurrentOverNo() => OversBowled.Complete;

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
            mFallOfWicketList.Add(new ScoreCard.FallOfWicket(mRun, OversBowled));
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
        if (GetCurrentOver().IsComplete)
            ballsMissing += CurrentOver.BallsInOver - GetCurrentOver()._ValidBallCount;
    }

    private void BeginOver() => mOverDataList.Add(oversToCome.TryPop(out var over) ? over : new CurrentOver());
}
