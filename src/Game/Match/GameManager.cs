using Game.App.Screens;
using Game.Engine;
using Game.Presentation.CutScenes;
using Game.Presentation.Sound;

namespace Game.Match;

/// <summary>
/// The root of every match: it starts what the chosen mode needs and says whether the match loads, runs or is over.
/// </summary>
public sealed partial class GameManager : Component
{
    public CoreEngineInterfaceScript mCoreEngineRef = null!;
    public GamePlayEventBroadcasting mGamePlayEventBroadCasting = null!;

    /// <summary>The match itself, in its mode.</summary>
    public GamePlayBase mGamePlay = null!;
    public BallPathController? _RefBallPathController;
    public Commentator? _Commentator;
    public UICutScene? _UICutScene;

    private readonly StateController mStateController = new();

    public GameManagerStates pCurrGameManagerState => (GameManagerStates)mStateController.GetCurrStateInfo()!.pStateId;

    public static GameMode pGameMode => ProfileManager.Instance.mCurrGameMode;

    /// <summary>Adds what plays the mode, then the broadcaster, which looks for it.</summary>
    public void Load()
    {
        var setup = MatchSetup.Of(pGameMode);
        if (setup.MakeGamePlay is { } make)
        {
            Object.AddComponent<AudioEventsReceiver>();
            mCoreEngineRef.legendaryMode = pGameMode is GameMode.LEGEND or GameMode.FTUE_LEGEND;
            mGamePlay = make();
            Object.AddComponent(mGamePlay);
        }
        else
        {
            Log.Error($"No match is played in the mode {pGameMode}");
            MainContoller.pInstance.SwitchScene(SceneNames.Home);
        }
        mGamePlayEventBroadCasting = Object.AddComponent<GamePlayEventBroadcasting>();
    }

    /// <summary>The mode has set the match up: let it run.</summary>
    public void StartMatch() => ChangeState(GameManagerStates.RUNNING);

    public void ChangeState(GameManagerStates aNextState) => SetState(aNextState, isForced: false);

    /// <summary>Announces the state again even when it is the current one: a revived match starts over at its entry state.</summary>
    public void ForceRestartState(GameManagerStates aNextState) => SetState(aNextState, isForced: true);

    /// <summary>The match is played with the white ball.</summary>
    public void SetWhiteball() => EngineObjects.DyeBall(mCoreEngineRef.ballPhysicsScriptRef.Object, isWhite: true);

    public void InitCommentator(int aTotalOver, int aTargetScore, ScoreCard aScoreCard) =>
        _Commentator?.Init(aTotalOver, aTargetScore, aScoreCard);

    protected override void Created()
    {
        mStateController.RegisterState(new StateLoading(this, (int)GameManagerStates.LOADING));
        mStateController.RegisterState(new StateEmpty((int)GameManagerStates.RUNNING));
        mStateController.RegisterState(new StateEmpty((int)GameManagerStates.PAUSE));
        mStateController.RegisterState(new StateEmpty((int)GameManagerStates.OVER));
        LoadGameCanvas();
    }

    protected override void Enabled() => mStateController.RegisterCallBack(StateChangeReceiver);

    protected override void Disabled() => mStateController.UnRegisterCallBack(StateChangeReceiver);

    protected override void Started()
    {
        mCoreEngineRef = World.Current.Scenes.FindFirst<CoreEngineInterfaceScript>(includeInactive: true)!;
        mCoreEngineRef._GameManagerRef = this;
        mStateController.Start();
    }

    protected override void Tick() => mStateController.Update();

    private void LoadGameCanvas()
    {
        if (MatchSetup.Of(pGameMode).Canvas is not { } name || World.Current.Ui.Templates.Find(name) is not { } template)
            return;
        var screen = template.Create<UiScreen>(Object.Parent);
        screen._RefGameManager = this;
        screen._RefBallPathController = _RefBallPathController;
    }

    private void SetState(GameManagerStates state, bool isForced)
    {
        StaticGameData.Instance.SetGamePlayRunningStatus(state == GameManagerStates.RUNNING);
        mStateController.SetState((int)state, isForced);
    }
}
