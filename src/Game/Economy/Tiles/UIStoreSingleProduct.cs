using Framework.Ui;

namespace Game.Economy;

/// <summary>Shows a product and its price. A template has as much of it as it needs; the price it always has.</summary>
public class UIStoreSingleProduct : UIStoreProduct
{
    public Label _ItemPrice = null!;
    public Picture _IconCurrencyImage = null!;
    public Picture? _IconImage;
    public Label? _ProductTitle;

    /// <summary>How much it brings, beside the icon of what that is.</summary>
    public Label? _ItemCountText;
    public Picture? _IconSmallImage;
    public SceneObject? _SaleBadge;
    public Label? _SaleText;
    public Label? _PriceBefore;

    /// <summary>The plate that holds the price, and the label that stands in its place when there is nothing to buy.</summary>
    public SceneObject? _PriceSection;
    public Label? txtPurchased;

    private string? usedUpText;

    /// <summary>The product that this one replaces at a discount.</summary>
    public StoreProductData? Regular { get; set; }

    /// <summary>Marks it as bought, whatever the product itself says, until the mark is taken off.</summary>
    public void DisablePurchaseBtn(bool active, string aPurchaseBtnText)
    {
        usedUpText = active ? aPurchaseBtnText : null;
        RefreshData();
    }

    public override void RefreshData()
    {
        var product = pAssignedProduct;
        _IconImage?.Source = product.Picture;
        _ProductTitle?.Text = product.Title;
        ShowAmount(product);
        ShowPrice(usedUpText == null ? PriceTag.Of(product) : new(usedUpText));
        _SaleText?.Text = "−" + PriceTag.Discount(product);
        _SaleBadge?.IsActive = Button.IsInteractable && product._SellDiscount > 0 && product != ProfileManager.Instance.GetYearlyPremiumSubscriptionProduct();
        _PriceBefore?.Text = PriceTag.Before(product, Regular) is { Length: > 0 } before ? I2Utility.Format("KEY_STORE_PRICE_BEFORE", before) : "";
        _PriceBefore?.Object.IsActive = _PriceBefore.Text.Length > 0;
    }

    protected override void Enabled()
    {
        InGameStoreManager.RegisterOnIapStatusChangeCallBack(OnIapStatusChangeCallBack);
        Redraw();
    }

    protected override void Disabled() => InGameStoreManager.UnRegisterOnIapStatusChangeCallBack(OnIapStatusChangeCallBack);

    private void OnIapStatusChangeCallBack(InGameStoreManager.IapStatus status) => Redraw();

    private void Redraw()
    {
        if (pAssignedProduct != null)
            RefreshData();
    }

    private void ShowAmount(StoreProductData product)
    {
        if (_ItemCountText == null)
            return;
        var isCounted = product is { _ProductType: IAPProduct.Consumable, _ItemList: [_], Amount: > 0 };
        _ItemCountText.Object.Parent!.IsActive = isCounted;
        _ItemCountText.Text = product.Amount.InFigures();
        _IconSmallImage?.Source = isCounted ? StoreItems.Icon(product._ItemList[0]) : null;
    }

    private void ShowPrice(PriceTag price)
    {
        Button.IsInteractable = price.CanBuy;
        _ItemPrice.Text = price.CanBuy && pAssignedProduct.IsSubscriptionProduct ? SubscriptionWords.PerPeriod(price.Text, pAssignedProduct) : price.Text;
        _IconCurrencyImage.Source = price.Icon;
        _IconCurrencyImage.Object.IsActive = price.Icon != null;
        _PriceSection?.IsActive = price.CanBuy;
        txtPurchased?.Text = price.Text;
        txtPurchased?.Object.Parent!.IsActive = !price.CanBuy;
    }
}
