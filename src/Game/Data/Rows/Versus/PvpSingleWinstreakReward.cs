namespace Game.Data;

/// <summary>So many of one item of the store.</summary>
public sealed record PvpSingleReward(int iRewardId, int iRewardCnt)
{
    public RewardTypeEnum iRewardType => StaticGameData.Instance.GetRewardType(iRewardId);
}

/// <summary>What one step of a ladder pays: a win of a streak, or a video at home.</summary>
public sealed class PvpSingleWinstreakReward
{
    public List<PvpSingleReward> lstPvpRewards = [];

    /// <summary>What it costs to keep the streak after a defeat at this step.</summary>
    public int winstreakSecureCost;
}
