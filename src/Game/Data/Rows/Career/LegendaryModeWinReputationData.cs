namespace Game.Data;

/// <summary>Reputation for a won legendary match, in percent of the match's own points.</summary>
public sealed class LegendaryModeWinReputationData
{
    /// <summary>Holds from this many percent of the balls left.</summary>
    public int mBallsRemaining;
    public int mRP_WinFT;
    public int mRP_WinReplay;
}
