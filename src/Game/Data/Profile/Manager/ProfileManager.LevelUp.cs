using Game.App.Screens;
using Game.Services;

namespace Game.Data;

/// <summary>Rising to the level that the player's XP has earned.</summary>
public sealed partial class ProfileManager
{
    private const int LastLevelWithAchievement = 20;

    public static readonly Signal OnProfileLevelUp = new();

    /// <summary>The level that his XP is enough for.</summary>
    public int EarnedLevel => StaticGameData.Instance.mList_LevelUpData.Count(row => row.mUserXPRequired <= GetCurrUserXP());

    /// <summary>The gems for all levels above the one, up to the other.</summary>
    public static int GemsBetween(int level, int reached) => StaticGameData.Instance.mList_LevelUpData.Take(reached).Skip(level).Sum(static row => row.mPremiumCurrency);

    /// <param name="aCallback">Is told whether the server has booked it.</param>
    public void LevelUp(Action<bool>? aCallback)
    {
        var level = EarnedLevel;
        AddPremiumCurrency(GemsBetween(GetUserLevel(), level), aTag: SyncPoint.TAG_PURCHASE);
        mUserProfile?._ProfilData.UpdateScore(LevelScore, $"{level}", null, true, LevelScore);
        PlayerPrefsPlus.SetInt(LevelKey, level);
        SyncPoint.pInstance.ShowSyncPopup(aCallback);
        AddEnergy(GetMaxEnergy());
        LevelUpAchieveMent(level);
        OnProfileLevelUp.Raise();
        UiBadgeManager.Instance.BadgeUpdated(UiBadgeManager.BADGE_TYPE.CRICKETER_AVAILABLE_FOR_PURCHASE);
        AnalyticsEvent.FBLevelUpEvent(level);
    }

    public static void LevelUpAchieveMent(int aLevelNo)
    {
        for (var level = 2; level <= Math.Min(aLevelNo, LastLevelWithAchievement); level++)
            GameSocialAdapter.Instance.UnlockAchievement(Achievement.Level(level));
    }
}
