namespace Game.Economy;

/// <content>The popups of subscriptions and of the gold pass.</content>
public sealed partial class InGameStoreManager
{
    /// <summary>A product without a trial counts as tried.</summary>
    public static bool DidPurchasedTrialPack(string aProductId) =>
        !StaticGameData.Instance.TryGetStoreProductInfoByStoreId(aProductId, out var product) || !product._DoesTrialPeriodExist || Player.DidPurchasedTrialPack(aProductId);

    public void ShowSubscriptionIAPPopup(StoreProductData aProduct, bool isRecurringReward = false, Action<bool>? ended = null) => Unbuilt.Here();

    public void ShowSubscriptionStatusPopup(StoreProductData aProduct, bool aIsEnableRedirection) => Unbuilt.Here();

    public void ShowSubscribePopup(StoreProductData aProduct) => Unbuilt.Here();

    public void ShowGoldPassPopup() => Unbuilt.Here();

    void IStoreFront.OfferSubscription(ESubscriptionRewards feature, Action<bool> ended) => ended(false);

    void IStoreFront.OfferBestFit(Cost cost, Action<bool> ended) => ended(false);

    void IStoreFront.ShowGoldPass(Action closed) => closed();
}
