using static Game.App.Screens.UiScreenID;
using static Game.Data.TournamentType;

namespace Game.Tournaments;

/// <summary>What is known of a tournament by its type alone: its journey, its list and its product.</summary>
public static class TournamentKinds
{
    private static readonly TournamentType[] WorldCups = [.. Span(WORLD_CUP_1975, WORLD_CUP_2019)];
    private static readonly TournamentType[] PastPremiers = [.. Span(PREMIER2008, PREMIER2019), PREMIER2020, PREMIER2021];

    /// <summary>The tiles of each list screen, and all those behind the journeys' door.</summary>
    private static readonly Dictionary<int, IReadOnlyList<TournamentType>> Lists = new()
    {
        [SCREEN_TOURNAMENT_INTERNATIONAL_SCREEN] = TournamentFamilies.International,
        [SCREEN_TOURNAMENT_DOMESTIC_SCREEN] = [.. TournamentFamilies.Domestic, PREMIER2023, PREMIER2024],
        [SCREEN_TOURNAMENT_RTWC_SCREEN] = WorldCups,
        [SCREEN_TOURNAMENT_RTPL_SCREEN] = PastPremiers,
        [SCREEN_TOURNAMENT_PREMIER_SCREEN] = [PREMIER2020, PREMIER2022, PREMIER2023, PREMIER2024],
        [SCREEN_TOURNAMENT_JOURNEY_SCREEN] = [.. WorldCups, .. PastPremiers],
    };

    private static readonly PerPlayer<int> Seen = new();

    /// <summary>The list in which the player has last looked for a tournament.</summary>
    public static ref int ListSeen => ref Seen.Value;

    /// <summary>The first that the player can enter, if there is one.</summary>
    public static TournamentType? FirstOpen => TournamentEconomyHandler.Instance.TournamentProgressionUnlockDatas.Keys
        .Where(static type => type.IsOwned || type.IsOpenedByRank).Select(static type => (TournamentType?)type).FirstOrDefault();

    extension(TournamentType type)
    {
        public bool IsInternationalTournament => TournamentFamilies.International.Contains(type);

        public bool IsDomesticTournament => TournamentFamilies.Domestic.Contains(type);

        public bool IsPremierJourneyTournament => type is PREMIER2022 or PREMIER2023 || PastPremiers.Contains(type);

        public bool IsWorldCupJourneyTournament => WorldCups.Contains(type);

        /// <summary>The list to which its screens lead back. The latest premier seasons stand in two: the player goes back to where he came from.</summary>
        public int ListScreen => Lists.GetValueOrDefault(ListSeen)?.Contains(type) == true ? ListSeen : Lists.First(list => list.Value.Contains(type)).Key;

        /// <summary>Name, entry, prizes and trophy.</summary>
        public TournamentEconomyHandler.TournamentProductInfo Product => TournamentEconomyHandler.Instance.TournamentProductInfoDict[type];

        /// <summary>Bought, or part of a pack or a subscription: it takes neither a rank nor tickets.</summary>
        public bool IsOwned => ProfileManager.Instance is var player
            && (player.IsTournamentPackPurchased() || player.IsTournamentSubscriptionActive(type) || player.IsTournamentDependentProductPurchased(type));

        public int OpeningRank => TournamentEconomyHandler.Instance.TournamentProgressionUnlockDatas[type];

        public bool IsOpenedByRank => TournamentEconomyHandler.Instance.GetUnlockedTournamentsAtCurrentRank().Contains(type);

        /// <summary>What the store sells it as: its own product, or else the discounted one.</summary>
        public StoreProductData? OnSale => Launched(type.Product.ProductId) ?? Launched(type.Product.ProductId_Discounted);

        /// <summary>The tickets that this player pays to enter.</summary>
        public int Fee => type.IsOwned ? 0 : type.Product.EntryTicketsReq;

        /// <summary>The name of its family in the analytics.</summary>
        public string GetJourneyType() =>
            type.IsInternationalTournament ? "International_Tournament"
            : type.IsDomesticTournament ? "Domestic_Tournament"
            : type.IsWorldCupJourneyTournament ? "Worldcup_Tournament"
            : PastPremiers.Contains(type) ? "PREMIER_Tournament"
            : "";
    }

    /// <summary>In the order in which they open. One that the economy's tables leave out can't be offered.</summary>
    public static IEnumerable<TournamentType> OfList(int screen)
    {
        var economy = TournamentEconomyHandler.Instance;
        return Lists[screen]
            .Where(type => economy.TournamentProductInfoDict.ContainsKey(type) && economy.TournamentProgressionUnlockDatas.ContainsKey(type))
            .OrderBy(static type => type.OpeningRank);
    }

    private static StoreProductData? Launched(int id) => StaticGameData.Instance.TryGetStoreProductInfo(id, out var product) && product._Launch ? product : null;

    private static IEnumerable<TournamentType> Span(TournamentType first, TournamentType last) => TournamentFamilies.All.Where(type => type >= first && type <= last);
}
