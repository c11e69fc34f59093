/*
 * Keeps one row of server-wide switches, which Read hands to its callers and an owner's PUT
 * request changes. Set picks a single SQL statement by the name in the path and runs it with the
 * value from the body; "ban" writes to the players table instead of that row.
 */
using System.Data;

namespace Server.Operation;

/// <summary>
/// What a developer can do to the server of his own game: move its clock, close it for maintenance, ban a player.
/// </summary>
internal static class Switches
{
    public static readonly Module Module = new("switches",
        """
        create table switches (seconds_ahead bigint not null, maintenance integer not null);
        insert into switches values (0, 0)
        """)
    {
        Routes = [Route.Put(Route.Admin + "switch/{name}", Set, Access.Owner)],
    };

    /// <summary>
    /// QuerySingle throws unless there is exactly one row, so the row inserted at creation must
    /// stay the only one.
    /// </summary>
    public static (long SecondsAhead, bool IsInMaintenance) Read(IDbConnection db) =>
        db.QuerySingle<(long, bool)>("select seconds_ahead, maintenance from switches");

    private static JsonNode? Set(Call call)
    {
        // The clock adds up: 3600 and then 60 leave it 3660 seconds ahead, and 0 sets it back to
        // 0.
        var statement = call.Part("name") switch
        {
            "clock" => "update switches set seconds_ahead = case @value when 0 then 0 else seconds_ahead + @value end",
            "maintenance" => "update switches set maintenance = @value",
            "ban" => "update players set banned = @value where id = @player",
            _ => throw Refusal.NotFound("switch"),
        };
        call.Db.Execute(
            statement,
            new { value = call.Json["value"].Whole("The value"), player = call.Json["player"]?.Text("The player") });
        return null;
    }
}
