using System.Globalization;

namespace Framework;

/// <summary>Where the game writes what it did and what went wrong: a file, and the console when asked to.</summary>
public static class Log
{
    private static readonly Lock Gate = new();
    private static readonly string[] Levels = [.. Enum.GetNames<LogLevel>().Select(static level => $" {level} ")];
    private static StreamWriter? file;

    /// <summary>Every line as it is written, for the developer console and for tests.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>Silences or shows informational lines on the console; the file always gets them.</summary>
    public static bool ConsoleShowsInformation { get; set; }

    /// <summary>Begins a new file; the one of the run before stays beside it.</summary>
    public static void WriteToFile(string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (File.Exists(path))
                File.Move(path, path + ".before", overwrite: true);
            var stream = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete);
            lock (Gate)
            {
                file?.Dispose();
                file = new StreamWriter(stream) { AutoFlush = true };
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Warning($"This run has no log: {fault.Message}");
        }
    }

    /// <summary>The lines of this run; none when it has no file.</summary>
    public static IEnumerable<string> ReadFile()
    {
        if (file?.BaseStream is not FileStream { Name: var path })
            return [];
        using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));
        return reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }

    public static void Info(string message) => Write(LogLevel.Info, message);

    public static void Warning(string message) => Write(LogLevel.Warning, message);

    public static void Error(string message) => Write(LogLevel.Error, message);

    public static void Error(string message, Exception cause) => Write(LogLevel.Error, $"{message}: {cause}");

    private static void Write(LogLevel level, string message)
    {
        lock (Gate)
        {
            Append(level, message);
            if (level != LogLevel.Info || ConsoleShowsInformation)
                Console.Error.WriteLine(message);
        }
        Written?.Invoke(level, message);
    }

    private static void Append(LogLevel level, string message)
    {
        if (file == null)
            return;
        // Piece by piece, for lines are written during play and must make no garbage.
        Span<char> time = stackalloc char[32];
        DateTime.UtcNow.TryFormat(time, out var length, "yyyy-MM-ddTHH:mm:ss.fffZ", CultureInfo.InvariantCulture);
        try
        {
            file.Write(time[..length]);
            file.Write(Levels[(int)level]);
            file.WriteLine(message);
        }
        catch (IOException fault)
        {
            // A full disk ends the log, not the game.
            file = null;
            Console.Error.WriteLine($"The log ends here: {fault.Message}");
        }
    }
}

public enum LogLevel
{
    Info,
    Warning,
    Error,
}
