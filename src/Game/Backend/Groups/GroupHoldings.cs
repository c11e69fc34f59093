using System.Text.Json.Nodes;

namespace Game.Backend.Groups;

/// <summary>A group's named numbers.</summary>
public sealed class GWGroupProfileScores(GWUserGroup parent)
{
    public GWUserGroup parent { get; } = parent;

    public Dictionary<string, double> scores { get; } = [];

    public void set(JsonNode data) => scores.ReplaceWith(data);
}

public sealed class GWGroupWallet(GWUserGroup parent)
{
    public GWUserGroup parent { get; } = parent;

    public Dictionary<string, double> currencies { get; } = [];

    public float get(string currency = "currency") => (float)currencies[currency];

    public void set(JsonNode data)
    {
        if (data["currencies"] is { } balances)
            currencies.ReplaceWith(balances);
    }
}

/// <summary>Fetched by itself: no other reply tells of a group's items.</summary>
public sealed class GWGroupInventory(GWUserGroup owner)
{
    public GWUserGroup owner { get; } = owner;

    /// <summary>By their ids.</summary>
    public Dictionary<string, GWGroupInventoryItem> items { get; } = [];
}

public sealed class GWGroupInventoryItem(string id = "") : GWOwnedItem(id);
