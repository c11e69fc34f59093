using Game.App.Screens;
using Game.Backend;
using Game.Services;

namespace Game.Economy;

/// <summary>Buying one card for coins or gems.</summary>
internal readonly record struct CardDeal(CricketerCard Card, Cost Cost)
{
    private bool IsForGems => Cost.Kind == RewardTypeEnum.ePremium;

    /// <summary>None when the card isn't for sale to him: he has it, it is still locked, or it has no price.</summary>
    public static CardDeal? For(CricketerCard card) =>
        card is { IsUnlocked: true, pProduct: { _PurchaseVia: StoreProductData.ConsumeVia.IN_GAME_CURRENCY, Cost: { } cost } } && !card.IsOwnedByUser()
            ? new(card, cost)
            : null;

    public void SayMissing() => Cost.SayMissing(
        IsForGems ? "KEY_NOT_ENOUGH_GEM_PURCHASECARD_TITLE" : "KEY_NOT_ENOUGH_COIN_PURCHASECARD_TITLE",
        IsForGems ? "KEY_NOT_ENOUGH_GEM_PURCHASECARD_INFO" : "KEY_NOT_ENOUGH_COIN_PURCHASECARD_INFO");

    /// <summary>The server books price and card together or not at all.</summary>
    /// <returns>False, and nothing is taken, when it can't be reached or he hasn't enough.</returns>
    public bool TryMake()
    {
        var (player, deal, isPaid) = (ProfileManager.Instance, this, false);
        if (!InternetReachabilityVerifier.IsVerified || player.mUserProfile == null)
        {
            Notices.NoInternet();
            return false;
        }
        player.Together(() =>
        {
            isPaid = deal.Cost.TryPay(SyncPoint.TAG_WALLET);
            if (isPaid)
                player.AddItemToInventory(deal.Card.pProduct!, 1, aTag: $"{deal.Card.pProduct!._ProductId}");
        });
        if (!isPaid)
            return false;
        var name = Card.pCricketer!._Name;
        AnalyticsEvent.CardAvailableToPlayEvent(name, "Card_Purchase");
        AnalyticsEvent.CardPurchaseEvent(name, IsForGems ? Cost.Amount : 0, IsForGems ? 0 : Cost.Amount);
        AnalyticsEvent.FBSpendIngameCurrencyEvent("card", IsForGems ? "gems" : "coins", Cost.Amount);
        return true;
    }
}
