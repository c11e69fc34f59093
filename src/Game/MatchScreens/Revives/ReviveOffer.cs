using Game.App.Screens;
using Game.Backend;
using Game.Match;
using Game.Presentation.Sound;
using Game.Services;
using static Game.App.Content.RewardTypeEnum;

namespace Game.MatchScreens;

/// <summary>
/// One offer to take a wicket back, in any mode. The match waits until it is answered: paid for with gems, a
/// subscription or a video, or declined. While one way is being tried the others are shut, so nothing is paid twice.
/// </summary>
public sealed class ReviveOffer : Component
{
    private const float SecondsAfterOtherPopup = 1;
    private const float SecondsOfFanfare = 1.5f;

    private readonly ReviveMode mode;
    private readonly BatsMan batsman;
    private readonly Subscriptions listening = new();
    private RevivePopup? popup;
    private bool isBusy;

    private ReviveOffer(GamePlayBase match, ReviveMode mode)
    {
        (Match, this.mode, Terms) = (match, mode, mode.TermsOf(match));
        var side = match.mBattingLineup;
        batsman = side._BatsManOnStrike.mIsOut ? side._BatsManOnStrike : side._BatsManNonStrike;
    }

    public GamePlayBase Match { get; }

    public ReviveTerms Terms { get; }

    /// <summary>The name of who is out.</summary>
    public string Batsman => batsman.mAssignedCricketer._Name;

    public int RunsLeft => Match.pCurrMatchData.WinningTotal - Match.mScoreCard.mScore.mRun;

    public int BallsLeft => Match.pCurrMatchData.LastBall - Match.mScoreCard.mScore.mBall;

    /// <summary>Without a revive there is nothing more to bat for.</summary>
    public bool EndsInnings => Match.pCurrMatchData.ResultAfter(Match.mScoreCard.GetGameRuleStruct()) != GameResult.IN_PROGRESS;

    public bool IsSubscribed => ProfileManager.Instance.IsUserSubscribedForFeature(mode.Feature);

    private static UiScreenManager Screens => UiScreenManager.pInstance!;

    /// <summary>Answers the match's call for a revive. The offer ends with that root at the latest.</summary>
    public static void Make(MatchScreenRoot root, ReviveMode mode) =>
        new SceneObject("Revive", scene: root.Object.Scene).AddComponent(new ReviveOffer(root._RefGamePlayAdapter!, mode));

    /// <summary>The wicket stands.</summary>
    public void Decline() => End(ReviveAnswer.Declined);

    /// <summary>The offer goes without an answer: the match has been begun again.</summary>
    public void Withdraw()
    {
        if (popup is { IsAlive: true })
            popup.Hide();
        Object.Destroy();
    }

    protected override void Started()
    {
        // Gems whose payment was in doubt may arrive while he looks at the offer.
        if (ProfileManager.Instance.mUserProfile is { } profile)
            listening.To(profile._UserWallet._WalletCreditSuccessFull, (_, _) => ShowPrices());
        StartTask(WaitCallGemRevivePopup());
    }

    protected override void Disabled() => listening.End();

    private IEnumerator<Wait> WaitCallGemRevivePopup()
    {
        if (Screens.GetDialog())
            yield return Wait.Seconds(SecondsAfterOtherPopup, Clocks.Screen);
        popup = UiDialog.Open<RevivePopup>(mode.Template, ResultByGemRevivePopup);
        popup.SetInfo(this, batsman);
    }

    private void ResultByGemRevivePopup(int aResult)
    {
        if (isBusy || !IsAlive)
            return;
        switch (aResult)
        {
            case UiDialog.BTN_BACK:
                Notices.RefuseBackKey();
                break;
            case RevivePopup.GiveUp:
                GiveUp();
                break;
            case RevivePopup.ByGems when Terms.Gems > 0:
                PayWithGems();
                break;
            case RevivePopup.BySubscription:
                StartTask(WaitToTriggerReviveAnimation());
                break;
            case RevivePopup.ByVideo when Terms.Video is { } video:
                WatchAdUpRevivePopup(video.Placement, video.Event);
                break;
            case RevivePopup.Restart:
                mode.Restart(this);
                break;
        }
    }

