/*
 * Passes requests for items, and gifts, between players as notifications. Ask stores a row for
 * each player asked, all under one id; List shows the caller what is open for him, and Reply
 * closes his row and, on "accept", sends items to the asker. Send gives without a request and
 * stores no row. Items reads and checks what the caller sends, and Tell carries it to the other
 * player.
 */
using Server.Accounts;
using Server.Mail;

namespace Server.Social;

/// <summary>
/// Players ask each other for items, and give them. The items are carried unread: nothing moves between inventories.
/// </summary>
internal static class Gifts
{
    /// <summary>
    /// The id alone isn't unique, because one call of Ask shares it among the players it reaches.
    /// Id and player together name one request.
    /// </summary>
    public static readonly Module Module = new("gifts",
        """
        create table gift_requests (
            id text not null, sender text not null references players on delete cascade, player text not null references players on delete cascade,
            items text not null, expires bigint not null, primary key (id, player));
        create index gift_requests_of_sender on gift_requests (sender)
        """)
    {
        Routes =
        [
            Routes.Get("gifts/{mode}/{id}/list", List),
            Routes.Post("gifts/{mode}/{id}/request/new", Ask),
            Routes.Post("gifts/{mode}/{id}/request/reply", Reply),
            Routes.Post("gifts/{mode}/{id}/send", Send),
        ],
    };

    private const int MostAtOnce = 100;
    private const int MostOpen = 1000;
    private const int LongestItems = 4096;
    private const int MostSeconds = 30 * 86400;

    private static JsonObject List(Call call)
    {
        var rows = call.Db.Query<(string Id, string Sender, string Items, long Expires)>(
            $"""
            select id, sender, items, expires from gift_requests where player = @Player and expires > @Now
            order by expires {(call.Field("sort") == "desc" ? "desc" : "")}, id limit @limit offset @start
            """,
            new { call.Player, call.Now, limit = call.Count("limit", MostAtOnce, MostAtOnce), start = call.Count("start", 0) }).ToList();
        return new()
        {
            ["requests"] = rows.ToList(row => new JsonObject
            {
                ["id"] = row.Id,
                ["user"] = People.Describe(call, row.Sender),
                ["expiry_time"] = Time(row.Expires),
                ["extra"] = JsonNode.Parse(row.Items),
            }),
        };
    }

    private static JsonObject Ask(Call call)
    {
        var (id, items, expires) = (Secrets.NewId(), Items(call), call.Now + call.Count("expiry", 86400, MostSeconds));
        // Distinct matters for the key: a player who comes up twice, say through two groups, would
        // insert the same id and player again. ToList finishes the lookups before the first row is
        // written or the first player told.
        foreach (var player in Asked(call).Where(player => player != call.Player).Distinct().Take(MostAtOnce).ToList())
        {
            call.Db.Execute(
                "insert into gift_requests values (@id, @sender, @player, @items, @expires)",
                new { id, sender = call.Player, player, items = items.ToJsonString(), expires });
            Tell(call, player, "gift_requested", id, items, expires);
        }
        call.LimitOpen("gift_requests", "sender", MostOpen);
        return new()
        {
            ["request_id"] = id,
            ["request"] = new JsonObject { ["expiry_time"] = Time(expires), ["extra"] = items },
        };
    }

    /// <summary>
    /// The order of cases counts: "friends" with a list asks those named, and without one all
    /// friends, while "users" without a list is refused. For a faction or clan, the members of each
    /// group of that kind the caller is in are asked.
    /// </summary>
    private static IEnumerable<string> Asked(Call call) => call.Field("request_from") switch
    {
        "friends" or "users" when call.JsonField("users") is { } users => users.List("The users").Select(
            user => People.Need(call, user)),
        "friends" => Friends.Of(call),
        (Groups.Faction or Groups.Clan) and var kind => Groups.OfPlayer(call, call.Player).Where(
            group => Groups.KindOf(call, group) == kind).ToList().SelectMany(group => Groups.MembersOf(call, group)),
        _ => throw Refusal.NotFound("kind of giver"),
    };

    private static JsonNode? Reply(Call call)
    {
        var (id, items) = (call.Field("request_id"), Items(call));
        var sender = call.Db.ExecuteScalar<string?>(
            "select sender from gift_requests where id = @id and player = @Player and expires > @Now",
            new { id, call.Player, call.Now })
            ?? throw Refusal.NotFound("request");
        // Either answer closes the caller's row, and those of others under the same id stay open.
        // The items sent on are the ones in this reply, not those stored with the request.
        call.Db.Execute("delete from gift_requests where id = @id and player = @Player", new { id, call.Player });
        if (call.Field("resp") == "accept")
            Tell(call, sender, "gift_received", id, items, 0);
        return null;
    }

    private static JsonObject Send(Call call)
    {
        var (items, gifts) = (Items(call), new JsonArray());
        var receivers = call.JsonField("to").List("The receivers").Take(MostAtOnce);
        // Each receiver gets an id of his own, and the reply has an entry for each pair of
        // receiver and item: 2 receivers and 3 items give 6 entries with 2 ids.
        foreach (var player in receivers.Select(user => People.Need(call, user)).Distinct())
        {
            var id = Secrets.NewId();
            Tell(call, player, "gift_received", id, items, 0);
            foreach (var item in items)
                gifts.Add(new JsonObject
                {
                    ["id"] = id,
                    ["receiver"] = People.Describe(call, player),
                    ["extra"] = item!.DeepClone(),
                });
        }
        return new() { ["gifts"] = gifts };
    }

    // What an item is comes under "item", and goes on beside its two flags.
    private static JsonArray Items(Call call)
    {
        var items = (call.JsonField("items")?.List("The items") ?? []).ToList(entry =>
        {
            // The flags are set after cloning and replace any of the same name in the item.
            // "auto_process" is true for a JSON true alone, so the text "true" gives false.
            var item = entry.Object("An item")["item"].Object("What it is").DeepClone().AsObject();
            (item["processed"], item["auto_process"]) =
                (false, entry!["auto_process"]?.GetValueKind() == System.Text.Json.JsonValueKind.True);
            return item;
        });
        // The length is checked over all items together, as JSON. Without an "items" field the
        // array is empty.
        Input.Text(items.ToJsonString(), "A gift", LongestItems);
        return items;
    }

    private static JsonObject Time(long seconds) => new() { ["timestamp"] = seconds };

    /// <summary>
    /// Clones the items, so one array can go to many players and still be put into the caller's
    /// reply. A gift passes 0 as its expiry, a request its real time.
    /// </summary>
    private static void Tell(Call call, string player, string type, string id, JsonArray items, long expires) =>
        Notifications.Send(call, player, new()
        {
            ["event"] = new JsonObject
            {
                ["type"] = type,
                ["event"] = new JsonObject
                {
                    ["from"] = People.DescribeWithLogin(call, call.Player),
                    ["req_id"] = id,
                    ["extra"] = items.DeepClone(),
                    ["expiry_time"] = Time(expires),
                },
            },
        });
}
