using System.Text.RegularExpressions;
using Framework.Stores;
using Framework.Texts;
using Game.App.Texts;

namespace Game.Tests.App;

/// <summary>Reads the tables of texts and the game's code for keys that would show themselves, or the wrong text.</summary>
public partial class TextKeyTests
{
    /// <summary>Preferences have keys of the same form, so only lines that deal with texts count.</summary>
    [GeneratedRegex(@"GetTermValue|I2Utility\.|Term\b|aLocalizeFlag|Set(Title|Body)Text\(.*, true\)")]
    private static partial Regex AboutTexts { get; }

    [GeneratedRegex(@"(?<!Get(Int|Bool|String|Float|Value)\()""(KEY_[A-Z0-9_]*[A-Z0-9])""(?! \+)")]
    private static partial Regex WholeKey { get; }

    [Fact]
    public void Every_key_that_stands_in_the_code_has_its_text()
    {
        var missing =
            from path in Directory.EnumerateFiles(ContentFolder.PathOf("../src/Game"), "*.cs", SearchOption.AllDirectories)
            from line in File.ReadLines(path)
            where AboutTexts.IsMatch(line)
            from key in WholeKey.Matches(line)
            where Terms.Find(key.Groups[2].Value) == null
            select $"{Path.GetFileName(path)}: {key.Value}";
        Assert.True(!missing.Any(), string.Join('\n', missing));
    }

    [Fact]
    public void No_key_stands_twice_in_a_table_or_has_two_texts()
    {
        var doubled =
            from path in Directory.EnumerateFiles(ContentFolder.PathOf("texts"), "Txt_*.csv")
            from row in Csv.Rows(File.ReadAllText(path)).Skip(1)
            group (File: Path.GetFileName(path), Text: row[1]) by row[0] into uses
            where uses.DistinctBy(use => use.Text).Count() > 1 || uses.DistinctBy(use => use.File).Count() < uses.Count()
            select $"{uses.Key}: {string.Join(", ", uses)}";
        Assert.True(!doubled.Any(), string.Join('\n', doubled));
    }
}
