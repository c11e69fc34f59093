/*
 * Shows one discounted product beside its regular counterpart, if any. It keeps the surrounding
 * carousel from turning during a purchase, then thanks the buyer unless it was a subscription.
 */
namespace Game.Economy;

/// <summary>One page of a discount tile.</summary>
public sealed class UIDiscountedProductItem : UIStoreSingleProduct
{
    private StoreProductData? beingBought;

    private UIStoreDiscountTile? Carousel => Object.GetComponentInParents<UIStoreDiscountTile>();

    public void SetProductItem(StoreProductData discounted, StoreProductData? regular)
    {
        Regular = regular;
        AssignProduct(discounted);
    }

    protected override void Created()
    {
        base.Created();
        PurchaseBegan.Add(OnPurchaseBegan);
        PurchaseEnded.Add(OnPurchaseEnded);
    }

    private void OnPurchaseBegan()
    {
        // Kept from the start of the purchase, so the thanks name this product even if the page is
        // assigned another meanwhile.
        beingBought = pAssignedProduct;
        Carousel?.IsPurchaseActive(true);
    }

    private void OnPurchaseEnded(bool isBought)
    {
        Carousel?.IsPurchaseActive(false);
        if (isBought && beingBought is { IsSubscriptionProduct: false } product)
            StoreNotices.Thank(product);
    }
}
