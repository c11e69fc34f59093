using Game.App.Screens;
using Game.Match;
using Game.Presentation.Cameras;
using Game.Presentation.Sound;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Modes;

/// <summary>Net practice: the player bats over after over against a bowler of his choice. Nobody fields.</summary>
public sealed partial class GamePlayPracticeMode : LoadedMatch
{
    private const int RavloId = 1;
    private const float LongestBallInSeconds = 3;
    private const float HitIsSeenAfter = 1;
    private const float MissIsSeenAfter = 1.8f;

    /// <summary>Seconds that the ball has been on its way to the batsman, or away from him.</summary>
    public float balLReleseTimer;

    /// <summary>The next over starts at once, with the settings of the last one.</summary>
    public bool _SkipConfiguration;

    private Action? mConfigurationScreenCloseCallBack;
    private CEI_GAMESTATE timedPhase;

    /// <summary>The batsman has met this ball or missed it, and it has been seen where it went.</summary>
    public bool IsBallPlayed => timedPhase switch
    {
        CEI_GAMESTATE.INFIELDING => balLReleseTimer > HitIsSeenAfter,
        CEI_GAMESTATE.BALLRELEASE => balLReleseTimer > MissIsSeenAfter,
        _ => false,
    };

    private PracticeModeMatchData MatchData => (PracticeModeMatchData)pCurrMatchData;

    /// <summary>Lets the player choose his hand and his bowler; the callback runs when he has.</summary>
    public void TriggerConfigurationScreen(Action aCallBack)
    {
        mConfigurationScreenCloseCallBack = aCallBack;
        mUIGame?.HideHUD();
        mUIGame?.ShowChildScreen(UiScreenID.SCREEN_PRACTICE_CONFIGURE);
    }

    public void OnConfigurationScreenClose()
    {
        ResetConfiguration();
        var callBack = mConfigurationScreenCloseCallBack;
        mConfigurationScreenCloseCallBack = null;
        callBack?.Invoke();
    }

    /// <summary>Ends the ball: the bowler gets it back, and the stumps are put up again.</summary>
    public void TakeBallBack()
    {
        balLReleseTimer = 0;
        Engine.ballPhysicsScriptRef.resetBallToWait();
        Engine.mWicketKeeperScript.ResetWicketAtBatsmanEnd();
    }

    /// <summary>Another over, with a new card.</summary>
    public override void Replay()
    {
        MatchData._IsRevive = true;
        SetUpSides(mBowlingLineup.GetCurrBowlerAbsoluteIndex(mBowlingLineup._CurrBowlerIndex));
        // A ball that is on its way ends at once: behind a wipe the bowler would still let it go.
        Engine.IsGameRestartAgain = true;
        mGameManagerRef.ForceRestartState(GameManagerStates.RUNNING);
        Engine.IsGameRestartAgain = false;
        ResetConfiguration();
        mUIGame?.ShowHUD();
    }

    public override string GetDelivery() => "";

    public override void UpdateMyModel()
    {
    }

    public override void SaveMatch() => throw NotInThisMode();

    public override void DeleteSavedMatch() => throw NotInThisMode();

    protected override void Created()
    {
        mGameMode = GameMode.PRACTICE;
        RegisterBallStates(new PMStateInitiateGame((int)GamePlayState.STATE_INITATE_GAME, this), new PMStateApplyGameRule((int)GamePlayState.STATE_APPLY_GAME_RULE, this));
    }

    protected override void Started()
    {
        Object.AddComponent<NetsCamera>();
        base.Started();
    }

    // Nobody fetches the ball here: one that is still on its way after a while is taken back to the bowler.
    protected override void Tick()
    {
        base.Tick();
        if (!mStateController.IsRunning())
            return;
        if (timedPhase != Engine.currGameState)
            balLReleseTimer = 0;
        timedPhase = Engine.currGameState;
        if (timedPhase is CEI_GAMESTATE.BALLRELEASE or CEI_GAMESTATE.INFIELDING)
            balLReleseTimer += Clocks.Match.Delta;
        if (balLReleseTimer > LongestBallInSeconds)
            TakeBallBack();
    }

    protected override void Disabled()
    {
        SoundManager.Instance?.StopSFXSound();
        base.Disabled();
    }

    // Nobody fields in the nets, so most of the figures stay away.
    internal override IEnumerator<Wait> SetUp(MatchLoader loader)
    {
        mTotalOvers = MatchData._BallsToPlay / CurrentOver.BallsInOver;
        mBattingTeam = MatchData.GetUserTeamInfo();
        mBowlingTeam = MatchData.GetOppoTeamInfo();
        partnersFigure = mCharacterLoader!.mList_BatsmanGO[1];
        SetUpSides(firstBowler: 0);
        mGameManagerRef._Commentator?.Object.IsActive = false;
        Engine.initialWait = false;
        Engine.setMultiplayerMode(false);
        Engine.legendaryMode = false;
        SetAllCharcterPosOnGround();
        Engine.CEI_setStartBowlingStatus(false);
        mGameOverFlag = false;
        mBowlingLineup.SetBowlerIdentity();
        mGameLoading = false;
        SoundManager.Instance?.PlaySFXSound(SoundManager.SFX.NETS_AMBIENT, loop: true);
        yield break;
    }

    private void SetUpSides(int firstBowler)
    {
        mBattingLineup = new BattingLineup(this, mBattingTeam, RavloId);
        mBowlingLineup = new BowlingLineup(this, mBowlingTeam, firstBowler);
        mBowlingLineup.SetCurrWicketKeeperAbsoluteIndex(mCharacterLoader!.GetWKIndex());
        Engine.wicketKeeperId = mCharacterLoader.GetWKIndex();
        mScoreCard = new ScoreCard(this);
        mGameResult = GameResult.IN_PROGRESS;
    }
}
