/*
 * Starts the real program in a fresh home folder and waits until its log tells how long the first
 * screen took. The figure is the program's own, read from that line. For a returning player the
 * folder is first filled by a short game played in this process, while a new player finds it
 * empty.
 */
using System.Diagnostics;
using System.Globalization;
using Framework;
using Framework.Stores;
using Game.Data.Stores;
using Game.Launch;
using Game.Tests;
using Server;

namespace Bench;

/// <summary>How long a player waits. It starts the real program, on the screen that there is.</summary>
internal static class StartMeasurements
{
    // The game writes this into its log when the first screen can be used.
    private const string Note = "The first screen stood after ";
    /// <summary>
    /// In seconds, for each start.
    /// </summary>
    private const int LongestWait = 30;

    public static readonly Measurement[] All =
    [
        new("first_screen_after_start", "s", static () =>
        {
            // The first start warms the disk up.
            Start(hasPlayed: true);
            return Start(hasPlayed: true);
        }),
        new("first_crease_of_a_new_player", "s", static () => Start(hasPlayed: false)),
    ];

    private static double Start(bool hasPlayed)
    {
        // A new folder for every start, so nothing that an earlier game saved can change the way
        // this one begins.
        var home = Directory.CreateTempSubdirectory("ravlo-bench-").FullName;
        var data = Directory.CreateDirectory(Path.Combine(home, "ravlo-cricket")).FullName;
        if (hasPlayed)
            LearnToBat(data);
        var program = Path.Combine(AppContext.BaseDirectory, "ravlo");
        var start = new ProcessStartInfo(program, "--screen start") { RedirectStandardError = true };
        // Sends the program's data to the new home. The folder made above must be the one that the
        // program uses below it, or its log would not be found.
        start.Environment["XDG_DATA_HOME"] = home;
        using var game = Process.Start(start)!;
        // The lines are dropped, but they have to be read: once the pipe was full, the program
        // would stand still at its next write.
        game.ErrorDataReceived += static (_, _) => { };
        game.BeginErrorReadLine();
        try
        {
            var log = Path.Combine(data, "log.txt");
            // Looks every 20 milliseconds, which does not blur the result, since the number comes
            // from the log. It is the last word but one: a line ending in "after 1.5 s" gives 1.5.
            for (var began = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(began).TotalSeconds < LongestWait; Thread.Sleep(20))
                if (File.Exists(log) && Array.Find(ReadLines(log), static line => line.Contains(Note, StringComparison.Ordinal)) is { } line)
                    return double.Parse(line.Split(' ')[^2], CultureInfo.InvariantCulture);
            throw new TimeoutException($"No screen came within {LongestWait} seconds.");
        }
        finally
        {
            // The program has to be gone before its folder is deleted, as it may still be writing
            // there. This also runs when no screen came in time.
            game.Kill();
            game.WaitForExit();
            Directory.Delete(home, recursive: true);
        }
    }

    /// <summary>Leaves a player in that folder whose game begins at home.</summary>
    private static void LearnToBat(string data)
    {
        using var server = GameServer.StartInProcess(new(Path.Combine(data, "server.db"), ContentFolder.Root));
        var world = Startup.CreateWorld(seed: 1, server: new(server.CreateClient(), IsAwaited: true));
        DataFolder.Use(data);
        Preferences.Open();
        LastingObjects.Create();
        ReturningPlayer.SkipLessons();
        // Lets one second of the world's time pass between skipping the lessons and ending the
        // game.
        world.Tick(World.TicksPerSecond);
        Startup.End(world);
    }

    private static string[] ReadLines(string path)
    {
        // The game still has the log open for writing, so the reader must allow that when it opens
        // the file.
        using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd().Split('\n', StringSplitOptions.TrimEntries);
    }
}
