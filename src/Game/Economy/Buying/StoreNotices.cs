using Game.App.Screens;
using Game.Services;

namespace Game.Economy;

/// <summary>What the store says in a plain dialog.</summary>
internal static class StoreNotices
{
    public static UiDialog Tell(string titleKey, string body)
    {
        UiDialog dialog = null!;
        dialog = UiScreenManager.pInstance!.ShowPopup("PfGenericPopup", _ => dialog.HideImmediately())!;
        dialog.SetTitleText(titleKey);
        dialog.SetBodyText(body);
        dialog.SetButtonText(0, I2Utility.GetTermValue("KEY_OK"));
        return dialog;
    }

    public static void Thank(StoreProductData product) =>
        Tell("KEY_PURCHASE_SUCCESSFUL_TITLE", I2Utility.Format("KEY_PURCHASE_SUCCESSFUL_INFO", product.Title.ToUpperInvariant()));

    /// <summary>Of what he has called off himself nothing is said.</summary>
    public static void Explain(string error)
    {
        var stem = error switch
        {
            PurchaseError.DuplicateTransaction => "KEY_RESTARTFORIAP",
            PurchaseError.PaymentDeclined => "KEY_PURCHASE_DECLINED",
            PurchaseError.Pending => "KEY_PURCHASE_PENDING",
            PurchaseError.ProductUnavailable => "KEY_PURCHASE_REFUSED",
            _ => null,
        };
        if (stem != null)
            Tell(stem + "_TITLE", I2Utility.GetTermValue(stem + "_INFO"));
        else if (error is PurchaseError.Unknown or PurchaseError.NotInitialized)
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_LOGINFORIAP"));
    }

    public static UiDialog AskToConfirm(StoreProductData product, Cost cost, Action confirmed)
    {
        UiDialog dialog = null!;
        dialog = UiScreenManager.pInstance!.ShowPopup("PfGenericPopup2Btn", button =>
        {
            if (!dialog.IsAlive)
                return;
            dialog.HideImmediately();
            if (button == UiDialog.BTN_YES)
                confirmed();
        })!;
        dialog.SetTitleText("KEY_PURCHASE_POPUP_TITLE");
        dialog.SetBodyText(I2Utility.Format("KEY_PURCHASE_POPUP_INFO", product.Title, cost.Figure, StoreItems.Name(cost.Kind).ToLowerInvariant(), cost.Balance));
        dialog.SetButtonText(0, I2Utility.GetTermValue("KEY_YES"));
        dialog.SetButtonText(1, I2Utility.GetTermValue("KEY_NO"));
        return dialog;
    }
}
