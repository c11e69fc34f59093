using System.Numerics;
using Framework.Input;
using Framework.Ui;
using Game.App.Screens;
using Game.Engine;
using Game.Fielding;
using Game.Match;
using Game.MatchScreens;
using Game.Presentation.Sound;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Hud;

/// <summary>
/// The HUD of every match against the computer. It is a front: it hears the match and the engine, and tells its parts
/// when to come and go (<see cref="HudMoments"/>). Which of them a mode has stands in its <see cref="HudMode"/>.
/// </summary>
public abstract class MatchHud : UiOverlayScreen, IGameHUD, IEngineHud
{
    public CanvasGroup _CanvasGroup = null!;
    public ScoreBar _ScoreBar = null!;
    public ContinuePrompt _Prompt = null!;
    public BattingControls _Batting = null!;
    public TimingMeterStrip _TimingMeter = null!;
    public RunButtons _RunButtons = null!;
    public ReplaySkip _ReplaySkip = null!;
    public MiniMap _MiniMap = null!;
    public FieldChange _FieldChange = null!;
    public ManualCatch _Catch = null!;
    public PauseButtons _PauseButtons = null!;

    /// <summary>Chooses the delivery, for the player or for the computer.</summary>
    public BowlingUIController _bowlingUIController = null!;

    /// <summary>Only a career has it.</summary>
    public BowlingLesson? _BowlingLesson;

    /// <summary>Seconds in which a click may still have been meant for a panel that has gone.</summary>
    private const float PanelLingersFor = 0.5f;

    /// <summary>Seconds in which the same key may be the same answer, struck twice.</summary>
    private const float AnswerLingersFor = 0.35f;

    private readonly FieldPress press = new();
    private readonly NextBall ball;
    private double coveredUntil;
    private (Key Key, double Time)? answer;

    protected MatchHud(HudMode mode) => (Mode, ball, Pause, BattingLesson) = (mode, new NextBall(this), new PauseMenu(this), new BattingLesson(this));

    public HudMode Mode { get; }

    public UICurrentOverInfo _CurrentOverInfo => _ScoreBar._CurrentOverInfo;

    public Vector2 StickDirection => _Batting._Shots._JoystickThumb.Value;

    public bool TeachesBowling => _BowlingLesson is { mIsBowlingFTUEActive: true };

    public bool LessonHoldsControls => _BowlingLesson is { HoldsControls: true };

    public bool IgnoresClicks => Clocks.Screen.Now <= coveredUntil + PanelLingersFor;

    public FTUEType mCurrentBowlingFTUEType => _BowlingLesson?.mCurrentBowlingFTUEType ?? FTUEType.eNone;

    internal PauseMenu Pause { get; }

    internal BattingLesson BattingLesson { get; }

    internal MatchScreenRoot Root => (MatchScreenRoot)mParent!;

    internal BallPathController Path => _RefBallPathController!;

    internal CoreEngineInterfaceScript Engine => _RefGameManager!.mCoreEngineRef;

    internal GamePlayBase GamePlay => _RefGamePlayAdapter!;

    /// <summary>The player bats; otherwise he bowls.</summary>
    internal bool UserBats => GamePlay.pCurrMatchData._currentGamePlayMode != GamePlayMode.BOWLING;

    internal bool IsBallUnderWay => ball.IsUnderWay;

    /// <summary>The match waits for the player anyway.</summary>
    internal bool WaitsForPlayer => ball.IsOffered;

    protected override int Id => Mode.Screen;

    private bool Fields => Mode.Has(HudFeatures.Fielding) && !UserBats;

    /// <summary>Something else has to be settled first, so no ball is bowled yet.</summary>
    internal virtual bool HoldsBall => BattingLesson.HoldsBall;

    /// <summary>A popup or another screen lies in front and has the keys.</summary>
    internal bool IsCovered => mUIManager?.pCurrentScreen is { IsActive: true } top && top != this && top != mParent;

