namespace Game.Backend;

/// <summary>Something that a user owns.</summary>
public sealed class GWUserInventoryItem(string id) : GWOwnedItem(id)
{
    /// <summary>Has the server keep these with the item. What isn't given stays as it is.</summary>
    public void UpdateState(
        GWUser owner, IReadOnlyDictionary<string, string>? new_attribs, IReadOnlyDictionary<string, long>? new_resources = null,
        IReadOnlyDictionary<string, string>? new_locations = null, string? tag = null) => owner.Writes.Ask(
        new BaseRequest(Endpoints.UpdateItem, tag, owner.mode, owner.id, Item_id).AddItemState(new_attribs, new_resources, new_locations),
        data =>
        {
            update(data.Need("item"));
            Events.Inventory.OnUserInventoryItemUpdated.Raise(this, tag);
        },
        Events.Inventory.OnUserInventoryItemUpdateFailed.Raise);
}
