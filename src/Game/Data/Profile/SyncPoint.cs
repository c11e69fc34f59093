using Game.App.Screens;
using Game.Backend;
using Game.Services;

namespace Game.Data;

/// <summary>
/// Where a flow waits until the server has booked all that was sent. It watches the queue of writes itself, so nothing
/// has to be announced to it. A wait that ends badly loses nothing: the queue goes on trying.
/// </summary>
public sealed class SyncPoint : PlayerSingleton<SyncPoint>
{
    public const string TAG_WALLET = "TAG_SYNC_POINT_WALLET_UPDATE_SYNC";
    public const string TAG_PROFILE_SCORE = "TAG_SYNC_POINT_PROFILE_SCORE_SYNC";
    public const string TAG_USER_ATTRIB = "TAG_SYNC_POINT_USER_ATTRIB_SYNC";
    public const string TAG_USER_INVENTORY = "TAG_SYNC_POINT_USER_INVENTORY_SYNC";
    public const string TAG_PURCHASE = "TAG_ON_PRODUCT_PURCHASE_WALLET_CREDIT_DEBIT_SYNC";

    private const float LeastSeconds = 1.5f;
    private const float mSyncTimeOutTime = 40;

    private Signal<bool> waiting = new();
    private UiDialog? mSyncPopup;
    private RunningTask? watch;
    private bool mFlagForceRetry;
    private int refusalsBefore;

    public static SyncPoint pInstance => Instance;

    private static WriteQueue? Writes => ProfileManager.Instance.mUserProfile?.pUser.Writes;

    public bool IsBusy() => Writes is { IsBusy: true };

    /// <summary>Covers the screen until all is booked. Every caller is answered, once, in a later tick: false when it isn't booked.</summary>
    /// <param name="aForceRetry">After a failure the player has to try once more before he may go on.</param>
    public void ShowSyncPopup(Action<bool>? aCallBack = null, bool aForceRetry = false)
    {
        if (aCallBack != null)
            RegisterForSyncCompleteEvent(aCallBack);
        if (watch == null)
            refusalsBefore = Writes?.Refusals ?? 0;
        mFlagForceRetry = aForceRetry;
        RetrySync();
    }

    /// <summary>Hears the end of the wait that is going on, or of the next.</summary>
    public void RegisterForSyncCompleteEvent(Action<bool> aCallBack) => waiting.Add(aCallBack);

    public void HidePopup()
    {
        mSyncPopup?.HideImmediately();
        mSyncPopup = null;
    }

    private void RetrySync()
    {
        watch?.Stop();
        Writes?.TryAgain();
        var isOffline = Writes == null || (mSyncPopup == null && !InternetReachabilityVerifier.IsVerified);
        watch = StartTask(isOffline ? AnswerAtOnce() : Watch());
    }

    private IEnumerator<Wait> AnswerAtOnce()
    {
        yield return Wait.NextTick;
        End(isBooked: !IsBusy());
    }

    private IEnumerator<Wait> Watch()
    {
        HidePopup();
        mSyncPopup = Dialogs.ShowBusy("KEY_LOADING_SYNCING_POPUP_TITLE");
        yield return Wait.Seconds(LeastSeconds, Clocks.Screen);
        var latest = Clocks.Screen.Now + mSyncTimeOutTime;
        yield return Wait.For(() => Writes is not { IsBusy: true, IsStuck: false } || Clocks.Screen.Now > latest);
        if (Writes is { IsStuck: true } && mSyncPopup != null)
        {
            HidePopup();
            mSyncPopup = AskToRetry();
            yield return Wait.For(() => !IsBusy() || mSyncPopup is not { IsAlive: true });
        }
        End(isBooked: Writes is { IsBusy: false } writes && writes.Refusals == refusalsBefore);
    }

    private UiDialog? AskToRetry()
    {
        var isStored = Preferences.Flush() && !InternetReachabilityVerifier.IsDiskRefusing;
        return Dialogs.AskToRetry(
            TryOnceMore,
            mFlagForceRetry ? null : GiveUp,
            isStored ? "KEY_ERROR_SYNCING_POPUP_TITLE" : "KEY_DISK_REFUSES_TITLE",
            isStored ? "KEY_ERROR_SYNCING_POPUP_INFO" : "KEY_DISK_REFUSES_INFO",
            "KEY_EXIT",
            backKey: BackKey.IsRefused);
    }

    private void TryOnceMore()
    {
        mFlagForceRetry = false;
        AnalyticsCheck.Instance.CheckForOfflineEntry();
        RetrySync();
    }

    private void GiveUp()
    {
        watch?.Stop();
        End(isBooked: false);
    }

    private void End(bool isBooked)
    {
        watch = null;
        HidePopup();

        // A caller may begin the next wait at once.
        var told = waiting;
        waiting = new();
        told.Raise(isBooked);
    }
}
