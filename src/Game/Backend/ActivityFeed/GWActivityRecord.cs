using System.Text.Json.Nodes;

namespace Game.Backend.ActivityFeed;

/// <summary>A short note of what a user has done.</summary>
/// <param name="creation_ts">The same time in seconds since 1970.</param>
public sealed record GWActivityRecord(
    string? id, string? activity_type, string? source, GWUser creator, JsonObject? extra_data, DateTime creation_time, long creation_ts)
{
    /// <summary>Who may see it.</summary>
    public enum Scopes
    {
        ALL,
        APP,
        FRIENDS,
        USER,
    }

    internal static List<GWActivityRecord> ReadAll(JsonNode? reply) => [.. reply.Need("activities").Elements().Select(Read)];

    private static GWActivityRecord Read(JsonNode entry)
    {
        var time = entry.Need("creation_time").Date()!.Value;
        return new(
            entry.NeedTextOrNull("activity_id"), entry.NeedTextOrNull("activity_type"), entry.NeedTextOrNull("source"), UserReader.PersonOrBot(entry.Need("creator")),
            entry.NeedOrNull("extra_data")?.AsObject(), time, Timer.ConvertToUnixTime(time));
    }
}
