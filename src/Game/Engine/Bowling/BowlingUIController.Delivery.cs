using Game.Economy;

namespace Game.Engine;

// First step: which of his deliveries the bowler bowls, and what part of the pitch he may aim at with it.
public sealed partial class BowlingUIController
{
    /// <summary>The player, or the computer for itself, picks one of the bowler's deliveries.</summary>
    public void OnClickBallType(int aDeliveryTypeIndex, bool aAutoTouchForBatting = false)
    {
        if (aAutoTouchForBatting == IsPlayers || (IsPlayers && isLocked) || currentAssignedCricketer is not { } bowler)
            return;
        isLocked = true;
        Hud.SetPauseButtonActive(false);
        Hud.LockFieldingChangeOptions(true);
        mCurrentBowlingDeliveryTypeIndex = aDeliveryTypeIndex;
        mBowlerDeliveryData = bowler._BowlerDeliveryDataLst.ElementAtOrDefault(aDeliveryTypeIndex) ?? PlainDelivery;
        mCurrentSelectedBallType = CurrentDelivery;
        LayOut(mBowlerDeliveryData);
        Path.OnSliderValueChangeInSwing(0);
        Path.SpineValue = 0;

        var (x, y) = IsPlayers ? AimableArea(mBowlerDeliveryData) : PitchPoint();
        Path.SetPitchBouder(x.From, x.To, y.From, y.To, bowler._BowlingRarity);
        Path.OnClickTestButton();
        if (IsPlayers)
            Cameras.MoveCamForTrajectoryView();
        mCurrentUserControlState = UserControlState.ePitchMarker;
    }

    private (Band X, Band Y) AimableArea(BowlerDeliveryData delivery)
    {
        var across = new Band(delivery._x1_PitchBoundary_TOTAL, delivery._x2_PitchBoundary_TOTAL);
        return (StrikersHand == Cricketer.HAND.LEFT ? Mirrored(across) : across,
            new Band(delivery._y1_PitchBoundary_TOTAL, delivery._y2_PitchBoundary_TOTAL));
    }

    private static Band Mirrored(Band across) => new(100 - across.To, 100 - across.From);

    /// <summary>For a bowler whose deliveries nobody has described.</summary>
    private static readonly BowlerDeliveryData PlainDelivery = new()
    {
        _DeliveryName = nameof(Cricketer.BOWLING_DELIVERY_TYPE.STRAIGHT),
        _SPEED_TOTAL_min = 50,
        _SPEED_TOTAL_max = 70,
        _SPEED_Good_min = 45,
        _SPEED_Good_max = 85,
        _SPEED_Perfect_min = 60,
        _SPEED_Perfect_max = 75,
        _x1_PitchBoundary_TOTAL = 25,
        _x2_PitchBoundary_TOTAL = 75,
        _y1_PitchBoundary_TOTAL = 10,
        _y2_PitchBoundary_TOTAL = 90,
        _x1_PitchBoundary_Perfect = 40,
        _x2_PitchBoundary_Perfect = 52,
        _y1_PitchBoundary_Perfect = 40,
        _y2_PitchBoundary_Perfect = 68,
    };
}