    public override void Show()
    {
        Hide();
        base.Show();
        SetInfo();
    }

    public override void OnBack() => Pause.OnBack();

    public bool Ignores(Key key) => answer is { } last && last.Key == key && Clocks.Screen.Now < last.Time + AnswerLingersFor;

    public void OnPause(bool isButtonTapped) => Pause.Open(isButtonTapped);

    /// <summary>Everything that belongs to play goes; what the moment needs comes back.</summary>
    public virtual void HideUI(bool hide)
    {
        Show(HudPieces.Everything, shown: false);
        if (!hide)
            Show(HudPieces.Scores | HudPieces.Pause | (ball.IsOffered ? HudPieces.Prompt | HudPieces.FieldChoice : default), shown: true);
    }

    public void MakeInteractive(bool interactive)
    {
        _CanvasGroup.IsInteractable = interactive;
        Show(HudPieces.Scores | HudPieces.Pause, interactive);
    }

    public virtual void ScoreUpdateReceiver(ScoreCard scoreCard)
    {
        // A ball that is still on offer has been played without the player.
        Show(HudPieces.TimingMeter | HudPieces.Running | (ball.IsOffered ? HudPieces.Prompt | HudPieces.FieldChoice : default), shown: false);
        _Catch.Reset();
        _Batting.BallIsScored(scoreCard);
        _ScoreBar.ScoreUpdate(scoreCard);
        ball.Forget();
    }

    public virtual void GamePlayEventReceiver(Event happened)
    {
        if (happened == Event.BOWLER_READYTO_BOWL)
            OfferBall();
        else if (happened == Event.BOWLER_RELEASE_BALL)
            ball.Release();
        else if (happened is Event.THIRD_UMPIRE_STATE or Event.GAME_IN_ACTION_REPLY_OVER)
            MakeInteractive(happened == Event.GAME_IN_ACTION_REPLY_OVER);
        _Batting.Hear(happened);
        _ScoreBar.Hear(happened);
        if (!HudMoments.Table.TryGetValue(happened, out var moment))
            return;
        Show(moment.Goes, shown: false);
        Show(moment.Comes, shown: true);
    }

    /// <summary>The player is ready for the next ball.</summary>
    public virtual void OnContinue()
    {
        if (Engine.isPaused || HoldsBall)
            return;
        if (Engine.ballPhysicsScriptRef.IsSettled)
            Engine.ballPhysicsScriptRef.resetBallToWait();
        _Prompt.Answer();
    }

    /// <summary>0 along the ground, 1 with full swing, 2 in the air.</summary>
    public void OnChooseShot(int action) => _Batting._Shots.OnChooseShot(action);

    public void OnLoft(bool on)
    {
        Path.mLoftStatusForBatting = on;
        Engine.CEI_setPowerStatus(on);
    }

    public void OnRun() => _RunButtons.OnRun();

    public void OnCancel() => _RunButtons.OnCancel();

    public void OnDive() => _RunButtons.OnDive();

    public void RunButtonState(RunScript.RunButtonType type, bool shown)
    {
        if (!UserBats || !Mode.Has(HudFeatures.Match) || Engine.isReplayOn)
            return;
        _RunButtons.Offer(type, shown);
        if (shown && type == RunScript.RunButtonType.RUN_BUTTON)
            _Batting.HasDone(BattingHints.Lesson.Run);
        if (shown)
            Show(HudPieces.BatsmansControls, shown: false);
    }

    public void OnReplySkip()
    {
        Show(HudPieces.SkipReplay, shown: false);
        Show(HudPieces.Scores | HudPieces.Pause, shown: true);
        Engine.CEI_handleReplaySkip();
    }

    public void EnableBattingTimingMeter(bool aIsShow) => Show(HudPieces.TimingMeter, aIsShow);

    public void HideBattingPresetUI() => Show(HudPieces.PresetChoice, shown: false);

