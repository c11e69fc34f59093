/*
 * Keeps one card object per store product that is a cricketer's card, and lists the owned and the
 * missing ones for display. For rebuilds the cards when the player or the tables differ from
 * madeFrom, and otherwise returns the album unchanged. Owned and NotOwned work on copies of
 * mList_AllCard, because the ordering calls sort the array they are given.
 */
using static Game.Data.CricketerCard;
using static Game.Data.CricketerCard.FILTER_BY;

namespace Game.Data;

/// <summary>A card for every cricketer that the store knows, owned or not, and the orders in which they are listed.</summary>
internal sealed class CardAlbum
{
    private static readonly FILTER_BY[] Rarities = [LEGEND, RARE, UNCOMMON, COMMON];

    /// <summary>How a card can be had, in the order of the list, and how each group is sorted.</summary>
    private static readonly (FILTER_BY Way, FILTER_BY? Order)[] WaysToACard =
    [
        (AVAILABLE_FOR_PURCHASE_WITH_GRIND, GRIND_CURRENCY_ASCENDING_ORDER),
        (AVAILABLE_FOR_PURCHASE_WITH_PREMIUM, PREMIUM_CURRENCY_ASCENDING_ORDER),
        (IN_SET_REWARDS, IN_SET_ASCENDING_ORDER),
        (IN_LEVEL, IN_LEVEL_ASCENDING_ORDER),
        (IN_STORE_PACK, null),
    ];

    /// <summary>
    /// The three sources of the present cards. For compares them to tell whether the cards are out
    /// of date.
    /// </summary>
    private (UserProfile?, StoreShelf?, List<Cricketer>?) madeFrom;

    public Dictionary<int, CricketerCard> mEventModeCricketerCardDict { get; } = [];

    public List<CricketerCard> mList_AllCard { get; } = [];

    /// <summary>Makes the cards anew when the player or their tables have changed.</summary>
    public CardAlbum For(UserProfile? player)
    {
        var tables = StaticGameData.Instance;
        var source = (player, tables.CricketerCardStore, tables.mList_CommonCricketerData);
        // An empty cricketer table would yield no cards, so the album is left as it is until the
        // table is filled.
        if (source == madeFrom || tables.mList_CommonCricketerData.Count == 0)
            return this;
        madeFrom = source;
        // Discard comes before Clear, since old cards would otherwise keep their clocks and
        // listeners.
        mList_AllCard.ForEach(static card => card.Discard());
        mList_AllCard.Clear();
        mEventModeCricketerCardDict.Clear();
        foreach (var product in tables.CricketerCardStore.All.DistinctBy(static product => product._ProductId))
            if (tables.pGlobalDataInstance.IsCricketerCard(product._ProductId) && new CricketerCard(product) is { pCricketer: { } cricketer } card)
            {
                // When two products hold the same cricketer, the dictionary keeps the first card
                // while the list gets both.
                mEventModeCricketerCardDict.TryAdd(cricketer._CricketerId, card);
                mList_AllCard.Add(card);
            }
        return this;
    }

    public CricketerCard[] Owned() => ByRarityAndPower(GetCardsFilteredBy([.. mList_AllCard], OWNED_ONLY));

    public CricketerCard[] NotOwned()
    {
        var listed = new List<CricketerCard>();
        var rest = GetCardsFilteredBy([.. mList_AllCard], NOT_OWNED_ONLY);
        // Each pass takes its cards out of rest, so a card is listed under the first way that
        // fits. A locked pack card, for instance, falls under IN_LEVEL.
        foreach (var (way, order) in WaysToACard)
        {
            var group = GetCardsFilteredBy(rest, way, aIsRemainingDataRequired: true);
            // Must follow the filter directly: the sorting call below empties the remainder.
            rest = GetRemainingCards();
            // Packs are tested last but put in front, so the list runs pack, grind, premium, set,
            // level.
            listed.InsertRange(way == IN_STORE_PACK ? 0 : listed.Count, order == null ? group : GetCardsFilteredBy(group, order.Value));
        }
        // Event cards close the list, and cards that fit no way at all are left out.
        return [.. listed, .. ByRarity(GetCardsFilteredBy(rest, IN_EVENT_REWARD)).SelectMany(static group => group)];
    }

    private static IEnumerable<CricketerCard[]> ByRarity(CricketerCard[] cards) => Rarities.Select(rarity => GetCardsFilteredBy(cards, rarity));
}
