using static Game.Data.StoreCategory;

namespace Game.Economy;

/// <summary>The groups of the general store, their pages, and what stands on each.</summary>
public static class StorePages
{
    public static readonly (string Group, string[] Pages)[] Groups =
    [
        (BundleGroup, [Bundle]),
        (SubscriptionGroup, [Monthly]),
        ("STORE_GROUP_CURRENCY", [TournamentTickets, Gems, Coins, EventTickets, Energy]),
        (TournamentGroup, ["KEY_STORE_TOURNAMENT_INTERNATIONAL", "KEY_STORE_TOURNAMENT_DOMESTIC", "KEY_STORE_TOURNAMENT_WC_JOURNEY", "KEY_STORE_TOURNAMENT_PREMIER_JOURNEY"]),
        ("STORE_GROUP_PACK", [Packs]),
        ("STORE_GROUP_CRICKETER_CARD", [Cards]),
    ];

    private static StaticGameData Tables => StaticGameData.Instance;

    /// <summary>All subscriptions share one page.</summary>
    public static string PageOf(string category) => category is Yearly or Weekly ? Monthly : category;

    /// <summary>What the player may be shown there now.</summary>
    public static List<StoreProductData> On(string page)
    {
        var rows = page switch
        {
            Cards => Tables.GetCricketerCardStoreProductList(page),
            Monthly => [.. Tables.GetStoreProductList(Yearly), .. Tables.GetStoreProductList(Monthly), .. Tables.GetStoreProductList(Weekly)],
            _ => Tables.GetStoreProductList(page),
        };
        return rows.FindAll(UIStoreProduct.Validate);
    }

    public static bool IsSaleRunning(string page) => On(page).Exists(static product => product._SellDiscount > 0 && Ownership.Reason(product) == null);

    /// <summary>Is shown before he asks to see more.</summary>
    public static bool IsMainSubscription(StoreProductData product) =>
        ProfileManager.Instance.Memberships.Contains(product) || product._ProductId == Tables.pGlobalDataInstance._StoreItemIdForSubscriptionMonthlyAdfree;
}
