/*
 * Leads from a press on the card to the paid reward. ShowReward chooses by state between claiming,
 * a popup that says it is claimed, and a popup with the countdown, whose OK button starts a video.
 * A watched video ends the countdown through the card, and the card reports back to OnReady.
 * ClaimSetReward books the reward first and then lets the timeline run Celebrate, which only shows
 * what has been paid.
 */
using Game.App.Screens;
using Game.Backend;
using Game.Economy;
using Game.Home;
using Game.Services;

namespace Game.Career;

/// <summary>All that follows a press on an unlocked reward: its popup, the video that ends the wait, the claim and the flight.</summary>
internal sealed class SetRewardClaim(int set, SetReward reward, SetRewardCard card, UiLegendaryTimeline timeline)
{
    private const float SecondsToPopup = 1;

    private SetPremiumRewardPopup? refSetPremiumRewardPopup;
    private RunningTask? celebration;
    /// <summary>
    /// Set once a video has ended the wait, and kept until the claim, which may come with a later
    /// press.
    /// </summary>
    private bool mClaimFromWatchAd;

    /// <summary>
    /// A popup that is closing or gone counts as none, so read this and not the field.
    /// </summary>
    private SetPremiumRewardPopup? OpenPopup => refSetPremiumRewardPopup is { IsAlive: true, IsClosing: false } popup ? popup : null;

    public void ShowReward()
    {
        // Before the first claim celebration is null, which does not match the pattern and lets
        // the press through.
        if (OpenPopup != null || celebration is { IsDone: false })
            return;
        if (reward.State == SetRewardState.Ready)
            ClaimSetReward();
        else if (reward.State == SetRewardState.Claimed)
            ShowPopup().ShowClaimed(wasClaimedEarlier: true);
        else
            ShowPopup()._Timer.Follow(card.TimeLeft);
    }

    /// <summary>Who watches the countdown end needn't ask.</summary>
    public void OnReady()
    {
        if (OpenPopup != null)
            ClaimSetReward();
    }

    private SetPremiumRewardPopup ShowPopup()
    {
        refSetPremiumRewardPopup = UiDialog.Open<SetPremiumRewardPopup>("PfSetPremiumRewardPopup", ResultPremiumSetRewardPopup, aCanDissmissFromOutSide: true);
        refSetPremiumRewardPopup.SetRewardImage(reward);
        return refSetPremiumRewardPopup;
    }

    private void ResultPremiumSetRewardPopup(int button)
    {
        if (button != UiDialog.BTN_OK || IsRefused())
            return;
        if (!InternetReachabilityVerifier.IsVerified)
        {
            Notices.NoInternet();
            return;
        }
        AnalyticsEvent.ADClicksEvent(EnergyOffer.ToPlay);
        RewardedAd.Watch(card, AdsManager.AdsPlacementName.claim_reward, GiveAdsRewardToUser);
    }

    private void GiveAdsRewardToUser(bool wasWatched)
    {
        // The countdown can run out during the video, and then there is nothing left to shorten.
        if (!wasWatched || reward.State != SetRewardState.CountingDown)
            return;
        // Popup and flag come before FinishTimer, since that can lead to OnReady: with no popup
        // open, the claim waits for a press on the card.
        OpenPopup?.HideImmediately();
        mClaimFromWatchAd = true;
        card.FinishTimer();
    }

    private void ClaimSetReward()
    {
        if (!InternetReachabilityVerifier.IsVerified)
        {
            OpenPopup?.HideImmediately();
            Dialogs.SayMissing("KEY_ERROR_NOTINTERNET_POPUP_TITLE", "KEY_ERROR_NOTINTERNET_POPUP_INFO", SetRewardType.NOTINTERNET);
            return;
        }
        if (IsRefused())
            return;
        reward.Claim(mClaimFromWatchAd);
        OpenPopup?.ShowClaimed(wasClaimedEarlier: false);
        celebration = timeline.StartTask(Celebrate());
    }

    // No video either is watched for what he has no room for.
    private bool IsRefused()
    {
        // More than a question: on true it has already closed the popup and told the player why.
        if (!reward.HasNoRoom)
            return false;
        OpenPopup?.HideImmediately();
        Dialogs.Tell(reward.What.Title, "KEY_STORY_ENERGY_KEPT");
        return true;
    }

    // It is paid by now, whatever the server answers and however much of this the player stays to see.
    private IEnumerator<Wait> Celebrate()
    {
        // Remembered now, because the popup may be closed long before the end, where it decides
        // whether another one is due.
        var isTold = OpenPopup != null;
        var isWaiting = reward.WaitsForServer;
        if (isWaiting)
            SyncPoint.pInstance.ShowSyncPopup(_ => isWaiting = false);
        yield return Wait.For(() => !isWaiting);
        timeline.Refresh();
        // Rest also means no dialog, so the flight starts after the player has closed the popup;
        // the next wait lasts until it has landed.
        yield return Wait.For(() => timeline.IsAtRest);
        RewardFlight.Play([new(reward.What.Type, card._Reward._Prize.Object, reward.Value)]);
        yield return Wait.For(() => timeline.IsAtRest);
        if (reward.FanPoints > 0)
            InGameStoreManager.pInstance.ShowGoldPassPopup(visit: GoldPassVisit.Legend);
        yield return Wait.Seconds(SecondsToPopup, Clocks.Screen);
        yield return Wait.For(() => timeline.IsAtRest && !timeline.IsLeaving);
        if (!isTold)
            ShowPopup().ShowClaimed(wasClaimedEarlier: false);
        yield return Wait.For(() => timeline.IsAtRest);
        RatingPrompt.AfterReward(set);
    }
}
