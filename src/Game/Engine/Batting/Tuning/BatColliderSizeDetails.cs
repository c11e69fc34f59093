namespace Game.Engine;

/// <summary>How large the bat is to the ball, and how much of it is edge, by difficulty and run rate.</summary>
public sealed class BatColliderSizeDetails
{
    public List<ColliderSizeDetails> ColliderSizeForEasy = [];

    /// <summary>The part of the bat's width, in percent, that its two edges make up together.</summary>
    public float EdgeSizePercentageForEasy;
    public List<ColliderSizeDetails> ColliderSizeForMedium = [];
    public float EdgeSizePercentageForMedium;
    public List<ColliderSizeDetails> ColliderSizeForHard = [];
    public float EdgeSizePercentageForHard;
}

public sealed class ColliderSizeDetails
{
    /// <summary>How often a ball on the edge of the bat really is edged.</summary>
    public float EdgeProbabilityPercentage;

    /// <summary>The row counts up to this run rate.</summary>
    public float CurrentRunRate;
    public float ColliderLength;
    public float ColliderWidth;
    public float ColliderDepth;
}

/// <summary>Bat and timing meter of a historical match, by the run rate that is needed.</summary>
public sealed class LegendTimingMeterDB
{
    public int _requiredRunRate;
    public float ColliderLength;
    public float ColliderWidth;
    public float ColliderDepth;
    public float EdgeProbabilityPercentage;
    public List<TimingDataHolder.BattingTimingDataPerTimeStatus> _battingTimingDataPerTimeStatus = [];
}
