/*
 * Holds the readers that the kind tables of GWNotificationMessage point to. Each gets a message
 * whose type is already set, takes its part of raw_msg, either "custom" or the nested event, and
 * writes into data, custom_attrs or type. A missing entry that is needed breaks off the reading;
 * GWNotificationMessage.Parse then keeps what was written so far, so the order of the assignments
 * matters.
 */
using System.Text.Json.Nodes;
using Game.Backend.Achievements;
using Game.Backend.Gifts;
using Game.Backend.Groups;
using Game.Backend.Sessions;
using Game.Backend.Social;
using static Game.Backend.GWMsgType;

namespace Game.Backend;

/// <summary>Reads what each kind of notification brings.</summary>
internal static class MessageReaders
{
    public static void SessionClosed(GWNotificationMessage message)
    {
        // The session's entries may lie one level deeper, in an "event" within the event;
        // otherwise the outer one is read.
        var session = message.raw_msg.Need("event")["event"] ?? message.raw_msg.Need("event");
        var closer = session["by_user"] is { } person ? UserReader.Person(person) : null;
        message.data = new GWSession(session.Need("sessid").Text(), closer) { end_time = session.Need("time_str").Text(), end_time_timestamp = session.Need("time").Whole() };
        // Before by_user is set below: this copies the raw JSON under that name, which the user
        // read from it then replaces.
        Keep(message, session);
        if (closer != null)
            message.custom_attrs["by_user"] = closer;
    }

    public static void Membership(GWNotificationMessage message)
    {
        var custom = message.raw_msg.Need("custom");
        // Only a check: without a session id nothing is copied.
        custom.Need("sessid");
        // Copies "user" as JSON first; the user read from it then takes its place.
        Keep(message, custom);
        if (custom["user"] is { } person)
            message.custom_attrs["user"] = UserReader.Login(person);
    }

    /// <summary>
    /// Serves new challenges and replies. In a reply the receiver is the one who began the match,
    /// the start isn't told and a result must be there; in a new challenge the opponent began it.
    /// </summary>
    public static void Challenge(GWNotificationMessage message)
    {
        const int millisecondsPerSecond = 1000;
        var (custom, you, isReply) = (message.raw_msg.Need("custom"), message.receiver, message.type == MSG_TYPE_CHALLENGE_REPLY);
        // By the time this throws, the entries of "custom" have been kept.
        var opponent = KeepWithOpponent(message, custom) ?? throw new FormatException("\"from\" is no user.");
        var timestamp = custom["timestamp"]?.Whole() ?? 0;
        var session = new GWSession(custom["sessid"].Text(), you)
        {
            current_initiator = isReply ? you : opponent,
            start_time = isReply ? null : custom["time_str"]?.Text(),
            start_time_timestamp = isReply ? 0 : timestamp,
        };
        // Set before the scores and states are read, so that a fault in those still leaves the
        // session.
        message.data = session;
        // Only a reply's time is multiplied: 5 becomes 5000, while a new challenge keeps 5.
        if (custom["timestamp"] != null)
            message.custom_attrs["timestamp"] = isReply ? timestamp * millisecondsPerSecond : timestamp;
        var (own, others) = GWSession.ResultsOf(isReply ? custom.Need("result").Text().ToLowerInvariant() : null);
        session.AddMember(you, "", own);
        session.AddMember(opponent, "", others);
        session.TakeBoth(you, opponent, custom["states"], custom["sess_scores"]);
        session.round_scores[opponent].update(custom["score"]);
    }

    public static void History(GWNotificationMessage message)
    {
        var custom = message.raw_msg.Need("custom");
        // The opponent may be null here, unlike in Challenge. The one time given serves as both
        // start and end, and a score of -1 means that none was sent; if "score" is there, it must
        // have both sides.
        var (opponent, time, timestamp) = (KeepWithOpponent(message, custom), custom["time_str"].Date() ?? default, custom["timestamp"]?.Whole() ?? 0);
        message.data = new GWHistoryRecord(message.receiver, opponent, opponent, custom.Need("result").Text(), custom["sessid"]?.Text(), custom["league_id"]?.Text())
        {
            start_time = time,
            end_time = time,
            start_time_timestamp = timestamp,
            end_time_timestamp = timestamp,
            my_score = custom["score"]?.Need("you").Number() ?? -1,
            oppn_score = custom["score"]?.Need("oppn").Number() ?? -1,
        };
    }

    /// <summary>
    /// Copies three entries that must all be there, then finds the type by "status" in any case:
    /// "Completed" gives MSG_TYPE_TIMER_COMPLETED, an unknown status MSG_TYPE_NONE.
    /// </summary>
    public static void TimerEnded(GWNotificationMessage message)
    {
        var timer = Inner(message);
        foreach (var name in (string[])["timer_id", "status", "timer_type"])
            message.custom_attrs[name] = timer.Need(name);
        message.custom_attrs["timestamp"] = timer.Need("at_time").Whole();
        message.type = timer["status"].Text().ToLowerInvariant() switch
        {
            "completed" => MSG_TYPE_TIMER_COMPLETED,
            "cancelled" => MSG_TYPE_TIMER_CANCELLED,
            _ => MSG_TYPE_NONE,
        };
    }

