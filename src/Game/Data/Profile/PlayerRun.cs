using Game.Match;

namespace Game.Data;

/// <summary>What the game remembers of the signed-in player until it is closed, or another one comes.</summary>
public sealed class PlayerRun
{
    /// <summary>The home screen hasn't greeted him yet.</summary>
    public bool mGameLunch = true;

    public bool pIsDailyRewardShown;

    /// <summary>A match has just been decided: the home screen may make its offers.</summary>
    public bool bShowDiscountedPopupsOnMatchWin;

    /// <summary>He was short of tournament tickets: the home screen may offer them at a discount.</summary>
    public bool bShowDiscountedTournamentTicketPopup;

    /// <summary>He has looked round the store: the home screen may offer him a pass.</summary>
    public bool WasInStore;

    /// <summary>The membership was due to be offered when something else met him.</summary>
    public bool IsPremiumPostponed;

    /// <summary>The season whose data the season screens show.</summary>
    public string CurrentSeasonId = "";
    public GameSeasonMode mCurrSeasonGameMode;

    /// <summary>The current match was forfeited.</summary>
    public bool pIsForeFiet;

    /// <summary>The current match was opened from a season fixture.</summary>
    public bool pIsRedirectFormFixture;

    public ScoreCard? _ScoreCard;

    /// <summary>Revives used in the saved season match and in the saved historical match.</summary>
    public int mLastSeasonModeReviveCount;
    public int mLastLegendryModeReviveCount;

    /// <summary>The code of the last match between friends.</summary>
    public string _PreviousRoomCode = "";

    internal PvpModeData PvpModeData { get; } = new();

    internal LobbyModeData LobbyModeData { get; } = new();
}
