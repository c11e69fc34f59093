using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>Reads the members of a reply. What is missing or of the wrong kind throws, and fails the request as unreadable.</summary>
public static class Json
{
    public static JsonNode Need(this JsonNode? parent, string name) => parent?[name] ?? throw new FormatException($"\"{name}\" is missing.");

    /// <summary>A member that has to be there, though it may be null.</summary>
    public static JsonNode? NeedOrNull(this JsonNode? parent, string name) =>
        parent is JsonObject members && members.TryGetPropertyValue(name, out var value) ? value : throw new FormatException($"\"{name}\" is missing.");

    public static string? NeedTextOrNull(this JsonNode? parent, string name) => parent.NeedOrNull(name)?.Text();

    /// <summary>A string as it is, a boolean as "True" or "False", anything else as it is written.</summary>
    public static string Text(this JsonNode? value) => value?.GetValueKind() switch
    {
        null => "",
        JsonValueKind.String => value.GetValue<string>(),
        JsonValueKind.True => bool.TrueString,
        JsonValueKind.False => bool.FalseString,
        _ => value.ToJsonString(),
    };

    /// <summary>A number, also one that came in quotes.</summary>
    public static double Number(this JsonNode? value) =>
        value is JsonValue plain && plain.TryGetValue(out double number) ? number : double.Parse(value.Text(), CultureInfo.InvariantCulture);

    public static long Whole(this JsonNode? value) => (long)value.Number();

    /// <summary>0 when it is missing.</summary>
    public static int Count(this JsonNode? parent, string name) => (int)(parent?[name]?.Whole() ?? 0);

    /// <summary>A yes or no, also one that came in quotes.</summary>
    public static bool Flag(this JsonNode? value) => bool.Parse(value.Text());

    /// <summary>In UTC; none of null.</summary>
    public static DateTime? Date(this JsonNode? text) =>
        text == null ? null : DateTimeOffset.ParseExact(text.Text(), GWManager.DEFAULT_DATE_FORMAT, CultureInfo.InvariantCulture).UtcDateTime;

    /// <summary>In UTC; the earliest there is when the text is no date.</summary>
    public static DateTime AnyDate(this JsonNode? text) =>
        DateTime.TryParse(text.Text(), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time) ? time : default;

    /// <summary>The members of an object; none of null.</summary>
    public static IEnumerable<KeyValuePair<string, JsonNode?>> Members(this JsonNode? value) => value?.AsObject() ?? [];

    /// <summary>The elements of a list; none of null.</summary>
    public static IEnumerable<JsonNode> Elements(this JsonNode? value) => (value?.AsArray() ?? []).OfType<JsonNode>();

    public static Dictionary<string, string> Texts(this JsonNode? value) => value.Members().ToDictionary(static member => member.Key, static member => member.Value.Text());

    /// <summary>Takes the place of all numbers; when one can't be read, of none.</summary>
    public static void ReplaceWith(this Dictionary<string, double> numbers, JsonNode? told)
    {
        var read = told.Members().Select(static member => (member.Key, member.Value.Number())).ToList();
        numbers.Clear();
        foreach (var (name, number) in read)
            numbers[name] = number;
    }

    public static JsonObject From(IEnumerable<KeyValuePair<string, string>> texts) =>
        new(texts.Select(static pair => KeyValuePair.Create(pair.Key, (JsonNode?)pair.Value)));

    internal static bool IsWrongShape(Exception fault) =>
        fault is JsonException or FormatException or InvalidOperationException or OverflowException or ArgumentException;
}
