/*
 * Keeps one item's state and merges server replies into it. Read starts from an empty item and
 * runs it through update, which takes each field that the reply names and keeps the old value
 * otherwise. GWOwnedItem adds the state that only a held item has, by overriding update and
 * calling the base first. A JSON null reads like a missing field, so it can't reset anything.
 */
using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>Something that can be owned, as the server last told it.</summary>
public class GWInventoryItem(string id = "")
{
    /// <summary>The server's id; the game's own is the attribute "game_id".</summary>
    public string Item_id { get; private set; } = id;

    public string Item_class { get; private set; } = "";

    /// <summary>
    /// Settable within the assembly because GWUserInventory.HandleRewards adds a reward's quantity
    /// here itself. The next reply that names units overwrites that sum: 5 held and 2 rewarded show
    /// 7 until then.
    /// </summary>
    public long Units { get; internal set; }

    public long Level { get; private set; }

    public string Usage_period { get; private set; } = "";

    public string Item_code { get; private set; } = "";

    public string Item_type { get; private set; } = "";

    public long Upgrade_health { get; private set; }

    public long Stashed_units { get; private set; }

    public IReadOnlyDictionary<string, string> Attribs { get; private set; } = new Dictionary<string, string>();

    /// <summary>The ids of other items.</summary>
    public IReadOnlySet<string> Linked_items { get; private set; } = new HashSet<string>();

    internal static GWInventoryItem Read(JsonNode told)
    {
        var item = new GWInventoryItem();
        item.update(told);
        return item;
    }

    /// <summary>What the reply doesn't name stays as it is.</summary>
    public virtual void update(JsonNode item)
    {
        Item_id = item["item_id"]?.Text() ?? Item_id;
        Item_class = item["item_class"]?.Text() ?? Item_class;
        update_units(item);
        Level = item["level"]?.Whole() ?? Level;
        Usage_period = item["usage_period"]?.Text() ?? Usage_period;
        Item_code = item["item_code"]?.Text() ?? Item_code;
        Item_type = item["item_type"]?.Text() ?? Item_type;
        Upgrade_health = item["upgrade_health"]?.Whole() ?? Upgrade_health;
        Stashed_units = item["stashed_units"]?.Whole() ?? Stashed_units;
        // Replaced as a whole, not merged: a name that the new attribs lack is gone afterwards.
        Attribs = item["attribs"]?.Texts() ?? Attribs;
        Linked_items = item["linked_items"]?.Elements().Select(Json.Text).ToHashSet() ?? Linked_items;
    }

    public void update_units(JsonNode item) => Units = item["units"]?.Whole() ?? Units;
}

/// <summary>An item in somebody's hands.</summary>
public abstract class GWOwnedItem(string id) : GWInventoryItem(id)
{
    public IReadOnlyDictionary<string, long> resources { get; private set; } = new Dictionary<string, long>();

    public bool blocked { get; private set; }

    public string? block_reason { get; private set; }

    /// <summary>The ids of its timers, by their names.</summary>
    public IReadOnlyDictionary<string, string> running_timers { get; private set; } = new Dictionary<string, string>();

    public override void update(JsonNode item)
    {
        base.update(item);
        // The flag and the reason are kept separately. A reply with blocked false and no
        // block_reason leaves the earlier reason standing, so check blocked before showing it.
        blocked = item["blocked"]?.Flag() ?? blocked;
        block_reason = item["block_reason"]?.Text() ?? block_reason;
        resources = item["resources"]?.Members().ToDictionary(static member => member.Key, static member => member.Value.Whole()) ?? resources;
        running_timers = item["running_timers"]?.Texts() ?? running_timers;
    }
}
