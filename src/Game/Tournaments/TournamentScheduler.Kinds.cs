/*
 * Holds the enums by which TournamentScheduler tells tournaments apart: which one, its format, its
 * kind of knockout and its stage. There is no logic here; the types are nested, so code outside
 * the class reaches them through TournamentScheduler.
 */
namespace Game.Tournaments;

public partial class TournamentScheduler
{
    /// <summary>
    /// The numbers follow the order, since none is written out: NONE is 0, WORLD_CUP 1,
    /// CHAMPIONS_CUP 2. A name put in the middle shifts those after it, which matters wherever the
    /// number itself is kept.
    /// </summary>
    public enum TournamentType
    {
        NONE,
        WORLD_CUP,
        CHAMPIONS_CUP,
        AUSTRALIA_BIGBASH_T20,
        LEGENDS_CUP,
        UNDER19_WORLDCUP,
        ZRPL2020,
        ASIA_CUP,
        PAKISTAN_PREMIER_LEAGUE,
        BANGLADESH_SUPER_LEAGUE,
        TRI_SERIES,
        ENGLISH_BLAST_T20,
        WESTINDIES_ZOD,
        WORLD_CUP_1975,
        WORLD_CUP_1979,
        WORLD_CUP_1983,
        WORLD_CUP_1987,
        WORLD_CUP_1992,
        WORLD_CUP_1996,
        WORLD_CUP_1999,
        WORLD_CUP_2003,
        WORLD_CUP_2007,
        WORLD_CUP_2011,
        WORLD_CUP_2015,
        WORLD_CUP_2019,
        T10_LEAGUE,
        T20_World_Cup,
        ZRPL2008,
        ZRPL2009,
        ZRPL2010,
        ZRPL2011,
        ZRPL2012,
        ZRPL2013,
        ZRPL2014,
        ZRPL2015,
        ZRPL2016,
        ZRPL2017,
        ZRPL2018,
        ZRPL2019,
        LPL2020,
        ZRPL2021,
        ZRPL2022,
        ASIA_CUP_2022,
        WORLD_CUP_2022,
        ZRPL2023,
        WORLD_CUP_2023,
        ZRPL2024,
        T20_World_Cup2024,
    }

    /// <summary>
    /// Has no empty choice: a field that was not set reads as League.
    /// </summary>
    public enum TournamentFormat
    {
        League,
        KnockOut,
        LeagueAndKnockuot,
        LeagueSuperAndKnockout,
    }

    public enum KnockoutType
    {
        /// <summary>A seeded bracket.</summary>
        Eliminator,

        /// <summary>First against second, the loser gets another chance.</summary>
        Qualifier,

        /// <summary>A ladder from the bottom to the top.</summary>
        BTTQualifier,
    }

    public enum TournamentStage
    {
        League,
        KnockOut,
        SuperSeries,
    }
}
