using System.Text.Json;

namespace Game.Data;

/// <summary>Cuts objects out of larger texts, such as the replies of services, by the key they stand under.</summary>
public static partial class JsonHelper
{
    /// <summary>The first object under a key of that name, at any depth; nothing when there is none.</summary>
    public static string? GetJsonObject(string jsonString, string handle) => GetJsonObjects(jsonString, handle)?[0];

    /// <summary>All objects under keys of that name, in order of appearance.</summary>
    public static string[]? GetJsonObjects(string jsonString, string handle) =>
        TextsOf(Under(jsonString, handle).Where(value => value.ValueKind == JsonValueKind.Object));

    /// <summary>The objects of the first list of objects under a key of that name.</summary>
    public static string[]? GetJsonObjectArray(string jsonString, string handle) =>
        TextsOf(Under(jsonString, handle)
            .Where(value => value.ValueKind == JsonValueKind.Array)
            .Select(list => list.EnumerateArray().Where(item => item.ValueKind == JsonValueKind.Object))
            .FirstOrDefault(objects => objects.Any()) ?? []);

    private static string[]? TextsOf(IEnumerable<JsonElement> values) =>
        values.Select(value => value.GetRawText()).ToArray() is { Length: > 0 } texts ? texts : null;

    private static IEnumerable<JsonElement> Under(string json, string handle)
    {
        try
        {
            return Under(JsonDocument.Parse(json).RootElement, handle);
        }
        catch (JsonException)
        {
            return [];
        }
    }

    private static IEnumerable<JsonElement> Under(JsonElement element, string handle)
    {
        if (element.ValueKind == JsonValueKind.Array)
            return element.EnumerateArray().SelectMany(item => Under(item, handle));
        if (element.ValueKind != JsonValueKind.Object)
            return [];
        return element.EnumerateObject().SelectMany(member =>
            member.Name == handle ? Under(member.Value, handle).Prepend(member.Value) : Under(member.Value, handle));
    }
}
