using System.Diagnostics;
using Game.App;

namespace Bench;

internal static class TickMeasurements
{
    public static readonly Measurement[] All =
    [
        new("tick_of_an_empty_world", "us", () =>
        {
            const int ticks = 100_000;
            var world = Startup.CreateWorld(seed: 1);
            world.Tick(ticks / 10);
            var began = Stopwatch.GetTimestamp();
            world.Tick(ticks);
            return Stopwatch.GetElapsedTime(began).TotalMicroseconds / ticks;
        }),
    ];
}
