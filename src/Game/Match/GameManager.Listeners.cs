using Framework;

namespace Game.Match;

/// <summary>Who hears how the match stands. The lists outlive it: who joins one leaves it when disabled.</summary>
public sealed partial class GameManager
{
    private static GameManagerStateChangeDelegate? mGameManagerStateChangeCallBack;
    private static GameLoadedSuccessfullyDelegate? mGameLoadedSuccessfullyCallBack;

    public delegate void GameManagerStateChangeDelegate(GameManagerStates aState);

    public delegate void GameLoadedSuccessfullyDelegate();

    public static void RegisterGameLoadSuccessCallBack(GameLoadedSuccessfullyDelegate aCallBack) => mGameLoadedSuccessfullyCallBack += aCallBack;

    public static void UnRegisterGameLoadSuccessCallBack(GameLoadedSuccessfullyDelegate aCallBack) => mGameLoadedSuccessfullyCallBack -= aCallBack;

    public static void RegisterGameManagerStateChangeCallBack(GameManagerStateChangeDelegate aCallBack) => mGameManagerStateChangeCallBack += aCallBack;

    public static void UnRegisterGameManagerStateChangeCallBack(GameManagerStateChangeDelegate aCallBack) => mGameManagerStateChangeCallBack -= aCallBack;

    /// <summary>The mode has set the match up: HUDs and screens may show it.</summary>
    public void BroadCastGameLoadSuccssEvent() => mGameLoadedSuccessfullyCallBack.Raise(this, static (listener, _) => listener());

    private void StateChangeReceiver(int aStateId) =>
        mGameManagerStateChangeCallBack.Raise((GameManagerStates)aStateId, static (listener, state) => listener(state));
}