    public void ResetTimingMeter() => _TimingMeter.LayOut();

    /// <summary>The ball has met the bat or passed it: there is nothing left to do but to see how it was.</summary>
    public void UpdateBattingTimingMeter()
    {
        Show(HudPieces.BatsmansControls, shown: false);
        _TimingMeter.RunMarker();
    }

    public void DeliveryIsChosen()
    {
        ball.Call();
        _ScoreBar._NextOver.Hide();
        Show(HudPieces.FieldChoice, shown: false);
    }

    public void ShowFTUEForBowling() => _BowlingLesson?.ShowFTUEForBowling();

    public void OnClickFTUEOverlayButton(FTUEType done) => _BowlingLesson?.OnClickFTUEOverlayButton(done);

    public void LockFieldingChangeOptions(bool locked) => _FieldChange.Lock(locked);

    public void SetCatchIconEarlyState(float x, float y, float flown, float until)
    {
        if (Fields)
            _Catch.Approach(new Vector2(x, y), flown / until);
    }

    public void SetCatchIconPerfactState(float x, float y)
    {
        if (Fields)
            _Catch.Arrive(new Vector2(x, y));
    }

    public void ResetManualCatchUi() => _Catch.Reset();

    /// <summary>Takes the map and the bar out of the picture, or brings them back after a moment.</summary>
    public void MoveMiniMapBottomBar(bool show)
    {
        _MiniMap._Slide.Move(isIn: show);
        _ScoreBar._Slide.Move(isIn: show);
    }

    /// <summary>What a mode's own buttons in the pause do; false leaves the button to the menu that all modes share.</summary>
    internal virtual bool OnPauseChoice(int code) => false;

    /// <summary>The batsman has timed a shot as well as can be.</summary>
    internal virtual void RewardPerfectShot()
    {
    }

    /// <summary>Fills the HUD from the match as it stands.</summary>
    protected virtual void SetInfo()
    {
        _ScoreBar.Fill();

        // Back from a screen that the pause led to, the ball goes on from where it stood.
        if (Engine.isPaused && ball.IsUnderWay)
            return;
        ball.Forget();
        _Prompt.TakeRequest();
        _CanvasGroup.IsInteractable = true;
        HideUI(false);
    }

    /// <summary>The player is asked for the next ball.</summary>
    protected virtual void BallIsOffered()
    {
    }

    /// <summary>He has asked for it: it comes.</summary>
    protected virtual void BallIsCalled()
    {
    }

    // Its root shows it, so it doesn't enter the stack of screens by itself.
    protected override void Started()
    {
        if (Mode.Has(HudFeatures.Match))
            SoundManager.Instance?.PlaySFXSound(SoundManager.SFX.CROWD_AMBIENT, loop: true);
    }

    protected override void Enabled()
    {
        Path.Hud = this;
        NoteCover(press.LetGo);
        ScoreCard.RegisterScoreUpdateCallBack(ScoreUpdateReceiver);
        RegisterGamePlayEventCallback(GamePlayEventReceiver);
        RunScript.OnRunButtonEvent.Add(RunButtonState);
        GamePlayBase.RegisterBatsManOutTriggeredCallBack(_ScoreBar.ScoreUpdate);
        Pause.Listen();
    }

    protected override void Disabled()
    {
        if (Path.Hud == this)
            Path.Hud = IEngineHud.Nobody;
        ScoreCard.UnRegisterScoreUpdateCallBack(ScoreUpdateReceiver);
        UnRegisterGamePlayEventCallback(GamePlayEventReceiver);
        RunScript.OnRunButtonEvent.Remove(RunButtonState);
        GamePlayBase.UnRegisterBtsManOutTriggeredCallBack(_ScoreBar.ScoreUpdate);
        Pause.StopListening();
        BattingLesson.Close();
    }

