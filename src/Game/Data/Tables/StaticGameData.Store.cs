/*
 * Gives the rest of the game one way into the general, cricketer card, PvP pack and social stores.
 * Each member hands its question to the StoreShelf of one store, and the shelf does the searching.
 * FindProduct alone goes through all four, in that order, and stops at the first that knows the
 * id.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Data;

/// <summary>What the four stores sell. Each store is one <see cref="StoreShelf"/>.</summary>
public sealed partial class StaticGameData
{
    /// <summary>
    /// Starts as an empty shelf, so the lookups have something to ask before products are read. The
    /// setter swaps the whole shelf: code that keeps a reference to one goes on seeing the old
    /// products after a swap, so ask through this property each time.
    /// </summary>
    public StoreShelf GeneralStore { get; private set; } = new([]);

    public StoreShelf CricketerCardStore { get; private set; } = new([]);

    public StoreShelf PvpPacksStore { get; private set; } = new([]);

    /// <summary>Sells for the points that matches between friends earn.</summary>
    public StoreShelf SocialStore { get; private set; } = new([]);

    /// <summary>
    /// The shelf's own list as it stands at the moment of the call; a later swap of GeneralStore
    /// shows up at the next read.
    /// </summary>
    public List<StoreProductData> mList_AllStoreProduct => GeneralStore.All;

    public List<StoreProductData> mList_AllStoreProductCricketerCard => CricketerCardStore.All;

    public List<StoreProductData> mList_AllStoreProductPvpPacks => PvpPacksStore.All;

    public List<StoreProductData> mList_AllSocialStoreProduct => SocialStore.All;

    public int mCategoryTypeSocialProductsCount => SocialStore.CategoryTypes.Count;

    /// <summary>The row of a product, in whichever store it stands.</summary>
    public StoreProductData? FindProduct(int productId) =>
        GeneralStore.TryGet(productId, out var product) || CricketerCardStore.TryGet(productId, out product)
        || PvpPacksStore.TryGet(productId, out product) || SocialStore.TryGet(productId, out product) ? product : null;

    /// <summary>What the general store sells for real money.</summary>
    public StoreProductData GetIapProductInfo(int index) => GeneralStore.InApp[index];

    /// <summary>
    /// The bound for GetIapProductInfo, whose index is a position in InApp from 0 to this count
    /// less one, not a product id.
    /// </summary>
    public int GetIapProductInfoCount() => GeneralStore.InApp.Count;

    /// <summary>
    /// Positions count within this store alone, so the same index means another product in
    /// GetIapProductInfo. Take the bound from GetIapCricketerCardProductInfoCount.
    /// </summary>
    public StoreProductData GetIapCricketerCardProductInfo(int index) => CricketerCardStore.InApp[index];

    public int GetIapCricketerCardProductInfoCount() => CricketerCardStore.InApp.Count;

    public StoreProductData GetIapPvpPacksProductInfo(int index) => PvpPacksStore.InApp[index];

    public int GetIapPvpPacksProductInfoCount() => PvpPacksStore.InApp.Count;

    public List<StoreProductData> GetStoreProductList(string category) => GeneralStore.OfCategory(category);

    public List<StoreProductData> GetCricketerCardStoreProductList(string category) => CricketerCardStore.OfCategory(category);

    public List<StoreProductData> GetPvpPacksStoreProductList(string category) => PvpPacksStore.OfCategory(category);

    public List<StoreProductData> GetSocialStoreProductList(string category) => SocialStore.OfCategory(category);

    public List<StoreProductData> GetSocialStoreProductListByCategoryType(string categoryType) => SocialStore.OfCategoryType(categoryType);

    /// <summary>
    /// Asks the general store only: the id of a product that stands just in another store gives
    /// false here, while FindProduct would find it. The product may be used without a null check
    /// only after true.
    /// </summary>
    public bool TryGetStoreProductInfo(int productId, [NotNullWhen(true)] out StoreProductData? product) =>
        GeneralStore.TryGet(productId, out product);

    public bool TryGetStoreProductInfo(string inventoryId, [NotNullWhen(true)] out StoreProductData? product) =>
        GeneralStore.TryGet(inventoryId, out product);

    /// <summary>
    /// Has a name of its own because inventory ids and store ids are both strings. A store id
    /// passed to TryGetStoreProductInfo would compile, but be looked up as an inventory id.
    /// </summary>
    public bool TryGetStoreProductInfoByStoreId(string storeId, [NotNullWhen(true)] out StoreProductData? product) =>
        GeneralStore.TryGetByStoreId(storeId, out product);

    public bool TryGetStoreCricketerCardProductInfo(int productId, [NotNullWhen(true)] out StoreProductData? product) =>
        CricketerCardStore.TryGet(productId, out product);

    public bool TryGetStoreCricketerCardProductInfo(string inventoryId, [NotNullWhen(true)] out StoreProductData? product) =>
        CricketerCardStore.TryGet(inventoryId, out product);

    public bool TryGetStoreCricketerCardProductInfoByStoreId(string storeId, [NotNullWhen(true)] out StoreProductData? product) =>
        CricketerCardStore.TryGetByStoreId(storeId, out product);

    public bool TryGetStorePvpPacksProductInfo(int productId, [NotNullWhen(true)] out StoreProductData? product) =>
        PvpPacksStore.TryGet(productId, out product);

    public bool TryGetStorePvpPacksProductInfo(string inventoryId, [NotNullWhen(true)] out StoreProductData? product) =>
        PvpPacksStore.TryGet(inventoryId, out product);

    public bool TryGetStorePvpPacksProductInfoByStoreId(string storeId, [NotNullWhen(true)] out StoreProductData? product) =>
        PvpPacksStore.TryGetByStoreId(storeId, out product);

    public bool TryGetSocialStoreProductInfo(int productId, [NotNullWhen(true)] out StoreProductData? product) =>
        SocialStore.TryGet(productId, out product);

    public bool TryGetSocialStoreProductInfo(string inventoryId, [NotNullWhen(true)] out StoreProductData? product) =>
        SocialStore.TryGet(inventoryId, out product);
}
