/*
 * Measures tournaments in a world without a window. The figures in All are taken through AtHome,
 * which makes the world, opens the tournaments scene and hands the home screen to a function. That
 * function either plays every row of the schedule out as a CupRun, or stages a cup on the home
 * screen and times its steps through the scheduler. The code relies on static instances that
 * belong to the running world, so a figure has to be complete before Startup.End.
 */
using System.Diagnostics;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Tests.Tournaments;
using Game.Tournaments;

namespace Bench;

/// <summary>Whether every tournament ends, and what a round of it costs.</summary>
internal static class TournamentMeasurements
{
    private const int Runs = 200;

    public static IEnumerable<Measurement> All =>
    [
        new("tournaments_kinds", "kinds", () => AtHome(_ => Schedule.Count)),
        new("tournaments_unfinished", $"in {Runs} runs of each", () => AtHome(_ => Schedule.Sum(row => Enumerable.Range(0, Runs).Count(_ => !Ends(row))))),
        new("tournaments_longest_step", "ms to simulate and save a round or to open a table (at most 16)", () => AtHome(home =>
        {
            // The first one compiles the code and makes the screen.
            LongestStep(home, TournamentType.WORLD_CUP);
            // The world cup's time above is thrown away; only this second pass over all rows is
            // reported.
            return Schedule.Max(row => LongestStep(home, row.ID));
        })),
    ];

    private static List<TournamentConfig> Schedule => StaticGameData.Instance.mList_TournamentConfig;

    /// <summary>
    /// A winner alone is not enough: a cup with one undecided fixture counts as unfinished.
    /// </summary>
    private static bool Ends(TournamentConfig row) =>
        new CupRun(row).PlayOut() is { isTournamentFinished: true, tournamentWinner: > 0 } cup && cup.fixtures.TrueForAll(match => match.IsDecided);

    private static double AtHome(Func<UiHome, double> measure)
    {
        var world = Startup.CreateWorld(seed: 1);
        GameScenes.Open("tournaments");
        world.Tick(120);
        StaticGameData.Instance.FetchTournamentQMRelatedData();
        var figure = measure(UiHome.Current!);
        Startup.End(world);
        return figure;
    }

    /// <summary>The player gives up every match, so his last step has the most left to simulate.</summary>
    private static double LongestStep(UiHome home, TournamentType type)
    {
        new StagedCup(type, "L", UITournamentMainMenuScreen.Page.Standings).Show(home);
        var (scheduler, world) = (TournamentScheduler.Instance, Framework.World.Current);
        world.Tick(2);
        var tables = world.Scenes.FindFirst<UITournamentStanding>()!;
        var longest = 0.0;
        while (scheduler.GetMatchDataToPlay() != null)
        {
            scheduler.data.isMatchActive = true;
            Game.Modes.GamePlayQuickPlayMode.OnTournamentMatchClosed.Raise();
            Time(scheduler.StartTournament);
            Time(() =>
            {
                tables.UpdatePointTable();
                world.Ui.UpdateLayout();
            });
        }
        scheduler.DeleteOldTournamnet();
        return longest;

        // Keeps the longest single step, not a sum: 9 ms to simulate and 5 ms for the table leave
        // 9.
        void Time(Action step)
        {
            var start = Stopwatch.GetTimestamp();
            step();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }
}
