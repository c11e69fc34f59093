namespace Game.Economy;

/// <summary>Says that a preset is for members, and reports 1 when he wants to know more.</summary>
public sealed class SubscribePopup : StoreDialog
{
    public StoreProductData? pSubscriptionProduct { get; private set; }

    public void SetData(StoreProductData product) => pSubscriptionProduct = product;
}
