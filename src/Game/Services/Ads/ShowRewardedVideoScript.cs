using Game.App.Screens;

namespace Game.Services;

/// <summary>Shows a video that pays, waiting a little for one where it has to, and tells what becomes of it.</summary>
public sealed class ShowRewardedVideoScript : PlayerSingleton<ShowRewardedVideoScript>
{
    public static readonly Signal AdsRewardGivenFromMediationEvent = new();

    /// <summary>The video has opened.</summary>
    public static readonly Signal MusicFromMediationEvent = new();

    /// <summary>The video has closed, with or without its reward.</summary>
    public static readonly Signal MusicResumeFromMediationEvent = new();
    public static readonly Signal _NoAdsAvailable = new();

    private const string CountKey = "KEY_ADS_COUNT";
    private const int MostSecondsToWait = 9;

    private bool isAdAvaialbleNow;

    /// <summary>All that were ever shown to this player.</summary>
    public static int AdsCount => PlayerPrefsPlus.GetInt(CountKey);

    public void ShowRewardedVideoButtonClicked(string adID)
    {
        if (!isAdAvaialbleNow)
            StartTask(ShowWhenReady(adID));
    }

    private IEnumerator<Wait> ShowWhenReady(string placement)
    {
        isAdAvaialbleNow = true;
        var service = AdMediationManager.Instance;
        for (var waited = 0; waited < MostSecondsToWait && !service.isRewardedVideoAvailable(placement); waited++)
            yield return Wait.Seconds(1, Clocks.Screen);
        if (!service.isRewardedVideoAvailable(placement))
        {
            isAdAvaialbleNow = false;
            _NoAdsAvailable.Raise();
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_NO_ADS_AVAILABLE"));
            yield break;
        }
        service.ShowRewardedVideo(placement, Closed);
        MusicFromMediationEvent.Raise();
        PlayerPrefsPlus.SetInt(CountKey, AdsCount + 1);
        GameSocialAdapter.Instance.IncrementalAchievement(Achievement.VideosWatched, steps: 1);
    }

    private void Closed(bool wasWatched)
    {
        isAdAvaialbleNow = false;
        if (wasWatched)
            AdsRewardGivenFromMediationEvent.Raise();
        MusicResumeFromMediationEvent.Raise();
    }
}
