namespace Game.Services;

/// <summary>Why nothing was bought, as the listeners hear it.</summary>
public static class PurchaseError
{
    public const string NotInitialized = "Store is not initialized";
    public const string PurchasingUnavailable = nameof(PurchasingUnavailable);
    public const string NoProductsAvailable = nameof(NoProductsAvailable);
    public const string ExistingPurchasePending = nameof(ExistingPurchasePending);
    public const string ProductUnavailable = nameof(ProductUnavailable);
    public const string UserCancelled = nameof(UserCancelled);
    public const string PaymentDeclined = nameof(PaymentDeclined);
    public const string DuplicateTransaction = nameof(DuplicateTransaction);
    public const string Unknown = nameof(Unknown);

    /// <summary>The server hasn't confirmed it. What was paid is delivered as soon as it does.</summary>
    public const string Pending = nameof(Pending);
}
