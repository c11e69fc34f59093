namespace Game.App.Texts;

/// <summary>Every text that the game shows is asked for here, by its key.</summary>
public sealed class I2Utility : Singleton<I2Utility>
{
    /// <summary>All tables of texts have been read.</summary>
    public bool _I2Initialized;

    /// <summary>The text of a key; an unknown key shows itself.</summary>
    public static string GetTermValue(string key) => Terms.Find(key) ?? key;

    /// <summary>
    /// The text of a key with its {0}, {1} … filled in. "{0} {0:ball|balls}" chooses the word that fits the number.
    /// </summary>
    public static string Format(string key, params object[] values) => string.Format(NumberWords.Provider, GetTermValue(key), values);
}
