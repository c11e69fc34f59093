/*
 * Works out from the player's profile why a product needn't be sold to him, and which memberships
 * the store leaves out. Reason takes the first case that fits and hands subscriptions to
 * OfSubscription and single tournaments to OfTournament; null means that nothing stands against
 * buying. PriceTag.Of turns the key into the words on a disabled button, while
 * UIStoreProduct.Validate asks Hides. Nothing is kept between calls, so an answer holds only as
 * long as the profile stays as it is.
 */
using static Game.Data.ESubscriptionRewards;

namespace Game.Economy;

/// <summary>Why the player needn't buy a product: he has it, or something that contains it.</summary>
public static class Ownership
{
    /// <summary>
    /// These are keys of texts, not the texts: PriceTag looks up the words.
    /// </summary>
    private const string Purchased = "KEY_PRICE_PURCHASED";
    private const string Subscribed = "KEY_SUBSCRIBED_PRODUCT_TEXT";
    private const string InTournamentPack = "KEY_PRICE_IN_TOURNAMENT_PACK";
    private const string InSubscription = "KEY_PRICE_IN_SUBSCRIPTION";
    private const string InAdFreePack = "KEY_PRICE_IN_AD_FREE_PACK";
    private const string EnergyIsFull = "KEY_PRICE_ENERGY_FULL";

    private static ProfileManager Player => ProfileManager.Instance;

    private static GlobalData Ids => StaticGameData.Instance.pGlobalDataInstance;

    /// <summary>
    /// The weekly and the monthly feature open the same tournaments here, so either is enough.
    /// </summary>
    private static bool HasAllTournaments => Player.IsUserSubscribedForFeature(WEEKLY_ALL_TOURNAMENT_PACK) || Player.IsUserSubscribedForFeature(MONTHLY_ALL_TOURNAMENT_PACK);

    /// <summary>The key of the words for it; none when he may buy it.</summary>
    public static string? Reason(StoreProductData product) =>
        product.IsSubscriptionProduct ? OfSubscription(product)
        : IsTournamentPack(product) ? (Player.IsTournamentPackPurchased() ? Purchased : HasAllTournaments ? InSubscription : null)
        : product.IsTournamentProduct ? OfTournament(product)
        : IsSoldOnce(product) && product.IsPurchasedPreviously() ? Purchased
        : product.IsNoAdsProduct && Player.IsUserSubscribedForFeature(STOP_INTERSTITIAL) ? InSubscription
        : product._ItemList is [var item] && item == Ids._StoreItemIdForEnergy && new Cost(RewardTypeEnum.eEnergy, Player.GetMaxEnergy()).IsCovered ? EnergyIsFull
        : null;

    /// <summary>The store doesn't show a membership below the one that he has, and the VIP pack only to its members.</summary>
    public static bool Hides(StoreProductData product) => !Player.IsSubscribedToSubscriptionPack(product._PlayStoreId)
        && (product._ProductId == Ids._StoreItemIdForVIPSubscriptionPack
            || (product._ProductId == Ids._StoreItemIdForPremiumSubscriptionPack && Player.IsSubscribedToSubscriptionPack(Ids._StoreItemIdForYearlyPremiumSubscriptionPack)));

    /// <summary>The tournament that a product opens.</summary>
    public static TournamentType TournamentOf(StoreProductData product) => TournamentEconomyHandler.Instance.TournamentProductInfoDict.Values
        .FirstOrDefault(row => row.ProductId == product._ProductId || row.ProductId_Discounted == product._ProductId)?.TournamentID ?? TournamentType.NONE;

    /// <summary>
    /// The pack has two product ids, one of them at a discount, and Reason gives both the same
    /// answer.
    /// </summary>
    private static bool IsTournamentPack(StoreProductData product) =>
        product._ProductId == Ids._StoreItemIdForTournamentPack || product._ProductId == Ids._StoreItemIdForTournamentPackDiscounted;

