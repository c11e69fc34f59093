/*
 * Turns the JSON of one notification into a typed message. Parse creates the message and lets Read
 * look up its "msg" in Kinds or, failing that, its event's type in EventKinds. The kind found sets
 * the type and may run a reader from MessageReaders, which fills data and custom_attrs and may
 * correct the type. Unless the kind ends the reading, the entries of "custom" are copied last.
 */
using System.Text.Json.Nodes;
using static Game.Backend.GWMsgType;
using static Game.Backend.MessageReaders;

namespace Game.Backend;

/// <summary>One piece of news from the server's poll. One that can't be read whole keeps what was read of it.</summary>
public sealed class GWNotificationMessage(GWUser user, JsonObject message)
{
    /// <summary>
    /// Must stay above Kinds: static fields are initialised in the order of the text, and OfGroups
    /// uses this list while Kinds is being built.
    /// </summary>
    private static readonly string[] Groups = ["clan", "team", "faction"];

    /// <summary>By the "msg" of the message.</summary>
    private static readonly Dictionary<string, Kind> Kinds = new(
    [
        new("session_closed", new(MSG_TYPE_SESSION_CLOSED, SessionClosed)),
        new("session_joined", new(MSG_TYPE_USER_JOINED_SESSION, Membership, Ends: true)),
        new("session_left", new(MSG_TYPE_USER_LEFT_SESSION, Membership, Ends: true)),
        new("user_action", new(MSG_TYPE_USER_ACTION)),
        new("new_challenge", new(MSG_TYPE_NEW_CHALLENGE, Challenge, Ends: true)),
        new("challenge_reply", new(MSG_TYPE_CHALLENGE_REPLY, Challenge, Ends: true)),
        new("new_completed_session", new(MSG_TYPE_NEW_COMPLETED_SESSION, History, Ends: true)),
        new("new_completed_challenge", new(MSG_TYPE_NEW_COMPLETED_SESSION, History, Ends: true)),
        new("timer", new(MSG_TYPE_NONE, TimerEnded, Ends: true)),
        new("achievements_completed", new(MSG_TYPE_NONE, MessageReaders.Achievements, Ends: true)),
        new("event_joined", new(MSG_TYPE_EVENT_JOINED)),
        new("friend_request", new(MSG_TYPE_FRIEND_REQUEST, FriendRequest, Ends: true)),
        .. OfGroups("invite", new(MSG_TYPE_GROUP_INVITE, GroupInvite, Ends: true)),
        .. OfGroups("membership_accepted", new(MSG_TYPE_GROUP_MEMB_REQ_ACCEPTED, Group, Ends: true)),
        .. OfGroups("membership_rejected", new(MSG_TYPE_GROUP_MEMB_REQ_REJECTED, Group, Ends: true)),
        .. OfGroups("member_left", new(MSG_TYPE_GROUP_MEMBER_LEFT)),
        .. OfGroups("member_removed", new(MSG_TYPE_GROUP_MEMBER_REMOVED)),
        .. OfGroups("dissolved", new(MSG_TYPE_GROUP_DISSOLVED, Group, Ends: true)),
        new("rewards_received", new(MSG_TYPE_REWARDS_RECEIVED, MessageReaders.Rewards, Ends: true)),
        new("season_advancement", new(MSG_TYPE_SEASON_ADVANCEMENT)),
        new("season_milestone", new(MSG_TYPE_SEASON_MILESTONE)),
        new("season_completion", new(MSG_TYPE_SEASON_COMPLETITION)),
        new("entry_reward", new(MSG_TYPE_SEASON_ENTERY_REWARD)),
        new("test_msg", new(MSG_TYPE_TEST)),
    ], StringComparer.OrdinalIgnoreCase);

