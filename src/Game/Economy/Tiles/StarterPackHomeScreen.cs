namespace Game.Economy;

/// <summary>The home screen's tile of the starter pack. When that isn't on offer, it leads to the other packs.</summary>
public sealed class StarterPackHomeScreen : Component
{
    public UIStoreMultiItemProduct storeItem = null!;
    public SceneObject _SaleBadgeForStore = null!;

    private StoreProductData? mProductData;

    public bool IsStartUpPackAvailable() => storeItem.Object.IsActive;

    public void ShowStarterPack() => storeItem.OnClickReceiver();

    public void OnClickSaleBadge() => AtHome.OpenStore(StoreCategory.Packs);

    public void Validate(StoreProductData aProductData)
    {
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
        var tables = StaticGameData.Instance;
        if ((mProductData = tables.FindProduct(tables.pGlobalDataInstance._StoreItemIdForStarterPack)) is { } pack)
            Validate(pack);
        else
            EnableTile(isOffered: false);
    }

    protected override void Disabled()
    {
        StoreProductData.UnRegisterOnProductStatusUpdateCallBack(Validate);
        InGameStoreManager.UnRegisterOnProductPurchaseSuccessfulCallBack(Validate);
    }

    private void EnableTile(bool isOffered) => (storeItem.Object.IsActive, _SaleBadgeForStore.IsActive) = (isOffered, !isOffered);
}
