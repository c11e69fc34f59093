using Server.Accounts;

namespace Server.Social;

/// <summary>
/// What one player gets to know of another: by what he signs in, his name and his scores, and nothing else.
/// </summary>
internal static class People
{
    /// <summary>
    /// Whom the words name, by a mode or by the attribute that stands for it. None when there is nobody.
    /// </summary>
    public static string? Find(Call call, string mode, string id) => mode switch
    {
        "guest" or "deviceid" => call.Db.ExecuteScalar<string?>(
            "select id from players where device = @id", new { id }),
        "fb" or "fbid" or "clubaccount" => Players.OfAccount(call, id),
        _ => null,
    };

    public static string Need(Call call, string mode, string id) =>
        Find(call, mode, id) ?? throw Refusal.NotFound("player");

    /// <summary>By the fields "mode" and "id" with something in front.</summary>
    public static string Need(Call call, string prefix) =>
        Need(call, call.Field(prefix + "mode"), call.Field(prefix + "id"));

    public static string Need(Call call, JsonNode? entry) =>
        Need(call, entry.Object("A player")["mode"].Text("The mode"), entry!["id"].Text("The id"));

    /// <summary>His identity is among his attributes.</summary>
    public static JsonObject Describe(Call call, string player)
    {
        var (device, account, name) = call.Db.QuerySingle<(string?, string?, string?)>(
            "select device, account, (select value from attributes "
            + "where player = id and name = 'displayname') from players where id = @player",
            new { player });
        var person = new JsonObject { ["displayname"] = name ?? "", ["profile_scores"] = ScoresOf(call, player) };
        if (device != null)
            person["deviceid"] = device;
        if (account != null)
            person["fbid"] = account;
        return person;
    }

    /// <summary>With the "mode" and the "id" by which he can be addressed.</summary>
    public static JsonObject DescribeWithLogin(Call call, string player)
    {
        var person = Describe(call, player);
        (person["mode"], person["id"]) = person["fbid"] is { } account
            ? ("fb", (string?)account)
            : ("guest", (string?)person["deviceid"]);
        return person;
    }

    private static JsonObject ScoresOf(Call call, string player) =>
        call.Db.Query<(string, double)>(
            "select name, value from scores where player = @player", new { player }).ToObject();
}
