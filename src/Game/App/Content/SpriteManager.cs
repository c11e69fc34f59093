namespace Game.App.Content;

/// <summary>The icons of everything that can be won or owned, as the names under which widgets show them.</summary>
public static class SpriteManager
{
    private const string Folder = "icons/rewards/";

    /// <summary>Nothing for what is no reward.</summary>
    public static string? GetSprite(RewardTypeEnum aRewardType) => aRewardType == RewardTypeEnum.None ? null : Folder + aRewardType;

    public static string GetSprite(Cricketer.Rarity aRarity) => Folder + aRarity;

    public static string GetDefaultProfilePicSprite() => "icons/player";
}
