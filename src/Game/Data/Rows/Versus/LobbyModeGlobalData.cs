namespace Game.Data;

/// <summary>Settings of matches between friends and of the e-sports tournaments. Times are seconds.</summary>
public sealed partial class LobbyModeGlobalData
{
    public int _LobbyModeUnlockLevenNo;

    /// <summary>How many of each role an eleven needs.</summary>
    public int _LobbyModeMaxBatsman;
    public int _LobbyModeMaxBowler;
    public int _LobbyModeMaxWicketKeeper;
    public int _LobbyModeMaxAllRounder;

    public int _LobbyModeTotaMatchBall;
    public int _LobbyModeMaxBoosterAllow;
    public int[] _LobbyModePowerPlayOver = [];
    public string[] _LobbyModeStadium = [];

    public int _MatchEntryFee;
    public int _ChallengeResetTimer;
    public int _HiringCostResetTimer;
    public int _LobbyModeSocialShopRefreshTimer;
    public int _LobbyModeSocialShopRefreshCost;
    public int _StoreWatchAdMaxCount;

    /// <summary>The code that friends join with; not 0: letters too, not only digits.</summary>
    public int _LobbyModeCodeLength;
    public int _LobbyModeCodeNumberOnly;

    public string _LobbyModeTileURL = "";
    public string _LobbyModeDeepLink = "";

    /// <summary>How long an absent player is waited for.</summary>
    public int _LobbyModeInterruptWaitTime;
    public int _LobbyModeNetworkWaitTime;
    public int _LobbyModeInterruptWaitTimeInGame;
}
