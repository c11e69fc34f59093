/*
 * Checks that pictures named by the game's code exist as files in the content folder. One test
 * collects sprite names for rewards, rarities and the default profile picture; the other sets a
 * team badge on a Picture in a fresh world.
 */
using Framework;
using Framework.Stores;
using Framework.Ui;
using Game.App.Content;
using Game.App.Screens;
using Game.Data;
using Game.Launch;

namespace Game.Tests.App;

public class IconTests
{
    [Fact]
    public void Everything_that_can_be_won_has_its_icon()
    {
        string?[] icons =
        [
            .. Enum.GetValues<RewardTypeEnum>().Where(type => type != RewardTypeEnum.None).Select(SpriteManager.GetSprite),
            .. Enum.GetValues<Cricketer.Rarity>().Select(SpriteManager.GetSprite),
            SpriteManager.GetDefaultProfilePicSprite(),
        ];
        // The name is also the message, so a failure tells which icon is missing.
        Assert.All(icons, icon => Assert.True(File.Exists(ContentFolder.PathOf(icon + ".svg")), icon));
    }

    [Fact]
    public void A_widget_shows_the_badge_of_a_team_and_keeps_it_when_another_has_none()
    {
        Startup.CreateWorld(seed: 1);
        var picture = new SceneObject("badge").AddComponent<Picture>();
        ResourceManager.pInstance.SetSprite("atlas_teamlogo", "atlas_teamlogo", "FLAG_INDIA", picture);
        var badge = picture.Source;
        Assert.True(File.Exists(badge));
        // No badge is found under this name, and the picture must keep the earlier one.
        picture.SetSpriteFromAssetBundle("atlas_teamlogo", "Atlas_LeagueLogo", "FLAG_ATLANTIS");
        Assert.Equal(badge, picture.Source);
    }
}
