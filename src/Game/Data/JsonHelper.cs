using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Data;

/// <summary>Tables and records as JSON: keys are field names, an array travels as {"Items": [...]}.</summary>
public static partial class JsonHelper
{
    private static readonly JsonSerializerOptions Writing = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    // Tables are written by people: they may name the values of an enumeration, and leave comments.
    private static readonly JsonSerializerOptions Reading = new(Writing)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepDefaultsForNull } },
    };

    /// <summary>The rows under "Items", none when the text has no such key. A text that isn't JSON throws.</summary>
    public static T[]? FromJson<T>(string json) => JsonSerializer.Deserialize<Wrapper<T>>(json, Reading)?.Items;

    public static string ToJson<T>(T[] array) => JsonSerializer.Serialize(new Wrapper<T> { Items = array }, Writing);

    /// <summary>One bare record, without the "Items" around it.</summary>
    public static T? RecordFromJson<T>(string json) => JsonSerializer.Deserialize<T>(json, Reading);

    /// <summary>A list, whose rows stand under "Items", or one bare record.</summary>
    public static object FromJson(string json, Type type)
    {
        using var text = JsonDocument.Parse(json);
        var value = text.RootElement;
        if (typeof(IList).IsAssignableFrom(type) && !value.TryGetProperty("Items", out value))
            throw new JsonException("It has no \"Items\".");
        return value.Deserialize(type, Reading) ?? throw new JsonException("It holds nothing.");
    }

    public static string RecordToJson<T>(T record) => JsonSerializer.Serialize(record, Writing);

    // "null" says as little as a missing key: the record keeps the text or list that it was made with.
    private static void KeepDefaultsForNull(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            if (!member.PropertyType.IsValueType && member.Set is { } set)
                member.Set = (record, value) =>
                {
                    if (value != null)
                        set(record, value);
                };
    }

    public sealed class Wrapper<T>
    {
        public T[]? Items;
    }
}
