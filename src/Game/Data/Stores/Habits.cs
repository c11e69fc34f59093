namespace Game.Data.Stores;

/// <summary>
/// How somebody likes to hear, see and steer the game: at a server that he joins he begins as he left his own game, and with another
/// account as this computer was set.
/// </summary>
public static class Habits
{
    private static readonly string[] Keys =
    [
        "KEY_FULL_SCREEN", "KEY_USERDEFINED_QUALITY_LEVEL", "KEY_FIELD_CAMERA_TYPE", "KEY_CURRENT_USER_INPUT",
        "KEY_VOLUME_MUSIC", "KEY_VOLUME_SOUND", "KEY_VOLUME_COMMENTARY", "KEY_COMMENTARY_LANGUAGE", "KEY_COMMENTARY_ONCE_POPUP_SHOWN",
    ];

    /// <param name="own">The folder of his own game.</param>
    /// <param name="joined">The one for that server. If somebody has played from it, it keeps its own.</param>
    public static void Take(string own, string joined)
    {
        var place = Path.Combine(joined, Preferences.FileName);
        if (File.Exists(place))
            return;
        var (from, to) = (PreferenceStore.Look(Path.Combine(own, Preferences.FileName)), new PreferenceStore(place));
        var account = from.Get(PlayerPrefsPlus.AccountKey, "");
        foreach (var key in Keys)
            to.Copy(key, from, from.Has(key + account) ? key + account : key);
        to.Flush();
    }

    /// <param name="before">Ends the keys of the account that has played until now.</param>
    /// <param name="next">Those of one that hasn't played here yet.</param>
    internal static void HandOver(string before, string next)
    {
        var store = Preferences.Store;
        foreach (var key in Keys.Where(key => store.Has(key + before)))
            store.Copy(key + next, store, key + before);
    }
}
