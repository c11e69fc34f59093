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
                if (StaticGameData.Instance.GetRewardType(item) is var kind && Give(kind, item, pending * amount))
                    paid[kind] = pending * amount;
            Player.OnRecurringRewardCollected(storeId);
        });
        if (!isFirstClaim)
            Player.OnRecurringRewardCollected(storeId);
        return paid;
    }

    private static bool Give(RewardTypeEnum kind, int item, int amount)
    {
        if (kind is ePremium or eGrind)
            Player.AddWalletCurrency(kind, amount, true, true, SyncPoint.TAG_WALLET);
        else if (kind == eFanPoint)
            Player.AddFanPoints(amount, aTag: SyncPoint.TAG_PROFILE_SCORE);
        else if (kind != eCricketerCard && StaticGameData.Instance.TryGetStoreProductInfo(item, out var product))
            Player.AddItemToInventory(product, amount, aTag: $"{item}");
        else
            return false;
        return true;
    }
}
