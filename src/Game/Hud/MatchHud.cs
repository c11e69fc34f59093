using Framework;
using Framework.Ui;
using Game.App.Lifetime;
using Game.App.Screens;
using Game.Engine;
using Game.Match;

namespace Game.Hud;

/// <summary>
/// The HUD that all modes share: the batsman's controls, the timing meter, the prompt before a ball, the pause.
/// It shows what the engine decides and passes on what the player presses. Each mode adds what only it has.
/// </summary>
public abstract partial class MatchHud : UiOverlayScreen, IGameHUD, IEngineHud
{
    public CanvasGroup _CanvasGroup = null!;
    public Button _ButtonPause = null!;
    public Button _ButtonSetting = null!;
    public BattingHints _Hints = null!;

    protected BallPathController Path => _RefBallPathController!;

    protected CoreEngineInterfaceScript Engine => _RefGameManager!.mCoreEngineRef;

    protected GamePlayBase GamePlay => _RefGamePlayAdapter!;

    /// <summary>The player bats; otherwise he bowls.</summary>
    protected bool UserBats => GamePlay.pCurrMatchData._currentGamePlayMode != GamePlayMode.BOWLING;

    public override void Show()
    {
        Hide();
        base.Show();
        SetInfo();
    }

    /// <summary>Everything that belongs to play goes; what the moment needs comes back.</summary>
    public virtual void HideUI(bool hide)
    {
        Show(Part.TimingMeter, shown: false);
        Show(Part.Prompt | Part.Pause | Part.BatsmansControls, !hide);
    }

    public void MakeInteractive(bool interactive) => _CanvasGroup.IsInteractable = interactive;

    public virtual void ScoreUpdateReceiver(ScoreCard scoreCard) => Show(Part.TimingMeter, shown: false);

    protected override void Enabled()
    {
        Path.Hud = this;
        ScoreCard.RegisterScoreUpdateCallBack(ScoreUpdateReceiver);
        GamePlayEventBroadcasting.RegisterGamePlayEventCallback(GamePlayEventReceiver);
        InterruptHandler.OnApplicationPauseEvent.Add(OnFocusLost);
    }

    protected override void Disabled()
    {
        if (Path.Hud == this)
            Path.Hud = IEngineHud.Nobody;
        ScoreCard.UnRegisterScoreUpdateCallBack(ScoreUpdateReceiver);
        GamePlayEventBroadcasting.UnRegisterGamePlayEventCallback(GamePlayEventReceiver);
        InterruptHandler.OnApplicationPauseEvent.Remove(OnFocusLost);
    }

    protected override void Tick()
    {
        OnFingerTap();
        ReadKeys();
        AutoMoveMax();
        DrawSwipe();
        ResumeAfterSettings();
    }

    // After all others: the tap that asked for the next ball has reached everybody.
    protected override void AfterTick() => StartRequestedBall();

    /// <summary>Fills the HUD from the match as it stands.</summary>
    protected virtual void SetInfo()
    {
        Show(Part.TimingMeter | Part.BatsmansControls, shown: false);
        Show(Part.Pause, shown: true);
        Show(Part.Prompt, IsBallAwaited);
    }
}
