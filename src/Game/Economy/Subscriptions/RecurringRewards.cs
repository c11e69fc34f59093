using static Game.App.Content.RewardTypeEnum;

namespace Game.Economy;

/// <summary>Pays what a subscription has waiting.</summary>
public static class RecurringRewards
{
    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>The rewards and the note that they are claimed are one booking, marked with the period.</summary>
    /// <returns>What was paid, by kind.</returns>
    public static Dictionary<RewardTypeEnum, int> Pay(string storeId)
    {
        var paid = new Dictionary<RewardTypeEnum, int>();
        var due = Player.GetRecurringRewards(storeId);
        if (due.Count == 0)
            return paid;
        var isFirstClaim = Player.PayOnce($"{storeId}-{UtcText.Write(Player.GetNextRewardDateTime(storeId))}", () =>
        {
            foreach (var (item, (pending, amount)) in due)
                if (StaticGameData.Instance.GetRewardType(item) is not (None or eCricketerCard) and var kind)
                {
                    Gifts.Give(item, pending * amount);
                    paid[kind] = pending * amount;
                }
            Player.OnRecurringRewardCollected(storeId);
        });
        if (!isFirstClaim)
            Player.OnRecurringRewardCollected(storeId);
        return paid;
    }
}
