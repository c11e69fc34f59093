/*
 * Starts the test program as a child that writes numbered turns, kills it at varying moments and
 * checks the files. The child is told apart by an environment variable, which the module
 * initializer reads before any test can run. It prints a turn only after flushing it, so the
 * parent knows what must have survived. The next child carries on from the stored number.
 */
using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using Framework.Stores;

namespace Framework.Tests.Stores;

/// <summary>
/// Kills a program that writes without pause, again and again, and looks at what it left: every record is the one
/// last confirmed or the one being written, whole.
/// </summary>
public class KilledWriterTests
{
    private const string FolderVariable = "RAVLO_TEST_WRITES_TO";
    private const int Folders = 4;
    private const int KillsInEachFolder = 8;

    // A writer that nobody kills ends by itself.
    private const int MostWrites = 2000;

    [Fact]
    public void A_killed_program_leaves_the_old_or_the_new_value_of_every_record() =>
        Parallel.For(0, Folders, static folder =>
        {
            using var place = new TemporaryFolder();
            // The folder's number is the seed, so the planned kill points repeat from run to run,
            // though the moment within a write still varies.
            var random = new Random(folder);
            var stored = 0;
            for (var kill = 0; kill < KillsInEachFolder; kill++)
            {
                var confirmed = RunAndKill(place.Path, afterWrites: random.Next(1, 20), random.Next(0, 4000));
                // A child begins at stored + 1, so even its first confirmed turn exceeds what the
                // last one left.
                Assert.True(confirmed > stored, "the writer did nothing");
                stored = Check(place.Path);
                Assert.InRange(stored, confirmed, int.MaxValue);
            }
        });

    // The tests' own program is the writer, when it is started with a folder to write to.
    [ModuleInitializer]
    internal static void WriteUntilKilled()
    {
        if (Environment.GetEnvironmentVariable(FolderVariable) is not { Length: > 0 } folder)
            return;
        var preferences = new PreferenceStore(Path.Combine(folder, "preferences"));
        var first = preferences.Get("first", 0) + 1;
        for (var turn = first; turn < first + MostWrites; turn++)
        {
            // The record is written before the preferences, so after a kill it may be one turn
            // ahead but never behind. Sizes change with the turn: 21 gives 20517 % 20000 = 517
            // copies.
            RecordFile.Write(Path.Combine(folder, "record"), new Turn { Number = turn, Copies = [.. Enumerable.Repeat(turn, turn * 977 % 20_000)] });
            preferences.Set("first", turn);
            preferences.Set("text", new string((char)('a' + turn % 26), turn * 331 % 9_000));
            preferences.Set("last", turn);
            preferences.Flush();
            // Has to follow the flush, or a turn could be confirmed that was not yet stored.
            Console.WriteLine(turn.ToString(CultureInfo.InvariantCulture));
        }
        // Without this exit the child would go on to run the tests itself.
        Environment.Exit(0);
    }

    private static int RunAndKill(string folder, int afterWrites, int thenMicroseconds)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        start.Environment[FolderVariable] = folder;
        using var writer = Process.Start(start)!;
        var confirmed = "";
        for (var write = 0; write < afterWrites; write++)
            confirmed = writer.StandardOutput.ReadLine()!;
        var began = Stopwatch.GetTimestamp();
        // Spins because a sleep is too coarse for waits of less than 4 milliseconds.
        while (Stopwatch.GetElapsedTime(began).TotalMicroseconds < thenMicroseconds)
            Thread.SpinWait(20);
        writer.Kill();
        writer.WaitForExit();
        // Lines printed between the last read and the kill count as confirmed too. The piece after
        // the last line break is dropped: it is empty or a line cut short. With no full line left,
        // the last one read stands.
        var rest = writer.StandardOutput.ReadToEnd().Split('\n')[..^1];
        return int.Parse(rest.LastOrDefault(confirmed), CultureInfo.InvariantCulture);
    }

    private static int Check(string folder)
    {
        var record = RecordFile.Read<Turn>(Path.Combine(folder, "record"));
        Assert.NotNull(record);
        Assert.Equal(record.Number * 977 % 20_000, record.Copies.Length);
        Assert.All(record.Copies, copy => Assert.Equal(record.Number, copy));

        var preferences = new PreferenceStore(Path.Combine(folder, "preferences"));
        var turn = preferences.Get("first", 0);
        // The keys first and last enclose the text within one flush, so equal numbers and a
        // fitting text show that the flush was stored whole or not at all.
        Assert.Equal(turn, preferences.Get("last", 0));
        Assert.Equal(new string((char)('a' + turn % 26), turn * 331 % 9_000), preferences.Get("text", ""));
        Assert.InRange(record.Number, turn, turn + 1);
        // A file set aside would mean that the kill had left something unreadable.
        Assert.Empty(Directory.GetFiles(folder, "*.damaged"));
        return turn;
    }

    [StoredRecord]
    private sealed class Turn
    {
        public int Number;
        public int[] Copies = [];
    }
}
