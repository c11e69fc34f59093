using Game.App.Screens;

namespace Game.App.Developer;

/// <summary>Makes the game forget what it has stored on this machine.</summary>
public sealed class GameDataContentManager : Component
{
    /// <summary>Asks first, and leaves a copy beside the file.</summary>
    public void DeletePreference()
    {
        DebugUtilityManager.Instance.ShowStats(false);
        Dialogs.Confirm("KEY_DEBUG_FORGET", "KEY_DEBUG_FORGET_BODY", Forget);
    }

    public void DeleteCashe() => FileManager.Instance.DeleteDownloads();

    private static void Forget()
    {
        Preferences.Store.CopyTo(DataFolder.PathOf($"preferences.forgotten-{DateTime.UtcNow:yyyyMMdd-HHmmss}"));
        Preferences.Store.DeleteAll();
    }
}
