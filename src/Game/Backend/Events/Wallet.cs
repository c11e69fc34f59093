namespace Game.Backend.Events;

public static class Wallet
{
    /// <summary>The balances were fetched.</summary>
    public static readonly Signal<GWWallet, string?> OnWalletUpdated = new();
    public static readonly Signal<GWException, string?> OnWalletUpdateFailed = new();

    /// <summary>A currency and what was earned of it, or spent; the server has yet to hear of it.</summary>
    public static readonly Signal<string, double> OnWalletChanged = new();

    /// <summary>Changes were booked, gains or losses.</summary>
    public static readonly Signal<GWWallet, string?> OnWalletCreditSuccess = new();
    public static readonly Signal<GWException, string?> OnWalletCreditFailed = new();
    public static readonly Signal<GWWallet, string?> OnWalletDebitSuccess = new();
    public static readonly Signal<GWException, string?> OnWalletDebitFailed = new();
}
