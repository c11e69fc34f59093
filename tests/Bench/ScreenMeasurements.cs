using System.Diagnostics;
using Desktop.Start;
using Desktop.Window;
using Framework;
using Framework.Input;

namespace Bench;

/// <summary>What screens cost, at 1280 × 720 on whatever draws here.</summary>
internal static class ScreenMeasurements
{
    private const int CalmFrames = 240;

    // A process opens one window in its life.
    private static readonly Lazy<GameWindow> Window = new(OpenHome);

    public static readonly Measurement[] All =
    [
        new("home_idle_cpu_per_frame", "ms", () => PerCalmFrame(static () => Process.GetCurrentProcess().TotalProcessorTime.TotalMilliseconds)),
        new("home_idle_allocated_per_frame", "bytes", () => PerCalmFrame(static () => GC.GetTotalAllocatedBytes(precise: true))),
        new("popup_longest_frame", "ms", static () => LongestPicture(Window.Value, Key.Escape)),
    ];

    /// <summary>The longest that the player waits for a picture from pressing a key until everything stands still again.</summary>
    public static double LongestPicture(GameWindow window, Key key)
    {
        const double seconds = 0.5;
        var world = World.Current;
        world.Input.Press(key);
        world.Input.Release(key);
        var longest = 0.0;
        for (var pressed = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(pressed).TotalSeconds < seconds;)
        {
            var (began, pictures) = (Stopwatch.GetTimestamp(), world.Drawn.FrameCount);
            window.RunFrame();
            // Without a new picture it only waited for the next tick.
            if (world.Drawn.FrameCount > pictures)
                longest = Math.Max(longest, Stopwatch.GetElapsedTime(began).TotalMilliseconds);
        }
        return longest;
    }

    private static double PerCalmFrame(Func<double> count)
    {
        var window = Window.Value;
        var before = count();
        for (var frame = 0; frame < CalmFrames; frame++)
            window.RunFrame();
        return (count() - before) / CalmFrames;
    }

    private static GameWindow OpenHome()
    {
        const int framesUntilCalm = 90;
        var window = new GameWindow(new Options { Screen = "own-home" });
        for (var frame = 0; frame < framesUntilCalm; frame++)
            window.RunFrame();
        return window;
    }
}
