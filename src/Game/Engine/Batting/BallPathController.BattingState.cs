/*
 * Keeps the batting side's state for a delivery: the candidate shots, the velocity off the bat and
 * how the ball turned out. A ball let past goes through PlayNoShot, which records the miss and has
 * SetCurrentOutStatusForBatting turn the bowled-out forecast into a result. TriggerBoldNew passes
 * a bowled dismissal on to the ball module.
 */
using System.Numerics;
using Game.Data;
using Game.Fielding;
using Game.Hud;

namespace Game.Engine;

// What the batsman does with the delivery.
public sealed partial class BallPathController
{
    public readonly List<int> totalPossibleShotsIndex = [];
    public DataHolderForManualBatting dataHolderForManualBattingNew;

    /// <summary>The velocity with which the ball leaves the bat.</summary>
    public Vector3 mFinalForceValue;

    /// <summary>Which of the candidate shots is played; −1 when none is.</summary>
    public int mFinalDataIndexForBatting = -1;
    public float AnimStartZPosForBatsman;
    private bool isMissJudged;

    public BattingAIDataHolder mCurrentBattingAIDataHolder { get; } = BattingTuning.NewShotTable();

    public Edge IsEdge { get; set; }

    /// <summary>
    /// Starts as Nobody, not null, so it can be called before a HUD is set.
    /// </summary>
    public IEngineHud Hud { get; set; } = IEngineHud.Nobody;

    public UserInputControlType pUserControlType => UserInputControlType.Swipe2;

    public bool TakeSwipe(Vector2 swipe) => false;

    public void CollideWithBat(float aBallInvercePosY, bool aIsForReplay)
    {
    }

    public void SetAfterHitBallForce(float x, float y, float z) => mFinalForceValue = new Vector3(x, y, z);

    public void SetShotName_Replay()
    {
    }

    public bool CheckForBowledOutPossibility() => mIsBowledOutPossible;

    /// <summary>
    /// Only the first call decides: if it finds no bowled-out chance the result is eNone, and a
    /// later call keeps that even if mIsBowledOutPossible has since turned true, as long as
    /// isMissJudged is set.
    /// </summary>
    public void SetCurrentOutStatusForBatting()
    {
        if (!isMissJudged)
            mCurrentOutThroughResult = mIsBowledOutPossible ? OutThroughResult.eOutThroughBowled : OutThroughResult.eNone;
        isMissJudged = true;
    }

    /// <summary>
    /// Checks neither the forecast nor the settled result, so the caller must know the batsman is
    /// bowled.
    /// </summary>
    public void TriggerBoldNew() => Engine.mCoreBallModule.setOutStatus(true, CoreEngineInterfaceScript.CEI_OUTSTATE.OUTBOWLED);

    public void UpdateWideBallResult()
    {
    }

    public bool GetChargeStatusForBatting() => false;

    public void SetDiffTextOnTimingMeter(string aEdgeTxt)
    {
    }

    public void RunButtonState(RunScript.RunButtonType type, bool shown)
    {
    }

    private void StartShotWhenDue()
    {
    }

    private void PlayNoShot()
    {
        mCurrentBallResult = BallResult.eMiss;
        SetCurrentOutStatusForBatting();
        // Leaving eWaitingForInput ends the wait, so a late button press cannot play the miss
        // again.
        mCurrentBattingStats = BattingStats.eInputTacken;
    }

    private void SetAfterHitBallDirection()
    {
    }
}

public struct DataHolderForManualBatting
{
    public float _DemoBallTargetReachTime;
}
