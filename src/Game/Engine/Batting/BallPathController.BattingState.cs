using System.Numerics;

namespace Game.Engine;

// What the batsman does with the delivery.
public sealed partial class BallPathController
{
    public BattingStats mCurrentBattingStats;
    public BallResult mCurrentBallResult = BallResult.eHit;
    public OutThroughResult mCurrentOutThroughResult;
    public TimingStatus mCurrentTimingStatus;

    public bool mLoftStatusForBatting;
    public bool mStrokeStatusForBatting;
    public bool mDefendStatusForBatting;
    public bool mChargeStatusForBatting;

    /// <summary>The player's shot for this ball is chosen.</summary>
    public bool mInputTackenSuccess;

    /// <summary>The shot has just been started; the batsmen's script clears it.</summary>
    public bool mIsPerfectAnimTime;

    /// <summary>The catch that this ball offers is dropped.</summary>
    public bool mIsCatchDrop;

    /// <summary>The velocity with which the ball leaves the bat.</summary>
    public Vector3 mFinalForceValue;

    /// <summary>Which of the candidate shots is played; −1 when none is.</summary>
    public int mFinalDataIndexForBatting = -1;

    public Edge IsEdge { get; set; }
}
