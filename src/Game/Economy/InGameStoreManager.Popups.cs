using Game.App.Screens;
using Game.Backend;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Economy;

/// <content>The popups that others ask for: subscriptions, the gold pass, the best-fitting pack, promotion codes.</content>
public sealed partial class InGameStoreManager
{
    private readonly SubscriptionDesk subscriptions;
    private GoldPassPopup? goldPassPopup;
    private GoldPassInfoPopup? goldPassInfoPopup;

    /// <summary>A product without a trial counts as tried.</summary>
    public static bool DidPurchasedTrialPack(string aProductId) =>
        !StaticGameData.Instance.TryGetStoreProductInfoByStoreId(aProductId, out var product) || !product._DoesTrialPeriodExist || Player.DidPurchasedTrialPack(aProductId);

    /// <param name="ended">Is told whether he has subscribed, when the popups have gone.</param>
    public void ShowSubscriptionIAPPopup(StoreProductData aProduct, bool isRecurringReward = false, Action<bool>? ended = null) =>
        subscriptions.ShowDetails(aProduct, isRecurringReward ? ESubscriptionRewards.NONE : FirstFeatureOf(aProduct), ended);

    public void ShowSubscriptionStatusPopup(StoreProductData aProduct, bool aIsEnableRedirection) => subscriptions.ShowStatus(aProduct, aIsEnableRedirection);

    /// <summary>The membership whose reward waits, or else one that he holds, or else any. Of several the monthly premium comes first.</summary>
    public void ShowMembership()
    {
        StoreProductData?[] memberships = [Player.GetPremiumSubscriptionProduct(), Player.GetYearlyPremiumSubscriptionProduct(), Player.GetVIPSubscriptionProduct()];
        var due = memberships.OfType<StoreProductData>()
            .MaxBy(static pack => (Player.GetRecurringRewards(pack._PlayStoreId).Count > 0, Player.IsSubscribedToSubscriptionPack(pack._PlayStoreId)));
        if (due != null)
            ShowSubscriptionStatusPopup(due, aIsEnableRedirection: true);
    }

    public void ShowSubscribePopup(StoreProductData aProduct, LocalizationKey why) => subscriptions.ShowPrompt(aProduct, why);

    /// <param name="closed">Is called when it has gone, and so has the offer that may follow it.</param>
    /// <param name="visit">None is the home screen.</param>
    public void ShowGoldPassPopup(Action? closed = null, GoldPassVisit? visit = null)
    {
        if (goldPassPopup is not { IsAlive: true })
        {
            var from = visit ?? GoldPassVisit.Home;
            goldPassPopup = UiDialog.Open<GoldPassPopup>("GoldPassPopup", button => OnGoldPassResult(button, from));
            goldPassPopup.InitializeData();
            AnalyticsEvent.GoldPassPopupClick(from.Trigger, from.Screen);
        }
        if (closed != null)
            When(() => !goldPassPopup.IsAlive && !subscriptions.AreDetailsOpen, closed);
    }

    public void ShowGoldPassInfoPopup(GoldPassVisit? visit = null) => ShowRules("GoldPassInfoPopup", "Goldpass_Info_Popup", visit)?.ReadData();

    public void ShowGoldPassFanPointPopup(GoldPassVisit? visit = null) => ShowRules("GoldPassFanPointPopup", "Goldpass_FanPoint_Popup", visit);

    /// <summary>One that was bought with a code and can be handed over now.</summary>
    public bool HasPromocodePurchase => FindPromocodePurchase() != null;

    /// <summary>The rewards of a period wait, a subscription couldn't be renewed, or he holds one membership that another contains.</summary>
    public bool HasMembershipNews => subscriptions.HasNews;

    /// <summary>Hands over what promotion codes have brought, one after another.</summary>
    /// <returns>False when there is none.</returns>
    public bool ShowPromocodePurchases()
    {
        if (FindPromocodePurchase() is not var (receipt, product))
            return false;
        var popup = UiDialog.Open<PromocodeRedeemRewardPopup>("PfPromocodeRedeemRewardPopup");
        popup.SetInfo(product);
        checkout.Redeem(new(product, popup._ImageIconSingle.Object) { IsPromoCode = true }, receipt);
        When(() => !popup.IsAlive && !IsBuying, () =>
        {
            var contents = product._ItemList.Length > 1 ? StorePopup.Open(product, isPurchased: true) : null;
            When(() => contents is not { IsAlive: true }, () =>
            {
                if (Player.IsPaid(receipt.Mark))
                    ShowPromocodePurchases();
            });
        });
        return true;
    }

    void IStoreFront.OfferSubscription(ESubscriptionRewards feature, Action<bool> ended)
    {
        if (Player.GetPremiumSubscriptionProduct() is { } premium)
            subscriptions.ShowDetails(premium, feature, ended);
        else
            ended(false);
    }

