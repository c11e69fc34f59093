namespace Game.Engine;

// How far the batsman is with this delivery, and what became of the ball at his bat.
public sealed partial class BallPathController
{
    public BattingStats mCurrentBattingStats { get; private set; }

    public BallResult mCurrentBallResult { get; private set; } = BallResult.eHit;

    public TimingStatus mCurrentTimingStatus { get; private set; }

    /// <summary>The fielders may call a catch off, or make one.</summary>
    public OutThroughResult mCurrentOutThroughResult;

    /// <summary>What the player has set the next shot to.</summary>
    public bool mLoftStatusForBatting;
    public bool mStrokeStatusForBatting;
    public bool mDefendStatusForBatting;
    public bool mChargeStatusForBatting;

    /// <summary>The player's shot for this ball is chosen.</summary>
    public bool mInputTackenSuccess { get; private set; }

    /// <summary>The catch that this ball offers is dropped.</summary>
    public bool mIsCatchDrop;
}
