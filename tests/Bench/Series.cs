using System.Diagnostics;
using System.Text.Json;

namespace Bench;

/// <summary>Games that differ by their seed alone. A process holds one world at a time, so each core gets a process and a share of them.</summary>
internal abstract class Series(string name, int games)
{
    /// <summary>Starts this program for one share of a series.</summary>
    public const string Share = "--share";

    /// <summary>BENCH_PERCENT=10 ./bench season plays a tenth of the games, for a first look while tuning.</summary>
    private static readonly int Percent = int.TryParse(Environment.GetEnvironmentVariable("BENCH_PERCENT"), out var percent) ? percent : 100;

    public string Name => name;

    public int Games => Math.Max(1, games * Percent / 100);

    /// <summary>Runs in the process that was started for it, and prints a line a game.</summary>
    public void PlayShare(int first, int every)
    {
        for (var seed = first; seed <= Games; seed += every)
            Console.WriteLine(PlayOne((ulong)seed));
    }

    protected abstract string PlayOne(ulong seed);

    protected IEnumerable<string> PlayAll()
    {
        var cores = Math.Min(Environment.ProcessorCount, Games);
        return Task.WhenAll(Enumerable.Range(1, cores).Select(first => Start(first, cores))).Result.SelectMany(static lines => lines);
    }

    private async Task<string[]> Start(int first, int every)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [Share, name, $"{first}", $"{every}"]) { RedirectStandardOutput = true })!;
        var lines = await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();
        return process.ExitCode == 0
            ? lines.Split('\n', StringSplitOptions.RemoveEmptyEntries)
            : throw new InvalidOperationException($"A game of the series {name} went wrong.");
    }
}

/// <param name="play">Plays the game of a seed and tells what came of it.</param>
internal sealed class Series<T>(string name, int games, Func<ulong, T> play) : Series(name, games)
{
    public T[] Results => field ??= [.. PlayAll().Select(static line => JsonSerializer.Deserialize<T>(line)!)];

    protected override string PlayOne(ulong seed) => JsonSerializer.Serialize(play(seed));
}
