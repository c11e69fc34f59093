using Game.Presentation.Sound;

namespace Game.Engine;

// The ball on its path, from the hand until somebody or something takes it off it.
public sealed partial class BallPathController
{
    /// <summary>The ball is on its path.</summary>
    public bool mIsActualBallStart { get; private set; }

    /// <summary>Seconds since the release.</summary>
    public float mActualBallTravelTime { get; private set; }

    /// <summary>The bowler lets go.</summary>
    public void ThrowBall()
    {
        if (ballPhysics.mStateForNoBallControl == StateForNoBallControl.eEarly)
            return;
        if (mIsMakeWkActive)
            keeper.SetOff();
        mActualBallTravelTime = 0;
        mCurrentBattingStats = BattingStats.eWaitingForInput;
        mIsActualBallStart = mIsBallTargetReachedCheck = true;
    }

    /// <summary>The ball leaves its path and is free, with the speed that it has.</summary>
    public void DoAfterBallCrossedLastPoint()
    {
        mIsBallAwayFromBody = mIsActualBallStart = false;
        ballPhysics.LetGo(Flight.VelocityAt(mActualBallTravelTime));
        SetMarkerActiveState(false);
        SetEnableStatusForNoBallLengthObj(false);
    }

    /// <summary>The ball is over; if it was still on its way, nothing more comes of it.</summary>
    internal void DropDelivery()
    {
        mIsActualBallStart = false;
        mCurrentBattingStats = BattingStats.eNone;
        step.Cancel();
        SetMarkerActiveState(false);
    }

    private void FlyOn()
    {
        if (!mIsActualBallStart || Engine.isPaused)
            return;
        var before = mActualBallTravelTime;
        mActualBallTravelTime += Clocks.Match.Delta;
        ballPhysics.Carry(Flight.PlaceAt(mActualBallTravelTime), Flight.VelocityAt(mActualBallTravelTime));
        var pitches = Flight.ArrivalAt(DeliveryPath.SEGMENT_COUNT - 1);
        if (before < pitches && mActualBallTravelTime >= pitches)
            Pitched();
    }

    private void Pitched()
    {
        SetMarkerActiveState(false);
        ballphysicsScript.SoundOf(SoundManager.SFX.BAT_HIT_PITCH);
        Engine.ballHitPos = mActualPointerPos;
        if (!Engine.isReplayOn)
            marks.Scuff(mActualPointerPos);
    }
}
