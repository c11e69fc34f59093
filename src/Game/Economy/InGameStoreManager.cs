/*
 * Sells to the signed-in player and follows the state of in-app billing. Both BuyProduct overloads
 * wrap their request in a Purchase for Buy, which either explains a subscription first or starts
 * the checkout; what billing answers goes to that same checkout. Created hooks up the events and
 * then starts Open, which waits for the launch data and the profile, initializes billing and goes
 * on watching the player's level. The signals are static, so listeners register without needing an
 * instance.
 */
using Game.Backend;
using Game.Services;

namespace Game.Economy;

/// <summary>The store of the signed-in player. Whatever sells something buys through it, and hears from it how that ended.</summary>
public sealed partial class InGameStoreManager : PlayerSingleton<InGameStoreManager>, IStoreFront
{
    private static readonly Signal<IapStatus> mOnIapStatusChangeCallBack = new();
    private static readonly Signal<StoreProductData> mOnProductPurchaseSuccessfulCallback = new();
    private static readonly Signal<StoreProductData, string> mOnProductPurchaseFailCallback = new();

    private readonly Checkout checkout;
    /// <summary>
    /// The user level for which Open last ran InitStoreSpecific; a different level makes it run
    /// again.
    /// </summary>
    private int levelOfWindows;

    public InGameStoreManager() => (checkout, subscriptions) = (new(this), new(this));

    public enum IapStatus
    {
        INITIALIZING,
        ACTIVE,
        FAILED,
    }

    public static InGameStoreManager pInstance => Instance;

    /// <summary>
    /// INITIALIZING is the enum's zero value, so that is what is read before SetStatus first runs.
    /// </summary>
    public IapStatus pIapStatus { get; private set; }

    /// <summary>The tile whose product is being bought.</summary>
    public UIStoreProduct? pAssignedProduct => checkout.Current?.Tile;

    /// <summary>
    /// Ask this, not pAssignedProduct, whether a purchase is under way: one begun from a product
    /// alone sets no tile.
    /// </summary>
    public bool IsBuying => checkout.Current != null;

    public bool pIsPlayingAnimation => checkout.IsShowingGoods;

    bool IStoreFront.CanTurnToPage => AtHome.IsThere;

    private static ProfileManager Player => ProfileManager.Instance;

    public static void RegisterOnIapStatusChangeCallBack(Action<IapStatus> listener) => AddOnce(mOnIapStatusChangeCallBack, listener);

    public static void UnRegisterOnIapStatusChangeCallBack(Action<IapStatus> listener) => mOnIapStatusChangeCallBack.Remove(listener);

    /// <summary>A listener hears of a purchase when the server has booked it and the goods have flown in.</summary>
    public static void RegisterOnProductPurchaseSuccessfulCallBack(Action<StoreProductData> listener) => AddOnce(mOnProductPurchaseSuccessfulCallback, listener);

    public static void UnRegisterOnProductPurchaseSuccessfulCallBack(Action<StoreProductData> listener) => mOnProductPurchaseSuccessfulCallback.Remove(listener);

    /// <summary>A listener hears of every other end, with a <see cref="PurchaseError"/>.</summary>
    public static void RegisterOnProductPurchaseFailCallBack(Action<StoreProductData, string> listener) => AddOnce(mOnProductPurchaseFailCallback, listener);

    public static void UnRegisterOnProductPurchaseFailCallBack(Action<StoreProductData, string> listener) => mOnProductPurchaseFailCallback.Remove(listener);

    public void InvokeProductPurchaseSuccessfulCallBack(StoreProductData product)
    {
        mOnProductPurchaseSuccessfulCallback.Raise(product);
        AtHome.CountSales();
    }

    /// <summary>
    /// The player's notice comes before the listeners are told.
    /// </summary>
    public void InvokeProductPurchaseFailCallBack(StoreProductData product, string error)
    {
        StoreNotices.Explain(error);
        mOnProductPurchaseFailCallback.Raise(product, error);
    }

    public void BuyProduct(UIStoreProduct tile, StoreType storeType)
    {
        // The store type is written on the product itself, not on the purchase, so it stays there
        // when the purchase is over.
        tile.pAssignedProduct.mCurrentStoreType = storeType;
        Buy(new(tile.pAssignedProduct, tile.Object, tile.PurchaseEnded.Raise) { Tile = tile });
    }

    /// <param name="source">Where the goods fly from.</param>
    /// <param name="ended">Is told once whether they are his.</param>
    public void BuyProduct(StoreProductData product, SceneObject? source = null, Action<bool>? ended = null) => Buy(new(product, source, ended));

    void IStoreFront.TurnToPage(string category) => AtHome.OpenStore(category);

    internal void ShowSubscribedSuccessfullPopup(StoreProductData product) => subscriptions.Thank(product);

