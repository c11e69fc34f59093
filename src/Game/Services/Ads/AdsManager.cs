/*
 * Runs one request for a rewarded video at a time and passes interstitials on to
 * ShowInterstitialScript. GetRewardedAds starts Request, which checks the connection, the sources
 * and the day's limit, then lets Watch start the video. ShowRewardedVideoScript answers through
 * signals whose handlers only set flags; Watch waits on those flags, and Finish turns them into
 * one answer on _RewardRecived. A listener has to be added before the request, as RewardedAd.Watch
 * does. InitAdsManager separately starts the poll for available videos and hooks the ends of
 * overs.
 */
using Game.App.Screens;
using Game.Backend;
using Game.Match;
using Game.Presentation.Sound;
using static Game.Services.ShowInterstitialScript;

namespace Game.Services;

/// <summary>Every advert is asked for here. A request for a video covers the screen until it ends, and it always ends.</summary>
public sealed partial class AdsManager : PlayerSingleton<AdsManager>
{
    /// <summary>Is told whether the video was watched to the end. Each outcome empties it, so that no listener is paid by a later one.</summary>
    public static readonly Signal<bool> _RewardRecived = new();
    public static readonly Signal _OnInterstitialClosed = new();

    /// <summary>A reward that is reported so long after the video has closed still counts.</summary>
    private const float rewardCheckWaitTargetTime = 2.5f;
    private const float SecondsBetweenPolls = 5;
    private const float SecondsBeforeFirstPoll = 3;

    /// <summary>
    /// While one of these is open, Finish leaves the sound paused.
    /// </summary>
    private static readonly string[] PausePopups = ["PfPausePopup(Clone)", "PfSeasonModePausePopup(Clone)", "PfOfflineModePausePopup(Clone)"];

    /// <summary>
    /// Set by the poll while there is a connection; offline it keeps its last answer.
    /// </summary>
    public bool _IsAdAvailable;
    public bool _isAdsManagerInitialized;

    private NotCurrencyPopup? mSyncPopup;
    /// <summary>
    /// Request clears this flag and the next two, the signal handlers set them, and Watch and
    /// Finish read them.
    /// </summary>
    private bool isRewardVideoCompleted;
    private bool isVideoOver;
    private bool hasNoVideo;

    public bool mIsRewardedAdAlreadyRunning { get; private set; }

    public bool IsInitialized => _isAdsManagerInitialized;

    public static bool IsVideoAdAvailable(string a_PlacementId) => AdMediationManager.Instance.isRewardedVideoAvailable(a_PlacementId);

    public void InitAdsManager()
    {
        // A second call would register the over callback again and start a second poll.
        if (_isAdsManagerInitialized)
            return;
        _isAdsManagerInitialized = true;
        GamePlayBase.RegisterFirstBallOfOverTriggerCallBack(ShowOverEndAd);
        ShowInterstitialScript.Instance.Initialize();
        StartTask(CheckForAdAvailablity());
    }

    /// <summary>Begins a request, unless one is going on. It runs on the manager and outlives whoever asked.</summary>
    public void GetRewardedAds(string aPlacementName)
    {
        if (!mIsRewardedAdAlreadyRunning)
            StartTask(Request(aPlacementName));
    }

    public void ShowInterstitial(AdPlacementNames placement)
    {
        // An interstitial is dropped, not postponed, while a video request is going on.
        if (!mIsRewardedAdAlreadyRunning)
            ShowInterstitialScript.Instance.ShowInterstitials(placement);
    }

    public void IncreaseMatchPlayedCounter() => ShowInterstitialScript.Instance.IncreaseTotalMatchCount();

    public void IAPPurchaseDone() => ShowInterstitialScript.Instance.OnIAPPurchaseDone();

    protected override void Created()
    {
        base.Created();
        ShowRewardedVideoScript.AdsRewardGivenFromMediationEvent.Add(GiveRewardToUserMediation);
        ShowRewardedVideoScript.MusicFromMediationEvent.Add(PauseMusicMediation);
        ShowRewardedVideoScript.MusicResumeFromMediationEvent.Add(RewardedVideoAdClosedEvent);
        ShowRewardedVideoScript._NoAdsAvailable.Add(NoAdsAvailable);
    }

    /// <summary>
    /// The signal is static, so its listeners would otherwise outlast the manager.
    /// </summary>
    protected override void Destroyed() => _RewardRecived.Clear();

