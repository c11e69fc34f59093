using System.Globalization;
using Game.Backend;
using Hub = Game.Backend.Events.Inventory;

namespace Game.Data;

/// <summary>What the signed-in player owns, by the game's own item ids. A change counts at once, as in the wallet.</summary>
public sealed class UserInventory
{
    public const string TAG_FETCH = "INV_FETCH";
    public const string TAG_REFRESH = "INV_REFRESH";

    public readonly Signal<CallBacktype, string?> InventoryUpdated = new();
    public readonly Signal<string?> InventoryUpdateFailed = new();
    public readonly Signal<CallBacktype, InventoryItem, string?> InventoryCreditted = new();
    public readonly Signal<string?> InventoryCreditFailed = new();
    public readonly Signal<CallBacktype, InventoryItem, string?> InventoryDebited = new();
    public readonly Signal<string?> InventoryDebitFailed = new();

    private readonly Dictionary<int, InventoryItem> mItems = [];
    private readonly GWUser user;

    public UserInventory(GWUser user, Subscriptions listening)
    {
        this.user = user;
        TakeCounts();
        foreach (var unsent in user.Writes.Pending.Where(static write => write.ItemId != 0))
            Hold(unsent.ItemId, unsent.Target);
        listening.To(user.inventory.Changed, TakeCounts);
        listening.To(Hub.OnUserInventoryRetrieved, (_, tag) => InventoryUpdated.Raise(CallBacktype.SERVER, tag));
        listening.To(Hub.OnUserInventoryListFailed, (_, tag) => InventoryUpdateFailed.Raise(tag));
        listening.To(Hub.OnUserInventoryItemCredited, (_, item, tag) => Confirm(InventoryCreditted, item, tag));
        listening.To(Hub.OnUserInventoryItemsCredited, (_, items, tag) => items.ForEach(item => Confirm(InventoryCreditted, item, tag)));
        listening.To(Hub.OnUserInventoryItemCreditFailed, (_, tag) => InventoryCreditFailed.Raise(tag));
        listening.To(Hub.OnUserInventoryItemDebited, (_, item, tag) => Confirm(InventoryDebited, item, tag));
        listening.To(Hub.OnUserInventoryItemDebitFailed, (_, tag) => InventoryDebitFailed.Raise(tag));
    }

    /// <summary>None while offline.</summary>
    public static UserInventory? pInstance => ProfileManager.Instance.mUserProfile?._UserInventory;

    public IReadOnlyCollection<InventoryItem> Items => mItems.Values;

    /// <summary>-1 when he has never held it.</summary>
    public long GetItemCount(int itemId) => mItems.TryGetValue(itemId, out var item) ? item._Count + item._CountDelta : -1;

    public bool HasItem(int itemID) => mItems.ContainsKey(itemID);

    /// <summary>The server has booked at least one.</summary>
    public bool HasItemCount(int ItemID) => GetInventoryItem(ItemID)?._Count > 0;

    public InventoryItem? GetInventoryItem(int id) => mItems.GetValueOrDefault(id);

    /// <param name="aStorePackFlag">It is a pack: the server credits what its catalogue says is in it.</param>
    /// <returns>How many he has now.</returns>
    public long AddItem(int itemId, bool updateServer, int itemCount, string? TAG, bool aStorePackFlag = false)
    {
        var isNew = !HasItem(itemId);
        var item = Hold(itemId);
        user.inventory.CreditItem(item._ExternalID1, itemCount, TAG, aStorePackFlag, itemId, send: updateServer || isNew);
        if (aStorePackFlag)
            ProfileManager.Instance.SavePackInProfile(itemId);
        InventoryCreditted.Raise(CallBacktype.LOCAL, item, TAG);
        return GetItemCount(itemId);
    }

    /// <summary>Shows what the server has credited by itself, until it next tells of any item.</summary>
    public long AddItemLocally(int itemId, string backendId, int count, string? TAG = null)
    {
        var item = Hold(itemId, backendId);
        item._Count += count;
        InventoryCreditted.Raise(CallBacktype.LOCAL, item, TAG);
        return item._Count;
    }

    /// <summary>The caller has checked the count: the server refuses what isn't covered.</summary>
    public long RemoveItem(int itemId, bool updateServer, int itemCount, string? TAG)
    {
        if (GetInventoryItem(itemId) is { } item)
        {
            user.inventory.DebitItem(item._ExternalID1, itemCount, TAG, itemId, updateServer);
            InventoryDebited.Raise(CallBacktype.LOCAL, item, TAG);
        }
        return GetItemCount(itemId);
    }

    /// <summary>Sends all that is waiting.</summary>
    public void Save() => user.Writes.SendAll();

    public void Sync(string? TAG = null) => user.inventory.Refresh(TAG ?? TAG_FETCH);

    public void Refresh() => Sync(TAG_REFRESH);

    private static int? GameIdOf(GWUserInventoryItem item) =>
        int.TryParse(item.Attribs.GetValueOrDefault("game_id"), CultureInfo.InvariantCulture, out var id) ? id : null;

    // The server knows every item by its number too, so one without a row in the store is never lost.
    private static string BackendIdOf(int itemId)
    {
        var tables = StaticGameData.Instance;
        foreach (var shelf in (StoreShelf[])[tables.PvpPacksStore, tables.CricketerCardStore, tables.GeneralStore, tables.SocialStore])
            if (shelf.TryGet(itemId, out var product) && product._BackendInventoryID.Length > 0)
                return product._BackendInventoryID;
        return $"item_{itemId}";
    }

    private InventoryItem Hold(int itemId, string? backendId = null) =>
        GetInventoryItem(itemId) ?? (mItems[itemId] = new(user, itemId, backendId is { Length: > 0 } ? backendId : BackendIdOf(itemId)));

    private void TakeCounts()
    {
        foreach (var item in mItems.Values)
            item.Take(null);
        foreach (var told in user.inventory.items.Values)
            if (GameIdOf(told) is { } id)
                Hold(id, told.Item_id).Take(told);
            else
                Log.Warning($"Failed to get game id for inventory Item with ID <{told.Item_id}>");
    }

    private void Confirm(Signal<CallBacktype, InventoryItem, string?> listeners, GWUserInventoryItem told, string? tag)
    {
        if (GameIdOf(told) is { } id)
            listeners.Raise(CallBacktype.SERVER, mItems[id], tag);
    }
}
