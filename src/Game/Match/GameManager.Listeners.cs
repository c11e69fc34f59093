namespace Game.Match;

/// <summary>Who hears how the match stands. Who joins a list leaves it when disabled.</summary>
public sealed partial class GameManager
{
    private static readonly Signal<GameManagerStates> mGameManagerStateChangeCallBack = new();
    private static readonly Signal mGameLoadedSuccessfullyCallBack = new();

    public static void RegisterGameLoadSuccessCallBack(Action aCallBack) => mGameLoadedSuccessfullyCallBack.Add(aCallBack);

    public static void UnRegisterGameLoadSuccessCallBack(Action aCallBack) => mGameLoadedSuccessfullyCallBack.Remove(aCallBack);

    public static void RegisterGameManagerStateChangeCallBack(Action<GameManagerStates> aCallBack) => mGameManagerStateChangeCallBack.Add(aCallBack);

    public static void UnRegisterGameManagerStateChangeCallBack(Action<GameManagerStates> aCallBack) => mGameManagerStateChangeCallBack.Remove(aCallBack);

    /// <summary>The mode has set the match up: HUDs and screens may show it.</summary>
    public void BroadCastGameLoadSuccssEvent() => mGameLoadedSuccessfullyCallBack.Raise();

    private void StateChangeReceiver(int aStateId) =>
        mGameManagerStateChangeCallBack.Raise((GameManagerStates)aStateId);
}
