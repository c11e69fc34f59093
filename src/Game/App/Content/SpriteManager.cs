namespace Game.App.Content;

/// <summary>The icons of everything that can be won or owned, as the names under which widgets show them.</summary>
public static class SpriteManager
{
    private const string Folder = "icons/rewards/";

    public static string GetSprite(RewardTypeEnum aRewardType) => Folder + aRewardType;

    public static string GetSprite(Economy.Cricketer.Rarity aRarity) => Folder + aRarity;

    public static string GetDefaultProfilePicSprite() => "icons/player";
}
