using Framework.Ui;

namespace Game.Economy;

/// <summary>Says that a preset or a shot is for members, and reports 1 when he wants to know more.</summary>
public sealed class SubscribePopup : StoreDialog
{
    public Label _Why = null!;

    public StoreProductData? pSubscriptionProduct { get; private set; }

    public void SetData(StoreProductData product, LocalizationKey why) => (pSubscriptionProduct, _Why.Text) = (product, $"{why}");
}
