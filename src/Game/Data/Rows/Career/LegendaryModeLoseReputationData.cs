namespace Game.Data;

/// <summary>Reputation that a lost legendary match costs, in percent of the match's own points.</summary>
public sealed class LegendaryModeLoseReputationData
{
    /// <summary>Holds from this many percent of the target missing.</summary>
    public int mRunsRemaining;
    public int mRP_LoseFT;
    public int mRP_LoseReplay;
}
