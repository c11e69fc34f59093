using System.Globalization;
using Framework;
using Game.Tests.Walk;

namespace Bench;

/// <summary>What careless players run into. WALK_SEED=7 repeats the walk of one of them alone.</summary>
internal static class WalkMeasurements
{
    private const int Players = 20;
    private const int StepsOfEach = 5000;

    private static readonly Lazy<(int Faults, int Seen, int Screens)> Walked = new(Walk);

    public static IEnumerable<Measurement> All =>
    [
        new("walk_faults", $"in {Seeds.Length * StepsOfEach} steps (must be 0)", () => Walked.Value.Faults),
        new("walk_screens_seen", "templates", () => Walked.Value.Seen),
        new("walk_screens", "templates", () => Walked.Value.Screens),
    ];

    private static int[] Seeds => Environment.GetEnvironmentVariable("WALK_SEED") is { } seeds
        ? [.. seeds.Split(',').Select(seed => int.Parse(seed, CultureInfo.InvariantCulture))]
        : [.. Enumerable.Range(1, Players)];

    private static (int, int, int) Walk()
    {
        var (faults, seen) = (0, new HashSet<string>());
        foreach (var seed in Seeds)
        {
            using var player = new CarelessPlayer(seed, isVeteran: seed % 4 != 2);
            player.Walk(StepsOfEach);
            foreach (var finding in player.Findings)
                Console.Error.WriteLine(finding);
            faults += player.Findings.Count;
            seen.UnionWith(player.ScreensSeen);
        }
        var screens = World.Current.Ui.Templates.Names.ToList();
        Console.Error.WriteLine($"Never met: {string.Join(' ', screens.Except(seen))}");
        return (faults, seen.Count, screens.Count);
    }
}
