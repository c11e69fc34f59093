/*
 * Checks that PreferenceStore takes a group of lines as a whole or not at all, even when its
 * checksum is right.
 */
using System.Text;
using Framework.Stores;
using Game.Launch;

namespace Game.Tests.Data.Stores;

public class PreferenceTextTests
{
    [Theory]
    [InlineData("i\tK\t99999999999")]
    [InlineData("f\tK\tmuch")]
    [InlineData("s\tK")]
    [InlineData("i")]
    public void A_line_that_makes_no_sense_spoils_its_group_in_spite_of_a_right_checksum(string line)
    {
        Startup.CreateWorld(seed: 1);
        var path = DataFolder.PathOf("others");
        // Two groups set the same key. The bad line must undo the 2 beside it too, so the first
        // group's 1 remains.
        SafeFile.Write(path, Encoding.UTF8.GetBytes(PreferenceText.Close("i\tkept\t1\n") + PreferenceText.Close($"i\tkept\t2\n{line}\n")));
        Assert.Equal(1, new PreferenceStore(path).Get("kept", 0));
        Assert.True(File.Exists(path + ".damaged"));
    }
}
