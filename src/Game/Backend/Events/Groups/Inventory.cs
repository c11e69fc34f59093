/*
 * Holds the signals for a group's inventory: listing it, and crediting, debiting, transferring or
 * updating an item. Unlike the clan and faction signals, these are created and kept here.
 */
using Game.Backend.Groups;

namespace Game.Backend.Events.Groups;

public static class Inventory
{
    public static readonly Signal<GWGroupInventory, string?> OnGroupInventoryRetrieved = new();
    public static readonly Signal<GWException, string?> OnGroupInventoryListFailed = new();
    public static readonly Signal<GWGroupInventory, GWGroupInventoryItem, string?> OnGroupInventoryItemCredited = new();
    public static readonly Signal<GWException, string?> OnGroupInventoryItemCreditFailed = new();
    /// <summary>
    /// Same shape as a credit, so a handler shared by both cannot tell which way the item went.
    /// </summary>
    public static readonly Signal<GWGroupInventory, GWGroupInventoryItem, string?> OnGroupInventoryItemDebited = new();
    public static readonly Signal<GWException, string?> OnGroupInventoryItemDebitFailed = new();

    /// <summary>What the giver has left, then the kind and the id of the group that got it.</summary>
    public static readonly Signal<GWGroupInventoryItem, string, string, string?> OnGroupInventoryItemTransferred = new();
    public static readonly Signal<GWException, string?> OnGroupInventoryItemTransferFailed = new();
    /// <summary>
    /// Brings the item alone, without the inventory that credits and debits carry.
    /// </summary>
    public static readonly Signal<GWGroupInventoryItem, string?> OnGroupInventoryItemUpdated = new();
    public static readonly Signal<GWException, string?> OnGroupInventoryItemUpdateFailed = new();
}
