/*
 * Leads a purchase through payment, booking and the showing of goods. Begin picks the way to pay:
 * a video, the till or the game's own currency. Each way credits the goods and then waits in
 * AwaitBooking, which leads to Show or Fail. Current holds the purchase from Begin until one of
 * these two clears it, and while it is set Begin turns others away. Till receipts that no order is
 * waiting for take a separate path that leaves Current alone.
 */
using Game.App.Screens;
using Game.Backend;
using Game.Services;
using static Game.Data.StoreProductData;

namespace Game.Economy;

/// <summary>
/// Takes one purchase at a time from the question to the goods. Price and goods are one booking, and so are a receipt of the
/// till and its goods: wherever it is cut off, nothing is taken or all is delivered.
/// </summary>
internal sealed class Checkout(InGameStoreManager store)
{
    /// <summary>
    /// The order whose answer from the till is still due. It is kept apart from Current because
    /// Current stays set through booking and flight, long after the till has answered.
    /// </summary>
    private Purchase? atTheTill;

    public Purchase? Current { get; private set; }

    /// <summary>The goods are flying to their counters.</summary>
    public bool IsShowingGoods { get; private set; }

    private static ProfileManager Player => ProfileManager.Instance;

    public static AdsManager.AdsPlacementName VideoFor(StoreProductData product) =>
        product._Category == StoreCategory.FriendsTicket ? AdsManager.AdsPlacementName.free_friend_ticket : AdsManager.AdsPlacementName.free_gem;

    public void Begin(Purchase purchase)
    {
        var product = purchase.Product;
        // Refused while another purchase runs, or when a one-time product outside the social items
        // was bought before. Only Ended is told; the store's fail callback isn't called and the
        // running purchase stays as it is.
        if (Current != null || (product is { _ProductType: IAPProduct.NonConsumable, _Category: not StoreCategory.SocialItem } && product.IsPurchasedPreviously()))
        {
            purchase.Ended?.Invoke(false);
            return;
        }
        // Set before the checks below, because Fail reads the purchase from here.
        Current = purchase;
        if (!InternetReachabilityVerifier.IsVerified || Player.mUserProfile == null)
        {
            AtHome.SayNoConnection();
            Fail(PurchaseError.PurchasingUnavailable);
        }
        else if (product._PurchaseVia == ConsumeVia.AD)
        {
            PayByWatching(product);
        }
        else if (product._PurchaseVia == ConsumeVia.IN_APP)
        {
            // Set before the call, so that an answer arriving while BuyProduct still runs finds
            // its order.
            atTheTill = purchase;
            IAPManager.Instance.BuyProduct(product._PlayStoreId);
        }
        else if (product is { _PurchaseVia: ConsumeVia.IN_GAME_CURRENCY, Cost: { } cost })
        {
            store.StartTask(PayInCurrency(product, cost));
        }
        else
        {
            Fail(PurchaseError.PurchasingUnavailable);
        }
    }

    /// <summary>The till has answered: for the order under way, or for one that an earlier run has paid.</summary>
    public void TillAnswered(IAPProduct? row, string? error)
    {
        // An error is taken as the answer to the waiting order whichever row comes with it. A
        // success must match the product: if A is awaited and B arrives, B is delivered late and A
        // goes on waiting.
        var awaited = atTheTill is { } order && (row == order.Product || error != null) ? order : null;
        // Cleared before Fail or Deliver, whose callbacks may begin a new order that must not be
        // wiped out afterwards.
        if (awaited != null)
            atTheTill = null;
        if (!string.IsNullOrEmpty(error))
        {
            if (awaited != null)
                Fail(error);
        }
        else if (row is StoreProductData product && IAPManager.Instance.pStoreListnerRef.pPurchasedProduct is { } receipt)
        {
            PurchaseReports.Funnel("Store_Transaction", product);
            if (awaited != null)
                Deliver(receipt);
            else
                DeliverLate(product, receipt);
        }
    }

    /// <summary>Hands over what a promotion code has brought.</summary>
    public void Redeem(Purchase purchase, TillReceipt receipt)
    {
        // Deliver takes the purchase from Current, so it is put there first. The checks of Begin
        // are not made here.
        Current = purchase;
        Deliver(receipt);
    }

    private void PayByWatching(StoreProductData product)
    {
        PurchaseReports.AdAskedFor(product);
        RewardedAd.Watch(store, VideoFor(product), wasWatched =>
        {
            if (!wasWatched)
            {
                Fail(PurchaseError.UserCancelled);
                return;
            }
            var goods = new Goods(product);
            Player.Together(goods.Credit);
            AwaitBooking(goods);
            PurchaseReports.AdWatched(product, goods);
        });
    }

