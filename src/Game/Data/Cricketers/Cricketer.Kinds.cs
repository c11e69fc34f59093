/*
 * Names the kinds by which cricketers and their deliveries are sorted. The members are numbered by
 * their order from 0, so a new one put anywhere but at the end shifts the numbers of those after
 * it.
 */
namespace Game.Data;

public sealed partial class Cricketer
{
    public enum Rarity
    {
        COMMON,
        UNCOMMON,
        RARE,
        LEGENDARY,
        BATSMAN,
    }

    public enum Mode
    {
        BATSMAN,
        BOWLER,
        ALL_ROUNDER,
        WICKET_KEEPER,
    }

    /// <summary>
    /// A hand that was never set reads as LEFT, not NONE, because LEFT is 0.
    /// </summary>
    public enum HAND
    {
        LEFT,
        RIGHT,
        NONE,
    }

    /// <summary>Pace or spin, and the run-up that goes with it; the last four are signature actions.</summary>
    public enum BOWLING_TYPE
    {
        FAST,
        FAST_MEDIUM,
        MEDIUM_FAST,
        MEDIUM,
        LEG_SPIN,
        OFF_SPIN,
        FAST_YORVIX,
        FAST_PESTREL,
        LEG_SPIN_WENDROW,
        OFF_SPIN_SCARPO,
    }

    public enum BOWLING_DELIVERY_TYPE
    {
        LEG_BREAK,
        GOOGLY,
        LEG_TOP_SPIN,
        FLICKER,
        SLIDER,
        FLIPPER,
        OFF_BREAK,
        OFF_TOP_SPIN,
        DOOSRA,
        CARROM_BALL,
        ARM_BALL,
        TEESRA,
        STRAIGHT,
        IN_SWING,
        OUT_SWING,
        LEG_CUTTER,
        OFF_CUTTER,
        REV_SWING,
        SLOWER,
        /// <summary>
        /// Stands last, as 19, so it has to be set explicitly; the default is LEG_BREAK.
        /// </summary>
        NONE,
    }
}
