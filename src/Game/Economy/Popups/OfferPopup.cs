using Game.Services;

namespace Game.Economy;

/// <summary>Offers one product outside the store, sells it by itself and goes when it is bought.</summary>
public abstract class OfferPopup : ProductPopup
{
    public UIStoreSingleProduct _BuyButton = null!;

    public void OnPrivacy() => TermsAndConditionPopup.Open().SetSubscriptionTermsData();

    protected void Offer(StoreProductData product, StoreProductData? regular, bool isPurchased)
    {
        Fill(product, regular, isPurchased, product.IsSubscriptionProduct ? SubscriptionWords.Terms(product) : "");
        _BuyButton.AssignProduct(product);
    }

    protected override void Created()
    {
        base.Created();
        _BuyButton.PurchaseEnded.Add(OnPurchaseEnded);
    }

    private void OnPurchaseEnded(bool isBought)
    {
        if (!isBought)
            return;
        HideImmediately();
        if (!_BuyButton.pAssignedProduct.IsSubscriptionProduct)
            StoreNotices.Thank(_BuyButton.pAssignedProduct);
    }
}

public sealed class StorePopupDiscountedItems : OfferPopup
{
    /// <param name="actual">The product at its full price, where there is one.</param>
    public void SetProductItem(StoreProductData discounted, StoreProductData? actual, bool isPurchased) => Offer(discounted, actual, isPurchased);
}

public class StorePopupSubscriptionItems : OfferPopup
{
    public void SetProductItem(StoreProductData product) => Offer(
        product, null, product.IsSubscriptionProduct ? ProfileManager.Instance.IsSubscribedToSubscriptionPack(product._PlayStoreId) : product.IsPurchasedPreviously());
}

/// <summary>Offers the premium membership after a match.</summary>
public sealed class StorePopupForBattingPresets : StorePopupSubscriptionItems;
