/*
 * Measures what a tick costs in an empty world and in one with fifteen animated figures, and what
 * a single pose costs. Each figure is the average of 100,000 rounds, as one alone would be too
 * short to time. The figures' measurements build a new world through Figures first.
 */
using System.Diagnostics;
using Framework;
using Framework.Animation;
using Game.Launch;
using Game.Presentation.Characters;

namespace Bench;

internal static class TickMeasurements
{
    public static readonly Measurement[] All =
    [
        new("tick_of_an_empty_world", "us", () =>
        {
            const int ticks = 100_000;
            var world = Startup.CreateWorld(seed: 1);
            // A tenth of the ticks run unmeasured, so that start-up work such as compiling stays
            // out of the figure.
            world.Tick(ticks / 10);
            var began = Stopwatch.GetTimestamp();
            world.Tick(ticks);
            return Stopwatch.GetElapsedTime(began).TotalMicroseconds / ticks;
        }),
        new("tick_of_fifteen_figures", "us", static () => PerTick(Figures(), static () => Stopwatch.GetElapsedTime(0).TotalMicroseconds)),
        new("allocated_by_a_tick_of_fifteen_figures", "bytes", static () => PerTick(Figures(), static () => GC.GetAllocatedBytesForCurrentThread())),
        new("pose_of_a_figure", "us", static () =>
        {
            const int poses = 100_000;
            Figures();
            var animator = World.Current.Scenes.FindFirst<Animator>()!;
            var began = Stopwatch.GetTimestamp();
            // The fraction between two ticks sweeps from 0 to 59/60 and starts over, so it stays
            // below 1.
            for (var pose = 0; pose < poses; pose++)
                animator.BonesBetweenTicks(pose % 60 / 60f);
            return Stopwatch.GetElapsedTime(began).TotalMicroseconds / poses;
        }),
    ];

    /// <summary>
    /// Works for any count that only grows, be it time or bytes. Where it starts does not matter,
    /// because only the difference is used.
    /// </summary>
    private static double PerTick(World world, Func<double> count)
    {
        const int ticks = 100_000;
        world.Tick(ticks / 10);
        var before = count();
        world.Tick(ticks);
        return (count() - before) / ticks;
    }

    private static World Figures()
    {
        var world = Startup.CreateWorld(seed: 1);
        for (var number = 0; number < 15; number++)
        {
            // Two batsmen and thirteen fielders. The third figure runs, and the twelve after it
            // stand alert.
            var animator = CharacterTemplates.Create(number < 2 ? CharacterTemplates.Batsman : CharacterTemplates.Fielder).GetComponent<Animator>()!;
            animator.HasRootMotion = true;
            animator.Play(number switch { 0 => "ready", 1 => "nonstrikeridle", 2 => "aggressive_run", _ => "alert" });
        }
        return world;
    }
}
