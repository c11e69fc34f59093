using Game.Backend;

namespace Game.Services;

/// <summary>The game's one way to the till: prices, purchases and subscriptions. It grants nothing; its listeners do.</summary>
public sealed class IAPManager : PlayerSingleton<IAPManager>
{
    private static readonly Signal<IAPProduct?, string?> mProductPurchasedCallBack = new();
    private static readonly Signal<bool, string?> mIapInitializeCallBack = new();

    /// <summary>The till has told anew which subscriptions run.</summary>
    public static readonly Signal OnSubscriptionsChanged = new();

    /// <summary>Play money needs nobody's leave.</summary>
    public bool canMakePayments = true;

    public IAPStoreListener pStoreListnerRef => field ??= new(this);

    public IReadOnlyList<IAPProduct> pProductsList { get; private set; } = [];

    /// <summary>Of the last purchase that was delivered.</summary>
    public string pTransactionId => pStoreListnerRef.pPurchasedProduct?.Id ?? "";

    public IReadOnlyList<SubscriptionInfo> Subscriptions => pStoreListnerRef.State?.Subscriptions ?? [];

    /// <summary>A listener hears of every end; an empty error means that the product is paid and to be granted.</summary>
    public static void RegisterProductPurchasedSuccessfully(Action<IAPProduct?, string?> callback) => mProductPurchasedCallBack.Add(callback);

    public static void UnRegisterProductPurchasedSuccessfully(Action<IAPProduct?, string?> callback) => mProductPurchasedCallBack.Remove(callback);

    public static void InvokeProductPurchasedCallback(IAPProduct? product, string? error) => mProductPurchasedCallBack.Raise(product, error);

    public static void RegisterIapInitializeCallBack(Action<bool, string?> callback) => mIapInitializeCallBack.Add(callback);

    public static void UnRegisterIapInitializeCallBack(Action<bool, string?> callback) => mIapInitializeCallBack.Remove(callback);

    public static void InvokeInapInitializeCallBack(bool success, string? error) => mIapInitializeCallBack.Raise(success, error);

    public bool IsInitialized() => pStoreListnerRef.IsInitialized();

    public void InitializePurchasing(IReadOnlyList<IAPProduct> products)
    {
        if (IsInitialized())
            return;
        pProductsList = products;
        pStoreListnerRef.Open();
    }

    public void BuyProduct(string storeSpecificId) => pStoreListnerRef.PurchaseProduct(storeSpecificId);

    /// <summary>None while the till isn't open, and for what it doesn't sell.</summary>
    public TillWare? Ware(string storeSpecificId) => pStoreListnerRef.State?.Wares.GetValueOrDefault(storeSpecificId);

    /// <summary>Such as "1.99"; empty when the price isn't known.</summary>
    public string GetProductLocalizedCostString(string storeSpecificId) => Ware(storeSpecificId) is { } ware ? TillState.Words(ware.Price) : "";

    public decimal GetProductLocalizedCost(string storeSpecificId) => Ware(storeSpecificId)?.Price ?? 0;

    public string GetISOCurrencyCode(string storeSpecificId) => Ware(storeSpecificId) == null ? "" : TillState.CurrencyCode;

    protected override void Tick() => pStoreListnerRef.LookAgainWhenDue();
}
