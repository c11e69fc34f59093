using System.Numerics;
using Framework;
using Framework.Tweens;
using Game.Match;

namespace Game.Engine;

// Works the delivery out before it is bowled, so that keeper and batsman can be there in time.
public sealed partial class BallPathController
{
    // A right-hander's wide lies outside this range across the stumps; a left-hander's is its mirror image.
    private const float mMaxWideXRange = 1.3f;
    private const float mMinWideXRange = -0.15f;

    /// <summary>When the ball is where.</summary>
    internal DeliveryFlight Flight { get; } = new(2 * SEGMENT_COUNT);

    /// <summary>When the ball will be where: seconds since the release, tick by tick, and its z.</summary>
    public readonly List<float> BallTimeHolder = [];
    public readonly List<float> BallPosHolder = [];

    /// <summary>The ball would hit the stumps, and where.</summary>
    public bool mIsBowledOutPossible;
    public Vector3 mStumpPoint;

    /// <summary>The ball would be a wide, by where it passes the stumps.</summary>
    public bool mIsBallCanbeWideForBatting;
    public float mWideBallXPos;

    /// <summary>The delivery is worked out and the controls know it.</summary>
    public bool isDummyBallThrown;

    private bool hitsStumps;
    private bool isWorkedOut;

    public void OnClickGoButton()
    {
        OnClickTestButton();
        OnClickFinalButton();
    }

    public void OnClickFinalButton()
    {
        ResetBall();
        ThrowDummyBallToGetBowledStatus();
        SetPitchLengthPercentage();
        if (UserBats)
            WaitAndUpdateFinalBallForBatting();
        else
            WaitAndUpdateFinalBall();
        if (mIsMakeWkActive)
        {
            SelectIdealWkAnimation();
            AdjustWkTargetPoint();
        }
        ThrowDummyBall();
        isWorkedOut = true;
    }

    /// <summary>Clears what the last delivery left.</summary>
    public void ResetBall()
    {
        IsEdge = Edge.None;
        mIsActualBallStart = mIsBowledOutPossible = mIsCatchDrop = mInputTackenSuccess = false;
        mIsBallTargetReachedCheck = mIsBallTargetReachedCheckForWk = mIsBallAwayFromBody = isMissJudged = isWorkedOut = isDummyBallThrown = false;
        ballPhysics.mIsLbwOutForAI = ballPhysics.mIsLbwNotOutForAI = false;
        currPitchingState = eDrsPitchingState.None;
        currStumpHittingState = eDrsStumpHittingState.None;
        mReadyToReplay = false;
        mActualBallTravelTime = 0;
        mSingleBallRunningCount = 0;
        mCurrentOutThroughResult = OutThroughResult.eNone;
        totalPossibleShotsIndex.Clear();
        Engine.setCompulsaryCatch(false);
    }

    /// <summary>Follows the path through the line of the stumps.</summary>
    private void ThrowDummyBallToGetBowledStatus()
    {
        Flight.Plan(P0, dataHolder, speed);
        mStumpPoint = Flight.PlaceAt(Flight.ArrivalAtZ(-Pitch.StumpsZ));
        hitsStumps = MathF.Abs(mStumpPoint.X) <= Pitch.StumpsHalfWidth + BallMotion.Radius && mStumpPoint.Y <= Pitch.StumpsHeight + BallMotion.Radius;
        mIsBowledOutPossible = hitsStumps && Engine.wicketsObj.CanBeHit && mGameMode != GameMode.PRACTICE;
        var across = Engine.isBatsmanLefty ? -mStumpPoint.X : mStumpPoint.X;
        mIsBallCanbeWideForBatting = across is > mMaxWideXRange or < mMinWideXRange;
        mWideBallXPos = mIsBallCanbeWideForBatting ? mStumpPoint.X : 0;
    }

    private void WaitAndUpdateFinalBallForBatting()
    {
        mCurrentBattingAIDataHolder.mIsLeftyBatsman = Engine.isBatsmanLefty;
        mIsMakeWkActive = true;
    }

    private void WaitAndUpdateFinalBall()
    {
        UpdateCurrentBallResult();
        SelectIdealShot();
        AdjustTargetPoint();
        SetAfterHitBallDirection();
    }

    /// <summary>Notes for every tick where the ball will be, and when those who must meet it have to start.</summary>
    private void ThrowDummyBall()
    {
        Flight.Plan(P0, dataHolder, speed);
        BallTimeHolder.Clear();
        BallPosHolder.Clear();
        for (var tick = 0; tick == 0 || BallTimeHolder[^1] < Flight.Seconds; tick++)
        {
            BallTimeHolder.Add(tick * World.TickSeconds);
            BallPosHolder.Add(Flight.PlaceAt(BallTimeHolder[^1]).Z);
        }
        if (mIsMakeWkActive)
            AnimStartZPosForWk = ZBefore(minDistanceIndexObjForWk, _WKDataHolder.GetPerfectBallCatchTime());
        if (!UserBats)
            AnimStartZPosForBatsman = ZBefore(minDistanceIndexObj, mCurrentBattingAIDataHolder.GetPerfectShotTime());
    }

    /// <summary>Where the ball is so many seconds before it reaches a point of its path.</summary>
    private float ZBefore(int point, float lead) => Flight.PlaceAt(MathF.Max(0, Flight.ArrivalAt(point) - lead)).Z;

    /// <summary>The controls hear of it in the tick after they have handed the ball over, when they are done with it.</summary>
    private void OnHandleBallPathCreationDoneCallBack()
    {
        if (!isWorkedOut)
            return;
        isWorkedOut = false;
        isDummyBallThrown = true;
        OnShowLenghtButton(false);
        SetBallTrajectoryStatus(false);
        OnHandleFinalBowlingDone.Raise();
    }
}
