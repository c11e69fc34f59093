using Game.App.Screens;

namespace Game.Home;

/// <summary>Tells the player what he hasn't enough of.</summary>
public static class Shortfall
{
    private const string Template = "PfNotCurrencyPopup";

    /// <summary>Whether he has that level. If not he is told so, and shown where levels are earned.</summary>
    public static bool HasLevel(int level, string infoKey = "KEY_NOT_ENOUGH_LEVEL_POPUP_INFO")
    {
        if (ProfileManager.Instance.GetUserLevel() >= level)
            return true;
        if (!UiScreenManager.pInstance!.GetDialogAvailable(Template + "(Clone)"))
            Tell("KEY_NOT_ENOUGH_LEVEL_POPUP_TITLE", infoKey, HomeEntries.Legendary.IsShown ? "KEY_PLAY_LEGENDARY" : "KEY_OK", SetRewardType.LEVEL, level, static () => UiHome.Current?.OnClickLegendary());
        return false;
    }

    /// <param name="accepted">Follows the one button.</param>
    public static void Tell(string titleKey, string infoKey, string buttonKey, SetRewardType missing, int amount, Action? accepted = null)
    {
        NotCurrencyPopup popup = null!;
        popup = (NotCurrencyPopup)UiScreenManager.pInstance!.ShowPopup(Template, button =>
        {
            popup.HideImmediately();
            if (button == UiDialog.BTN_OK)
                accepted?.Invoke();
        }, aCanDissmissFromOutSide: true)!;
        popup.SetIcon(titleKey, infoKey, buttonKey, missing, amount);
    }
}
