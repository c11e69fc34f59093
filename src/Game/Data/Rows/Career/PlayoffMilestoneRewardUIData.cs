namespace Game.Data;

/// <summary>How a milestone stands after a match.</summary>
public sealed class PlayoffMilestoneRewardUIData
{
    public List<PlayoffMilestoneRewardUISingleEntry> lstMilestoneRewardUIData = [];

    /// <summary>Challenge points after the match, those banked before it, and those that the match brought.</summary>
    public int userCPPoints;
    public int prevCPPoints;
    public int earnedCPPoints;

    /// <summary>The last reward that the points have reached, counted from 1; 0 for none.</summary>
    public int achievedMilestoneNo;

    /// <summary>The win that has reached it, and its fixture; -1 where that isn't known.</summary>
    public int winCount;
    public int fixtureIndex = -1;

    public int GetReamainingRewardsCount() => lstMilestoneRewardUIData.Count(static reward => reward.canClaim);
}

/// <summary>One reward of a milestone.</summary>
public sealed class PlayoffMilestoneRewardUISingleEntry
{
    public int rewardId;
    public int rewardCount;
    public int requiredCPPoints;
    public bool canClaim;
}
