/*
 * Reads files in tools/teams by a path relative to the working folder; JSON may hold comments, and
 * a missing required value throws.
 */
using System.Text.Json;

namespace Teams;

/// <summary>What the sides are made from.</summary>
internal static class Source
{
    private static readonly JsonSerializerOptions Options = new() { ReadCommentHandling = JsonCommentHandling.Skip, RespectRequiredConstructorParameters = true };

    public static string Text(string file) => File.ReadAllText(Path.Combine("tools/teams", file));

    public static T Read<T>(string file) => JsonSerializer.Deserialize<T>(Text(file), Options)!;
}
