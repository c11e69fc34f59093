namespace Game.Services;

/// <summary>What watching one video gives: item ids and counts, each list separated by commas.</summary>
public sealed class HomeAdWatchReward
{
    public string rewardIds = "";
    public string rewardCounts = "";
}
