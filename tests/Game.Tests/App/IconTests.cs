using Framework.Stores;
using Game.App.Content;
using Game.Economy;

namespace Game.Tests.App;

public class IconTests
{
    [Fact]
    public void Everything_that_can_be_won_has_its_icon()
    {
        string[] icons =
        [
            .. Enum.GetValues<RewardTypeEnum>().Where(type => type != RewardTypeEnum.None).Select(SpriteManager.GetSprite),
            .. Enum.GetValues<Cricketer.Rarity>().Select(SpriteManager.GetSprite),
            SpriteManager.GetDefaultProfilePicSprite(),
        ];
        Assert.All(icons, icon => Assert.True(File.Exists(ContentFolder.PathOf(icon + ".svg")), icon));
    }
}
