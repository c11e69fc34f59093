namespace Game.Engine;

// The computer bowls: any of the bowler's deliveries, aimed where such a bowler aims, and hit as well as chance has it.
public sealed partial class BowlingUIController
{
    // Of a draw from 0 to 100.
    private const int PerfectDialBelow = 40;
    private const int PerfectSpeedBelow = 45;
    private const int PoorFrom = 80;

    /// <summary>Draws from here to 100 may be a no-ball.</summary>
    private const int MaybeNoBallFrom = 99;

    /// <summary>Only after so many points of near misses does a bowler really overstep.</summary>
    private const int Overdue = 100;
    private const int PaceNearMiss = 25;
    private const int SpinNearMiss = 15;

    private int noBallOccuranceFast;
    private int noBallOccuranceSpinner;
    private int prevCricketerId = -1;

    /// <summary>At most one no-ball until the bowler changes.</summary>
    private bool canBowlNoBall;

    private bool IsLegSpinner => currentAssignedCricketer!._BowlingType is Cricketer.BOWLING_TYPE.LEG_SPIN or Cricketer.BOWLING_TYPE.LEG_SPIN_WENDROW;

    private bool IsSpinner =>
        IsLegSpinner || currentAssignedCricketer!._BowlingType is Cricketer.BOWLING_TYPE.OFF_SPIN or Cricketer.BOWLING_TYPE.OFF_SPIN_SCARPO;

    private void StartAutoBowlingFeature()
    {
        var deliveries = currentAssignedCricketer!.bOWLING_DELIVERY_TYPEs.Count;
        OnClickBallType(RandomSource.Play.Range(0, Math.Max(1, deliveries)), aAutoTouchForBatting: true);
        FinishStep();
    }

    /// <summary>Gives the ball what its kind asks for, and aims off for it, so that it still comes to where it should.</summary>
    private (Band X, Band Y) AimForComputer()
    {
        if (DeliveryDial.Of(mCurrentSelectedBallType).IsSet)
            SetMovement(DialMeter.Draw(TutorialBall?._ForceShotParam._SpinSelectionVal ?? DrawDialQuality()));
        var (x, y) = TutorialBall is { } scripted
            ? DrawFrom(scripted._BowlingDeliveryZoneData)
            : GetFinalZoneValues(RandomSource.Play.Range(0, 100), StrikersHand);
        var across = x + Path.DriftAtStriker(mCurrentSelectedBallType, y);
        return (new Band(across, across), new Band(y, y));
    }

    private static eBowlingSelectionType DrawDialQuality() => QualityOf(RandomSource.Play.Range(0, 101), PerfectDialBelow);

    /// <summary>Draws where such a bowler pitches the ball, in percent across and along.</summary>
    private (int X, int Y) GetFinalZoneValues(int probValue, Cricketer.HAND handType)
    {
        var zones = StaticGameData.Instance.GetBattingShotOutputHolderObj()._AIBowlingZoneData;
        var lengths = IsSpinner ? zones.Y_ProbValuesSpinBowler : zones.Y_ProbValuesFastMedBowler;
        // A leg spinner turns the ball away from a right-hander as an off spinner does from a left-hander.
        var lines = !IsSpinner ? zones.X_ValuesFastMedBowler
            : IsLegSpinner == (handType != Cricketer.HAND.LEFT) ? zones.X_ValuesLegSpinBowler : zones.X_ValuesOffSpinBowler;
        var length = probValue < lengths.x ? 0 : probValue < lengths.y ? 1 : probValue < lengths.z ? 2 : 3;
        var line = lines[handType == Cricketer.HAND.LEFT ? length + 4 : length];
        var along = zones.Y_MinMaxRange[length];
        return (RandomSource.Play.Range(line.x, line.y), RandomSource.Play.Range(along.x, along.y));
    }

    private void RunSpeedBar()
    {
        CalculateBowlingTypeProbability();
        var target = currSpeedSelectionType == eBowlingSelectionType.NoBall
            ? new Band(100, 100 * (1 + NoBallZone)).Draw()
            : SpeedMeter.Draw(currSpeedSelectionType);
        speedBar.RunTo(0, target, SecondsOfRun(target));
    }

    private static float SecondsOfRun(float target) => target > 50 ? 1 : 0.5f;

    /// <summary>Draws how well the speed is hit.</summary>
    private void CalculateBowlingTypeProbability()
    {
        if (TutorialBall is { } scripted)
        {
            currSpeedSelectionType = scripted._ForceShotParam._SpeedSelectionVal;
            return;
        }
        CheckForNoBall();
        var draw = RandomSource.Play.Range(0, 101);
        currSpeedSelectionType = draw >= MaybeNoBallFrom && Oversteps() ? eBowlingSelectionType.NoBall
            : QualityOf(draw >= MaybeNoBallFrom ? RandomSource.Play.Range(0, 101) : draw, PerfectSpeedBelow);
    }

    private void CheckForNoBall()
    {
        canBowlNoBall |= prevCricketerId != currentAssignedCricketer!._CricketerId;
        prevCricketerId = currentAssignedCricketer._CricketerId;
    }

    private static eBowlingSelectionType QualityOf(int draw, int perfectBelow) =>
        draw < perfectBelow ? eBowlingSelectionType.Perfect : draw < PoorFrom ? eBowlingSelectionType.Good : eBowlingSelectionType.Poor;

    private bool Oversteps()
    {
        if (!Path.Rules.ComputerOversteps)
            return false;
        ref var nearMisses = ref IsSpinner ? ref noBallOccuranceSpinner : ref noBallOccuranceFast;
        if (nearMisses < Overdue)
        {
            nearMisses += IsSpinner ? SpinNearMiss : PaceNearMiss;
            return false;
        }
        nearMisses = 0;
        var oversteps = canBowlNoBall;
        canBowlNoBall = false;
        return oversteps;
    }
}
