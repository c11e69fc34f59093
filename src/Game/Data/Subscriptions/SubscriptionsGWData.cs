namespace Game.Data;

/// <summary>The player's subscriptions as they are kept with his account. Products are named by their ids at the till.</summary>
public sealed class SubscriptionsGWData
{
    public List<SubscriptionCustomWrapper> lstSubscriptions = [];

    /// <summary>All that he has ever paid for, and all that he has ever tried.</summary>
    public List<string> lstSubscribedPacks = [];
    public List<string> lstSubscribedToTrialPacks = [];

    /// <summary>The last that ended although he hadn't stopped it, until he has been told.</summary>
    public string lapsedPack = "";

    public bool DoesSubscriptionDataExist() => lstSubscriptions.Count > 0;

    public SubscriptionCustomWrapper? Entry(string aProductId) => lstSubscriptions.Find(entry => entry.productId == aProductId);

    /// <summary>A later billing date is a renewal: each of its rewards waits once more. Anything else only tells whether he has stopped it.</summary>
    public void AddOrUpdateSubscriptionData(SubscriptionCustomWrapper aSubscriptionWrapper)
    {
        if (Entry(aSubscriptionWrapper.productId) is not { } known)
        {
            lstSubscriptions.Add(aSubscriptionWrapper);
            return;
        }
        known.isCancelled = aSubscriptionWrapper.isCancelled;
        if (known.pExpiryDate >= aSubscriptionWrapper.pExpiryDate || !StaticGameData.Instance.TryGetStoreProductInfoByStoreId(known.productId, out _))
            return;
        foreach (var tracker in known.subscriptionDailyRewardsTracker)
            tracker.pendingRewardCount++;
        (aSubscriptionWrapper.subscriptionDailyRewardsTracker, aSubscriptionWrapper.isRenewed) = (known.subscriptionDailyRewardsTracker, true);
        lstSubscriptions[lstSubscriptions.IndexOf(known)] = aSubscriptionWrapper;
    }

    public bool WasPreviouslySubscribedTo(string strStoreId) => lstSubscribedPacks.Contains(strStoreId);

    public bool DidPurchasedTrialPack(string strStoreId) => lstSubscribedToTrialPacks.Contains(strStoreId);

    public void AddSubscribedProductToUserProfile(string strStoreId) => lstSubscribedPacks = [.. lstSubscribedPacks.Union([strStoreId])];

    public void AddTrialSubscribedProductToUserProfile(string strStoreId) => lstSubscribedToTrialPacks = [.. lstSubscribedToTrialPacks.Union([strStoreId])];

    public bool IsFreeTrial(string aProductId) => Entry(aProductId) is { isFreeTrial: true };
}
