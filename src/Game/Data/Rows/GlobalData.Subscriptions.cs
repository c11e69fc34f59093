/*
 * Adds the subscription ids to GlobalData. Fields without a number here are 0 until they are
 * filled, while the others hold their default until another value is assigned. IsCricketerCard
 * looks only at the range of an id, so an id placed within the card range would count as a card.
 */
namespace Game.Data;

/// <summary>The store ids of subscriptions and of what they open.</summary>
public sealed partial class GlobalData
{
    public int _ItemIdForSubscribedLegendFreeRevive;
    public int _ItemIdForSubscribedPvpTeamSelection;
    public int _ItemIdForSubscribedChampionsPvpEntry;
    public int _ItemIdForSubscribedPvpCricketerHire;
    public int _ItemIdForSubscribedPlayoffTeamSelection;
    public int _ItemIdForSubscribedPlayoffCouponReward;
    public int _ItemIdForSubscribedPlayoffUnlimitedEntry;
    public int _ItemIdForSubscribedPlayoffRevive;
    public int _ItemIdForSubscribedStopInterstitials;
    public int _ItemIdForSubscribedQMTRevive;
    public int _ItemIdForSubscribedBattingPresetsPremiumFeature;
    /// <summary>
    /// The defaults of the packs run on from 8000 to 8012, and the yearly pack at the end of the
    /// class takes 8013.
    /// </summary>
    public int _StoreItemIdForPremiumSubscriptionPack = 8000;
    public int _StoreItemIdForVIPSubscriptionPack = 8001;
    public int _StoreItemIdForSubscriptionMonthlyAdfree = 8002;
    public int _StoreItemIdForSubscriptionWeeklyMiniTournament = 8003;
    public int _StoreItemIdForSubscriptionMonthlyMiniTournament = 8004;
    public int _StoreItemIdForSubscriptionWeeklyMegaTournament = 8005;
    public int _StoreItemIdForSubscriptionMonthlyMegaTournament = 8006;
    public int _StoreItemIdForSubscriptionWeeklyMiniLeague = 8007;
    public int _StoreItemIdForSubscriptionMonthlyMiniLeague = 8008;
    public int _StoreItemIdForSubscriptionWeeklyMegaLeague = 8009;
    public int _StoreItemIdForSubscriptionMonthlyMegaLeague = 8010;
    public int _StoreItemIdForSubscriptionWeeklyTournamentPack = 8011;
    public int _StoreItemIdForSubscriptionMonthlyTournamentPack = 8012;
    /// <summary>
    /// Falls outside the pattern of the rewards below: its pack is 8002, its reward 10009.
    /// </summary>
    public int _RewardIdForAdFreeFreePack = 10009;
    /// <summary>
    /// From here the rewards follow the order of the packs, 2008 higher by default: 8003 goes with
    /// 10011, and 8012 with 10020. These are separate fields, so changing one id doesn't move its
    /// partner.
    /// </summary>
    public int _RewardIdForSubscribedWeeklyMiniTournament = 10011;
    public int _RewardIdForSubscribedMonthlyMiniTournament = 10012;
    public int _RewardIdForSubscribedWeeklyMegaTournament = 10013;
    public int _RewardIdForSubscribedMonthlyMegaTournament = 10014;
    public int _RewardIdForSubscribedWeeklyMiniLeague = 10015;
    public int _RewardIdForSubscribedMonthlyMiniLeague = 10016;
    public int _RewardIdForSubscribedWeeklyMegaLeague = 10017;
    public int _RewardIdForSubscribedMonthlyMegaLeague = 10018;
    public int _RewardIdForSubscribedWeeklyTournamentPack = 10019;
    public int _RewardIdForSubscribedMonthlyTournamentPack = 10020;
    public int _StoreItemIdForYearlyPremiumSubscriptionPack = 8013;
}
