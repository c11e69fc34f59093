namespace Game.Data;

/// <summary>One player level: the XP it takes in all, and what reaching it gives.</summary>
public sealed class LevelUpData
{
    public string mLevelName = "";
    public int mUserXPRequired;
    public int mRewardStoreItemId;
    public int mRewardStoreItemCnt;
    public int mPremiumCurrency;
    public LevelIconName mLevelIcon;
}
