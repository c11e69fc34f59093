/*
 * Applies incoming notifications to the sessions of the signed-in player. Once registered,
 * ProcessSessNotifications takes the messages that name a session and Process sorts them by type:
 * a session closed, an action that may move the turn, or a challenge that may start a new session.
 * TakeAction also writes into the message itself, for handlers that run later.
 */
using System.Text.Json.Nodes;

namespace Game.Backend.Sessions;

/// <summary>Keeps the signed-in player's sessions in step with the news. It raises no event of its own.</summary>
public static class Manager
{
    private const string GameOver = "game_over";

    /// <summary>What of a challenge isn't an extra of its round.</summary>
    private static readonly string[] Known = ["sess_scores", "time_str", "sessid", "oppn", "timestamp", "states", "score"];

    public static void RegisterNotificationHandlers() => Events.Notifications.OnNotificationMsgsReceived.Add(ProcessSessNotifications);

    public static void UnRegisterNotificationHandlers() => Events.Notifications.OnNotificationMsgsReceived.Remove(ProcessSessNotifications);

    public static void ProcessSessNotifications(List<GWNotificationMessage> msgs, string? TAG = null)
    {
        // The user is looked up for each message, and without one, or without a session id, the
        // message is passed over.
        foreach (var message in msgs)
            if (GWManager.User is { } user && Attribute(message, "sessid").Text() is { Length: > 0 } id)
                try
                {
                    // Caught for each message, so one that can't be read doesn't hold up the rest.
                    // Faults of another kind go through to the caller.
                    Process(message, user, id);
                }
                catch (Exception fault) when (Json.IsWrongShape(fault))
                {
                    Log.Warning($"The session's news can't be read: {fault.Message}");
                }
    }

    private static void Process(GWNotificationMessage message, GWUser user, string id)
    {
        var session = user.active_sessions.GetValueOrDefault(id);
        switch (message.type)
        {
            // News that an unknown session has closed matches no case and is dropped.
            case GWMsgType.MSG_TYPE_SESSION_CLOSED when session != null:
                // A message that brings "states" leaves the player's state as it is.
                if (!message.custom_attrs.ContainsKey("states"))
                    session.users[user] = GameOver;
                session.end_time_timestamp = Attribute(message, "time")?.Whole() ?? session.end_time_timestamp;
                session.end_time = Attribute(message, "time_str")?.Text() ?? session.end_time;
                break;
            case GWMsgType.MSG_TYPE_USER_ACTION:
                TakeAction(message, session);
                break;
            case GWMsgType.MSG_TYPE_NEW_CHALLENGE:
                // A new session isn't in active_sessions yet; TakeChallenge enters it once the
                // opponent is known.
                TakeChallenge(message, user, session ?? new(id, user));
                break;
        }
    }

    // Whoever hears of the message after this finds the action's name and data beside the rest.
    private static void TakeAction(GWNotificationMessage message, GWSession? session)
    {
        // Done even if the session isn't held, since it concerns the message; only the turn below
        // needs a session.
        if (Attribute(message, "action") is { } action)
        {
            message.custom_attrs["action_str"] = action.Need("action").Text();
            if (action["params"] is { } parameters)
                message.custom_attrs["action_custom_data"] = parameters.Need("extra").NeedOrNull("custom");
        }
        if (Attribute(message, "next_turn") is { } next)
            session?.MoveTurn(UserReader.Person(next));
    }

    private static void TakeChallenge(GWNotificationMessage message, GWUser user, GWSession session)
    {
        // The entry must already be a GWUser by now; plain JSON is refused.
        var opponent = message.custom_attrs.GetValueOrDefault("oppn") as GWUser ?? throw new FormatException("\"from\" is no user.");
        if (session.users.Count == 0)
        {
            // The empty states only hold the place until TakeBoth, which needs both as members,
            // puts in those of the message.
            session.AddMember(user, "");
            session.AddMember(opponent, "");
            user.active_sessions[session.sess_id] = session;
        }
        session.TakeBoth(user, opponent, Attribute(message, "states"), Attribute(message, "sess_scores"));
        var round = session.ScoreOf(session.round_scores, opponent);
        round.update(Attribute(message, "score"));
        // Names are compared without regard to case: "Score" is skipped, while "level" becomes an
        // extra of the opponent's round.
        foreach (var (name, value) in message.custom_attrs)
            if (!Known.Contains(name, StringComparer.OrdinalIgnoreCase))
                round.extra[name] = (value as JsonNode).Text();
    }

    /// <summary>
    /// Null stands for a missing entry and also for one that isn't JSON, such as the GWUser under
    /// "oppn".
    /// </summary>
    private static JsonNode? Attribute(GWNotificationMessage message, string name) => message.custom_attrs.GetValueOrDefault(name) as JsonNode;
}
