using Framework;
using Game.Engine;

namespace Game.Match;

/// <summary>The root of every match: it starts what the chosen mode needs and says whether the match loads, runs or is over.</summary>
public sealed partial class GameManager : Component
{
    public CoreEngineInterfaceScript mCoreEngineRef = null!;
    public GamePlayEventBroadcasting mGamePlayEventBroadCasting = null!;
    public GamePlayBase mGamePlay = null!;
    public BallPathController _RefBallPathController = null!;

    private static GameManagerStateChangeDelegate? mGameManagerStateChangeCallBack;
    private static GameLoadedSuccessfullyDelegate? mGameLoadedSuccessfullyCallBack;

    private readonly StateController mStateController = new();

    public delegate void GameManagerStateChangeDelegate(GameManagerStates aState);

    public delegate void GameLoadedSuccessfullyDelegate();

    public GameManagerStates pCurrGameManagerState => (GameManagerStates)mStateController.GetCurrStateInfo()!.pStateId;

    public static void RegisterGameLoadSuccessCallBack(GameLoadedSuccessfullyDelegate aCallBack) => mGameLoadedSuccessfullyCallBack += aCallBack;

    public static void UnRegisterGameLoadSuccessCallBack(GameLoadedSuccessfullyDelegate aCallBack) => mGameLoadedSuccessfullyCallBack -= aCallBack;

    public static void RegisterGameManagerStateChangeCallBack(GameManagerStateChangeDelegate aCallBack) => mGameManagerStateChangeCallBack += aCallBack;

    public static void UnRegisterGameManagerStateChangeCallBack(GameManagerStateChangeDelegate aCallBack) => mGameManagerStateChangeCallBack -= aCallBack;

    /// <summary>The mode has set the match up.</summary>
    public void StartMatch(bool NightMode) => ChangeState(GameManagerStates.RUNNING);

    public void ChangeState(GameManagerStates aNextState) => mStateController.SetState((int)aNextState, false);

    /// <summary>Announces the state again even when it is the current one: a revived match starts over at its entry state.</summary>
    public void ForceRestartState(GameManagerStates aNextState) => mStateController.SetState((int)aNextState, true);

    public void BroadCastGameLoadSuccssEvent() => mGameLoadedSuccessfullyCallBack.Raise(this, static (listener, _) => listener());

    private void StateChangeReceiver(int aStateId) =>
        mGameManagerStateChangeCallBack.Raise((GameManagerStates)aStateId, static (listener, state) => listener(state));
}
