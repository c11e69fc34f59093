namespace Game.Data;

/// <summary>What a subscription gives: a feature, or an item every few days.</summary>
public sealed class SubscripionRewardsData
{
    public int rewardId;

    /// <summary>Above 0: given again and again.</summary>
    public int rewardDays;
    public int rewardCounts;
    public string rewardImage = "";
    public string statusDescription = "";
    public string purchaseDescription = "";

    /// <summary>How many more times its information opens by itself; −1 without end.</summary>
    public int displayFrequency;
}
