namespace Game.Data;

/// <summary>Fixed prices and rewards, and what holds until the game is closed.</summary>
public sealed partial class StaticGameData
{
    /// <summary>What a player gets for finishing the tutorial.</summary>
    public const int _FTUEGemsReward = 10;
    public const int _FTUEXPReward = 25;
    public const int _FTUERPReward = 100;

    /// <summary>Gems for all the energy there is room for.</summary>
    public const int _PremiumCurrencyNeedToBuyFullEnergy = 15;

    /// <summary>The store product that switches adverts off.</summary>
    public const int noAdsIAPStoreId = 5282;

    /// <summary>Wins in a row after which the rewards begin again.</summary>
    public const int mPVPWinstreakModulus = 7;

    /// <summary>The home screen hasn't greeted the player yet.</summary>
    public bool mGameLunch = true;

    /// <summary>A match has just been decided: the home screen may make its offers.</summary>
    public bool bShowDiscountedPopupsOnMatchWin;

    /// <summary>He was short of tournament tickets: the home screen may offer them at a discount.</summary>
    public bool bShowDiscountedTournamentTicketPopup;

    /// <summary>The code of the last match between friends.</summary>
    public string _PreviousRoomCode = "";

    /// <summary>Revives used in the saved season match and in the saved historical match.</summary>
    public int mLastSeasonModeReviveCount;
    public int mLastLegendryModeReviveCount;

    /// <summary>Another player takes over: he is greeted anew, and inherits no offer.</summary>
    public void ForgetRun()
    {
        (mGameLunch, pIsDailyRewardShown, bShowDiscountedPopupsOnMatchWin, bShowDiscountedTournamentTicketPopup) = (true, false, false, false);
        (_PreviousRoomCode, mLastSeasonModeReviveCount, mLastLegendryModeReviveCount) = ("", 0, 0);
        (pIsForeFiet, pIsRedirectFormFixture, _ScoreCard) = (false, false, null);
    }
}
