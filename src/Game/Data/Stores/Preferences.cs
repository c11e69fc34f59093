namespace Game.Data.Stores;

/// <summary>Device-wide values, whoever is signed in. What belongs to a player goes through <see cref="PlayerPrefsPlus"/>.</summary>
public static class Preferences
{
    public static PreferenceStore Store { get; set; } = new();
}
