/*
 * Asks the server for a group's items and for changes to them, then copies the answer into the
 * local objects. Listing replaces the whole inventory, while credit, debit and transfer share
 * Change, which refreshes one item. The local copy is written first and the event raised after it,
 * so listeners find the new state. Units are not added up here.
 */
using System.Text.Json.Nodes;
using static Game.Backend.Endpoint;
using Hub = Game.Backend.Events.Groups.Inventory;

namespace Game.Backend.Groups;

/// <summary>A group's items. Only the server counts them.</summary>
public static class GroupInventoryManager
{
    /// <summary>
    /// The first place takes the kind, the second the group, and the user fills the next two; Ask
    /// passes them in that order. Only the item update has a fifth, for the item's id.
    /// </summary>
    private const string Path = "inventory/groups/{0}/{1}/user/{2}/{3}/";

    private static readonly Endpoint List = Get(Path + "list", Hub.OnGroupInventoryListFailed);
    private static readonly Endpoint Credit = Post(Path + "credit", Hub.OnGroupInventoryItemCreditFailed);
    private static readonly Endpoint Debit = Post(Path + "debit", Hub.OnGroupInventoryItemDebitFailed);
    private static readonly Endpoint Transfer = Post(Path + "transfer", Hub.OnGroupInventoryItemTransferFailed);
    private static readonly Endpoint Update = Post(Path + "item/{4}", Hub.OnGroupInventoryItemUpdateFailed);

    public static void ListGroupInventory(GWGroupInventory inv, GWUserGroup group, GWUser user, string? TAG = null) => Ask(List, group, user, TAG).Execute(data =>
    {
        // ToList reads all items before the old ones are cleared. Without it the reading would
        // wait for the loop, and a bad entry would leave the inventory half filled.
        var items = data.Need("items").Elements().Select(Read).ToList();
        inv.items.Clear();
        // Should an id come twice, the later entry wins.
        foreach (var item in items)
            inv.items[item.Item_id] = item;
        Hub.OnGroupInventoryRetrieved.Raise(inv, TAG);
    });

    public static void CreditItem(GWGroupInventory inv, GWUserGroup group, GWUser user, string item_id, long units = 1, string? TAG = null) =>
        Change(Ask(Credit, group, user, TAG), inv, item_id, units, item => Hub.OnGroupInventoryItemCredited.Raise(inv, item, TAG));

    public static void DebitItem(GWGroupInventory inv, GWUserGroup group, GWUser user, string item_id, long units = 1, string? TAG = null) =>
        Change(Ask(Debit, group, user, TAG), inv, item_id, units, item => Hub.OnGroupInventoryItemDebited.Raise(inv, item, TAG));

    /// <param name="target_type">"clan", "clanz" or "faction".</param>
    public static void TransferItem(
        GWGroupInventory inv, GWUserGroup group, GWUser user, string target_type, string target_id, string item_id, long units = 1, string? TAG = null) =>
        Change(
            Ask(Transfer, group, user, TAG), inv, item_id, units, item => Hub.OnGroupInventoryItemTransferred.Raise(item, target_type, target_id, TAG),
            new() { ["target_type"] = target_type, ["target_id"] = target_id });

    /// <summary>
    /// Works on the item alone and touches no inventory, so an item held outside one can be updated
    /// too.
    /// </summary>
    public static void UpdateGroupItem(
        GWUserGroup group, GWUser user, GWGroupInventoryItem item, IReadOnlyDictionary<string, string>? new_attribs = null,
        IReadOnlyDictionary<string, long>? new_resources = null, IReadOnlyDictionary<string, string>? new_locations = null, string? TAG = null) =>
        Update.Ask(TAG, GroupResources.KindOf(group), group, user, item.Item_id).AddItemState(new_attribs, new_resources, new_locations).Execute(data =>
        {
            item.update(data.Need("item"));
            Hub.OnGroupInventoryItemUpdated.Raise(item, TAG);
        });

    private static BaseRequest Ask(Endpoint row, GWUserGroup group, GWUser user, string? tag) => row.Ask(tag, GroupResources.KindOf(group), group, user);

    private static GWGroupInventoryItem Read(JsonNode told)
    {
        var item = new GWGroupInventoryItem();
        item.update(told);
        return item;
    }

    /// <summary>
    /// Sends the item's id and units, plus the target's fields for a transfer, and reads the
    /// returned item into the inventory before calling done.
    /// </summary>
    private static void Change(
        BaseRequest request, GWGroupInventory inv, string id, long units, Action<GWGroupInventoryItem> done, Dictionary<string, string>? target = null) =>
        request.AddField("item_id", id).AddField("units", units).AddEach("", target).Execute(data =>
        {
            // Looked up before an item is made, so that a failure here adds no blank entry.
            var told = data.Need("item");
            // A known item is updated in place, keeping references to it good; an unknown one is
            // added under the id that was asked for.
            if (!inv.items.TryGetValue(id, out var item))
                inv.items[id] = item = new(id);
            item.update(told);
            done(item);
        });
}
