namespace Game.App.Content;

/// <summary>What a player can be rewarded with. Each has its icon in content/icons/rewards.</summary>
public enum RewardTypeEnum
{
    eTickets,
    ePremium,
    eGrind,
    eCricketerCard,
    eXp,
    ePhysicalReward,
    eLeagueTicket,
    eChampionTicket,
    eBoosterBonusBall,
    eBoosterFreeHit,
    eBoosterDoubleScore,
    eFriendsTicket,
    eSocialPoint,
    ePlayoffToken,
    eFanPoint,
    eGoldPass,
    eTournamentTickets,
    eRP,
    eEnergy,
    eRXP,
    None,
}
