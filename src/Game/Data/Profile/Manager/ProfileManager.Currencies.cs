/*
 * Turns the wallet's string keys into one set of calls for each currency. The ordinary reads,
 * credits and debits pass through Balance, Credit and Consume at the end, which reach the wallet
 * of mUserProfile. The calls ending in Locally skip those three and go straight to the wallet. No
 * count is stored here, so a value read earlier may be out of date after any change.
 */
using static Game.Data.Wallet;

namespace Game.Data;

/// <summary>
/// Coins (grind), gems (premium) and the three small currencies. Offline all read 0, and nothing changes them.
/// "Locally" only shows what the server has done by itself.
/// </summary>
public sealed partial class ProfileManager
{
    public int GetCurrGrindCurrencyCnt() => Balance(GRIND_CURRENCY);

    /// <summary>Without those that are held for a hired team.</summary>
    public int GetCurrPremiumCurrencyCnt() => Balance(PREMIUM_CURRENCY);

    public int GetCurrSoicalPointsCnt() => Balance(SOCIAL_POINTS);

    public int GetCurrPlayoffTokenCnt() => Balance(PLAYOFF_TOKEN);

    public int GetTournamentTickets() => Balance(TOURNAMENT_TICKETS);

    /// <summary>
    /// The flags and the tag reach the wallet as given; only AddWalletCurrency adjusts them first.
    /// </summary>
    public void AddGrindCurrency(int amount, bool aSaveToServer = true, bool aCacheLocal = true, string? aTag = null) =>
        Credit(GRIND_CURRENCY, amount, aSaveToServer, aCacheLocal, aTag);

    public void AddPremiumCurrency(int amount, bool aSaveToServer = true, bool aCacheLocal = true, string? aTag = null) =>
        Credit(PREMIUM_CURRENCY, amount, aSaveToServer, aCacheLocal, aTag);

    public void AddSocialPoints(int amount, bool aSaveToServer = true, bool aCacheLocal = true, string? aTag = null) =>
        Credit(SOCIAL_POINTS, amount, aSaveToServer, aCacheLocal, aTag);

    public void AddPlayOffToken(int amount, bool aSaveToServer = true, bool aCacheLocal = true, string? aTag = null) =>
        Credit(PLAYOFF_TOKEN, amount, aSaveToServer, aCacheLocal, aTag);

    public void AddTournamentTickets(int amount, bool aSaveToServer = true, bool aCacheLocal = true, string? aTag = null) =>
        Credit(TOURNAMENT_TICKETS, amount, aSaveToServer, aCacheLocal, aTag);

    /// <summary>False, and nothing is taken, when he hasn't so many.</summary>
    public bool ConsumeGrindCurrency(int amount, bool aSaveToServer = true, bool aCacheLocal = true, string? aTag = null) =>
        Consume(GRIND_CURRENCY, amount, aSaveToServer, aCacheLocal, aTag);

    public bool ConsumePremiumCurrency(int amount, bool aSaveToServer = true, bool aCacheLocal = true, string? aTag = null) =>
        Consume(PREMIUM_CURRENCY, amount, aSaveToServer, aCacheLocal, aTag);

    public bool ConsumeSocialPoints(int amount, bool aSaveToServer = true, bool aCacheLocal = true, string? aTag = null) =>
        Consume(SOCIAL_POINTS, amount, aSaveToServer, aCacheLocal, aTag);

    public bool ConsumePlayOffToken(int amount, bool aSaveToServer = true, bool aCacheLocal = true, string? aTag = null) =>
        Consume(PLAYOFF_TOKEN, amount, aSaveToServer, aCacheLocal, aTag);

    public bool ConsumeTournamentTickets(int amount, bool aSaveToServer = true, bool aCacheLocal = true, string? aTag = null) =>
        Consume(TOURNAMENT_TICKETS, amount, aSaveToServer, aCacheLocal, aTag);

