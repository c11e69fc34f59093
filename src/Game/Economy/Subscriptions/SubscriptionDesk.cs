/*
 * Leads the player between the prompt, details, status and thanks popups, and sees a reward claim
 * through. The prompt and the status popup both lead to ShowDetails. At home,
 * CheckForSubscriptionsRecurringRewards waits for a quiet moment and then brings up a waiting
 * reward, a lapse or an overlap, in that order. A claim goes from the status popup through Claim
 * and RecurringRewards.Pay to the sync popup, and ends in OnSyncSubscriptionDailyRewardCompleted.
 * The popup fields keep closed popups too, so IsAlive, and not null alone, tells whether one is
 * open.
 */
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Presentation.Sound;
using Game.Services;
using static Game.Data.ESubscriptionRewards;

namespace Game.Economy;

/// <summary>Opens the popups of the subscriptions, each at most once, and pays out what a membership brings with each period.</summary>
internal sealed class SubscriptionDesk(InGameStoreManager store)
{
    private SubscriptionPurchasePopup? status;
    private SubscriptionDetailsInfoPopup? details;
    private SubscribePopup? prompt;
    private UiDialog? thanks;
    /// <summary>
    /// True from the first check until the home screen has taken it up; meanwhile it keeps further
    /// checks from queueing a second wait.
    /// </summary>
    private bool isAwaitingHome;

    public bool IsStatusOpen => status is { IsAlive: true };

    /// <summary>There is something to show him at home.</summary>
    public bool HasNews => isAwaitingHome && (Due != null || Player.LapsedSubscription != null || Player.HeldMemberships.Length > 1);

    public bool AreDetailsOpen => details is { IsAlive: true };

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>
    /// The first membership, in the order of Memberships, that has rewards waiting, or null.
    /// </summary>
    private static StoreProductData? Due => Player.Memberships.FirstOrDefault(static pack => Player.GetRecurringRewards(pack._PlayStoreId).Count > 0);

    /// <param name="ended">Is told whether he has subscribed, when this popup and the thanks have gone.</param>
    public void ShowDetails(StoreProductData product, ESubscriptionRewards feature, Action<bool>? ended)
    {
        if (AreDetailsOpen)
        {
            // A second request is answered with false at once, so its caller isn't left waiting
            // for a popup that never opens.
            ended?.Invoke(false);
            return;
        }
        var isBought = false;
        var popup = details = UiDialog.Open<SubscriptionDetailsInfoPopup>("SubscriptionDetailsInfoPopup");
        popup.SetData(product, feature);
        popup.mUIStoreSingleProduct.PurchaseEnded.Add(isHis => isBought = isHis);
        // The popup may close before the purchase has wound up and the thanks have appeared, so
        // all three must be over. The thanks field is read at each test, because Thank may fill it
        // only after the wait has begun.
        store.When(() => !popup.IsAlive && !store.IsBuying && thanks is not { IsAlive: true }, () =>
        {
            // Reported for every visit, whether or not he bought.
            FireTournamentSubscriptionEvent();
            ended?.Invoke(isBought);
        });
    }

    public void ShowPrompt(StoreProductData product, LocalizationKey why)
    {
        if (prompt is { IsAlive: true })
            return;
        prompt = UiDialog.Open<SubscribePopup>("SubscribePopup", button =>
        {
            // Whatever the reason given, the details ask for the picture of the batting presets,
            // and start at the first picture if the product has none.
            if (button == UiDialog.BTN_OK)
                ShowDetails(product, BATTING_PRESETS_PREMIUM_FEATURE, null);
        });
        prompt.SetData(product, why);
    }

    public void ShowStatus(StoreProductData product, bool canRedirect)
    {
        if (IsStatusOpen)
            return;
        status = UiDialog.Open<SubscriptionPurchasePopup>("SubscriptionStatusPopup", ResultSubscriptionStatusPopup);
        status.SetData(product, OnSubscriptionFeatureCallback, canRedirect);
    }

    public void Thank(StoreProductData product)
    {
        prompt?.HideImmediately();
        // The VIP product is tested first and so gets its own words even when it is among the
        // memberships. A product that is neither VIP nor a membership is thanked for by its title.
        thanks = Dialogs.Tell("KEY_SUBSCRIPTION_PURCHASE_SUCCESSFULL_TITLE",
            product == Player.GetVIPSubscriptionProduct() ? "KEY_SUBSCRIPTION_PURCHASE_SUCCESSFULL_MSG"
            : Player.Memberships.Contains(product) ? "KEY_SUBSCRIPTION_THANKS_PREMIUM"
            : new LocalizationKey("KEY_SUBSCRIPTION_THANKS", product.Title));
    }

