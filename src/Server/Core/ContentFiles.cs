using System.Collections.Concurrent;
using System.Text.Json;

namespace Server.Core;

/// <summary>
/// The files by which the host runs his server. He may change them meanwhile: each is parsed when it is new, and not at
/// every call.
/// </summary>
internal sealed class ContentFiles(string folder, Action<string> missFile)
{
    private static readonly JsonDocumentOptions WrittenByHand =
        new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly ConcurrentDictionary<string, (DateTime Written, object Content)> parsed = [];

    /// <summary>A node of his own for each who asks, over what was parsed for all.</summary>
    public JsonNode Read(string file)
    {
        var content = Parsed(file, static text => JsonElement.Parse(text, WrittenByHand));
        return content.ValueKind == JsonValueKind.Array ? JsonArray.Create(content)! : JsonObject.Create(content)!;
    }

    /// <summary>Those that aren't empty.</summary>
    public string[] ReadLines(string file) =>
        Parsed(
            file,
            static text => text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries));

    private T Parsed<T>(string file, Func<string, T> parse)
        where T : notnull
    {
        var path = Path.Combine(folder, file);
        var written = File.GetLastWriteTimeUtc(path);
        if (!parsed.TryGetValue(file, out var known) || known.Written != written)
            parsed[file] = known = (written, Parse(file, path, parse));
        return (T)known.Content;
    }

    private object Parse<T>(string file, string path, Func<string, T> parse)
        where T : notnull
    {
        try
        {
            return parse(File.ReadAllText(path));
        }
        catch (Exception fault) when (fault is JsonException or IOException)
        {
            missFile(file);
            throw new InvalidDataException($"{file} can't be used: {fault.Message}", fault);
        }
    }
}
