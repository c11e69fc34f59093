namespace Game.Backend.Events;

public static class Inventory
{
    public static readonly Signal<GWUserInventory, string?> OnUserInventoryRetrieved = new();
    public static readonly Signal<GWException, string?> OnUserInventoryListFailed = new();
    public static readonly Signal<GWUserInventory, GWUserInventoryItem, string?> OnUserInventoryItemCredited = new();

    /// <summary>Of an item or of a pack.</summary>
    public static readonly Signal<GWException, string?> OnUserInventoryItemCreditFailed = new();

    /// <summary>A pack was opened, and these were in it.</summary>
    public static readonly Signal<GWUserInventory, List<GWUserInventoryItem>, string?> OnUserInventoryItemsCredited = new();

    /// <summary>The pack's product id, after its contents.</summary>
    public static readonly Signal<string, string?> OnUserBundleCredited = new();
    public static readonly Signal<GWUserInventory, GWUserInventoryItem, string?> OnUserInventoryItemDebited = new();
    public static readonly Signal<GWException, string?> OnUserInventoryItemDebitFailed = new();
    public static readonly Signal<GWUserInventoryItem, string?> OnUserInventoryItemUpdated = new();
    public static readonly Signal<GWException, string?> OnUserInventoryItemUpdateFailed = new();
}
