/*
 * Filters and sorts arrays of cards by one enum, FILTER_BY, whose numeric order decides how a
 * value is handled. GetCardsFilteredBy sorts by KeyIn for the values from IN_LEVEL_ASCENDING_ORDER
 * on, and for the others returns the cards for which Passes is true. What a filter left out can be
 * fetched with GetRemainingCards, but only until the next call to GetCardsFilteredBy.
 */
using static Game.Data.CricketerCard.FILTER_BY;
using Via = Game.Data.StoreProductData.ConsumeVia;

namespace Game.Data;

/// <content>Picking cards from a list, and putting them in order.</content>
public sealed partial class CricketerCard
{
    /// <summary>
    /// Runs in the same order as ONLY_AUS_CARDS to ONLY_AFG_CARDS, since Passes uses the distance
    /// as index: ONLY_ENG_CARDS lies 2 after ONLY_AUS_CARDS and finds "England". Change both
    /// together.
    /// </summary>
    private static readonly string[] Nations =
        ["Australia", "India", "England", "New Zealand", "Pakistan", "Bangladesh", "Sri Lanka", "South Africa", "West Indies", "Afghanistan"];

    private static readonly FILTER_BY[] Rarities = [LEGEND, RARE, UNCOMMON, COMMON];

    /// <summary>
    /// Null unless the last filter call asked for the remainder and could give one.
    /// </summary>
    private static readonly PerPlayer<CricketerCard[]?> mRemainingCard = new();

    /// <summary>
    /// The positions carry meaning: country filters must stay together, and orders must stay behind
    /// all filters. A new filter placed among the orders would be taken for a sort.
    /// </summary>
    public enum FILTER_BY
    {
        OWNED_ONLY,
        NOT_OWNED_ONLY,
        /// <summary>
        /// These four go from rarest to commonest, and ByRarityAndPower sorts by their numeric
        /// value.
        /// </summary>
        LEGEND,
        RARE,
        UNCOMMON,
        COMMON,
        ONLY_AUS_CARDS,
        ONLY_IND_CARDS,
        ONLY_ENG_CARDS,
        ONLY_NZ_CARDS,
        ONLY_PAK_CARDS,
        ONLY_BAN_CARDS,
        ONLY_SL_CARDS,
        ONLY_SA_CARDS,
        ONLY_WI_CARDS,
        ONLY_AFG_CARDS,
        AVAILABLE_FOR_PURCHASE_WITH_GRIND,
        AVAILABLE_FOR_PURCHASE_WITH_PREMIUM,
        IN_LEVEL,
        IN_SET_REWARDS,
        IN_EVENT_REWARD,
        IN_STORE_PACK,
        /// <summary>
        /// The first of the orders; GetCardsFilteredBy compares with it to choose between sorting
        /// and filtering.
        /// </summary>
        IN_LEVEL_ASCENDING_ORDER,
        IN_SET_ASCENDING_ORDER,
        GRIND_CURRENCY_ASCENDING_ORDER,
        PREMIUM_CURRENCY_ASCENDING_ORDER,

        /// <summary>This one and the next put the strongest first.</summary>
        BATTING_POWER_ASCENDING_ORDER,
        BOWLING_POWER_ASCENDING_ORDER,
    }

    /// <summary>A filter gives a new array; an order sorts the one it is given, and equals keep their places.</summary>
    /// <param name="aIsRemainingDataRequired">Keeps what didn't pass for <see cref="GetRemainingCards"/>; the filters by country don't.</param>
    public static CricketerCard[] GetCardsFilteredBy(CricketerCard[] aCardArray, FILTER_BY aFilter, bool aIsRemainingDataRequired = false)
    {
        // Cleared first on every call, a sort included, so no remainder of an earlier filter can
        // be mistaken for this one's.
        mRemainingCard.Value = null;
        if (aFilter >= IN_LEVEL_ASCENDING_ORDER)
        {
            // OrderBy is stable, while Array.Sort isn't. The sorted copy is written back, so the
            // caller's own array changes.
            aCardArray.OrderBy(card => card.KeyIn(aFilter)).ToArray().CopyTo(aCardArray, 0);
            return aCardArray;
        }
        // Tests the cards a second time with the opposite result, so the remainder and the
        // returned array together hold each card once.
        if (aIsRemainingDataRequired && aFilter is < ONLY_AUS_CARDS or > ONLY_AFG_CARDS)
            mRemainingCard.Value = Array.FindAll(aCardArray, card => !card.Passes(aFilter));
        return Array.FindAll(aCardArray, card => card.Passes(aFilter));
    }

