using System.Numerics;
using static Game.Engine.MatchSituation;

namespace Game.Engine;

/// <summary>
/// The player at the crease: his swipe or button becomes a shot, which begins when it is due and meets the ball or doesn't.
/// In a replay the shot begins when it did, and the bat meets the ball where it did.
/// </summary>
internal sealed class PlayerStriker(
    MatchSituation match, BallCarrier carrier, BallFate fate, PlayedShot shot, ShotPicker picker, ShotTiming timing, UntouchedBall untouched, BatsmanStep step)
{
    private readonly PlayerBat bat = new(match);

    /// <summary>He played a shot to the live ball, so long after the release.</summary>
    private bool mReadyToReplay;
    private float shotBeganAt;

    /// <summary>He swiped or pressed while the bowler still had the ball, which is no shot.</summary>
    private bool playedTooSoon;

    /// <summary>When and where the live ball met his bat.</summary>
    private (float Time, Vector3 Place) liveContact;

    public SwipeReader Swipes { get; } = new(match);

    /// <summary>What he has set the next shot to.</summary>
    public bool Lofts { get; set; }

    public bool Strokes { get; set; }

    /// <summary>He is to go down the pitch; once he has played, whether he did.</summary>
    public bool Charges { get => HasChosen ? shot.IsCharge : field; set; }

    public bool HasChosen { get; private set; }

    /// <summary>Of the field, that his shot is meant for.</summary>
    public int Region { get; private set; }

    /// <summary>Across the crease, as his shot began.</summary>
    public float StoodAt { get; private set; }

    private bool IsReplay => match.Engine.isReplayOn;

    private bool MeetsAgain => IsReplay && fate.Result == BallResult.eHit && carrier.Seconds >= liveContact.Time;

    private bool FacesLiveBall => fate.Stage == BattingStats.eWaitingForInput && !IsReplay;

    private bool HasBallPassed => match.BallZ <= Pitch.StrikerZ;

    private bool AwaitsInput => FacesLiveBall && !HasChosen && !HasBallPassed;

    public void Reset() => HasChosen = mReadyToReplay = playedTooSoon = false;

    public void Follow()
    {
        switch (fate.Stage)
        {
            case BattingStats.eNone when Swipes.Ended != null:
                NoteTooSoon();
                break;
            case BattingStats.eWaitingForInput when IsReplay && mReadyToReplay:
                if (carrier.Seconds >= shotBeganAt)
                    ReplayShot();
                break;
            case BattingStats.eInputTacken when MeetsAgain:
                ReplayContact();
                break;
            case BattingStats.eWaitingForInput:
                WaitForShot();
                break;
            case BattingStats.eInputTacken when fate.Result != BallResult.eHit && (match.BallZ <= Pitch.OutcomeZ || !match.Engine.mCoreBattingScript.MayStillHit):
                fate.JudgeMiss(shot.IsOffered);
                untouched.Follow();
                break;
        }
    }

    public bool TakeSwipe(Vector2 swipe)
    {
        NoteTooSoon();
        if (!AwaitsInput || !Swipes.IsAskedFor(swipe, shot.Table))
            return false;
        TakeShot(Lofts ? ShotType.LOFT : Strokes ? ShotType.STROKE : ShotType.PUSH, ShotChoice.RegionOf(swipe, match.Engine.isBatsmanLefty));
        return true;
    }

    public void TakeDefence()
    {
        if (!AwaitsInput)
            return;
        Charges = false;
        TakeShot(ShotType.PUSH, ShotChoice.Straight);
    }

    public void TakeButton(ShotType action, FootType foot)
    {
        NoteTooSoon();
        if (AwaitsInput)
        {
            var stick = match.Hud.StickDirection;
            TakeShot(action, stick == default ? ShotChoice.Straight : ShotChoice.RegionOf(stick, match.Engine.isBatsmanLefty), foot);
            StartShotWhenDue();
        }
        else if (FacesLiveBall && HasBallPassed)
        {
            PlayNoShot();
        }
    }

    public void TakeShot(ShotType action, int region, FootType foot = FootType.NONE)
    {
        var row = Tuning._TargetTimeingStatus == TimingStatus.eNone ? picker.RowFor(new ShotWish(action, region, foot, Charges)) : Tuning._TargetShotIndex;
        shot.Table.SetFinalBattingShotData(row);
        (HasChosen, Region, Lofts) = (true, region, action == ShotType.LOFT);
        shot.SetProperPosNew();
        bat.CheckAndUpdateCollider(action, shot.Table.mCurrentShotIndex);
        timing.SetTimingStaus(shot);
    }

    /// <summary>The ball touched his bat.</summary>
    public void Touch(float across, bool isShownAgain)
    {
        if (isShownAgain)
        {
            shot.Connect();
            return;
        }
        if (!shot.IsOffered || fate.Stage != BattingStats.eInputTacken || IsReplay)
            return;
        fate.JudgeHit(Lofts, timing.Status);
        shot.Send(bat.ContactAt(across, timing.Status), Lofts);
        if (shot.Edge != Edge.None)
            timing.SetDiffTextOnTimingMeter(shot.Edge == Edge.OutSide ? "KEY_METER_OUTSIDE_EDGE" : "KEY_METER_INSIDE_EDGE");
        shot.Connect();
        match.Hud.UpdateBattingTimingMeter();
    }

    public void NoteContact(Vector3 place) => liveContact = (carrier.Seconds, place);

    private void NoteTooSoon() => playedTooSoon |= match.Engine.currGameState == CoreEngineInterfaceScript.CEI_GAMESTATE.BOWLERRUN;

    private void WaitForShot()
    {
        if (Swipes.Ended is { } swipe)
            TakeSwipe(swipe);
        if (HasChosen)
            StartShotWhenDue();
        else if (HasBallPassed)
            PlayNoShot();
    }

    /// <summary>Until the ball is near enough nothing shows.</summary>
    private void StartShotWhenDue()
    {
        if (!shot.IsDue)
            return;
        (mReadyToReplay, shotBeganAt) = (true, carrier.Seconds);
        StartShot();
    }

    /// <summary>The ball is there and no shot was asked for.</summary>
    private void PlayNoShot()
    {
        shot.Table.SetFinalBattingShotData(BattingAIDataHolder.NoShot);
        timing.SetTimingStaus(shot, playedTooSoon);
        StartShot();
        fate.JudgeMiss(shot.IsOffered);
    }

    private void StartShot()
    {
        shot.Swing();
        StoodAt = match.StrikerX;
        fate.ShotBegins();
    }

    private void ReplayShot()
    {
        step.Finish();
        shot.Swing();
        fate.Stage = BattingStats.eInputTacken;

        // Who is late may meet the ball in the tick in which he begins.
        if (MeetsAgain)
            ReplayContact();
    }

    private void ReplayContact()
    {
        match.Ball.Carry(liveContact.Place);
        Touch(0, isShownAgain: true);
    }
}
