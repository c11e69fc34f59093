using Game.Match;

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

    /// <summary>The faster the side scores, the smaller its bats.</summary>
    public ColliderSizeDetails SizeAt(GameDifficulty difficulty, float runRate)
    {
        var rows = difficulty switch
        {
            GameDifficulty.HARD => ColliderSizeForHard,
            GameDifficulty.MEDIUM => ColliderSizeForMedium,
            _ => ColliderSizeForEasy,
        };
        return rows.Find(runRate, static (row, rate) => rate <= row.CurrentRunRate) ?? rows[^1];
    }

    /// <param name="difficulty">The harder, the wider the edges.</param>
    /// <param name="across">Across the bat, from −0.5 to 0.5.</param>
    public bool IsOnEdge(GameDifficulty difficulty, float across) => MathF.Abs(across) > 0.5f - (difficulty switch
    {
        GameDifficulty.HARD => EdgeSizePercentageForHard,
        GameDifficulty.MEDIUM => EdgeSizePercentageForMedium,
        _ => EdgeSizePercentageForEasy,
    }) / 200;
}

public abstract class BatSize
{
    /// <summary>How often a ball on the edge of the bat really is edged.</summary>
    public float EdgeProbabilityPercentage;
    public float ColliderLength;
    public float ColliderWidth;
    public float ColliderDepth;
}

public sealed class ColliderSizeDetails : BatSize
{
    /// <summary>The row counts up to this run rate.</summary>
    public float CurrentRunRate;
}

/// <summary>Bat and timing meter of a historical match, by the run rate that is needed.</summary>
public sealed class LegendTimingMeterDB : BatSize
{
    public int _requiredRunRate;
    public List<TimingDataHolder.BattingTimingDataPerTimeStatus> _battingTimingDataPerTimeStatus = [];
}
