namespace Game.Data;

/// <summary>The part of a product that the purchase service needs.</summary>
public class IAPProduct
{
    /// <summary>0 consumable, 1 bought once, 2 subscription.</summary>
    public int _ProductType;

    public string _PlayStoreId = "";
    public string _AppleStoreId = "";
    public string _BackendInventoryID = "";

    public string GetProductId() => _PlayStoreId;
}
