namespace Game.Services;

/// <summary>Asks for one video and hears its one answer.</summary>
public static class RewardedAd
{
    public static bool CanBeOffered => AdsManager.Instance != null;

    /// <param name="asker">The request runs as its task.</param>
    /// <param name="placement">What the video is for, where that has a name.</param>
    /// <param name="ended">Is told whether it was watched to the end, unless the asker is gone by then.</param>
    public static void Watch(Component asker, AdsManager.AdsPlacementName? placement, Action<bool> ended)
    {
        if (AdsManager.Instance is not { } ads)
        {
            ended(false);
            return;
        }
        AdsManager._RewardRecived.Add(Answered);
        asker.StartTask(ads.GetRewardedAds(false, $"{placement}", (int)placement.GetValueOrDefault()));

        void Answered(bool wasWatched)
        {
            AdsManager._RewardRecived.Remove(Answered);
            if (asker.IsAlive)
                ended(wasWatched);
        }
    }
}
