/*
 * Turns query rows into JSON objects and lists, and Unix seconds into the text of a date.
 */
namespace Server.Core;

/// <summary>Makes the members of a reply out of rows.</summary>
internal static class Output
{
    public static JsonObject ToObject<T>(this IEnumerable<(string Name, T Value)> rows) =>
        new(rows.Select(static row => KeyValuePair.Create(row.Name, (JsonNode?)JsonValue.Create(row.Value))));

    public static JsonArray ToList<T>(this IEnumerable<T> rows, Func<T, JsonNode?> describe) =>
        new([.. rows.Select(describe)]);

    /// <summary>
    /// In UTC whatever the host's zone or culture: 0 gives "1970-01-01 00:00:00 +00:00".
    /// </summary>
    public static string Date(long seconds) =>
        DateTimeOffset.FromUnixTimeSeconds(seconds).ToString(
            "yyyy-MM-dd HH:mm:ss zzz", System.Globalization.CultureInfo.InvariantCulture);
}
