/*
 * Keeps chat messages in one table and lets a player poll for those that concern him. The posting
 * routes share Write and differ in whom they name: a receiver, a session, or neither for a
 * broadcast. Read sorts the rows into its three lists by the same two columns. The stamp orders
 * the messages and also marks the reader's place: sending back the highest one received as "since"
 * brings what follows.
 */
namespace Server.Social;

/// <summary>Messages to a player, to a session or to all. Each has a stamp of its own, which only ever grows.</summary>
internal static class Chat
{
    public static readonly Module Module = new("chat",
        """
        create table chat_messages (
            stamp bigint primary key, sender text not null references players on delete cascade, receiver text references players on delete cascade,
            session text references turn_sessions on delete cascade, message text not null);
        create index messages_of_sender on chat_messages (sender);
        create index messages_of_receiver on chat_messages (receiver)
        """)
    {
        Routes =
        [
            Routes.Post(
                "chat/user/{other_mode}/{other}/post",
                static call => Write(call, People.Need(call, call.Part("other_mode"), call.Part("other")), null)),
            Routes.Post("chat/session/{session}/post", static call => Write(call, null, TurnSessions.Known(call))),
            Routes.Post("chat/broadcast/post", static call => Write(call, null, null)),
            Routes.Get("chat/user/{mode}/{id}", Read),
        ],
    };

    /// <summary>
    /// Taken over all that a sender wrote, whichever list it went to.
    /// </summary>
    private const int MostPerSender = 500;
    private const int MostAtOnce = 100;
    private const int LongestMessage = 1024;

    private static JsonNode? Write(Call call, string? receiver, string? session)
    {
        // Now is in seconds, so at second 5 the first message gets stamp 5000 and the next 5001.
        // If the highest stamp is already at or past the clock, counting goes on from there. The
        // delete looks up the sender's 501st newest message and drops it with all his older ones;
        // when there is none, coalesce gives 0 and nothing goes.
        call.Db.Execute(
            """
            insert into chat_messages
                select case when coalesce(max(stamp), 0) < @now then @now else max(stamp) + 1 end,
                    @Player, @receiver, @session, @message from chat_messages;
            delete from chat_messages where sender = @Player
                and stamp <= coalesce((select stamp from chat_messages where sender = @Player
                    order by stamp desc limit 1 offset @MostPerSender), 0)
            """,
            new
            {
                now = call.Now * 1000,
                call.Player,
                receiver,
                session,
                message = Input.Text(call.Field("msg"), "A message", LongestMessage),
                MostPerSender,
            });
        return null;
    }

    // The oldest of all three lists together, so that nothing falls between two requests.
    private static JsonObject Read(Call call)
    {
        // Broadcasts and session messages can also come back to their sender, while a direct one
        // goes to its receiver. A "since" that is no number counts as 0 and reads from the oldest.
        var rows = call.Db.Query<(long Stamp, string Sender, string? Receiver, string? Session, string Message)>(
            """
            select stamp, sender, receiver, session, message from chat_messages
            where stamp > @since and (receiver = @Player or (receiver is null and session is null)
                or session in (select session from turn_members where player = @Player))
            order by stamp limit @limit
            """,
            new
            {
                since = long.TryParse(call.Field("since"), out var since) ? since : 0,
                call.Player,
                limit = call.Count("limit", 10, MostAtOnce),
            }).ToList();
        return new()
        {
            ["p2p"] = new JsonObject { ["msgs"] = rows.Where(static row => row.Receiver != null).ToList(Tell) },
            ["broadcast"] = new JsonObject
            {
                ["msgs"] = rows.Where(static row => row.Receiver == null && row.Session == null).ToList(Tell),
            },
            ["sess"] = new JsonObject
            {
                ["msgs"] = rows.Where(static row => row.Session != null).GroupBy(static row => row.Session)
                    .ToList(group => new JsonObject { ["sessid"] = group.Key, ["msgs"] = group.ToList(Tell) }),
            },
        };

        JsonObject Tell((long Stamp, string Sender, string? Receiver, string? Session, string Message) row)
        {
            var sender = People.DescribeWithLogin(call, row.Sender);
            // The cast to a string makes a new value, since a node that already has a parent can't
            // be put in a second place.
            sender["first_name"] = (string?)sender["displayname"];
            return new() { ["timestamp"] = row.Stamp, ["msg"] = row.Message, ["sender"] = sender };
        }
    }
}
