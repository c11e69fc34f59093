using System.Numerics;
using Game.Presentation.Stadiums;

namespace Game.Engine;

// Watches the ball on its path and takes it off where it meets somebody.
public sealed partial class BallPathController
{
    /// <summary>How near to the body's middle a ball must pass to hit it.</summary>
    private const float BodyHalfWidth = 0.5f;

    /// <summary>A ball pitched shorter than this bounces over the batsman.</summary>
    private const float BodyFromLength = 20;

    /// <summary>The pad stands this far in front of the body.</summary>
    private const float PadBefore = 0.3f;

    private readonly KeeperTake keeper = new();
    private readonly BatsmanStep step = new();

    /// <summary>The batsman's body, or what stands for it.</summary>
    private Transform? mBodyPointTransform;

    private bool mIsBallTargetReachedCheck;
    private bool mIsBallAwayFromBody;

    private Vector3 BallPlace => ballPhysics.Transform.Position;

    private float BallZ => ballPhysics.Transform.Position.Z;

    /// <summary>Where an untouched ball ends its way: in the gloves, or just before it drops into the net.</summary>
    private float KeeperZ => Rules.IsInNets ? PracticeNets.Back + 1 : keeper.TakesAtZ;

    private Vector3 BodyPoint => mBodyPointTransform?.Position ?? new Vector3(GetBatsmanFixedPosX(), 1, Pitch.StrikerZ);

    protected override void Tick()
    {
        NoteTouch();
        if (Engine.isPaused && !Rules.IsTutorial)
            return;
        OnHandleBallPathCreationDoneCallBack();
        FlyOn();
        if (mIsActualBallStart && mIsMakeWkActive)
            keeper.Watch(BallZ);
        if (UserBats)
            FollowForPlayer();
        else if (mIsActualBallStart)
            FollowForComputer();
        step.Tick(Clocks.Match.Delta);
    }

    private void FollowForPlayer()
    {
        switch (mCurrentBattingStats)
        {
            case BattingStats.eWaitingForInput when Engine.isReplayOn && mReadyToReplay:
                if (mActualBallTravelTime >= shotBeganAt)
                    ReplayShot();
                break;
            case BattingStats.eInputTacken when IsReplayedContact:
                MeetBat();
                break;
            case BattingStats.eWaitingForInput:
                WaitForShot();
                break;
            case BattingStats.eInputTacken when mCurrentBallResult != BallResult.eHit && (BallZ <= Pitch.OutcomeZ || !Engine.mCoreBattingScript.MayStillHit):
                JudgeMiss();
                PassBatsman();
                break;
        }
    }

    private void FollowForComputer()
    {
        if (mIsBallTargetReachedCheck && BallZ <= AnimStartZPosForBatsman)
        {
            StartComputerShot();
            return;
        }
        if (mCurrentBallResult != BallResult.eHit)
            PassBatsman();
        else if (BallZ <= mCurrentBattingAIDataHolder.GetPerfectShotPos().Z)
            MeetBat();
    }

    private void StartComputerShot()
    {
        mIsBallTargetReachedCheck = false;
        step.Finish();
        Engine.mCoreBattingScript.PlayBatsmanShotAnim();
    }

    /// <summary>The bat didn't touch the ball: pad, stumps, body or keeper, whichever comes first.</summary>
    private void PassBatsman()
    {
        switch (mCurrentOutThroughResult)
        {
            case OutThroughResult.eOutThroughLBW:
                if (BallZ <= BodyPoint.Z + PadBefore)
                    HitPad();
                break;
            case OutThroughResult.eOutThroughBowled:
            case OutThroughResult.eNone when Rules.IsInNets && hitsStumps:
                if (BallZ <= -Pitch.StumpsZ)
                    HitStumps();
                break;
            default:
                if (PassBody() && BallZ <= KeeperZ)
                    ReachKeeper();
                break;
        }
    }

    /// <summary>A straight ball that the computer misses without being out is one that he gets in the way of.</summary>
    /// <returns>True once the ball is past the body.</returns>
    private bool PassBody()
    {
        if (mIsBallAwayFromBody)
            return true;
        var body = BodyPoint;
        var wouldBowlHim = hitsStumps && !UserBats;
        if (wouldBowlHim || mPitchLengthPercentage > BodyFromLength)
        {
            if (BallZ > body.Z)
                return false;
            if (!Engine.isReplayOn)
                struckBody = wouldBowlHim || MathF.Abs(BallPlace.X - body.X) < BodyHalfWidth;
            if (struckBody)
            {
                HitBody();
                return false;
            }
        }
        mIsBallAwayFromBody = true;
        UpdateWideBallResult();
        if (UserBats && mCurrentBallResult == BallResult.eMiss && mIsBallCanbeWideForBatting)
            mCurrentBallResult = BallResult.eWide;
        return true;
    }

    private void HitBody()
    {
        ballPhysics.mIsLbwNotOutForAI = true;
        EndWithMiss();
        ballPhysics.MoveBallAfterHitBody(mPitchLengthPercentage);
    }

    private void HitPad()
    {
        ballPhysics.mIsLbwOutForAI = true;
        EndWithMiss();
        ballPhysics.MoveBallAfterHitPad();
    }

    private void HitStumps()
    {
        EndWithMiss();
        if (Rules.IsInNets)
            Engine.mWicketKeeperScript.PlayBowledOutWicketAnimForceFully();
        else
            TriggerBoldNew();
        ballPhysics.MoveBallAfterHitStumps();
    }

    /// <summary>In the nets nobody stands there, and the ball goes on.</summary>
    private void ReachKeeper()
    {
        EndWithMiss();
        if (Rules.IsInNets)
            return;
        if (keeper.Gloves is { } gloves)
            ballPhysics.PutInto(gloves);
        if (mCurrentBallResult == BallResult.eMiss && GetChargeStatusForBatting())
            Engine.mWicketKeeperScript.PlayStumpinAnimationNew();
    }

    /// <summary>The ball leaves its path untouched by the bat, and the player's meter says so.</summary>
    private void EndWithMiss()
    {
        mCurrentBattingStats = BattingStats.eNone;
        DoAfterBallCrossedLastPoint();
        if (!UserBats)
            return;
        Hud.UpdateBattingTimingMeter();
        if (mCurrentBallResult == BallResult.eMiss)
            SetDiffTextOnTimingMeter("MISS");
    }
}
