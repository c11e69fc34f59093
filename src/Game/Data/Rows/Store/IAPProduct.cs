namespace Game.Data;

/// <summary>The part of a product that the purchase service needs.</summary>
public class IAPProduct
{
    public const int Consumable = 0;
    public const int NonConsumable = 1;
    public const int Subscription = 2;

    public int _ProductType;

    /// <summary>For the till, which reads the same table. The game asks the till what a thing costs.</summary>
    public int _PriceInCents;

    public string _PlayStoreId = "";
    public string _AppleStoreId = "";
    public string _BackendInventoryID = "";

    public string GetProductId() => _PlayStoreId;
}
