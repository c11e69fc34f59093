using static Game.Data.Cricketer.BOWLING_DELIVERY_TYPE;

namespace Game.Engine;

/// <summary>
/// What a delivery is called. What turns one way from the right hand is the other ball from the left, and what swings in
/// at a right-hander leaves a left-hander.
/// </summary>
public static class DeliveryNames
{
    private static readonly (Cricketer.BOWLING_DELIVERY_TYPE Ball, Cricketer.BOWLING_DELIVERY_TYPE Twin)[] Twins =
    [
        (LEG_BREAK, OFF_BREAK), (GOOGLY, DOOSRA), (FLICKER, CARROM_BALL), (SLIDER, ARM_BALL), (LEG_CUTTER, OFF_CUTTER),
    ];

    public static string Of(Cricketer.BOWLING_DELIVERY_TYPE delivery, Cricketer.HAND bowler, Cricketer.HAND striker) =>
        I2Utility.GetTermValue(KeyOf(SwingTo(striker, delivery), bowler));

    /// <summary>By what it does to the striker: an in-swinger comes in at him, whichever hand he bats with.</summary>
    public static Cricketer.BOWLING_DELIVERY_TYPE SwingTo(Cricketer.HAND striker, Cricketer.BOWLING_DELIVERY_TYPE delivery) => (striker, delivery) switch
    {
        (Cricketer.HAND.LEFT, IN_SWING) => OUT_SWING,
        (Cricketer.HAND.LEFT, OUT_SWING) => IN_SWING,
        _ => delivery,
    };

    public static string KeyOf(Cricketer.BOWLING_DELIVERY_TYPE delivery, Cricketer.HAND hand) =>
        (hand == Cricketer.HAND.LEFT ? TwinOf(delivery) : delivery) switch
        {
            LEG_TOP_SPIN or OFF_TOP_SPIN => "KEY_TOP_SPIN",
            STRAIGHT => "KEY_STRIGHT",
            var ball => $"KEY_{ball}",
        };

    private static Cricketer.BOWLING_DELIVERY_TYPE TwinOf(Cricketer.BOWLING_DELIVERY_TYPE delivery)
    {
        foreach (var (ball, twin) in Twins)
        {
            if (ball == delivery)
                return twin;
            if (twin == delivery)
                return ball;
        }
        return delivery;
    }
}