    /// <summary>Once the home screen lets it: the rewards of the highest membership that has some waiting, or else what has ended or overlaps.</summary>
    public void CheckForSubscriptionsRecurringRewards()
    {
        // Must be read before the flag is set in the next step, or no check would ever count as
        // the first.
        var isFirst = !isAwaitingHome;
        isAwaitingHome = true;
        UiHome.TellMore(Greetings.Membership);
        if (!isFirst)
            return;
        // What to show is chosen only inside the callback, so it follows the memberships as they
        // stand when home is quiet, not when the check was asked for.
        store.When(static () => UiHome.Current is { pCanShowRecurringRewardPopup: true } && UiHome.IsQuiet, () =>
        {
            // Uses up the home screen's permission and lets a later check queue a new wait.
            UiHome.Current!.pCanShowRecurringRewardPopup = isAwaitingHome = false;
            if (Due is { } due)
                ShowStatus(due, canRedirect: false);
            else if (Player.LapsedSubscription != null)
                Player.TellOfLapsedSubscription();
            else
                Player.CheckMulSubscription();
        });
    }

    private static void FireTournamentSubscriptionEvent()
    {
        // The first match wins, so the store is tested before the home screen. From anywhere else
        // the event still goes out, with both names empty.
        var (screen, placement) = AtHome.IsInStore ? ("Home Store", "Subscription_Purchase_Popup")
            : AtHome.IsInMiddle ? ("Home", "Subscription_Status_Popup")
            : UiHome.Current?.ShownScreenId == UiScreenID.SCREEN_SEASON_MODE_FIXTURE ? ("UISeasonModeFixture", "SubscriptionPurchasePopup")
            : UiHome.Current?.ShownScreenId == UiScreenID.SCREEN_SEASON_MODE_ALL_SEASON ? ("UiSeasonAllSeasonList", "SubscriptionPurchasePopup")
            : ("", "");
        AnalyticsEvent.TournamentSubscription(screen, placement);
    }

    private void ResultSubscriptionStatusPopup(int button)
    {
        var popup = status!;
        if (button == UiDialog.BTN_OK)
        {
            // Closed before the details open, so the two don't lie on top of each other.
            popup.HideImmediately();
            ShowDetails(popup.SubscriptionProduct, NONE, null);
        }
        else if (button == UiDialog.BTN_CANCEL)
        {
            Claim(popup);
        }
        else if (button == UiDialog.BTN_YES)
        {
            store.ShowGoldPassPopup();
        }
        else if (button == UiDialog.BTN_NO)
        {
            store.ShowGoldPassInfoPopup();
        }
    }

    private void Claim(SubscriptionPurchasePopup popup)
    {
        // Comes before the connection test, so that the early return below leaves him a way out
        // too.
        popup.AllowClosing();
        if (!InternetReachabilityVerifier.IsVerified)
        {
            AtHome.SayNoConnection();
            return;
        }
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.FAN_POINTS_COLLECTION, false, 1);
        // Three periods waiting at 50 each are paid as 150. The result is empty when this period
        // was already paid, or when only cricketer cards or unknown kinds were due; then there is
        // nothing to sync or to show.
        var paid = RecurringRewards.Pay(popup.SubscriptionProduct._PlayStoreId);
        // Reads the waiting rewards again, so the claim button follows what is left after the
        // payment.
        popup.UpdateRewardCount();
        if (paid.Count > 0)
            SyncPoint.pInstance.ShowSyncPopup(isBooked => OnSyncSubscriptionDailyRewardCompleted(popup, isBooked ? paid : null), aForceRetry: true);
    }

    private void OnSyncSubscriptionDailyRewardCompleted(SubscriptionPurchasePopup popup, Dictionary<RewardTypeEnum, int>? paid)
    {
        // The flight starts from the popup's picture, so it needs the popup alive as well as a
        // booked sync.
        if (paid == null || !popup.IsAlive)
            return;
        RewardFlight.Play(paid.Select(reward => RewardFlight.Of(reward.Key, popup.imgReward.Object, reward.Value)), () =>
        {
            popup.HideImmediately();
            // Redirection is off when the home check opened the popup. That check stopped at the
            // reward, so the overlap is still to be told.
            var tellsOfOverlap = !popup.pIsReDirectionEnabled;
            // The gold pass comes up only if fan points were among the rewards; a missing kind
            // counts as 0.
            if (paid.GetValueOrDefault(RewardTypeEnum.eFanPoint) is > 0 and var points)
            {
                AnalyticsEvent.EarnFanPoints(false, 0, "Subscription_Recurring_Reward", points);
                // The overlap check is handed on to the gold pass popup here, so that the two
                // don't compete for the screen.
                store.ShowGoldPassPopup(tellsOfOverlap ? Player.CheckMulSubscription : null);
            }
            else if (tellsOfOverlap)
            {
                Player.CheckMulSubscription();
            }
        });
    }

    private void OnSubscriptionFeatureCallback(ESubscriptionRewards feature)
    {
        if (UiHome.Current is not { } home)
            return;
        // A feature without an entry, such as PLAY_OFF_COUPON_REWARD, leaves the popup open and is
        // only reported.
        if (FeaturePlaces.EntryOf(feature) is { } entry)
        {
            status?.HideImmediately();
            entry.Open(home);
        }
        AnalyticsEvent.GoldPassPopupClick($"VIP_Benifits_Popup({feature})", "Home Screen");
    }
}
