using static Game.Data.UserProfileDataContainer;

namespace Game.Events;

/// <summary>The milestones of one event, and how far the player has come on them.</summary>
/// <param name="Ends">On the server's clock.</param>
public sealed record MilestoneLadder(string EventId, DateTime Ends, MileStoneRewardsData Milestones)
{
    /// <summary>How far he was when this was kept. The server forgets his progress in an event that is long over.</summary>
    public EventProgressionData? KeptProgress { get; init; }

    /// <summary>Zeros for somebody who isn't in it.</summary>
    public EventProgressionData Progress => ProfileManager.Instance.GetParticipatedEventInfo(EventId) ?? KeptProgress ?? new() { _Id = EventId };

    /// <summary>How many he has reached.</summary>
    public int Reached => Milestones.GetMilestoneFromPts(Progress._mileStonePoints);

    public bool HasRewardToCollect => Progress._milestoneRewardCollectedIndex < Reached;
}
