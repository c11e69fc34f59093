using Game.Match;

namespace Game.Data;

/// <summary>What toss, fixtures and home screen tell each other about the current match.</summary>
public sealed partial class StaticGameData
{
    public TossDecision pIsTossDecision { get; set; } = TossDecision.BAT;

    public TossFace pTossFace { get; set; } = TossFace.NONE;

    public bool pUserTossWon { get; set; }

    /// <summary>The most overs one bowler may bowl in the current match.</summary>
    public int _MaxOver;

    /// <summary>The current match begins with its first ball; it isn't resumed.</summary>
    public bool mIsFreshMatchStart;

    public bool pIsBowlingEnabled => true;

    public bool pIsAutoBattingEnabled => true;

    /// <summary>The player bats, or bats and bowls.</summary>
    public bool pIsNewBattingEnabled =>
        ProfileManager.Instance.mCurrPlayingMatchData?._currentGamePlayMode != GamePlayMode.BOWLING;
}
