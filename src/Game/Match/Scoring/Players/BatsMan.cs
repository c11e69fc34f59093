namespace Game.Match;

/// <summary>One batsman's line on the scorecard.</summary>
public sealed partial class BatsMan(BattingLineup? owner = null)
{
    public const string YetToBat = " ";
    public const string NotOut = "not out";

    /// <summary>His place in the batting order, kept when the order changes.</summary>
    public int _IndexTeam;
    public Cricketer mAssignedCricketer = new();

    /// <summary>His place when the line-up was made.</summary>
    public int _IndexInModelList;

    /// <summary>His figure on the field: -1 none yet, 0 and 1 the two general ones, 2 the star's own.</summary>
    public int modelIndex = -1;

    public int mBall;
    public int mMissedBall;
    public int mPowerShots;
    public int mRun;
    public int m4s;
    public int m6s;
    public bool mIsOut;
    public OutResult mOutresult;

    /// <summary>Places in the fielding team of the bowler and of the fielder who had a hand in it.</summary>
    public int mOutBowlerId;
    public int mOutAssociateFielderId;

    public bool mIsOnField;

    /// <summary>The side's wickets and runs when he was out, his own wicket included.</summary>
    public int mFallOfWicket;
    public int mFallOfRun;

    public enum OutResult
    {
        NOT_OUT,
        BOWLED,
        CATCH,
        RUNOUT,
        LBW,
        STUMPING,
        HIT_WICKET,
        OBSTRUCTING_FIELD,
        HIT_BALL_TWICE,
        HANDLED_BALL,
        TIMED_OUT,
        RETIRED_OUT,

        /// <summary>He left the field and may come back: not a wicket, and neither is the next.</summary>
        RETIRED_HURT,
        RETIRED_NOT_OUT,
    }

    internal int Id => mAssignedCricketer._CricketerId;

    /// <summary>Out or retired: another has to bat in his place.</summary>
    public bool HasLeft => mIsOut || mOutresult != OutResult.NOT_OUT;

    /// <summary>He has come in, whether he faced a ball or not.</summary>
    public bool HasBatted { get; internal set; }

    /// <summary>Runs per hundred balls.</summary>
    public float GetStrikeRate() => mBall == 0 ? 0 : Figures.Rounded(mRun * 100, mBall);

    /// <summary>Adds a ball that he faced. A wide is not faced; a no-ball is.</summary>
    public void UpdateBatsmanStats(BallResultParameterStruct ball, out int milestone)
    {
        milestone = 0;
        if (ball._IsValidBall || ball._IsNoBall)
        {
            milestone = ScoreCard.FnScoreEvent(mRun, ball.BatRuns);
            mBall++;
        }
        mRun += ball.BatRuns;
        if (ball._IsMissed)
            mMissedBall++;
        if (ball._IsPowerShot)
            mPowerShots++;
        if (ball._IsFour)
            m4s++;
        if (ball._IsSix)
            m6s++;
    }
}
