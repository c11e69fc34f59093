using Framework.Texts;
using Game.App.Texts;

namespace Game.Tests.App;

public class TextTests
{
    [Fact]
    public void Every_key_that_code_uses_has_its_text()
    {
        Assert.Equal([], Enum.GetValues<LocalizationKey>().Where(key => I2Utility.GetTermValue(key) == key.ToString()));
        Assert.Equal("KEY_OF_NOTHING", I2Utility.GetTermValue("KEY_OF_NOTHING"));
    }

    [Fact]
    public void A_newer_table_changes_what_it_names_and_leaves_the_rest()
    {
        var retry = I2Utility.GetTermValue("KEY_RETRY");
        Terms.Merge("Key,English\r\nTEST_NEW,\"One, \"\"two\"\"\nthree\"\n\nTEST_OTHER,x,y\n");
        Assert.Equal("One, \"two\"\nthree", I2Utility.GetTermValue("TEST_NEW"));
        Terms.Merge("Key,English\nTEST_NEW,");
        Assert.Equal(("", "x", retry), (I2Utility.GetTermValue("TEST_NEW"), I2Utility.GetTermValue("TEST_OTHER"), I2Utility.GetTermValue("KEY_RETRY")));
    }

    [Fact]
    public void A_table_may_end_without_a_line_break() =>
        Assert.Equal([["a", "", "b"], ["c"]], Csv.Rows("a,,b\n\nc"));
}
