using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>A match that a user has finished.</summary>
/// <param name="creator">Who began it: the owner or his opponent, if anybody said.</param>
/// <param name="league_id">For which league it counted.</param>
public sealed record GWHistoryRecord(GWUser owner, GWUser? creator, GWUser? oppn, string? result, string? sess_id, string? league_id)
{
    public DateTime start_time { get; init; }

    public DateTime end_time { get; init; }

    /// <summary>0 without a time.</summary>
    public long start_time_timestamp { get; init; }

    public long end_time_timestamp { get; init; }

    /// <summary>-1 until a reply tells it.</summary>
    public double my_score { get; init; } = -1;

    public double oppn_score { get; init; } = -1;

    public JsonObject? my_custom_data { get; init; }

    public JsonObject? oppn_custom_data { get; init; }

    internal static GWHistoryRecord Read(JsonNode entry, GWUser owner)
    {
        var (oppn, start, end) = (UserReader.Person(entry.NeedOrNull("oppn")), entry["start_time"].Date(), entry["end_time"].Date());
        var creator = entry["creator"] is { } isOwn ? isOwn.Flag() ? owner : oppn : null;
        return new(owner, creator, oppn, entry.NeedTextOrNull("result"), entry.NeedTextOrNull("sess_id"), entry["league_id"]?.Text())
        {
            start_time = start ?? default,
            end_time = end ?? default,
            start_time_timestamp = start is { } from ? Timer.ConvertToUnixTime(from) : 0,
            end_time_timestamp = end is { } to ? Timer.ConvertToUnixTime(to) : 0,
            my_score = entry["score"]?.Number() ?? -1,
            oppn_score = entry["oppn_score"]?.Number() ?? -1,
            my_custom_data = entry.NeedOrNull("extra")?["custom"]?.AsObject(),
            oppn_custom_data = entry.NeedOrNull("oppn_extra")?["custom"]?.AsObject(),
        };
    }
}
