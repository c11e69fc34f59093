using Game.App.Screens;

namespace Game.Match;

/// <summary>A saved match could not be resumed: the player starts it anew or leaves it.</summary>
internal static class NewStart
{
    public static void Offer() => Dialogs.Ask(
        "KEY_SAVED_MATCH_LOST_TITLE", "KEY_SAVED_MATCH_LOST_BODY",
        ("KEY_QUIT", static () => MainContoller.pInstance.SwitchScene(SceneNames.Home)), ("KEY_START_ANEW", null), suggested: 1);
}
