using Game.App.Screens;
using Game.Engine;
using Game.Match;
using static Game.Engine.BallPathController;

namespace Game.Hud;

/// <summary>
/// The HUD of the tutorial match: the batsman's real controls and the timing meter, without score, prompt or pause.
/// The script says what is shown and what may be pressed.
/// </summary>
public sealed class UiIngameFTUE() : MatchHud(HudMode.Tutorial), IEngineHud
{
    public UIFTUEWaitForInput _UIFTUEWaitForInput = null!;

    private readonly FieldPress press = new();

    /// <summary>The player has just tried to swipe, by mouse or keys.</summary>
    internal bool HasSwiped { get; private set; }

    /// <summary>Swipes are drawn and played.</summary>
    internal bool TakesSwipes { get; set; }

    public override void OnBack() => Notices.RefuseBackKey(HudMode.CannotPauseHere);

    public void OnStartAction(int aBallIndex, bool aIsForceShot, bool aIsOnlyAdjustNotThrow) => _UIFTUEWaitForInput.OnStartAction();

    public override void GamePlayEventReceiver(GamePlayEventBroadcasting.Event happened)
    {
    }

    /// <summary>Shows the controls of a way to bat, none of which can be pressed yet.</summary>
    internal void ShowControls(UserInputControlType scheme)
    {
        ProfileManager.Instance.SetInputType((int)scheme);
        _Batting._Shots.UpdateUIAccordingToInput();
        _Batting._Shots.Show(true);
        _Batting._Shots.AllowOnly();
    }

    protected override void SetInfo() => HideUI(true);

    protected override void Created()
    {
        base.Created();
        ProfileManager.Instance.mCurrGameMode = GameMode.FTUE_LEGEND;
        GameManager.RegisterGameLoadSuccessCallBack(OnGameLoadedSuccessfully);
    }

    // It goes on while the ball is held in the air.
    protected override void Tick()
    {
        var wasSwiping = press.Swipe != null || _Batting._Trail.IsHeld;
        press.Read();
        HasSwiped = TakesSwipes && (press.ByKey || (wasSwiping && World.Current.Input.PointerWentUp));
        _Batting._Trail.Draw(TakesSwipes ? press.Swipe : null);
        if (TakesSwipes && press.ByKey)
            _Batting._Shots.SwipeByKeys();
        if (_Batting._Steps._ButtonBatsmanMovement.IsActive)
            _Batting._Steps.ReadKeys();
        _Batting._Shots.ReadKeys();
    }

    protected override void AfterTick()
    {
    }

    private void OnGameLoadedSuccessfully()
    {
        GameManager.UnRegisterGameLoadSuccessCallBack(OnGameLoadedSuccessfully);
        SetGameManagerObj();
        Path.mGameMode = GameMode.FTUE_LEGEND;
        Show();
        _RefGameManager!.StartMatch();
    }
}
