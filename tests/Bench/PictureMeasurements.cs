using System.Diagnostics;
using System.Globalization;
using Desktop.Start;
using Desktop.Window;
using Framework.Input;
using Game.MatchScreens;
using Game.Modes;

namespace Bench;

/// <summary>Pictures a second at 1280 × 720 on whatever draws here. A process opens one window in its life, so each has its own.</summary>
internal static class PictureMeasurements
{
    /// <summary>Starts this program for one measurement alone.</summary>
    public const string Alone = "--picture";

    private const string Pause = "pause";
    private const int WarmUp = 60;
    private const int Frames = 240;

    public static readonly Measurement[] All =
    [
        new("nets_pictures", "per second", static () => Start("nets")),
        new("pause_popup_longest_frame", "ms", static () => Start(Pause)),
        new("full_stadium_pictures", "per second", static () => Start("stadium:Tarnwick_stadium")),
        new("full_stadium_long_lens_pictures", "per second", static () => Start("stadium:Tarnwick_stadium/long")),
        new("full_stadium_night_pictures", "per second", static () => Start("stadium:Tarnwick_stadium_Night")),
    ];

    /// <summary>Runs in the process that was started for it.</summary>
    public static double Measure(string what)
    {
        var isScene = what.Contains(':');
        using var window = new GameWindow(isScene ? new Options { Show = what } : new Options { Screen = "nets" });
        Run(window, WarmUp);
        if (!isScene)
        {
            // Past the set-up, into the batting.
            Framework.World.Current.Scenes.FindFirst<UIPracticeModeConfiguration>()!.OnContinue();
            Run(window, WarmUp);
        }
        if (what == Pause)
            return ScreenMeasurements.LongestPicture(window, Key.Escape);
        // Balls are bowled and hit, for the camera sees much more of the nets then than while it waits.
        if (!isScene)
            new Framework.SceneObject("Model").AddComponent<ModelBatsman>();
        var began = Stopwatch.GetTimestamp();
        Run(window, Frames);
        return Frames / Stopwatch.GetElapsedTime(began).TotalSeconds;
    }

    private static void Run(GameWindow window, int frames)
    {
        for (var frame = 0; frame < frames; frame++)
            window.RunFrame();
    }

    public static double Start(string what)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [Alone, what]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        process.ErrorDataReceived += static (_, _) => { };
        process.BeginErrorReadLine();
        var answer = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return double.Parse(answer, CultureInfo.InvariantCulture);
    }
}
