using System.Diagnostics;
using System.Runtime;
using Framework;
using Game.Data;
using Game.Launch;
using Game.Match;
using Game.Modes;
using Game.Tests.Modes;

namespace Bench;

/// <summary>What a match of twenty overs a side costs, with the model player at the controls.</summary>
internal static class WholeMatchMeasurements
{
    // The same match is played each time, tick for tick. The first teaches the runtime; of the others the quickest
    // tells what a tick costs when no other program is in the way.
    private const int Tries = 4;
    private const int SecondsSinceStart = 10;

    private static readonly Lazy<Costs[]> Runs = Repeat(static () => new ModelMatch(new Friendly { Overs = 20 }));

    private static readonly Lazy<Costs[]> SeasonRuns =
        Repeat(static () => new ModelMatch(new StagedFixture(GamePlayMode.BOTH) { Change = static fixture => fixture.OverCount = 20 }));

    private static readonly Lazy<Costs[]> StoryRuns = Repeat(static () => new ModelMatch(new LegendaryPlace(Set: 8, Item: 3)));

    private static readonly Lazy<Costs[]> RaceRuns = Repeat(static () => new ModelMatch(new StagedRace()));

    public static readonly Measurement[] All =
    [
        new("match_without_a_window", "s", static () => Runs.Value.Min(static run => run.Seconds)),
        new("match_garbage", "bytes a tick", static () => Garbage(Runs.Value) / (double)Runs.Value[^1].Ticks.Count),
        new("match_garbage_in_all", "bytes in the whole match", static () => Garbage(Runs.Value)),
        new("match_garbage_while_warming_up", "bytes in a run's first match", static () => Runs.Value[0].Bytes),
        new("match_longest_tick", "ms", static () => LongestTick(Runs.Value)),
        new("match_of_a_season_garbage", "bytes a tick", static () => Garbage(SeasonRuns.Value) / (double)SeasonRuns.Value[^1].Ticks.Count),
        new("match_of_a_season_garbage_in_all", "bytes in the whole match", static () => Garbage(SeasonRuns.Value)),
        new("match_of_a_season_longest_tick", "ms", static () => LongestTick(SeasonRuns.Value)),
        new("match_of_the_story_garbage_in_all", "bytes in the whole match", static () => Garbage(StoryRuns.Value)),
        new("match_of_the_story_longest_tick", "ms", static () => LongestTick(StoryRuns.Value)),
        new("pvp_garbage", "bytes a tick", static () => Garbage(RaceRuns.Value) / (double)RaceRuns.Value[^1].Ticks.Count),
        new("match_pictures", "per second", static () => PictureMeasurements.Start(MatchInWindow.Pictures)),
        new("match_scene_start", "ordinary frames", static () => new[] { MatchInWindow.SceneStarts, MatchInWindow.OpeningStarts }.Max(PictureMeasurements.Start)),
        new("match_replay_start", "ordinary frames", static () => PictureMeasurements.Start(MatchInWindow.ReplayStart)),
        new("match_load", "s", static () => PictureMeasurements.Start(MatchInWindow.Load)),
        new("match_memory", "MB", static () => PictureMeasurements.Start(MatchInWindow.Memory)),
        new("home_memory", "MB", static () => PictureMeasurements.Start(MatchInWindow.MemoryAtHome)),
        new("home_after_a_match", "percent of one core", static () => PictureMeasurements.Start(MatchInWindow.HomeAfterMatch)),
    ];

    private static Lazy<Costs[]> Repeat(Func<ModelMatch> open) => new(() => [.. Enumerable.Range(0, Tries).Select(_ => Play(open))]);

    private static long Garbage(Costs[] runs) => runs.Skip(1).Max(static run => run.Bytes);

    private static double LongestTick(Costs[] runs) => Enumerable.Range(0, runs[0].Ticks.Count).Max(tick => runs.Min(run => run.Ticks[tick]));

    private static Costs Play(Func<ModelMatch> open)
    {
        // A collection in the background would add up to 8 kB to the count of allocated bytes.
        var usual = GCSettings.LatencyMode;
        GCSettings.LatencyMode = GCLatencyMode.Batch;
        var (ticks, bytes, began) = (new List<double>(200_000), 0L, Stopwatch.GetTimestamp());
        using var match = open();
        // A player comes here by the home screen: by then the game has told the server that it was started.
        match.Player.IsEnabled = false;
        match.World.Tick(SecondsSinceStart * World.TicksPerSecond);
        match.Player.IsEnabled = true;
        var scorer = new BoundaryScorer(match);
        var (wasInPlay, timeBefore, bytesBefore) = (false, 0L, 0L);
        match.Watch = () =>
        {
            var (milliseconds, allocated) = (Stopwatch.GetElapsedTime(timeBefore).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - bytesBefore);
            var isInPlay = match.Playing?.mCurrGamePlayState == GamePlayState.STATE_IN_CORE_LOOP;
            if (wasInPlay && isInPlay)
            {
                ticks.Add(milliseconds);
                bytes += allocated;
            }
            scorer.Look();
            (wasInPlay, bytesBefore, timeBefore) = (isInPlay, GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
        };
        match.PlayMatch();
        GCSettings.LatencyMode = usual;
        return new Costs(Stopwatch.GetElapsedTime(began).TotalSeconds, bytes, ticks);
    }

    /// <param name="Seconds">From loading the ground to the result.</param>
    /// <param name="Bytes">Allocated while a ball was in play.</param>
    /// <param name="Ticks">Milliseconds of each tick in which one was.</param>
    private sealed record Costs(double Seconds, long Bytes, List<double> Ticks);
}
