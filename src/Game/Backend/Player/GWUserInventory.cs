using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>All that a user owns.</summary>
public sealed class GWUserInventory(GWUser owner)
{
    private const string Units = "units";

    /// <summary>The server has told of an item, or of all. It comes before any event, while the write is still pending.</summary>
    internal readonly Signal Changed = new();

    /// <summary>By the server's ids.</summary>
    public Dictionary<string, GWUserInventoryItem> items { get; } = [];

    /// <summary>What the credits and debits that aren't booked yet add up to. A pack counts as one of itself until it is opened.</summary>
    public long PendingChange(int productId)
    {
        var (pending, sum) = (owner.Writes.Pending, 0L);
        for (var index = 0; index < pending.Count; index++)
            if (pending[index] is var write && write.ItemId == productId)
                sum += write.Kind.UnitSign * (write.Body[Units]?.Whole() ?? 1);
        return sum;
    }

    public void Refresh(string? tag) => owner.Writes.Ask(
        new BaseRequest(Endpoints.ListInventory, tag),
        data =>
        {
            update(data);
            Events.Inventory.OnUserInventoryRetrieved.Raise(this, tag);
        },
        Events.Inventory.OnUserInventoryListFailed.Raise);

    /// <param name="aStorePackFlag">The server opens it and credits what is in it.</param>
    public void CreditItem(string item_id, long units, string? tag, bool aStorePackFlag, int productId, bool send = true)
    {
        if (!aStorePackFlag && units > 0)
            owner.Writes.Add(new(WriteKind.Credit, new() { [Units] = (double)units }, tag, item_id, productId), send);
        for (var pack = 0; aStorePackFlag && pack < units; pack++)
            owner.Writes.Add(new(WriteKind.Bundle, [], tag, item_id, productId), send);
    }

    public void DebitItem(string item_id, long units, string? tag, int productId, bool send = true)
    {
        if (units > 0)
            owner.Writes.Add(new(WriteKind.Debit, new() { [Units] = (double)units }, tag, item_id, productId), send);
    }

    public void AcquireItem(string item_id, long units, string? tag) => Change(WriteKind.Acquire, item_id, units, tag, []);

    public void ReleaseItem(string item_id, long units, string? tag) => Change(WriteKind.Release, item_id, units, tag, []);

    /// <param name="target_type">"clan", "clanz" or "faction": a group of his.</param>
    public void TransferItem(string target_type, string target_id, string item_id, long units, string? tag) =>
        Change(WriteKind.Transfer, item_id, units, tag, new() { ["target_type"] = target_type, ["target_id"] = target_id });

    /// <param name="item_ids">"all", or a list of ids as JSON.</param>
    public void ClearInventory(string item_ids, string? tag)
    {
        ModuleRequest.NeedLogin(owner, "user");
        owner.Writes.Add(new(WriteKind.Clear, new() { ["item_ids"] = item_ids }, tag));
    }

    public void ClearInventory(IReadOnlyList<string> item_ids, string? tag) => ClearInventory(
        new JsonArray([.. item_ids.Select(id => (JsonNode)(items.ContainsKey(id) ? id : throw new ArgumentException($"Item id {id} not found in inventory")))]).ToJsonString(), tag);

    /// <summary>Takes a whole listing; of two items with one id the first.</summary>
    internal void update(JsonNode? listing)
    {
        if (listing?["owned_items"] is not { } owned)
            return;
        var entries = owned.Elements().DistinctBy(static entry => entry["item_id"].Text()).ToList();
        items.Clear();
        Read(entries, "");
    }

    /// <summary>Shows the items of a reward that the server has credited by itself; one that he never held comes with the next listing.</summary>
    internal void HandleRewards(Dictionary<string, GWRewardState> rewards)
    {
        foreach (var (key, state) in rewards)
            if (state.processed_on_server && key.Split(':') is ["vault" or "item" or "inventory", var id, ..] && items.TryGetValue(id, out var item))
            {
                item.Units += (long)state.quantity;
                state.locally_updated = true;
                Changed.Raise();
            }
    }

    internal Action TakeItem(Write write, JsonNode? data)
    {
        // The server may know the item by another id than the one that it was asked for.
        var updated = Read(data.Need("updated_items").Elements(), write.Target);
        var item = updated.Find(each => each.Item_id == write.Target) ?? updated.Single();
        var told = write.Kind == WriteKind.Credit ? Events.Inventory.OnUserInventoryItemCredited : Events.Inventory.OnUserInventoryItemDebited;
        return () => told.Raise(this, item, write.Tag);
    }

    internal Action TakeOne(Write write, JsonNode? data)
    {
        var item = Read([data.Need("item")], write.Target).Single();
        if (write.Kind == WriteKind.Transfer)
            return () => Events.Inventory.OnUserInventoryItemTransferred.Raise(item, write.Body["target_type"].Text(), write.Body["target_id"].Text(), write.Tag);
        var told = write.Kind == WriteKind.Acquire ? Events.Inventory.OnUserInventoryItemAcquired : Events.Inventory.OnUserInventoryItemReleased;
        return () => told.Raise(this, item, write.Tag);
    }

    internal Action TakeClearing(Write write)
    {
        var ids = write.Body["item_ids"].Text();
        foreach (var id in ids == "all" ? [.. items.Keys] : JsonNode.Parse(ids).Elements().Select(Json.Text))
            items.Remove(id);
        Changed.Raise();
        return () => Events.Inventory.OnUserInventoryClearSuccess.Raise(this, owner, ids, write.Tag);
    }

    internal Action TakeBundle(Write write, JsonNode? data)
    {
        var contents = Read(data.Need("updated_items").Elements(), write.Target);
        var balances = data!["updated_wallet"];
        owner.wallet.update(balances);
        return () =>
        {
            Events.Inventory.OnUserInventoryItemsCredited.Raise(this, contents, write.Tag);
            if (balances != null)
                Events.Wallet.OnWalletCreditSuccess.Raise(owner.wallet, "BundleCredit");
            Events.Inventory.OnUserBundleCredited.Raise(write.ItemId.ToString(CultureInfo.InvariantCulture), write.Tag);
        };
    }

    private void Change(WriteKind kind, string item_id, long units, string? tag, JsonObject body)
    {
        body[Units] = (double)units;
        var isKnown = int.TryParse(items.GetValueOrDefault(item_id)?.Attribs.GetValueOrDefault("game_id"), CultureInfo.InvariantCulture, out var product);
        owner.Writes.Add(new(kind, body, tag, item_id, isKnown ? product : 0));
    }

    private List<GWUserInventoryItem> Read(IEnumerable<JsonNode> entries, string idWhenUnnamed)
    {
        var read = new List<GWUserInventoryItem>();
        foreach (var entry in entries)
        {
            var id = entry["item_id"]?.Text() ?? idWhenUnnamed;
            if (!items.TryGetValue(id, out var item))
                items[id] = item = new(id);
            item.update(entry);
            read.Add(item);
        }
        Changed.Raise();
        return read;
    }
}
