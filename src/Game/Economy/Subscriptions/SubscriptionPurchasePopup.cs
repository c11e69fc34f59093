/*
 * Draws one membership and decides whether subscribing, claiming or closing is offered. SetData
 * keeps its arguments and draws everything; UpdateRewardCount redraws only what hangs on the
 * waiting rewards, and runs again after a claim. News from the till repeats SetData with the kept
 * arguments, so a change of membership shows while the popup is open. SubscriptionDesk acts on the
 * buttons and calls AllowClosing as soon as a claim is tried.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Services;

namespace Game.Economy;

/// <summary>
/// How a membership stands: its benefits, and its reward with the way to claim it. It reports 1 for subscribe, 2 for claim,
/// 3 for the gold pass and 4 for the rules of that.
/// </summary>
public sealed class SubscriptionPurchasePopup : StoreDialog
{
    public Picture imgReward = null!;
    public Label txtVIP = null!;
    public Label txtUserId = null!;
    public Label txtVIPBenefits = null!;
    public Rows subscriptionFeatureTemplateParent = null!;
    public Rows _Rewards = null!;
    public Label txtRewardMessage = null!;
    public Countdown _NextReward = null!;
    public SceneObject btnSubscribe = null!;
    public SceneObject btnClaim = null!;
    public SceneObject btnClose = null!;

    private Action<ESubscriptionRewards>? onSubscriptionFeatureCallback;
    /// <summary>
    /// Stays true after the first try, so that later redraws don't take the close button away
    /// again.
    /// </summary>
    private bool hasTriedToClaim;

    public StoreProductData SubscriptionProduct { get; private set; } = null!;

    public bool pIsReDirectionEnabled { get; private set; } = true;

    private static ProfileManager Player => ProfileManager.Instance;

    public bool IsSubscribed() => Player.IsSubscribedToSubscriptionPack(SubscriptionProduct._PlayStoreId);

    public void SetData(StoreProductData aSubscriptionProduct, Action<ESubscriptionRewards>? aOnSubscriptionFeatureCallback, bool aIsEnableRedirection)
    {
        (SubscriptionProduct, onSubscriptionFeatureCallback, pIsReDirectionEnabled) = (aSubscriptionProduct, aOnSubscriptionFeatureCallback, aIsEnableRedirection);
        // Every product but the VIP one uses the PREMIUM terms. A VIP product not yet subscribed
        // to gets KEY_SUBSCRIPTION_POPUP_BEFORE_VIP.
        var kind = aSubscriptionProduct == Player.GetVIPSubscriptionProduct() ? "VIP" : "PREMIUM";
        SetTitleText($"KEY_{kind}_POPUP_HEADER");
        imgReward.Source = aSubscriptionProduct.Picture;
        txtVIP.Term = $"KEY_SUBSCRIPTION_POPUP_{(IsSubscribed() ? "AFTER" : "BEFORE")}_{kind}";
        txtVIPBenefits.Term = $"KEY_SUBSCRIPTION_POPUP_{kind}_BENEFITS";
        // Without a display name the text would begin with a space, which TrimStart removes.
        txtUserId.Text = $"{Player.GetDisplayName()} ({GWHelper.GetLoggedInModeId()})".TrimStart();

        var tables = StaticGameData.Instance;
        // Benefits whose mode the game doesn't have are left out, so none is promised that can't
        // be used.
        subscriptionFeatureTemplateParent.Show(
            tables.RewardsOf(aSubscriptionProduct).Where(row => FeaturePlaces.IsInTheGame(tables.GetSubscriptionRewardType(row.rewardId))),
            (SubscriptionRewardTemplate line, SubscripionRewardsData row) =>
                line.SetData(row.statusDescription, tables.GetSubscriptionRewardType(row.rewardId), onSubscriptionFeatureCallback, IsSubscribed(), pIsReDirectionEnabled));
        UpdateRewardCount();
    }

    public void UpdateRewardCount()
    {
        var due = Player.GetRecurringRewards(SubscriptionProduct._PlayStoreId);
        _Rewards.Show(StaticGameData.Instance.RewardsOf(SubscriptionProduct).Where(static row => row.rewardDays > 0), (UIStorePopupItem item, SubscripionRewardsData row) =>
        {
            var amount = row.rewardCounts.InFigures();
            // A reward that isn't waiting gives 0, and is then shown like a single one: the plain
            // amount, where three waiting periods of 50 read "3 × 50".
            var times = due.GetValueOrDefault(row.rewardId).Pending;
            item.SetItem(StoreItems.Icon(row.rewardId), times > 1 ? $"{times} × {amount}" : amount, StoreItems.Name(row.rewardId, row.rewardCounts));
        });
        // Waiting rewards bring the claim button and hold back the close button until a claim was
        // tried. With none waiting, a member sees the countdown and anyone else the subscribe
        // button with its message.
        btnClaim.IsActive = due.Count > 0;
        btnSubscribe.IsActive = txtRewardMessage.Object.IsActive = !IsSubscribed() && due.Count == 0;
        btnClose.IsActive = due.Count == 0 || hasTriedToClaim;
        _NextReward.Object.IsActive = IsSubscribed() && due.Count == 0 && TimeToNextReward() > TimeSpan.Zero;
        // The time counted is the same either way; for a cancelled membership the words call it
        // the end.
        _NextReward._Term = Player.IsCancelledFromSubscriptionPack(SubscriptionProduct._PlayStoreId)
            ? "KEY_SUBSCRIPTION_POPUP_ENDS_IN"
            : "KEY_SUBSCRIPTION_POPUP_DAILY_REWARD_MESSAGE";
        // Takes the method and not a fixed span, so the time left can be worked out afresh;
        // UpdateRewardCount goes along to redraw the buttons.
        _NextReward.Follow(TimeToNextReward, UpdateRewardCount);
    }

    /// <summary>A claim that fails mustn't keep him here.</summary>
    public void AllowClosing() => btnClose.IsActive = hasTriedToClaim = true;

    protected override void OnResult(int button)
    {
        // The back key obeys the same rule as the close button: while that is hidden, he is told
        // to claim first.
        if (button == BTN_BACK && !btnClose.IsActive)
            Notices.RefuseBackKey("KEY_SUBSCRIPTION_CLAIM_FIRST");
        else
            base.OnResult(button);
    }

    protected override void Created()
    {
        base.Created();
        InGameStoreManager.RegisterOnIapStatusChangeCallBack(OnTillNews);
    }

    /// <summary>
    /// Zero or negative once the moment has passed, which is why UpdateRewardCount tests it before
    /// showing the countdown.
    /// </summary>
    private TimeSpan TimeToNextReward() => Player.GetNextRewardDateTime(SubscriptionProduct._PlayStoreId) - GlobalTimer.Instance.GetCurrentDateTime();

    private void OnTillNews(InGameStoreManager.IapStatus status)
    {
        // Listening starts in Created, so news can arrive before SetData has given a product.
        if (SubscriptionProduct != null)
            SetData(SubscriptionProduct, onSubscriptionFeatureCallback, pIsReDirectionEnabled);
    }
}
