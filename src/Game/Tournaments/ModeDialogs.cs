using Game.App.Screens;

namespace Game.Tournaments;

/// <summary>The two plain dialogs of these screens. Both close by themselves.</summary>
internal static class ModeDialogs
{
    public static UiDialog Tell(string titleKey, string body) => Open("PfGenericPopup", titleKey, body, ("KEY_OK", null));

    public static void Confirm(string titleKey, string bodyKey, Action confirmed) =>
        Ask(titleKey, I2Utility.GetTermValue(bodyKey), ("KEY_YES", confirmed), ("KEY_NO", null)).SuggestButton(1);

    /// <summary>Each button is the key of its text and what it does. The back key does neither.</summary>
    public static UiDialog Ask(string titleKey, string body, (string Key, Action? Pressed) first, (string Key, Action? Pressed) second) =>
        Open("PfGenericPopup2Btn", titleKey, body, first, second);

    private static UiDialog Open(string template, string titleKey, string body, params (string Key, Action? Pressed)[] buttons)
    {
        UiDialog dialog = null!;
        dialog = UiScreenManager.pInstance!.ShowPopup(template, button =>
        {
            dialog.HideImmediately();
            if (button is UiDialog.BTN_YES or UiDialog.BTN_NO)
                buttons[button - UiDialog.BTN_YES].Pressed?.Invoke();
        })!;
        dialog.SetTitleText(titleKey);
        dialog.SetBodyText(body);
        foreach (var (index, (key, _)) in buttons.Index())
            dialog.SetButtonText(index, I2Utility.GetTermValue(key));
        return dialog;
    }
}
