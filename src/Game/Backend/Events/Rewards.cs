namespace Game.Backend.Events;

public static class Rewards
{
    /// <summary>The items of one reward. Whoever shows one of them marks it as locally updated.</summary>
    public static readonly Signal<Dictionary<string, GWRewardState>> OnProcessRewards = new();
}
