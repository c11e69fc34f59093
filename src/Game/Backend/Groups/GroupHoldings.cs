/*
 * Keeps local copies of a group's scores, balances and items, each tied to the group it belongs
 * to. Requests go through GroupResources or GroupInventoryManager, which write the reply into the
 * same object and then raise an event. Until that reply comes the copies show the former state, as
 * the methods that send return nothing.
 */
using System.Text.Json.Nodes;
using static Game.Backend.Groups.GroupInventoryManager;

namespace Game.Backend.Groups;

/// <summary>A group's named numbers.</summary>
public sealed class GWGroupProfileScores(GWUserGroup parent)
{
    public GWUserGroup parent { get; } = parent;

    public Dictionary<string, double> scores { get; } = [];

    public void set(JsonNode data) => scores.ReplaceWith(data);

    /// <param name="score_update">With a sign in front a number is added, without one it takes the score's place.</param>
    public void UpdateScores(GWUser caller, IReadOnlyDictionary<string, string> score_update, string? league_id = null, string? TAG = null) =>
        GroupResources.Update(this, caller, score_update, league_id, TAG);

    public void Refresh(GWUser caller, string? TAG = null) => GroupResources.Refresh(this, caller, TAG);

    /// <summary>
    /// Works out the new scores locally when a reply to an update brings none;
    /// GroupResources.Update calls it only then.
    /// </summary>
    internal void Apply(IReadOnlyDictionary<string, string> changes)
    {
        // The sign belongs to the number and also marks it as a difference. With 10 stored, "+5"
        // gives 15, "-3" gives 7 and "5" gives 5; a score not yet known counts as 0.
        foreach (var (name, change) in changes)
            scores[name] = ((JsonNode)change).Number() + (change[0] is '+' or '-' ? scores.GetValueOrDefault(name) : 0);
    }
}

public sealed class GWGroupWallet(GWUserGroup parent)
{
    public GWUserGroup parent { get; } = parent;

    public Dictionary<string, double> currencies { get; } = [];

    /// <summary>
    /// Throws KeyNotFoundException for a currency that the wallet doesn't hold, as before the first
    /// reply. The stored double is narrowed to float, so large balances can lose digits.
    /// </summary>
    public float get(string currency = "currency") => (float)currencies[currency];

    public void set(JsonNode data)
    {
        // A reply without "currencies" leaves the known balances alone.
        if (data["currencies"] is { } balances)
            currencies.ReplaceWith(balances);
    }

    public void Refresh(string? TAG = null) => GroupResources.Refresh(this, TAG);

    /// <summary>
    /// The parameter hides the property of the same name: these are the amounts to take, not the
    /// balances. The wallet changes only by the balances in the reply.
    /// </summary>
    public void Debit(IReadOnlyDictionary<string, float> currencies, string? TAG = null) => GroupResources.Change(this, currencies, isCredit: false, TAG);

    public void Credit(IReadOnlyDictionary<string, float> currencies, string? TAG = null) => GroupResources.Change(this, currencies, isCredit: true, TAG);
}

/// <summary>Fetched by itself: no other reply tells of a group's items.</summary>
public sealed class GWGroupInventory(GWUserGroup owner)
{
    public GWUserGroup owner { get; } = owner;

    /// <summary>By their ids.</summary>
    public Dictionary<string, GWGroupInventoryItem> items { get; } = [];

    public void ListGroupInventory(GWUser initiator, string? TAG = null) => GroupInventoryManager.ListGroupInventory(this, owner, initiator, TAG);

    public void Refresh(GWUser initiator, string? TAG = null) => ListGroupInventory(initiator, TAG);

    public void CreditItem(GWUser initiator, string item_id, long units = 1, string? TAG = null) =>
        GroupInventoryManager.CreditItem(this, owner, initiator, item_id, units, TAG);

    public void DebitItem(GWUser initiator, string item_id, long units = 1, string? TAG = null) =>
        GroupInventoryManager.DebitItem(this, owner, initiator, item_id, units, TAG);

    public void TransferItem(GWUser initiator, string target_type, string target_id, string item_id, long units = 1, string? TAG = null) =>
        GroupInventoryManager.TransferItem(this, owner, initiator, target_type, target_id, item_id, units, TAG);
}

public sealed class GWGroupInventoryItem(string id = "") : GWOwnedItem(id)
{
    /// <summary>
    /// An item doesn't know its group, so the caller has to name it. The reply is read into this
    /// very item.
    /// </summary>
    public void UpdateState(
        GWUserGroup group, GWUser initiator, IReadOnlyDictionary<string, string>? new_attribs = null, IReadOnlyDictionary<string, long>? new_resources = null,
        IReadOnlyDictionary<string, string>? new_locations = null, string? TAG = null) =>
        UpdateGroupItem(group, initiator, this, new_attribs, new_resources, new_locations, TAG);
}