    /// <summary>By the "type" of its event, for a message that is of no kind above.</summary>
    private static readonly Dictionary<string, Kind> EventKinds = new(StringComparer.OrdinalIgnoreCase)
    {
        ["session_closed"] = new(MSG_TYPE_SESSION_CLOSED, SessionClosed),
        ["timer"] = new(MSG_TYPE_NONE, TimerEnded),
        ["achievements_completed"] = new(MSG_TYPE_NONE, MessageReaders.Achievements),
        ["league_completed"] = new(MSG_TYPE_NONE, League),
        ["upcoming_league"] = new(MSG_TYPE_NONE, League),
        ["league_started"] = new(MSG_TYPE_NONE, League),
        ["gift_requested"] = new(MSG_TYPE_GIFT_REQUEST_RECEIVED, Gift),
        ["gift_received"] = new(MSG_TYPE_GIFT_RECEIVED, Gift),
    };

    public GWUser receiver => user;

    /// <summary>
    /// The very object that was parsed, not a copy; JSON values in custom_attrs are nodes of it.
    /// </summary>
    public JsonObject raw_msg => message;

    /// <summary>
    /// Set from the kind's table entry first; readers such as TimerEnded and League then replace it
    /// by what the message says.
    /// </summary>
    public GWMsgType type { get; internal set; }

    /// <summary>Users are <see cref="GWUser"/>s; nearly all else is the JSON as it came.</summary>
    public Dictionary<string, object?> custom_attrs { get; } = [];

    /// <summary>The record that its kind brings, if any.</summary>
    public object? data { get; internal set; }

    public Type? data_type => data?.GetType();

    /// <summary>
    /// Returns a message even if reading breaks off: what was set before the fault stays, so the
    /// type may be known while data is null. Faults other than a wrong shape go on to the caller.
    /// </summary>
    public static GWNotificationMessage Parse(JsonObject message, GWUser user)
    {
        var parsed = new GWNotificationMessage(user, message);
        try
        {
            parsed.Read();
        }
        catch (Exception fault) when (Json.IsWrongShape(fault))
        {
            Log.Warning($"{fault.Message} NOTIFICATION DATA: {message.ToJsonString()}");
        }
        return parsed;
    }

    /// <summary>
    /// For "invite" this gives "clan_invite", "team_invite" and "faction_invite", all sharing one
    /// Kind.
    /// </summary>
    private static IEnumerable<KeyValuePair<string, Kind>> OfGroups(string news, Kind kind) => Groups.Select(group => KeyValuePair.Create($"{group}_{news}", kind));

    private void Read()
    {
        if (Kinds.TryGetValue(message["msg"].Text(), out var kind))
        {
            Take(kind);
            // A friend request without a sender leaves data null. It goes on, so that its "custom"
            // is at least copied.
            if (kind.Ends && (type != MSG_TYPE_FRIEND_REQUEST || data != null))
                return;
        }
        // The kinds above that get past the return have a type of their own, so this is for
        // messages whose "msg" isn't in Kinds. No kind in EventKinds ends the reading, so "custom"
        // is copied for them too.
        if (type == MSG_TYPE_NONE && EventKinds.TryGetValue(message["event"]?["type"].Text() ?? "", out kind))
            Take(kind);
        // The sender is stored as a user under "oppn", whatever the case of his entry's name:
        // "From" and "level" give "oppn" and "level".
        foreach (var (name, value) in message["custom"].Members())
            if (name.ToLowerInvariant() is "from" or "from_user")
                custom_attrs.Add("oppn", UserReader.Login(value));
            else
                custom_attrs.Add(name, value);
    }

    private void Take(Kind kind)
    {
        // Before the reader runs, because Challenge and Gift tell a reply from a request by this
        // type, and because a reader that finds the type itself must have the last word.
        type = kind.Type;
        kind.Reader?.Invoke(this);
    }

    /// <param name="Type">None where the reader finds it out.</param>
    /// <param name="Ends">The reader has taken all that counts: "custom" isn't copied.</param>
    private sealed record Kind(GWMsgType Type, Action<GWNotificationMessage>? Reader = null, bool Ends = false);
}
