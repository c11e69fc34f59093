using Game.App.Screens;

namespace Game.Tournaments;

/// <summary>The two plain dialogs of these screens. Both close by themselves.</summary>
internal static class ModeDialogs
{
    public static void Tell(string titleKey, string body) => Open("PfGenericPopup", titleKey, body, null, "KEY_OK");

    public static void Confirm(string titleKey, string bodyKey, Action confirmed) =>
        Open("PfGenericPopup2Btn", titleKey, I2Utility.GetTermValue(bodyKey), confirmed, "KEY_YES", "KEY_NO").SuggestButton(1);

    public static void RefuseBackKey() => ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_BACK_KEY_IS_NOT_WORK"));

    private static UiDialog Open(string template, string titleKey, string body, Action? confirmed, params string[] buttonKeys)
    {
        UiDialog dialog = null!;
        dialog = UiScreenManager.pInstance!.ShowPopup(template, button =>
        {
            dialog.HideImmediately();
            if (button == UiDialog.BTN_YES)
                confirmed?.Invoke();
        })!;
        dialog.SetTitleText(titleKey, aLocalizeFlag: true);
        dialog.SetBodyText(body);
        foreach (var (index, key) in buttonKeys.Index())
            dialog.SetButtonText(index, I2Utility.GetTermValue(key));
        return dialog;
    }
}
