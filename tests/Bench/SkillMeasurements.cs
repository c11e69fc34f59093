/*
 * Plays whole matches and single innings with a model player, to see how often he wins and what
 * his way of batting brings. Matches yields who batted first and whether he won, Innings yields
 * runs and wickets. Both only describe a series, and its games are played in child processes when
 * a measurement first reads the results, which are then shared by the others.
 */
using Game.Match;
using Game.Modes;
using Game.Tests.Modes;

namespace Bench;

/// <summary>Whether the match is a fair contest, played by the model player, who errs as a person does: five overs a side where nothing else is said.</summary>
internal static class SkillMeasurements
{
    /// <summary>
    /// The three levels play the same number of games from the same seeds, so only the difficulty
    /// sets them apart.
    /// </summary>
    private static readonly Series<Outcome> Easy = Matches(GameDifficulty.EASY);
    private static readonly Series<Outcome> Medium = Matches(GameDifficulty.MEDIUM);
    private static readonly Series<Outcome> Hard = Matches(GameDifficulty.HARD);
    /// <summary>
    /// The overs are part of a series' name, which keeps this one, MEDIUM20, apart from MEDIUM5.
    /// The name tells a child process which series to play.
    /// </summary>
    private static readonly Series<Outcome> MediumLong = Matches(GameDifficulty.MEDIUM, overs: 20, games: 100);
    /// <summary>
    /// This and the next two share seeds, length and difficulty and differ in one trait of the
    /// player, so the gaps between their averages show what that trait is worth.
    /// </summary>
    private static readonly Series<Total> Sensible = Innings("sensible", new ModelPlayer());
    private static readonly Series<Total> Blind = Innings("blind", new ModelPlayer { FindsGaps = false });
    private static readonly Series<Total> Lofting = Innings("lofting", new ModelPlayer { LoftShare = 1 });

    private static readonly Series<Total> TwentyOvers = Innings("twenty", new ModelPlayer(), overs: 20);
    /// <summary>
    /// Fewer games than the default of 60, as each of them lasts ten times as long as one of five
    /// overs.
    /// </summary>
    private static readonly Series<Total> FiftyOvers = Innings("fifty", new ModelPlayer(), overs: 50, games: 24);

    public static IEnumerable<Series> AllSeries => [Easy, Medium, Hard, MediumLong, Sensible, Blind, Lofting, TwentyOvers, FiftyOvers];

    public static IEnumerable<Measurement> All =>
    [
        new("skill_wins_easy", "% (aim 80)", () => Wins(Easy.Results)),
        new("skill_wins_medium", "% (aim 55)", () => Wins(Medium.Results)),
        new("skill_wins_medium_batting_first", "%", () => Wins(Medium.Results.Where(match => match.BattedFirst))),
        new("skill_wins_medium_bowling_first", "%", () => Wins(Medium.Results.Where(match => !match.BattedFirst))),
        new("skill_wins_hard", "% (aim 30)", () => Wins(Hard.Results)),
        new("skill_wins_medium_20", "% at 20 overs (aim 52)", static () => Wins(MediumLong.Results)),
        new("skill_wins_medium_20_batting_first", "%", static () => Wins(MediumLong.Results.Where(match => match.BattedFirst))),
        new("skill_wins_medium_20_bowling_first", "%", static () => Wins(MediumLong.Results.Where(match => !match.BattedFirst))),
        new("skill_runs", "an innings at medium", () => Sensible.Results.Average(total => total.Runs)),
        new("skill_runs_without_placing", "an innings", () => Blind.Results.Average(total => total.Runs)),
        new("skill_runs_lofting_all", "an innings", () => Lofting.Results.Average(total => total.Runs)),
        new("skill_runs_20", "in 20 overs at medium (real 192)", static () => TwentyOvers.Results.Average(total => total.Runs)),
        new("skill_runs_50", "in 50 overs at medium (real 289)", static () => FiftyOvers.Results.Average(total => total.Runs)),
        new("skill_wickets", "an innings at medium", () => Sensible.Results.Average(total => total.Wickets)),
        new("skill_wickets_lofting_all", "an innings", () => Lofting.Results.Average(total => total.Wickets)),
    ];

    /// <summary>
    /// The share of matches won in percent: 110 of 200 give 55. There must be at least one match,
    /// as Average throws on none, and that holds for each half when they are split by who batted
    /// first.
    /// </summary>
    private static double Wins(IEnumerable<Outcome> matches) => 100 * matches.Average(match => match.IsWon ? 1 : 0);

    /// <summary>He bats first in every other match. A tie is no win.</summary>
    private static Series<Outcome> Matches(GameDifficulty difficulty, int overs = 5, int games = 200) => new($"{difficulty}{overs}", games, seed =>
    {
        // Seeds begin at 1, so the first match is one in which he bowls first. Of 200 matches he
        // bats first in 100.
        var batsFirst = seed % 2 == 0;
        using var match = new ModelMatch(new Friendly { First = batsFirst ? TossDecision.BAT : TossDecision.BOWL, Overs = overs, Difficulty = difficulty }, seed);
        // Set before play begins, so that it watches both innings.
        match.Watch = new BoundaryScorer(match).Look;
        return new Outcome(batsFirst, match.PlayMatch() == GameResult.WON);
    });

    /// <summary>
    /// Plays one innings a game, always at medium. The player handed in is a pattern for all games
    /// of the series.
    /// </summary>
    private static Series<Total> Innings(string name, ModelPlayer player, int overs = 5, int games = 60) => new(name, games, seed =>
    {
        // Each game takes its own copy of the player with its own seed, so the shared pattern
        // stays as it was.
        using var match = new ModelMatch(new Friendly { Overs = overs, Difficulty = GameDifficulty.MEDIUM }, seed, player with { Seed = seed });
        var score = match.PlayInnings().mScore;
        return new Total(score.mRun, score.mWicket);
    });

    /// <summary>
    /// Travels between processes as JSON, as Total does, so both hold plain values only.
    /// </summary>
    private sealed record Outcome(bool BattedFirst, bool IsWon);

    private sealed record Total(int Runs, int Wickets);
}
