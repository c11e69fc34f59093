namespace Game.Data;

public sealed class MilestoneDetail
{
    /// <summary>The fixture after which the milestone stands.</summary>
    public int LastMatchIndex;
    public long DurationToClaimRewardInSec;
    public string RewardStoreItemIds = "";
    public string RewardItemCount = "";
    public string RequiredRewardPoints = "";
}
