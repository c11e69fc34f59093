using System.Text.RegularExpressions;

namespace Server.Social;

/// <summary>Turns what a player looks for into SQL. Names become known expressions, values become parameters.</summary>
internal static partial class Search
{
    private const int MostConditions = 10;

    /// <param name="queries">Such as "member_count>=2". "~=" looks for a part of a text.</param>
    /// <param name="texts">What may be asked for, and the SQL of each.</param>
    /// <param name="numbers">Likewise.</param>
    public static (string Sql, DynamicParameters Values) Conditions(
        IEnumerable<string> queries, Dictionary<string, string> texts, Dictionary<string, string> numbers)
    {
        var (sql, values) = ("1 = 1", new DynamicParameters());
        foreach (var (query, number) in queries.Select(static (query, number) => (query, number)))
        {
            var match = Query().Match(query);
            var (name, comparison, value) =
                (match.Groups["name"].Value, match.Groups["op"].Value, match.Groups["value"].Value);
            if (number < MostConditions && numbers.TryGetValue(name, out var column) && comparison != "~=")
            {
                sql += $" and {column} {comparison} @v{number}";
                values.Add($"v{number}", Input.Number(value, name));
            }
            else if (number < MostConditions && texts.TryGetValue(name, out column))
            {
                var isPart = comparison == "~=";
                sql += isPart
                    ? $" and lower({column}) like @v{number} escape '!'"
                    : $" and {column} {comparison} @v{number}";
                values.Add($"v{number}", isPart ? Containing(value.ToLowerInvariant()) : value);
            }
            else
                throw Refusal.Malformed("Nobody can search for that.");
        }
        return (sql, values);
    }

    /// <summary>A pattern for "like … escape '!'" that finds the text anywhere.</summary>
    public static string Containing(string text) => $"%{Wildcard().Replace(text, "!$0")}%";

    [GeneratedRegex("^(?<name>[a-z_]+)(?<op>>=|<=|~=|>|<|=)(?<value>.{0,128})$", RegexOptions.Singleline)]
    private static partial Regex Query();

    [GeneratedRegex("[!%_]")]
    private static partial Regex Wildcard();
}
