/*
 * Turns a store id and a count into a reward to show or into a change of the player's profile.
 * Describe and Due only work out what the reward is, while Give passes it through Due and then
 * books it by its type.
 */
using static Game.App.Content.RewardTypeEnum;

namespace Game.Data;

/// <summary>Gives the player what a table names by its store id.</summary>
internal static class Gifts
{
    /// <summary>
    /// A card's block carries its item id in place of the count.
    /// </summary>
    public static RewardBlock Describe(int itemId, int count) =>
        StaticGameData.Instance.GetRewardType(itemId) is var kind && kind == eCricketerCard ? new(kind, itemId) : new(kind, count);

    public static RewardBlock Describe(PvpSingleReward reward) => Describe(reward.iRewardId, reward.iRewardCnt);

    /// <summary>As it would come now: a card that he has already comes as coins. Screens that fly it in ask before it is given.</summary>
    public static PvpSingleReward Due(PvpSingleReward reward) =>
        reward.iRewardType == eCricketerCard && ProfileManager.Instance.IsInventoryHasItem(reward.iRewardId) && StaticGameData.Instance.FindProduct(reward.iRewardId) is { } card
            ? new(StoreItems.IdOf(eGrind), card.CoinsForSpare)
            : reward;

    public static void Give(int itemId, int count)
    {
        var player = ProfileManager.Instance;
        (itemId, count) = Due(new(itemId, count));
        // The type is read after Due, so a card he already has lands in the currency case. The
        // count is dropped there: two of a card worth 50 coins as a spare bring 50.
        switch (StaticGameData.Instance.GetRewardType(itemId))
        {
            case (eGrind or ePremium or eTournamentTickets or ePlayoffToken or eSocialPoint) and var currency:
                player.AddWalletCurrency(currency, count, aSaveToServer: true, aCacheLocal: true, SyncPoint.TAG_WALLET);
                break;
            case eXp:
                player.AddXp(count, aTag: SyncPoint.TAG_PROFILE_SCORE);
                break;
            // One card is added whatever the count. An id without card data falls through to
            // default and is stored as a plain item.
            case eCricketerCard when StaticGameData.Instance.TryGetStoreCricketerCardProductInfo(itemId, out var card):
                player.AddCardToInventoryForAddOrLiquid(card, 1, aTag: $"{itemId}");
                break;
            case eFanPoint:
                player.AddFanPoints(count, aTag: SyncPoint.TAG_PROFILE_SCORE);
                break;
            default:
                player.AddItemToInventory(itemId, count, aTag: SyncPoint.TAG_USER_INVENTORY);
                break;
        }
    }
}
