/*
 * Picks one product for each slot of the lobby's shop and keeps all its state in PlayerPrefsPlus,
 * under a prefix plus the slot's zero-based number. GetProductForSocialShop shows the stored pick
 * again or has GetNextRewardIndex draw a new one. Drawing neither starts a new period nor touches
 * the bought marks: BeginPeriod and SetInteractable are separate calls.
 */
namespace Game.Economy;

/// <summary>The lobby's shop. Each of its slots shows one product of its own list, and all of them once before any comes again.</summary>
public static class SocialShop
{
    private const string PREF_SOCIAL_SHOP_ITEM_INDEX = "PREF_SOCIAL_SHOP_ITEM_INDEX_";
    private const string PREF_SOCIAL_SHOP_ITEM_LIST = "PREF_SOCIAL_SHOP_ITEM_LIST_";
    private const string PREF_SOCIAL_SHOP_ITEM_IS_INTERACTIVE = "PREF_SOCIAL_SHOP_ITEM_IS_INTERACTIVE_";
    private const string FRIENDS_TICKET_WATCH_COUNT_TIMER = nameof(FRIENDS_TICKET_WATCH_COUNT_TIMER);

    private const string SocialShopTimerKey = "_SocialShopTimerKey";

    /// <summary>Until its next set comes.</summary>
    public static TimeSpan TimeLeft => UtcText.Until(PlayerPrefsPlus.GetString(SocialShopTimerKey), Now, Period);

    private static TimeSpan Period => TimeSpan.FromSeconds(StaticGameData.Instance.mLobbyModeGlobalData._LobbyModeSocialShopRefreshTimer);

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>
    /// The end is stored, not the start, so the time also runs while the game is closed.
    /// </summary>
    public static void BeginPeriod() => PlayerPrefsPlus.SetString(SocialShopTimerKey, UtcText.Write(Now + Period));

    public static bool IsResting(StoreProductData ticketForVideo) =>
        UtcText.Until(PlayerPrefsPlus.GetString(FRIENDS_TICKET_WATCH_COUNT_TIMER), Now, TimeSpan.FromSeconds(ticketForVideo._ValidForSeconds)) > TimeSpan.Zero;

    public static void RestTicketForVideo(int seconds)
    {
        // Zero or less leaves an earlier rest as it was.
        if (seconds > 0)
            PlayerPrefsPlus.SetString(FRIENDS_TICKET_WATCH_COUNT_TIMER, UtcText.Write(Now.AddSeconds(seconds)));
    }

    /// <param name="isRefreshStore">Draws a new set; otherwise it is the one that he has seen last.</param>
    public static List<StoreProductData> GetProductForSocialShop(bool isRefreshStore)
    {
        var (tables, set) = (StaticGameData.Instance, new List<StoreProductData>());
        for (var slot = 0; slot < tables.mCategoryTypeSocialProductsCount; slot++)
        {
            // Categories count from 1 but stored keys from 0: slot 0 reads SOCIAL_SHOP_ITEM_1. A
            // slot without products is left out of the set.
            if (tables.GetSocialStoreProductListByCategoryType($"SOCIAL_SHOP_ITEM_{slot + 1}") is not [_, ..] products)
                continue;
            // −1 forces a draw. So does a stored index that no longer fits, such as 6 after the
            // list has shrunk to 5 products.
            var shown = isRefreshStore ? -1 : PlayerPrefsPlus.GetInt(PREF_SOCIAL_SHOP_ITEM_INDEX + slot, -1);
            set.Add(products[shown >= 0 && shown < products.Count ? shown : GetNextRewardIndex(slot, products.Count)]);
        }
        return set;
    }

    public static int GetNextRewardIndex(int aItemIndex, int aCount)
    {
        var listKey = PREF_SOCIAL_SHOP_ITEM_LIST + aItemIndex;
        // A missing key or unreadable list counts as nothing used yet.
        var used = (PlayerPrefsPlus.HasKey(listKey) ? JsonHelper.FromJson<int>(PlayerPrefsPlus.GetString(listKey)) : null) ?? [];
        // With 4 products and 0 and 2 used, the draw is between 1 and 3.
        var remaining = Enumerable.Range(0, aCount).Except(used).ToArray();
        // When all have been shown, the round starts again with an empty list, so the product
        // shown last may be drawn again at once.
        if (remaining.Length == 0)
            (used, remaining) = ([], [.. Enumerable.Range(0, aCount)]);
        var drawn = remaining[RandomSource.Play.Range(0, remaining.Length)];
        // Both are saved: the list keeps the round free of repeats, and the index lets the same
        // pick be shown again without a draw.
        PlayerPrefsPlus.SetString(listKey, JsonHelper.ToJson<int>([.. used, drawn]));
        PlayerPrefsPlus.SetInt(PREF_SOCIAL_SHOP_ITEM_INDEX + aItemIndex, drawn);
        return drawn;
    }

    /// <summary>The tile at that place hasn't been bought in this set.</summary>
    public static bool IsItemInteractable(int aItemIndex) => PlayerPrefsPlus.GetBool(PREF_SOCIAL_SHOP_ITEM_IS_INTERACTIVE + aItemIndex, true);

    public static void SetInteractable(int aItemIndex, bool isInteractable) => PlayerPrefsPlus.SetBool(PREF_SOCIAL_SHOP_ITEM_IS_INTERACTIVE + aItemIndex, isInteractable);
}
