namespace Game.App.Screens;

/// <summary>Counts what the red badges show. Nothing is stored: each count is made anew from cards and catalogue.</summary>
public sealed class UiBadgeManager : Singleton<UiBadgeManager>
{
    public static readonly Signal<BADGE_TYPE, int> OnBadgeUpdate = new();

    public enum BADGE_TYPE
    {
        NEW_CRICKETER,
        CRICKETER_AVAILABLE_FOR_PURCHASE,
        SALE_TAG,
        NEW_CRICKETER_IN_NOT_OWN,
    }

    public int ChkForBadge(BADGE_TYPE type) => ProfileManager.Instance is not { IsAlive: true, mUserProfile: not null } player ? 0 : type switch
    {
        BADGE_TYPE.NEW_CRICKETER => player.GetOwnedCricketerCards().Count(static card => card.pIsBadgeNewCardShowing),
        BADGE_TYPE.CRICKETER_AVAILABLE_FOR_PURCHASE => player.GetNotOwnedCricketerCards().Count(static card => card.pIsBadgeAvailableForPurchase),
        BADGE_TYPE.NEW_CRICKETER_IN_NOT_OWN => player.GetNotOwnedCricketerCards().Count(static card => card.pIsBadgeNewCardShowing),
        _ => Products().Count(static product => product._SellDiscount > 0 && StoreProductData.ValidateStoreProductForSaleTag(product)),
    };

    public void BadgeUpdated(BADGE_TYPE type) => OnBadgeUpdate.Raise(type, ChkForBadge(type));

    private static IEnumerable<StoreProductData> Products() =>
        [.. StaticGameData.Instance.mList_AllStoreProduct, .. StaticGameData.Instance.mList_AllStoreProductCricketerCard, .. StaticGameData.Instance.mList_AllStoreProductPvpPacks];
}
