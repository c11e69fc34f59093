/*
 * Holds one record of subscriptions in memory, read from the user's data at first need, and every
 * method works on that same object. What the till reports is merged into it, entries whose time
 * has run out are taken away, and questions about packs, features and waiting rewards are answered
 * from what remains. Changes are made in place and so count at once for every later question, but
 * they reach the user's data only through SaveData, which writes the whole record as JSON. Rewards
 * are counted on the trackers of each entry: a purchase or a renewal raises the count, collecting
 * sets it to zero.
 */
using System.Text.Json;
using Game.Backend;
using Game.Services;

namespace Game.Data;

/// <summary>Keeps the record of a player's subscriptions up with the till, and answers from it. Products are named by their ids at the till.</summary>
/// <param name="store">None while nobody is signed in: then there are no subscriptions.</param>
public sealed class UserSubscriptionsData(UserData? store)
{
    /// <summary>
    /// Reading and writing must use the same key; a changed one would leave existing records
    /// unfound.
    /// </summary>
    private const string RecordKey = "KEY_SUBSCRIPTIONS_GW_DATA";

    /// <summary>
    /// Null until GetData first reads it; from then on the text in the store isn't read again by
    /// this object.
    /// </summary>
    private SubscriptionsGWData? userSubscriptions;

    internal UserData? Store => store;

    private static StaticGameData Tables => StaticGameData.Instance;

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    public SubscriptionsGWData GetData() => userSubscriptions ??= Read();

    /// <param name="updateOnServer">Otherwise it travels with whatever is saved next.</param>
    public void SaveData(SubscriptionsGWData aUserSubscriptions, bool updateOnServer)
    {
        // The copy in memory is replaced even when there is no store, and then nothing is written.
        userSubscriptions = aUserSubscriptions;
        store?.AddOrUpdateUserData(RecordKey, JsonHelper.RecordToJson(aUserSubscriptions));
        if (updateOnServer)
            store?.Save();
    }

    /// <summary>What the catalogue doesn't know is left out.</summary>
    public void AddOrUpdateUserSubscriptionList(IEnumerable<SubscriptionInfo> alstSubscriptionInfo, bool updateToServer)
    {
        var record = GetData();
        foreach (var told in alstSubscriptionInfo)
        {
            // Skipped before the lists of packs are touched, so an unknown product leaves no trace
            // in the record.
            if (!Tables.TryGetStoreProductInfoByStoreId(told.StoreId, out var product))
                continue;
            if (told.IsFreeTrial)
                record.AddTrialSubscribedProductToUserProfile(told.StoreId);
            else
                record.AddSubscribedProductToUserProfile(told.StoreId);
            // The fresh trackers count only when the product is new to the record. A known entry
            // keeps its own, with whatever still waits on them.
            record.AddOrUpdateSubscriptionData(SubscriptionCustomWrapper.From(told, Now, GetSubscriptionDailyRewards(product)));
        }
        // The text goes into the user's data but isn't sent by itself. When false, the change
        // stays in memory until a later SaveData.
        if (updateToServer)
            SaveData(record, updateOnServer: false);
    }

    /// <summary>Records a subscription that begins now and lasts as long as its row says.</summary>
    public void AddOrUpdateUserSubscriptionList(StoreProductData aStoreProductData, bool updateToServer)
    {
        var id = aStoreProductData._PlayStoreId;
        // A trial is given once for each product. This must be asked before the call below, which
        // enters the product among the trials already taken.
        var isTrial = aStoreProductData._DoesTrialPeriodExist && !GetData().DidPurchasedTrialPack(id);
        var ware = new TillWare(aStoreProductData.GetDecimalCost(), 0, 0);
        // The null means not cancelled. With _ValidForSeconds at 604800 the next billing falls
        // seven days from now.
        AddOrUpdateUserSubscriptionList([new SubscriptionInfo(id, Now, Now.AddSeconds(aStoreProductData._ValidForSeconds), null, isTrial, ware)], updateToServer);
    }

    /// <summary>
    /// Only rows with rewardDays above zero come again with each period. Each tracker starts with
    /// nothing waiting; GiveSubscriptionReward or a renewal raises it.
    /// </summary>
    public static List<SubscriptionDailyRewardsTracker> GetSubscriptionDailyRewards(StoreProductData storeProductData) =>
        [.. Tables.RewardsOf(storeProductData).Where(static row => row.rewardDays > 0).Select(static row => new SubscriptionDailyRewardsTracker { dailyReward = row })];

    /// <summary>
    /// Now stands for a product without an entry; an entry whose date can't be read gives the
    /// earliest DateTime instead.
    /// </summary>
    public DateTime GetNextRewardCollectedDateTime(string aProductId) => GetData().Entry(aProductId)?.pExpiryDate ?? Now;

    public DateTime GetPurchaseDateTimeUTC(string aProductId) => GetData().Entry(aProductId)?.pPurchasedDateUTC ?? Now;

