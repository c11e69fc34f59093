/*
 * Works out each badge count on request from the player's cards or the current sales and stores no
 * count. Nothing here watches that data: whoever changes it has to call BadgeUpdated, which makes
 * each enabled UiBadge that follows the kind recount.
 */
namespace Game.App.Screens;

/// <summary>Counts what the red badges show, each time anew from cards and catalogue.</summary>
public sealed class UiBadgeManager : Singleton<UiBadgeManager>
{
    private const string SeenSalesKey = "KEY_SEEN_SALES";

    public static readonly Signal<BADGE_TYPE, int> OnBadgeUpdate = new();

    public enum BADGE_TYPE
    {
        NEW_CRICKETER,
        CRICKETER_AVAILABLE_FOR_PURCHASE,
        SALE_TAG,
        NEW_CRICKETER_IN_NOT_OWN,
    }

    /// <summary>
    /// Without a living profile manager and a loaded profile the count is 0, for sales too. A sale
    /// is news when its id isn't among the stored ones: with 3, 5 and 7 on sale and "3,5" stored,
    /// the count is 1.
    /// </summary>
    public int ChkForBadge(BADGE_TYPE type) => ProfileManager.Instance is not { IsAlive: true, mUserProfile: not null } player ? 0 : type switch
    {
        BADGE_TYPE.NEW_CRICKETER => player.GetOwnedCricketerCards().Count(static card => card.pIsBadgeNewCardShowing),
        BADGE_TYPE.CRICKETER_AVAILABLE_FOR_PURCHASE => player.GetNotOwnedCricketerCards().Count(static card => card.pIsBadgeAvailableForPurchase),
        BADGE_TYPE.NEW_CRICKETER_IN_NOT_OWN => player.GetNotOwnedCricketerCards().Count(static card => card.pIsBadgeNewCardShowing),
        _ => Sales().Except(PlayerPrefsPlus.GetString(SeenSalesKey).Split(',')).Count(),
    };

    public void BadgeUpdated(BADGE_TYPE type) => OnBadgeUpdate.Raise(type, ChkForBadge(type));

    /// <summary>He has been in the store: only a sale that begins later is news again.</summary>
    public void SalesAreSeen()
    {
        // Replaces the stored ids instead of adding to them, so a sale that is over by now counts
        // again if it returns. It has to come before the update, which counts against the stored
        // ids.
        PlayerPrefsPlus.SetString(SeenSalesKey, string.Join(',', Sales()));
        BadgeUpdated(BADGE_TYPE.SALE_TAG);
    }

    private static IEnumerable<string> Sales()
    {
        var tables = StaticGameData.Instance;
        StoreProductData[] products = [.. tables.mList_AllStoreProduct, .. tables.mList_AllStoreProductCricketerCard, .. tables.mList_AllStoreProductPvpPacks];
        return products
            .Where(static product => product._SellDiscount > 0 && StoreProductData.ValidateStoreProductForSaleTag(product))
            .Select(static product => $"{product._ProductId}");
    }
}
