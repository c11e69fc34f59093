using System.Text.Json;

namespace Game.App.Content;

/// <summary>One file that the content server offers. The names of its fields are those in the server's index.</summary>
public sealed class FileData
{
    private const string Merged = "merge";

    private static readonly JsonSerializerOptions Json = new() { IncludeFields = true };

    public string name = "";

    /// <summary>Rises with every change.</summary>
    public float ver;
    public string url = "";
    public string type = "";

    /// <summary>What arrives is added to the file in place of taking its place.</summary>
    public bool IsAddition => type == Merged;

    /// <summary>A bare file name: nothing that the server says may lead out of the folder for downloads.</summary>
    public static bool IsPlainName(string name) =>
        name == Path.GetFileName(name) && name.Trim('.').Length > 0 && !name.Contains('\\');

    /// <summary>The entries of an index; nothing when the text is none.</summary>
    public static List<FileData> ReadIndex(string text)
    {
        try
        {
            var entries = text.Length == 0 ? [] : JsonSerializer.Deserialize<Index>(text, Json)?.Items ?? [];
            return entries.FindAll(static entry => entry is { name: not null, url: not null });
        }
        catch (JsonException fault)
        {
            Log.Warning($"The list of content files can't be read: {fault.Message}");
            return [];
        }
    }

    public static string WriteIndex(List<FileData> entries) => JsonSerializer.Serialize(new Index { Items = entries }, Json);

    private sealed class Index
    {
        public List<FileData> Items = [];
    }
}
