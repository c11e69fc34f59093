namespace Game.Events;

/// <summary>What a won match of an event brings. A streak of wins multiplies trophies and coins.</summary>
public sealed record MatchRewardData
{
    public int _BaseTrophy { get; init; }

    public int _BasePremium { get; init; }

    public int _BaseGrind { get; init; }

    public int _BaseXP { get; init; }

    /// <summary>By wins in a row; a longer streak keeps the last value.</summary>
    public float[] _TrophyMultiplier { get; init; } = [];

    public float[] _CurrencyMultiplier { get; init; } = [];

    /// <summary>The share that a streak adds; none for a streak of no wins.</summary>
    public static float After(int streak, float[] multipliers) =>
        streak < 1 || multipliers.Length == 0 ? 0 : multipliers[Math.Min(streak, multipliers.Length) - 1];
}
