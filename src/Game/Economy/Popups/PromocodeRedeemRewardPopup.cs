/*
 * Shows the picture of one product with its amount or title, and closes on whichever button
 * reaches OnResult.
 */
using Framework.Ui;

namespace Game.Economy;

/// <summary>Shows what a promotion code has brought.</summary>
public sealed class PromocodeRedeemRewardPopup : StoreDialog
{
    public Picture _ImageIconSingle = null!;
    public Label _ItemCountText = null!;

    public void SetInfo(StoreProductData product)
    {
        _ImageIconSingle.Source = product.Picture;
        // One consumable item with an amount reads like "2,000 coins"; several items, another type
        // or no amount fall back to the title.
        _ItemCountText.Text = product is { _ProductType: IAPProduct.Consumable, _ItemList: [var item], Amount: > 0 } ? UIStorePopupItem.Words(item, product.Amount) : product.Title;
    }

    protected override void OnResult(int button) => HideImmediately();
}
