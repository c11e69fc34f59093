using Framework.Stores;
using Framework.Texts;
using Game.App.Texts;
using Game.Launch;
using Game.Tests.App.Flow;

namespace Game.Tests.App;

/// <summary>Looks for texts that would show their key, for popups that don't exist, and for keys with two texts.</summary>
public class TextKeyTests
{
    /// <summary>The same in every language.</summary>
    private const string StarsName = "Ravlo Kolvane";

    private static readonly Lazy<TextFlow> Flow = new(static () => new(typeof(I2Utility).Assembly.Location));

    /// <summary>A text without a row shows itself: a key that is misspelt, or English that belongs into the tables.</summary>
    [Fact]
    public void Every_text_that_the_code_shows_stands_in_the_tables()
    {
        var missing =
            from text in Flow.Value.TextsFor("I2Utility::GetTermValue", "LocalizationKey::.ctor", "Label::set_Term")
            where text.Name.StartsWith("KEY_", StringComparison.Ordinal) || (text.Name.Contains(' ') && text.Name != StarsName)
            where Terms.Find(text.Name) == null
            select $"{text.Name} in {text.StandsIn}";
        Assert.True(!missing.Any(), string.Join("\n", missing));
    }

    /// <summary>But for the tables of the home screen, which may name a mode that isn't built yet.</summary>
    [Fact]
    public void Every_popup_that_is_opened_by_its_name_has_a_template()
    {
        var templates = Startup.CreateWorld(seed: 1).Ui.Templates;
        var missing =
            from name in Flow.Value.TextsFor("UiScreenManager::ShowPopup")
            where name.Name.Length > 0 && templates.Find(name.Name) == null
            where !name.StandsIn!.Contains("Game.Home.Home", StringComparison.Ordinal)
            select $"{name.Name} in {name.StandsIn}";
        Assert.True(!missing.Any(), string.Join("\n", missing));
    }

    /// <summary>One with a comma that stands outside quotation marks ends there.</summary>
    [Fact]
    public void Every_text_is_read_to_its_end()
    {
        var cut =
            from path in Directory.EnumerateFiles(ContentFolder.PathOf("texts"), "Txt_*.csv")
            from row in Csv.Rows(File.ReadAllText(path))
            where row.Length != 2
            select string.Join(',', row);
        Assert.Empty(cut);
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
