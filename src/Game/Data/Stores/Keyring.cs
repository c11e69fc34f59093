using Game.Backend;

namespace Game.Data.Stores;

/// <summary>
/// The few values by which the server and this computer know a player again. They lie in a second file as well, and come
/// back from there when the preferences have lost them.
/// </summary>
internal sealed class Keyring(PreferenceStore preferences)
{
    private static readonly string[] Keys = [.. PlayerPrefsPlus.AccountKeys, .. Credentials.Keys, GWUser.KEY_NIMBO_ID];

    private readonly PreferenceStore copy = new(DataFolder.PathOf("keys"));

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