    private IEnumerator<Wait> Request(string placement)
    {
        mIsRewardedAdAlreadyRunning = true;
        // Flags left from the last request would end Watch at once, or pay for a video nobody saw.
        isRewardVideoCompleted = isVideoOver = hasNoVideo = false;
        mSyncPopup = Dialogs.ShowBusy("KEY_LOADING_AD");

        var connection = InternetReachabilityVerifier.Instance;
        // The verifier's status may be old, so it is made to check again, and the request waits
        // until that check is no longer pending.
        connection.forceReverification();
        yield return Wait.For(() => connection.status != InternetReachabilityVerifier.Status.PendingVerification);
        if (!InternetReachabilityVerifier.IsVerified)
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_NO_INTERNETPOPUP_TITLE"));
        else if (!AdSources.MayUseMediation(StaticGameData.Instance.mList_AdsPriority) || DailyCaps.IsReached(placement))
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_NO_ADS_AVAILABLE"));
        else
            yield return Wait.For(StartTask(Watch(placement)));
        // Each branch above leads here, so a refused request also closes the popup and answers its
        // listeners, with false.
        Finish();
    }

    private IEnumerator<Wait> Watch(string placement)
    {
        ShowRewardedVideoScript.Instance.ShowRewardedVideoButtonClicked(placement);
        yield return Wait.For(() => isVideoOver || hasNoVideo);
        // ShowRewardedVideoScript reports the reward before the closing, so a video seen to the
        // end normally leaves here without a further wait.
        if (hasNoVideo || isRewardVideoCompleted)
            yield break;
        if (mSyncPopup is { IsAlive: true })
            mSyncPopup._SyncingReward.Term = "KEY_AD_CLOSED_EARLY";
        // Closed without a reward so far: a late one is accepted for 2.5 seconds, and if none
        // comes, Finish reports false.
        var latest = Clocks.Screen.Now + rewardCheckWaitTargetTime;
        yield return Wait.For(() => isRewardVideoCompleted || Clocks.Screen.Now >= latest);
    }

    private void Finish()
    {
        // The popup and the running flag go before the listeners are told, so a listener may ask
        // for the next video straight away.
        mSyncPopup?.HideImmediately();
        (mSyncPopup, mIsRewardedAdAlreadyRunning) = (null, false);
        // Only a video that has closed can have left the sound paused by this request. A missing
        // screen manager counts as no pause popup.
        if (isVideoOver && !Array.Exists(PausePopups, static name => UiScreenManager.pInstance?.GetDialogAvailable(name) == true))
            SoundManager.Instance?.ResumeAllAudio();
        if (isRewardVideoCompleted)
        {
            // Starts the delay that keeps interstitials away after a watched video; one broken off
            // doesn't start it.
            ShowInterstitialScript.Instance.SetTimeAfterVideoAds();
            GameSocialAdapter.Instance.OnVidoAdCompleted();
        }
        _RewardRecived.RaiseAndClear(isRewardVideoCompleted);
    }

    private IEnumerator<Wait> CheckForAdAvailablity()
    {
        yield return Wait.Seconds(SecondsBeforeFirstPoll, Clocks.Screen);
        while (true)
        {
            // The placement revive is asked about on behalf of all videos.
            if (InternetReachabilityVerifier.IsVerified)
                _IsAdAvailable = IsVideoAdAvailable(nameof(AdsPlacementName.revive));
            yield return Wait.Seconds(SecondsBetweenPolls, Clocks.Screen);
        }
    }

    private void ShowOverEndAd(int oversBowled)
    {
        var mode = ProfileManager.Instance.mCurrGameMode;
        // The pattern covers both modes, so the test for overs applies to each: at 0 overs neither
        // shows anything.
        if (oversBowled > 0 && mode is GameMode.LEGEND or GameMode.EVENT)
            ShowInterstitial(mode == GameMode.LEGEND ? AdPlacementNames.Legend_OverEnd : AdPlacementNames.Event_OverEnd);
    }

    private void GiveRewardToUserMediation() => isRewardVideoCompleted = true;

    private void PauseMusicMediation() => SoundManager.Instance?.PauseAllAudio();

    private void RewardedVideoAdClosedEvent() => isVideoOver = true;

    private void NoAdsAvailable() => hasNoVideo = true;
}
