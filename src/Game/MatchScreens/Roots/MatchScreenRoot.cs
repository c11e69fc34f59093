using Framework;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Engine;
using Game.Hud;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>
/// What lies over a match: the HUD of its mode and the screens between the balls, of which one is shown at a time.
/// A root whose mode isn't played switches itself off.
/// </summary>
public abstract class MatchScreenRoot : UiScreen
{
    private const float DimmedHud = 0.85f;
    private const float DimmedForSeconds = 2;
    private const float HudFadesIn = 0.3f;

    protected UiScreen? mOverlayScreen;

    public IGameHUD? mHUDUI { get; private set; }

    /// <summary>The next pause opens at its choices of auto-play.</summary>
    public bool pIsSimulationPanelVisible { get; set; }

    protected abstract int HudScreen { get; }

    public override bool DeActivateOnBack() => false;

    /// <summary>Shows the child with that number in the place of the last; only the HUD stays behind it. One that is open already stays as it is.</summary>
    public override void ShowChildScreen(int SCREEN_ID)
    {
        if (mOverlayScreen is { Object.IsActive: true } && mOverlayScreen.pID == SCREEN_ID)
            return;
        if (mChildScreens?.Find(child => child.pID == SCREEN_ID) is not { } screen)
            return;
        if (mOverlayScreen != null && mOverlayScreen.pID != HudScreen)
            mOverlayScreen.Hide();
        mOverlayScreen = screen;
        screen.Show();
    }

    public void ShowHUD() => mHUDUI?.HideUI(false);

    public void HideHUD() => mHUDUI?.HideUI(true);

    public void PauseGame() => mHUDUI?.OnPause(true);

    /// <summary>Makes the HUD and the other screens; they register here by themselves.</summary>
    protected abstract IGameHUD MakeScreens();

    protected abstract bool IsFor(GameMode mode);

    protected abstract void MatchIsOver();

    protected override void Created()
    {
        base.Created();
        if (IsFor(GameManager.pGameMode))
            mUIManager?.ClearStack(false);
        else
            Object.IsActive = false;
    }

    protected override void Started()
    {
        base.Started();
        GameManager.RegisterGameLoadSuccessCallBack(GameLoadSuccessfulEventReceiver);
        GameManager.RegisterGameManagerStateChangeCallBack(GameManagerStateChangeReceiver);
    }

    protected override void Disabled()
    {
        GameManager.UnRegisterGameLoadSuccessCallBack(GameLoadSuccessfulEventReceiver);
        GameManager.UnRegisterGameManagerStateChangeCallBack(GameManagerStateChangeReceiver);
    }

    protected T Make<T>(string template)
        where T : UiScreen
    {
        var screen = World.Current.Ui.Templates.Get(template).Create<T>(Object);
        screen._RefBallPathController = _RefBallPathController;
        screen._RefGameManager = _RefGameManager;
        screen._RefGamePlayAdapter = _RefGamePlayAdapter;
        return screen;
    }

    private void GameLoadSuccessfulEventReceiver()
    {
        GameManager.UnRegisterGameLoadSuccessCallBack(GameLoadSuccessfulEventReceiver);
        _RefGamePlayAdapter = _RefGameManager!.mGamePlay;
        mHUDUI = MakeScreens();
        if (_RefGamePlayAdapter is IHasReviews)
            World.Current.Ui.Templates.Get("InGameUI/Reviews").Create<UIDrsHud>(Object);
    }

    private void GameManagerStateChangeReceiver(GameManagerStates state)
    {
        if (state == GameManagerStates.RUNNING)
            ShowAnimationHUD();
        else if (state == GameManagerStates.OVER)
            MatchIsOver();
    }

    private void ShowAnimationHUD()
    {
        ShowChildScreen(HudScreen);
        if (mOverlayScreen?.Object.GetComponentInChildren<CanvasGroup>() is not { } canvas)
            return;
        canvas.Alpha = DimmedHud;
        Tween.Start(canvas.Object, HudFadesIn, t => canvas.Alpha = DimmedHud + (1 - DimmedHud) * t, Clocks.Screen)
            .Replacing("alpha").After(DimmedForSeconds);
    }
}
