using System.Numerics;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Engine;
using Game.Match;
using Game.Modes;
using Game.Presentation.Cameras;
using Game.Presentation.CutScenes;

namespace Game.MatchScreens;

/// <summary>
/// A screen that stands in the place of the HUD for a while. Its rows unfold one after the other, and only then can
/// the player go on.
/// </summary>
public abstract class MatchChildScreen : UiOverlayScreen
{
    private const float FirstRowAfter = 0.2f;
    private const float SecondsPerRow = 0.08f;
    private const float GlanceSeconds = 1.5f;

    public Button? _btnContinue;

    /// <summary>What the player may use once the rows stand.</summary>
    public CanvasGroup? _Content;

    private bool _HUDActive;

    /// <summary>Everything is there to be read.</summary>
    public bool IsReady { get; private set; }

    protected ScreenMode Mode { get; private set; } = null!;

    protected MatchScreenRoot Root => (MatchScreenRoot)mParent!;

    protected GamePlayBase GamePlay => _RefGamePlayAdapter!;

    protected GamePlayFullMatch FullMatch => (GamePlayFullMatch)GamePlay;

    protected MatchDataBase MatchData => GamePlay.pCurrMatchData;

    protected Matchscore Score => GamePlay.mScoreCard.mScore;

    protected CoreEngineInterfaceScript Engine => _RefGameManager!.mCoreEngineRef;

    /// <summary>The back key does what "Continue" does, unless that would choose for the player.</summary>
    protected virtual bool GoesOnWithBack => true;

    /// <summary>A match of one innings is over: the score board that comes next has both cards and the result.</summary>
    protected bool IsRepeatedByScoreBoard =>
        !Engine.isPaused && MatchData._gamePlayMode != GamePlayMode.BOTH && GamePlay.mGameResult != GameResult.IN_PROGRESS;

    /// <summary>False where a cut-scene stands behind the screen.</summary>
    protected virtual bool DriftsCamera => true;

    public override void Show()
    {
        _HUDActive = Root.CoverHud();
        base.Show();
        if (Mode.DriftsCamera && DriftsCamera)
            CMainCamera.pInstance?.SetUIAnimatorActive(true);
        SetReady(false);
        SetInfo();
    }

    public override void Hide()
    {
        if (!Object.IsActive)
            return;
        base.Hide();
        if (_HUDActive)
            Root.UncoverHud();
        _HUDActive = false;
    }

    public void OnContinue()
    {
        if (IsReady)
            GoOn();
    }

    public override void OnBack()
    {
        if (IsReady && GoesOnWithBack)
            GoOn();
        else if (IsReady)
            Notices.RefuseBackKey();
        else
            Notices.RefuseBackKeyWhileWaiting();
    }

    internal void Join(ScreenMode mode, int id) => (Mode, mID) = (mode, id);

    /// <summary>Fills the screen, and says when it is ready: by <see cref="Unfold"/>, or <see cref="ReadyAfter"/>.</summary>
    protected abstract void SetInfo();

    protected abstract void GoOn();

    /// <summary>It has little to tell that the player hasn't just read or is about to, so after a moment it goes on by itself.</summary>
    protected virtual bool IsGlance => false;

    protected virtual void BecameReady()
    {
    }

    /// <param name="rows">From the top down.</param>
    /// <param name="delay">Seconds before the first.</param>
    protected void Unfold(IEnumerable<Component> rows, float delay = FirstRowAfter)
    {
        foreach (var row in rows)
        {
            row.Transform.LocalScale = new Vector3(1, 0, 1);
            row.Transform.ScaleTo(Vector3.One, SecondsPerRow, Clocks.Screen).After(delay);
            delay += SecondsPerRow;
        }
        ReadyAfter(delay);
    }

    protected void ReadyAfter(float seconds) =>
        Tween.Call(Object, seconds, this, static screen => screen.SetReady(screen.IsActive), Clocks.Screen).Replacing("ready");

    protected void SetReady(bool isReady)
    {
        IsReady = isReady;
        _Content?.IsInteractable = isReady;
        _btnContinue?.Object.IsActive = isReady;
        if (!isReady)
            return;
        World.Current.Ui.SetFocus(_btnContinue);
        BecameReady();
        if (IsGlance)
            StartTask(TurnPage());
    }

    /// <summary>Goes, and the HUD comes in its place. In a pause no ball waits behind it, only the menu.</summary>
    protected void BackToHud()
    {
        if (!Engine.isPaused)
            SkipKeys.SceneIsOver();
        Hide();
        Root.ShowChildScreen(Mode.HudScreen);
    }

    private IEnumerator<Wait> TurnPage()
    {
        yield return Wait.Seconds(GlanceSeconds, Clocks.Screen);
        yield return Wait.For(() => mUIManager?.GetDialog() != true);
        OnContinue();
    }

    protected override void Disabled()
    {
        StopAllTasks();
        if (Mode is { DriftsCamera: true } && DriftsCamera)
            CMainCamera.pInstance?.SetUIAnimatorActive(false);
    }
}
