/*
 * Decides access to tournaments from three sources: subscribed features, the pack for all
 * tournaments and the product of a single one. Beside that it stores two lists, the recently
 * unlocked and the ones looked into. A purchase or reward adds to the first, and looking into a
 * tournament moves it to the second. The families in TournamentFamilies tie both the features and
 * the store products to the types that they open.
 */
using static Game.Data.ESubscriptionRewards;

namespace Game.Data;

/// <summary>Which tournaments the player has bought or subscribed to, and which of them he hasn't looked at yet.</summary>
public sealed partial class ProfileManager
{
    /// <summary>
    /// Unlocked but not yet looked at; an entry leaves the list when he looks into the tournament.
    /// </summary>
    private static readonly StoredTournaments RecentlyUnlocked = new("KEY_RECENTLY_UNCLOCKED_TOURNAMENTS");
    private static readonly StoredTournaments LookedInto = new("KEY_TOURNAMENTS_LOOKED_INTO");

    /// <summary>
    /// Each row pairs the weekly and the monthly feature that open the same family. OpenedBy holds
    /// the matching list by product id, so a new family has to be entered in both.
    /// </summary>
    private static readonly (ESubscriptionRewards Weekly, ESubscriptionRewards Monthly, IReadOnlyList<TournamentType> Opens)[] TournamentSubscriptions =
    [
        (WEEKLY_ALL_TOURNAMENT_PACK, MONTHLY_ALL_TOURNAMENT_PACK, TournamentFamilies.All),
        (WEEKLY_MEGA_INTERNATIONAL_PACK, MONTHLY_MEGA_INTERNATIONAL_PACK, TournamentFamilies.International),
        (WEEKLY_MEGA_LEAGUE_PACK, MONTHLY_MEGA_LEAGUE_PACK, TournamentFamilies.Domestic),
        (WEEKLY_MINI_INTERNATIONAL_PACK, MONTHLY_MINI_INTERNATIONAL_PACK, TournamentFamilies.MiniInternational),
        (WEEKLY_MINI_LEAGUE_PACK, MONTHLY_MINI_LEAGUE_PACK, TournamentFamilies.MiniLeague),
    ];

    /// <summary>
    /// A type may stand in more than one row, and a single active feature is enough: a type of the
    /// mini league family is open with its own weekly pack or with the monthly pack for all.
    /// </summary>
    public bool IsTournamentSubscriptionActive(TournamentType type) =>
        TournamentSubscriptions.Any(pack => pack.Opens.Contains(type) && (IsUserSubscribedForFeature(pack.Weekly) || IsUserSubscribedForFeature(pack.Monthly)));

    /// <summary>
    /// The discounted pack is a product with its own id, so either one counts as the purchase.
    /// </summary>
    public bool IsTournamentPackPurchased() =>
        StaticGameData.Instance.pGlobalDataInstance is var ids && (WasBought(ids._StoreItemIdForTournamentPack) || WasBought(ids._StoreItemIdForTournamentPackDiscounted));

    /// <summary>
    /// False for a type that has no products of its own.
    /// </summary>
    public bool IsTournamentDependentProductPurchased(TournamentType type) =>
        ProductsOf(type) is { } products && (WasBought(products.ProductId) || WasBought(products.ProductId_Discounted));

    /// <summary>Gives a tournament as a reward.</summary>
    public void AddTournamentToInventory(TournamentType type)
    {
        // Marked as new even if he owns it already. The inventory gets it only when the catalogue
        // knows the product and he hasn't bought it, so a repeated reward doesn't add it twice.
        AddRecentlyUnlockedTournament(type);
        if (ProductsOf(type) is { ProductId: var id } && StaticGameData.Instance.TryGetStoreProductInfo(id, out var product) && !WasBought(id))
            AddItemToInventory(product, 1, aTag: $"{id}", aStorePackFlag: true);
    }

    public List<TournamentType> GetRecentlyUnlockedTournaments() => RecentlyUnlocked.All;

    public void AddRecentlyUnlockedTournament(TournamentType type) => RecentlyUnlocked.Add(type);

    /// <summary>He has looked into it, perhaps before he was told that it is open.</summary>
    public void RemoveRecentlyUnlockedTournament(TournamentType type)
    {
        RecentlyUnlocked.Remove(type);
        // Remembered separately, because a tournament missing from the unlocked list may be one
        // that he has seen or one that was never unlocked.
        LookedInto.Add(type);
    }

    public bool HasLookedInto(TournamentType type) => LookedInto.All.Contains(type);

    /// <summary>Marks as new what a purchase has opened.</summary>
    public void UpdateRecentlyPurchasedTournaments(StoreProductData product) => RecentlyUnlocked.Add(OpenedBy(product._ProductId));

    /// <summary>
    /// Turns a bought product into the types that it opens. Single tournaments are tried before
    /// packs, and a product that opens none gives an empty list, so nothing is marked as new.
    /// </summary>
    private static IReadOnlyList<TournamentType> OpenedBy(int productId)
    {
        var products = TournamentEconomyHandler.Instance.TournamentProductInfoDict.Values;
        // The full-price and the discounted id both lead to the same single tournament.
        if (products.FirstOrDefault(row => row.ProductId == productId || row.ProductId_Discounted == productId) is { } single)
            return [single.TournamentID];

        // Each row lists the product ids that open the same family: full price and discounted for
        // the purchase, weekly and monthly for the subscriptions.
        var ids = StaticGameData.Instance.pGlobalDataInstance;
        (int[] Products, IReadOnlyList<TournamentType> Opens)[] packs =
        [
            ([ids._StoreItemIdForTournamentPack, ids._StoreItemIdForTournamentPackDiscounted], TournamentFamilies.All),
            ([ids._StoreItemIdForSubscriptionWeeklyTournamentPack, ids._StoreItemIdForSubscriptionMonthlyTournamentPack], TournamentFamilies.All),
            ([ids._StoreItemIdForSubscriptionWeeklyMiniTournament, ids._StoreItemIdForSubscriptionMonthlyMiniTournament], TournamentFamilies.MiniInternational),
            ([ids._StoreItemIdForSubscriptionWeeklyMegaTournament, ids._StoreItemIdForSubscriptionMonthlyMegaTournament], TournamentFamilies.International),
            ([ids._StoreItemIdForSubscriptionWeeklyMiniLeague, ids._StoreItemIdForSubscriptionMonthlyMiniLeague], TournamentFamilies.MiniLeague),
            ([ids._StoreItemIdForSubscriptionWeeklyMegaLeague, ids._StoreItemIdForSubscriptionMonthlyMegaLeague], TournamentFamilies.Domestic),
        ];
        // With no match, Array.Find returns a default tuple whose Opens is null, hence the empty
        // list.
        return Array.Find(packs, pack => pack.Products.Contains(productId)).Opens ?? [];
    }

    /// <summary>
    /// Null when the type isn't sold by itself, which callers test before they use the ids.
    /// </summary>
    private static TournamentEconomyHandler.TournamentProductInfo? ProductsOf(TournamentType type) =>
        TournamentEconomyHandler.Instance.TournamentProductInfoDict.GetValueOrDefault(type);

    /// <summary>
    /// A product unknown to the catalogue never counts as bought. Otherwise either an earlier
    /// purchase or the item in the inventory is enough, so a tournament given as a reward counts
    /// too.
    /// </summary>
    private bool WasBought(int productId) =>
        StaticGameData.Instance.TryGetStoreProductInfo(productId, out _) && (CheckPackPurchasedPreviously(productId) || IsInventoryHasItem(productId));
}
