using Game.Backend;
using Hub = Game.Backend.Events.Wallet;

namespace Game.Data;

/// <summary>The signed-in player's five currencies. A change counts at once; the queue of writes sees to it that the server books it.</summary>
public sealed class Wallet
{
    public const string GRIND_CURRENCY = "GRIND";
    public const string PREMIUM_CURRENCY = "PREMIUM";
    public const string SOCIAL_POINTS = "SOCIALPOINTS";
    public const string PLAYOFF_TOKEN = "PLAYOFFTOKEN";
    public const string TOURNAMENT_TICKETS = "TOURNAMENTTICKETS";

    public const string TAG_FETCH = "WALLET_FETCH";
    public const string TAG_REFRESH = "WALLET_REFRESH";

    /// <summary>Balances may have changed; with the tag of the change.</summary>
    public readonly Signal<CallBacktype, string?> _WalletCreditSuccessFull = new();

    /// <summary>The message and the tag.</summary>
    public readonly Signal<string, string?> _WalletCreditFailed = new();

    private readonly GWWallet mGWWallet;

    public Wallet(GWWallet backend, Subscriptions listening)
    {
        mGWWallet = backend;
        foreach (var name in (string[])[GRIND_CURRENCY, PREMIUM_CURRENCY, SOCIAL_POINTS, PLAYOFF_TOKEN, TOURNAMENT_TICKETS])
            backend.currencies.TryAdd(name, 0);
        listening.To(Hub.OnWalletCreditSuccess, Confirmed);
        listening.To(Hub.OnWalletUpdated, Confirmed);
        listening.To(Hub.OnWalletCreditFailed, (error, tag) => _WalletCreditFailed.Raise(error.err_msg, tag));
    }

    /// <summary>-1 when there is no such currency.</summary>
    public int GetCurrencyCount(string currencyName) => mGWWallet.currencies.TryGetValue(currencyName, out var booked)
        ? (int)Math.Clamp(booked + mGWWallet.PendingChange(currencyName), 0, int.MaxValue)
        : -1;

    /// <summary>It is kept on this machine in any case; <paramref name="cachelocal"/> tells the listeners so.</summary>
    public void Credit(string currencyName, int count, bool saveToServer, bool cachelocal, string? TAG)
    {
        if (!mGWWallet.currencies.ContainsKey(currencyName))
            return;
        mGWWallet.Update([new(currencyName, count)], TAG, saveToServer);
        if (cachelocal)
            SaveLocal(TAG);
    }

    /// <summary>The caller has checked the balance: the server refuses what isn't covered.</summary>
    public void Debit(string currencyName, int count, bool saveToServer, bool cachelocal, string? TAG) =>
        Credit(currencyName, -count, saveToServer, cachelocal, TAG);

    /// <summary>Shows what the server has credited by itself, until it next tells the balances.</summary>
    public void CreditLocally(string currencyName, int count)
    {
        if (mGWWallet.currencies.ContainsKey(currencyName))
            mGWWallet.currencies[currencyName] += count;
    }

    public void DebitLocally(string currencyName, int count, string? TAG = null)
    {
        CreditLocally(currencyName, -count);
        SaveLocal(TAG);
    }

    public void Save() => SaveToServer(null);

    /// <summary>Sends all that is waiting; the tag comes back when it is booked.</summary>
    public void SaveToServer(string? TAG) => mGWWallet.Update([], TAG);

    public void SaveLocal(string? TAG) => _WalletCreditSuccessFull.Raise(CallBacktype.LOCAL, TAG);

    public void Sync(string? TAG = null) => mGWWallet.Refresh(TAG ?? TAG_FETCH);

    public void Refresh() => Sync(TAG_REFRESH);

    private void Confirmed(GWWallet wallet, string? tag) => _WalletCreditSuccessFull.Raise(CallBacktype.SERVER, tag);
}
