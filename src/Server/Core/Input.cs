using System.Text.Json;

namespace Server.Core;

/// <summary>Reads what a request brings. Whatever isn't as it should be is refused.</summary>
internal static class Input
{
    public const int LongestName = 128;

    private const double LargestNumber = 1e15;

    public static JsonObject Object(this JsonNode? value, string what) =>
        value as JsonObject ?? throw Refusal.Malformed($"{what} must be an object.");

    public static JsonArray List(this JsonNode? value, string what) =>
        value as JsonArray ?? throw Refusal.Malformed($"{what} must be a list.");

    public static string Text(this JsonNode? value, string what, int longest = LongestName)
    {
        if (value?.GetValueKind() != JsonValueKind.String)
            throw Refusal.Malformed($"{what} must be a text.");
        try
        {
            return value.GetValue<string>() is var text && text.Length <= longest
                ? text
                : throw Refusal.TooLarge($"{what} is longer than {longest} letters.");
        }
        catch (InvalidOperationException)
        {
            throw Refusal.Malformed($"{what} holds half a letter.");
        }
    }

    public static string Text(string text, string what, int longest) =>
        text.Length <= longest ? text : throw Refusal.TooLarge($"{what} is longer than {longest} letters.");

    /// <summary>A key under which something is kept.</summary>
    public static string Name(string name) =>
        name.Length is > 0 and <= LongestName && !name.Any(char.IsControl)
            ? name
            : throw Refusal.Malformed($"A name has 1 to {LongestName} letters.");

    public static double Number(this JsonNode? value, string what, double largest) =>
        value is JsonValue plain && plain.TryGetValue(out double number) && Math.Abs(number) <= largest
            ? number
            : throw Refusal.Malformed($"{what} must be a number within {largest:0} of zero.");

    public static long Whole(this JsonNode? value, string what) =>
        value.Number(what, int.MaxValue) is var number && double.IsInteger(number)
            ? (long)number
            : throw Refusal.Malformed($"{what} must be a whole number.");

    /// <summary>The field as a number from 0, or the usual one when it is missing.</summary>
    public static int Count(this Call call, string field, int usual, int most = int.MaxValue) =>
        call.Field(field) switch
        {
            "" => usual,
            var text when int.TryParse(
                text, System.Globalization.NumberStyles.None, System.Globalization.CultureInfo.InvariantCulture,
                out var count) => Math.Min(count, most),
            _ => throw Refusal.Malformed($"The {field} is a number from 0."),
        };

    /// <summary>A number that came as text.</summary>
    public static double Number(string text, string what) =>
        double.TryParse(
            text, System.Globalization.NumberStyles.Float, System.Globalization.CultureInfo.InvariantCulture,
            out var number)
            && Math.Abs(number) <= LargestNumber
            ? number
            : throw Refusal.Malformed($"{what} must be a number.");

    /// <summary>The same for what waits for others. What has expired doesn't count, and goes.</summary>
    /// <param name="owner">The column that says who caused it.</param>
    public static void LimitOpen(this Call call, string table, string owner, int most)
    {
        call.Db.Execute(
            $"delete from {table} where {owner} = @Player and expires <= @Now", new { call.Player, call.Now });
        if (call.Db.ExecuteScalar<long>(
                $"select count(*) from {table} where {owner} = @Player", new { call.Player }) > most)
            throw Refusal.TooLarge($"A player has at most {most} open {table}.");
    }

    /// <summary>No player can fill the disk, or keep the server busy with what he has.</summary>
    /// <param name="most">Far more than honest play reaches.</param>
    public static void LimitLetters(this Call call, string table, string column, int most) =>
        call.CheckAtEnd($"letters of {table}", () =>
    {
        if (call.Db.ExecuteScalar<long>(
                $"select coalesce(sum(length({column})), 0) from {table} where player = @Player",
                new { call.Player }) > most)
            throw Refusal.TooLarge($"All {table} of a player have at most {most} letters.");
    });

    /// <summary>No player can fill the disk.</summary>
    /// <param name="table">Has a column "player".</param>
    public static void LimitRows(this Call call, string table, int most) => call.CheckAtEnd(table, () =>
    {
        if (call.Db.ExecuteScalar<long>(
                $"select count(*) from {table} where player = @Player", new { call.Player }) > most)
            throw Refusal.TooLarge($"A player has at most {most} {table}.");
    });
}
