/*
 * Opens a pack's contents in a layout that suits their number, lets the base class fill in the
 * shared parts, and adds the price button. The purchase itself is left to the caller's result
 * callback.
 */
using Game.App.Screens;

namespace Game.Economy;

/// <summary>Shows what is in a pack. Whoever opened it buys the pack when it reports 2.</summary>
public sealed class StorePopup : ProductPopup
{
    private const int MostItemsOfSmallPopup = 4;

    public PriceButton _BuyButton = null!;

    public static StorePopup Open(StoreProductData product, bool isPurchased, Action<int>? result = null)
    {
        // Four items still fit the small layout; a fifth brings the large one.
        var popup = Open<StorePopup>(product._ItemList.Length > MostItemsOfSmallPopup ? "PfStorePopupForMaxItems" : "PfStorePopupForMinItems", result);
        popup.SetProductItem(product, isPurchased);
        return popup;
    }

    public void SetProductItem(StoreProductData product, bool isPurchased)
    {
        var hasCard = product._ItemList.Any(StaticGameData.Instance.pGlobalDataInstance.IsCricketerCard);
        // The small print appears only for a pack that holds a cricketer card and isn't bought
        // yet.
        Fill(product, null, isPurchased, hasCard && !isPurchased ? I2Utility.GetTermValue("KEY_LIQUIDATE") : "");
        var price = PriceTag.Of(product);
        _BuyButton.Show(price.Icon, price.Text);
        _BuyButton.Button.IsInteractable = price.CanBuy;
    }
}
