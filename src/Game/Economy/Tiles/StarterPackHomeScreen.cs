/*
 * Shows one of three things in a single place on the home screen: the starter pack, a badge that
 * leads to the packs, or a sign that there is no connection. While enabled it listens for product,
 * purchase and store status changes. Refresh looks the pack up and Validate decides whether it is
 * on offer; both end in EnableTile, which does the switching.
 */
using Game.Backend;

namespace Game.Economy;

/// <summary>The home screen's tile of the starter pack. When that isn't on offer, it leads to the other packs.</summary>
public sealed class StarterPackHomeScreen : Component
{
    public UIStoreMultiItemProduct storeItem = null!;
    public SceneObject _SaleBadgeForStore = null!;
    public SceneObject _SaleTileNoInternet = null!;

    private StoreProductData? mProductData;

    /// <summary>
    /// Reads what EnableTile last set, so it is also false while there is no connection.
    /// </summary>
    public bool IsStartUpPackAvailable() => storeItem.Object.IsActive;

    /// <summary>
    /// Goes the way of a click on the tile, so it does nothing while a purchase runs or the tile's
    /// popup is open.
    /// </summary>
    public void ShowStarterPack() => storeItem.OnClickReceiver();

    public void OnClickSaleBadge() => AtHome.OpenStore(StoreCategory.Packs);

    public void Validate(StoreProductData aProductData)
    {
        // The callbacks can bring other products too; only the pack that Refresh found may change
        // this tile.
        if (aProductData != mProductData)
            return;
        var isOffered = aProductData.IsTimeBound() && !aProductData.IsPurchasedPreviously() && StoreProductData.ValidateStoreProduct(aProductData);
        storeItem.AssignProduct(aProductData);
        EnableTile(isOffered);
    }

    protected override void Enabled()
    {
        StoreProductData.RegisterOnProductStatusUpdateCallBack(Validate);
        InGameStoreManager.RegisterOnProductPurchaseSuccessfulCallBack(Validate);
        InGameStoreManager.RegisterOnIapStatusChangeCallBack(OnIapStatusChange);
        // Catches up with what changed while the tile was disabled and heard no callbacks.
        Refresh();
    }

    protected override void Disabled()
    {
        StoreProductData.UnRegisterOnProductStatusUpdateCallBack(Validate);
        InGameStoreManager.UnRegisterOnProductPurchaseSuccessfulCallBack(Validate);
        InGameStoreManager.UnRegisterOnIapStatusChangeCallBack(OnIapStatusChange);
    }

    private void OnIapStatusChange(InGameStoreManager.IapStatus status) => Refresh();

    private void Refresh()
    {
        var tables = StaticGameData.Instance;
        if ((mProductData = tables.FindProduct(tables.pGlobalDataInstance._StoreItemIdForStarterPack)) is { } pack)
            Validate(pack);
        else
            EnableTile(isOffered: false);
    }

    private void EnableTile(bool isOffered)
    {
        // Exactly one of the three is active. Online without an offer, for example, gives false,
        // true, false.
        var isOnline = InternetReachabilityVerifier.IsVerified;
        (storeItem.Object.IsActive, _SaleBadgeForStore.IsActive, _SaleTileNoInternet.IsActive) = (isOnline && isOffered, isOnline && !isOffered, !isOnline);
    }
}
