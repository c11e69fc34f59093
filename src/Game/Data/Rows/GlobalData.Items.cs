namespace Game.Data;

/// <summary>The store ids that stand for currencies, tickets and boosters.</summary>
public sealed partial class GlobalData
{
    public int _StoreItemIdForGrindCurrency;
    public int _StoreItemIdForPremiumCurrency;
    public int _StoreItemIdForEnergy;

    /// <summary>While owned, matches cost no energy.</summary>
    public int _StoreItemIdForUnlimitedEnergy;

    /// <summary>Ids of cricketer cards, this one included.</summary>
    public int _StoreItemCardIdRangeFrom;

    /// <summary>First id after the cricketer cards.</summary>
    public int _StoreItemCardRangeTo;
    public int _StoreItemIdForXP;
    public int _StoreItemIdForRP;
    public int _StoreItemIdForEventTicket;
    public int _StoreItemIdForLeagueTicket;
    public int _StoreItemIdForChampionTicket;
    public int _StoreItemIdForBoosterBonusBall;
    public int _StoreItemIdForBoosterFreeHit;
    public int _StoreItemIdForBoosterDoubleScore;
    public int _StoreItemIdForFriendsTicket;
    public int _StoreItemIdForSocialCurrency;
    public int _StoreItemIdForStarterPack;

    /// <summary>Offered when the gems for a revive are short.</summary>
    public int _StoreItemIdForReviveGem;
    public int _StoreItemIdForFanPoint;
    public int _StoreItemIdForPlayoffToken;
    public int _StoreItemIdForGoldPass;
    public int _StoreItemIdForTournamentTickets = 70001;
    public int _StoreItemIdForTournamentPack = 70048;
    public int _StoreItemIdForTournamentPackDiscounted = 70057;
    public int _StoreProductIdFor100KTournamentTickets = 10003;
    public int _StoreProductIdFor100KTournamentTicketsDiscounted = 10004;
    public int _StoreItemIdForRXP = 99999;
}
