using System.Text.Json.Nodes;

namespace Game.Backend.Groups;

/// <summary>Texts that a group keeps at the server, as one reply told them.</summary>
public sealed record GWGroupState(GWUserGroup owner, string version, IReadOnlyList<GWAppStateEntry> entries)
{
    internal static GWGroupState Read(GWUserGroup owner, JsonNode? reply, string list) =>
        new(owner, reply.Need("version").Text(), [.. reply.Need(list).Elements().Select(GWAppStateEntry.Read)]);
}
