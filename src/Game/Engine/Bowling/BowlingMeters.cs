using static Game.Engine.BowlingUIController;

namespace Game.Engine;

/// <summary>The dial for swing or spin and the speed bar: their zones for a delivery, their needles, and what comes of where they stop.</summary>
internal sealed class BowlingMeters
{
    private const float minBowlerBallSpeedIn_Kmph = 60;
    private const float maxBowlerBallSpeedIn_Kmph = 160;
    private const float TopOfBar = 100 * (1 + NoBallZone);

    /// <summary>Seconds that a unit of the path takes at the bottom and at the top of the speed scale.</summary>
    private static readonly Band Pace = new(0.033f, 0.018f);

    private static readonly Band PaceKmph = new(minBowlerBallSpeedIn_Kmph, maxBowlerBallSpeedIn_Kmph);

    private Band paceRange;

    public Needle DialNeedle { get; } = new();

    public Needle SpeedNeedle { get; } = new();

    public Meter Dial { get; private set; }

    public Meter SpeedBar { get; private set; }

    public Band RangeKmph { get; private set; }

    public eBowlingSelectionType DialQuality { get; private set; }

    public eBowlingSelectionType SpeedQuality { get; private set; }

    public float Kmph { get; private set; }

    public void LayOut(BowlerDeliveryData delivery, DeliveryDial dial)
    {
        Dial = new Meter(
            dial.Reach(delivery),
            new Band(delivery._SWING_CUT_SPIN_Good_min, delivery._SWING_CUT_SPIN_Good_max),
            new Band(delivery._SWING_CUT_SPIN_Perfect_min, delivery._SWING_CUT_SPIN_Perfect_max));
        SpeedBar = new Meter(
            new Band(0, 100),
            new Band(delivery._SPEED_Good_min, delivery._SPEED_Good_max),
            new Band(delivery._SPEED_Perfect_min, delivery._SPEED_Perfect_max));
        RangeKmph = Part(PaceKmph, delivery._SPEED_TOTAL_min, delivery._SPEED_TOTAL_max);
        paceRange = Part(Pace, delivery._SPEED_TOTAL_min, delivery._SPEED_TOTAL_max);
        SpeedQuality = DialQuality = eBowlingSelectionType.None;
    }

    /// <summary>A good bowler's needles are slower and easier to stop.</summary>
    public void SwingDial(Cricketer.Rarity? bowler) =>
        DialNeedle.Swing(Dial.Whole.From, Dial.Whole.To, bowler switch { Cricketer.Rarity.RARE => 1.5f, Cricketer.Rarity.LEGENDARY => 1.6f, _ => 1 });

    public void SwingSpeedBar(Cricketer.Rarity? bowler) =>
        SpeedNeedle.Swing(0, TopOfBar, bowler switch { Cricketer.Rarity.RARE => 1.3f, Cricketer.Rarity.LEGENDARY => 1.5f, _ => 1 });

    /// <summary>The needle stops by itself, somewhere in that zone.</summary>
    public void RunSpeedBarTo(eBowlingSelectionType quality)
    {
        SpeedQuality = quality;
        RunSpeedBarTo(quality == eBowlingSelectionType.NoBall ? new Band(100, TopOfBar).Draw() : SpeedBar.Draw(quality));
    }

    public void RunSpeedBarTo(float target) => SpeedNeedle.RunTo(0, target, target > 50 ? 1 : 0.5f);

    public void Stop()
    {
        DialNeedle.Stop();
        SpeedNeedle.Stop();
    }

    /// <returns>The swing or spin of a ball for which the dial stands there.</returns>
    public float TakeMovement(float dialValue, DeliveryDial dial)
    {
        DialQuality = Dial.Judge(dialValue);
        return Share(Part(dial.Scale, Dial.Whole.From, Dial.Whole.To), dialValue) * dial.Side;
    }

    /// <summary>Beyond the top of the bar the bowler oversteps.</summary>
    public void JudgeSpeed() => SpeedQuality = SpeedNeedle.Value >= 100 ? eBowlingSelectionType.NoBall : SpeedBar.Judge(SpeedNeedle.Value);

    /// <returns>Seconds that the ball takes for a unit of its path.</returns>
    public float TakePace()
    {
        Kmph = Share(RangeKmph, SpeedNeedle.Value);
        return Share(paceRange, SpeedNeedle.Value);
    }

    /// <summary>What a percentage of the way from one end to the other comes to; more than 100 goes beyond.</summary>
    private static float Share(Band band, float percent) => band.From + (band.To - band.From) * percent / 100;

    private static Band Part(Band band, float fromPercent, float toPercent) => new(Share(band, fromPercent), Share(band, toPercent));
}
