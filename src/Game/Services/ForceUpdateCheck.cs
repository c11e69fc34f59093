using Game.App.Screens;

namespace Game.Services;

/// <summary>Stops a game that is too old for the content server, and sends the player for the new one.</summary>
public static class ForceUpdateCheck
{
    /// <summary>The oldest version that the server still takes, as it said last.</summary>
    public const string RequiredVersionKey = "REQ_VERSION";

    /// <summary>The version of this game.</summary>
    private const float _Version = 5;

    /// <summary>Where the new version is found; empty when the game doesn't know.</summary>
    private static string Address => StaticGameData.Instance.pGlobalDataInstance._URLForUpdate;

    /// <summary>False when the game has to be updated first; the player is told so.</summary>
    public static bool CheckVersion()
    {
        if (PlayerPrefsPlus.GetFloat(RequiredVersionKey) <= _Version)
            return true;
        // It stays until the player has left.
        Dialogs.Tell("KEY_UPDATE_TITLE", "KEY_UPDATE_BODY", Leave, Address.Length > 0 ? "KEY_UPDATE_NOW" : "KEY_QUIT", BackKey.IsRefused);
        return false;
    }

    private static void Leave()
    {
        if (Address.Length == 0)
        {
            World.Current.Quit();
            return;
        }
        Browser.Open(Address);
        CheckVersion();
    }
}
