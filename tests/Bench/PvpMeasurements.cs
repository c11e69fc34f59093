/*
 * Plays whole seasons with a SeasonGoer, one for each seed, and draws the figures on wins, pace,
 * cost and errors from their results. Live turns a seed into a Season; the figures read
 * Seasons.Results, either match by match through Matches or season by season.
 */
using Game.Tests.Walk;

namespace Bench;

/// <summary>How a season against others goes for somebody who plays four matches a day.</summary>
internal static class PvpMeasurements
{
    private const int DaysOfSeason = 28;
    private const int TopLeague = 5;
    private const int CloseMargin = 6;

    public static Series<Season> Seasons { get; } = new("pvp", games: 8, static seed => Live((int)seed));

    /// <summary>
    /// Days to the top takes the first listed match in league 5, or 28 if there is none: seasons of
    /// 10, 10 and never give (10 + 10 + 28) / 3 = 16.
    /// </summary>
    public static IEnumerable<Measurement> All =>
    [
        new("pvp_wins_first_league", "% of matches (65 to 90)", static () => Share(Matches.Where(static match => match.League == 1), static match => match.IsWon)),
        new("pvp_wins_top_league", "% of matches (35 to 60)", static () => Share(Matches.Where(static match => match.League == TopLeague), static match => match.IsWon)),
        new("pvp_days_to_top", "on average (8 to 24); 28 for who never gets there", static () => Seasons.Results.Average(static season => season.Matches.Find(static match => match.League == TopLeague)?.Day ?? DaysOfSeason)),
        new("pvp_matches_not_affordable", "% (at most 10)", static () => Share(Matches, static match => !match.IsAffordable)),
        new("pvp_close_matches", "% by at most 6 runs (at least 25)", static () => Share(Matches, static match => match.Margin <= CloseMargin)),
        new("pvp_points_wrong", "of all matches (must be 0)", static () => Matches.Count(static match => !match.IsOnBoard)),
        new("pvp_dead_ends", "of all players (must be 0)", static () => Seasons.Results.Sum(static season => season.DeadEnds)),
    ];

    /// <summary>
    /// Seasons are poured into one list, so one with more matches weighs more in the shares.
    /// </summary>
    private static IEnumerable<SeasonGoer.Match> Matches => Seasons.Results.SelectMany(static season => season.Matches);

    /// <summary>
    /// Three of four matches give 75. With no match at all the default makes it 0, where Average
    /// alone would throw.
    /// </summary>
    private static double Share(IEnumerable<SeasonGoer.Match> matches, Func<SeasonGoer.Match, bool> counts) => 100 * matches.Select(match => counts(match) ? 1.0 : 0).DefaultIfEmpty().Average();

    private static Season Live(int seed)
    {
        using var player = new SeasonGoer(seed);
        player.Play(DaysOfSeason);
        // Findings go to the error stream, apart from the printed figures.
        foreach (var finding in player.Findings)
            Console.Error.WriteLine(finding);
        return new(player.Matches, player.DeadEnds);
    }

    internal sealed record Season(List<SeasonGoer.Match> Matches, int DeadEnds);
}
