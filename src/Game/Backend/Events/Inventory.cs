/*
 * Announces the outcome of inventory calls through static signals that the whole program shares.
 * Those called global carry the GWInventory types, those called user mostly the GWUserInventory
 * types. A failure brings just the exception and a nullable text, so its arguments name neither
 * the inventory nor the item concerned.
 */
namespace Game.Backend.Events;

public static class Inventory
{
    /// <summary>The text is the filter.</summary>
    public static readonly Signal<GWInventory, string?, string?> OnGlobalInventoryRetrieved = new();
    public static readonly Signal<GWException, string?> OnGlobalInventoryListFailed = new();
    public static readonly Signal<GWInventoryItem, string?> OnGlobalItemDetailsRetrieved = new();
    public static readonly Signal<GWException, string?> OnGlobalItemDetailsFailed = new();
    /// <summary>
    /// Several items come as a plain list; a single item has its own signal above, so a handler for
    /// one has to be added to the other as well.
    /// </summary>
    public static readonly Signal<List<GWInventoryItem>, string?> OnGlobalItemsRetrieved = new();
    public static readonly Signal<GWException, string?> OnGlobalItemsFailed = new();
    public static readonly Signal<GWUserInventory, string?> OnUserInventoryRetrieved = new();
    public static readonly Signal<GWException, string?> OnUserInventoryListFailed = new();
    /// <summary>
    /// The inventory comes first and then the item, in the same order as for a release, a credit
    /// and a debit, so one handler fits all four.
    /// </summary>
    public static readonly Signal<GWUserInventory, GWUserInventoryItem, string?> OnUserInventoryItemAcquired = new();
    public static readonly Signal<GWException, string?> OnUserInventoryItemAcquisitionFailed = new();
    public static readonly Signal<GWUserInventory, GWUserInventoryItem, string?> OnUserInventoryItemReleased = new();
    public static readonly Signal<GWException, string?> OnUserInventoryItemReleaseFailed = new();
    public static readonly Signal<GWUserInventory, GWUserInventoryItem, string?> OnUserInventoryItemCredited = new();

    /// <summary>Of an item or of a pack.</summary>
    public static readonly Signal<GWException, string?> OnUserInventoryItemCreditFailed = new();

    /// <summary>A pack was opened, and these were in it.</summary>
    public static readonly Signal<GWUserInventory, List<GWUserInventoryItem>, string?> OnUserInventoryItemsCredited = new();

    /// <summary>The pack's product id, after its contents.</summary>
    public static readonly Signal<string, string?> OnUserBundleCredited = new();
    public static readonly Signal<GWUserInventory, GWUserInventoryItem, string?> OnUserInventoryItemDebited = new();
    public static readonly Signal<GWException, string?> OnUserInventoryItemDebitFailed = new();
    /// <summary>
    /// Hands over the item without the inventory as an argument, so a handler written for a credit
    /// or a debit doesn't fit here.
    /// </summary>
    public static readonly Signal<GWUserInventoryItem, string?> OnUserInventoryItemUpdated = new();
    public static readonly Signal<GWException, string?> OnUserInventoryItemUpdateFailed = new();

    /// <summary>The kind and the id of the group that got it.</summary>
    public static readonly Signal<GWUserInventoryItem, string, string, string?> OnUserInventoryItemTransferred = new();
    public static readonly Signal<GWException, string?> OnUserInventoryItemTransferFailed = new();

    /// <summary>The text is "all", or a list of ids.</summary>
    public static readonly Signal<GWUserInventory, GWUser, string, string?> OnUserInventoryClearSuccess = new();
    public static readonly Signal<GWException, string?> OnUserInventoryClearFailed = new();
}
