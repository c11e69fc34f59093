namespace Game.Engine;

/// <summary>
/// One kind of delivery as one bowler bowls it. All ranges are whole percentages: of the dial, of the speed bar,
/// and of the pitch, across (x) and along from the fullest end (y).
/// </summary>
public sealed class BowlerDeliveryData
{
    public int _DeliveryID;

    /// <summary>Holds the name of its <c>Cricketer.BOWLING_DELIVERY_TYPE</c>.</summary>
    public string _DeliveryName = "";

    public int _SWING_TOTAL_min;
    public int _SWING_TOTAL_max;
    public int _CUT_TOTAL_min;
    public int _CUT_TOTAL_max;
    public int _SPIN_TOTAL_min;
    public int _SPIN_TOTAL_max;
    public int _SWING_CUT_SPIN_Perfect_min;
    public int _SWING_CUT_SPIN_Perfect_max;
    public int _SWING_CUT_SPIN_Good_min;
    public int _SWING_CUT_SPIN_Good_max;

    public int _SPEED_TOTAL_min;
    public int _SPEED_TOTAL_max;
    public int _SPEED_Perfect_min;
    public int _SPEED_Perfect_max;
    public int _SPEED_Good_min;
    public int _SPEED_Good_max;

    public int _x1_PitchBoundary_TOTAL;
    public int _x2_PitchBoundary_TOTAL;
    public int _y1_PitchBoundary_TOTAL;
    public int _y2_PitchBoundary_TOTAL;
    public int _x1_PitchBoundary_Perfect;
    public int _x2_PitchBoundary_Perfect;
    public int _y1_PitchBoundary_Perfect;
    public int _y2_PitchBoundary_Perfect;

    public int[] _ZoneIds = [];
    public int _DeliveryIdForLeftyBowler;
}