    /// <summary>The rarest first, and among equals the best batsman.</summary>
    public static CricketerCard[] ByRarityAndPower(IReadOnlyCollection<CricketerCard> cards) =>
    [
        .. from rarity in Rarities
           from card in GetCardsFilteredBy([.. cards], rarity)
           orderby rarity, card.pCricketer!._BaseBattingPower descending
           select card,
    ];

    /// <summary>
    /// Gives a copy, or an empty array when nothing was kept.
    /// </summary>
    public static CricketerCard[] GetRemainingCards() => [.. mRemainingCard.Value ?? []];

    /// <summary>
    /// Values without a case of their own are taken as countries and looked up in Nations.
    /// </summary>
    private bool Passes(FILTER_BY filter) => filter switch
    {
        OWNED_ONLY => IsOwnedByUser(),
        NOT_OWNED_ONLY => !IsOwnedByUser(),
        LEGEND => GetRarity() == Cricketer.Rarity.LEGENDARY,
        RARE => GetRarity() == Cricketer.Rarity.RARE,
        UNCOMMON => GetRarity() == Cricketer.Rarity.UNCOMMON,
        COMMON => GetRarity() == Cricketer.Rarity.COMMON,
        AVAILABLE_FOR_PURCHASE_WITH_GRIND => IsOpenVia(Via.IN_GAME_CURRENCY) && GetCostOfPurchaseInGrindCurrency() != 0,
        AVAILABLE_FOR_PURCHASE_WITH_PREMIUM => IsOpenVia(Via.IN_GAME_CURRENCY) && GetCostOfPurchaseInPremiumCurrency() != 0,
        IN_LEVEL => !IsUnlocked,
        IN_SET_REWARDS => IsOpenVia(Via.IN_LEGEND),
        IN_EVENT_REWARD => IsOpenVia(Via.IN_EVENT),
        IN_STORE_PACK => pContainerStorePack is { } pack && StoreProductData.ValidateStoreProduct(pack),
        _ => pCricketer?._Nationality == Nations[filter - ONLY_AUS_CARDS],
    };

    /// <summary>
    /// A locked card passes none of the purchase, set or event filters; IN_LEVEL picks it up
    /// instead.
    /// </summary>
    private bool IsOpenVia(Via way) => ConsumeVia() == way && IsUnlocked;

    /// <summary>
    /// The smallest key comes first. Powers are negated to put the strongest in front: 80 becomes
    /// -80 and precedes 60 at -60, and a card without a cricketer gets 0.
    /// </summary>
    private int KeyIn(FILTER_BY order) => order switch
    {
        IN_LEVEL_ASCENDING_ORDER => UnlockAtLevel(),
        IN_SET_ASCENDING_ORDER => RewardingSet(),
        GRIND_CURRENCY_ASCENDING_ORDER => GetCostOfPurchaseInGrindCurrency(),
        PREMIUM_CURRENCY_ASCENDING_ORDER => GetCostOfPurchaseInPremiumCurrency(),
        BATTING_POWER_ASCENDING_ORDER => -pCricketer?._BaseBattingPower ?? 0,
        BOWLING_POWER_ASCENDING_ORDER => -pCricketer?._BaseBowlingPower ?? 0,
        _ => throw new ArgumentOutOfRangeException(nameof(order)),
    };

    /// <summary>The first set of the star's story that gives this card; after all sets when none does.</summary>
    private int RewardingSet() => StaticGameData.Instance.mList_LegendarySetOfMatchesData
        .TakeWhile(set => set.GetRewardedCricketerList()?.FirstOrDefault() != pCricketer?._CricketerId).Count();
}
