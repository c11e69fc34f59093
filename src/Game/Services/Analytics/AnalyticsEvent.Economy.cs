/*
 * Turns purchases, rewards and adverts into analytics events. Each method starts a Line with the
 * event's name and values, adds the player's standing and balances through chained calls, and ends
 * with Send, without which nothing goes out. Values carry no names, only places, so their order is
 * part of the event. Gains of currency are reported a second time through Earn, and spending
 * through FBSpendIngameCurrencyEvent, both of which go to Services.
 */
using Game.Match;
using static Game.Services.PlayerFacts;

namespace Game.Services;

/// <content>Purchases, rewards and advertisements.</content>
public static partial class AnalyticsEvent
{
    /// <summary>
    /// The count is kept in the player's preferences, so it goes on across sessions.
    /// </summary>
    private const string RewardedAdsKey = "KEY_REWARDED_ADS_WATCHED";

    public static void IapPurchaseEvent(
        string storeId, string purchaseId, string title, string price, string via, string boughtAt, string transactionId, string currency,
        bool isPvpStore, GameMode mode, int coins, int gems, int eventTickets, int xp, int rp)
    {
        // The way of buying and the transaction id share one place, joined by a dot. In the PvP
        // store the level is followed by the tier in the same manner.
        Line("IAP_Purchase", storeId, purchaseId, title, price, $"{via}.{transactionId}", boughtAt, currency, mode)
            .Standing(isPvpStore ? $"{Level}.{ModeFacts.Now.Tier()}" : Level).Source().AllBalances(new(xp, rp, eventTickets, coins, gems)).Send();
        // Some products have an event of their own, sent in addition to the general one; a store
        // id not in the table yields null and sends none.
        if (PurchaseMarker(storeId) is { } marker)
            Line(marker).Send();
        Earn("Coins", coins, via);
        Earn("Gems", gems, via);
    }

    /// <summary>
    /// Sink is always marked here, whereas Source depends on isSource.
    /// </summary>
    public static void StorePurchaseEvent(
        string category, string items, string counts, string title, string productId, string via, int coins, int gems, int eventTickets, bool isSource) =>
        Line("Store_Purchase", category, items, counts, title, productId, via)
            .Level().Sink().Source(isSource).Balances(new(EventTickets: eventTickets, Coins: coins, Gems: gems)).Send();

    /// <summary>
    /// Gems come before coins in these parameters, but coins before gems in the balances. All are
    /// ints, so the compiler won't notice a swap; the same holds for the methods below that take
    /// gems first.
    /// </summary>
    public static void PackFunnelEvent(string status, string title, string packId, int xp, int rp, int eventTickets, int gems, int coins) =>
        Line("Pack_Funnel", status, title, packId).Level().Source().Balances(new(xp, rp, eventTickets, coins, gems)).Send();

    public static void IAPTournamentChangeTeamEvent(
        string previousTeam, string team, string pack, string status, string currency, int deficit, int xp, int rp, int eventTickets, int gems,
        int coins) =>
        MiniStore("Tournament_Change_Team", previousTeam, team, pack, status, currency, deficit, new(xp, rp, eventTickets, coins, gems));

    /// <summary>
    /// The index counts from 0 and is sent from 1: season 12 with index 0 gives 12.1. Without a
    /// season the part before the dot is empty.
    /// </summary>
    public static void IAPMatchFeeEvent(
        int matchIndex, string match, string pack, string status, string currency, int deficit, int xp, int rp, int eventTickets, int gems, int coins) =>
        MiniStore("Tournament_Match_Fee", $"{Season?.SeasonId}.{matchIndex + 1}", match, pack, status, currency, deficit, new(xp, rp, eventTickets, coins, gems));

    public static void IAPRevivalEvent(
        string match, string batsman, string pack, string status, string currency, int deficit, int xp, int rp, int eventTickets, int gems, int coins) =>
        MiniStore("Tournament_Revival", match, batsman, pack, status, currency, deficit, new(xp, rp, eventTickets, coins, gems));

