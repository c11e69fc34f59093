namespace Game.Backend.Events;

public static class Rewards
{
    /// <summary>All of a reply, after each has been told by itself.</summary>
    public static readonly Signal<GWRewardActivity, List<GWRewardEntry>, string?> OnRewardsFetched = new();
    public static readonly Signal<GWException, string?> OnRewardsFetchFailed = new();

    /// <summary>The items of one reward. Whoever shows one of them marks it as locally updated.</summary>
    public static readonly Signal<Dictionary<string, GWRewardState>> OnProcessRewards = new();
}
