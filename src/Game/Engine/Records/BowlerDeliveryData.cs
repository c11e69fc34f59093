namespace Game.Engine;

/// <summary>
/// One kind of delivery as one bowler bowls it. All ranges are whole percentages: of the dial, of the speed bar,
/// and of the pitch, across (x) and along from the fullest end (y). What a row leaves out is that of a plain ball.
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

    public int _SPEED_TOTAL_min = 45;
    public int _SPEED_TOTAL_max = 62;
    public int _SPEED_Perfect_min = 60;
    public int _SPEED_Perfect_max = 75;
    public int _SPEED_Good_min = 45;
    public int _SPEED_Good_max = 85;

    public int _x1_PitchBoundary_TOTAL = 25;
    public int _x2_PitchBoundary_TOTAL = 75;
    public int _y1_PitchBoundary_TOTAL = 10;
    public int _y2_PitchBoundary_TOTAL = 90;
    public int _x1_PitchBoundary_Perfect = 40;
    public int _x2_PitchBoundary_Perfect = 52;
    public int _y1_PitchBoundary_Perfect = 40;
    public int _y2_PitchBoundary_Perfect = 66;

    public int[] _ZoneIds = [];
    public int _DeliveryIdForLeftyBowler;
}
