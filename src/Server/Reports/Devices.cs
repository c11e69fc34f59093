/*
 * Keeps one token for each player, written by Register and removed by Unregister.
 */
namespace Server.Reports;

/// <summary>Where a player would be reached while the game is closed. The server keeps it, and sends nothing.</summary>
internal static class Devices
{
    public static readonly Module Module = new("devices",
        "create table push_tokens (player text primary key references players on delete cascade, token text not null)")
    {
        Routes =
        [
            Route.Post(Route.Game + "notification/register", Register),
            Route.Post(Route.V1 + "notifications/push/{mode}/{id}/unregister", Unregister),
        ],
    };

    private const int LongestToken = 512;

    private static JsonNode? Register(Call call)
    {
        // The player is the key, so a new token replaces the old one and only the latest device is
        // known.
        call.Db.Execute(
            "insert into push_tokens values (@Player, @token) on conflict (player) do update set token = @token",
            new { call.Player, token = call.Json["token"].Text("The token", LongestToken) });
        return null;
    }

    /// <summary>
    /// Goes by the caller alone: the mode and id in the route aren't read. Without a token it does
    /// nothing, and the answer is the same.
    /// </summary>
    private static JsonNode? Unregister(Call call)
    {
        call.Db.Execute("delete from push_tokens where player = @Player", new { call.Player });
        return null;
    }
}
