/*
 * Indexes a list of store products once, in the constructor, so that later lookups by category,
 * category type, product id, inventory id and store id need no search. Sort files each product
 * into the dictionaries, and the methods only read them. Groups keep all their products in table
 * order, while an id that occurs twice leads to the first product that had it. Products added to
 * All later are not indexed.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Data;

/// <summary>One of the store's tables, found by category and by each id. A product is one record, whoever holds it.</summary>
public sealed class StoreShelf
{
    private const int NeverBestFit = 5023;

    private readonly Dictionary<string, List<StoreProductData>> byCategory = [];
    private readonly Dictionary<string, List<StoreProductData>> byCategoryType = [];
    private readonly Dictionary<int, StoreProductData> byProductId = [];
    private readonly Dictionary<string, StoreProductData> byInventoryId = [];
    private readonly Dictionary<string, StoreProductData> byStoreId = [];

    public StoreShelf(List<StoreProductData> products)
    {
        All = products;
        foreach (var product in products)
            Sort(product);
    }

    /// <summary>In the order of the table.</summary>
    public List<StoreProductData> All { get; }

    /// <summary>What is bought with real money.</summary>
    public List<StoreProductData> InApp { get; } = [];

    public IReadOnlyCollection<string> Categories => byCategory.Keys;

    public IReadOnlyCollection<string> CategoryTypes => byCategoryType.Keys;

    /// <summary>
    /// An unknown category gives a new empty list, but a known one gives the shelf's own list, so a
    /// caller that sorts or changes it changes the shelf for everybody.
    /// </summary>
    public List<StoreProductData> OfCategory(string category) => byCategory.GetValueOrDefault(category) ?? [];

    public List<StoreProductData> OfCategoryType(string categoryType) => byCategoryType.GetValueOrDefault(categoryType) ?? [];

    /// <summary>The smallest pack at the till that makes up what is missing, or else the largest there is.</summary>
    public StoreProductData? BestFit(string category, int deficit)
    {
        // With packs of 100, 500 and 1200, a deficit of 300 gives 500, and a deficit of 2000 gives
        // 1200 because none is enough. The excluded id is left out of both searches; without any
        // other pack the result is null.
        var packs = OfCategory(category).FindAll(static pack => pack is { _PurchaseVia: StoreProductData.ConsumeVia.IN_APP, _ProductId: not NeverBestFit });
        return packs.Where(pack => pack.Amount >= deficit).MinBy(static pack => pack.Amount) ?? packs.MaxBy(static pack => pack.Amount);
    }

    public bool TryGet(int productId, [NotNullWhen(true)] out StoreProductData? product) =>
        byProductId.TryGetValue(productId, out product);

    public bool TryGet(string inventoryId, [NotNullWhen(true)] out StoreProductData? product) =>
        byInventoryId.TryGetValue(inventoryId, out product);

    public bool TryGetByStoreId(string storeId, [NotNullWhen(true)] out StoreProductData? product) =>
        byStoreId.TryGetValue(storeId, out product);

    private static void Add(Dictionary<string, List<StoreProductData>> groups, string key, StoreProductData product)
    {
        if (!groups.TryGetValue(key, out var group))
            groups.Add(key, group = []);
        group.Add(product);
    }

    private void Sort(StoreProductData product)
    {
        Add(byCategory, product._Category, product);
        Add(byCategoryType, product._CategoryType, product);
        if (!byProductId.TryAdd(product._ProductId, product))
            Log.Warning($"Two store products have the id {product._ProductId}; the first one is found by it.");
        // A repeated inventory id is passed over without a warning; the first product keeps it.
        byInventoryId.TryAdd(product._BackendInventoryID, product);
        // Store ids are indexed only for real-money products, so TryGetByStoreId finds no others.
        if (product._PurchaseVia != StoreProductData.ConsumeVia.IN_APP)
            return;
        InApp.Add(product);
        if (!byStoreId.TryAdd(product._PlayStoreId, product))
            Log.Warning($"Two store products have the store id {product._PlayStoreId}; the first one is found by it.");
    }
}
