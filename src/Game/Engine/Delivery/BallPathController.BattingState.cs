namespace Game.Engine;

// How far the batsman is with this delivery, and what became of the ball at his bat.
public sealed partial class BallPathController
{
    public BattingStats mCurrentBattingStats;
    public BallResult mCurrentBallResult = BallResult.eHit;
    public OutThroughResult mCurrentOutThroughResult;
    public TimingStatus mCurrentTimingStatus;

    /// <summary>What the player has set the next shot to.</summary>
    public bool mLoftStatusForBatting;
    public bool mStrokeStatusForBatting;
    public bool mDefendStatusForBatting;
    public bool mChargeStatusForBatting;

    /// <summary>The player's shot for this ball is chosen.</summary>
    public bool mInputTackenSuccess;

    /// <summary>The catch that this ball offers is dropped.</summary>
    public bool mIsCatchDrop;

    /// <summary>The path point at which the computer's bat meets the ball.</summary>
    public int minDistanceIndexObj;
}
