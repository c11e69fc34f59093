using static Game.Data.StoreCategory;

namespace Game.Economy;

/// <summary>The store of the season against others: what he lacks there, and packs for his country.</summary>
public sealed class PvpStorePopUp : VersusStorePopup
{
    private string[] categories = [];
    private int deficit;
    private int teamId;
    private int cricketerId;

    /// <param name="category">The page.</param>
    /// <param name="team">−1 for none, and so is the cricketer.</param>
    /// <param name="missing">So much he lacks: only the pack that best makes up for it is shown.</param>
    public static void Open(string category, int team, int missing = 0, int cricketer = -1) =>
        Open<PvpStorePopUp>("PfPvpStorePopUp").SetInfo(category, missing > 0 ? "KEY_MISSING_GET_MORE" : category, missing, team, cricketer);

    private void SetInfo(string category, string header, int missing, int team, int cricketer)
    {
        categories = category is PvpOffers or PvpPacks or FirstCardPack or SecondCardPack ? [category] : [category, PvpPacks];
        (deficit, teamId, cricketerId) = (missing, team, cricketer);
        Fill(header);
    }

    protected override int FillTab() => _Tab.InitializeTabForPVP(categories, aIsBestPackOnly: deficit > 0, deficit, teamId, cricketerId);
}
