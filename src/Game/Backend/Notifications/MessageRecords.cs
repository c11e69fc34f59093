/*
 * Plain data that the message readers put into a notification's data: matches, finished matches,
 * friend requests and gift requests. GWSession's dictionaries start empty and are filled after it
 * is created.
 */
using System.Text.Json.Nodes;

namespace Game.Backend;

public enum SessionResult
{
    WIN,
    LOSS,
    TIE,
}

/// <summary>A match that two play in turns, as far as a message tells of it.</summary>
public sealed record GWSession(string sess_id, GWUser? user)
{
    public GWUser? current_initiator { get; init; }

    public string start_time { get; init; } = "";

    public long start_time_timestamp { get; init; }

    public string end_time { get; init; } = "";

    public long end_time_timestamp { get; init; }

    /// <summary>The state of each.</summary>
    public Dictionary<GWUser, string> users { get; } = [];

    public Dictionary<GWUser, long> session_scores { get; } = [];

    /// <summary>
    /// Result is null while no outcome is known. Records compare dictionaries by reference, so two
    /// sessions with equal contents are still unequal.
    /// </summary>
    public Dictionary<GWUser, (double Score, SessionResult? Result)> round_scores { get; } = [];
}

/// <summary>A finished match.</summary>
public sealed record GWHistoryRecord(
    GWUser owner, GWUser? opponent, string result, string sess_id, string league_id, DateTime? time, long timestamp, double score, double opponent_score);

public readonly record struct GWFriendRequest(string req_id, GWUser sender);

public enum GWGiftRequestDirection
{
    GIFT_REQUEST,
    GIFT_REPLY,
}

/// <summary>
/// expiry_timestamp is -1 for a reply and 0 for a request that came without one.
/// </summary>
public sealed record GWGiftRequest(string request_id, GWUser sender, GWGiftRequestDirection dir, long expiry_timestamp, List<JsonNode> items);
