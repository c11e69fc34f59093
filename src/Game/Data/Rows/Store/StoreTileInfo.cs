namespace Game.Data;

/// <summary>An entry of a discount tile's list, which comes as a remote value.</summary>
public sealed class StoreTileInfo
{
    /// <summary>The product at its full price, which the discounted one replaces.</summary>
    public int ProductId;
    public int DiscountedProductId;
    public int _IsSubscriptionItem;
    public int DiscPerc;

    public bool IsSubscriptionItem => _IsSubscriptionItem == 1;
}