    /// <param name="running">What the till still lists. Its clock counts: by the game's own a renewal may be due a moment too early.</param>
    public void CheckAndUpdateForExpiredSubscriptions(IEnumerable<SubscriptionInfo> running, bool updateToServer)
    {
        var record = GetData();
        if (!record.DoesSubscriptionDataExist())
            return;
        // The copy lets the loop remove from the real list. It runs from last to first, so if A
        // and B, in that order, both lapse, A is written last and is the one kept in lapsedPack.
        foreach (var entry in Enumerable.Reverse(record.lstSubscriptions).ToList())
        {
            // Less than a second left counts as over: with half a second to go, an entry stays
            // only if the till still lists it.
            var isRunning = (entry.pExpiryDate - Now).TotalSeconds >= 1 || running.Any(told => told.StoreId == entry.productId);
            AnalyticsEvent.VIPSubEvent(
                isRunning, entry.expiryDateUTC, entry.isFreeTrial ? "Trial" : "Paid", entry.productId, entry.isRenewed, entry.isCancelled, entry.purchasedDateUTC);
            if (isRunning)
                continue;
            record.lstSubscriptions.Remove(entry);
            // One that he stopped himself goes without being noted as lapsed.
            if (!entry.isCancelled)
                record.lapsedPack = entry.productId;
        }
        if (updateToServer)
            SaveData(record, updateOnServer: false);
    }

    /// <summary>
    /// No date is compared here: an entry counts until CheckAndUpdateForExpiredSubscriptions
    /// removes it.
    /// </summary>
    public bool IsSubscribedToSubscriptionPack(string aProductId) => GetData().Entry(aProductId) is { isSubscribed: true };

    public bool IsCancelledFromSubscriptionPack(string aProductId) => GetData().Entry(aProductId) is { isCancelled: true };

    public bool IsTrialSubscription(string aProductId) => GetData().IsFreeTrial(aProductId);

    public bool IsUserSubscribedForFeature(ESubscriptionRewards eSubscriptionRewards)
    {
        foreach (var entry in GetData().lstSubscriptions)
            if (Tables.TryGetStoreProductInfoByStoreId(entry.productId, out var product) && Grants(product, eSubscriptionRewards))
                return true;
        return false;
    }

    /// <summary>By item id: how many times it waits, and how much it is each time.</summary>
    public Dictionary<int, (int Pending, int Amount)> CheckForSubscriptionsRecurringRewards(params IEnumerable<string> productIds)
    {
        var due = new Dictionary<int, (int, int)>();
        // Products gone from the catalogue are passed over. If two trackers bring the same reward
        // id, the first keeps its place and the counts aren't added: 2 waiting on the first and 1
        // on the second give 2.
        foreach (var tracker in productIds.Where(static id => Tables.TryGetStoreProductInfoByStoreId(id, out _)).SelectMany(Trackers))
            if (tracker.pendingRewardCount > 0)
                due.TryAdd(tracker.dailyReward.rewardId, (tracker.pendingRewardCount, tracker.dailyReward.rewardCounts));
        return due;
    }

    public void OnRecurringRewardCollected(string aProductId)
    {
        // Must come before SaveData, which writes the counts as they stand at that moment.
        Trackers(aProductId).ForEach(static tracker => tracker.pendingRewardCount = 0);
        SaveData(GetData(), updateOnServer: true);
    }

    /// <summary>A free trial brings its first reward with its first renewal.</summary>
    public void GiveSubscriptionReward(string aProductId)
    {
        // Raises the count to at least one and doesn't add: 0 becomes 1, 3 stays 3, so a repeated
        // call gives nothing more.
        if (!IsTrialSubscription(aProductId))
            Trackers(aProductId).ForEach(static tracker => tracker.pendingRewardCount = Math.Max(1, tracker.pendingRewardCount));
        SaveData(GetData(), updateOnServer: true);
    }

    private static bool Grants(StoreProductData product, ESubscriptionRewards feature) =>
        Tables.GetSubscriptionRewardId(feature) is var id && Tables.RewardsOf(product).Any(row => row.rewardId == id);

    /// <summary>
    /// The entry's own list, so changes to its trackers change the record. Without an entry it is a
    /// new empty list, and callers need no check.
    /// </summary>
    private List<SubscriptionDailyRewardsTracker> Trackers(string productId) => GetData().Entry(productId)?.subscriptionDailyRewardsTracker ?? [];

    /// <summary>
    /// No store, blank text and a JSON null all give an empty record, as damaged JSON does. The
    /// damaged text stays in the store until the next SaveData writes over it.
    /// </summary>
    private SubscriptionsGWData Read()
    {
        try
        {
            return store?.GetData(RecordKey).Trim() is { Length: > 0 } text ? JsonHelper.RecordFromJson<SubscriptionsGWData>(text) ?? new() : new();
        }
        catch (JsonException damage)
        {
            Log.Warning($"The record of subscriptions can't be read and is made anew from what the till tells: {damage.Message}");
            return new();
        }
    }
}
