using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Engine;
using Game.Hud;
using Game.Match;
using Game.Modes;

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

    protected abstract override int Id { get; }

    protected abstract int HudScreen { get; }

    /// <summary>The HUD comes by itself as soon as the match runs.</summary>
    protected virtual bool OpensWithHud => true;

    /// <summary>Otherwise it makes no screens, and somebody else leads through the match.</summary>
    protected virtual bool FollowsMatch => true;

    protected bool IsPaused => _RefGameManager?.mCoreEngineRef.isPaused == true;

    public override bool DeActivateOnBack() => false;

    /// <summary>Shows the child with that number in the place of the last; only the HUD stays behind it. One that is open already stays as it is.</summary>
    public override void ShowChildScreen(int SCREEN_ID)
    {
        if (mOverlayScreen is { Object.IsActive: true } && mOverlayScreen.pID == SCREEN_ID)
            return;
        if (mChildScreens?.Find(child => child.pID == SCREEN_ID) is { } screen)
            ShowChild(screen);
    }

    /// <summary>Shows the HUD with its pause open.</summary>
    public void ShowMainHudScreen()
    {
        ShowChildScreen(HudScreen);
        mHUDUI?.OnPause(false);
    }

    public bool HasScreen(int id) => mChildScreens?.Exists(child => child.pID == id) == true;

    public void ShowHUD() => mHUDUI?.HideUI(false);

    public void HideHUD() => mHUDUI?.HideUI(true);

    public void PauseGame() => mHUDUI?.OnPause(true);

    /// <summary>Takes the HUD away for a screen that stands in its place, and tells whether it was there.</summary>
    internal bool CoverHud()
    {
        if (mHUDUI is not UiScreen { Object.IsActive: true } hud)
            return false;
        // In a pause it only goes out of sight: the ball goes on afterwards, with every control as it was.
        if (IsPaused)
            hud.GetComponent<CanvasGroup>()!.Alpha = 0;
        else
            hud.Object.IsActive = false;
        return true;
    }

    internal void UncoverHud()
    {
        var hud = (UiScreen)mHUDUI!;
        hud.GetComponent<CanvasGroup>()!.Alpha = 1;
        hud.Object.IsActive = _RefGameManager!.pCurrGameManagerState != GameManagerStates.OVER;
    }

    protected void ShowChild(UiScreen screen)
    {
        if (mOverlayScreen != null && mOverlayScreen.pID != HudScreen)
            mOverlayScreen.Hide();
        mOverlayScreen = screen;

        // Through a pause the HUD keeps its controls as they were.
        if (!IsPaused || !screen.IsActive || screen.pID != HudScreen)
            screen.Show();
    }

    /// <summary>Makes one of the screens between the balls; its template is named after it.</summary>
    protected void Add<T>(MatchScreen screen, ScreenMode mode, int id)
        where T : MatchChildScreen => Make<T>($"InGameUI/Screens/Match{screen}").Join(mode, id);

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
        if (!FollowsMatch)
            return;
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
        if (state == GameManagerStates.RUNNING && OpensWithHud)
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