    public static void Achievements(GWNotificationMessage message)
    {
        var news = Inner(message);
        // Set ahead of the checks, so that the type stands even if the goals can't be read.
        message.type = MSG_TYPE_ACHIEVEMENT_COMPLETED;
        news.Need("timestamp");
        // Groups the goals by achievement: ids a, a and b give two groups, the first with two
        // goals.
        message.custom_attrs["goals"] = news["goals"].Elements().ToLookup(static goal => goal.Need("achievement_id").Text(), Goal.Create);
    }

    public static void FriendRequest(GWNotificationMessage message)
    {
        // Without "from", data stays null, by which GWNotificationMessage.Read knows to copy
        // "custom" instead.
        if (message.raw_msg["custom"]?["from"] is { } from)
            message.data = new GWFriendRequest(message.raw_msg["custom"].Need("req_id").Text(), UserReader.WithIdentity(from));
    }

    /// <summary>
    /// The group is null for a team, as GroupOf builds only clans and factions.
    /// </summary>
    public static void GroupInvite(GWNotificationMessage message) =>
        message.data = GWGroupInvite.Read(message.raw_msg["custom"].Need("invite"), GroupOf(message));

    public static void Group(GWNotificationMessage message) => message.data = GroupOf(message);

    public static void Rewards(GWNotificationMessage message)
    {
        var entries = new List<GWRewardEntry>();
        foreach (var reward in message.raw_msg["custom"].Need("rewards").Elements())
        {
            entries.Add(GWRewardEntry.Read(reward));
            // Raised for each entry as it is read, before data is set. If the third of three can't
            // be read, two have been announced and data stays null.
            Events.Rewards.OnProcessRewards.Raise(entries[^1].reward_items);
        }
        message.data = entries;
    }

    public static void League(GWNotificationMessage message)
    {
        message.type = message.raw_msg["event"].Need("type").Text() switch
        {
            "league_completed" => MSG_TYPE_LEAGUE_COMPLETED,
            "upcoming_league" => MSG_TYPE_LEAGUE_UPCOMING,
            "league_started" => MSG_TYPE_LEAGUE_STARTED,
            _ => MSG_TYPE_NONE,
        };
        // Null when the event names no league; its other entries are still kept below.
        message.data = Inner(message)["league"] is { } league ? GWLeague.Read(league) : null;
        Keep(message, Inner(message));
    }

    public static void Gift(GWNotificationMessage message)
    {
        // Relies on the type from the kind table. A reply gets an expiry of -1; a request gets the
        // time sent, or 0 without "expiry_time".
        var (gift, isReply) = (Inner(message), message.type == MSG_TYPE_GIFT_RECEIVED);
        var from = gift.Need("from");
        message.data = new GWGiftRequest(gift.Need("req_id").Text())
        {
            sender = UserReader.Describe(new(from.Need("mode").Text(), from.Need("id").Text()), from),
            dir = isReply ? GWGiftRequestDirection.GIFT_REPLY : GWGiftRequestDirection.GIFT_REQUEST,
            expiry_timestamp = isReply ? -1 : gift["expiry_time"]?.Need("timestamp").Whole() ?? 0,
            items = GWGiftItem.ReadAll(gift["extra"]),
        };
    }

    /// <summary>
    /// The outer event tells the type, the one within it holds the contents.
    /// </summary>
    private static JsonNode Inner(GWNotificationMessage message) => message.raw_msg["event"].Need("event");

    /// <summary>
    /// Takes the word before the first underscore: "clan_invite" gives "clan". Any other word than
    /// the two below, "team" included, gives null.
    /// </summary>
    private static GWUserGroup? GroupOf(GWNotificationMessage message) => message.raw_msg["msg"].Text().Split('_')[0].ToLowerInvariant() switch
    {
        "clan" => new GWClan(message.raw_msg["custom"].Need("clan")),
        "faction" => new GWFaction(message.raw_msg["custom"].Need("faction")),
        _ => null,
    };

    /// <summary>
    /// "from" must be there, but null is returned if no user can be read from it. It is stored as
    /// "oppn" after the copying, so it wins over an entry of that name.
    /// </summary>
    private static GWUser? KeepWithOpponent(GWNotificationMessage message, JsonNode custom)
    {
        var opponent = UserReader.Login(custom.Need("from"));
        Keep(message, custom, "from", "time_str");
        message.custom_attrs["oppn"] = opponent;
        return opponent;
    }

    /// <summary>
    /// A name that is already kept gets the new value. Names in leftOut are matched in any case.
    /// </summary>
    private static void Keep(GWNotificationMessage message, JsonNode entries, params string[] leftOut)
    {
        foreach (var (name, value) in entries.Members())
            if (!leftOut.Contains(name, StringComparer.OrdinalIgnoreCase))
                message.custom_attrs[name] = value;
    }
}
