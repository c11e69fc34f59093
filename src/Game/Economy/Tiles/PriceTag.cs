using System.Globalization;
using Game.Backend;
using Game.Services;
using static Game.Data.StoreProductData;

namespace Game.Economy;

/// <summary>What stands on the button that buys a product: its price, or why it can't be bought.</summary>
/// <param name="Icon">Of the currency, or of a video.</param>
public readonly record struct PriceTag(string Text, bool CanBuy = false, string? Icon = null)
{
    private const string VideoIcon = "pictures/Store/video";
    private const string PlayMoneyIcon = "icons/rewards/play-money";

    /// <summary>Also says so when he has it already.</summary>
    public static PriceTag Of(StoreProductData product) => Ownership.Reason(product) is { } key ? Refusal(key) : Asked(product);

    public static PriceTag Asked(StoreProductData product) => product._PurchaseVia switch
    {
        ConsumeVia.IN_GAME_CURRENCY when product.Cost is { } cost => new(cost.Figure, true, cost.Icon),
        ConsumeVia.AD or ConsumeVia.IN_APP when !InternetReachabilityVerifier.IsVerified => Refusal("KEY_PRICE_OFFLINE"),
        ConsumeVia.AD when DailyCaps.IsReached($"{Checkout.VideoFor(product)}") => Refusal("KEY_PRICE_NO_MORE_TODAY"),
        ConsumeVia.AD => new(I2Utility.GetTermValue(product._Category == StoreCategory.FriendsTicket ? "KEY_PRICE_FREE" : "KEY_FREE_GEMS"), true, VideoIcon),
        ConsumeVia.IN_APP when !IAPManager.Instance.IsInitialized() =>
            Refusal(InGameStoreManager.pInstance.pIapStatus == InGameStoreManager.IapStatus.INITIALIZING ? "KEY_PRICE_LOADING" : "KEY_PRICE_NOT_SIGNED_IN"),
        ConsumeVia.IN_APP when IAPManager.Instance.canMakePayments && product.GetCostString() is { Length: > 0 } price => new(price, true, PlayMoneyIcon),
        ConsumeVia.IN_APP => Refusal("KEY_PRICE_DISABLED"),
        _ => new(""),
    };

    /// <summary>The price without the discount. The row's own price is what is charged, so this one is worked out from it.</summary>
    /// <param name="regular">The product that it replaces, where there is one.</param>
    public static string Before(StoreProductData product, StoreProductData? regular = null)
    {
        if (product._SellDiscount is <= 0 or >= 100 || !Of(product).CanBuy)
            return "";
        regular ??= product.Replaces;
        if (regular != null && regular != product)
            return Asked(regular).Text;
        var factor = 100 / (100 - (decimal)product._SellDiscount);
        return product._PurchaseVia == ConsumeVia.IN_APP ? TillState.Words(product.GetDecimalCost() * factor)
            : product.Cost is { } cost ? (cost with { Amount = (int)Math.Round(cost.Amount * factor) }).Figure
            : "";
    }

    /// <summary>Such as "25%"; empty when it isn't on sale.</summary>
    public static string Discount(StoreProductData product) => product._SellDiscount > 0 ? product._SellDiscount.ToString(CultureInfo.InvariantCulture) + "%" : "";

    private static PriceTag Refusal(string key) => new(I2Utility.GetTermValue(key));
}
