/*
 * Starts the real program with a data folder of its own, works it with xdotool, and learns what
 * happened from the log and the button list that it writes there. The constructor starts the game,
 * and Arrive leads a new player through the first screens to the home screen. Waiting goes through
 * WaitFor, which polls a condition until it holds, the game has exited or patience runs out. Click
 * and EnterTo build on it, so that a slow machine delays a test but does not break it.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;

namespace Desktop.Tests;

/// <summary>Plays the game through its window with a real mouse and real keys.</summary>
public sealed class PlayerTests : IDisposable
{
    /// <summary>
    /// The limit for one wait, not for a whole test.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(120);

    /// <summary>
    /// Kept when a test restarts the game, so what the game saved is there for the second start.
    /// </summary>
    private readonly string data = Directory.CreateTempSubdirectory("ravlo").FullName;
    /// <summary>
    /// The lines of standard error arrive on other threads. The end of the stream counts as one
    /// empty line.
    /// </summary>
    private readonly ConcurrentQueue<string> said = new();
    private Process game;

    /// <summary>So much of the log tells of his way to the home screen, and isn't read again.</summary>
    private int logOfArrival;

    public PlayerTests() => game = Start();

    public void Dispose()
    {
        // The game has to be gone before its folder is deleted.
        Kill();
        DisplayScale.Set(100);
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void A_new_player_clicks_his_way_into_the_nets_and_faces_a_ball()
    {
        Arrive();
        Click("Nets");
        WaitFor("PracticeSetUp");
        WaitFor("Scene ballphysics is ready to be seen");
        Click("Bat");
        WaitFor("BOWLER_READYTO_BOWL");
        Thread.Sleep(500);
        Tool("key", "space");
        WaitFor("BOWLER_RELEASE_BALL");
    }

    [Fact]
    public void Alt_and_Enter_fill_the_screen_and_the_game_opens_so_again()
    {
        Arrive();
        // Standard error must have stayed quiet up to here, but for a single line.
        Assert.InRange(said.Count, 0, 1);
        // Tab followed by Enter can press a button, as Arrive does. After this Tab, the Enter in
        // Alt+Enter must therefore not reach one.
        Tool("key", "Tab");
        Tool("key", "alt+Return");
        WaitFor("The whole screen", FillsScreen);
        // Time for a wrongly pressed button to show in the log.
        Thread.Sleep(1000);
        Assert.DoesNotMatch("SettingPopup|2Btn|TeamSelection|to ballphysics", Log());

        // The second start gets no new key press, so the full screen can only come from what was
        // saved.
        Kill();
        game = Start();
        WaitFor("The whole screen", FillsScreen);

        // One tool answers "1920 1080" and the other "1920x1080", so the space becomes an x before
        // the comparison.
        static bool FillsScreen() =>
            Tool("search", "--sync", "--name", "Ravlo Cricket", "getwindowgeometry", "%1").Contains(Tool("getdisplaygeometry").Trim().Replace(' ', 'x'), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(100)]
    [InlineData(150)]
    public void A_click_hits_what_lies_under_it_however_the_display_is_scaled(int percent)
    {
        // The constructor has already started a game at the old scale, so that one must end before
        // the scale is set.
        Kill();
        DisplayScale.Set(percent);
        game = Start();
        WaitFor("asked for his consent");
        Click("_AcceptanceToggle");
        // "Agree" has to turn up in the button list after the click on the toggle, which shows
        // that the click hit it.
        WaitFor("The button to agree", () => PlaceOf("Agree") != null);
    }

    /// <summary>Agrees, skips the tutorial, plays as a guest, keeps the commentator, follows the hand into the story, comes back, and leaves the daily reward for later.</summary>
    private void Arrive()
    {
        WaitFor("asked for his consent");
        Thread.Sleep(1000);
        Click(640, 40);
        Tool("key", "--delay", "500", "Tab", "Return", "Return");
        SkipTutorial();
        EnterTo("PfCommentarySelectionOnlyOnce");
        EnterTo("Screen Exit... : PfCommentarySelectionOnlyOnce");
        EnterTo("UiLegendaryTimeline");
        Thread.Sleep(1000);
        Tool("key", "Escape");
        WaitFor("PfDailyRewardPopup");
        Thread.Sleep(1000);
        Tool("key", "Escape");
        // Only the text after the last mention of the popup counts, since the same stack size may
        // have been logged earlier.
        WaitFor("The tiles", () => Log().Split("PfDailyRewardPopup")[^1].Contains("Stack size = 1", StringComparison.Ordinal));
        // From here on Log leaves out this much, so later waits can't be met by old lines.
        logOfArrival = Log().Length;
    }

    /// <summary>Says that he knows how to bat, and takes the reward.</summary>
    private void SkipTutorial()
    {
        WaitFor("The first screen stood");
        Click("I know how to bat");
        WaitFor("eResultScreenInfo");
        Click("_ContinueButton");
        WaitFor("LoginPopup");
    }

    private Process Start()
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "ravlo"), ["--size", "1280x720", "--developer"]) { RedirectStandardError = true };
        start.Environment["XDG_DATA_HOME"] = data;
        var started = Process.Start(start)!;
        started.ErrorDataReceived += (_, line) => said.Enqueue(line.Data ?? "");
        // Without this call no lines arrive, and a full pipe could hold the game up.
        started.BeginErrorReadLine();
        return started;
    }

    private void Kill()
    {
        // The process is disposed as well, so whoever goes on afterwards must first put a new one
        // from Start into the field.
        game.Kill();
        game.WaitForExit();
        game.Dispose();
    }

    private static string Tool(params string[] words)
    {
        using var tool = Process.Start(new ProcessStartInfo("xdotool", words) { RedirectStandardOutput = true })!;
        // Read before waiting, as a tool that fills the pipe would otherwise never exit.
        var answer = tool.StandardOutput.ReadToEnd();
        tool.WaitForExit();
        Assert.Equal(0, tool.ExitCode);
        return answer;
    }

    /// <summary>The button with that name or text, as soon as it is there.</summary>
    private void Click(string button)
    {
        string[]? found = null;
        WaitFor(button, () => (found = PlaceOf(button)) != null);
        Thread.Sleep(500);
        // The button may have moved while its screen came in, so its place is read again. If it
        // has left the list, the earlier place is used.
        found = PlaceOf(button) ?? found!;
        // A line of the list begins with x and y: "640 360 Agree|" gives a click at 640, 360.
        Click(int.Parse(found[0], CultureInfo.InvariantCulture), int.Parse(found[1], CultureInfo.InvariantCulture));
    }

    /// <summary>The game lists them for developers.</summary>
    private string[]? PlaceOf(string button) => Directory.EnumerateFiles(data, "buttons.txt", SearchOption.AllDirectories).SelectMany(File.ReadAllLines)
        .FirstOrDefault(line => line.Contains($" {button}|", StringComparison.Ordinal) || line.Contains($"|{button}|", StringComparison.Ordinal))?.Split(' ');

    private static void Click(int x, int y)
    {
        // "%1" is the first window that the search found, and the coordinates count from its
        // corner. With --sync the search waits until there is such a window.
        Tool("search", "--sync", "--name", "Ravlo Cricket", "mousemove", "--window", "%1", $"{x}", $"{y}");
        Thread.Sleep(300);
        Tool("click", "1");
    }

    /// <summary>Presses Enter, and again if it came before a busy machine had shown what it was for.</summary>
    private void EnterTo(string news)
    {
        // Not running yet, so the first look presses at once unless the news is already there.
        // Further presses need more than five seconds since the last, and the log is read before
        // each.
        var sincePress = new Stopwatch();
        WaitFor(news, () =>
        {
            if (Log().Contains(news, StringComparison.Ordinal))
                return true;
            if (!sincePress.IsRunning || sincePress.Elapsed > TimeSpan.FromSeconds(5))
            {
                Thread.Sleep(1000);
                Tool("key", "Return");
                sincePress.Restart();
            }
            return false;
        });
    }

    private void WaitFor(string news) => WaitFor(news, () => Log().Contains(news, StringComparison.Ordinal));

    /// <summary>
    /// The condition may act as well as look: EnterTo presses its key inside it.
    /// </summary>
    private void WaitFor(string news, Func<bool> hasCome)
    {
        var since = Stopwatch.StartNew();
        while (!hasCome())
        {
            // A game that has exited fails the wait at once instead of using up the patience.
            Assert.True(since.Elapsed < Patience && !game.HasExited, $"\"{news}\" never came. The log says:\n{Log()}");
            Thread.Sleep(100);
        }
    }

    private string Log()
    {
        var file = Directory.EnumerateFiles(data, "log.txt", SearchOption.AllDirectories).FirstOrDefault();
        if (file == null)
            return "";
        // The game still has the log open for writing, so the reader must allow that.
        using var reader = new StreamReader(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        var log = reader.ReadToEnd();
        // A log shorter than the part to be skipped gives an empty text instead of an exception.
        return log[Math.Min(logOfArrival, log.Length)..];
    }
}
