/*
 * Saves texts for each player under keys, with the time of the last change, and lists them with or
 * without their data. A POST runs Store, which skips outdated entries, writes or deletes the rest
 * and then applies the limits; TellOfWritten answers for the keys that were sent from what the
 * table now holds. Read and Describe serve the list, that reply and the profile alike.
 */
namespace Server.Profiles;

/// <summary>Texts that the game keeps here under keys. The server doesn't look into them.</summary>
internal static class StoredState
{
    /// <summary>
    /// The last statement removes rows with an empty text. Store makes none, as it deletes the row
    /// instead.
    /// </summary>
    public static readonly Module Module = new("stored state",
        """
        create table states (
            player text not null references players on delete cascade, name text not null, data text not null,
            modified bigint not null, primary key (player, name))
        """,
        "delete from states where data = ''")
    {
        Routes =
        [
            Route.Get(Route.Game + "storage/user-state/list/latest", List),
            Route.Get(Route.V1 + "storage/{mode}/{id}/{version}/keys", ListKeys),
        ],
        Writes =
        [
            new(Kind, "POST", Route.Game + "storage/user-state/set-many", Store, TellOfWritten),
        ],
        Describe = static (call, profile) => profile["storage"] = Read(call).ToList(Describe),
    };

    private const string Latest = "latest";
    private const string Kind = "state";
    private const int MostKeys = 1000;
    private const int LongestText = 256 * 1024;
    /// <summary>
    /// Four texts of the greatest length reach it: 4 * 262144 = 1048576.
    /// </summary>
    private const int LongestOfAll = 1024 * 1024;

    /// <param name="wanted">Without any, all.</param>
    private static IEnumerable<(string Key, string Data, long Modified)> Read(Call call, string[]? wanted = null)
    {
        // Null drops the condition and gives all rows, but an empty array keeps it and matches
        // none. The condition is one of two fixed texts; the keys themselves go in as parameters.
        var condition = wanted == null ? "" : "and name in @wanted";
        return call.Db.Query<(string, string, long)>(
            $"select name, data, modified from states where player = @Player {condition} order by name",
            new { call.Player, wanted });
    }

    private static JsonArray List(Call call)
    {
        // Without the field "keys" the array stays null and everything is listed; an empty list of
        // keys lists nothing.
        var wanted = call.JsonField("keys")?.List("The keys").Select(static key => key.Text("A key")).ToArray();
        return Read(call, wanted).ToList(Describe);
    }

    private static JsonObject ListKeys(Call call)
    {
        // The rows are chosen by the caller alone: mode, id and version in the path aren't looked
        // at here.
        var keys = call.Db.Query<string>(
            "select name from states where player = @Player order by name", new { call.Player });
        return new() { ["version"] = Latest, ["keys"] = keys.ToList(static key => key) };
    }

    /// <summary>What has been forgotten is told as an empty text.</summary>
    private static JsonNode TellOfWritten(Call call, string target, JsonObject written)
    {
        string[] keys = [.. written.Select(static state => state.Key)];
        // Made a list because it is gone through twice. If "a" and "b" were sent and only "a" has
        // a row, the answer is that row and then "b" with an empty text and the present time. An
        // entry that Store skipped is told with the stored text, not the one that was sent.
        var kept = Read(call, keys).ToList();
        return kept.Concat(keys.Except(kept.Select(static state => state.Key)).Select(key => (key, "", call.Now))).ToList(Describe);
    }

    /// <summary>
    /// An entry is outdated only if it brings "since", a row exists whose date sorts after that,
    /// and NewestWords.IsAnothers holds for the key. This is tested before Note, so an outdated
    /// entry is never noted. The filter runs lazily, each entry being tested just before it is
    /// written.
    /// </summary>
    private static void Store(Call call, string target, JsonObject states)
    {
        // The game forgets a text by emptying it.
        foreach (var (key, state) in states.Where(
            state => !IsOutdated(call, state.Key, state.Value) && Writes.NewestWords.Note(call, Kind, state.Key)))
        {
            var (name, data) = (Input.Name(key), state.Object("A state")["data"].Text("Its data", LongestText));
            call.Db.Execute(
                data == "" ? "delete from states where player = @Player and name = @name"
                : "insert into states values (@Player, @name, @data, @Now) "
                    + "on conflict (player, name) do update set data = @data, modified = @Now",
                new { call.Player, name, data, call.Now });
        }
        // Applied to the outcome of the whole request, so one that empties a key and fills another
        // isn't judged halfway.
        call.LimitRows("states", MostKeys);
        call.LimitLetters("states", "data", LongestOfAll);
    }

    // A game that was left open would put its old record in the place of what another machine has made of it since.
    private static bool IsOutdated(Call call, string key, JsonNode? state) =>
        state.Object("A state")["since"]?.Text("The time") is { } since
        && Read(call, [key]).FirstOrDefault() is { Key: not null, Modified: var modified }
        && string.CompareOrdinal(Output.Date(modified), since) > 0
        && Writes.NewestWords.IsAnothers(call, Kind, key);

    private static JsonObject Describe((string Key, string Data, long Modified) entry) => new()
    {
        ["key"] = entry.Key,
        ["value"] = new JsonObject { ["data"] = entry.Data },
        ["last_modified"] = Output.Date(entry.Modified),
        ["version"] = Latest,
    };
}
