using System.Collections.Concurrent;

namespace Framework.Stores;

/// <summary>
/// Files that are either the old or the new ones, whenever the program or the machine stops: a file is written
/// beside its place, brought to the disk, and only then takes the place.
/// </summary>
public static class SafeFile
{
    private const int MostTries = 6;
    private const int MillisecondsBetweenTries = 20;

    /// <summary>Where damaged files lie now, until somebody has told the player.</summary>
    public static ConcurrentQueue<string> KeptAside { get; } = [];

    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var arriving = path + ".new";
        using (var file = new FileStream(arriving, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        Replace(path, arriving);
    }

    /// <summary>What has been written to it lies in the system's memory until then.</summary>
    public static void BringToDisk(string path)
    {
        try
        {
            using var file = new FileStream(path, FileMode.Open, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
            file.Flush(flushToDisk: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{path} isn't on the disk yet: {fault.Message}");
        }
    }

    /// <summary>Windows refuses while another program has the old file open, such as one that looks for viruses. It is soon done.</summary>
    private static void Replace(string path, string arriving)
    {
        for (var tries = 1; ; tries++)
        {
            try
            {
                File.Move(arriving, path, overwrite: true);
                return;
            }
            catch (Exception fault) when (tries < MostTries && fault is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }

    /// <summary>Takes a file that can't be read out of the way, so that it counts as absent but isn't lost.</summary>
    public static void SetAside(string path, string reason) =>
        Keep(path, $"can't be read and is set aside: {reason}", static (from, to) => File.Move(from, to, overwrite: true));

    /// <summary>Keeps a copy of a file that is damaged only in part, before its good part is written anew.</summary>
    public static void CopyAside(string path) =>
        Keep(path, "is damaged in part; that is left out, and a copy is kept", static (from, to) => File.Copy(from, to, overwrite: true));

    private static void Keep(string path, string news, Action<string, string> keep)
    {
        Log.Warning($"{path} {news}");
        try
        {
            keep(path, path + ".damaged");
            KeptAside.Enqueue(path + ".damaged");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The damaged file can't be kept: {fault.Message}");
        }
    }
}
