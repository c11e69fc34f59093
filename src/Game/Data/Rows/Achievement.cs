using Game.Match;
using static Game.Data.TournamentType;

namespace Game.Data;

/// <summary>A row of the table of achievements, and the ids by which the game names them.</summary>
public sealed class Achievement
{
    public const string Duck = "duck";
    public const string ThreeWins = "three_wins";
    public const string WinAfterTwoLosses = "win_after_two_losses";
    public const string ThreeLosses = "three_losses";
    public const string InsufficientCurrency = "insufficient_currency";
    public const string VideosWatched = "videos_watched";
    public const string FirstPurchase = "first_purchase";
    public const string EventPodium = "event_podium";
    public const string StarCard = "star_card";
    public const string Patriot = "patriot";
    public const string LegendsClub = "legends_club";
    public const string LegendTotalScore = "legend_total_score";

    private const int TopRank = 100;

    public string Id = "";
    public string Title = "";

    /// <summary>What the player has to do.</summary>
    public string Task = "";
    public string Icon = "";
    public int Steps = 1;

    /// <summary>The one mode in which it can be earned, if any.</summary>
    public GameMode Mode;

    /// <summary>Its steps are things that he can count: videos, not parts of a hundred.</summary>
    public bool HasCounter => Steps > 1 && Id != LegendsClub;

    public bool CanBeEarned => (Mode == GameMode.NONE || MatchSetup.Of(Mode).MakeGamePlay != null) && !IsOfRankBeyondTheLast;

    private bool IsOfRankBeyondTheLast =>
        TournamentEconomyHandler.Instance.TournamentProgressionDatas.Count is var ranks && Enumerable.Range(ranks, Math.Max(0, TopRank + 1 - ranks)).Any(rank => Rank(rank) == Id);

    /// <param name="tier">1 to 3, here and in the next four.</param>
    public static string Fours(int tier) => $"fours_{tier}";

    public static string Sixes(int tier) => $"sixes_{tier}";

    public static string EventWins(int tier) => $"event_wins_{tier}";

    public static string EventTrophies(int tier) => $"event_trophies_{tier}";

    public static string Legend(int tier) => $"legend_{tier}";

    /// <summary>The player's levels 2 to 20.</summary>
    public static string Level(int level) => $"level_{level}";

    /// <summary>The first rank in tournaments and every fifth up to 100 have one.</summary>
    public static string? Rank(int rank) => rank == 1 || (rank is > 0 and <= TopRank && rank % 5 == 0) ? $"rank_{rank}" : null;

    /// <summary>Editions of one tournament share theirs, and some have none.</summary>
    public static string? Tournament(TournamentType type) => type switch
    {
        <= NONE or > WORLD_CUP_2022 or LEGENDS_CUP or ISLAND_LEAGUE => null,
        >= WORLD_CUP_1975 and <= WORLD_CUP_2019 => "won_WORLD_CUP_OF_OLD",
        PREMIER2020 or (>= PREMIER2008 and <= PREMIER2021) or ASIA_CUP_2022 or WORLD_CUP_2022 => "won_PREMIER",
        _ => $"won_{type}",
    };
}
