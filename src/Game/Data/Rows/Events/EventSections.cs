using System.Text.Json.Nodes;
using Game.Backend;

namespace Game.Data;

/// <summary>Reads the named sections of a league. One that is missing has no rows; a number that is none counts as 0.</summary>
internal sealed class EventSections(GWLeague league)
{
    /// <summary>The rows of a section; what isn't an object is passed over.</summary>
    public IEnumerable<JsonObject> Rows(string section) =>
        league.configs.FirstOrDefault(config => config.config_type == section) is { config_data: { } rows } ? rows.OfType<JsonObject>() : [];

    /// <summary>The last row of a section: each row there stands for the whole record.</summary>
    public JsonObject? Last(string section) => Rows(section).LastOrDefault();

    public static double Number(JsonNode? row, string name)
    {
        try
        {
            return row?[name] is { } value ? value.Number() : 0;
        }
        catch (Exception fault) when (Json.IsWrongShape(fault))
        {
            Log.Warning($"\"{name}\" of an event is no number");
            return 0;
        }
    }

    public static int Int(JsonNode? row, string name) => (int)Math.Clamp(Number(row, name), int.MinValue, int.MaxValue);

    public static T[] List<T>(JsonNode? row, string name, Func<JsonNode, T> read) => row?[name] is JsonArray items ? [.. items.OfType<JsonNode>().Select(read)] : [];

    public static IEnumerable<JsonObject> Objects(JsonNode? row, string name) => row?[name] is JsonArray items ? items.OfType<JsonObject>() : [];
}
