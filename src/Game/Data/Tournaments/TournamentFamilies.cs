/*
 * Fixed groups of tournaments, which may overlap: WORLD_CUP is in both International and
 * MiniInternational.
 */
using static Game.Data.TournamentType;

namespace Game.Data;

/// <summary>Which tournaments go together: in the lists, and in what a subscription opens.</summary>
public static class TournamentFamilies
{
    /// <summary>
    /// Follows the enum by itself, whereas the lists below are kept by hand: a new tournament
    /// appears here at once, but in a family only when it is added there.
    /// </summary>
    public static readonly IReadOnlyList<TournamentType> All = [.. Enum.GetValues<TournamentType>().Where(static type => type != NONE)];

    public static readonly IReadOnlyList<TournamentType> International =
    [
        WORLD_CUP, LEGENDS_CUP, TRI_SERIES, CHAMPIONS_CUP, UNDER19_WORLDCUP, ASIA_CUP,
        T20_World_Cup, ASIA_CUP_2022, WORLD_CUP_2022, WORLD_CUP_2023, T20_World_Cup2024,
    ];

    public static readonly IReadOnlyList<TournamentType> Domestic =
        [SOUTHERN_T20, INDUS_LEAGUE, DELTA_LEAGUE, SHIRES_T20, WESTINDIES_LEAGUE, T10_LEAGUE, ISLAND_LEAGUE, PREMIER2022];

    public static readonly IReadOnlyList<TournamentType> MiniInternational = [WORLD_CUP, ASIA_CUP, CHAMPIONS_CUP];

    public static readonly IReadOnlyList<TournamentType> MiniLeague = [PREMIER2020, T10_LEAGUE, INDUS_LEAGUE];
}
