/*
 * Answers what the player is subscribed to by asking a UserSubscriptionsData that belongs to the
 * profile's current user data. Once the store is ready, the running subscriptions are taken in,
 * the expired ones are checked, the initialized flag is set and the popup counts are filled, in
 * that order. The memberships are ranked yearly, monthly, VIP, and both the highest one held and
 * the warning about paying twice rest on that ranking. The popup counts live in memory alone.
 */
using Game.App.Screens;
using Game.Backend;

namespace Game.Data;

/// <summary>What the player has subscribed to. The memberships are the yearly premium, the monthly premium and the VIP pack.</summary>
public sealed partial class ProfileManager
{
    private const int WithoutLimit = -1;

    /// <summary>
    /// Popups left for each feature. A feature that was never filled in reads 0, so no popup is
    /// left for it.
    /// </summary>
    private readonly Dictionary<ESubscriptionRewards, int> dictSubscriptionFeaturesFrequency = [];
    private UserSubscriptionsData? userSubscriptionsData;

    /// <summary>The till has told which subscriptions run.</summary>
    public bool pIsSubscriptionDataInitialized { get; private set; }

    /// <summary>Those that the catalogue has, the highest first.</summary>
    public IEnumerable<StoreProductData> Memberships =>
        new[] { GetYearlyPremiumSubscriptionProduct(), GetPremiumSubscriptionProduct(), GetVIPSubscriptionProduct() }.OfType<StoreProductData>();

    /// <summary>The highest that he holds.</summary>
    public StoreProductData? HeldMembership => Memberships.FirstOrDefault(pack => IsSubscribedToSubscriptionPack(pack._PlayStoreId));

    private static GlobalData PackIds => StaticGameData.Instance.pGlobalDataInstance;

    /// <summary>
    /// The kept object is used only while it belongs to the user data of the present profile. After
    /// a change of account a new one is built, so callers should ask here each time and not hold on
    /// to the result.
    /// </summary>
    public UserSubscriptionsData GetUserSubscriptionsData() =>
        userSubscriptionsData is { } known && known.Store == mUserProfile?._UserData ? known : userSubscriptionsData = new(mUserProfile?._UserData);

    /// <summary>
    /// Null when the catalogue lacks the product; Memberships then leaves it out and the others
    /// move up.
    /// </summary>
    public StoreProductData? GetYearlyPremiumSubscriptionProduct() => StaticGameData.Instance.FindProduct(PackIds._StoreItemIdForYearlyPremiumSubscriptionPack);

    public StoreProductData? GetPremiumSubscriptionProduct() => StaticGameData.Instance.FindProduct(PackIds._StoreItemIdForPremiumSubscriptionPack);

    public StoreProductData? GetVIPSubscriptionProduct() => StaticGameData.Instance.FindProduct(PackIds._StoreItemIdForVIPSubscriptionPack);

    /// <summary>
    /// Goes through Memberships, so only those three count, and only while the catalogue has them.
    /// A tournament subscription alone doesn't make him a subscribed user.
    /// </summary>
    public bool IsSubscribedUser() => HeldMembership != null;

    public bool IsUserSubscribedForFeature(ESubscriptionRewards feature) => GetUserSubscriptionsData().IsUserSubscribedForFeature(feature);

    public bool IsSubscribedToSubscriptionPack(string storeId) => GetUserSubscriptionsData().IsSubscribedToSubscriptionPack(storeId);

    /// <summary>
    /// Subscriptions are recorded by store id, so the product id is translated through the
    /// catalogue first; an unknown id counts as not subscribed.
    /// </summary>
    public bool IsSubscribedToSubscriptionPack(int productId) =>
        StaticGameData.Instance.FindProduct(productId) is { } product && IsSubscribedToSubscriptionPack(product._PlayStoreId);

    public bool IsCancelledFromSubscriptionPack(string storeId) => GetUserSubscriptionsData().IsCancelledFromSubscriptionPack(storeId);

    /// <summary>His purse was too short to renew it, and he hasn't been told yet.</summary>
    public StoreProductData? LapsedSubscription =>
        GetUserSubscriptionsData().GetData().lapsedPack is { Length: > 0 } id && !IsSubscribedToSubscriptionPack(id) && StaticGameData.Instance.TryGetStoreProductInfoByStoreId(id, out var product) ? product : null;

    /// <summary>
    /// Call it only while LapsedSubscription isn't null, since the title is taken from it
    /// unchecked.
    /// </summary>
    public void TellOfLapsedSubscription()
    {
        // The title must be read before the next step: once lapsedPack is blank,
        // LapsedSubscription is null.
        var (record, title) = (GetUserSubscriptionsData().GetData(), LapsedSubscription!.Title);
        // Blanking the id and saving it is what keeps the message from coming again.
        record.lapsedPack = "";
        GetUserSubscriptionsData().SaveData(record, updateOnServer: true);
        Dialogs.Tell("KEY_SUBSCRIPTION_LAPSED_TITLE", new("KEY_SUBSCRIPTION_LAPSED_MSG", title));
    }

    public bool WasSubscriptionPurchasedPreviously(string storeId) => GetUserSubscriptionsData().GetData().WasPreviouslySubscribedTo(storeId);

    public bool DidPurchasedTrialPack(string storeId) => GetUserSubscriptionsData().GetData().DidPurchasedTrialPack(storeId);

