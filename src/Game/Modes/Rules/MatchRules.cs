using Game.Engine;
using Game.Match;
using Game.Presentation.CutScenes;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Modes;

/// <summary>
/// What follows a ball in every mode: it is scored and judged, a revive may be offered, then come cut-scenes, the
/// replay and screens, and at last the next ball or the end. Each step calls back when it is over; none is waited for.
/// </summary>
public abstract class MatchRules : StateEmpty
{
    protected readonly GamePlayBase mGamePlayScriptRef;

    private readonly RuleSwitches mode;
    private readonly List<TimelineType> mTimelineList = new(4);
    private readonly CutScenes cutScenes;
    private readonly ActionReplay replay;
    private readonly ScreensAfterBall screens;
    private readonly Action afterScreens;
    private BallVerdict verdict;
    private bool mIsShowReviveOption;

    protected MatchRules(int aStateId, GamePlayBase aGamePlay, RuleSwitches switches)
        : base(aStateId)
    {
        (mGamePlayScriptRef, mode) = (aGamePlay, switches);
        cutScenes = new CutScenes(aGamePlay);
        replay = new ActionReplay(aGamePlay, switches.ReviewsLbw, ShowScreens);
        screens = new ScreensAfterBall(aGamePlay, switches.Screens, OverEndIsShown);
        afterScreens = GoOn;
    }

    /// <summary>How the match stands since the last ball.</summary>
    public GameResult pGameResult => verdict.Result;

    protected bool PlayerBats => Match.pCurrMatchData._currentGamePlayMode != GamePlayMode.BOWLING;

    /// <summary>What the striker had made before the player took over; it counts towards his milestones.</summary>
    protected virtual int RunsBroughtAlong => 0;

    /// <summary>The last wicket of a complete card may be taken back even now.</summary>
    protected virtual bool IsReviveStillOpen => false;

    private GamePlayBase Match => mGamePlayScriptRef;

    private CoreEngineInterfaceScript Engine => Match.pGameManagerRef.mCoreEngineRef;

    private bool IsStrikerOut => Match.mBattingLineup._BatsManOnStrike.mIsOut;

    /// <summary>The card holds an innings that is over: the game was left while its last wicket could still be taken back.</summary>
    public virtual bool IsCardComplete => Match.mScoreCard.mSavedBallList.Count > 0
        && Match.pCurrMatchData.ResultAfter(Match.mScoreCard.GetGameRuleStruct()) != GameResult.IN_PROGRESS;

    public override void Entry()
    {
        // The simulator enters its balls itself.
        if (StaticGameData.bSimulationState)
            return;
        if (IsCardComplete)
        {
            verdict = BallVerdict.Of(Match.pCurrMatchData, Match.mScoreCard.GetGameRuleStruct(), strikerBefore: 0, strikerAfter: 0);
            mIsShowReviveOption = IsReviveStillOpen;
        }
        else if (Engine.isDeadBall)
        {
            Engine.isDeadBall = false;
            Drop();
        }
        else
        {
            ScoreBall();
        }
        if (mIsShowReviveOption)
            Match.BroadcastReviveTriggeredEvent();
        else
            DoStuff();
    }

    public override void Update() => replay.Update();

    public override void Exit()
    {
        Drop();
        if (Engine.currGameState == CEI_GAMESTATE.USER_CONTROL_ON)
            Engine.ResetGame(true);
        Engine.isReplayOn = false;
        Engine.mCoreBattingScript.OnCutSceneFinished();
    }

    /// <summary>Enters the ball that the engine holds on the card, and judges it.</summary>
    public void ScoreBall()
    {
        var striker = Match.mBattingLineup._BatsManOnStrike;
        var before = RunsBroughtAlong + striker.mRun;
        Match.mScoreCard.UpdateScore();
        ApplyGameRule(Match.mScoreCard.GetGameRuleStruct(), before, RunsBroughtAlong + striker.mRun);
    }

    /// <summary>The ball stands as it was scored: it is booked, and then shown.</summary>
    public void DoStuff()
    {
        if (StaticGameData.bSimulationState)
        {
            mTimelineList.Clear();
            Engine.isReplayOn = false;
        }
        if (!verdict.GoesOn)
            EndInnings();
        BallStands(verdict);
        if (mTimelineList.Count > 0)
            cutScenes.Play([.. mTimelineList], AfterCutScenes);
        else if (Engine.isReplayOn && mode.HasCutScenes && verdict is { Waits: false, IsFormality: false })
            replay.Play();
        else
            ShowScreens();
    }

    /// <summary>Something other than a ball has changed how the match stands. One that waits for that may be decided now.</summary>
    public void JudgeAgain()
    {
        if (!verdict.Waits)
            return;
        var now = BallVerdict.Of(Match.pCurrMatchData, Match.mScoreCard.GetGameRuleStruct(), strikerBefore: 0, strikerAfter: 0);
        if (now.EndsMatch)
            End(now, loseReason: null);
    }

    /// <summary>Decides the match at once, whoever is ahead. A ball that is on its way doesn't count any more.</summary>
    public void Decide(GameResult result, string? loseReason = null)
    {
        if (Match.pCurrGamePlayState != GamePlayState.STATE_GAME_OVER)
            End(new() { Result = result }, loseReason);
    }

    /// <summary>Brings the next batsman in, if one is needed.</summary>
    public void LoadNextBatsman()
    {
        if (!verdict.NeedsBatsman)
            return;
        verdict.NeedsBatsman = false;
        Match.LoadNextBatsMan();
        Match.InvokeBatsManOutTriggerCallBack(Match.mScoreCard);
    }

