using System.Diagnostics;
using Desktop;
using Game.App.Screens;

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
        new("popup_longest_frame", "ms", () =>
        {
            const int frames = 20;
            var window = Window.Value;
            var longest = 0.0;
            for (var frame = 0; frame < frames; frame++)
            {
                var began = Stopwatch.GetTimestamp();
                if (frame == 0)
                    UiScreenManager.pInstance!.ShowPopup("PfGenericPopup2Btn", null);
                window.RunFrame();
                longest = Math.Max(longest, Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            }
            return longest;
        }),
    ];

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
        var window = new GameWindow(new Options { Screen = "home" });
        for (var frame = 0; frame < framesUntilCalm; frame++)
            window.RunFrame();
        return window;
    }
}
