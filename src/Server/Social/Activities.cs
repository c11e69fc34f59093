/*
 * Stores activity notes in one table and hands them out as JSON. Keep writes a note and trims the
 * writer's old ones; List reads a page under a condition that the route picks. Routes under a
 * group pass through Open first, so that membership is checked before the table is touched. The
 * scopes text decides whether the general list and the inbox show a note, while a note with a
 * group shows in that group's list alone.
 */
namespace Server.Social;

/// <summary>
/// Short notes of what players did: for all, for friends, or for a group. Only a player's latest are kept.
/// </summary>
internal static class Activities
{
    /// <summary>
    /// A scope counts wherever it stands in the stored text: "friends" brings a note into the inbox
    /// but not into the general list, "all" into both. The outbox doesn't look at scopes.
    /// </summary>
    public static readonly Module Module = new("activities",
        """
        create table activities (
            number bigint primary key, player text not null references players on delete cascade, group_id text references groups on delete cascade,
            kind text not null, scopes text not null, extra text not null, at bigint not null);
        create index activities_of_player on activities (player);
        create index activities_of_group on activities (group_id)
        """)
    {
        Routes =
        [
            Routes.Get(
                "activity",
                static call => List(call, "group_id is null and (scopes like '%all%' or scopes like '%app%')")),
            Routes.Get("activity/{mode}/{id}/inbox", static call => List(
                call,
                "group_id is null and (scopes like '%all%' or scopes like '%friends%') "
                + "and player in (select friend from friends where friends.player = @Player)")),
            Routes.Get(
                "activity/{mode}/{id}/outbox", static call => List(call, "group_id is null and player = @Player")),
            Routes.Post(
                "activity/{mode}/{id}/post",
                static call => Keep(call, null, call.Field("type"), call.JsonField("extra_data"))),
            Routes.Get(
                "groups/{kind}/{group}/activities",
                static call => List(call, "group_id = @group and at >= @since", Open(call))),
            Routes.Post(
                "groups/{kind}/{group}/activities",
                static call => Keep(call, Open(call), call.Field("type"), call.JsonField("extra_data"))),
            Routes.Post(
                "groups/{kind}/{group}/msg/post",
                static call => Keep(call, Open(call), "MESSAGE", call.JsonField("msg"))),
        ],
    };

    /// <summary>
    /// Notes in groups and outside them share this count, since the trimming looks at the player
    /// alone.
    /// </summary>
    private const int MostPerPlayer = 200;
    private const int MostInPage = 100;
    private const int LongestExtra = 2048;

    private static string Open(Call call)
    {
        // NeedMember's result isn't used, so it has to throw to stop a stranger. As an argument of
        // Keep or List, Open runs before either touches the table.
        var group = Groups.Named(call);
        Groups.NeedMember(call, group);
        return group;
    }

    private static JsonNode? Keep(Call call, string? group, string type, JsonNode? extra)
    {
        // With 201 notes of a player the offset of 200 lands on his oldest, and that one goes.
        // With 200 or fewer it finds no row, and coalesce gives 0, which is below every number.
        // Missing extra data is stored as the JSON text "null", because the column takes no null
        // and List parses what it finds.
        call.Db.Execute(
            """
            insert into activities select coalesce(max(number), 0) + 1, @Player, @group, @type, @scopes, @extra, @Now
                from activities;
            delete from activities where player = @Player
                and number <= coalesce((select number from activities where player = @Player
                    order by number desc limit 1 offset @MostPerPlayer), 0)
            """,
            new
            {
                call.Player,
                group,
                type = Input.Name(type),
                scopes = Input.Text(call.Field("scopes"), "The scopes", Input.LongestName),
                extra = Input.Text(
                    extra?.Object("The extra data").ToJsonString() ?? "null", "The extra data", LongestExtra),
                call.Now,
                MostPerPlayer,
            });
        return null;
    }

    // The newest come first. Whoever asks for what came since a time gets the oldest of it, so that he misses nothing
    // when there is more.
    private static JsonObject List(Call call, string condition, string? group = null)
    {
        var since = call.Count("since", 0);
        // The condition becomes part of the SQL, so it must stay fixed text; what a caller sends
        // belongs in the parameters.
        var rows = call.Db.Query<(long Number, string Player, string? Group, string Type, string Extra, long At)>(
            $"select number, player, group_id, kind, extra, at from activities where {condition} "
            + $"order by number {(since > 0 ? "" : "desc")} limit @limit offset @start",
            new { call.Player, group, since, limit = call.Count("limit", MostInPage, MostInPage), start = call.Count("start", 0) });
        return new()
        {
            ["activities"] = rows.ToList().ToList(row => new JsonObject
            {
                ["activity_id"] = row.Number.ToString(System.Globalization.CultureInfo.InvariantCulture),
                ["activity_type"] = row.Type,
                ["source"] = row.Group == null ? "user" : "group",
                ["extra_data"] = JsonNode.Parse(row.Extra),
                ["creator"] = People.Describe(call, row.Player),
                ["creation_time"] = Output.Date(row.At),
            }),
        };
    }
}
