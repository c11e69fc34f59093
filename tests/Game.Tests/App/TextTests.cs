/*
 * Checks how keys become texts through LocalizationKey and I2Utility, how Terms.Merge lays a newer
 * table over the present one, and how Csv.Rows splits a table.
 */
using Framework.Texts;
using Game.App.Texts;

namespace Game.Tests.App;

public class TextTests
{
    [Fact]
    public void A_key_is_its_text_with_the_values_filled_in_and_what_has_no_row_shows_itself()
    {
        Assert.Equal(I2Utility.GetTermValue("KEY_RETRY"), $"{new LocalizationKey("KEY_RETRY")}");
        Assert.Equal(I2Utility.Format("KEY_MISSING_INFO", 3, 4, 7), $"{new LocalizationKey("KEY_MISSING_INFO", 3, 4, 7)}");
        Assert.Equal("KEY_OF_NOTHING", $"{(LocalizationKey)"KEY_OF_NOTHING"}");
        // Without values the placeholder stays as it is written.
        Assert.Equal("{0} wickets", $"{(LocalizationKey)"{0} wickets"}");
    }

    [Fact]
    public void A_newer_table_changes_what_it_names_and_leaves_the_rest()
    {
        var retry = I2Utility.GetTermValue("KEY_RETRY");
        // Mixes both kinds of line break, a blank line, doubled quotes, a break inside quotes and
        // a third column, which is ignored.
        Terms.Merge("Key,English\r\nTEST_NEW,\"One, \"\"two\"\"\nthree\"\n\nTEST_OTHER,x,y\n");
        Assert.Equal("One, \"two\"\nthree", I2Utility.GetTermValue("TEST_NEW"));
        // An empty text replaces the old one; keys that aren't named keep theirs.
        Terms.Merge("Key,English\nTEST_NEW,");
        Assert.Equal(("", "x", retry), (I2Utility.GetTermValue("TEST_NEW"), I2Utility.GetTermValue("TEST_OTHER"), I2Utility.GetTermValue("KEY_RETRY")));
    }

    [Fact]
    public void A_table_may_end_without_a_line_break() =>
        Assert.Equal([["a", "", "b"], ["c"]], Csv.Rows("a,,b\n\nc"));
}
