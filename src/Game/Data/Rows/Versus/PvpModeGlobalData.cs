namespace Game.Data;

/// <summary>Settings of the season against other players. Arrays hold one value per league.</summary>
public sealed class PvpModeGlobalData
{
    public int _PvpModeUnlockLevenNo;

    /// <summary>How many of each role an eleven may have.</summary>
    public int _PvpModeMaxBatsman;
    public int _PvpModeMaxBowler;
    public int _PvpModeMaxWicketKeeper;
    public int _PvpModeMaxAllRounder;

    /// <summary>Matches that a hired cricketer plays.</summary>
    public int _PvpModeMaxMatchCountForHire;
    public int _PvpModeMaxMatchCountForHireAfterSubscription;

    public float[] _PvpModeScoreSpreadWin = [];
    public float[] _PvpModeScoreSpreadLoss = [];
    public float[] _PvpModeTeamRatingBracket = [];
    public int _PvpModeTeamRatingMaxValue;
    public int _PvpModeMatchMakingBaseValue;
    public float _PvpModeMatchMakingMultiplier;
    public double _PvpModeFreeHiringTime;

    public int[] _PvpModeWagerBase = [];
    public int[] _PvpModeWagerReward = [];
    public int _PvpModeMatchFee;
    public int _PvpModeChampMatchFee;
    public int _PvpModeChampMatchFeeAfterSubscription;
    public double[] _PvpModeLpMultiplier = [];
    public int[] _PvpModeChampWinStreakCap = [];
    public int _PvpModeBonusChampTicketCount;

    /// <summary>What hiring and recharging cost: 0 coins, 1 gems.</summary>
    public int _PvpModeCostType;
    public int _PvpFreeTicketOnWatchAd;

    /// <summary>Seconds.</summary>
    public long _PvpFreeTicketOnAdTimer;
    public long _PvpFreeEntryTimer;
    public int _PvpModeInactiveTimeAllowed;
    public int _PvpModeNoInternetTimeAllowed;

    public string _PvpHomeTitle = "";
    public string _PvpSeasonLogo = "";

    /// <summary>League points that a defeat costs.</summary>
    public int[] _LPReductionFactor = [];

    /// <summary>0 the best run rate counts, 1 the average.</summary>
    public int _PvpRunRateMode;
    public double _PvpDefaultRunRate;
    public float _PvpModeRunRateChangeFactorWithOvers;
    public int _PvpModeMatchCountForBotScore;

    public int _PvpHOFLimit;
    public int _PvpHOFLBLimit;
}
