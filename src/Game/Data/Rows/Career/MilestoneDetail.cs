namespace Game.Data;

public sealed class MilestoneDetail
{
    /// <summary>The fixture after which the milestone stands.</summary>
    public int LastMatchIndex;
    public long DurationToClaimRewardInSec;
    public string RewardStoreItemIds = "";
    public string RewardItemCount = "";
    public string RequiredRewardPoints = "";

    public int[] GetRewardStoreItemIds() => NumberList.Of(RewardStoreItemIds);

    public int[] GetRewardItemCount() => NumberList.Of(RewardItemCount);

    public int[] GetRequiredRewardPoints() => NumberList.Of(RequiredRewardPoints);

    /// <summary>Its rewards in order, none of them claimable yet. One without a count is left out, one without a threshold needs no points.</summary>
    public List<PlayoffMilestoneRewardUISingleEntry> Rewards()
    {
        var points = GetRequiredRewardPoints();
        return
        [
            .. GetRewardStoreItemIds().Zip(GetRewardItemCount()).Select((reward, place) =>
                new PlayoffMilestoneRewardUISingleEntry { rewardId = reward.First, rewardCount = reward.Second, requiredCPPoints = points.ElementAtOrDefault(place) }),
        ];
    }
}
