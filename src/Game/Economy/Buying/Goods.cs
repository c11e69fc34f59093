using static Game.App.Content.RewardTypeEnum;

namespace Game.Economy;

/// <summary>What a product brings this player. Made before the grant: a card that he has already comes as coins.</summary>
public sealed class Goods
{
    private readonly StoreProductData product;
    private readonly Dictionary<RewardTypeEnum, int> amounts = [];
    private readonly List<int> cards = [];

    public Goods(StoreProductData product)
    {
        this.product = product;
        foreach (var (item, count) in product.Contents)
            Add(item, count);
    }

    /// <summary>In the order of the contents; without the cards.</summary>
    public IReadOnlyDictionary<RewardTypeEnum, int> Amounts => amounts;

    /// <summary>The ids of the cards that are new to him.</summary>
    public IReadOnlyList<int> Cards => cards;

    private static ProfileManager Player => ProfileManager.Instance;

    public int this[RewardTypeEnum kind] => amounts.GetValueOrDefault(kind);

    /// <summary>Asks the server to open the pack. Energy is counted on this machine.</summary>
    public void Credit()
    {
        Player.AddItemToInventory(product, 1, aTag: $"{product._ProductId}", aStorePackFlag: true);
        if (this[eEnergy] > 0)
            Player.AddEnergy(this[eEnergy]);
        if (this[eTournamentTickets] > 0)
            StaticGameData.Instance.OfPlayer.bShowDiscountedTournamentTicketPopup = false;
        if (product.IsSubscriptionProduct && Player.Memberships.Contains(product))
            Player.GiveSubscriptionRewards(product._PlayStoreId);
        Player.UpdateRecentlyPurchasedTournaments(product);
    }

    /// <summary>Tells of the cards, once the server has taken them out of the pack.</summary>
    public void AnnounceCards()
    {
        foreach (var card in cards)
        {
            if (card != product._ProductId)
                ProfileManager.AnnounceItem(card);
            if (Player.TryGetCrickterCardInfo(card, out var known))
                Services.AnalyticsEvent.CardAvailableToPlayEvent(known.pCricketer!._Name, "StorePack_Purchase");
        }
    }

    private void Add(int item, int count)
    {
        var kind = StoreItems.KindOf(item);
        if (kind == eCricketerCard && !Player.IsInventoryHasItem(item) && !cards.Contains(item))
            cards.Add(item);
        else if (kind == eCricketerCard)
            amounts[eGrind] = this[eGrind] + (StaticGameData.Instance.FindProduct(item)?.CoinsForSpare ?? 0);
        else if (item == StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForUnlimitedEnergy)
            amounts[eEnergy] = Player.GetMaxEnergy();
        else if (kind != None)
            amounts[kind] = this[kind] + count;
    }
}
