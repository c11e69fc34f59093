using System.Diagnostics;
using Framework;
using Game.Tests.Modes;

namespace Bench;

/// <summary>What practice costs without a window: the whole scene with its figures, screens and sounds, ball after ball.</summary>
internal static class NetsMeasurements
{
    private const int Minutes = 10;
    private const int TicksInMinute = 60 * World.TicksPerSecond;

    private static readonly Lazy<Costs> Run = new(Play);

    public static readonly Measurement[] All =
    [
        new("nets_without_a_window", "times real time", static () => 60 / Run.Value.SecondsOfMinute),
        new("nets_tick", "us", static () => Run.Value.SecondsOfMinute * 1e6 / TicksInMinute),
        new("nets_garbage", "bytes a tick", static () => Run.Value.BytesOfTick),
        new("nets_garbage_while_warming_up", "bytes a tick", static () => Run.Value.BytesOfFirstTicks),
        new("nets_garbage_of_verdict_and_new_over", "bytes an over", static () => Run.Value.BytesBetweenOvers),
    ];

    private static Costs Play()
    {
        using var batsman = new NetsRegular();
        batsman.Bat(Minutes * TicksInMinute);
        var first = batsman.BytesInPlay / (double)batsman.TicksInPlay;
        batsman.ForgetCounts();

        var fastest = double.MaxValue;
        for (var minute = 0; minute < Minutes; minute++)
        {
            var began = Stopwatch.GetTimestamp();
            batsman.Bat(TicksInMinute);
            fastest = Math.Min(fastest, Stopwatch.GetElapsedTime(began).TotalSeconds);
        }
        return new Costs(fastest, batsman.BytesInPlay / (double)batsman.TicksInPlay, first, batsman.BytesBetweenOvers / (double)batsman.Overs);
    }

    /// <param name="SecondsOfMinute">What a minute of practice takes, undisturbed by other programs.</param>
    /// <param name="BytesOfTick">From the first ball of an over to its last.</param>
    /// <param name="BytesOfFirstTicks">The same in the first minutes, when clips are read and lists grow to their size.</param>
    /// <param name="BytesBetweenOvers">The dialog with the verdict, and a new score card.</param>
    private sealed record Costs(double SecondsOfMinute, double BytesOfTick, double BytesOfFirstTicks, double BytesBetweenOvers);
}
