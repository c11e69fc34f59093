/*
 * Keeps the match's lists of listeners, with a method to join, to leave and to raise for each. The
 * lists are static while the raising methods belong to an instance, so a listener can join before
 * a match exists and hears whichever match raises the signal. Raising only tells the listeners; it
 * sets no field of the match.
 */
namespace Game.Match;

/// <summary>Whom a match tells. Who joins a list leaves it when disabled.</summary>
public abstract partial class GamePlayBase
{
    /// <summary>
    /// Static, so listeners carry over from one match to the next unless they are removed.
    /// </summary>
    private static readonly Signal mReviveTriggeredCallBack = new();
    private static readonly Signal mRestartTriggeredCallBack = new();
    private static readonly Signal mActiveRevivePopupCallBack = new();
    private static readonly Signal<int> mFirstBallOfOverTriggerCallBack = new();
    private static readonly Signal<ScoreCard> mBatsManOutDeleget = new();
    /// <summary>
    /// StateChangeReceiver raises this after it has stored the new state, so mCurrGamePlayState is
    /// up to date when listeners run.
    /// </summary>
    private static readonly Signal<GamePlayState> mStateChangeCallBack = new();

    public static void RegisterReviveTriggeredCallBack(Action aCallBack) => mReviveTriggeredCallBack.Add(aCallBack);

    public static void UnRegisterReviveTriggeredCallBack(Action aCallBack) => mReviveTriggeredCallBack.Remove(aCallBack);

    public static void RegisterRestartTriggeredCallBack(Action aCallBack) => mRestartTriggeredCallBack.Add(aCallBack);

    public static void UnRegisterRestartTriggeredCallBack(Action aCallBack) => mRestartTriggeredCallBack.Remove(aCallBack);

    public static void RegisterRevivePopupTriggerCallback(Action aCallBack) => mActiveRevivePopupCallBack.Add(aCallBack);

    public static void UnRegisterRevivePopupTriggerCallback(Action aCallBack) => mActiveRevivePopupCallBack.Remove(aCallBack);

    public static void RegisterFirstBallOfOverTriggerCallBack(Action<int> aCallBack) => mFirstBallOfOverTriggerCallBack.Add(aCallBack);

    public static void UnRegisterFirstBallOfOverTriggerCallBack(Action<int> aCallBack) => mFirstBallOfOverTriggerCallBack.Remove(aCallBack);

    public static void RegisterBatsManOutTriggeredCallBack(Action<ScoreCard> aCallBack) => mBatsManOutDeleget.Add(aCallBack);

    /// <summary>
    /// The counterpart of RegisterBatsManOutTriggeredCallBack, despite the different spelling.
    /// </summary>
    public static void UnRegisterBtsManOutTriggeredCallBack(Action<ScoreCard> aCallBack) => mBatsManOutDeleget.Remove(aCallBack);

    public static void RegisterStateChangeCallBack(Action<GamePlayState> aCallBack) => mStateChangeCallBack.Add(aCallBack);

    public static void UnRegisterStateChangeCallBack(Action<GamePlayState> aCallBack) => mStateChangeCallBack.Remove(aCallBack);

    public void InvokeReviveTrigger() => mReviveTriggeredCallBack.Raise();

    public void InvokeRestartTriggerCallBack() => mRestartTriggeredCallBack.Raise();

    /// <summary>A lost match may be revived: ask the player.</summary>
    public void BroadcastReviveTriggeredEvent() => mActiveRevivePopupCallBack.Raise();

    /// <summary>
    /// The number is handed on as given; the caller decides how overs are counted.
    /// </summary>
    public void InvokeFirstBallOfOverTriggerCallBack(int aCurrentOver) =>
        mFirstBallOfOverTriggerCallBack.Raise(aCurrentOver);

    public void InvokeBatsManOutTriggerCallBack(ScoreCard aScoreCard) =>
        mBatsManOutDeleget.Raise(aScoreCard);

    /// <summary>
    /// GameStateChangeReceiver sets mCurrGamePlayState without coming through here, so listeners
    /// can't count on hearing of the state in which a match starts.
    /// </summary>
    public void InvokeStateChangeTrigger(GamePlayState aState) =>
        mStateChangeCallBack.Raise(aState);
}