    public void AddGrindCurrencyLocally(int amount) => mUserProfile?._UserWallet.CreditLocally(GRIND_CURRENCY, amount);

    public void AddPremiumCurrencyLocally(int amount) => mUserProfile?._UserWallet.CreditLocally(PREMIUM_CURRENCY, amount);

    public void AddSocialPointsLocally(int amount) => mUserProfile?._UserWallet.CreditLocally(SOCIAL_POINTS, amount);

    public void AddPlayOffTokenLocally(int amount) => mUserProfile?._UserWallet.CreditLocally(PLAYOFF_TOKEN, amount);

    /// <summary>
    /// Doesn't pass through Consume, so the balance isn't checked here and the caller gets no
    /// answer.
    /// </summary>
    public void ConsumeGrindCurrencyLocally(int amount) => mUserProfile?._UserWallet.DebitLocally(GRIND_CURRENCY, amount);

    /// <summary>
    /// Gems held for a hired team aren't considered here, as they are in ConsumePremiumCurrency.
    /// </summary>
    public void ConsumePremiumCurrencyLocally(int amount) => mUserProfile?._UserWallet.DebitLocally(PREMIUM_CURRENCY, amount);

    public void ConsumeSocialPointsLocally(int amount) => mUserProfile?._UserWallet.DebitLocally(SOCIAL_POINTS, amount);

    public void ConsumePlayOffTokenLocally(int amount) => mUserProfile?._UserWallet.DebitLocally(PLAYOFF_TOKEN, amount);

    /// <summary>Credits a reward that the wallet holds; any other kind is left alone.</summary>
    public void AddWalletCurrency(RewardTypeEnum rewardType, int amount, bool aSaveToServer, bool aCacheLocal, string? aTag)
    {
        // A kind without a wallet key gives null, which skips the credit below.
        var currency = rewardType switch
        {
            RewardTypeEnum.ePremium => PREMIUM_CURRENCY,
            RewardTypeEnum.eGrind => GRIND_CURRENCY,
            RewardTypeEnum.eSocialPoint => SOCIAL_POINTS,
            RewardTypeEnum.ePlayoffToken => PLAYOFF_TOKEN,
            RewardTypeEnum.eTournamentTickets => TOURNAMENT_TICKETS,
            _ => null,
        };
        // A credit goes to the server only with a tag, even if the caller asked for it to be sent.
        var isSent = aSaveToServer && aTag != null;
        // What isn't sent is cached whatever the caller said, or it would be neither sent nor
        // cached. With aSaveToServer true, no tag and aCacheLocal false, the wallet gets send
        // false, cache true and a null tag.
        if (currency != null)
            Credit(currency, amount, isSent, aCacheLocal || !isSent, isSent ? aTag : null);
    }

    private int Balance(string currency)
    {
        var owned = mUserProfile?._UserWallet.GetCurrencyCount(currency) ?? 0;
        // The held amount is kept apart from the wallet and may be larger, so the result stops at
        // 0: 100 owned with 30 held gives 70, but 20 owned with 30 held gives 0.
        return currency == PREMIUM_CURRENCY ? Math.Max(0, owned - HeldGems) : owned;
    }

    private void Credit(string currency, int amount, bool send, bool cache, string? tag) => mUserProfile?._UserWallet.Credit(currency, amount, send, cache, tag);

    private bool Consume(string currency, int amount, bool send, bool cache, string? tag)
    {
        // A negative amount would pass the balance test, so it is refused by itself. The profile
        // is tested too, because an amount of 0 would pass against the balance of 0 that a missing
        // profile gives. Held gems count as gone: with 100 owned and 30 held, a price of 80 is
        // refused.
        if (mUserProfile == null || amount < 0 || Balance(currency) < amount)
            return false;
        // The wallet is debited from the full count; the held gems only limited the test above.
        mUserProfile._UserWallet.Debit(currency, amount, send, cache, tag);
        return true;
    }
}
