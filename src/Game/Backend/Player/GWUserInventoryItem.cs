namespace Game.Backend;

/// <summary>Something that a user owns.</summary>
public sealed class GWUserInventoryItem(string id) : GWOwnedItem(id)
{
    /// <summary>Has the server keep these attributes with the item.</summary>
    public void UpdateState(GWUser owner, IReadOnlyDictionary<string, string> new_attribs, string? tag) => owner.Writes.Ask(
        new BaseRequest(Endpoints.UpdateItem, tag, owner.mode, owner.id, Item_id).AddField("attribs", Json.From(new_attribs).ToJsonString()),
        data =>
        {
            update(data.Need("item"));
            Events.Inventory.OnUserInventoryItemUpdated.Raise(this, tag);
        },
        Events.Inventory.OnUserInventoryItemUpdateFailed.Raise);
}
