using System.Text.Json;

namespace Game.Data;

/// <summary>Tables and records as JSON: keys are field names, an array travels as {"Items": [...]}.</summary>
public static class JsonHelper
{
    private static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    /// <summary>The rows under "Items", none when the text has no such key. A text that isn't JSON throws.</summary>
    public static T[]? FromJson<T>(string json) => JsonSerializer.Deserialize<Wrapper<T>>(json, Options)?.Items;

    public static string ToJson<T>(T[] array) => JsonSerializer.Serialize(new Wrapper<T> { Items = array }, Options);

    /// <summary>One bare record, without the "Items" around it.</summary>
    public static T? RecordFromJson<T>(string json) => JsonSerializer.Deserialize<T>(json, Options);

    public static string RecordToJson<T>(T record) => JsonSerializer.Serialize(record, Options);

    public sealed class Wrapper<T>
    {
        public T[]? Items;
    }
}
