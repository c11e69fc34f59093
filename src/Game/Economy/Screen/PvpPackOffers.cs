/*
 * Finds the PvP packs for a store category. Offers come straight from a team's list, while the
 * other categories give one pack at most, from a slot of the season, a draw for the team or the
 * cricketer's own card. Draws go through DrawPack into the season's slots, so Slots must be set
 * before they can yield anything. Packs are marked for the PvP store before they are returned.
 */
using static Game.Data.PVPPackTimerStatusFor;

namespace Game.Economy;

/// <summary>Which packs of cards the PvP store offers for a team or a cricketer.</summary>
public static class PvpPackOffers
{
    private const int None = -1;

    private static readonly PerPlayer<IPvpPackSlots?> OfSeason = new();

    /// <summary>None while no PvP season is open.</summary>
    public static ref IPvpPackSlots? Slots => ref OfSeason.Value;

    private static StaticGameData Tables => StaticGameData.Instance;

    /// <summary>
    /// A category with no pack, or an unknown one, yields an empty sequence, since OfType drops the
    /// null. For PvpPacks a team id of −1 means that the cricketer decides.
    /// </summary>
    public static IEnumerable<StoreProductData> For(string category, int teamId, int cricketerId) => category == StoreCategory.PvpOffers
        ? GetProductForOfferPack(teamId)
        : new[]
        {
            category switch
            {
                StoreCategory.FirstCardPack => GetProductFromActivePack(eFirstPlace),
                StoreCategory.SecondCardPack => GetProductFromActivePack(eSecondPlace),
                StoreCategory.PvpPacks => teamId != None ? GetBestFitProductForTeam(teamId) : GetProductForCricketer(cricketerId),
                _ => null,
            },
        }.OfType<StoreProductData>();

    public static List<StoreProductData> GetProductForOfferPack(int aCurrentPvPTeamId)
    {
        // An unknown team or a missing list of ids gives an empty list, not null.
        var packs = NotBought(Team(aCurrentPvPTeamId)?._OffersProductIdForWhales);
        foreach (var pack in packs)
            (pack.mSpecificCricketerPack, pack.mCurrentStoreType, pack._Category) = (true, StoreType.eStoreForPvP, StoreCategory.PvpOffers);
        return packs;
    }

    public static StoreProductData? GetProductFromActivePack(PVPPackTimerStatusFor slot)
    {
        // An empty slot's −1 is looked up like any other id, and simply finds no pack.
        if (Slots == null || !Tables.TryGetStorePvpPacksProductInfo(Slots.ProductIn(slot), out var pack))
            return null;
        (pack.mPvpTimerStatusFor, pack.mCurrentStoreType) = (slot, StoreType.eStoreForPvP);
        return pack;
    }

    /// <summary>An empty slot is filled with a pack of that team; with both filled it is either.</summary>
    public static StoreProductData? GetBestFitProductForTeam(int aCurrentPvPTeamId)
    {
        if (Slots is not { } slots)
            return null;
        // Both slots are read before the draw, as they decide where the drawn pack goes: into the
        // first if that is empty, else into the second.
        var (hasFirst, hasSecond) = (slots.ProductIn(eFirstPlace) != None, slots.ProductIn(eSecondPlace) != None);
        if (hasFirst && hasSecond)
            return GetProductFromActivePack(RandomSource.Play.Range(0, 2) == 0 ? eFirstPlace : eSecondPlace);
        if (DrawPack(aCurrentPvPTeamId, slots) is { } drawn)
            slots.Fill(hasFirst ? eSecondPlace : eFirstPlace, drawn);
        // The second slot is asked first, so a pack just drawn beside a filled first slot is the
        // one returned. If nothing could be drawn, a slot that is still filled answers, and with
        // both empty the result is null.
        return GetProductFromActivePack(eSecondPlace) ?? GetProductFromActivePack(eFirstPlace);
    }

    public static StoreProductData? GetProductForCricketer(int aCricketerId)
    {
        // The cricketer leads to his card, and the card to the full-price pack; if either lookup
        // fails there is no offer.
        if (!ProfileManager.Instance.TryGetCrickterCardInfo(aCricketerId, out var card)
            || !Tables.TryGetStoreCricketerCardProductInfo(card.pCricketer!._CardPackProductIdWithoutDiscount, out var pack))
            return null;
        (pack.mSpecificCricketerPack, pack.mCurrentStoreType) = (true, StoreType.eStoreForPvP);
        return pack;
    }

    private static TeamDataContainer? Team(int teamId) => Tables.mDist_PvpModeTeamData.GetValueOrDefault(teamId);

    /// <summary>
    /// Ids without a product and packs bought before drop out; the others keep their order.
    /// </summary>
    private static List<StoreProductData> NotBought(int[]? productIds) =>
    [
        .. (productIds ?? []).Select(static id => Tables.TryGetStorePvpPacksProductInfo(id, out var pack) ? pack : null)
            .OfType<StoreProductData>()
            .Where(static pack => !pack.IsPurchasedPreviously()),
    ];

    // When nearly all have had their turn, all may come again.
    private static StoreProductData? DrawPack(int teamId, IPvpPackSlots slots)
    {
        var candidates = NotBought(Team(teamId)?._CardPackProductId);
        // With 5 candidates the list of the finished is cleared once it holds 4. A single
        // candidate clears it at every draw, as 0 finished is already enough.
        if (candidates.Count > 0 && slots.Finished.Count >= candidates.Count - 1)
            slots.Finished.Clear();
        // Taken after the clearing, so the packs in the slots stay excluded even then and one pack
        // can't fill both.
        int[] taken = [slots.ProductIn(eFirstPlace), slots.ProductIn(eSecondPlace), .. slots.Finished];
        candidates.RemoveAll(pack => taken.Contains(pack._ProductId));
        return candidates.Count > 0 ? candidates[RandomSource.Play.Range(0, candidates.Count)] : null;
    }
}
