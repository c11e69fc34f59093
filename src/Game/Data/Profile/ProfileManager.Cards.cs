using System.Diagnostics.CodeAnalysis;

namespace Game.Data;

/// <summary>Every cricketer's card that the store knows, owned or not, and the start of the store's timed offers.</summary>
public sealed partial class ProfileManager
{
    /// <summary>By cricketer id; of two cards of one cricketer the first.</summary>
    public Dictionary<int, CricketerCard> pEventModeCricketerCardDict { get; } = [];

    /// <summary>In the order of the store.</summary>
    public List<CricketerCard> pList_AllCard { get; } = [];

    public bool TryGetCrickterCardInfo(int aCardId, [NotNullWhen(true)] out CricketerCard? card) => pEventModeCricketerCardDict.TryGetValue(aCardId, out card);

    /// <summary>Makes the cards that aren't made yet; every screen that lists cards calls it.</summary>
    public void InitEventModeSpecific()
    {
        var tables = StaticGameData.Instance;
        var known = pList_AllCard.Select(static card => card.pProduct._ProductId).ToHashSet();
        foreach (var product in tables.CricketerCardStore.All)
        {
            if (!tables.pGlobalDataInstance.IsCricketerCard(product._ProductId) || !known.Add(product._ProductId))
                continue;
            if (new CricketerCard(product) is not { pCricketer: { } cricketer } card)
                continue;
            pEventModeCricketerCardDict.TryAdd(cricketer._CricketerId, card);
            pList_AllCard.Add(card);
        }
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
