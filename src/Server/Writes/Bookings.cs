/*
 * Applies numbered writes from the game and remembers, for each player and writer, the highest
 * number booked. RouteOf serves a single write and BookSeveral a batch; both end in Book, which
 * applies the writes only if their number is new, and then lets Tell build the replies in either
 * case. A repeated request thus changes nothing but still gets its answer.
 */
using System.Globalization;

namespace Server.Writes;

/// <summary>
/// Books each number once. A writer is one start of the game by one player; he counts his writes and sends one at a time, so
/// the highest number that was booked tells all.
/// </summary>
internal static class Bookings
{
    public static readonly Module Module = new("bookings",
        "create table writers (player text not null references players on delete cascade, writer text not null, booked bigint not null, primary key (player, writer))",
        "alter table writers add column last bigint not null default 0")
    {
        Routes = [Route.Put(Route.Game + "writes", BookSeveral)],
        Describe = static (call, profile) => profile["writes"] = new JsonObject { ["booked"] = LastBooked(call) },
    };

    private const string Number = "write-number";
    private const int MostWritesTogether = 1000;
    private const int MostChangesTogether = 2000;
    /// <summary>
    /// Only the writers with the latest bookings are kept for a player; one whose row is deleted
    /// reads as 0 booked.
    /// </summary>
    private const int MostWriters = 1000;

    /// <summary>
    /// A kind with an Unnumbered handler may come without the number header; any other write must
    /// have one. Book gets a single write here, so its reply is at index 0.
    /// </summary>
    public static Route RouteOf(WriteKind kind) => Route.InOneTransaction(kind.Method, kind.Path, call =>
        kind.Unnumbered != null && call.Header(Number).Length == 0
            ? kind.Unnumbered(call)
            : Book(call, [new(kind, call.Part("target"), call.Json)])[0]);

    /// <summary>
    /// The whole batch goes under the one number in the header, so it is booked or skipped as a
    /// unit.
    /// </summary>
    private static JsonObject BookSeveral(Call call)
    {
        var writes = call.Json["writes"].List("The writes");
        if (writes.Count > MostWritesTogether)
            throw Refusal.TooLarge($"At most {MostWritesTogether} writes come together.");
        return new()
        {
            ["replies"] = new JsonArray(Book(call, [.. writes.Select(write => Read(call, write.Object("A write")))])),
        };
    }

    private static Write Read(Call call, JsonObject write)
    {
        var name = write["kind"].Text("The kind");
        // Kinds are gathered from all modules, and the first with this name wins.
        var kind = Modules.All.SelectMany(static module => module.Writes).FirstOrDefault(kind => kind.Name == name);
        return new(
            kind ?? throw Refusal.NotFound("kind of write"), write["target"].Text("The target"),
            write["body"].Object("The body"));
    }

    private static JsonNode?[] Book(Call call, Write[] writes)
    {
        var writer = Input.Name(call.Header("writer"));
        // NumberStyles.None admits digits only: a sign, a blank or a separator is refused, as is a
        // number too large for a long.
        if (!long.TryParse(call.Header(Number), NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            || number < 1)
            throw Refusal.Malformed("A write has a number, counted from 1.");
        if (writes.SelectMany(static write => write.Body).Sum(CountOf) > MostChangesTogether)
            throw Refusal.TooLarge($"At most {MostChangesTogether} changes come together.");
        // Numbers must rise but may leave gaps: after 3, a 5 is booked, and a 4 that comes later
        // is not.
        if (LastBooked(call) is var booked && number > booked)
        {
            foreach (var write in writes)
                write.Kind.Apply(call, write.Target, write.Body);
            // Recorded only after every write was applied, so an exception in one of them keeps
            // the number from being booked.
            call.Db.Execute(
                "insert into writers values (@Player, @writer, @number, @Now) "
                + "on conflict (player, writer) do update set booked = @number, last = @Now",
                new { call.Player, writer, number, call.Now });
            // Numbers start at 1, so 0 means that this writer had no row. Only then has the count
            // of writers grown.
            if (booked == 0)
                ForgetOldWriters(call);
        }
        return Tell(call, writes);
    }

    // The last write of a kind tells for all of them: a thousand writes don't read the same rows a thousand times.
    private static JsonNode?[] Tell(Call call, Write[] writes)
    {
        // Places that aren't the last of their group stay null: if writes 0 and 2 are alike and 1
        // differs, the replies are null, one for 1 and one for 2.
        var replies = new JsonNode?[writes.Length];
        foreach (var alike in writes.Index().GroupBy(
                static write => (write.Item.Kind, write.Item.Kind.TellsOfTarget ? write.Item.Target : "")))
        {
            var (last, write) = alike.Last();
            // A JsonObject can't hold a key twice, so each key of the group's bodies is taken
            // once, and copied because it still belongs to its own body.
            var bodies = alike.SelectMany(static each => each.Item.Body).DistinctBy(static member => member.Key).Select(
                static member => KeyValuePair.Create(member.Key, member.Value?.DeepClone()));
            replies[last] = write.Kind.Reply(call, write.Target, alike.Count() == 1 ? write.Body : new(bodies));
        }
        return replies;
    }

    // Whoever hasn't written for a thousand starts has nothing under way.
    private static void ForgetOldWriters(Call call) => call.Db.Execute(
        """
        delete from writers where player = @Player and writer in (
            select writer from writers where player = @Player order by last desc limit @All offset @MostWriters)
        """,
        new { call.Player, All = int.MaxValue, MostWriters });

    /// <summary>
    /// An object with three members counts as 3; an empty object, an array or a plain value counts
    /// as 1. So nesting changes doesn't get them past the limit.
    /// </summary>
    private static int CountOf(KeyValuePair<string, JsonNode?> change) =>
        change.Value is JsonObject { Count: > 1 and var several } ? several : 1;

    /// <summary>
    /// Gives 0 for a writer without a row, which lets his first number pass.
    /// </summary>
    private static long LastBooked(Call call) =>
        call.Db.ExecuteScalar<long>(
            "select booked from writers where player = @Player and writer = @writer",
            new { call.Player, writer = call.Header("writer") });

    private sealed record Write(WriteKind Kind, string Target, JsonObject Body);
}
