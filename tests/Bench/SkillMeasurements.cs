using Game.Match;
using Game.Modes;
using Game.Tests.Modes;

namespace Bench;

/// <summary>Whether the match is a fair contest: five overs a side, played by the model player, who errs as a person does.</summary>
internal static class SkillMeasurements
{
    private static readonly Series<Outcome> Easy = Matches(GameDifficulty.EASY);
    private static readonly Series<Outcome> Medium = Matches(GameDifficulty.MEDIUM);
    private static readonly Series<Outcome> Hard = Matches(GameDifficulty.HARD);
    private static readonly Series<Total> Sensible = Innings("sensible", new ModelPlayer());
    private static readonly Series<Total> Blind = Innings("blind", new ModelPlayer { FindsGaps = false });
    private static readonly Series<Total> Lofting = Innings("lofting", new ModelPlayer { LoftShare = 1 });

    public static IEnumerable<Series> AllSeries => [Easy, Medium, Hard, Sensible, Blind, Lofting];

    public static IEnumerable<Measurement> All =>
    [
        new("skill_wins_easy", "% (aim 80)", () => Wins(Easy.Results)),
        new("skill_wins_medium", "% (aim 55)", () => Wins(Medium.Results)),
        new("skill_wins_medium_batting_first", "%", () => Wins(Medium.Results.Where(match => match.BattedFirst))),
        new("skill_wins_medium_bowling_first", "%", () => Wins(Medium.Results.Where(match => !match.BattedFirst))),
        new("skill_wins_hard", "% (aim 30)", () => Wins(Hard.Results)),
        new("skill_runs", "an innings at medium", () => Sensible.Results.Average(total => total.Runs)),
        new("skill_runs_without_placing", "an innings", () => Blind.Results.Average(total => total.Runs)),
        new("skill_runs_lofting_all", "an innings", () => Lofting.Results.Average(total => total.Runs)),
        new("skill_wickets", "an innings at medium", () => Sensible.Results.Average(total => total.Wickets)),
        new("skill_wickets_lofting_all", "an innings", () => Lofting.Results.Average(total => total.Wickets)),
    ];

    private static double Wins(IEnumerable<Outcome> matches) => 100 * matches.Average(match => match.IsWon ? 1 : 0);

    /// <summary>He bats first in every other match. A tie is no win.</summary>
    private static Series<Outcome> Matches(GameDifficulty difficulty) => new($"{difficulty}", games: 200, seed =>
    {
        var batsFirst = seed % 2 == 0;
        using var match = new ModelMatch(new Friendly { First = batsFirst ? TossDecision.BAT : TossDecision.BOWL, Difficulty = difficulty }, seed);
        match.Watch = new BoundaryScorer(match).Look;
        return new Outcome(batsFirst, match.PlayMatch() == GameResult.WON);
    });

    private static Series<Total> Innings(string name, ModelPlayer player) => new(name, games: 60, seed =>
    {
        using var match = new ModelMatch(new Friendly { Difficulty = GameDifficulty.MEDIUM }, seed, player with { Seed = seed });
        var score = match.PlayInnings().mScore;
        return new Total(score.mRun, score.mWicket);
    });

    private sealed record Outcome(bool BattedFirst, bool IsWon);

    private sealed record Total(int Runs, int Wickets);
}
