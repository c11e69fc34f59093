using System.Diagnostics.CodeAnalysis;

namespace Game.Data;

/// <summary>Every cricketer's card that the store knows, owned or not, the teams made of them, and the start of the store's timed offers.</summary>
public sealed partial class ProfileManager
{
    private readonly Signal OnHandleCardUpdateInInventoryStatus = new();
    private readonly CardAlbum album = new();

    /// <summary>Cards have come since a screen last listed them.</summary>
    public bool mIsRequiredToUpdate { get; set; }

    /// <summary>By cricketer id; of two cards of one cricketer the first.</summary>
    public Dictionary<int, CricketerCard> pEventModeCricketerCardDict => album.For(mUserProfile).mEventModeCricketerCardDict;

    /// <summary>In the order of the store.</summary>
    public List<CricketerCard> pList_AllCard => album.For(mUserProfile).mList_AllCard;

    public bool TryGetCrickterCardInfo(int aCardId, [NotNullWhen(true)] out CricketerCard? card) => pEventModeCricketerCardDict.TryGetValue(aCardId, out card);

    public CricketerCard? GetCrickterCardInfo(int cricketerId) => pEventModeCricketerCardDict.GetValueOrDefault(cricketerId);

    public bool TryGetCrickterCardInfoBasedOnStoreId(int productId, [NotNullWhen(true)] out CricketerCard? card)
    {
        card = StaticGameData.Instance.CricketerCardStore.TryGet(productId, out var product) ? GetCrickterCardInfo(product._ItemList.FirstOrDefault()) : null;
        return card != null;
    }

    /// <summary>Makes the cards, once for each player, as soon as their tables are there.</summary>
    public void InitEventModeSpecific() => album.For(mUserProfile);

    /// <summary>The rarest first, and among equals the best batsman.</summary>
    public CricketerCard[] GetOwnedCricketerCards() => album.For(mUserProfile).Owned();

    /// <summary>Those in a pack that is on offer first, then by the way to them. One to which no way leads is left out.</summary>
    public CricketerCard[] GetNotOwnedCricketerCards() => album.For(mUserProfile).NotOwned();

    public List<CricketerCard> GetLobbyPlayerCricketerCard(TeamDataContainer team, bool isOnlyOwned) =>
    [
        .. from member in team.GetTotalCricketerList()
           from card in pList_AllCard
           where card.pCricketer!._CricketerId == member._CricketerId && (!isOnlyOwned || card.IsOwnedByUser())
           select card,
    ];

    public List<CricketerCard> GetPvpPlayerCricketerCard(TeamDataContainer team) => GetLobbyPlayerCricketerCard(team, isOnlyOwned: false);

    internal AccountRecord<AccountEleven> EventEleven { get; } = new("KEY_EVENT_MODE_USER_TEAM");

    public void SetEventModeUserTeam(int[] cricketerIds) => mUserData.pEventModeUserTeam = cricketerIds;

    public void SetPvpModeUserTeam(int[] cricketerIds) => mUserData.pPvpModeUserTeam = cricketerIds;

    public void ResetPvpModeTeam() => SetPvpModeUserTeam(TeamDataContainer.EmptyEleven());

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
}
