namespace Game.Data;

/// <summary>Settings that the whole game shares: one row of the table "GlobalData".</summary>
public sealed partial class GlobalData
{
    public int _MaxEnergy;

    /// <summary>Seconds before the reward of a completed legendary set can be claimed.</summary>
    public int _RewardTime;

    /// <summary>Percent of the coins paid when a won legendary match is played again.</summary>
    public int _PRofGrindCurrency_Replay;

    /// <summary>Percent of the XP paid when a won legendary match is played again.</summary>
    public int _PRofXP_Replay;

    /// <summary>Reputation points per four in a won legendary match.</summary>
    public int _RP_4s;

    /// <summary>Reputation points per six in a won legendary match.</summary>
    public int _RP_6s;

    /// <summary>Gems for a player whose wallet had to be made anew.</summary>
    public int _FtueRewardPremiumCurrency;

    /// <summary>1: the inbox opens by itself after the start.</summary>
    public int _IsForceInbox;

    /// <summary>Legendary match whose win asks for the first rating.</summary>
    public int _RateUSMatchId;

    /// <summary>Legendary sets, from 1, that ask for the second and third rating.</summary>
    public int _RateUSSetId1;
    public int _RateUSSetId2;
    public int _RequiredLevelToChangeOfflineLeagueTeam;

    /// <summary>Gems for an advert watched before a match.</summary>
    public int _RewardAmountAfterWatchAdEvent;
    public int _RewardAmountAfterWatchAdLegendary;

    /// <summary>How many such adverts a day.</summary>
    public int _WatchAdLimitInADayEvent;
    public int _WatchAdLimitInADayLegendary;

    /// <summary>1: analytics events also go to the second sink.</summary>
    public int _IsAppServicesEnabled;

    /// <summary>Files of the season fixtures, without their ending, in the order they are read.</summary>
    public string[] _SeasonDataFileName = [];

    /// <summary>Player level that unlocks each field of one's own, for normal overs.</summary>
    public int[] _CustomFieldingRegUnlockLvls = [];

    /// <summary>The same for the power play.</summary>
    public int[] _CustomFieldingPPUnlockLvls = [];

    /// <summary>Fan points that earn the gold pass.</summary>
    public int _TargetFanPoints;

    /// <summary>Fan points left when a gold-pass period ends.</summary>
    public int _DefinedResetFanPoint;

    /// <summary>When the gold-pass period ends, as a date; empty for the end of each month.</summary>
    public string _FanPointResetTimer = "";

    /// <summary>The series that carries the "new" tag.</summary>
    public string _NewTagWorldSeries = "";
    public int _RequiredLevelForSeriesEntry;

    /// <summary>Failed attempts at a legendary match after which it gets easier.</summary>
    public int _MaxAttemptToReduceDifficulty;

    /// <summary>Percent of catches that are dropped.</summary>
    public int _CatchDropProbabilityForEasy;
    public int _CatchDropProbabilityForMedium;
    public int _CatchDropProbabilityForHard;

    /// <summary>Percent of mistimed lofts that offer a catch.</summary>
    public int _CatchOutProbabilityForEarlyLate = 30;
    public int _CatchOutProbabilityForTooEarlyTooLate = 50;

    /// <summary>Above 0: the boards along the rope scroll.</summary>
    public int _BoundaryAdAnimation;

    public bool IsCricketerCard(int storeProductId) =>
        storeProductId >= _StoreItemCardIdRangeFrom && storeProductId < _StoreItemCardRangeTo;
}
