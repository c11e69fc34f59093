using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>One item of a reward.</summary>
/// <param name="processed_on_server">The server has credited it already; the game only has to show it.</param>
public sealed record GWRewardState(double quantity, bool processed_on_server)
{
    public bool locally_updated { get; set; }
}

/// <param name="reward_items">By keys such as "currency:GRIND" or "item:" and the server's id.</param>
public sealed record GWRewardEntry(Guid id, string name, string? description, string? status, JsonNode? attribs, Dictionary<string, GWRewardState> reward_items)
{
    internal static GWRewardEntry Read(JsonNode reward) => new(
        Guid.Parse(reward.Need("id").Text()), reward["name"].Text(), reward["description"]?.Text(), reward["status"]?.Text(), reward["attribs"],
        reward["reward_items"].Members().ToDictionary(
            static item => item.Key,
            item => new GWRewardState(item.Value.Number(), reward["processed"]?[item.Key]?.GetValue<bool>() == true)));
}