    /// <summary>The player has paid for it: the match goes back to before the ball.</summary>
    /// <returns>False when no revive is on offer.</returns>
    public bool Revive()
    {
        if (!mIsShowReviveOption)
            return false;
        Drop();
        Engine.setUserControlStatus(false);
        Engine.CEI_handleReplaySkip();
        CountRevive(Match.mLastOutCricketerId);
        Match.Replay();
        return true;
    }

    public void CancelRevive()
    {
        if (!mIsShowReviveOption)
            return;
        mIsShowReviveOption = false;
        DoStuff();
    }

    protected abstract bool MayRevive(int cricketerId);

    protected virtual void CountRevive(int cricketerId)
    {
    }

    /// <summary>A ball is on the card, played or simulated. A revive may still take it back.</summary>
    protected virtual void BallIsScored(in BallVerdict ball)
    {
    }

    /// <summary>Nothing takes the ball back any more.</summary>
    protected abstract void BallStands(in BallVerdict ball);

    /// <summary>The match is decided for good; its saved records are still there.</summary>
    protected abstract void BookResult(GameResult result);

    protected virtual void OverEndIsShown()
    {
    }

    /// <summary>The match waits for another innings.</summary>
    protected virtual void InningsIsClosed()
    {
    }

    private void ApplyGameRule(in GameRuleStruct rule, int strikerBefore, int strikerAfter)
    {
        var batsmen = Match.mBattingLineup;
        verdict = BallVerdict.Of(Match.pCurrMatchData, rule, strikerBefore, strikerAfter);
        batsmen.mIs50Or100Status = verdict.IsMilestone;
        mTimelineList.Clear();
        verdict.AddCutScenes(mTimelineList, mode, PlayerBats, IsStrikerOut);
        if (rule._IsWicket)
            Match.mLastOutCricketerId = (IsStrikerOut ? batsmen._BatsManOnStrike : batsmen._BatsManNonStrike).mAssignedCricketer._CricketerId;
        mIsShowReviveOption = rule._IsWicket && PlayerBats && !StaticGameData.bSimulationState && verdict.Result != GameResult.WON
            && MayRevive(Match.mLastOutCricketerId);
        BallIsScored(verdict);
    }

    private void End(in BallVerdict result, string? loseReason)
    {
        Drop();
        verdict = result;
        EndInnings(loseReason);
        Match.ChangeState(GamePlayState.STATE_GAME_OVER);
    }

    private void EndInnings(string? loseReason = null)
    {
        Match.mGameResult = verdict.Result;
        if (verdict.Result == GameResult.LOST)
            Match.loseReason = loseReason ?? (verdict.IsOutOfBalls ? GamePlayBase.LOSE_REASON_NO_DELIVERY_LEFT : GamePlayBase.LOSE_REASON_NO_WICKET_LEFT);
        if (verdict.EndsMatch)
            BookResult(verdict.Result);
        Match.DeleteSavedMatch();
    }

    private void AfterCutScenes()
    {
        PutEverybodyBack();
        var isWanted = mode.ReplayAfterCutScenes == RuleSwitches.Replays.All
            || (mode.ReplayAfterCutScenes == RuleSwitches.Replays.Wickets && verdict.NeedsBatsman);
        if (isWanted && Engine.isReplayOn && Match.mScoreCard.mCurrBallResultParameter._Outresult != BatsMan.OutResult.RUNOUT)
            replay.Play();
        else
            ShowScreens();
    }

    private void ShowScreens()
    {
        // After a boundary or a wicket the engine has given its camera up to a cut-scene; the last ball of a first innings has none.
        if (Engine.currGameState == CEI_GAMESTATE.USER_CONTROL_ON)
            PutEverybodyBack();
        Engine.isReplayOn = false;

        // The computer's new man is on the card before the player looks at it.
        if (!PlayerBats)
            LoadNextBatsman();
        screens.Show(verdict, afterScreens);
    }

    private void GoOn()
    {
        if (verdict.Waits)
        {
            InningsIsClosed();
            return;
        }
        if (verdict.NeedsBowler && PlayerBats)
            ChangeComputersBowler();
        if (verdict.NeedsBatsman)
            WalkIn();
        else
            Match.ChangeState(verdict.GoesOn ? GamePlayState.STATE_GET_BOWLER_BATSMAN_READY : GamePlayState.STATE_GAME_OVER);
    }

    // Its order of overs knows nothing of those that were simulated, nor of what the laws allow.
    private void ChangeComputersBowler()
    {
        var side = Match.mBowlingLineup;
        var last = side._CurrBowlerIndex;
        Match.LoadNextBowler();
        if (!BowlerChoice.MayBowl(side, side._CurrBowlerIndex, last))
            Match.LoadNextBowlerByPlayer(BowlerChoice.Best(side, last));
    }

    private void WalkIn()
    {
        var walk = IsStrikerOut ? TimelineType.Striker_Entry_To_Ground : TimelineType.Nonstriker_Entry_Into_Ground;
        LoadNextBatsman();

        // He was picked on the way to auto-play, which can only begin between two balls.
        if (Engine.isPaused || !mode.HasCutScenes || verdict.IsFormality)
            TakeGuard();
        else
            cutScenes.Play([.. mode.BeforeWalkIn, walk], TakeGuard);
    }

    private void TakeGuard()
    {
        PutEverybodyBack();
        Match.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
    }

    private void PutEverybodyBack()
    {
        Match.SetAllCharcterPosOnGround();
        Engine.ResetGame(true);
    }

    /// <summary>Forgets the ball and all that was still to follow it.</summary>
    private void Drop()
    {
        verdict = default;
        mIsShowReviveOption = false;
        mTimelineList.Clear();
        cutScenes.Forget();
        replay.Forget();
        screens.Forget();
    }
}
