namespace Game.Data;

/// <summary>What one step of a win streak gives: item ids and their counts, each list separated by commas.</summary>
public sealed class PvPModeWinStreakData
{
    public int TierId;
    public int Index;
    public string RewardIds = "";
    public string RewardCnt = "";
    public int WinStreakSecureCost;
}
