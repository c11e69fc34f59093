/*
 * Takes the player up the ladder of video rewards: WatchAds plays a video, DistributeReward pays
 * the step and Refresh redraws the blocks from VideoLadder. IsBusy locks the popup from the start
 * of a video until Refresh, which follows an unwatched video at once and a watched one after the
 * rewards have flown. Climbed is raised before that flight, so a listener can already read the new
 * step.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Services;

namespace Game.Home;

/// <summary>The steps of the current set of rewards. Each is opened by watching one video.</summary>
public sealed class UiHomeVideoRewardPopup : UiDialog
{
    private const int MAX_REWARDS = 5;
    private const string Occasion = "Ad_Streak_Home";

    public readonly Signal Climbed = new();

    public Rows homeRewardsBlockParent = null!;
    public SceneObject claimAllMessage = null!;
    public Countdown timer = null!;

    private IReadOnlyList<HomeUIRewardsBlock> lstRewardBlocks = [];

    /// <summary>
    /// The canvas group itself holds this state, so anything that changes its interactability
    /// changes this too.
    /// </summary>
    private bool IsBusy
    {
        get => !_CanvasGroup!.IsInteractable;
        set => _CanvasGroup!.IsInteractable = !value;
    }

    public void WatchAds()
    {
        if (IsBusy || VideoLadder.IsResting)
            return;
        if (!InternetReachabilityVerifier.IsVerified)
        {
            Notices.NoInternet();
            return;
        }
        IsBusy = true;
        // Taken before the video because Climb raises Collected: with 2 steps done, step stays 2
        // and is reported as streak 3.
        var (step, set) = (VideoLadder.Collected, VideoLadder.SetIndex);
        AnalyticsEvent.ADClicksEvent(Occasion, streakId: $"{step + 1}", adSetId: $"{set + 1}");
        RewardedAd.Watch(this, AdsManager.AdsPlacementName.Home_Ads, wasWatched =>
        {
            if (wasWatched)
                DistributeReward(step, set);
            else
                Refresh();
        });
    }

    protected override void Started()
    {
        base.Started();
        OnButtonPress.Add(button =>
        {
            if (button != BTN_BACK)
                return;
            if (IsBusy)
                Notices.RefuseBackKeyWhileWaiting();
            else
                Hide();
        });
        StartTask(VideoLadder.Load(this, Refresh));
    }

    private void DistributeReward(int step, int set)
    {
        // Read before Climb, since a listener of Climbed may call EndRest, which can move on to
        // another set.
        var rewards = VideoLadder.Set!.watchAdsRewards[step].lstPvpRewards;
        int Count(RewardTypeEnum kind) => rewards.Where(reward => reward.iRewardType == kind).Sum(static reward => reward.iRewardCnt);
        VideoLadder.Climb();
        Climbed.Raise();
        AnalyticsEvent.AdWatchedEvent(Occasion, Count(RewardTypeEnum.ePremium), Count(RewardTypeEnum.eGrind), streakId: $"{step + 1}", adSetId: $"{set + 1}");
        SyncPoint.pInstance.ShowSyncPopup(_ => lstRewardBlocks[step].rewards.Fly(Refresh));
    }

    private void Refresh()
    {
        // A video or a sync may end after the popup has gone.
        if (!IsAlive)
            return;
        // Has to precede the reads below, as it can change the set, the steps done and the rest
        // together.
        VideoLadder.EndRest();
        IsBusy = false;
        lstRewardBlocks = homeRewardsBlockParent.Show(
            (VideoLadder.Set?.watchAdsRewards ?? []).Take(MAX_REWARDS).Index(),
            static (HomeUIRewardsBlock block, (int Index, PvpSingleWinstreakReward Item) step) => block.SetHomeRewardBlockData(step.Item.lstPvpRewards, VideoLadder.Collected, step.Index));
        claimAllMessage.IsActive = !VideoLadder.IsResting;
        timer.Object.IsActive = VideoLadder.IsResting;
        if (VideoLadder.IsResting)
            timer.Follow(static () => VideoLadder.RestLeft, Refresh);
    }
}
