/*
 * Stores a player's timers and notifies the player when one falls due or is cancelled. TellOfDue,
 * the module's Settle step, reports each due timer and then either moves it to its next time or
 * deletes it, and Cancel reports through the same Tell.
 */
using Server.Accounts;
using Server.Mail;

namespace Server.Social;

/// <summary>
/// Alarms that a game has set. Nothing runs in the background: one that is due is told when its player next asks for
/// news.
/// </summary>
internal static class Timers
{
    public static readonly Module Module = new("timers",
        "create table timers (id text primary key, player text not null references players on delete cascade, at bigint not null, period bigint not null)")
    {
        Routes = [Routes.Get("timer/{mode}/{id}/add", Add), Routes.Get("timer/{timer}/cancel", Cancel)],
        Settle = TellOfDue,
    };

    private const int MostPerPlayer = 50;

    private static void TellOfDue(Call call)
    {
        // Read in full first, as the loop updates and deletes rows of the same table.
        foreach (var (id, at, period) in call.Db.Query<(string, long, long)>(
                "select id, at, period from timers where player = @Player and at <= @Now order by at",
                new { call.Player, call.Now }).ToList())
        {
            Tell(call, id, "completed", at, period);
            // Skips the times that were missed and lands after now: at 100 with a period of 30,
            // and now 170, gives 70 / 30 = 2, plus 1, so 190. A period of 0 means a timer that
            // rings once, and the check also keeps it from being divided by.
            call.Db.Execute(
                period > 0 ? "update timers set at = @next where id = @id" : "delete from timers where id = @id",
                new { id, next = period > 0 ? at + (((call.Now - at) / period) + 1) * period : 0 });
        }
    }

    private static JsonObject Add(Call call)
    {
        var (id, period) = (Secrets.NewId(), call.Count("period", 0));
        // A repeating timer first rings after its period and the timeout together: now 1000,
        // period 60 and timeout 10 give 1070, then 1130.
        call.Db.Execute(
            "insert into timers values (@id, @Player, @at, @period)",
            new { id, call.Player, at = call.Now + period + call.Count("timeout", 0), period });
        call.LimitRows("timers", MostPerPlayer);
        return new() { ["timer_id"] = id };
    }

    private static JsonNode? Cancel(Call call)
    {
        var id = call.Part("timer");
        // Read before the delete, because the message still needs both values. Another player's
        // timer isn't found and is refused like an unknown one.
        var (at, period) = call.Db.QuerySingleOrDefault<(long, long)>(
            "select at, period from timers where id = @id and player = @Player", new { id, call.Player });
        if (call.Db.Execute("delete from timers where id = @id and player = @Player", new { id, call.Player }) == 0)
            throw Refusal.NotFound("timer");
        Tell(call, id, "cancelled", at, period);
        return null;
    }

    private static void Tell(Call call, string id, string status, long at, long period) =>
        Notifications.Send(call, new()
        {
            ["msg"] = "timer",
            ["event"] = new JsonObject
            {
                ["event"] = new JsonObject
                {
                    ["timer_id"] = id,
                    ["status"] = status,
                    ["at_time"] = at,
                    ["timer_type"] = period > 0 ? "period" : "timeout",
                },
            },
        });
}