    /// <summary>
    /// Social items are ruled out first, whatever their type or group, so having bought one before
    /// doesn't by itself make it Purchased.
    /// </summary>
    private static bool IsSoldOnce(StoreProductData product) =>
        product._Category != StoreCategory.SocialItem
        && (product._ProductType == IAPProduct.NonConsumable || product._ProductGroup == StoreCategory.BundleGroup || product._Category is StoreCategory.PvpPacks or StoreCategory.PvpOffers);

    /// <summary>
    /// The widest cover is named first: a tournament that he bought singly still reads
    /// InTournamentPack once he has the whole pack. A product that no tournament row names gets the
    /// type NONE, and the later questions are asked with that.
    /// </summary>
    private static string? OfTournament(StoreProductData product) =>
        Player.IsTournamentPackPurchased() ? InTournamentPack
        : TournamentOf(product) is var type && Player.IsTournamentSubscriptionActive(type) ? InSubscription
        : Player.IsTournamentDependentProductPurchased(type) || product.IsPurchasedPreviously() ? Purchased
        : null;

    /// <summary>
    /// Goes from the exact membership to wider ones, and to the same pass for the other period
    /// last.
    /// </summary>
    private static string? OfSubscription(StoreProductData product)
    {
        // Must stay first: the checks below would call his own membership part of another one.
        if (Player.IsSubscribedToSubscriptionPack(product._PlayStoreId))
            return Subscribed;
        // The ad-free membership has no place in the pairs of OtherPeriodOf, so it is settled
        // here. A missing no-ads product counts as not purchased.
        if (product._ProductId == Ids._StoreItemIdForSubscriptionMonthlyAdfree)
            return Player.IsUserSubscribedForFeature(STOP_INTERSTITIAL) ? InSubscription
                : StaticGameData.Instance.FindProduct(StaticGameData.noAdsIAPStoreId)?.IsPurchasedPreviously() == true ? InAdFreePack
                : null;
        // Memberships outside the pairs, such as premium, end here and can be bought unless he has
        // that very one.
        if (OtherPeriodOf(product._ProductId) is not { } twin)
            return null;
        var isPremium = Player.IsSubscribedToSubscriptionPack(Ids._StoreItemIdForPremiumSubscriptionPack)
            || Player.IsSubscribedToSubscriptionPack(Ids._StoreItemIdForYearlyPremiumSubscriptionPack);
        // With the weekly pass of a tournament, the monthly one reads Subscribed too, unless a
        // pack or a wider membership already covers both.
        return Player.IsTournamentPackPurchased() ? InTournamentPack
            : HasAllTournaments || isPremium ? InSubscription
            : Player.IsSubscribedToSubscriptionPack(twin) ? Subscribed
            : null;
    }

    /// <summary>Each tournament pass is sold by the week and by the month.</summary>
    private static int? OtherPeriodOf(int productId)
    {
        // Each pass must stand beside its twin, the first of a pair at an even index. An id put in
        // alone would shift all the pairs after it.
        int[] pairs =
        [
            Ids._StoreItemIdForSubscriptionWeeklyMiniTournament, Ids._StoreItemIdForSubscriptionMonthlyMiniTournament,
            Ids._StoreItemIdForSubscriptionWeeklyMegaTournament, Ids._StoreItemIdForSubscriptionMonthlyMegaTournament,
            Ids._StoreItemIdForSubscriptionWeeklyMiniLeague, Ids._StoreItemIdForSubscriptionMonthlyMiniLeague,
            Ids._StoreItemIdForSubscriptionWeeklyMegaLeague, Ids._StoreItemIdForSubscriptionMonthlyMegaLeague,
            Ids._StoreItemIdForSubscriptionWeeklyTournamentPack, Ids._StoreItemIdForSubscriptionMonthlyTournamentPack,
        ];
        // Flipping the lowest bit swaps the two of a pair: index 4 gives 5, and 5 gives 4. An id
        // that isn't found has index -1, fails the pattern and gives null.
        return Array.IndexOf(pairs, productId) is >= 0 and var index ? pairs[index ^ 1] : null;
    }
}
