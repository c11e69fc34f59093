using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>Something that a user owns, as the server last told it.</summary>
public sealed class GWUserInventoryItem(string id)
{
    /// <summary>The server's id; the game's own is the attribute "game_id".</summary>
    public string Item_id => id;

    public string Item_class { get; private set; } = "";

    public long Units { get; internal set; }

    public long Level { get; private set; }

    public IReadOnlyDictionary<string, string> Attribs { get; private set; } = new Dictionary<string, string>();

    /// <summary>What the reply doesn't name stays as it is.</summary>
    public void update(JsonNode item)
    {
        Item_class = item["item_class"]?.Text() ?? Item_class;
        Units = item["units"]?.Whole() ?? Units;
        Level = item["level"]?.Whole() ?? Level;
        Attribs = item["attribs"]?.Members().ToDictionary(static member => member.Key, static member => member.Value.Text()) ?? Attribs;
    }

    /// <summary>Has the server keep these attributes with the item.</summary>
    public void UpdateState(GWUser owner, IReadOnlyDictionary<string, string> new_attribs, string? tag) => owner.Writes.Ask(
        new BaseRequest(Endpoints.UpdateItem, tag, owner.mode, owner.id, id).AddField("attribs", Json.From(new_attribs).ToJsonString()),
        data =>
        {
            update(data.Need("item"));
            Events.Inventory.OnUserInventoryItemUpdated.Raise(this, tag);
        },
        Events.Inventory.OnUserInventoryItemUpdateFailed.Raise);
}
