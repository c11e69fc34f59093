/*
 * Translates between subscription features and the item ids that the content tables use for them.
 * One list of rows serves both ways: an id is matched against what each row reads from the
 * GlobalData passed in, and a feature is matched against the row's own. In either case the first
 * match wins, so the order of rows decides whenever an id or a feature occurs twice. Nothing is
 * cached, so an answer follows the GlobalData of that call.
 */
using static Game.Data.ESubscriptionRewards;

namespace Game.Data;

/// <summary>The id by which the table of subscription rewards names each feature.</summary>
internal static class SubscriptionFeatures
{
    private const string EitherCurrency = "Can use either premium currency or tokens for revive";

    /// <summary>Looked through from the top, in both directions.</summary>
    private static readonly Row[] Rows =
    [
        new(CHAMPIONS_PVP_ENTRY, static ids => ids._ItemIdForSubscribedChampionsPvpEntry, "Champions Pvp Entry with less tickets"),
        new(LEGENDARY_FREE_REVIVE, static ids => ids._ItemIdForSubscribedLegendFreeRevive, "Free revive for all matches"),
        new(PLAY_OFF_COUPON_REWARD, static ids => ids._ItemIdForSubscribedPlayoffCouponReward, "Play off merchendise and coupon rewards"),
        new(PLAY_OFF_REVIVE, static ids => ids._ItemIdForSubscribedPlayoffRevive, EitherCurrency),
        new(PLAY_OFF_TEAM_SELECTION, static ids => ids._ItemIdForSubscribedPlayoffTeamSelection, "Play off teams for subscribed players"),
        new(PLAY_OFF_UNLIMITED_ENTRY, static ids => ids._ItemIdForSubscribedPlayoffUnlimitedEntry, "Play off unlimited entry without tokens"),
        new(PVP_CRICKETER_HIRE, static ids => ids._ItemIdForSubscribedPvpCricketerHire, "Hire cricketers for more matches"),
        new(PVP_TEAM_SELECTION, static ids => ids._ItemIdForSubscribedPvpTeamSelection, "Pvp teams for subscribed players"),
        new(STOP_INTERSTITIAL, static ids => ids._ItemIdForSubscribedStopInterstitials, "Stop interstitials for subscribed players"),
        new(WEEKLY_MINI_INTERNATIONAL_PACK, static ids => ids._RewardIdForSubscribedWeeklyMiniTournament),
        new(MONTHLY_MINI_INTERNATIONAL_PACK, static ids => ids._RewardIdForSubscribedMonthlyMiniTournament),
        new(WEEKLY_MEGA_INTERNATIONAL_PACK, static ids => ids._RewardIdForSubscribedWeeklyMegaTournament),
        new(MONTHLY_MEGA_INTERNATIONAL_PACK, static ids => ids._RewardIdForSubscribedMonthlyMegaTournament),
        new(WEEKLY_MINI_LEAGUE_PACK, static ids => ids._RewardIdForSubscribedWeeklyMiniLeague),
        new(MONTHLY_MINI_LEAGUE_PACK, static ids => ids._RewardIdForSubscribedMonthlyMiniLeague),
        new(WEEKLY_MEGA_LEAGUE_PACK, static ids => ids._RewardIdForSubscribedWeeklyMegaLeague),
        new(MONTHLY_MEGA_LEAGUE_PACK, static ids => ids._RewardIdForSubscribedMonthlyMegaLeague),
        new(WEEKLY_ALL_TOURNAMENT_PACK, static ids => ids._RewardIdForSubscribedWeeklyTournamentPack),
        new(MONTHLY_ALL_TOURNAMENT_PACK, static ids => ids._RewardIdForSubscribedMonthlyTournamentPack),
        new(STOP_INTERSTITIAL, static ids => ids._RewardIdForAdFreeFreePack),
        new(QMT_FREE_REVIVE, static ids => ids._ItemIdForSubscribedQMTRevive, EitherCurrency),
        new(BATTING_PRESETS_PREMIUM_FEATURE, static ids => ids._ItemIdForSubscribedBattingPresetsPremiumFeature, "Access to Batting presets preium content"),
    ];

    /// <summary>
    /// An id that no row yields gives NONE. STOP_INTERSTITIAL has two rows, so both its subscribed
    /// id and the id of the ad-free pack lead to it.
    /// </summary>
    public static ESubscriptionRewards Of(int itemId, GlobalData ids) => Array.Find(Rows, row => row.Id(ids) == itemId)?.Feature ?? NONE;

    /// <summary>
    /// Gives -1 for a feature without a row. For STOP_INTERSTITIAL it gives
    /// _ItemIdForSubscribedStopInterstitials, because that row stands above the one for the ad-free
    /// pack; swapping them would change the answer.
    /// </summary>
    public static int IdOf(ESubscriptionRewards feature, GlobalData ids) => Find(feature)?.Id(ids) ?? -1;

    /// <summary>
    /// Empty both for a feature without a row and for a row that was given no text, such as the
    /// tournament and league packs.
    /// </summary>
    public static string Describe(ESubscriptionRewards feature) => Find(feature)?.Description ?? "";

    private static Row? Find(ESubscriptionRewards feature) => Array.Find(Rows, row => row.Feature == feature);

    /// <summary>
    /// Id is a function and not a number because the rows are built once, while the ids are read
    /// from the GlobalData of each call.
    /// </summary>
    private sealed record Row(ESubscriptionRewards Feature, Func<GlobalData, int> Id, string Description = "");
}
