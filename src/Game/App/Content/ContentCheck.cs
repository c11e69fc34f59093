using System.Text;
using System.Text.Json;
using Framework.Texts;

namespace Game.App.Content;

/// <summary>Tells a content file from what a failing server sends in its place.</summary>
internal static class ContentCheck
{
    // The same liberties that the game's own tables take.
    private static readonly JsonDocumentOptions Json = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>What is wrong with the bytes that arrived under a name; nothing when they are what they should be.</summary>
    public static string? Fault(string name, byte[] content) => Path.GetExtension(name) switch
    {
        _ when content.Length == 0 => "it is empty",
        ".json" => FaultOfJson(content),
        ".csv" => Csv.Rows(Encoding.UTF8.GetString(content)).All(static row => row.Length > 1) ? null : "it is no table",
        ".txt" => content[0] == '<' ? "it is a web page" : null,
        _ => IsPicture(content) ? null : "it is no picture",
    };

    private static string? FaultOfJson(byte[] content)
    {
        try
        {
            JsonDocument.Parse(ContentCipher.Decode(Encoding.UTF8.GetString(content)), Json).Dispose();
            return null;
        }
        catch (JsonException fault)
        {
            return fault.Message;
        }
    }

    // The first bytes of PNG, JPEG and WebP files.
    private static bool IsPicture(ReadOnlySpan<byte> content) =>
        content.StartsWith((ReadOnlySpan<byte>)[0x89, 0x50, 0x4E, 0x47])
        || content.StartsWith((ReadOnlySpan<byte>)[0xFF, 0xD8])
        || content.StartsWith("RIFF"u8);
}
