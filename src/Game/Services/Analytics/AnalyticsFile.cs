using System.Text.Json;

namespace Game.Services;

/// <summary>Where every analytics event ends: a line of JSON in the data folder, written off the tick.</summary>
public static class AnalyticsFile
{
    public const string Name = "analytics.jsonl";

    /// <summary>A file of this size makes way for a new one; one older file is kept.</summary>
    private const long MostBytes = 1024 * 1024;

    public static void Append(string sink, string name, IEnumerable<(string Key, object Value)> values)
    {
        var path = DataFolder.PathOf(Name);
        var line = new Entry(DateTime.UtcNow, sink, name, values.ToDictionary());
        BackgroundWriter.Write(() => Write(path, line));
    }

    private static void Write(string path, Entry line)
    {
        try
        {
            if (new FileInfo(path) is { Exists: true, Length: >= MostBytes })
                File.Move(path, path + ".before", overwrite: true);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.AppendAllText(path, JsonSerializer.Serialize(line, JsonSerializerOptions.Web) + "\n");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Info($"The event {line.Event} is not kept: {fault.Message}");
        }
    }

    private sealed record Entry(DateTime Time, string Sink, string Event, Dictionary<string, object> Values);
}
