namespace Game.Economy;

/// <summary>One attempt to buy one product. It ends exactly once.</summary>
/// <param name="Source">Where the goods fly from.</param>
/// <param name="Ended">Is told whether they are his.</param>
public sealed record Purchase(StoreProductData Product, SceneObject? Source = null, Action<bool>? Ended = null)
{
    public UIStoreProduct? Tile { get; init; }

    public bool IsPromoCode { get; init; }
}
