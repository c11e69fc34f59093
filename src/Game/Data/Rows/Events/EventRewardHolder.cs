namespace Game.Data;

/// <summary>What a player has won in an event that is over, until he has been shown it.</summary>
[StoredRecord]
public sealed class EventRewardHolder
{
    private readonly string mEventName = "";
    private readonly int mLbRank;
    private readonly string mEventId = "";
    private List<RewardBlock> mRewardBlock = [];
    private bool mIsReadyForShow;

    public EventRewardHolder(int rank, string eventName, string eventId) => (mLbRank, mEventName, mEventId) = (rank, eventName, eventId);

    private EventRewardHolder()
    {
    }

    /// <summary>In a live match the club that has won; 0 in any other event.</summary>
    public int WinningClub { get; init; }

    public int WinnersPoints { get; init; }

    public int LosersPoints { get; init; }

    public string GetEventName() => mEventName;

    public int GetRank() => mLbRank;

    public string GetEventId() => mEventId;

    public bool GetRewardReadyStatus() => mIsReadyForShow;

    public List<RewardBlock> GetRewardBlockList() => mRewardBlock;

    public void SetRewards(List<RewardBlock> rewards) => (mRewardBlock, mIsReadyForShow) = (rewards, true);
}
