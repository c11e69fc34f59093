using static Game.Data.Cricketer.BOWLING_DELIVERY_TYPE;

namespace Game.Engine;

/// <summary>How a kind of delivery uses the dial: whether the bowler sets it, which half he sees, and what it stands for.</summary>
/// <param name="IsSet">He sets swing or spin; else the ball goes as it is.</param>
/// <param name="Side">1 for the left half and a positive value, −1 for the right half.</param>
/// <param name="Kind">Swing, or one of the two kinds of spin.</param>
internal readonly record struct DeliveryDial(bool IsSet, int Side, DialKind Kind)
{
    public static DeliveryDial Of(Cricketer.BOWLING_DELIVERY_TYPE delivery) => delivery switch
    {
        LEG_BREAK or DOOSRA => new(true, 1, DialKind.Spin),
        GOOGLY or OFF_BREAK => new(true, -1, DialKind.Spin),
        OFF_TOP_SPIN => new(false, -1, DialKind.Spin),
        IN_SWING => new(true, -1, DialKind.Swing),
        OUT_SWING or REV_SWING => new(true, 1, DialKind.Swing),
        STRAIGHT => new(false, -1, DialKind.Swing),
        SLOWER => new(false, 1, DialKind.Swing),
        LEG_CUTTER => new(true, 1, DialKind.Cut),
        OFF_CUTTER => new(true, -1, DialKind.Cut),
        _ => new(false, 1, DialKind.Spin),
    };

    /// <summary>The part of the dial that the bowler reaches, in percent.</summary>
    public Band Reach(BowlerDeliveryData delivery) => Kind switch
    {
        DialKind.Swing => new(delivery._SWING_TOTAL_min, delivery._SWING_TOTAL_max),
        DialKind.Cut => new(delivery._CUT_TOTAL_min, delivery._CUT_TOTAL_max),
        _ => new(delivery._SPIN_TOTAL_min, delivery._SPIN_TOTAL_max),
    };

    /// <summary>What the ends of the dial do to the ball, in world units across the pitch.</summary>
    public Band Scale => Kind == DialKind.Swing ? new(0.1f, 0.7f) : new(0, 3);
}

internal enum DialKind
{
    Swing,
    Cut,
    Spin,
}
