/*
 * Stores each player's letters and lets him list, read, claim and delete them. Letters arrive in
 * two ways, both ending in Keep: other modules call Send, and List delivers those of the content
 * file before it reads the table. The id decides whether a letter is new, as Keep ignores one the
 * player already has, even if he deleted it. Claim pays the gifts inside the stored message, and
 * the flags in the row record what has been done with it.
 */
using Server.Economy;

namespace Server.Mail;

/// <summary>
/// News and gifts. What there is to send stands in content/server/Inbox.json; it is delivered when the player looks.
/// </summary>
internal static class Inbox
{
    public static readonly Module Module = new("inbox",
        """
        create table letters (
            player text not null references players on delete cascade, id text not null, kind text not null, message text not null,
            is_read integer not null default 0, is_claimed integer not null default 0, is_deleted integer not null default 0,
            primary key (player, id))
        """)
    {
        Routes =
        [
            Route.Get(Route.Game + "inbox/", List),
            Route.Put(Route.Game + "inbox/read/{id}", static call => Mark(call, "is_read")),
            Route.Put(Route.Game + "inbox/claim/{id}", Claim),
            // The row stays, or the letter would be delivered again.
            Route.InOneTransaction("DELETE", Route.Game + "inbox/delete/{id}", static call => Mark(call, "is_deleted")),
        ],
    };

    private const int Gift = 1;
    private const int SecondsADay = 24 * 60 * 60;

    /// <summary>Leaves a letter for the caller; the same one only once.</summary>
    /// <param name="gifts">What he can claim, as in content/server/Inbox.json.</param>
    public static void Send(Call call, string id, string title, string body, JsonNode gifts, JsonObject attributes) =>
        Keep(call, id, id, new()
        {
            ["message_type"] = Gift,
            ["content"] = new JsonObject
            {
                ["title"] = title,
                ["body"] = body,
                ["reference_id"] = new JsonObject { ["reward_items"] = gifts.DeepClone() },
                ["attrib"] = attributes,
            },
        });

    /// <summary>
    /// A conflict on player and id leaves the first row untouched, so a text changed later does not
    /// reach those who already have the letter.
    /// </summary>
    private static void Keep(Call call, string id, string kind, JsonObject message) => call.Db.Execute(
        "insert into letters (player, id, kind, message) values (@Player, @id, @kind, @message) on conflict do nothing",
        new { call.Player, id, kind, message = message.ToJsonString() });

    private static JsonObject List(Call call)
    {
        // Settling may send letters, as Tournaments does, so it has to run before the rows are
        // read for them to be in this answer.
        Modules.SettleWhatIsDue(call);
        foreach (var letter in call.ReadContent("server/Inbox.json")["Items"]!.AsArray())
            Deliver(call, letter!);
        var rows = call.Db.Query<(string Id, string Message, bool IsRead, bool IsClaimed)>(
            "select id, message, is_read, is_claimed from letters "
            + "where player = @Player and is_deleted = 0 order by id",
            new { call.Player }).ToList();
        return new()
        {
            ["count"] = rows.Count,
            ["results"] = new JsonArray([.. rows.Select(static row =>
            {
                // The id and the flags are put in from the row at each listing; the stored message
                // is not changed by reading or claiming.
                var message = JsonNode.Parse(row.Message)!;
                (message["id"], message["is_read"], message["is_claimed"]) = (row.Id, row.IsRead, row.IsClaimed);
                return message;
            })]),
        };
    }

    private static void Deliver(Call call, JsonNode letter)
    {
        var kind = (string)letter["kind"]!;
        // A letter without "dailyWhileBelow" keeps its kind as its id and so reaches a player once
        // for good.
        var id = kind;
        if (letter["dailyWhileBelow"] is JsonObject least)
        {
            var balances = Wallets.Balances(call);
            var isWaiting = call.Db.ExecuteScalar<long>(
                "select count(*) from letters where player = @Player and kind = @kind and is_claimed = 0 "
                + "and is_deleted = 0",
                new { call.Player, kind }) > 0;
            // Each balance named must be below its limit, and no letter of this kind may still
            // wait unclaimed. With a limit of 100, a balance of 99 gets the letter and 100 does
            // not.
            if (isWaiting || least.Any(limit => (long)balances[limit.Key]! >= (long)limit.Value!))
                return;
            // The number of the UTC day makes the id new each day: second 1000000 falls on day 11.
            // A letter claimed or deleted today keeps its row, so the next can come tomorrow at
            // the earliest.
            id = $"{kind}-{call.Now / SecondsADay}";
        }
        Keep(call, id, kind, letter["message"]!.AsObject());
    }

    private static JsonObject Claim(Call call)
    {
        // A letter already claimed is not found here, which is what stops a second payment; the
        // Mark at the end sets that flag.
        var message = call.Db.ExecuteScalar<string>(
            "select message from letters where player = @Player and id = @id and is_claimed = 0 and is_deleted = 0",
            new { call.Player, id = call.Part("id") });
        var content = message == null ? null : JsonNode.Parse(message)!["content"];
        // A letter that is missing, holds no gift or is outside its dates gets the same refusal,
        // before anything is paid.
        if (content?["reference_id"]?["reward_items"] is not { } gifts || !IsOpen(call, content["attrib"]))
            throw Refusal.NotFound("gift");

        Gifts.Pay(call, gifts);
        return Mark(call, "is_claimed");
    }

    /// <summary>
    /// A date that is absent or unreadable becomes null, and a comparison with null is false, so it
    /// sets no bound. Letters without dates stay open. Times without an offset are read as UTC.
    /// </summary>
    private static bool IsOpen(Call call, JsonNode? schedule)
    {
        long? At(string name) => DateTimeOffset.TryParse(
            (string?)schedule?[name], null, System.Globalization.DateTimeStyles.AssumeUniversal, out var time)
            ? time.ToUnixTimeSeconds()
            : null;
        // The two ends differ: at the very second of "scheduled_endtime" the gift is still open,
        // at that of "effective_endtime" it is closed.
        return !(
            call.Now < At("scheduled_starttime")
            || call.Now < At("effective_starttime")
            || call.Now > At("scheduled_endtime")
            || call.Now >= At("effective_endtime"));
    }

    /// <summary>
    /// The column's name becomes part of the SQL, as a parameter can't stand for one; the callers
    /// pass fixed names. A row counts as updated even if the flag was set, so repeating a call
    /// succeeds and only an unknown id is refused.
    /// </summary>
    private static JsonObject Mark(Call call, string column) =>
        call.Db.Execute(
            $"update letters set {column} = 1 where player = @Player and id = @id",
            new { call.Player, id = call.Part("id") }) == 1
            ? []
            : throw Refusal.NotFound("message");
}
