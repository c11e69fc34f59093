using Game.App.Lifetime;

namespace Game.Data;

/// <summary>Achievements. A desktop has no service that keeps them, so they stand in the player's own list.</summary>
public sealed partial class GameSocialAdapter : Singleton<GameSocialAdapter>
{
    public const string DuckAchievement = "duck";

    private const string KeyOfAchievement = "KEY_ACHIEVEMENT_";

    /// <summary>The player has signed in for achievements; until then none is counted.</summary>
    public bool Authenicated { get; set; }

    public void UnlockAchievement(string achievementId_)
    {
        if (Authenicated)
            PlayerPrefsPlus.SetBool(KeyOfAchievement + achievementId_, true);
    }

    public void OnMatchWin() => Unbuilt.Here();

    public void OnMatchLost() => Unbuilt.Here();

    public void OnLevelUp(int levelNo) => Unbuilt.Here();

    public static bool IsUnlocked(string achievementId) => PlayerPrefsPlus.GetBool(KeyOfAchievement + achievementId);
}
