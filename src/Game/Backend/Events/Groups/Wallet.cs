/*
 * Announces how fetching, debiting and crediting a group's wallet ended. The three successes have
 * one shape, the wallet and a text, so the amount moved is no argument of its own.
 */
using Game.Backend.Groups;

namespace Game.Backend.Events.Groups;

public static class Wallet
{
    public static readonly Signal<GWGroupWallet, string?> OnGroupWalletRetrieved = new();
    public static readonly Signal<GWException, string?> OnGroupWalletRetrievalFailed = new();
    public static readonly Signal<GWGroupWallet, string?> OnGroupWalletDebited = new();
    public static readonly Signal<GWException, string?> OnGroupWalletDebitFailed = new();
    public static readonly Signal<GWGroupWallet, string?> OnGroupWalletCredited = new();
    public static readonly Signal<GWException, string?> OnGroupWalletCreditFailed = new();
}
