/*
 * Shows one of four faces: the offers, loading, no connection or no products. Being enabled, a
 * change of the store's status and a successful purchase all lead to SetDiscountTileProducts,
 * which restarts the Rebuild task. That task waits for the store, then for any running purchase,
 * and only then replaces the pages. The pages in turn call IsPurchaseActive to stop and resume the
 * turning.
 */
using Framework.Ui;
using Game.Backend;

namespace Game.Economy;

/// <summary>A small carousel of offers. It fills itself whenever it is shown, and after each purchase.</summary>
public sealed class UIStoreDiscountTile : Component
{
    private const float MostSecondsOfWaiting = 10;

    public string _RemoteConfigKey = DiscountOffers.MainKey;
    public Pager _ScrollSnap = null!;
    public Rows _Pages = null!;
    public SceneObject _ScrollDiscountTile = null!;
    public SceneObject _PanelLoading = null!;
    public SceneObject _PanelNotInternet = null!;
    public SceneObject _PanelNoProducts = null!;

    /// <summary>
    /// The pager's own interval, read once at creation, because a purchase overwrites it with 0 and
    /// it has to be put back afterwards.
    /// </summary>
    private float secondsPerPage;
    private RunningTask? rebuild;

    public IReadOnlyList<UIDiscountedProductItem> mPaginationList { get; private set; } = [];

    private static InGameStoreManager.IapStatus Status => InGameStoreManager.pInstance.pIapStatus;

    /// <summary>A page stays while it is being bought.</summary>
    public void IsPurchaseActive(bool isActive) => _ScrollSnap.TurnsEvery = isActive ? 0 : secondsPerPage;

    public void SetDiscountTileProducts()
    {
        // An earlier run may still be waiting, and without this stop both would go on to fill the
        // same pages.
        rebuild?.Stop();
        rebuild = StartTask(Rebuild());
    }

    protected override void Created() => secondsPerPage = _ScrollSnap.TurnsEvery;

    protected override void Enabled()
    {
        InGameStoreManager.RegisterOnIapStatusChangeCallBack(OnIapStatusChange);
        InGameStoreManager.RegisterOnProductPurchaseSuccessfulCallBack(OnProductPurchase);
        SetDiscountTileProducts();
    }

    protected override void Disabled()
    {
        InGameStoreManager.UnRegisterOnIapStatusChangeCallBack(OnIapStatusChange);
        InGameStoreManager.UnRegisterOnProductPurchaseSuccessfulCallBack(OnProductPurchase);
    }

    private void OnIapStatusChange(InGameStoreManager.IapStatus status) => SetDiscountTileProducts();

    private void OnProductPurchase(StoreProductData product) => SetDiscountTileProducts();

    private IEnumerator<Wait> Rebuild()
    {
        // A deadline on the screen clock: a wait begun at 100 gives up once the clock passes 110,
        // even if the store is still initializing.
        var latest = Clocks.Screen.Now + MostSecondsOfWaiting;
        if (Status == InGameStoreManager.IapStatus.INITIALIZING)
        {
            ShowOnly(_PanelLoading);
            yield return Wait.For(() => Status != InGameStoreManager.IapStatus.INITIALIZING || Clocks.Screen.Now > latest);
        }

        // The page that is being bought stays what it is until it has heard the end.
        yield return Wait.For(static () => !InGameStoreManager.pInstance.IsBuying);
        // The status is read afresh after both waits. A store that is still initializing at the
        // deadline isn't ACTIVE, so it ends here as well.
        if (Status != InGameStoreManager.IapStatus.ACTIVE || !InternetReachabilityVerifier.IsVerified)
        {
            ShowOnly(_PanelNotInternet);
            yield break;
        }
        mPaginationList = _Pages.Show(
            DiscountOffers.For(_RemoteConfigKey),
            static (UIDiscountedProductItem page, (StoreProductData Offered, StoreProductData? Regular) offer) => page.SetProductItem(offer.Offered, offer.Regular));
        ShowOnly(mPaginationList.Count > 0 ? _ScrollDiscountTile : _PanelNoProducts);
    }

    /// <summary>
    /// Compares by reference, so the face passed in must be one of these four, or all of them go
    /// dark.
    /// </summary>
    private void ShowOnly(SceneObject face)
    {
        foreach (var each in (SceneObject[])[_ScrollDiscountTile, _PanelLoading, _PanelNotInternet, _PanelNoProducts])
            each.IsActive = each == face;
    }
}
