using System.Globalization;
using System.Text.Json.Nodes;
using Game.Backend.Groups;

namespace Game.Backend;

/// <summary>What the requests of the further modules are made of.</summary>
internal static class ModuleRequest
{
    /// <summary>What a search may compare with; without one it looks for the same.</summary>
    private static readonly string[] OP_TABLE = [">", "<", ">=", "<=", "=", "~="];

    /// <param name="parts">A user fills two placeholders, with his mode and his id; a group fills one.</param>
    public static BaseRequest Ask(this Endpoint row, string? tag, params object[] parts) => new(row, tag, [.. parts.SelectMany(TextsOf)]);

    /// <summary>As "mode" and "id", with the prefix in front of each.</summary>
    public static BaseRequest AddUser(this BaseRequest request, GWUser user, string prefix = "") =>
        request.AddField(prefix + "mode", user.mode).AddField(prefix + "id", user.id);

    /// <summary>One field each. A name that has the prefix already isn't given another.</summary>
    public static BaseRequest AddEach(this BaseRequest request, string prefix, IEnumerable<KeyValuePair<string, string>>? entries)
    {
        foreach (var (name, value) in entries ?? [])
            request.AddField(name.StartsWith(prefix, StringComparison.Ordinal) ? name : prefix + name, value);
        return request;
    }

    /// <summary>Null is left out.</summary>
    public static BaseRequest AddIfGiven(this BaseRequest request, string name, object? value) => value switch
    {
        null => request,
        JsonNode json => request.AddField(name, json.ToJsonString()),
        _ => request.AddField(name, value),
    };

    /// <summary>An empty text is left out.</summary>
    public static BaseRequest AddIfFilled(this BaseRequest request, string name, string? value) =>
        string.IsNullOrEmpty(value) ? request : request.AddField(name, value);

    /// <summary>"1", or nothing.</summary>
    public static BaseRequest AddIfSet(this BaseRequest request, string name, bool isSet) => isSet ? request.AddField(name, 1) : request;

    /// <summary>What is looked for, by name: "level" and ">=10", or "country" and "IN".</summary>
    public static BaseRequest AddQueries(this BaseRequest request, IReadOnlyDictionary<string, string> queries)
    {
        foreach (var (name, value) in queries)
            request.AddField("query", OP_TABLE.Any(value.StartsWith) ? name + value : $"{name}={value}");
        return request;
    }

    /// <summary>Of an item; a map that isn't given stays as it is.</summary>
    public static BaseRequest AddItemState(
        this BaseRequest request, IReadOnlyDictionary<string, string>? attributes, IReadOnlyDictionary<string, long>? resources, IReadOnlyDictionary<string, string>? locations) =>
        request.AddIfGiven("attribs", attributes == null ? null : Json.From(attributes))
            .AddIfGiven("resources", resources == null ? null : new JsonObject(resources.Select(static resource => KeyValuePair.Create(resource.Key, (JsonNode?)resource.Value))))
            .AddIfGiven("location", locations == null ? null : Json.From(locations));

    public static BaseRequest AddPage(this BaseRequest request, long start, long limit) => request.AddField("start", start).AddField("limit", limit);

    /// <summary>At most 15 digits, and never an exponent below that.</summary>
    public static string Digits(double number) => number.ToString("G15", CultureInfo.InvariantCulture);

    /// <summary>The players as a list of their modes and ids.</summary>
    public static JsonArray LoginsOf(IEnumerable<GWUser> users) =>
        new([.. users.Select(static user => new JsonObject { ["mode"] = user.mode, ["id"] = user.id })]);

    public static JsonArray ListOf(IEnumerable<IReadOnlyDictionary<string, string>> entries) => new([.. entries.Select(Json.From)]);

    /// <summary>Values of a text, a number, a flag, a list or a map.</summary>
    public static JsonObject ObjectOf(IEnumerable<KeyValuePair<string, object?>> members) =>
        new(members.Select(static member => KeyValuePair.Create(member.Key, System.Text.Json.JsonSerializer.SerializeToNode(member.Value))));

    /// <summary>For what a caller has to bring.</summary>
    public static void Need(string? text, string complaint)
    {
        if (string.IsNullOrEmpty(text))
            throw new ArgumentException(complaint);
    }

    /// <param name="who">As the complaint calls him.</param>
    public static void NeedLogin(GWUser? user, string who)
    {
        Need(user?.mode, $"{who} mode cannot be empty");
        Need(user?.id, $"{who} id cannot be empty");
    }

    private static IEnumerable<string> TextsOf(object part) => part switch
    {
        GWUser user => [user.mode, user.id],
        GWUserGroup group => [group.IdToString()],
        _ => [(string)part],
    };
}