    public static void GoldPassPopupClick(string trigger, string screen) => Line("Popup_Clicks", trigger, screen).Level().Send();

    /// <summary>
    /// Without a profile the third value is null, but it keeps its place.
    /// </summary>
    public static void CardPurchaseEvent(string card, int gems, int coins) =>
        Line("Card_Purchase", card, Mode, Profile?.mCurrPVPGameMode).Standing(Level + TierIfAny).Sink().Balances(new(Coins: coins, Gems: gems)).Send();

    public static void CardAvailableToPlayEvent(string card, string kind) => Line("Card_Available_To_Play", card, kind).Send();

    public static void RechargeStaminaEvent(string rechargeFor, string card, string quantity, string gotThrough, string level, int gems)
    {
        Line("Recharge", rechargeFor, card, quantity, gotThrough).Standing(level).Sink().Balances(new(Gems: gems)).Send();
        // Only the exact text All counts as the whole team; anything else is reported as a single
        // player. Unlike Earn, this reports a cost of 0 too.
        FBSpendIngameCurrencyEvent(rechargeFor == "All" ? "Recharge_All" : "Recharge_Single_Player", "Gems", gems);
    }

    public static void Team_recharge_FunnelEvent(string trigger, int gems) =>
        Line("Team_recharge_Funnel", trigger).Level().Sink().Balances(new(Gems: gems)).Send();

    /// <summary>
    /// Only isSubscribed passes through YesNo; the other two flags are handed over as bools.
    /// </summary>
    public static void VIPSubEvent(
        bool isSubscribed, string nextBilling, string trialOrPaid, string storeId, bool isRenewed, bool isCancelled, string boughtAt) =>
        Line("VIP_Sub", YesNo(isSubscribed), nextBilling, trialOrPaid, storeId, isRenewed, isCancelled, boughtAt).Level().AllBalances().Send();

    public static void InboxMsgEvent(
        string messageId, Enum messageType, string claimedOrRead, string seasonId, string tier, int xp, int rp, int eventTickets, int gems, int coins)
    {
        Line("Inbox_Msg", messageId, messageType, claimedOrRead, $"{seasonId}.{tier}").Level().Source().Balances(new(xp, rp, eventTickets, coins, gems)).Send();
        // Each currency is a gain of its own, and those at 0 are skipped by Earn. XP and RP appear
        // only in the line above.
        Earn("Gems", gems, "Inbox(Reward)");
        Earn("Coins", coins, "Inbox(Reward)");
        Earn("Event Tickets", eventTickets, "Inbox(Reward)");
    }

    public static void DailyRewardEvent(int day, bool isClaimed, string reward, int quantity) =>
        Line("Daily_Reward", day, isClaimed, reward, quantity).LevelAndRank().AllBalances().Send();

    public static void Spin_JackpotEvent(int day, string reward, bool isSameReward, int tickets) =>
        Line("Spin_Jackpot", day, reward, isSameReward, tickets).LevelAndRank().AllBalances().Send();

    public static void WelcomeRewardEvent(bool isClaimed) => Line("Welcome_Reward", isClaimed).Level().AllBalances().Send();

    public static void AdWatchedEvent(
        string reward, int gems, int coins, int energy = 0, bool isPvp = false, GamePVPMode pvpKind = default, string streakId = "",
        string adSetId = "", string eventId = "", string leaderboardId = "")
    {
        // In a live tournament LiveContext takes the third place, and eventId and leaderboardId
        // are not sent.
        var isLive = Mode == GameMode.LIVETOURNAMENT_EVENT;
        // The line is kept in a variable because its values are needed again after Send. The tier
        // is added only for normal PvP.
        var line = Line("Ad_watched", reward, Pair(streakId, adSetId), isLive ? LiveContext : Pair(eventId, leaderboardId))
            .Standing(AdLevel(isPvp && pvpKind == GamePVPMode.NORMAL_PVP)).Source().AllBalances(new(Coins: coins, Gems: gems));
        line.Send();
        // Services gets the full list of values for a live tournament, but only the reward's name
        // in other modes.
        if (isLive)
            Services.LogPositions("Ad_watched", line.Values);
        else
            Services.AdWatchedEvent(reward);
        Earn("Gems", gems, $"Ad_watched_{reward}");
        Earn("Coins", coins, $"Ad_watched_{reward}");
        // Counts this video towards the milestones, so a caller of this method must not also call
        // the trigger itself.
        TriggerWatchRewardedAdsEvent();
    }

