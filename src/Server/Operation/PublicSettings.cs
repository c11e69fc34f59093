namespace Server.Operation;

/// <summary>What anybody may know: the time, and the values by which the game is tuned from afar.</summary>
internal static class PublicSettings
{
    public static readonly Module Module = new("public settings",
        """
        create table server_name (name text not null);
        insert into server_name values (lower(hex(randomblob(16))))
        """)
    {
        Routes =
        [
            Route.Get(Route.Admin + "currentTime", Time, Access.Public),

            // By it a game finds its player again when the host has moved.
            Route.Get(
                Route.Admin + "name", static call => call.Db.ExecuteScalar<string>("select name from server_name"),
                Access.Public) with { IsBare = true },
            Route.Get("/getTimestamp.php", static call => call.Now, Access.Public) with { IsBare = true },

            // Read for each request: the host may change the file while the server runs.
            Route.Get(
                Route.Game + "remote-values", static call => call.ReadContent("server/RemoteValues.json"),
                Access.Public),
        ],
        Describe = static (call, profile) => profile["time"] = Time(call),
    };

    private static JsonObject Time(Call call) => new() { ["timestamp"] = call.Now };
}
