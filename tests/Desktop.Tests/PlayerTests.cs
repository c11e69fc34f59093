using System.Diagnostics;

namespace Desktop.Tests;

/// <summary>Plays the game through its window with a real mouse and real keys.</summary>
public sealed class PlayerTests : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(120);

    private readonly string data = Directory.CreateTempSubdirectory("ravlo").FullName;
    private readonly Process game;

    public PlayerTests()
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "ravlo"), ["--size", "1280x720"]) { RedirectStandardError = true };
        start.Environment["XDG_DATA_HOME"] = data;
        game = Process.Start(start)!;
        game.ErrorDataReceived += static (_, _) => { };
        game.BeginErrorReadLine();
    }

    public void Dispose()
    {
        game.Kill();
        game.WaitForExit();
        game.Dispose();
        Directory.Delete(data, recursive: true);
    }

    [Fact]
    public void A_new_player_clicks_his_way_into_the_nets_and_faces_a_ball()
    {
        WaitFor("The first screen stood");
        Click(280, 622);
        WaitFor("PracticeSetUp");
        WaitFor("Scene ballphysics is ready to be seen");
        Click(210, 580);
        WaitFor("BOWLER_READYTO_BOWL");
        Thread.Sleep(500);
        Tool("key", "space");
        WaitFor("BOWLER_RELEASE_BALL");
    }

    private static void Tool(params string[] words)
    {
        using var tool = Process.Start("xdotool", words);
        tool.WaitForExit();
        Assert.Equal(0, tool.ExitCode);
    }

    private static void Click(int x, int y)
    {
        Tool("search", "--sync", "--name", "Ravlo Cricket", "mousemove", "--window", "%1", $"{x}", $"{y}");
        Thread.Sleep(300);
        Tool("click", "1");
    }

    private void WaitFor(string news)
    {
        var since = Stopwatch.StartNew();
        while (!Log().Contains(news, StringComparison.Ordinal))
        {
            Assert.True(since.Elapsed < Patience && !game.HasExited, $"\"{news}\" never came. The log says:\n{Log()}");
            Thread.Sleep(100);
        }
    }

    private string Log()
    {
        var file = Directory.EnumerateFiles(data, "log.txt", SearchOption.AllDirectories).FirstOrDefault();
        if (file == null)
            return "";
        using var reader = new StreamReader(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
