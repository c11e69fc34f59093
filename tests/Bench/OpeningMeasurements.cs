/*
 * Measures how long a press at home takes to show its screen. In the parent process each
 * Measurement hands its name to PictureMeasurements.Start, which runs this program again; there
 * Program finds the name through Knows and calls Measure, which waits for a calm home screen,
 * presses, and runs frames until the new screen is drawn.
 */
using System.Diagnostics;
using Desktop.Start;
using Desktop.Window;
using Framework;
using Game.App.Screens;
using Game.Home;

namespace Bench;

/// <summary>From the press at home to the first picture of the filled screen, the first time in a run. Each has a process of its own.</summary>
internal static class OpeningMeasurements
{
    private const int FramesUntilCalm = 60;

    /// <summary>
    /// The key is both the name of the figure and the argument that the child process looks up, so
    /// it must not clash with other names there.
    /// </summary>
    private static readonly Dictionary<string, Action<UiHome>> Screens = new()
    {
        ["store_opens"] = HomeEntries.Store.Open,
        ["cards_opens"] = HomeEntries.Cards.Open,
        ["teams_opens"] = HomeEntries.QuickMatch.Open,
        ["timeline_opens"] = HomeEntries.Legendary.Open,
        ["seasons_opens"] = HomeEntries.Career.Open,
        ["cups_opens"] = HomeEntries.Tournaments.Open,
        ["presets_opens"] = HomeEntries.Presets.Open,
        ["daily_opens"] = HomeEntries.Daily.Open,
        ["inbox_opens"] = HomeEntries.Inbox.Open,
        ["profile_opens"] = static _ => TopBar.OnProfile(),
        ["settings_opens"] = static _ => TopBar.OnSetting(),
        ["help_opens"] = static _ => UiScreenManager.pInstance!.ShowPopup("PfHelpPopup", null),
    };

    /// <summary>
    /// Static fields are set in the order they are written, so this must stay below Screens.
    /// </summary>
    public static readonly Measurement[] All = [.. Screens.Keys.Select(static name => new Measurement(name, "ms", () => PictureMeasurements.Start(name)))];

    private static UiTopBar TopBar => World.Current.Scenes.FindFirst<UiTopBar>()!;

    public static bool Knows(string name) => Screens.ContainsKey(name);

    public static double Measure(string name)
    {
        using var window = new GameWindow(new Options { Screen = "home" });
        var world = World.Current;
        for (var calm = 0; calm < FramesUntilCalm; calm++)
        {
            window.RunFrame();
            // A frame without a ready home starts the count again; a greeting is only closed and
            // the count goes on.
            if (UiHome.Current is not { IsReady: true })
                calm = 0;
            else if (UiScreenManager.pInstance!.pCurrentScreen is UiDialog greeting)
                greeting.HideImmediately();
        }

        var began = Stopwatch.GetTimestamp();
        Screens[name](UiHome.Current!);
        for (var isSeen = false; !isSeen;)
        {
            // Read before the frame, so that a screen which is current but not yet drawn does not
            // stop the clock.
            var pictures = world.Drawn.FrameCount;
            window.RunFrame();
            isSeen = world.Drawn.FrameCount > pictures && UiScreenManager.pInstance!.pCurrentScreen is UiDialog or ModeScreen { IsReady: true };
        }
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
