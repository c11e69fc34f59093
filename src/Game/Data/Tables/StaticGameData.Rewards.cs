using Game.App.Screens;
using static Game.App.Content.RewardTypeEnum;

namespace Game.Data;

/// <summary>From the ids of the store to kinds of reward and features of a subscription, and back.</summary>
public sealed partial class StaticGameData
{
    /// <summary>As the server and the reports call them; a screen asks <see cref="StoreItems"/>.</summary>
    private static readonly Dictionary<RewardTypeEnum, string> RewardNames = new()
    {
        [eGrind] = "Coins",
        [ePremium] = "Gems",
        [eXp] = "XP",
        [eTickets] = "Event Ticket",
        [eLeagueTicket] = "League Ticket",
        [eChampionTicket] = "Champions Ticket",
        [eBoosterBonusBall] = "Booster Bonus Ball",
        [eBoosterFreeHit] = "Booster Free Hit",
        [eBoosterDoubleScore] = "Booster Double Score",
        [eFriendsTicket] = "Friends Ticket",
        [eSocialPoint] = "Social Point",
        [ePlayoffToken] = "Playoff token",
        [eFanPoint] = "Fan Ticket",
        [eGoldPass] = "Gold Pass",
        [eTournamentTickets] = "Tournament Ticket",
        [eCricketerCard] = "Cricketer Card",
    };

    public RewardTypeEnum GetRewardType(int itemId) => StoreItems.ListedKind(itemId) is not None and var kind ? kind
        : mGlobalDataInstance.IsCricketerCard(itemId) && CricketerCardStore.TryGet(itemId, out _) ? eCricketerCard
        : None;

    /// <summary>−1 for a kind that has none.</summary>
    public int GetStoreProductId(RewardTypeEnum kind) => StoreItems.IdOf(kind);

    public string GetStoreProductName(RewardTypeEnum kind) => RewardNames.GetValueOrDefault(kind, "");

    public ESubscriptionRewards GetSubscriptionRewardType(int itemId) => SubscriptionFeatures.Of(itemId, mGlobalDataInstance);

    /// <summary>−1 for none.</summary>
    public int GetSubscriptionRewardId(ESubscriptionRewards feature) => SubscriptionFeatures.IdOf(feature, mGlobalDataInstance);

    public string GetSubscriptionRewardName(ESubscriptionRewards feature) => SubscriptionFeatures.Describe(feature);

    /// <summary>The rows that a subscription names, without positions that the table hasn't.</summary>
    public IEnumerable<SubscripionRewardsData> RewardsOf(StoreProductData subscription) =>
        subscription._SubscriptionRewards.Select(position => mList_SubscriptionsRewardData.ElementAtOrDefault(position - 1)).OfType<SubscripionRewardsData>();

    /// <summary>Puts each discounted product on sale in place of its regular one, for this run.</summary>
    public void SetDiscountProducts(IEnumerable<StoreTileInfo> tiles)
    {
        foreach (var tile in tiles.Where(static tile => !tile.IsSubscriptionItem))
        {
            if (TryGetStoreProductInfo(tile.ProductId, out var regular))
                regular._Launch = false;
            if (TryGetStoreProductInfo(tile.DiscountedProductId, out var discounted))
                (discounted._Launch, discounted._SellDiscount, discounted.Replaces) = (true, tile.DiscPerc, regular);
        }
        UiBadgeManager.Instance.BadgeUpdated(UiBadgeManager.BADGE_TYPE.SALE_TAG);
    }
}
