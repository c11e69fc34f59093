using Game.Backend;

namespace Game.Events;

/// <summary>A row of an event's board.</summary>
/// <param name="Country">Empty when he tells none.</param>
/// <param name="IsComputer">An invented rival.</param>
/// <param name="_RewardBracket">What he would win now, as a place in the list of brackets; none for nothing.</param>
public sealed record LeaderboardData(ulong _Rank, string _Name, string Country, bool IsComputer, double _Trophies, int? _RewardBracket, bool _isUser)
{
    public static LeaderboardData Of(LBEntry entry, IReadOnlyList<EventRewardData> brackets, long players, bool isUser) => new(
        entry.rank,
        isUser ? ProfileManager.Instance.GetUserName() : entry.user.attribs.GetValueOrDefault("displayname") ?? "",
        entry.user.attribs.GetValueOrDefault("country") ?? "",
        entry.user.is_bot == true,
        entry.score,
        EventRewardData.IndexOf(brackets, (long)entry.rank, players),
        isUser);
}
