using System.Diagnostics.CodeAnalysis;
using static Game.Data.CricketerCard;
using static Game.Data.CricketerCard.FILTER_BY;

namespace Game.Data;

/// <summary>Every cricketer's card that the store knows, owned or not, the teams made of them, and the start of the store's timed offers.</summary>
public sealed partial class ProfileManager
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

    private readonly Signal OnHandleCardUpdateInInventoryStatus = new();
    private readonly Dictionary<int, CricketerCard> mEventModeCricketerCardDict = [];
    private readonly List<CricketerCard> mList_AllCard = [];
    private (UserProfile?, StoreShelf?, List<Cricketer>?) cardsMadeFrom;

    /// <summary>Cards have come since a screen last listed them.</summary>
    public bool mIsRequiredToUpdate { get; set; }

    /// <summary>By cricketer id; of two cards of one cricketer the first.</summary>
    public Dictionary<int, CricketerCard> pEventModeCricketerCardDict
    {
        get
        {
            InitEventModeSpecific();
            return mEventModeCricketerCardDict;
        }
    }

    /// <summary>In the order of the store.</summary>
    public List<CricketerCard> pList_AllCard
    {
        get
        {
            InitEventModeSpecific();
            return mList_AllCard;
        }
    }

    public bool TryGetCrickterCardInfo(int aCardId, [NotNullWhen(true)] out CricketerCard? card) => pEventModeCricketerCardDict.TryGetValue(aCardId, out card);

    public CricketerCard? GetCrickterCardInfo(int cricketerId) => pEventModeCricketerCardDict.GetValueOrDefault(cricketerId);

    public bool TryGetCrickterCardInfoBasedOnStoreId(int productId, [NotNullWhen(true)] out CricketerCard? card)
    {
        card = StaticGameData.Instance.CricketerCardStore.TryGet(productId, out var product) ? GetCrickterCardInfo(product._ItemList.FirstOrDefault()) : null;
        return card != null;
    }

    /// <summary>Makes the cards, once for each player, as soon as their tables are there.</summary>
    public void InitEventModeSpecific()
    {
        var tables = StaticGameData.Instance;
        var source = (mUserProfile, tables.CricketerCardStore, tables.mList_CommonCricketerData);
        if (source == cardsMadeFrom || tables.mList_CommonCricketerData.Count == 0)
            return;
        cardsMadeFrom = source;
        mList_AllCard.ForEach(static card => card.Discard());
        mList_AllCard.Clear();
        mEventModeCricketerCardDict.Clear();
        foreach (var product in tables.CricketerCardStore.All.DistinctBy(static product => product._ProductId))
            if (tables.pGlobalDataInstance.IsCricketerCard(product._ProductId) && new CricketerCard(product) is { pCricketer: { } cricketer } card)
            {
                mEventModeCricketerCardDict.TryAdd(cricketer._CricketerId, card);
                mList_AllCard.Add(card);
            }
    }

    /// <summary>The rarest first, and among equals the best batsman.</summary>
    public CricketerCard[] GetOwnedCricketerCards() =>
        [.. ByRarity(GetCardsFilteredBy([.. pList_AllCard], OWNED_ONLY)).SelectMany(static group => GetCardsFilteredBy(group, BATTING_POWER_ASCENDING_ORDER))];

    /// <summary>Those in a pack that is on offer first, then by the way to them. One to which no way leads is left out.</summary>
    public CricketerCard[] GetNotOwnedCricketerCards()
    {
        var listed = new List<CricketerCard>();
        var rest = GetCardsFilteredBy([.. pList_AllCard], NOT_OWNED_ONLY);
        foreach (var (way, order) in WaysToACard)
        {
            var group = GetCardsFilteredBy(rest, way, aIsRemainingDataRequired: true);
            rest = GetRemainingCards();
            listed.InsertRange(way == IN_STORE_PACK ? 0 : listed.Count, order == null ? group : GetCardsFilteredBy(group, order.Value));
        }
        return [.. listed, .. ByRarity(GetCardsFilteredBy(rest, IN_EVENT_REWARD)).SelectMany(static group => group)];
    }

    public List<CricketerCard> GetLobbyPlayerCricketerCard(TeamDataContainer team, bool isOnlyOwned) =>
    [
        .. from member in team.GetTotalCricketerList()
           from card in pList_AllCard
           where card.pCricketer!._CricketerId == member._CricketerId && (!isOnlyOwned || card.IsOwnedByUser())
           select card,
    ];

    public List<CricketerCard> GetPvpPlayerCricketerCard(TeamDataContainer team) => GetLobbyPlayerCricketerCard(team, isOnlyOwned: false);

    public void SetEventModeUserTeam(int[] cricketerIds) => mUserData.pEventModeUserTeam = cricketerIds;

    public void SetPvpModeUserTeam(int[] cricketerIds) => mUserData.pPvpModeUserTeam = cricketerIds;

    public void ResetPvpModeTeam() => PlayerPrefsPlus.DeleteKey("KEY_PVP_MODE_USER_TEAM");

    public bool GetPvpModeTeamReady() =>
        mUserData.pPvpModeUserTeam.All(id => GetCrickterCardInfo(id) is { } card && (card.IsOwnedByUser() || card.IsHireByUser(IsIgnoreMatchCount: false)));

    public void RegisterCardUpdateInInventoryStatus(Action listener) => OnHandleCardUpdateInInventoryStatus.Add(listener);

    public void UnRegisterCardUpdateInInventoryStatus(Action listener) => OnHandleCardUpdateInInventoryStatus.Remove(listener);

    public void UpdateCricketerAddedInInventorySuccess()
    {
        mIsRequiredToUpdate = true;
        OnHandleCardUpdateInInventoryStatus.Raise();
    }

    /// <summary>Starts the launch windows that haven't begun; one that waits for a level begins at the first call after it.</summary>
    public void InitStoreSpecific()
    {
        var tables = StaticGameData.Instance;
        foreach (var product in tables.GeneralStore.All.Concat(tables.CricketerCardStore.All).Concat(tables.PvpPacksStore.All))
            if (product.IsTimeBound() && product.GetProductStatus() == StoreProductData.ProductStatus.NONE)
                product.Init();
    }

    private static IEnumerable<CricketerCard[]> ByRarity(CricketerCard[] cards) => Rarities.Select(rarity => GetCardsFilteredBy(cards, rarity));
}
