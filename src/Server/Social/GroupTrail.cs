/*
 * Keeps a short history for each group and shows it to the group's members. Code that changes
 * members or roles calls Note, which records the caller as the actor, beside the player concerned,
 * and trims the group's history in the same call. List reads the events back, newest first, across
 * the groups of one kind that the caller is in.
 */
namespace Server.Social;

/// <summary>What happened in a clan, for its members.</summary>
internal static class GroupTrail
{
    public static readonly Module Module = new("group trail",
        """
        create table group_events (
            group_id text not null references groups on delete cascade, number bigint not null, actor text not null references players on delete cascade,
            about text not null references players on delete cascade, event text not null, at bigint not null, primary key (group_id, number))
        """)
    {
        Routes = [Routes.Post("groups/{kind}/user/{mode}/{id}/history", List)],
    };

    private const int MostPerGroup = 100;

    /// <summary>
    /// Numbers run per group from 1, since the max over no rows is null. Rows at or below the
    /// highest number less 100 then go: adding 101 drops 1 and keeps 2 to 101. The group must still
    /// exist, so note an event before deleting its group.
    /// </summary>
    public static void Note(Call call, string group, string news, string about) => call.Db.Execute(
        """
        insert into group_events select @group, coalesce(max(number), 0) + 1, @Player, @about, @news, @Now
            from group_events where group_id = @group;
        delete from group_events where group_id = @group
            and number <= (select max(number) from group_events where group_id = @group) - @MostPerGroup
        """,
        new { group, call.Player, about, news, call.Now, MostPerGroup });

    private static JsonObject List(Call call)
    {
        // The join leaves out groups the caller is not in, so asking for one of those gives an
        // empty list, not a refusal. An empty clan_id or evt lifts that filter. Events of the same
        // time are ordered by number.
        var rows = call.Db.Query<(string Group, string Actor, string About, string Event, long At)>(
            """
            select group_events.group_id, actor, about, event, at from group_events
            join group_members on group_members.group_id = group_events.group_id and player = @Player and kind = @kind
            where (@group = '' or group_events.group_id = @group) and (@wanted = '' or event = @wanted)
            order by at desc, group_events.number desc limit @limit offset @start
            """,
            new
            {
                call.Player,
                kind = call.Part("kind"),
                group = call.Field("clan_id"),
                wanted = call.Field("evt"),
                limit = call.Count("limit", 10, MostPerGroup),
                start = call.Count("start", 0),
            });
        return new()
        {
            ["events"] = rows.ToList().ToList(row => new JsonObject
            {
                ["group_type"] = call.Part("kind"),
                ["group_id"] = row.Group,
                ["evt"] = row.Event,
                ["evt_time"] = Output.Date(row.At),
                ["evt_data"] = new JsonObject { ["user"] = People.Describe(call, row.About) },
                ["user"] = People.Describe(call, row.Actor),
            }),
        };
    }
}
