/*
 * Turns purchases into analytics events. Checkout calls it at each stage: when a video is asked
 * for or watched, when the till answers, and when the goods are booked. Delivered sorts by the way
 * of paying, and the two private methods fill in the events for real money and for the game's
 * currencies. Some reports also have side effects: an achievement, a stored flag and the facts of
 * the last purchase.
 */
using Game.Match;
using Game.Services;
using static Game.App.Content.RewardTypeEnum;

namespace Game.Economy;

/// <summary>What the analytics hear of a purchase.</summary>
internal static class PurchaseReports
{
    /// <summary>
    /// Without a product, its title and id are sent as empty strings.
    /// </summary>
    public static void Funnel(string status, StoreProductData? product = null) =>
        AnalyticsEvent.PackFunnelEvent(status, product?._Title ?? "", product == null ? "" : $"{product._ProductId}", 0, 0, 0, 0, 0);

    public static void AdAskedFor(StoreProductData product) =>
        AnalyticsEvent.ADClicksEvent(product._Category == StoreCategory.FriendsTicket ? "Friends_Ticket" : "Free_Gems_Store");

    public static void AdWatched(StoreProductData product, Goods goods)
    {
        if (goods[eFriendsTicket] > 0)
            AnalyticsEvent.AdWatchedEvent("Friends_Ticket", 0, 0);
        AnalyticsEvent.AdWatchedEvent(product._Title + "_Store", goods[ePremium], goods[eGrind], goods[eEnergy]);
    }

    /// <summary>
    /// Products paid for with a video match neither branch, as AdWatched has reported them. Prices
    /// in anything but coins or gems aren't reported either.
    /// </summary>
    public static void Delivered(Purchase purchase, Goods goods)
    {
        if (purchase.Product._PurchaseVia == StoreProductData.ConsumeVia.IN_APP)
            PaidAtTheTill(purchase, goods);
        else if (purchase.Product is { _PurchaseVia: StoreProductData.ConsumeVia.IN_GAME_CURRENCY, Cost: { Kind: eGrind or ePremium } cost })
            PaidInTheGame(purchase.Product, cost, goods);
    }

    private static void PaidAtTheTill(Purchase purchase, Goods goods)
    {
        var (product, player) = (purchase.Product, ProfileManager.Instance);
        // A subscription has a purchase date of its own, which is used instead of the present
        // time.
        var boughtAt = product.IsSubscriptionProduct ? player.GetPurchaseDateTime(product._PlayStoreId) : GlobalTimer.Instance.GetCurrentDateTime();
        // On the home screen's middle bar or in the store no mode is being played, so NONE is sent
        // instead of the player's current mode.
        var mode = AtHome.IsInMiddle || AtHome.IsInStore ? GameMode.NONE : player.mCurrGameMode;
        // Stored as a function, so currency and price are looked up when they are asked for, not
        // now.
        ModeFacts.Now.LastPurchase = () => (product.GetCurrencyCode(), product.GetDecimalCost());
        AnalyticsEvent.IapPurchaseEvent(
            product._PlayStoreId, $"{product._ProductId}", product._Title, product.GetCost(), purchase.IsPromoCode ? "PromoCode" : "IAP", UtcText.Write(boughtAt),
            IAPManager.Instance.pTransactionId, product.GetCurrencyCode(), product.mCurrentStoreType == StoreType.eStoreForPvP, mode,
            goods[eGrind], goods[ePremium], goods[eTickets], 0, 0);
        GameSocialAdapter.Instance.UnlockAchievement(Achievement.FirstPurchase);
    }

    private static void PaidInTheGame(StoreProductData product, Cost cost, Goods goods)
    {
        // The amount goes out as a negative number in the column of its currency, with 0 in the
        // other: a price of 50 gems gives 0 coins and -50 gems.
        var isCoins = cost.Kind == eGrind;
        AnalyticsEvent.StorePurchaseEvent(
            product._Category, string.Concat(product._ItemList), string.Concat(product._ItemCountList), product._Title, product._PlayStoreId, $"{product._PurchaseVia}",
            isCoins ? -cost.Amount : 0, isCoins ? 0 : -cost.Amount, goods[eTickets], false);
        if (product._Category == StoreCategory.Energy)
            PlayerPrefsPlus.SetBool("KEY_NOTIFICATION", true);
        AnalyticsEvent.FBSpendIngameCurrencyEvent(isCoins ? "event_ticket" : product._Title, isCoins ? "coins" : "gems", -cost.Amount);
    }
}
