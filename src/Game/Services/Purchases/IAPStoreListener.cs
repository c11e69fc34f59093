using Game.App.Screens;
using Game.Backend;

namespace Game.Services;

/// <summary>Talks to the till, and hands on each receipt that isn't booked as delivered.</summary>
public sealed class IAPStoreListener(IAPManager owner)
{
    private const long SecondsPerDay = 24 * 60 * 60;
    private const long SecondsBetweenTries = 5;

    private TillSheet? sheet;
    private bool isOrderUnderWay;

    /// <summary>The till's answer to an order never came: its goods may be waited for in a match.</summary>
    private bool isOrderInDoubt;

    /// <summary>The server's time at which the till has news: a new day, a renewal, or the fate of an order whose answer was lost.</summary>
    private long nextLook = long.MaxValue;

    // Once the clock stands before it, it has been put back, and the next look was reckoned from a wrong time.
    private long lastLook;

    /// <summary>As the till last told it.</summary>
    public TillState? State { get; private set; }

    /// <summary>The receipt that was handed on last.</summary>
    public TillReceipt? pPurchasedProduct { get; private set; }

    /// <summary>What promotion codes have brought and the player hasn't been shown, the oldest first.</summary>
    public IEnumerable<TillReceipt> pPromocodePurchasedData => Undelivered.Where(static receipt => receipt.IsCode);

    private IEnumerable<TillReceipt> Undelivered => (State?.Receipts ?? []).Where(static receipt => !ProfileManager.Instance.IsPaid(receipt.Mark));

    public bool IsInitialized() => State != null;

    public IAPProduct? GetProduct(string storeSpecificId) => owner.pProductsList.FirstOrDefault(product => product._PlayStoreId == storeSpecificId);

    public void PurchaseProduct(string storeSpecificId)
    {
        var product = GetProduct(storeSpecificId);
        if (State == null)
            OnPurchaseFailed(product, PurchaseError.NotInitialized);
        else if (isOrderUnderWay || sheet is { IsAlive: true })
            OnPurchaseFailed(product, PurchaseError.ExistingPurchasePending);
        else if (product is not StoreProductData row || !State.Wares.ContainsKey(storeSpecificId))
            OnPurchaseFailed(product, PurchaseError.ProductUnavailable);
        else
            InitatePurchase(row);
    }

    /// <summary>The purse and the running subscriptions, with nothing to buy.</summary>
    public void ShowSheet()
    {
        if (State != null && sheet is not { IsAlive: true })
            OpenSheet();
    }

    /// <summary>Takes an answer of the till.</summary>
    public void Take(TillState state)
    {
        if (!owner.IsAlive)
            return;
        var isFirst = State == null;
        (State, isOrderInDoubt, lastLook) = (state, false, GlobalTimer.Instance.mRunningTime);
        nextLook = state.Subscriptions.Select(static held => (long)(held.NextBilling - DateTime.UnixEpoch).TotalSeconds)
            .Append((state.Now / SecondsPerDay + 1) * SecondsPerDay).Min();
        if (isFirst)
            IAPManager.InvokeInapInitializeCallBack(true, null);
        else
            IAPManager.OnSubscriptionsChanged.Raise();
        foreach (var receipt in Undelivered.Where(static receipt => !receipt.IsCode))
            ProcessPurchase(receipt);
    }

    internal void Open()
    {
        if (owner.pProductsList.Count == 0)
            OnInitializeFailed(PurchaseError.NoProductsAvailable);
        else if (GWManager.User == null)
            OnInitializeFailed(PurchaseError.PurchasingUnavailable);
        else
            Till.Fetch(Take, _ => OnInitializeFailed(PurchaseError.PurchasingUnavailable));
    }

    internal void LookAgainWhenDue()
    {
        var now = GlobalTimer.Instance.mRunningTime;
        if ((now >= lastLook && now < nextLook) || isOrderUnderWay || (!isOrderInDoubt && StaticGameData.Instance.GetGamePlayRunningStatus()))
            return;
        (lastLook, nextLook) = (now, long.MaxValue);
        Till.Fetch(
            state =>
            {
                Take(state);

                // The game's idea of the time may be a moment ahead of the server's.
                if (nextLook <= GlobalTimer.Instance.mRunningTime)
                    LookAgainSoon();
            },
            _ => LookAgainSoon());
    }

    private void LookAgainSoon() => nextLook = GlobalTimer.Instance.mRunningTime + SecondsBetweenTries;

    private void OnInitializeFailed(string reason)
    {
        if (owner.IsAlive)
            IAPManager.InvokeInapInitializeCallBack(false, reason);
    }

    private TillSheet OpenSheet()
    {
        sheet = UiDialog.Open<TillSheet>("TillSheet");
        sheet.Open(this);
        return sheet;
    }

    private void InitatePurchase(StoreProductData product) => OpenSheet().Offer(product, wantsIt =>
    {
        if (wantsIt)
            Order(product);
        else
            OnPurchaseFailed(product, PurchaseError.UserCancelled);
    });

    private void Order(IAPProduct product)
    {
        isOrderUnderWay = true;
        Till.Buy(
            product._PlayStoreId,
            Till.NewOrder(),
            state =>
            {
                EndOrder();
                Take(state);
                if (state.Declined.Length > 0)
                    OnPurchaseFailed(product, state.Declined);
            },
            error =>
            {
                EndOrder();
                isOrderInDoubt = !error.IsFinal;
                LookAgainSoon();
                OnPurchaseFailed(product, error.IsFinal ? PurchaseError.Unknown : PurchaseError.Pending);
            });
    }

    private void EndOrder()
    {
        isOrderUnderWay = false;
        sheet?.HideImmediately();
    }

    private void ProcessPurchase(TillReceipt receipt)
    {
        pPurchasedProduct = receipt;
        IAPManager.InvokeProductPurchasedCallback(GetProduct(receipt.StoreId), null);
    }

    private void OnPurchaseFailed(IAPProduct? product, string reason)
    {
        Log.Info($"Purchase Failed: {product?._PlayStoreId} ({reason})");
        if (owner.IsAlive)
            IAPManager.InvokeProductPurchasedCallback(product, reason);
    }
}