    public static void TriggerWatchRewardedAdsEvent()
    {
        // The new count is stored before it is tested, so each milestone is sent once: going from
        // 4 to 5 sends RV_Adview_5, and after 15 there are no more.
        var watched = PlayerPrefsPlus.GetInt(RewardedAdsKey) + 1;
        PlayerPrefsPlus.SetInt(RewardedAdsKey, watched);
        if (watched is 5 or 10 or 15)
            Line($"RV_Adview_{watched}").Send();
    }

    /// <summary>
    /// Unlike Ad_watched, this gives the live context and the event pair separate places, third and
    /// fourth, and leaves the third empty outside live tournaments.
    /// </summary>
    public static void ADClicksEvent(
        string adEvent, bool isPvp = false, GamePVPMode pvpKind = default, string streakId = "", string adSetId = "", string eventId = "",
        string leaderboardId = "") =>
        Line("Ad_Clicks", adEvent, Pair(streakId, adSetId), Mode == GameMode.LIVETOURNAMENT_EVENT ? LiveContext : "", Pair(eventId, leaderboardId))
            .Standing(AdLevel(isPvp && pvpKind == GamePVPMode.NORMAL_PVP)).AllBalances().Send();

    /// <summary>
    /// The empty first value keeps the placement in second place.
    /// </summary>
    public static void OnInterstitialDisplayEvent(string placement) =>
        Line("Interstitial_Ad", "", placement).Standing(AdLevel(Mode == GameMode.PVP)).Send();

    public static void InterstitialImpressionEvent() => Line("Int_Impression").LevelAndRank().AllBalances().Send();

    public static void RewardedVideoImpressionEvent() => Line("RV_Impression").LevelAndRank().AllBalances().Send();

    public static void InsufficientCurrencyEvent() => Line("Insufficient_Currency").LevelAndRank().AllBalances().Send();

    public static void FBEarnIngameCurrencyEvent(string currency, int value, string source) => Services.EarnInGameCurrency(currency, value, source);

    public static void FBSpendIngameCurrencyEvent(string item, string currency, int value) => Services.SpendInGameCurrency(item, currency, value);

    /// <summary>
    /// Zero and negative amounts are dropped, so callers can pass each currency without testing it.
    /// </summary>
    private static void Earn(string currency, int value, string source)
    {
        if (value > 0)
            FBEarnIngameCurrencyEvent(currency, value, source);
    }

    /// <summary>
    /// The empty text after status holds the sixth place, so that currency stays seventh and
    /// deficit eighth.
    /// </summary>
    private static void MiniStore(string occasion, string first, string second, string pack, string status, string currency, int deficit, Earned earned) =>
        Line("Contextual_Mini_Store_IAP", occasion, first, second, pack, status, "", currency, deficit).Level().Balances(earned).Send();

    /// <summary>
    /// Both parts or nothing: 7 and 3 give 7.3, while 7 and an empty text give an empty text.
    /// Neither may be null.
    /// </summary>
    private static string Pair(string first, string second) => first.Length > 0 && second.Length > 0 ? $"{first}.{second}" : "";

    /// <summary>
    /// The dot after the level stays even without a tier: level 12 gives 12. followed by whatever
    /// RankIfAny holds.
    /// </summary>
    private static string AdLevel(bool withTier) => $"{Level}.{(withTier ? ModeFacts.Now.Tier() : "")}{RankIfAny}";

    private static string? PurchaseMarker(string storeId) => AnalyticsSettings.Shipped.PurchaseMarkers.GetValueOrDefault(storeId);
}