    protected override void Tick()
    {
        press.Read();
        Pause.Tick();
        BattingLesson.Tick();
        if (Engine.isPaused || IsCovered || !_CanvasGroup.IsInteractable || HoldsBall)
        {
            NoteCover(press.Struck);
            return;
        }
        if (press.IsTap && (press.Struck is { } struck ? !Ignores(struck) : press.Since > coveredUntil + PanelLingersFor))
            OnContinue();
        else if (Engine.ballPhysicsScriptRef.IsSettled && GamePlay.pCurrMatchData.IsDecidedEarly(GamePlay.pScoreCardData.GetGameRuleStruct()))
            Engine.ballPhysicsScriptRef.resetBallToWait();
        _Prompt.ReadKeys();
        _Batting.Read(press);
        _RunButtons.ReadKeys();
        _FieldChange.ReadKeys();
        _Catch.Read(press);
        _ReplaySkip.Read(press);
    }

    // After all others: the press that asked for the next ball has reached everybody.
    protected override void AfterTick()
    {
        _MiniMap.Follow();
        if (Engine.isPaused)
            return;
        // A boundary is announced in the tick of the hit, when the marker has yet to run; the umpire's signal has no event.
        if (Engine.currGameState == CoreEngineInterfaceScript.CEI_GAMESTATE.UMPIRE_STATE && _TimingMeter._BattingTimingMeterObj.IsActive)
            EnableBattingTimingMeter(false);
        if (ball.IsOverdue)
            GamePlayEventReceiver(Event.BOWLER_READYTO_BOWL);
        if (!ball.IsAwaited)
            ball.Forget();
        else if (!HoldsBall && _Prompt.TakeRequest())
            CallForBall();
    }

    /// <summary>Something else was in front until now: a press that comes in a moment may still be meant for it.</summary>
    private void NoteCover(Key? answeredBy)
    {
        coveredUntil = Clocks.Screen.Now;
        if (answeredBy is { } key)
            answer = (key, coveredUntil);
    }

    private void OfferBall()
    {
        _CanvasGroup.IsInteractable = true;
        _Catch.Reset();
        ball.Offer();
        BattingLesson.BallIsOffered();
        _BowlingLesson?.BallIsOffered();
        BallIsOffered();
        if (UserBats)
            return;
        if (Fields)
            _FieldChange.Fields.Apply();
        _bowlingUIController.BowlingTypeLogic();
    }

    private void CallForBall()
    {
        ball.Call();
        Show(HudPieces.Prompt, shown: false);
        Show(HudPieces.BatsmansControls | HudPieces.PresetChoice, shown: true);
        _Batting._Shots.UpdateUIAccordingToInput();
        BallIsCalled();
        _bowlingUIController.BowlingTypeLogic();
    }

    private void Show(HudPieces pieces, bool shown)
    {
        var (bats, inMatch) = (shown && UserBats, shown && Mode.Has(HudFeatures.Match));
        if (Among(HudPieces.Prompt))
        {
            _Prompt.Show(bats);
            _bowlingUIController.ShowPanel(shown);
        }
        if (Among(HudPieces.BatsmansControls))
            _Batting.ShowBatsmanMoveButton(bats);
        if (Among(HudPieces.PresetChoice))
            _Batting._Presets.Show(bats && Mode.Has(HudFeatures.Presets));
        if (Among(HudPieces.TimingMeter))
            _TimingMeter.Show(bats);
        if (Among(HudPieces.Running) && !shown)
            _RunButtons.Hide();
        if (Among(HudPieces.Pause))
            _PauseButtons.Show(shown);
        if (Among(HudPieces.Scores))
            _ScoreBar.Object.IsActive = _MiniMap.Object.IsActive = inMatch;
        if (Among(HudPieces.FieldChoice))
            _FieldChange.Object.IsActive = shown && Fields;
        if (Among(HudPieces.SkipReplay))
            _ReplaySkip.Show(inMatch);

        bool Among(HudPieces piece) => (pieces & piece) != 0;
    }
}
