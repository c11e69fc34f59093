/*
 * Holds the state that the modes of a match share and gives it to other code through IGamePlay.
 * The ball-by-ball flow lives in mStateController; ChangeState moves it on and keeps the HUD in
 * step. Enabled has to run before the game manager is used, and a set-up such as SetUpElevens
 * before the teams, lineups and scorecard are, since they all start out null. The abstract members
 * are what a mode must supply, while optional actions such as Revive throw until a mode overrides
 * them.
 */
using System.Runtime.CompilerServices;
using Game.Presentation.Characters;

namespace Game.Match;

/// <summary>
/// Runs one match. What all modes share is here; each mode says how its match is set up, what follows a ball
/// and what is saved.
/// </summary>
public abstract partial class GamePlayBase : Component, IGamePlay
{
    public const string LOSE_REASON_NO_DELIVERY_LEFT = "No delivery left";
    public const string LOSE_REASON_NO_WICKET_LEFT = "No wicket left";
    public const string LOSE_REASON_GIVE_UP = "Give up";
    public const string LOSE_REASON_NO_REVIVE_LEFT = "No revive left";
    public const string LOSE_REASON_FORFEITED = "Forfeited";
    public const string LOSE_REASON_RESTART = "Restart";
    public const string LOSE_REASON_INACTIVITY = "Inactivity Time Exceeds ";

    /// <summary>Spinners have a second run-up: 2 picks it.</summary>
    public int _AnimationVariation = 1;
    public GameMode mGameMode;
    public CharacterLoader? mCharacterLoader;
    /// <summary>
    /// Null until the match is set up, despite the declared type; SaveIfWorthIt tests for that
    /// before it saves.
    /// </summary>
    public ScoreCard mScoreCard = null!;
    public GameRuleStruct mCurrGameDecisionParameters;
    public GameResult mGameResult;
    public bool mGameOverFlag;
    public GameManager mGameManagerRef = null!;

    /// <summary>The match is still being set up.</summary>
    public bool mGameLoading = true;
    public StateController mStateController = new();
    public BattingLineup mBattingLineup = null!;
    public BowlingLineup mBowlingLineup = null!;
    /// <summary>
    /// A copy that follows the controller: StateChangeReceiver updates it, and
    /// GameStateChangeReceiver does so when the game starts running. pCurrGamePlayState asks the
    /// controller itself.
    /// </summary>
    public GamePlayState mCurrGamePlayState;
    public TeamDataContainer mBowlingTeam = null!;
    public TeamDataContainer mBattingTeam = null!;
    /// <summary>
    /// SetUpElevens replaces this with the balls to play divided by the balls in an over: 30 balls
    /// at six an over give 5. SetFieldingPresets finds the power-play overs by it.
    /// </summary>
    public int mTotalOvers = 50;
    public bool mSetFieldFlag = true;
    public string loseReason = "Not Defined";
    public Cricketer.BOWLING_TYPE demandBowlerType;

    /// <summary>The bowler picked on the selection screen.</summary>
    public int _SelectedBowlerIndex;

    /// <summary>A cut-scene between balls is playing.</summary>
    public bool _IsCutScenePlaying;
    public int mLastOutCricketerId;
    public int _LastBowlerIndex = -1;
    public int _CurrentBowlerIndex;

    public GameMode pGameMode => mGameMode;

    /// <summary>
    /// Looked up at each read, so it follows the profile's current match, which has to be set by
    /// then.
    /// </summary>
    public MatchDataBase pCurrMatchData => ProfileManager.Instance.mCurrPlayingMatchData!;

    public CharacterLoader? pCharacterLoader
    {
        get => mCharacterLoader;
        set => mCharacterLoader = value;
    }

    public ScoreCard pScoreCardData => mScoreCard;

    public GameResult pResult
    {
        get => mGameResult;
        set => mGameResult = value;
    }

    /// <summary>
    /// Throws while the controller has no current state, so it can't be read before the state
    /// machine has one.
    /// </summary>
    public GamePlayState pCurrGamePlayState => (GamePlayState)pCurrGamePlayStateInstance.pStateId;

    public IState pCurrGamePlayStateInstance => mStateController.GetCurrStateInfo()!;

    public bool pSuperOverFlag { get; set; }

    public GameManager pGameManagerRef => mGameManagerRef;

    public bool pGameOverFlag => mGameOverFlag;

    public bool pIsLastBall { get; set; }

    public bool pIsUserControlSetManually { get; set; }

    public GameRuleStruct pCurrGameDecisionParameters
    {
        get => mCurrGameDecisionParameters;
        set => mCurrGameDecisionParameters = value;
    }

    public BattingLineup pBattingLineup => mBattingLineup;

    public BowlingLineup pBowlingLineup => mBowlingLineup;

    public TeamDataContainer pBattingTeam => mBattingTeam;

    public TeamDataContainer pBowlingTeam => mBowlingTeam;

    public bool pSetFieldFlag => mSetFieldFlag;

    public string pLoseReason
    {
        get => loseReason;
        set => loseReason = value;
    }

    public abstract string GetDelivery();

    /// <summary>
    /// A mode without this action keeps the throw. CallerMemberName supplies the name of the asking
    /// method, so the message here ends in "has no Replay".
    /// </summary>
    public virtual void Replay() => throw NotInThisMode();

    public virtual void Restart() => throw NotInThisMode();

    public virtual void Revive() => throw NotInThisMode();

    public virtual void CancelRevive() => throw NotInThisMode();

    public virtual string GetUniqueMatchID() => throw NotInThisMode();

    public abstract void SaveMatch();

    public abstract void DeleteSavedMatch();

    public abstract void UpdateMyModel();

    /// <summary>
    /// Does nothing unless a mode overrides it, so ChangeState can call it in any mode.
    /// </summary>
    public virtual void ShowHUD(bool show)
    {
    }

    public void ChangeState(GamePlayState aNextState)
    {
        mStateController.SetState((int)aNextState, false);
        // Only these two states touch the HUD. It goes for the third umpire's screen and comes
        // back when the next ball is prepared, unless the timeline has stopped play; any other
        // state leaves it as it was.
        if (aNextState == GamePlayState.STATE_THIRD_UMPIRE_DISPLAY)
            ShowHUD(false);
        else if (aNextState == GamePlayState.STATE_GET_BOWLER_BATSMAN_READY && !Engine._TimeLineManager.HasStoppedPlay)
            ShowHUD(true);
    }

    /// <summary>What a mode answers when it is asked for something that it doesn't have.</summary>
    protected NotSupportedException NotInThisMode([CallerMemberName] string asked = "") => new($"The mode {pGameMode} has no {asked}");
}
