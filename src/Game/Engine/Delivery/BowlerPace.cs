/*
 * Sorts bowler type ids into three paces, from which Movement.Bounce picks how high the ball
 * passes the keeper.
 */
using static Game.Engine.CoreEngineInterfaceScript.CEI_BOWLER_TYPE_ID;

namespace Game.Engine;

internal enum BowlerPace
{
    Fast,
    Medium,
    Spin,
}

internal static class BowlerPaces
{
    /// <summary>
    /// The spin ranges compare the ids' numeric values, so reordering that enum can change the
    /// pace; an id that no arm matches counts as Fast.
    /// </summary>
    public static BowlerPace Pace(this CoreEngineInterfaceScript.CEI_BOWLER_TYPE_ID bowler) => bowler switch
    {
        >= OFF_SPINNER_1 and <= LEG_SPINNER_LEFTY_1 or >= LEG_SPIN_WENDROW_FOR_RIGHTY and <= OFF_SPIN_SCARPO_FOR_LEFTY => BowlerPace.Spin,
        MEDIUM_PACER_1 or MEDIUM_PACER_LEFTY_1 or MEDIUM_PACER_MIRROR => BowlerPace.Medium,
        _ => BowlerPace.Fast,
    };
}
