namespace Game.Events;

/// <summary>The milestones of an event, in ascending order, and what earns points towards them.</summary>
public sealed record MileStoneRewardsData
{
    public List<MileStoneSegment> MileStoneSegmentData { get; init; } = [];

    public List<MilestoneRewardsCriteria> MilestoneRewardsCriterias { get; init; } = [];

    /// <summary>So many milestones open the event's board.</summary>
    public int LeaderboardUnlocksAt { get; init; }

    public bool IsEmpty => MileStoneSegmentData.Count == 0;

    private ulong Last => IsEmpty ? 0 : MileStoneSegmentData[^1].pointsToBeAchieved;

    /// <summary>How many milestones so many points have reached.</summary>
    public int GetMilestoneFromPts(ulong points) => MileStoneSegmentData.TakeWhile(segment => segment.pointsToBeAchieved <= points).Count();

    /// <summary>The way to the last milestone, in percent.</summary>
    public float Progress(ulong points) => Last == 0 ? 0 : Math.Min(points * 100f / Last, 100);
}

public sealed record MileStoneSegment(ulong pointsToBeAchieved, List<MilestoneRewards> milesStoneSegmentRewards);

/// <param name="milestoneRewards">The store id of what is given.</param>
public sealed record MilestoneRewards(int milestoneRewards, int rewardCounts);

/// <param name="milestoneVariable">One of the names that <see cref="MilestonePoints"/> counts.</param>
/// <param name="points">For each.</param>
public sealed record MilestoneRewardsCriteria(string milestoneVariable, int points);
