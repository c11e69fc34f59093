using Game.App.Screens;

namespace Game.Home;

/// <summary>Tells the player what he hasn't enough of.</summary>
public static class Shortfall
{
    /// <summary>Whether he has that level. If not he is told so, and shown where levels are earned.</summary>
    public static bool HasLevel(int level, LocalizationKey infoKey = default)
    {
        if (ProfileManager.Instance.GetUserLevel() >= level)
            return true;
        Dialogs.SayMissing(
            "KEY_NOT_ENOUGH_LEVEL_POPUP_TITLE", infoKey.Or("KEY_NOT_ENOUGH_LEVEL_POPUP_INFO"), SetRewardType.LEVEL, level,
            HomeEntries.Legendary.IsShown ? ("KEY_PLAY_LEGENDARY", static () => UiHome.Current?.OnClickLegendary()) : default);
        return false;
    }
}
