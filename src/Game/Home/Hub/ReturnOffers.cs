using Game.App.Screens;
using Game.Economy;

namespace Game.Home;

/// <summary>What the store may offer a player who comes back to the home screen. Each reason for an offer is used up by asking.</summary>
public static class ReturnOffers
{
    private const string Discount = "PfStorePopupForDiscountedItems";
    private const string Subscription = "PfStorePopupForSubscriptionItems";
    private const string Premium = "PfStorePopupForBattingPresets";

    private const string StarterPackSeenKey = "KEY_STARTER_PACK_REMINDER_SHOWN";

    private const string StoreSeenKey = "KEY_STORE_SEEN";

    private const string OfferDayKey = "KEY_STORE_OFFER_DAY";

    private static readonly TimeSpan LastCall = TimeSpan.FromDays(1);

    private static ProfileManager Player => ProfileManager.Instance;

    private static StaticGameData Tables => StaticGameData.Instance;

    private static GlobalData Ids => Tables.pGlobalDataInstance;

    private static bool HasAllTournaments => Player.IsTournamentPackPurchased() || Player.IsUserSubscribedForFeature(ESubscriptionRewards.MONTHLY_ALL_TOURNAMENT_PACK);

    private static bool IsPremiumMember =>
        Player.IsSubscribedToSubscriptionPack(Ids._StoreItemIdForPremiumSubscriptionPack) || Player.IsSubscribedToSubscriptionPack(Ids._StoreItemIdForYearlyPremiumSubscriptionPack);

    /// <summary>The next one, if he hasn't had one today: a reason for another keeps until tomorrow.</summary>
    public static Offer? TakeOfToday()
    {
        var today = DateOnly.FromDateTime(GlobalTimer.Instance.GetCurrentDateTime()).DayNumber;
        if (PlayerPrefsPlus.GetInt(OfferDayKey) == today || Due().FirstOrDefault() is not { } offer)
            return null;
        PlayerPrefsPlus.SetInt(OfferDayKey, today);
        return offer;
    }

    /// <summary>One after the other, each when the player has dealt with the one before.</summary>
    public static IEnumerable<Offer> Due()
    {
        if (Take(ref Tables.OfPlayer.bShowDiscountedTournamentTicketPopup) && Find(Discount, Ids._StoreProductIdFor100KTournamentTicketsDiscounted, Ids._StoreProductIdFor100KTournamentTickets) is { } tickets)
            yield return tickets;
        if (Take(ref Tables.OfPlayer.bShowDiscountedPopupsOnMatchWin) && AfterWin() is { } tournaments)
            yield return tournaments;
        if (Take(ref Tables.OfPlayer.WasInStore) && AfterStore() is { } pass)
            yield return pass;
        if ((Take(ref Tables.OfPlayer.IsPremiumPostponed) || Player.GetMatchFinishedFlag()) && !IsPremiumMember && Find(Premium, Ids._StoreItemIdForPremiumSubscriptionPack) is { } premium)
        {
            Player.UpdateMatchFinishedFlag();
            yield return premium;
        }
    }

    /// <summary>The next match would take away the reason for the membership's offer, so it is kept.</summary>
    public static void Postpone() => Tables.OfPlayer.IsPremiumPostponed |= Player.GetMatchFinishedFlag();

    /// <summary>The first time he only looks. After that he may be offered a pass, but on his way out: in the store it would hide what he came to see.</summary>
    public static void StoreIsVisited()
    {
        Tables.OfPlayer.WasInStore = PlayerPrefsPlus.GetBool(StoreSeenKey);
        PlayerPrefsPlus.SetBool(StoreSeenKey, true);
    }

    /// <summary>Once, on the last day of the starter pack.</summary>
    public static bool IsStarterPackEnding()
    {
        var isEnding = !PlayerPrefsPlus.GetBool(StarterPackSeenKey)
            && Tables.FindProduct(Ids._StoreItemIdForStarterPack) is { } pack
            && pack.IsTimeBound() && !pack.IsPurchasedPreviously() && StoreProductData.ValidateStoreProduct(pack)
            && pack.pExpiryTimer?.GetTimeSpan() < LastCall;
        if (isEnding)
            PlayerPrefsPlus.SetBool(StarterPackSeenKey, true);
        return isEnding;
    }

    /// <summary>One of the monthly passes that he hasn't got, for a player who has been to the store.</summary>
    private static Offer? AfterStore()
    {
        int[] passes =
        [
            .. new[] { Ids._StoreItemIdForSubscriptionMonthlyMegaTournament, Ids._StoreItemIdForSubscriptionMonthlyMegaLeague }.Where(static pass => !Player.IsSubscribedToSubscriptionPack(pass)),
            Ids._StoreItemIdForSubscriptionMonthlyTournamentPack,
        ];
        return HasAllTournaments ? null : Find(Subscription, passes[World.Current.ShowRandom.Range(0, passes.Length)]);
    }

    private static Offer? AfterWin() => HasAllTournaments ? null
        : World.Current.ShowRandom.Range(0, 2) == 1 ? Find(Subscription, Ids._StoreItemIdForSubscriptionMonthlyTournamentPack)
        : Find(Discount, Ids._StoreItemIdForTournamentPackDiscounted, Ids._StoreItemIdForTournamentPack);

    private static Offer? Find(string template, int productId, int? atFullPrice = null) =>
        Tables.FindProduct(productId) is { } product ? new(template, product, Tables.FindProduct(atFullPrice ?? productId) ?? product) : null;

    private static bool Take(ref bool isRaised)
    {
        var was = isRaised;
        isRaised = false;
        return was;
    }

    public sealed record Offer(string Template, StoreProductData Product, StoreProductData AtFullPrice)
    {
        /// <returns>The popup, which closes by itself.</returns>
        public UiDialog? Show()
        {
            var popup = UiScreenManager.pInstance!.ShowPopup(Template, null, aCanDissmissFromOutSide: true);
            (popup as StorePopupDiscountedItems)?.SetProductItem(Product, AtFullPrice, isPurchased: false);
            (popup as StorePopupSubscriptionItems)?.SetProductItem(Product);
            return popup;
        }
    }
}