    /// <summary>
    /// The question is asked only if the cost is covered and nothing speaks against the product.
    /// Closing it without a yes leaves isConfirmed false, and the purchase ends as cancelled.
    /// </summary>
    private IEnumerator<Wait> PayInCurrency(StoreProductData product, Cost cost)
    {
        var isConfirmed = false;
        if (cost.IsCovered && Ownership.Reason(product) == null)
        {
            var question = StoreNotices.AskToConfirm(product, cost, () => isConfirmed = true);
            yield return Wait.For(() => !question.IsAlive);
        }
        // The last unit of energy may have come by itself while the page or the question was open.
        var needless = Ownership.Reason(product);
        // A reason not to buy goes before missing money: nobody is told to get more gems for
        // something he has no use for.
        if (needless != null)
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue(needless));
        else if (!cost.IsCovered)
            cost.SayMissing();
        // Everything is checked again, since time has passed with the question open. UserCancelled
        // fits all these cases: the player has been told why above, or has called it off himself,
        // and StoreNotices.Explain is silent on it.
        if (!isConfirmed || needless != null || !cost.IsCovered)
        {
            Fail(PurchaseError.UserCancelled);
            yield break;
        }
        var goods = new Goods(product);
        Player.Together(() =>
        {
            cost.TryPay();
            goods.Credit();
        });
        AwaitBooking(goods);
    }

    /// <summary>
    /// PayOnce goes by the receipt's mark. When it returns false there is nothing to show, and the
    /// purchase ends as pending.
    /// </summary>
    private void Deliver(TillReceipt receipt)
    {
        var goods = new Goods(Current!.Product);
        if (Player.PayOnce(receipt.Mark, goods.Credit))
            AwaitBooking(goods);
        else
            Fail(PurchaseError.Pending);
    }

    // He may be anywhere by now, even in a match: nothing covers the screen and nothing flies.
    private void DeliverLate(StoreProductData product, TillReceipt receipt)
    {
        var goods = new Goods(product);
        if (!Player.PayOnce(receipt.Mark, goods.Credit))
            return;
        ShowToast.Instance.ShowToastOnUiThread(I2Utility.Format("KEY_PURCHASE_DELIVERED", product.Title));
        store.StartTask(AnnounceWhenBooked(new(product), goods));
    }

    private IEnumerator<Wait> AnnounceWhenBooked(Purchase purchase, Goods goods)
    {
        yield return Wait.For(static () => !SyncPoint.pInstance.IsBusy());
        goods.AnnounceCards();
        PurchaseReports.Delivered(purchase, goods);
        store.InvokeProductPurchaseSuccessfulCallBack(purchase.Product);
    }

    /// <summary>
    /// There are three ends: booked, and the goods are shown; not booked but still syncing, and the
    /// purchase ends as pending while a task announces the goods later; neither, and it ends as
    /// refused.
    /// </summary>
    private void AwaitBooking(Goods goods) => SyncPoint.pInstance.ShowSyncPopup(isBooked =>
    {
        if (!store.IsAlive)
            return;
        if (isBooked)
        {
            Show(goods);
            return;
        }
        var isPending = SyncPoint.pInstance.IsBusy();
        // Must come before Fail, which sets Current to null.
        if (isPending)
            store.StartTask(AnnounceWhenBooked(Current!, goods));
        Fail(isPending ? PurchaseError.Pending : PurchaseError.ProductUnavailable);
    });

    /// <summary>
    /// Current is kept until the goods have landed, so no other purchase can begin during the
    /// flight. It is cleared before the callbacks, which may then begin the next one.
    /// </summary>
    private void Show(Goods goods)
    {
        var purchase = Current!;
        goods.AnnounceCards();
        PurchaseReports.Delivered(purchase, goods);
        IsShowingGoods = true;
        AtHome.Fly(goods, purchase.Source, () =>
        {
            (Current, IsShowingGoods) = (null, false);
            store.InvokeProductPurchaseSuccessfulCallBack(purchase.Product);
            if (purchase.Product.IsSubscriptionProduct)
                store.ShowSubscribedSuccessfullPopup(purchase.Product);
            purchase.Ended?.Invoke(true);
        });
    }

    /// <summary>
    /// Clears Current before telling anyone, so that a listener can start a new purchase at once.
    /// </summary>
    private void Fail(string error)
    {
        var purchase = Current!;
        Current = null;
        store.InvokeProductPurchaseFailCallBack(purchase.Product, error);
        purchase.Ended?.Invoke(false);
    }
}
