using static Game.Data.Cricketer;

namespace Game.Engine;

/// <summary>How the computer bowls: aimed where such a bowler aims, hit as well as chance has it, and now and then over the line.</summary>
internal sealed class ComputerBowler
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

    public static eBowlingSelectionType DrawDialQuality() => QualityOf(RandomSource.Play.Range(0, 101), PerfectDialBelow);

    /// <summary>Draws where such a bowler pitches the ball, in percent across and along.</summary>
    /// <param name="bowler">Who bowls.</param>
    /// <param name="handType">The striker's.</param>
    /// <param name="mayStray">Now and then he bowls a wide: that is what the last row of the zones is for.</param>
    public static (int X, int Y) GetFinalZoneValues(Cricketer bowler, HAND handType, bool mayStray)
    {
        var zones = StaticGameData.Instance.GetBattingShotOutputHolderObj()._AIBowlingZoneData;
        var lengths = IsSpinner(bowler) ? zones.Y_ProbValuesSpinBowler : zones.Y_ProbValuesFastMedBowler;
        var probValue = RandomSource.Play.Range(0, mayStray ? 100 : (int)lengths.z);
        // A leg spinner turns the ball away from a right-hander as an off spinner does from a left-hander.
        var lines = !IsSpinner(bowler) ? zones.X_ValuesFastMedBowler
            : IsLegSpinner(bowler) == (handType != HAND.LEFT) ? zones.X_ValuesLegSpinBowler : zones.X_ValuesOffSpinBowler;
        var length = probValue < lengths.x ? 0 : probValue < lengths.y ? 1 : probValue < lengths.z ? 2 : 3;
        var line = lines[handType == HAND.LEFT ? length + 4 : length];
        var along = zones.Y_MinMaxRange[length];
        return (RandomSource.Play.Range(line.x, line.y), RandomSource.Play.Range(along.x, along.y));
    }

    /// <summary>The same for a scripted ball.</summary>
    public static (int X, int Y) DrawFrom(BowlingDeliveryZoneData zone, HAND striker)
    {
        var x = RandomSource.Play.Range(zone._Zone_X1, zone._Zone_X2 + 1);
        return (striker == HAND.LEFT ? 100 - x : x, RandomSource.Play.Range(zone._Zone_Y1, zone._Zone_Y2 + 1));
    }

    /// <summary>Draws how well the speed is hit.</summary>
    public eBowlingSelectionType CalculateBowlingTypeProbability(Cricketer bowler, bool mayOverstep)
    {
        CheckForNoBall(bowler);
        var draw = RandomSource.Play.Range(0, 101);
        if (draw < MaybeNoBallFrom)
            return QualityOf(draw, PerfectSpeedBelow);
        return mayOverstep && Oversteps(IsSpinner(bowler)) ? eBowlingSelectionType.NoBall : QualityOf(RandomSource.Play.Range(0, 101), PerfectSpeedBelow);
    }

    private static bool IsLegSpinner(Cricketer bowler) => bowler._BowlingType is BOWLING_TYPE.LEG_SPIN or BOWLING_TYPE.LEG_SPIN_WENDROW;

    private static bool IsSpinner(Cricketer bowler) => IsLegSpinner(bowler) || bowler._BowlingType is BOWLING_TYPE.OFF_SPIN or BOWLING_TYPE.OFF_SPIN_SCARPO;

    private static eBowlingSelectionType QualityOf(int draw, int perfectBelow) =>
        draw < perfectBelow ? eBowlingSelectionType.Perfect : draw < PoorFrom ? eBowlingSelectionType.Good : eBowlingSelectionType.Poor;

    private void CheckForNoBall(Cricketer bowler)
    {
        canBowlNoBall |= prevCricketerId != bowler._CricketerId;
        prevCricketerId = bowler._CricketerId;
    }

    private bool Oversteps(bool isSpinner)
    {
        ref var nearMisses = ref isSpinner ? ref noBallOccuranceSpinner : ref noBallOccuranceFast;
        if (nearMisses < Overdue)
        {
            nearMisses += isSpinner ? SpinNearMiss : PaceNearMiss;
            return false;
        }
        nearMisses = 0;
        var oversteps = canBowlNoBall;
        canBowlNoBall = false;
        return oversteps;
    }
}
