namespace Game.App.Texts;

/// <summary>The texts in the player's language, by key, gathered from the tables in content/texts.</summary>
public static class Terms
{
    private static readonly Dictionary<string, string> Texts = [];

    public static string? Find(string key) => Texts.GetValueOrDefault(key);
}