    // It needs no connection: every other way out has a price.
    private void GiveUp()
    {
        if (!EndsInnings)
        {
            Decline();
            return;
        }
        Dialogs.Ask("KEY_LEGEND_GIVEUP_CONFIRM_TITLE", mode.CostOfGivingUp, ("KEY_BACK", null), ("KEY_GIVE_UP", Decline))?.IgnoreSpace();
    }

    private void PayWithGems()
    {
        var price = new Cost(ePremium, Terms.Gems);
        if (price.IsCovered || mode.PackFor(price.Missing) is not { } pack)
        {
            ByGemRevivePopup();
            return;
        }
        var missing = price.Missing;
        SetBusy(true);
        mode.ReportPack(this, pack, "Impressions", missing);
        StoreFront.OfferPack(price, pack, () => mode.ReportPack(this, pack, "Clicks", missing), isBought =>
        {
            if (!SetBusy(false) || !isBought)
                return;
            mode.ReportPack(this, pack, "Purchase", missing);
            ByGemRevivePopup();
        });
    }

    private void ByGemRevivePopup()
    {
        if (new Cost(ePremium, Terms.Gems).PayOrSay())
            End(ReviveAnswer.Gems);
    }

    private IEnumerator<Wait> WaitToTriggerReviveAnimation()
    {
        SetBusy(true);
        popup!.PlayBtnClickAnimation();
        if (!IsSubscribed)
        {
            ShowSubscriptionInfoPopup();
            yield break;
        }
        yield return Wait.Seconds(SecondsOfFanfare, Clocks.Screen);
        if (SetBusy(false) && new Cost(ePlayoffToken, Terms.Tokens).PayOrSay())
            End(ReviveAnswer.Subscription);
    }

    // The subscription is shown only so often; after that the button still says why it does nothing.
    private void ShowSubscriptionInfoPopup()
    {
        var isShown = ProfileManager.Instance.GetSubscriptionInfoPopupFrequency(mode.Feature) != 0;
        if (!isShown)
            ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_REVIVE_NEEDS_MEMBERSHIP"));
        StoreFront.SuggestSubscription(mode.Feature, _ =>
        {
            if (SetBusy(false) && isShown && mode.SubscriptionScreen is { } screen)
                AnalyticsEvent.TournamentSubscription(screen, "SubscriptionPurchasePopup");
        });
    }

    private void WatchAdUpRevivePopup(AdsManager.AdsPlacementName placement, string name)
    {
        if (InternetReachabilityVerifier.Instance.status is not (InternetReachabilityVerifier.Status.NetVerified or InternetReachabilityVerifier.Status.PendingVerification))
        {
            Notices.NoInternet();
            return;
        }
        SetBusy(true);
        AnalyticsEvent.ADClicksEvent(name);
        SoundManager.Instance?.StopCommentary();
        RewardedAd.Watch(this, placement, wasWatched =>
        {
            if (!SetBusy(false))
                return;
            if (!wasWatched)
            {
                mode.Report(this, ReviveAnswer.VideoBrokenOff);
                return;
            }
            AnalyticsEvent.AdWatchedEvent(name, gems: 0, coins: 0);
            End(ReviveAnswer.Video);
        });
    }

    /// <returns>False when the offer has gone meanwhile.</returns>
    private bool SetBusy(bool isSo)
    {
        if (!IsAlive || popup is not { IsAlive: true })
            return false;
        popup.Lock(isBusy = isSo);
        ShowPrices();
        return true;
    }

    private void ShowPrices()
    {
        if (popup is { IsAlive: true })
            popup.ShowPrices(this);
    }

    private void End(ReviveAnswer answer)
    {
        if (!IsAlive)
            return;
        // At once: what the match opens next must not come to lie above a popup that is still leaving.
        popup?.HideImmediately();
        Object.Destroy();
        if (answer == ReviveAnswer.Declined)
            Match.CancelRevive();
        else
            Match.Revive();
        SoundManager.Instance?.PlaySFXSound(SoundManager.SFX.CROWD_AMBIENT, true, 1);
        mode.Report(this, answer);
    }
}
