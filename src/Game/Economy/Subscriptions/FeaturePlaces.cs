using Game.Home;
using Game.Match;
using static Game.Data.ESubscriptionRewards;

namespace Game.Economy;

/// <summary>Where in the game each feature of a subscription counts, and each ticket and booster.</summary>
public static class FeaturePlaces
{
    /// <summary>None for a feature that counts nowhere in particular.</summary>
    public static HomeEntry? EntryOf(ESubscriptionRewards feature) => feature switch
    {
        LEGENDARY_FREE_REVIVE => HomeEntries.Legendary,
        PLAY_OFF_TEAM_SELECTION or PLAY_OFF_UNLIMITED_ENTRY => HomeEntries.Career,
        MONTHLY_ALL_TOURNAMENT_PACK => HomeEntries.Tournaments,
        PVP_TEAM_SELECTION or CHAMPIONS_PVP_ENTRY or PVP_CRICKETER_HIRE => HomeEntries.All.FirstOrDefault(static entry => entry.Mode == GameMode.PVP),
        _ => null,
    };

    /// <summary>A feature is promised only once the game has the place where it counts.</summary>
    public static bool IsInTheGame(ESubscriptionRewards feature) => feature switch
    {
        NONE => false,
        LEGENDARY_FREE_REVIVE => HomeEntries.LeadTo(GameMode.LEGEND),
        PLAY_OFF_TEAM_SELECTION or PLAY_OFF_UNLIMITED_ENTRY or PLAY_OFF_COUPON_REWARD or PLAY_OFF_REVIVE => HomeEntries.LeadTo(GameMode.SEASON),
        PVP_TEAM_SELECTION or CHAMPIONS_PVP_ENTRY or PVP_CRICKETER_HIRE => HomeEntries.LeadTo(GameMode.PVP),
        _ => true,
    };

    /// <summary>A ticket or a booster is sold only once the game has the mode in which it is spent.</summary>
    public static bool IsInTheGame(RewardTypeEnum item) => item switch
    {
        RewardTypeEnum.eTickets => HomeEntries.LeadTo(GameMode.EVENT),
        RewardTypeEnum.eBoosterBonusBall or RewardTypeEnum.eBoosterFreeHit or RewardTypeEnum.eBoosterDoubleScore => HomeEntries.LeadTo(GameMode.PVP),
        _ => true,
    };
}
