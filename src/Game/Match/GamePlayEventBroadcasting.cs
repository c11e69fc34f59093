using Framework;

namespace Game.Match;

/// <summary>Turns what happens in a match into events for everything that reacts without taking part.</summary>
public sealed partial class GamePlayEventBroadcasting : Component
{
    private static GamePlayEventDelegate? mGamePlayEventCallback;

    public delegate void GamePlayEventDelegate(Event aEventType);

    public static void RegisterGamePlayEventCallback(GamePlayEventDelegate aCallbackReceiver) => mGamePlayEventCallback += aCallbackReceiver;

    public static void UnRegisterGamePlayEventCallback(GamePlayEventDelegate aCallbackReceiver) => mGamePlayEventCallback -= aCallbackReceiver;

    public void BroadCastEvent(Event aEvent) =>
        mGamePlayEventCallback.Raise(aEvent, static (listener, happened) => listener(happened));
}
