using Game.Match;
using Game.Modes;
using Game.Tests.Modes;

namespace Bench;

/// <summary>Whether the match is a fair contest: five overs a side, played by the model player, who errs as a person does.</summary>
public static class SkillMeasurements
{
    private const int Matches = 200;
    private const int Innings = 60;

    private static readonly Lazy<Totals> Sensible = new(() => Bat(seed => new ModelPlayer { Seed = seed }));
    private static readonly Lazy<Totals> Lofting = new(() => Bat(seed => new ModelPlayer { Seed = seed, LoftShare = 1 }));

    public static IEnumerable<Measurement> All =>
    [
        new("skill_wins_easy", "% (aim 80)", () => Wins(GameDifficulty.EASY)),
        new("skill_wins_medium", "% (aim 55)", () => Wins(GameDifficulty.MEDIUM)),
        new("skill_wins_hard", "% (aim 30)", () => Wins(GameDifficulty.HARD)),
        new("skill_runs", "an innings at medium", () => Sensible.Value.Runs),
        new("skill_runs_without_placing", "an innings", () => Bat(seed => new ModelPlayer { Seed = seed, FindsGaps = false }).Runs),
        new("skill_runs_lofting_all", "an innings", () => Lofting.Value.Runs),
        new("skill_wickets", "an innings at medium", () => Sensible.Value.Wickets),
        new("skill_wickets_lofting_all", "an innings", () => Lofting.Value.Wickets),
    ];

    /// <summary>He bats first in every other match. A tie is no win.</summary>
    private static double Wins(GameDifficulty difficulty) => 100 * Enumerable.Range(1, Matches).Average(seed =>
    {
        using var match = new ModelMatch(new Friendly { First = seed % 2 == 0 ? TossDecision.BAT : TossDecision.BOWL, Difficulty = difficulty }, (ulong)seed);
        return match.PlayMatch() == GameResult.WON ? 1 : 0;
    });

    private static Totals Bat(Func<ulong, ModelPlayer> player)
    {
        var scores = Enumerable.Range(1, Innings).Select(seed =>
        {
            using var match = new ModelMatch(new Friendly { Difficulty = GameDifficulty.MEDIUM }, (ulong)seed, player((ulong)seed));
            return match.PlayInnings().mScore;
        }).ToArray();
        return new Totals(scores.Average(score => score.mRun), scores.Average(score => score.mWicket));
    }

    private sealed record Totals(double Runs, double Wickets);
}
