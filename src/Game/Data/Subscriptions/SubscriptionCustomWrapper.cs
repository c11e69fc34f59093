using Game.Backend;

namespace Game.Data;

/// <summary>One subscription in the player's record. Every date is UTC, whatever its name.</summary>
public sealed class SubscriptionCustomWrapper
{
    /// <summary>The id at the till.</summary>
    public string productId = "";
    public string introductoryPrice = "";
    public string productPrice = "";
    public string purchasedDate = "";
    public string expiryDate = "";
    public string purchasedDateUTC = "";
    public string expiryDateUTC = "";
    public string cancelDate = "";
    public TimeSpan freeTrialPeriod;
    public TimeSpan introductoryPricePeriod;
    public TimeSpan remainingTime;
    public TimeSpan subscriptionPeriod;
    public bool isSubscribed;
    public bool isCancelled;
    public bool isExpired;
    public bool isFreeTrial;
    public bool isAutoRenewing;
    public bool isIntroductoryPricePeriod;
    public long introductoryPricePeriodCycles;
    public string platform = "";
    public bool isRenewed;
    public List<SubscriptionDailyRewardsTracker> subscriptionDailyRewardsTracker = [];

    public DateTime pPurchasedDateUTC => UtcText.Read(purchasedDateUTC) ?? default;

    /// <summary>The next billing date. One that can't be read is long past, and the till's word replaces it.</summary>
    public DateTime pExpiryDate => UtcText.Read(expiryDateUTC) ?? default;

    public static SubscriptionCustomWrapper From(SubscriptionInfo told, DateTime now, List<SubscriptionDailyRewardsTracker> trackers) => new()
    {
        productId = told.StoreId,
        productPrice = told.Ware.Price.ToString(System.Globalization.CultureInfo.InvariantCulture),
        purchasedDate = UtcText.Write(told.Bought),
        purchasedDateUTC = UtcText.Write(told.Bought),
        expiryDate = UtcText.Write(told.NextBilling),
        expiryDateUTC = UtcText.Write(told.NextBilling),
        cancelDate = told.Cancelled is { } cancelled ? UtcText.Write(cancelled) : "",
        freeTrialPeriod = told.IsFreeTrial ? told.NextBilling - told.Bought : TimeSpan.Zero,
        remainingTime = told.NextBilling - now,
        subscriptionPeriod = TimeSpan.FromDays(told.Ware.PeriodDays),
        isSubscribed = true,
        isCancelled = told.Cancelled != null,
        isAutoRenewing = told.Cancelled == null,
        isFreeTrial = told.IsFreeTrial,
        platform = Environment.OSVersion.Platform.ToString(),
        subscriptionDailyRewardsTracker = trackers,
    };
}

/// <summary>A reward that comes with each period of a subscription.</summary>
public sealed class SubscriptionDailyRewardsTracker
{
    /// <summary>Its row as it was when he subscribed.</summary>
    public SubscripionRewardsData dailyReward = new();

    /// <summary>So many times it waits to be claimed.</summary>
    public int pendingRewardCount;
}
