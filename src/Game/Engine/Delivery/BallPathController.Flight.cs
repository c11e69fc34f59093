using System.Numerics;
using Framework;
using Game.Data;
using Game.Match;
using Game.Presentation.Sound;

namespace Game.Engine;

// The ball on its path, from the hand until somebody or something takes it off it.
public sealed partial class BallPathController
{
    /// <summary>The ball is on its path.</summary>
    public bool mIsActualBallStart;

    /// <summary>Seconds since the release.</summary>
    public float mActualBallTravelTime;

    /// <summary>The bowler lets go.</summary>
    public void ThrowBall()
    {
        if (ballPhysics.mStateForNoBallControl == StateForNoBallControl.eEarly)
            return;
        if (mIsMakeWkActive)
            MoveWk();
        mActualBallTravelTime = 0;
        mCurrentBattingStats = BattingStats.eWaitingForInput;
        mIsActualBallStart = mIsBallTargetReachedCheck = mIsBallTargetReachedCheckForWk = true;
        directMove = null;
    }

    /// <summary>The ball leaves its path and is free, with the speed that it has.</summary>
    public void DoAfterBallCrossedLastPoint()
    {
        mIsBallAwayFromBody = mIsActualBallStart = false;
        ballPhysics.LetGo(Flight.VelocityAt(mActualBallTravelTime));
        SetMarkerActiveState(false);
        SetEnableStatusForNoBallLengthObj(false);
        if (!Engine.isReplayOn)
            RememberDelivery();
    }

    /// <summary>The ball is over; if it was still on its way, nothing more comes of it.</summary>
    internal void DropDelivery()
    {
        mIsActualBallStart = false;
        mCurrentBattingStats = BattingStats.eNone;
        SetMarkerActiveState(false);
    }

    /// <summary>The computer's batsmen learn from what a bowler bowls again and again.</summary>
    private void RememberDelivery()
    {
        if ((mGameMode != GameMode.SEASON && !mGameMode.IsQuickMatch()) || mBowlingUIController.mBowlerDeliveryData is not { } delivery)
            return;
        var profile = ProfileManager.Instance;
        var bowler = mBowlingUIController.currentAssignedCricketer!._CricketerId;
        var repeats = profile.GetPrevBallDeliveryIdOfBawler(bowler) == delivery._DeliveryID;
        profile.SetPrevBallCatchDropStatus(false);
        profile.SetNCountOfBowler(bowler, repeats ? profile.GetNCountOfBowler(bowler) + 1 : 1);
        profile.SetPrevBallDeliveryIdOfBawler(bowler, delivery._DeliveryID);
    }

    private void FlyOn()
    {
        if (!mIsActualBallStart || Engine.isPaused)
            return;
        var before = mActualBallTravelTime;
        mActualBallTravelTime += Clocks.Match.Delta;
        if (directMove is { } move)
        {
            FlyDirectly(move);
            return;
        }
        ballPhysics.Carry(Flight.PlaceAt(mActualBallTravelTime), Flight.VelocityAt(mActualBallTravelTime));
        var pitches = Flight.ArrivalAt(SEGMENT_COUNT - 1);
        if (before < pitches && mActualBallTravelTime >= pitches)
            Pitched();
    }

    private void Pitched()
    {
        SetMarkerActiveState(false);
        ballphysicsScript.SoundOf(SoundManager.SFX.BAT_HIT_PITCH);
        Engine.ballHitPos = mActualPointerPos;
        scuff.Transform.Position = mActualPointerPos with { Y = 0 };
        scuff.Object.IsActive = true;
    }
}
