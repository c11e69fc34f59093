/*
 * Asks the server for catalogue entries and hands the answers on through events. The two static
 * fetches read fresh items for their listeners and leave Items alone. Refresh replaces Items, so
 * after a filtered call the list holds only what that reply named.
 */
namespace Game.Backend;

/// <summary>All that there is to own, as the server lists it.</summary>
public sealed class GWInventory
{
    public List<GWInventoryItem> Items { get; } = [];

    public static void FetchGlobalItemDetails(string item_id, string? tag) => Endpoints.CatalogueItem.Ask(tag, item_id).Execute(data =>
        Events.Inventory.OnGlobalItemDetailsRetrieved.Raise(GWInventoryItem.Read(data.Need("item")), tag));

    public static void FetchMultipleItems(IEnumerable<string> item_ids, string? tag) =>
        Endpoints.CatalogueItems.Ask(tag).AddEach("", item_ids.Select(static id => KeyValuePair.Create("item_id", id))).Execute(data =>
            Events.Inventory.OnGlobalItemsRetrieved.Raise([.. data.Need("items").Elements().Select(GWInventoryItem.Read)], tag));

    public void Refresh(string? filter_status = null, string? tag = null) => Endpoints.ListCatalogue.Ask(tag).AddIfFilled("status", filter_status).Execute(data =>
    {
        // Reads the whole reply before the old list is cleared, so an entry that throws leaves
        // Items as it was.
        var told = data.Need("items").Elements().Select(GWInventoryItem.Read).ToList();
        Items.Clear();
        Items.AddRange(told);
        Events.Inventory.OnGlobalInventoryRetrieved.Raise(this, filter_status, tag);
    });
}