    public DateTime GetNextRewardDateTime(string storeId) => GetUserSubscriptionsData().GetNextRewardCollectedDateTime(storeId);

    public DateTime GetPurchaseDateTime(string storeId) => GetUserSubscriptionsData().GetPurchaseDateTimeUTC(storeId);

    /// <summary>Of all memberships, by item id.</summary>
    public Dictionary<int, (int Pending, int Amount)> GetRecurringRewards() =>
        GetUserSubscriptionsData().CheckForSubscriptionsRecurringRewards(Memberships.Select(static pack => pack._PlayStoreId));

    public Dictionary<int, (int Pending, int Amount)> GetRecurringRewards(string storeId) => GetUserSubscriptionsData().CheckForSubscriptionsRecurringRewards(storeId);

    public void OnRecurringRewardCollected(string storeId) => GetUserSubscriptionsData().OnRecurringRewardCollected(storeId);

    public void GiveSubscriptionRewards(string storeId) => GetUserSubscriptionsData().GiveSubscriptionReward(storeId);

    /// <summary>Takes what the till tells, and drops what has run out. The tables and the profile are there by then.</summary>
    public void AddOrUpdateUserSubscriptionList(IReadOnlyList<SubscriptionInfo> running)
    {
        // Takes in the running subscriptions first, without asking for a server update; the expiry
        // check that follows asks for it, so the two steps don't both send.
        GetUserSubscriptionsData().AddOrUpdateUserSubscriptionList(running, updateToServer: false);
        GetUserSubscriptionsData().CheckAndUpdateForExpiredSubscriptions(running, updateToServer: true);
    }

    public void AddOrUpdateUserSubscriptionListAfterStoreInitialize(IReadOnlyList<SubscriptionInfo> running)
    {
        AddOrUpdateUserSubscriptionList(running);
        // Set only after the list is taken in, so whoever sees true can rely on the subscriptions
        // being up to date.
        pIsSubscriptionDataInitialized = true;
        SetSubscriptionInfoPopupFrequency();
    }

    /// <summary>
    /// Sets the counts back to the table's values, so calling it again in the same run gives back
    /// popups already used up.
    /// </summary>
    public void SetSubscriptionInfoPopupFrequency()
    {
        var tables = StaticGameData.Instance;
        // Rows without a feature count only if they grant days, and they share the NONE entry.
        // Where several rows give the same feature, the last one wins.
        foreach (var row in tables.mList_SubscriptionsRewardData)
            if (tables.GetSubscriptionRewardType(row.rewardId) is var feature && (feature != ESubscriptionRewards.NONE || row.rewardDays > 0))
                dictSubscriptionFeaturesFrequency[feature] = row.displayFrequency;
    }

    /// <summary>How often the offer for a feature may still open by itself in this run; −1 without limit.</summary>
    public int GetSubscriptionInfoPopupFrequency(ESubscriptionRewards feature) => dictSubscriptionFeaturesFrequency.GetValueOrDefault(feature);

    public void UpdateSubscriptionInfoPopupFrequency(ESubscriptionRewards feature)
    {
        // Counts 2, 1, 0 and then stays at 0. The unlimited -1 must be passed over, because
        // Math.Max(-2, 0) would turn it into 0 and end the offers. A feature without an entry
        // isn't added.
        if (dictSubscriptionFeaturesFrequency.TryGetValue(feature, out var left) && left != WithoutLimit)
            dictSubscriptionFeaturesFrequency[feature] = Math.Max(left - 1, 0);
    }

    /// <summary>Their names, the highest first. Each contains those behind it.</summary>
    public string[] HeldMemberships
    {
        // The order of the rows is the ranking: CheckMulSubscription takes the first held name as
        // the one that contains the rest. A new membership must go in at its rank, here and in
        // Memberships.
        get
        {
            (int Product, string Name)[] packs =
            [
                (PackIds._StoreItemIdForYearlyPremiumSubscriptionPack, "KEY_MEMBERSHIP_ANNUAL"),
                (PackIds._StoreItemIdForPremiumSubscriptionPack, "KEY_MEMBERSHIP_MONTHLY"),
                (PackIds._StoreItemIdForVIPSubscriptionPack, "KEY_MEMBERSHIP_VIP"),
            ];
            // The keys become words in the player's language at each read, so the result is for
            // showing and not for comparing.
            return [.. packs.Where(pack => IsSubscribedToSubscriptionPack(pack.Product)).Select(static pack => I2Utility.GetTermValue(pack.Name))];
        }
    }

    /// <summary>Tells him when he pays for a membership that a higher one contains.</summary>
    public void CheckMulSubscription()
    {
        // Matches only with two or more held. With all three, higher is the yearly name and lower
        // holds the other two, joined by " & "; with one or none nothing is shown.
        if (HeldMemberships is [var higher, .. [_, ..] lower])
            DisplayMultiSubscribedMsg(higher, string.Join(" & ", lower));
    }

    /// <summary>
    /// The message takes the lower name first and the higher second, the reverse of the parameters
    /// here.
    /// </summary>
    public void DisplayMultiSubscribedMsg(string higherPackName, string lowerPackName) =>
        Dialogs.Tell("KEY_MULTI_SUBSCRIBED_TITLE", new("KEY_MULTI_SUBSCRIBED_MSG", lowerPackName, higherPackName));
}
