using System.Text.Json.Nodes;
using Hub = Game.Backend.Events.Chat;

namespace Game.Backend.Chat;

public enum ChatMsgType
{
    P2P,
    SESSION,
    BROADCAST,
}

/// <param name="timestamp">The server's own count; it only ever grows.</param>
/// <param name="session_id">None unless it was written to a session.</param>
public sealed record ChatMessage(ChatMsgType type, long timestamp, GWUser sender, string? message_text, string? session_id)
{
    private static readonly string[] Names = ["first_name", "last_name", "picture_url"];

    /// <summary>The messages of all three lists, the oldest first.</summary>
    internal static List<ChatMessage> ReadAll(JsonNode? reply) =>
    [
        .. reply.Need("broadcast").Need("msgs").Elements().Select(static entry => Read(entry, ChatMsgType.BROADCAST))
            .Concat(reply.Need("sess").Need("msgs").Elements().SelectMany(static group =>
                group.Need("msgs").Elements().Select(entry => Read(entry, ChatMsgType.SESSION, group.Need("sessid").Text()))))
            .Concat(reply.Need("p2p").Need("msgs").Elements().Select(static entry => Read(entry, ChatMsgType.P2P)))
            .OrderBy(static message => message.timestamp),
    ];

    private static ChatMessage Read(JsonNode entry, ChatMsgType type, string? session = null)
    {
        var told = entry.Need("sender");
        var sender = new GWUser(told.NeedTextOrNull("mode") ?? "", told.NeedTextOrNull("id") ?? "");
        sender.update_attribs(Json.From(Names.Select(name => KeyValuePair.Create(name, told[name].Text()))));
        return new(type, entry.Need("timestamp").Whole(), sender, entry.NeedTextOrNull("msg"), session);
    }
}

/// <summary>Follows a player's chat: asks for what is new, again and again, until it is stopped or the game ends.</summary>
/// <param name="interval">In seconds.</param>
public abstract class ChatHandler(GWUser owner, long interval = 30)
{
    /// <summary>A busy chat comes in more than one piece.</summary>
    private const int limit = 10;

    private readonly Poller poller = new();

    public long last_update_ts { get; private set; }

    /// <summary>Goes on where it was stopped.</summary>
    public void Start()
    {
        Stop();
        Hub.OnChatRetrieved.Add(OnChatRetrieved);
        poller.Start(() => interval, () => GWManager.FetchChat(owner, last_update_ts, limit));
    }

    public void Stop()
    {
        poller.Stop();
        Hub.OnChatRetrieved.Remove(OnChatRetrieved);
    }

    protected virtual void OnChatRetrieved(List<ChatMessage> msgs, long update_ts, string? TAG)
    {
        last_update_ts = Math.Max(last_update_ts, update_ts);
        if (msgs.Count > 0)
            HandleChatMsgs(msgs);
    }

    protected abstract void HandleChatMsgs(List<ChatMessage> msg_list);
}
