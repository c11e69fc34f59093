namespace Game.Engine;

// First step: which of his deliveries the bowler bowls, and what part of the pitch he may aim at with it.
public sealed partial class BowlingUIController
{
    private static readonly Band LessonWidth = new(20, 60);

    private readonly ComputerBowler computer = new();

    /// <summary>The place on the panel of the delivery that is lit: the one that was bowled last, or the one that a lesson teaches.</summary>
    internal int SuggestedDelivery => Path.IsBowlingFTUEActive() ? TaughtDelivery
        : mCurrentBowlingDeliveryTypeIndex < currentAssignedCricketer!.bOWLING_DELIVERY_TYPEs.Count ? mCurrentBowlingDeliveryTypeIndex : 0;

    /// <summary>The player, or the computer for itself, picks one of the bowler's deliveries.</summary>
    public void OnClickBallType(int aDeliveryTypeIndex, bool aAutoTouchForBatting = false)
    {
        if (aAutoTouchForBatting == IsPlayers || (IsPlayers && (!IsChoosingDelivery || IsHeld)) || currentAssignedCricketer is not { } bowler)
            return;
        if (Path.IsBowlingFTUEActive() && aDeliveryTypeIndex != TaughtDelivery)
            return;
        (mIsBallDeliverySelected, offersDeliveries) = (true, false);
        Hud.DeliveryIsChosen();
        Hud.LockFieldingChangeOptions(true);
        mCurrentBowlingDeliveryTypeIndex = aDeliveryTypeIndex;
        mBowlerDeliveryData = bowler._BowlerDeliveryDataLst[aDeliveryTypeIndex];
        mCurrentSelectedBallType = CurrentDelivery;
        meters.LayOut(mBowlerDeliveryData, Dial);
        Path.OnSliderValueChangeInSwing(0);
        Path.SpineValue = 0;
        TellLesson(FTUEType.eBowlingDeliverySelectionWithHand);

        var (x, y) = IsPlayers ? AimableArea(mBowlerDeliveryData) : AimForComputer(bowler);
        Path.SetPitchBouder(x.From, x.To, y.From, y.To, bowler._BowlingRarity);
        Path.OnClickTestButton();
        if (IsPlayers)
            Cameras.MoveCamForTrajectoryView();
        mCurrentUserControlState = UserControlState.ePitchMarker;
    }

    private (Band X, Band Y) AimableArea(BowlerDeliveryData delivery)
    {
        var across = Path.IsBowlingFTUEActive() ? LessonWidth : new Band(delivery._x1_PitchBoundary_TOTAL, delivery._x2_PitchBoundary_TOTAL);
        return (StrikersHand == Cricketer.HAND.LEFT ? Mirrored(across) : across,
            new Band(delivery._y1_PitchBoundary_TOTAL, delivery._y2_PitchBoundary_TOTAL));
    }

    private static Band Mirrored(Band across) => new(100 - across.To, 100 - across.From);

    /// <summary>The computer bowls any of the bowler's deliveries.</summary>
    private void StartAutoBowlingFeature()
    {
        var deliveries = currentAssignedCricketer!.bOWLING_DELIVERY_TYPEs.Count;
        OnClickBallType(RandomSource.Play.Range(0, Math.Max(1, deliveries)), aAutoTouchForBatting: true);
        FinishStep();
    }

    /// <summary>Gives the ball what its kind asks for, and aims off for it, so that it still comes to where it should.</summary>
    private (Band X, Band Y) AimForComputer(Cricketer bowler)
    {
        if (Dial.IsSet)
            SetMovement(DialMeter.Draw(TutorialBall?._ForceShotParam._SpinSelectionVal ?? ComputerBowler.DrawDialQuality()));
        var (x, y) = TutorialBall is { } scripted
            ? ComputerBowler.DrawFrom(scripted._BowlingDeliveryZoneData, StrikersHand)
            : ComputerBowler.GetFinalZoneValues(bowler, StrikersHand, mayStray: !Path.Rules.IsInNets);
        var across = x + Path.DriftAtStriker(mCurrentSelectedBallType, y);
        return (new Band(across, across), new Band(y, y));
    }
}
