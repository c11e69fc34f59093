using Game.Services;

namespace Game.Home;

/// <summary>How far the player has come through the rewards for videos: the steps of a set in turn, a rest, then the next set.</summary>
internal static class VideoLadder
{
    private const string SetKey = "KEY_HOME_AD_REWARD_SET_INDEX";
    private const string CollectedKey = "KEY_HOME_AD_REWARD_COLLECTED_INDEX";
    private const string RestEndsKey = "KEY_HOME_AD_RESET_TIMER";

    /// <summary>A stored set that the tables no longer have counts as the first.</summary>
    public static int SetIndex => PlayerPrefsPlus.GetInt(SetKey) is var index and > 0 && Tables.GetHomeAdRewards(index) != null ? index : 0;

    public static HomeSingleAdRewardsData? Set => Tables.GetHomeAdRewards(SetIndex);

    /// <summary>How many steps are done, which is the number of the next.</summary>
    public static int Collected => PlayerPrefsPlus.GetInt(CollectedKey);

    public static bool IsResting => PlayerPrefsPlus.HasKey(RestEndsKey);

    public static TimeSpan RestLeft => UtcText.Until(PlayerPrefsPlus.GetString(RestEndsKey), Now, TimeSpan.FromSeconds(Set?.coolDownTimer ?? 0));

    private static StaticGameData Tables => StaticGameData.Instance;

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    public static IEnumerator<Wait> Load(Component asker, Action loaded)
    {
        yield return Wait.For(asker.StartTask(FileManager.Instance.Need(FileDownloadCheckPoint.eBeforeVideoRewardClick)));
        Tables.FetchBeforeClickRewardVideoTileRelatedData();
        yield return Wait.For(Tables.FetchBeforeClickRewardVideoTileRelatedDataSuccess);
        loaded();
    }

    /// <summary>Pays the next step. The step is counted in the tick that pays it, so both are stored together.</summary>
    public static void Climb()
    {
        if (Set is not { } set || set.watchAdsRewards.ElementAtOrDefault(Collected) is not { } step)
            return;
        foreach (var reward in step.lstPvpRewards)
            Gifts.Give(reward.iRewardId, reward.iRewardCnt);
        PlayerPrefsPlus.SetInt(CollectedKey, Collected + 1);
        if (Collected == set.watchAdsRewards.Count)
            PlayerPrefsPlus.SetString(RestEndsKey, $"{Now.AddSeconds(set.coolDownTimer):s}");
    }

    /// <summary>Goes on to the next set if this one is done and its rest is over.</summary>
    public static void EndRest()
    {
        if (!GlobalTimer.Instance.Ready || Set is not { } set || RestLeft > TimeSpan.Zero || (!IsResting && Collected < set.watchAdsRewards.Count))
            return;
        PlayerPrefsPlus.SetInt(SetKey, (SetIndex + 1) % Tables.GetHomeRewardsSetCount());
        PlayerPrefsPlus.SetInt(CollectedKey, 0);
        PlayerPrefsPlus.DeleteKey(RestEndsKey);
    }
}
