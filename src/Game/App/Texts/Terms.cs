using Framework.Texts;

namespace Game.App.Texts;

/// <summary>
/// The texts in the player's language, by key. They come from the tables in content/texts: a head row, then a row a
/// text with its key first. Newer tables may be merged over them.
/// </summary>
public static class Terms
{
    private static readonly Lazy<Dictionary<string, string>> Texts = new(static () =>
    {
        var texts = new Dictionary<string, string>();
        foreach (var path in Directory.EnumerateFiles(ContentFolder.PathOf("texts"), "Txt_*.csv").Order(StringComparer.Ordinal))
            Merge(texts, File.ReadAllText(path));
        return texts;
    });

    public static string? Find(string key) => Texts.Value.GetValueOrDefault(key);

    /// <summary>Adds the texts of a table and replaces those that it has anew; the others stay.</summary>
    public static void Merge(string table) => Merge(Texts.Value, table);

    private static void Merge(Dictionary<string, string> texts, string table)
    {
        foreach (var row in Csv.Rows(table).Skip(1))
            if (row is [{ Length: > 0 } key, var text, ..])
                texts[key] = text;
    }
}
