using Game.Backend;

namespace Game.Data.Stores;

/// <summary>
/// The few values by which the server and this computer know a player again. They lie in a second file as well, and come
/// back from there when the preferences have lost them.
/// </summary>
public sealed class Keyring(PreferenceStore preferences)
{
    private const string FileName = "keys";

    private static readonly string[] Keys = [.. PlayerPrefsPlus.AccountKeys, .. Credentials.Keys, GWUser.KEY_NIMBO_ID];

    private readonly PreferenceStore copy = new(DataFolder.PathOf(FileName));

    /// <summary>The same values from a folder that isn't this game's.</summary>
    public static PreferenceStore Of(string folder) => PreferenceStore.Look(Path.Combine(folder, FileName)) is var copy && copy.Has(Credentials.SecretKey)
        ? copy
        : PreferenceStore.Look(Path.Combine(folder, Preferences.FileName));

    /// <summary>A server has met the player of that folder, and he is past his first three balls.</summary>
    public static bool HasPlayed(string folder) => Of(folder) is var kept
        && kept.Get(GWUser.KEY_NIMBO_ID, GWUser.NoPlayerId) != GWUser.NoPlayerId && kept.Get(PlayerPrefsPlus.TutorialKey, 0) == 1;

    /// <returns>Something had to come back.</returns>
    public bool Restore()
    {
        if (!copy.Has(Credentials.SecretKey) || (preferences.Has(Credentials.SecretKey) && !preferences.IsDamaged))
            return false;
        foreach (var key in Keys)
            preferences.Copy(key, copy);
        return true;
    }

    /// <summary>Follows what the preferences have stored.</summary>
    public void Keep()
    {
        foreach (var key in Keys)
            copy.Copy(key, preferences);
        copy.Flush();
    }
}
