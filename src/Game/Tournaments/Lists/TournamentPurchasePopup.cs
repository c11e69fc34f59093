/*
 * Offers the ways into a locked tournament and acts on the choice. Open creates the dialog, fills
 * it through SetData and sends its result to Answer. Buying leaves the popup up until the store
 * reports back, and a completed purchase hides it and calls bought. Other results hide it at once,
 * and Subscribe then goes on to the store's own popup.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Economy;
using Game.Services;

namespace Game.Tournaments;

/// <summary>The three ways into a locked tournament: reach its rank, buy it, or subscribe.</summary>
public sealed class TournamentPurchasePopup : UiDialog
{
    /// <summary>
    /// The dialog's stock results get new meanings here: BTN_CANCEL starts the subscription.
    /// </summary>
    private const int Buy = BTN_OK;
    private const int Subscribe = BTN_CANCEL;

    public Picture ProductImg = null!;
    public Label UnlockMiddleText = null!;
    public Label BuyMiddleText = null!;
    public Button _BuyButton = null!;
    public Picture _Currency = null!;
    public Label BuyBtnText = null!;
    public Label SubscribeBtnText = null!;

    /// <summary>Each is shown only while the store has what it offers.</summary>
    public SceneObject _BuyPart = null!;
    public SceneObject _SubscribePart = null!;

    private static StoreProductData? Subscription => ProfileManager.Instance.GetPremiumSubscriptionProduct();

    public static TournamentPurchasePopup Open(TournamentType type, Action bought)
    {
        // Declared before the call because the handler needs it. The lambda captures the variable,
        // not its value, and so finds the popup once Open has returned.
        TournamentPurchasePopup popup = null!;
        popup = UiDialog.Open<TournamentPurchasePopup>(
            "StoreTournamentPurchasePopup", result => popup.Answer(result, type, bought), aCanDissmissFromOutSide: true);
        popup.SetData(type);
        return popup;
    }

    private void SetData(TournamentType type)
    {
        var name = type.Product.TournamentName;
        SetTitleText(name);
        ProductImg.Source = type.Product.TrophyPicture;
        UnlockMiddleText.Text = I2Utility.Format("KEY_TOURNAMENT_UNLOCK_POPUP_UNLOCK_MIDDLE", name, type.OpeningRank);
        BuyMiddleText.Text = I2Utility.Format("KEY_TOURNAMENT_UNLOCK_POPUP_BUY_MIDDLE", name);
        _BuyPart.IsActive = type.OnSale != null;
        _SubscribePart.IsActive = Subscription != null;
        // The part with var matches whatever the price is and just names it; the test fails only
        // when nothing is on sale, and the buy part is then hidden.
        if (type.OnSale is { } product && PriceTag.Of(product) is var price)
        {
            (BuyBtnText.Text, _Currency.Source) = (price.Text, price.Icon);
            (_Currency.Object.IsActive, _BuyButton.IsInteractable) = (price.Icon != null, price.CanBuy);
        }
        if (Subscription is { } subscription)
            SubscribeBtnText.Text = I2Utility.Format("KEY_CUP_A_MONTH", IAPManager.Instance.GetProductLocalizedCostString(subscription._PlayStoreId));
    }

    private void Answer(int result, TournamentType type, Action bought)
    {
        if (result == Buy)
        {
            // The ! relies on the buy part being shown only while OnSale has a product.
            InGameStoreManager.pInstance.BuyProduct(type.OnSale!, BuyBtnText.Object, Ended);
            return;
        }
        HideImmediately();
        if (result == Subscribe)
            InGameStoreManager.pInstance.ShowSubscriptionIAPPopup(Subscription!, false, null);

        void Ended(bool isBought)
        {
            // A purchase that fails or is given up leaves the popup as it is, for another try.
            if (!isBought)
                return;
            // The popup can be dismissed from outside while the store is still at work. The
            // purchase counts all the same, so bought is called either way.
            if (IsAlive)
                HideImmediately();
            bought();
        }
    }
}
