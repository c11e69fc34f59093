/*
 * Connects a match to the code that reacts to it, through static multicast delegates. Each kind of
 * news has its own delegate type, a private field, a pair of methods to join and leave, and an
 * instance method that raises it. Raising goes through the Raise extension, which gets a value and
 * a static lambda that calls a listener with it. The static fields hold on to the listeners, and
 * to the objects these belong to, until they are unregistered.
 */
using Framework;

namespace Game.Match;

/// <summary>Whom a match tells. The lists outlive it: who joins one leaves it when disabled.</summary>
public abstract partial class GamePlayBase
{
    /// <summary>
    /// Null while nobody listens: += creates the delegate, and taking out the last listener with -=
    /// makes it null again.
    /// </summary>
    private static ReviveTriggeredDelegate? mReviveTriggeredCallBack;
    private static RestartTriggeredDelegate? mRestartTriggeredCallBack;
    private static ShowRevivePopupDelegate? mActiveRevivePopupCallBack;
    private static FirstBallOfOverDelegate? mFirstBallOfOverTriggerCallBack;
    private static BatsManOutDeleget? mBatsManOutDeleget;
    private static OnStateChangeCallBack? mStateChangeCallBack;

    public delegate void ReviveTriggeredDelegate();

    public delegate void RestartTriggeredDelegate();

    public delegate void ShowRevivePopupDelegate();

    public delegate void FirstBallOfOverDelegate(int overCount);

    public delegate void BatsManOutDeleget(ScoreCard aScoreCard);

    public delegate void OnStateChangeCallBack(GamePlayState aState);

    /// <summary>
    /// Adding the same method twice lists it twice, and it then takes two removals to be rid of it.
    /// </summary>
    public static void RegisterReviveTriggeredCallBack(ReviveTriggeredDelegate aCallBack) => mReviveTriggeredCallBack += aCallBack;

    /// <summary>
    /// A removal matches on target and method, so pass the method that was registered. A lambda
    /// written anew isn't found, and then nothing is removed and no error is raised.
    /// </summary>
    public static void UnRegisterReviveTriggeredCallBack(ReviveTriggeredDelegate aCallBack) => mReviveTriggeredCallBack -= aCallBack;

    public static void RegisterRestartTriggeredCallBack(RestartTriggeredDelegate aCallBack) => mRestartTriggeredCallBack += aCallBack;

    public static void UnRegisterRestartTriggeredCallBack(RestartTriggeredDelegate aCallBack) => mRestartTriggeredCallBack -= aCallBack;

    public static void RegisterRevivePopupTriggerCallback(ShowRevivePopupDelegate aCallBack) => mActiveRevivePopupCallBack += aCallBack;

    public static void UnRegisterRevivePopupTriggerCallback(ShowRevivePopupDelegate aCallBack) => mActiveRevivePopupCallBack -= aCallBack;

    public static void RegisterFirstBallOfOverTriggerCallBack(FirstBallOfOverDelegate aCallBack) => mFirstBallOfOverTriggerCallBack += aCallBack;

    public static void UnRegisterFirstBallOfOverTriggerCallBack(FirstBallOfOverDelegate aCallBack) => mFirstBallOfOverTriggerCallBack -= aCallBack;

    public static void RegisterBatsManOutTriggeredCallBack(BatsManOutDeleget aCallBack) => mBatsManOutDeleget += aCallBack;

    public static void UnRegisterBtsManOutTriggeredCallBack(BatsManOutDeleget aCallBack) => mBatsManOutDeleget -= aCallBack;

    public static void RegisterStateChangeCallBack(OnStateChangeCallBack aCallBack) => mStateChangeCallBack += aCallBack;

    public static void UnRegisterStateChangeCallBack(OnStateChangeCallBack aCallBack) => mStateChangeCallBack -= aCallBack;

    /// <summary>
    /// This news carries no value, so the match itself fills the argument and the lambda ignores
    /// it.
    /// </summary>
    public void InvokeReviveTrigger() => mReviveTriggeredCallBack.Raise(this, static (listener, _) => listener());

    public void InvokeRestartTriggerCallBack() => mRestartTriggeredCallBack.Raise(this, static (listener, _) => listener());

    /// <summary>A lost match may be revived: ask the player.</summary>
    public void BroadcastReviveTriggeredEvent() => mActiveRevivePopupCallBack.Raise(this, static (listener, _) => listener());

    /// <summary>
    /// The over travels as an argument because a static lambda can't capture aCurrentOver.
    /// </summary>
    public void InvokeFirstBallOfOverTriggerCallBack(int aCurrentOver) =>
        mFirstBallOfOverTriggerCallBack.Raise(aCurrentOver, static (listener, over) => listener(over));

    public void InvokeBatsManOutTriggerCallBack(ScoreCard aScoreCard) =>
        mBatsManOutDeleget.Raise(aScoreCard, static (listener, card) => listener(card));

    /// <summary>
    /// The state comes from the caller; nothing here compares it with the one the controller is in.
    /// </summary>
    public void InvokeStateChangeTrigger(GamePlayState aState) =>
        mStateChangeCallBack.Raise(aState, static (listener, state) => listener(state));
}
