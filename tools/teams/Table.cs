using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Teams;

/// <summary>The game's tables, laid out as a person would write them.</summary>
internal static class Table
{
    private static readonly JsonSerializerOptions Plain = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static JsonArray Numbers(IEnumerable<int> numbers) => [.. numbers.Select(static number => (JsonNode)number)];

    public static IEnumerable<JsonObject> Read(string path) =>
        JsonNode.Parse(File.ReadAllText(path), documentOptions: new() { CommentHandling = JsonCommentHandling.Skip })!["Items"]!.AsArray().Cast<JsonObject>();

    /// <param name="lineStarts">The keys that begin a line; without any, a row is one line.</param>
    public static void Write(string path, IEnumerable<JsonObject> rows, params string[] lineStarts)
    {
        var texts = rows.Select(row =>
        {
            var pairs = row.Select(pair => $"{(lineStarts.Contains(pair.Key) ? "\n      " : " ")}\"{pair.Key}\": {Text(pair.Value!)}");
            return $"    {{{string.Join(',', pairs)}{(lineStarts.Length > 0 ? "\n    " : " ")}}}";
        });
        File.WriteAllText(path, $"{{\n  \"Items\": [\n{string.Join(",\n", texts)}\n  ]\n}}\n");
    }

    /// <summary>Puts the rows in the place of those with the same id, and leaves the others.</summary>
    public static void Merge(string path, string id, IEnumerable<JsonObject> rows, params string[] lineStarts)
    {
        var made = rows.ToList();
        Write(path, Read(path).Where(old => !made.Exists(row => Text(row[id]!) == Text(old[id]!))).Concat(made), lineStarts);
    }

    private static string Text(JsonNode value) =>
        value is JsonArray list ? $"[{string.Join(", ", list.Select(static item => Text(item!)))}]" : value.ToJsonString(Plain);
}
