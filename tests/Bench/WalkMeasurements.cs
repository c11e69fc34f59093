/*
 * Sends careless players through the game and reports the faults they found and how many screen
 * templates they met. Walks ties each seed to one call of Walk, and the measurements in All read
 * the shared results.
 */
using Framework;
using Game.Tests.Walk;

namespace Bench;

/// <summary>What careless players run into.</summary>
internal static class WalkMeasurements
{
    private const int Players = 20;
    private const int StepsOfEach = 5000;

    private static readonly Standing[] Standings = Enum.GetValues<Standing>();

    public static Series<Walked> Walks { get; } = new("walk", Players, static seed => Walk((int)seed));

    public static IEnumerable<Measurement> All =>
    [
        new("walk_faults", $"in {Walks.Games * StepsOfEach} steps (must be 0)", static () => Walks.Results.Sum(static walk => walk.Faults)),
        new("walk_screens_seen", "templates", static () =>
        {
            // Any walk's list of templates would do as the whole; the first is taken, and what all
            // walks together saw is struck from it.
            var neverMet = Walks.Results[0].Screens.Except(Walks.Results.SelectMany(static walk => walk.Seen)).ToList();
            Console.Error.WriteLine($"Never met: {string.Join(' ', neverMet)}");
            return Walks.Results[0].Screens.Length - neverMet.Count;
        }),
        new("walk_screens", "templates", static () => Walks.Results[0].Screens.Length),
    ];

    private static Walked Walk(int seed)
    {
        // Seeds go round the standings in turn: with three of them, seed 4 would get the second.
        using var player = new CarelessPlayer(seed, Standings[seed % Standings.Length]);
        player.Walk(StepsOfEach);
        foreach (var finding in player.Game.Findings)
            Console.Error.WriteLine(finding);
        return new(player.Game.Findings.Count, [.. player.ScreensSeen], [.. World.Current.Ui.Templates.Names]);
    }

    internal sealed record Walked(int Faults, string[] Seen, string[] Screens);
}
