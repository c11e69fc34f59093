using System.Text.Json;
using Game.Services;

namespace Game.Economy;

/// <summary>What a discount tile offers this player, out of its list among the remote values.</summary>
public static class DiscountOffers
{
    public const string MainKey = "KEY_MM_DISCOUNT_TILE_PRODUCTS";
    public const string TournamentKey = "KEY_MM_DISCOUNT_TILE_PRODUCTS_TOURNAMENTS";

    private static ProfileManager Player => ProfileManager.Instance;

    private static StaticGameData Tables => StaticGameData.Instance;

    /// <summary>The store asks the same prices as the home screen's tiles, whichever is seen first.</summary>
    public static void PutOnSale() => Tables.SetDiscountProducts([.. Read(MainKey), .. Read(TournamentKey)]);

    /// <summary>Also puts the discounted products on sale in the store.</summary>
    public static List<(StoreProductData Offered, StoreProductData? Regular)> For(string remoteKey)
    {
        var entries = Read(remoteKey);
        Tables.SetDiscountProducts(entries);
        List<(StoreProductData, StoreProductData?)> offers = [];
        foreach (var entry in entries)
            if (Tables.FindProduct(entry.DiscountedProductId) is { } product && IsOffered(product))
                offers.Add((product, entry.IsSubscriptionItem ? null : Tables.FindProduct(entry.ProductId)));
        return offers.Count == 0 && remoteKey == MainKey && Player.HeldMembership is { } held ? [(held, held)] : offers;
    }

    private static bool IsOffered(StoreProductData product)
    {
        if (product.IsSubscriptionProduct)
            return !IsSubscribedTo(product);
        if (product.IsTournamentProduct || product._ProductGroup == StoreCategory.BundleGroup)
            return Ownership.Reason(product) == null && !Player.IsTournamentPackPurchased();
        return product._CategoryType == "TOURNAMENT_TICKET" || IsPlainCurrency(product);
    }

    // One membership is as good as another.
    private static bool IsSubscribedTo(StoreProductData product) =>
        Player.Memberships.Contains(product) ? Player.IsSubscribedUser() : Player.IsSubscribedToSubscriptionPack(product._ProductId);

    /// <summary>Of the packs only those of gems.</summary>
    private static bool IsPlainCurrency(StoreProductData product) =>
        product._ProductType == IAPProduct.Consumable && (!product.IsPack() || product._CategoryType == "GEMS");

    /// <summary>Without a list that can be read it is the premium membership.</summary>
    private static StoreTileInfo[] Read(string remoteKey)
    {
        try
        {
            if (RemoteConfigHandler.GetValue(remoteKey) is { } text && JsonHelper.RecordFromJson<StoreTileInfo?[]>(text) is { } entries)
                return [.. entries.OfType<StoreTileInfo>()];
        }
        catch (JsonException fault)
        {
            Log.Warning($"{remoteKey} can't be read: {fault.Message}");
        }
        var premium = Tables.pGlobalDataInstance._StoreItemIdForPremiumSubscriptionPack;
        return [new() { ProductId = premium, DiscountedProductId = premium, _IsSubscriptionItem = 1 }];
    }
}
