namespace Game.Data;

/// <summary>A cricketer as the player collects him.</summary>
public sealed partial class CricketerCard(StoreProductData product)
{
    public StoreProductData pProduct => product;

    /// <summary>The product names him by his row in the common table, counted from 1.</summary>
    public Cricketer? pCricketer { get; } = StaticGameData.Instance.mList_CommonCricketerData.ElementAtOrDefault(product._ItemList.FirstOrDefault() - 1);
}
