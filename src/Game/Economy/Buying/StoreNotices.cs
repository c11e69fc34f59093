/*
 * The store's messages to the player: thanks, the reason for a failure, and the question before
 * coins or gems are spent.
 */
using Game.App.Screens;
using Game.Services;

namespace Game.Economy;

/// <summary>What the store says of a purchase.</summary>
internal static class StoreNotices
{
    public static void Thank(StoreProductData product) =>
        Dialogs.Tell("KEY_PURCHASE_SUCCESSFUL_TITLE", new("KEY_PURCHASE_SUCCESSFUL_INFO", product.Title));

    /// <summary>Of what he has called off himself nothing is said.</summary>
    public static void Explain(string error)
    {
        // Each stem stands for two terms, one ending in _TITLE and one in _INFO, so a new stem
        // needs both. Errors without a stem get a toast or, like UserCancelled, nothing.
        var stem = error switch
        {
            PurchaseError.DuplicateTransaction => "KEY_RESTARTFORIAP",
            PurchaseError.PaymentDeclined => "KEY_PURCHASE_DECLINED",
            PurchaseError.Pending => "KEY_PURCHASE_PENDING",
            PurchaseError.ProductUnavailable => "KEY_PURCHASE_REFUSED",
            _ => null,
        };
        if (stem != null)
            Dialogs.Tell(stem + "_TITLE", stem + "_INFO");
        else if (error is PurchaseError.Unknown or PurchaseError.NotInitialized)
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_LOGINFORIAP"));
    }

    /// <summary>
    /// The caller gets the dialog back because Checkout waits until it is no longer alive, and then
    /// looks whether confirmed was called.
    /// </summary>
    public static UiDialog AskToConfirm(StoreProductData product, Cost cost, Action confirmed) => Dialogs.Confirm(
        "KEY_PURCHASE_POPUP_TITLE",
        new("KEY_PURCHASE_POPUP_INFO", product.Title, cost.Figure, StoreItems.Name(cost.Kind, cost.Amount).ToLowerInvariant(), cost.Balance),
        confirmed)!;
}
