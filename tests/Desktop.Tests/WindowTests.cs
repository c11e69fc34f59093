/*
 * Runs the built program as a process of its own and judges it by exit code, standard error and
 * the pictures it saves. Run starts it on a given display with a fresh data folder. ShareOfColours
 * adds a picture path to the words, runs the program and measures how colourful the result is, so
 * an empty picture gives a share near zero. One test starts its own small virtual display instead,
 * and another calls DisplayCheck directly.
 */
using System.Diagnostics;
using Desktop.Start;
using Desktop.Window;
using SkiaSharp;

namespace Desktop.Tests;

/// <summary>Starts the game as a player does and looks at what he would see.</summary>
public class WindowTests
{
    private static readonly string Program = Path.Combine(AppContext.BaseDirectory, "ravlo");

    [Theory]
    [InlineData(":9731", "The game needs a display, and :9731 does not answer.")]
    [InlineData("", "The game needs a display, and none is open here (DISPLAY is not set).")]
    public void Without_a_display_the_game_ends_with_one_sentence(string display, string sentence)
    {
        var (code, said) = Run(display);
        // The whole of standard error is compared, so a stack trace or a second line would fail.
        Assert.Equal((1, sentence), (code, said.Trim()));
    }

    /// <summary>
    /// The library that is there must be left out of the list, and the missing ones must keep their
    /// order.
    /// </summary>
    [Fact]
    public void Libraries_that_the_system_lacks_are_named() =>
        Assert.EndsWith(
            "those with libNowhere.so.1, libNowhere.so.2.",
            Assert.Throws<CannotStartException>(static () => DisplayCheck.Require("libX11.so.6", "libNowhere.so.1", "libNowhere.so.2")).Message);

    [Fact]
    public void What_isnt_there_cant_be_shown_and_one_sentence_says_so()
    {
        var (code, said) = Run(Environment.GetEnvironmentVariable("DISPLAY")!, "--show", "ui:PfNowhere", "--shot", "nowhere.png");
        Assert.Equal((1, "ui:PfNowhere can't be shown: No screen template is named PfNowhere"), (code, said.Trim()));
    }

    [Fact]
    public void A_picture_shows_the_scene_and_the_screens_over_it()
    {
        // A figure or a popup fills only part of the picture, so a twentieth in colour is enough.
        Assert.InRange(ShareOfColours("--show", "figure:batsman", "--at", "0.5"), 0.05, 1);
        Assert.InRange(ShareOfColours("--show", "ui:PfGenericPopup", "--at", "0.5"), 0.05, 1);
        // Cords, poles and the fence are black, grey and white.
        Assert.InRange(ShareOfColours("--show", "stadium:NetPractice/release", "--at", "0.5"), 0.75, 1);
    }

    [Fact]
    public void A_picture_of_the_nets_waits_until_there_is_something_to_see() =>
        Assert.InRange(ShareOfColours("--screen", "nets"), 0.75, 1);

    [Fact]
    public void A_picture_is_whole_on_a_scaled_display_too()
    {
        DisplayScale.Set(150);
        var share = ShareOfColours("--show", "stadium:NetPractice/release", "--at", "0.5");
        // Put back before the assertion, so that a poor share doesn't leave the display scaled for
        // other tests.
        DisplayScale.Set(100);
        Assert.InRange(share, 0.75, 1);
    }

    [Fact]
    public void A_display_too_small_for_the_window_is_filled_and_the_next_one_isnt()
    {
        // The shell takes the first word after the script as $0, which is the path of the game.
        // The script starts it, looks for a window of 800x600 for up to 60 seconds and then ends
        // the game. The line that grep finds is the output that the test reads.
        const string untilFilled = """
            "$0" & game=$!
            timeout 60 sh -c 'until xdotool search --name "Ravlo Cricket" getwindowgeometry %1 | grep 800x600; do sleep 0.2; done'
            kill $game; wait $game
            """;
        var data = Directory.CreateTempSubdirectory("ravlo");
        // With -a, xvfb-run picks a free display number, so an open display is not in the way.
        var start = new ProcessStartInfo("xvfb-run", ["-a", "-s", "-screen 0 800x600x24", "sh", "-c", untilFilled, Program]) { RedirectStandardOutput = true };
        start.Environment["XDG_DATA_HOME"] = data.FullName;
        using var process = Process.Start(start)!;
        // Reading ends when the script has closed its output. If the window never filled the
        // display, no such line is there.
        Assert.Contains("800x600", process.StandardOutput.ReadToEnd(), StringComparison.Ordinal);
        process.WaitForExit();
        // Filling a small display must not be saved as the player's wish, or the game would fill a
        // larger one next time.
        Assert.DoesNotContain(data.EnumerateFiles("preferences", SearchOption.AllDirectories), static file => File.ReadAllText(file.FullName).Contains("KEY_FULL_SCREEN", StringComparison.Ordinal));
        data.Delete(recursive: true);
    }

    /// <summary>How much of a picture is neither black nor grey.</summary>
    private static double ShareOfColours(params string[] words)
    {
        var path = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}.png");
        var (code, said) = Run(Environment.GetEnvironmentVariable("DISPLAY")!, [.. words, "--shot", path]);
        // What the program said becomes the message of a failure.
        Assert.True(code == 0, said);
        using var picture = SKBitmap.Decode(path);
        File.Delete(path);
        // Red and blue are compared, as they are equal in black, grey and white. A pixel of red 90
        // and blue 60 counts, one of 90 and 80 doesn't. The cast keeps the division from being one
        // of whole numbers.
        return picture.Pixels.Count(static pixel => Math.Abs(pixel.Red - pixel.Blue) > 16) / (double)picture.Pixels.Length;
    }

    private static (int Code, string Said) Run(string display, params string[] words)
    {
        // A game that is open on this machine has the player's own folder.
        var data = Directory.CreateTempSubdirectory("ravlo");
        var start = new ProcessStartInfo(Program, words) { RedirectStandardError = true };
        (start.Environment["DISPLAY"], start.Environment["XDG_DATA_HOME"]) = (display, data.FullName);
        using var process = Process.Start(start)!;
        // Read to the end before waiting, so that a full pipe can't keep the game from exiting.
        var said = process.StandardError.ReadToEnd();
        process.WaitForExit();
        data.Delete(recursive: true);
        return (process.ExitCode, said);
    }
}
