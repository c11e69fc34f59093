namespace Game.Services;

/// <summary>Asks for one video and hears its one answer.</summary>
public static class RewardedAd
{
    /// <summary>The table of sources gives this computer one.</summary>
    public static bool CanBeOffered => AdSources.MayUseMediation(StaticGameData.Instance.mList_AdsPriority);

    /// <param name="placement">What the video is for, where that has a name.</param>
    /// <param name="ended">Is told whether it was watched to the end, unless the asker is gone by then.</param>
    public static void Watch(Component asker, AdsManager.AdsPlacementName? placement, Action<bool> ended)
    {
        // One video pays one asker.
        if (AdsManager.Instance.mIsRewardedAdAlreadyRunning)
        {
            ended(false);
            return;
        }
        AdsManager._RewardRecived.Add(wasWatched =>
        {
            if (asker.IsAlive)
                ended(wasWatched);
        });
        AdsManager.Instance.GetRewardedAds($"{placement}");
    }
}
