using System.Text.Json.Nodes;

namespace Game.Backend.Groups;

/// <summary>One configuration of a kind of group.</summary>
public sealed record GWGroupConfig(string group_type, string config_type, IReadOnlyList<JsonObject> config_data)
{
    internal static GWGroupConfig Read(JsonNode config) => new(
        config.Need("group_type").Text(), config.Need("config_type").Text(), [.. config.Need("config_data").Elements().Select(static entry => entry.AsObject())]);
}

/// <summary>Somebody asks to be let into a clan of the second kind.</summary>
public record GWClanZMembershipRequest(Guid request_id, GWUser user, DateTime? expiry_time);

/// <summary>Somebody asks to be let into a clan.</summary>
/// <param name="failed">The answer to it couldn't be booked.</param>
/// <param name="extra_data">Why not.</param>
public sealed record GWClanMembershipRequest(Guid request_id, GWUser user, DateTime? expiry_time, bool failed = false, JsonObject? extra_data = null)
    : GWClanZMembershipRequest(request_id, user, expiry_time)
{
    internal static GWClanMembershipRequest Read(JsonNode request) =>
        new(Guid.Parse(request.Need("request_id").Text()), UserReader.Person(request.Need("user")), request["expiry_time"].Date());
}

/// <param name="group">A team brings none.</param>
public readonly record struct GWGroupInvite(Guid id, DateTime sent_time, DateTime? expiry_time, GWUserGroup? group, string? role)
{
    internal static GWGroupInvite Read(JsonNode invite, GWUserGroup? group) =>
        new(Guid.Parse(invite.Need("id").Text()), invite["sent_time"].Date() ?? default, invite["expiry_time"].Date(), group, invite["role"]?.Text());
}

/// <summary>Something that happened in a clan.</summary>
/// <param name="actor">Who did it.</param>
public sealed record GWGroupTrailRecord(Guid group_id, string group_type, GWUser? actor, string event_name, DateTime event_time, JsonObject? event_data)
{
    internal static GWGroupTrailRecord Read(JsonNode entry) => new(
        Guid.Parse(entry.Need("group_id").Text()), entry.Need("group_type").Text(), entry["user"] is { } person ? UserReader.Person(person) : null,
        entry.Need("evt").Text(), entry["evt_time"].Date() ?? default, entry["evt_data"]?.AsObject());
}
