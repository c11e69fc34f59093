namespace Game.App.Developer;

/// <summary>Makes the game forget what it has stored on this machine.</summary>
public sealed class GameDataContentManager : Component
{
    public void DeletePreference() => Preferences.Store.DeleteAll();

    public void DeleteCashe() => FileManager.Instance.DeleteDownloads();
}
