using Game.App.Screens;

namespace Game.Services;

/// <summary>What the player is told when his sign-in doesn't go as usual.</summary>
internal sealed class SignInNotices
{
    private UiDialog? mMessageBox;
    private bool knowsOfOffline;

    public static void TellOfNewAccount() => ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_ACCOUNT_BEGUN_ANEW"));

    /// <summary>It stays until he leaves the game.</summary>
    public static void ShowBan()
    {
        if (UiScreenManager.pInstance?.ShowPopup("PfGenericPopup2Btn", AnswerBan, aCanDissmissFromOutSide: true) is not { } popup)
            return;
        popup.SetTitleText("UNAUTHORIZED ACTIVITY");
        popup.SetBodyText($"Unauthorized activity detected. You are banned. Please contact {SupportMail.Contact} for more information");
        popup.SetButtonText(0, "REACH US");
        popup.SetButtonText(1, "OK");
    }

    /// <summary>Once, however often the server comes and goes.</summary>
    public void TellOfOffline()
    {
        if (!knowsOfOffline)
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_PLAYING_OFFLINE"));
        knowsOfOffline = true;
    }

    public void ShowMaintenance(Action retry)
    {
        if (mMessageBox is { IsAlive: true, IsClosing: false })
            return;
        mMessageBox = UiScreenManager.pInstance?.ShowGenericPopup(
            button =>
            {
                if (button != UiDialog.BTN_OK)
                    return;
                mMessageBox!.Hide();
                retry();
            },
            I2Utility.GetTermValue("KEY_MAINTENANCE_BREAK_POPUP_TITLE"),
            I2Utility.GetTermValue("KEY_MAINTENANCE_BREAK_POPUP_INFO"),
            UiDialog.DIA_OK);
        mMessageBox?.SetGenericPopupButtonText(UiDialog.BTN_OK, I2Utility.GetTermValue("KEY_RETRY"));
    }

    private static void AnswerBan(int button)
    {
        if (button == UiDialog.BTN_YES)
            GWHelper.EmailUs();
        else if (button is UiDialog.BTN_NO or UiDialog.BTN_BACK)
            World.Current.Quit();
    }
}