    protected override void Created()
    {
        base.Created();
        StoreFront.Current = this;
        ModeFacts.Now.IsSubscribed = static () => Player.IsSubscribedUser();
        // Without a VIP product there is no trial either; with one, the trial counts until its
        // pack has been purchased.
        ModeFacts.Now.HasVipTrial = static () => Player.GetVIPSubscriptionProduct() is { } vip && !DidPurchasedTrialPack(vip._PlayStoreId);
        // The receivers are registered before Open starts, because Open initializes billing and
        // its answer has to find them in place.
        IAPManager.RegisterProductPurchasedSuccessfully(IapProductPurchaseCallBackReceiver);
        IAPManager.RegisterIapInitializeCallBack(IapInitializeCallBackReceiver);
        IAPManager.OnSubscriptionsChanged.Add(TakeSubscriptions);
        StoreProductData.RegisterOnProductStatusUpdateCallBack(OnProductStatusChange);
        InternetReachabilityVerifier.Instance.statusChangedDelegate.Add(OnInternetStatusChange);
        ShowInterstitialScript.OnAdFreeOffer.Add(ShowAdFreeOffer);
        StartTask(Open());
    }

    private static StoreShelf[] Shelves() => [StaticGameData.Instance.GeneralStore, StaticGameData.Instance.CricketerCardStore, StaticGameData.Instance.PvpPacksStore];

    private static void AddOnce<TListener>(ListenerList<TListener> listeners, TListener listener)
        where TListener : Delegate
    {
        // Removing first means that a listener who registers twice is still called once for each
        // event.
        listeners.Remove(listener);
        listeners.Add(listener);
    }

    private void Buy(Purchase purchase)
    {
        // Only in-app products are reported, and the click counts even if the details of a
        // subscription open instead of the checkout.
        if (purchase.Product._PurchaseVia == StoreProductData.ConsumeVia.IN_APP)
            PurchaseReports.Funnel("Store_Click", purchase.Product);
        // In those two places a subscription is explained before it is sold. The check for open
        // details lets a purchase made from them through to the checkout; without it they would
        // just be opened again.
        var isExplainedFirst = purchase.Product.IsSubscriptionProduct && (AtHome.IsInMiddle || AtHome.IsInStore) && !subscriptions.AreDetailsOpen;
        if (isExplainedFirst)
            ShowSubscriptionIAPPopup(purchase.Product, isRecurringReward: false, purchase.Ended);
        else
            checkout.Begin(purchase);
    }

    private IEnumerator<Wait> Open()
    {
        // Billing needs the product shelves from the static data, so nothing is initialized until
        // that and the first profile result are there.
        yield return Wait.For(static () => StaticGameData.Instance.FetchInitiaLaunchDataSuccess() && Player.mIsInitUserProfileResult);
        InitializeIAP();
        yield return Wait.For(static () => Player.mIsFullUserProfileInitialized);
        // A second try, in case the first one failed while the full profile was loading. Later
        // tries come from OnInternetStatusChange.
        if (pIapStatus == IapStatus.FAILED)
            InitializeIAP();
        StartTask(GoldPassCycle.Follow());
        while (true)
        {
            // The level is noted before the wait that compares with it. A player who rises from 7
            // to 9 while AtHome.IsThere is false gets one run when it turns true, not two. The
            // loop has no exit of its own.
            levelOfWindows = Player.GetUserLevel();
            Player.InitStoreSpecific();
            yield return Wait.For(() => AtHome.IsThere && Player.GetUserLevel() != levelOfWindows);
        }
    }

    private void InitializeIAP()
    {
        var till = IAPManager.Instance;
        // The status is set before the call, so that an answer arriving during
        // InitializePurchasing isn't overwritten with INITIALIZING.
        SetStatus(till.IsInitialized() ? IapStatus.ACTIVE : IapStatus.INITIALIZING);
        till.InitializePurchasing([.. Shelves().SelectMany(static shelf => shelf.InApp)]);
    }

    private void IapInitializeCallBackReceiver(bool success, string? error)
    {
        if (success)
        {
            // The subscriptions are stored before the rewards are checked, and both happen before
            // ACTIVE is announced, so listeners find the profile up to date.
            Player.AddOrUpdateUserSubscriptionListAfterStoreInitialize(IAPManager.Instance.Subscriptions);
            subscriptions.CheckForSubscriptionsRecurringRewards();
        }
        else
        {
            Log.Info($"The till can't be opened: {error}");
        }
        SetStatus(success ? IapStatus.ACTIVE : IapStatus.FAILED);
    }

    private void TakeSubscriptions()
    {
        // LapsedSubscription is read only after the list has been updated. The status is then
        // raised unchanged, as a sign to listeners that what they show may be out of date.
        Player.AddOrUpdateUserSubscriptionList(IAPManager.Instance.Subscriptions);
        if (Player.LapsedSubscription != null)
            subscriptions.CheckForSubscriptionsRecurringRewards();
        mOnIapStatusChangeCallBack.Raise(pIapStatus);
    }

    private void IapProductPurchaseCallBackReceiver(IAPProduct? product, string? error) => checkout.TillAnswered(product, error);

    private void OnProductStatusChange(StoreProductData product) => AtHome.CountSales();

    // The prices on show depend on it too.
    private void OnInternetStatusChange(InternetReachabilityVerifier.Status status)
    {
        // Only a verified connection after a failure starts billing again. That path raises the
        // status through SetStatus, so listeners hear of the change in either branch.
        if (status == InternetReachabilityVerifier.Status.NetVerified && pIapStatus == IapStatus.FAILED)
            InitializeIAP();
        else
            mOnIapStatusChangeCallBack.Raise(pIapStatus);
    }

    private void SetStatus(IapStatus status)
    {
        // Stored before it is raised, so a listener that reads pIapStatus sees the same value that
        // it is handed.
        pIapStatus = status;
        mOnIapStatusChangeCallBack.Raise(status);
    }
}
