/*
 * Translates the numeric item ids of the store into a reward kind, a display name and an icon, and
 * a kind back into its id. The ids are read from the global data at each call, so the table of
 * kinds holds only the ways to look them up. Names and icons test for the no-ads ids first, then
 * go by the kind, and fall back on the product with that id.
 */
using static Game.App.Content.RewardTypeEnum;

namespace Game.Data;

/// <summary>The one table of what can be won or bought: its kind, its id in the store, its name and its icon.</summary>
public static class StoreItems
{
    /// <summary>
    /// A caller that gives no count gets the plural.
    /// </summary>
    private const int Several = 2;
    private const string NoAdsIcon = "pictures/Store/no_ads";

    /// <summary>Of two kinds with one id the first counts.</summary>
    private static readonly (RewardTypeEnum Kind, Func<GlobalData, int> Id)[] Kinds =
    [
        (eGrind, static ids => ids._StoreItemIdForGrindCurrency),
        (ePremium, static ids => ids._StoreItemIdForPremiumCurrency),
        (eXp, static ids => ids._StoreItemIdForXP),
        (eTickets, static ids => ids._StoreItemIdForEventTicket),
        (eLeagueTicket, static ids => ids._StoreItemIdForLeagueTicket),
        (eChampionTicket, static ids => ids._StoreItemIdForChampionTicket),
        (eBoosterBonusBall, static ids => ids._StoreItemIdForBoosterBonusBall),
        (eBoosterFreeHit, static ids => ids._StoreItemIdForBoosterFreeHit),
        (eBoosterDoubleScore, static ids => ids._StoreItemIdForBoosterDoubleScore),
        (eFriendsTicket, static ids => ids._StoreItemIdForFriendsTicket),
        (eSocialPoint, static ids => ids._StoreItemIdForSocialCurrency),
        (ePlayoffToken, static ids => ids._StoreItemIdForPlayoffToken),
        (eFanPoint, static ids => ids._StoreItemIdForFanPoint),
        (eGoldPass, static ids => ids._StoreItemIdForGoldPass),
        (eTournamentTickets, static ids => ids._StoreItemIdForTournamentTickets),
        (eRXP, static ids => ids._StoreItemIdForRXP),
    ];

    private static GlobalData Ids => StaticGameData.Instance.pGlobalDataInstance;

    /// <summary>As a screen calls so many of them: "Event ticket", "Event tickets".</summary>
    public static string Name(RewardTypeEnum kind, int count = Several) => kind == None ? "" : I2Utility.Format($"KEY_ITEM_{kind}", count);

    /// <summary>
    /// An id that is neither a known kind nor a product ends as an empty name.
    /// </summary>
    public static string Name(int itemId, int count = Several) =>
        IsNoAds(itemId) ? I2Utility.GetTermValue("KEY_ITEM_NO_ADS")
        : KindOf(itemId) is not None and var kind ? Name(kind, count)
        : StaticGameData.Instance.FindProduct(itemId)?.Title ?? "";

    /// <summary>
    /// Null when there is neither a sprite for the kind nor a product with that id.
    /// </summary>
    public static string? Icon(int itemId) =>
        IsNoAds(itemId) ? NoAdsIcon : SpriteManager.GetSprite(KindOf(itemId)) ?? StaticGameData.Instance.FindProduct(itemId)?.Picture;

    /// <summary>Knows energy and reputation too, and a card before the cards are made.</summary>
    public static RewardTypeEnum KindOf(int itemId) =>
        itemId == Ids._StoreItemIdForEnergy || itemId == Ids._StoreItemIdForUnlimitedEnergy ? eEnergy
        : itemId == Ids._StoreItemIdForRP ? eRP
        : Ids.IsCricketerCard(itemId) ? eCricketerCard
        : ListedKind(itemId);

    /// <summary>
    /// Searches by index, because a failed search for the row itself would give a default row,
    /// whose kind need not be None.
    /// </summary>
    internal static RewardTypeEnum ListedKind(int itemId) => Array.FindIndex(Kinds, row => row.Id(Ids) == itemId) is >= 0 and var index ? Kinds[index].Kind : None;

    /// <summary>
    /// Energy, reputation and cards have no row, so they give -1 although KindOf knows them. The
    /// default row of a failed search has a null Id, which the ?. catches.
    /// </summary>
    internal static int IdOf(RewardTypeEnum kind) => Array.Find(Kinds, row => row.Kind == kind).Id?.Invoke(Ids) ?? -1;

    public static bool IsNoAds(int itemId) => itemId == Ids._ItemIdForSubscribedStopInterstitials || itemId == Ids._RewardIdForAdFreeFreePack;
}
