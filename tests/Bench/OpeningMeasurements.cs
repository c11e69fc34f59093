using System.Diagnostics;
using Desktop;
using Framework;
using Game.App.Screens;
using Game.Economy;
using Game.Home;

namespace Bench;

/// <summary>From the press at home to the first picture of the filled screen, the first time in a run. Each has a process of its own.</summary>
internal static class OpeningMeasurements
{
    public const string Store = "opening-store";
    public const string Cards = "opening-cards";

    private const int FramesUntilCalm = 60;

    public static readonly Measurement[] All =
    [
        new("store_opens", "ms", static () => PictureMeasurements.Start(Store)),
        new("cards_opens", "ms", static () => PictureMeasurements.Start(Cards)),
    ];

    public static double OfStore() => Of<UiStore>(static home => home.OnClickStore(null));

    public static double OfCards() => Of<UiPlayerCards>(static home => home.OnClickPlayerCards());

    private static double Of<TScreen>(Action<UiHome> open) where TScreen : ModeScreen
    {
        using var window = new GameWindow(new Options { Screen = "own-home" });
        var world = World.Current;
        for (var calm = 0; calm < FramesUntilCalm; calm++)
        {
            window.RunFrame();
            if (UiHome.Current is not { IsReady: true })
                calm = 0;
            else if (UiScreenManager.pInstance!.pCurrentScreen is UiDialog greeting)
                greeting.HideImmediately();
        }

        var began = Stopwatch.GetTimestamp();
        open(UiHome.Current!);
        for (var isSeen = false; !isSeen;)
        {
            var pictures = world.Drawn.FrameCount;
            window.RunFrame();
            isSeen = world.Drawn.FrameCount > pictures && world.Scenes.FindFirst<TScreen>() is { IsReady: true };
        }
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
