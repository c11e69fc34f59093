using Server.Accounts;
using Server.Social;

namespace Server.Mail;

/// <summary>Short messages that wait until a game of the player polls for them. Each is handed out once.</summary>
internal static class Notifications
{
    public static readonly Module Module = new("notifications",
        """
        create table notifications (
            player text not null references players on delete cascade, number bigint not null, message text not null, primary key (player, number))
        """,
        "alter table notifications add column sender text references players on delete cascade")
    {
        Routes =
            [Route.Get(Route.Game + "notification", Poll), Route.Post(Route.V1 + "notifications/{mode}/{id}/post", Post)],
        Farewell = Forget,
    };

    private const string CustomField = "custom:";
    private const int MostWaiting = 100;
    private const int LongestMessage = 4096;

    /// <summary>Tells the caller something by his next poll.</summary>
    public static void Send(Call call, JsonObject message) => Send(call, call.Player, message);

    /// <summary>
    /// Tells another player what the caller has done. It is never refused: the oldest news makes room.
    /// </summary>
    public static void Send(Call call, string receiver, JsonObject message) => call.Db.Execute(
        """
        insert into notifications (player, number, message, sender)
        select @receiver, coalesce(max(number), 0) + 1, @message, @Player from notifications where player = @receiver;
        delete from notifications where player = @receiver
            and number <= (select max(number) from notifications where player = @receiver) - @MostWaiting
        """,
        new { receiver, message = message.ToJsonString(), call.Player, MostWaiting });

    // Others may have been told of him by a third player.
    private static void Forget(Call call)
    {
        foreach (var (name, identity) in People.Describe(call, call.Player).Where(
                static member => member.Key is "deviceid" or "fbid"))
            call.Db.Execute(
                "delete from notifications where message like @text escape '!'",
                new { text = Search.Containing($"\"{name}\":{identity!.ToJsonString()}") });
    }

    private static JsonObject Poll(Call call)
    {
        if (!int.TryParse(call.Field("limit"), out var limit) || limit < 1)
            throw Refusal.Malformed("The limit is a number from 1.");
        Modules.SettleWhatIsDue(call);
        var oldest = call.Db.Query<(long Number, string Message)>(
            "select number, message from notifications where player = @Player order by number limit @limit",
            new { call.Player, limit }).ToList();
        call.Db.Execute(
            "delete from notifications where player = @Player and number <= @last",
            new { call.Player, last = oldest.LastOrDefault().Number });
        return new()
        {
            ["count"] = oldest.Count,
            ["notification"] = oldest.ToList(static row => JsonNode.Parse(row.Message)),
        };
    }

    // Nobody can write to a stranger, and a message of a player holds only texts, so none can pass for a reward.
    private static JsonNode? Post(Call call)
    {
        if (!Players.IsCaller(call, call.Part("mode"), call.Part("id")))
            throw Refusal.NotYours();
        var custom = call.Form.Where(static field => field.Key.StartsWith(CustomField, StringComparison.Ordinal));
        var message = new JsonObject
        {
            ["msg"] = Input.Name(call.Field("msg")),
            ["custom"] = custom.Select(static field => (field.Key[CustomField.Length..], field.Value)).ToObject(),
        };
        if (message.ToJsonString().Length > LongestMessage)
            throw Refusal.TooLarge($"A message has at most {LongestMessage} letters.");
        Send(call, message);
        return null;
    }
}
