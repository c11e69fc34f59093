using System.Numerics;

namespace Game.Engine;

// Works the delivery out before it is bowled, so that keeper and batsman can be there in time.
public sealed partial class BallPathController
{
    private readonly Signal OnHandleFinalBowlingDone = new();

    /// <summary>The keeper takes part in this delivery.</summary>
    private bool mIsMakeWkActive;
    private bool hitsStumps;
    private bool isWorkedOut;

    /// <summary>The ball would hit the stumps, and they are in play.</summary>
    public bool mIsBowledOutPossible { get; private set; }

    /// <summary>Where the ball comes to the line of the stumps.</summary>
    public Vector3 mStumpPoint { get; private set; }

    /// <summary>When the ball is where.</summary>
    internal DeliveryFlight Flight { get; } = new(2 * DeliveryPath.SEGMENT_COUNT);

    /// <summary>The delivery is worked out: the bowler may run in.</summary>
    public void RegisterFinalBowlingDone(Action callback) => OnHandleFinalBowlingDone.Add(callback);

    public void UnRegisterFinalBowlingDone(Action callback) => OnHandleFinalBowlingDone.Remove(callback);

    public void OnClickGoButton()
    {
        OnClickTestButton();
        OnClickFinalButton();
    }

    public void OnClickFinalButton()
    {
        ResetBall();
        ThrowDummyBallToGetBowledStatus();
        mCurrentBattingAIDataHolder.mIsLeftyBatsman = Engine.isBatsmanLefty;
        mIsMakeWkActive = true;
        if (!UserBats)
            WaitAndUpdateFinalBall();
        if (mIsMakeWkActive)
            keeper.Choose(Delivery, mPitchLengthPercentage);
        Flight.Plan(Delivery.P0, Delivery.Points, speed);
        keeper.Time(Flight);
        SetProperPosNew();
        RememberDelivery();
        isWorkedOut = true;
    }

    /// <summary>Clears what the last delivery left.</summary>
    public void ResetBall()
    {
        IsEdge = Edge.None;
        mIsActualBallStart = mIsBowledOutPossible = mIsCatchDrop = mInputTackenSuccess = false;
        mIsBallTargetReachedCheck = mIsBallAwayFromBody = isMissJudged = isWorkedOut = mReadyToReplay = false;
        ballPhysics.mIsLbwOutForAI = ballPhysics.mIsLbwNotOutForAI = false;
        Finding = default;
        mActualBallTravelTime = 0;
        mCurrentOutThroughResult = OutThroughResult.eNone;
        Engine.setCompulsaryCatch(false);
    }

    /// <summary>The ball script calls this when a run-up begins. The batsman is across as the ball is let go.</summary>
    internal void BowlerRunsIn()
    {
        if (!UserBats || Engine.isReplayOn)
            step.Plan(GetCurrentBatsmanObj(), UserBats ? playerStoodAt : computerStandsAt, Engine.mCoreBowlingScript.SecondsToRelease + contactAt / 3, Engine.isBatsmanLefty);
        marker.ShrinkTo(mActualPointerPos);
    }

    /// <summary>Follows the path through the line of the stumps.</summary>
    private void ThrowDummyBallToGetBowledStatus()
    {
        Flight.Plan(Delivery.P0, Delivery.Points, speed);
        mStumpPoint = Flight.PlaceAt(Flight.ArrivalAtZ(-Pitch.StumpsZ));
        hitsStumps = MathF.Abs(mStumpPoint.X) <= Pitch.StumpsHalfWidth + BallMotion.Radius && mStumpPoint.Y <= Pitch.StumpsHeight + BallMotion.Radius;
        mIsBowledOutPossible = hitsStumps && Engine.wicketsObj.CanBeHit && !Rules.IsInNets;
        mIsBallCanbeWideForBatting = true;
    }

    /// <summary>Keeps count of what a bowler bowls again and again.</summary>
    private void RememberDelivery()
    {
        if (!Rules.HasTwoInnings || mBowlingUIController.mBowlerDeliveryData is not { } delivery)
            return;
        var profile = ProfileManager.Instance;
        var bowler = mBowlingUIController.currentAssignedCricketer!._CricketerId;
        var repeats = profile.GetPrevBallDeliveryIdOfBawler(bowler) == delivery._DeliveryID;
        profile.SetPrevBallCatchDropStatus(false);
        profile.SetNCountOfBowler(bowler, repeats ? profile.GetNCountOfBowler(bowler) + 1 : 1);
        profile.SetPrevBallDeliveryIdOfBawler(bowler, delivery._DeliveryID);
    }

    /// <summary>The controls hear of it in the tick after they have handed the ball over, when they are done with it.</summary>
    private void OnHandleBallPathCreationDoneCallBack()
    {
        if (!isWorkedOut)
            return;
        isWorkedOut = false;
        OnShowLenghtButton(false);
        SetBallTrajectoryStatus(false);
        OnHandleFinalBowlingDone.Raise();
    }
}
