using System.Xml.Linq;
using Desktop.Screens;
using Framework.Stores;

namespace Desktop.Tests;

public class FontTests
{
    // One that is missing gives way to the usual one without a word. Desktop.csproj lists those that ship.
    [Fact]
    public void Every_typeface_of_the_theme_ships()
    {
        var named = Directory.GetFiles(ContentFolder.PathOf("theme"), "*.xml").SelectMany(static file => XDocument.Load(file).Descendants().Attributes("font"));
        Assert.DoesNotContain(named.Select(static font => font.Value).Distinct(), static name => Fonts.Load(name) == null);
    }
}
