/*
 * Checks that kit ids of whatever content become separate file names within one folder, and that a
 * custom kit's colours are read by their place in the id.
 */
using Game.Presentation.Characters;

namespace Game.Tests.Presentation;

public sealed class CostumeLoaderTests
{
    [Fact]
    public void No_kit_id_leads_out_of_the_folder_or_into_the_file_of_another()
    {
        string[] ids = ["team_X", "TEAM_X", "../../profile", "/etc/passwd", "a\\b", "a/b", "", new('x', 5000)];

        var paths = ids.Select(CostumeLoader.GetTexturePath).ToList();

        Assert.Single(paths.Select(static path => Path.GetDirectoryName(Path.GetFullPath(path))).Distinct());
        Assert.All(paths, static path => Assert.InRange(Path.GetFileName(path).Length, 1, 255));
        // Case is ignored because "team_X" and "TEAM_X" would share a file on some systems.
        Assert.Distinct(paths, StringComparer.OrdinalIgnoreCase);
    }

    [Theory]
    [InlineData("custom", "", "")]
    [InlineData("custom,#102040,,#FFFFFF", "#102040", "#FFFFFF")]
    public void A_custom_kit_may_leave_out_colours(string id, string main, string shoulder) =>
        Assert.Equal((main, "", shoulder, ""), CostumeLoader.ColoursOf(id));
}
