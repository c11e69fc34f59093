using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// Puts this ball before the laws in Dismissals, and tells the engine what they say.
public sealed partial class BallPathController
{
    /// <summary>How often lofted shots are caught, when that is set from afar.</summary>
    private LoftShotManipulation? _LoftShotManipulationData;
    private bool isMissJudged;
    private bool mIsBallCanbeWideForBatting;

    private float StrikerX => GetCurrentBatsmanObj().Transform.Position.X;

    /// <summary>1 when the striker's off side lies towards +x, else −1.</summary>
    private int OffSide => Engine.isBatsmanLefty ? -1 : 1;

    private BallAtStumps AtStumps => new(CheckForBowledOutPossibility(), mActualPointerPos.X * OffSide, mStumpPoint.X * OffSide);

    public bool CheckForBowledOutPossibility() => mIsBowledOutPossible && !IsBowlingFTUEActive();

    /// <summary>The player is being taught to bowl: nothing he bowls hits the stumps.</summary>
    public bool IsBowlingFTUEActive() => Rules.TeachesBowling && Hud.TeachesBowling;

    /// <summary>This ball is a wide.</summary>
    public bool GetLastBallWideStatus() => mCurrentBallResult == BallResult.eWide;

    public SceneObject GetCurrentBatsmanObj() => Engine.mCoreBattingScript.GetStrikerBatsman();

    /// <summary>Where a batsman takes guard.</summary>
    public float GetBatsmanFixedPosX() => Engine.mCoreBattingScript.GuardX;

    private void JudgeHit()
    {
        var isCaught = mLoftStatusForBatting && Dismissals.IsLoftCaught(mCurrentTimingStatus, _LoftShotManipulationData, GetCurrentRunRate());
        mCurrentOutThroughResult = isCaught ? OutThroughResult.eOutThroughCatch : OutThroughResult.eNone;
        Engine.setCompulsaryCatch(isCaught);
    }

    /// <summary>Once a ball, and not again in its replay: the verdict has chance in it.</summary>
    private void JudgeMiss()
    {
        if (isMissJudged || mCurrentBallResult != BallResult.eMiss)
            return;
        isMissJudged = true;
        mCurrentOutThroughResult = Dismissals.OfMiss(AtStumps, Dismissals.IsBeforeStumps(StrikerX));
    }

    /// <summary>On a free hit or a no-ball the stumps only fall.</summary>
    private void TriggerBoldNew()
    {
        if (!Engine.freeHitOn && !Engine.isNoBall)
            Engine.mCoreBallModule.setOutStatus(true, CEI_OUTSTATE.OUTBOWLED);
        Engine.mWicketKeeperScript.playWicketAnim(0);
    }

    /// <summary>A ball that he has once been across to stays fair.</summary>
    private void UpdateWideBallResult() => mIsBallCanbeWideForBatting &= Dismissals.IsWide(AtStumps, StrikerX * OffSide);
}