    void IStoreFront.OfferBestFit(Cost cost, Action<bool> ended)
    {
        var tables = StaticGameData.Instance;
        if (cost.StorePage is not { } page || tables.GeneralStore.BestFit(page, cost.Missing) is not { } pack)
        {
            cost.SayMissing();
            ended(false);
            return;
        }
        OfferPack(cost, pack, null, ended);
    }

    public void OfferPack(Cost cost, StoreProductData pack, Action? buying, Action<bool> ended)
    {
        var isBought = false;
        var popup = UiDialog.Open<PurchaseItemPopup>("PfPurchaseItemPopup");
        popup.mUIStoreSingleProduct.PurchaseEnded.Add(isHis => isBought = isHis);
        if (buying != null)
            popup.mUIStoreSingleProduct.PurchaseBegan.Add(buying);
        popup.SetInfo(cost.Amount, StaticGameData.Instance.GetStoreProductId(cost.Kind), callback: null, screen: null, pack);
        When(() => !popup.IsAlive && !IsBuying, () => ended(isBought));
    }

    void IStoreFront.ShowGoldPass() => ShowGoldPassPopup();

    bool IStoreFront.ShowCard(CricketerCard card, bool isForRace)
    {
        var popup = CricketerInfoPopup.Open();
        if (isForRace)
            popup?.SetInfoPvp(card);
        else
            popup?.SetInfo(card);
        return popup != null;
    }

    void IStoreFront.ShowGift(CricketerCard card) => CricketerInfoPopup.Open()?.SetInfoGift(card);

    void IStoreFront.OfferCard(CricketerCard card) => CricketerPurchasePopup.Offer(card);

    /// <summary>Waits apart from any screen, so that the answer also comes when a scene has swept the popups away.</summary>
    internal void When(Func<bool> condition, Action then)
    {
        StartTask(Await());

        IEnumerator<Wait> Await()
        {
            yield return Wait.For(condition);
            then();
        }
    }

    private (TillReceipt Receipt, StoreProductData Product)? FindPromocodePurchase()
    {
        var till = IAPManager.Instance.pStoreListnerRef;
        return !IsBuying && till.pPromocodePurchasedData.FirstOrDefault() is { } receipt && till.GetProduct(receipt.StoreId) is StoreProductData product ? (receipt, product) : null;
    }

    private static ESubscriptionRewards FirstFeatureOf(StoreProductData product) => StaticGameData.Instance.RewardsOf(product)
        .Select(static row => StaticGameData.Instance.GetSubscriptionRewardType(row.rewardId))
        .FirstOrDefault(static feature => feature != ESubscriptionRewards.NONE, ESubscriptionRewards.NONE);

    // The match stands still as it did behind the advert, or the next innings would open its screens over the offer.
    private void ShowAdFreeOffer(StoreProductData product)
    {
        Clocks.Match.IsHeld = true;
        SoundManager.Instance?.PauseAllAudio();
        var offer = UiDialog.Open<StorePopupDiscountedItems>("PfStorePopupForDiscountedItems");
        offer.SetProductItem(product, actual: null, isPurchased: false);
        When(() => !offer.IsAlive, static () =>
        {
            Clocks.Match.IsHeld = false;
            SoundManager.Instance?.ResumeAllAudio();
        });
    }

    private GoldPassInfoPopup? ShowRules(string template, string reportedAs, GoldPassVisit? visit)
    {
        if (goldPassInfoPopup is { IsAlive: true })
            return null;
        AnalyticsEvent.GoldPassPopupClick(reportedAs, (visit ?? GoldPassVisit.Home).RulesScreen);
        return goldPassInfoPopup = UiDialog.Open<GoldPassInfoPopup>(template);
    }

    private void OnGoldPassResult(int aResult, GoldPassVisit visit)
    {
        if (aResult == UiDialog.BTN_CANCEL)
            ShowGoldPassInfoPopup(visit);
        else if (aResult == UiDialog.BTN_YES)
            ShowGoldPassFanPointPopup(visit);
        if (aResult != UiDialog.BTN_OK || goldPassPopup!.pIsPlayingAnimation)
            return;
        goldPassPopup.HideImmediately();
        if (Player.IsSubscribedUser() || subscriptions.IsStatusOpen)
            return;
        if (visit.Subscription == GoldPassVisit.Offer.Rationed)
            StoreFront.SuggestSubscription(ESubscriptionRewards.NONE);
        else if (visit.Subscription == GoldPassVisit.Offer.Always && Player.GetPremiumSubscriptionProduct() is { } premium)
            ShowSubscriptionIAPPopup(premium, isRecurringReward: true);
    }
}
