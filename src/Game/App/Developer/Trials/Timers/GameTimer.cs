/*
 * Runs named timers by GWTime's clock and tells listeners its own status. Initialize waits for the
 * clock, then opens the timers and loads the stored ones if it holds none; from then on
 * RegisterTimer accepts new ones and Tick moves them on. A pause or disabling goes through Save,
 * which stores and closes, and the end of a pause or a regained connection goes through Resume,
 * which starts Initialize again. Callers should therefore wait for ACTIVE before they register a
 * timer.
 */
using Game.Backend;
using Game.Services;

namespace Game.App.Developer.Trials;

/// <summary>Named timers of several equal steps, by the server's clock. It takes none until that clock is known, and stores them at a pause.</summary>
internal sealed partial class GameTimer : PlayerSingleton<GameTimer>
{
    private const string StoreKey = "Timerdata";

    /// <summary>
    /// Static, so listeners aren't tied to one instance.
    /// </summary>
    private static readonly Signal<Status> OnGameTimerStatusChange = new();

    private readonly List<Timer> timers = [];
    private bool wasReachable;

    public enum Status
    {
        INITIALIZING,
        ACTIVE,
        FAILD_TO_RECEIVE_TIMESTAMP,
    }

    public static GameTimer pInstance => Instance;

    public bool pIsInitialized { get; private set; }

    public bool pIsInitialising { get; private set; }

    public static DateTime GetCurrTime() => GWTime.Instance.Now();

    public void RegisterGameTimerStatusChangeCallback(Action<Status> aCallback)
    {
        OnGameTimerStatusChange.Remove(aCallback);
        OnGameTimerStatusChange.Add(aCallback);
        // A listener that comes late would otherwise miss the status that has already been raised.
        if (pIsInitialized)
            aCallback(Status.ACTIVE);
    }

    public void UnRegisterGameTimerStatusChangeCallback(Action<Status> aCallback) => OnGameTimerStatusChange.Remove(aCallback);

    public bool RegisterTimer(string aUniqueId, double aSeconds, int aLevel, bool aPersist, int aOffSetInSeconds)
    {
        // False means that the clock isn't known yet or that the name is taken; the existing timer
        // stays as it is.
        if (!pIsInitialized || IsTimerExist(aUniqueId))
            return false;
        // The offset moves the start into the past: with 3 steps of 10 seconds and an offset of
        // 10, 20 seconds are left, and the next tick tells step 1.
        timers.Add(new(aUniqueId, aSeconds, aLevel, aPersist, GetCurrTime().AddSeconds(-aOffSetInSeconds)));
        return true;
    }

    public bool IsTimerExist(string aUniqueID) => timers.Exists(timer => timer._UniqueId == aUniqueID);

    public void UnRegisterTimer(string aUniqueID) => timers.RemoveAll(timer => timer._UniqueId == aUniqueID);

    /// <summary>On a finished timer the callback comes at once.</summary>
    public void RegisterCallback(string aUniqueId, Action<int> aCallBack) => Get(aUniqueId).RegisterCallBack(aCallBack);

    /// <summary>
    /// An unknown name is passed over here, so a listener can still leave after its timer has gone.
    /// </summary>
    public void UnRegisterCallback(string aUniqueId, Action<int> aCallBack) => timers.Find(timer => timer._UniqueId == aUniqueId)?.UnRegisterCallBack(aCallBack);

    public TimeSpan GetRemainingTime(string aUniqueId) => Get(aUniqueId).RemainingAt(GetCurrTime());

    public double GetRemainingSeconds(string aUniqueId) => GetRemainingTime(aUniqueId).TotalSeconds;

    public bool mIsTimerFinished(string aUniqueId) => Get(aUniqueId).IsTimerFinished();

    public void Save()
    {
        // Before the clock is known the stored timers may not be loaded, and saving would
        // overwrite them with an empty list. Closing afterwards makes a second call, as from
        // Disabled after a pause, do nothing.
        if (pIsInitialized)
            PlayerPrefsPlus.SetObject(StoreKey, timers.FindAll(static timer => timer._IsPersist));
        pIsInitialized = false;
    }

    public void Resume()
    {
        pIsInitialized = false;
        StartTask(Initialize());
    }

    protected override void Created()
    {
        base.Created();
        InterruptHandler.OnApplicationPauseEvent.Add(OnPause);
    }

    protected override void Disabled() => Save();

    protected override void Tick()
    {
        // True just on the tick in which the connection is found, not while it lasts.
        var isBack = InternetReachabilityVerifier.IsVerified && !wasReachable;
        wasReachable = InternetReachabilityVerifier.IsVerified;
        // Keeps a second wait from starting beside one that is still running.
        if (isBack && !pIsInitialized && !pIsInitialising)
        {
            GWTime.Instance.StartSession();
            Resume();
        }

        // A listener may take its timer away.
        for (var index = timers.Count - 1; index >= 0 && pIsInitialized; index--)
            timers.ElementAtOrDefault(index)?.UpdateTimer(GetCurrTime());
    }

    /// <summary>
    /// Throws for an unknown name, so callers that can't be sure ask IsTimerExist first.
    /// </summary>
    private Timer Get(string id) => timers.Find(timer => timer._UniqueId == id) ?? throw new KeyNotFoundException($"There is no timer {id}.");

    private void OnPause(bool isPaused)
    {
        if (isPaused)
            Save();
        else
            Resume();
    }

    private IEnumerator<Wait> Initialize()
    {
        pIsInitialising = true;
        OnGameTimerStatusChange.Raise(Status.INITIALIZING);
        // Any status but the requested one ends the wait; success opens the timers, and the others
        // count as failure.
        yield return Wait.For(static () => GWTime.Instance.pStatus != GWTime.Status.TIMESTAMP_REQUESTED);
        (pIsInitialising, pIsInitialized) = (false, GWTime.Instance.pStatus == GWTime.Status.RECEIVED_WITH_SUCCESS);
        // After a pause the timers are still in memory with their listeners, and loading would add
        // them twice.
        if (pIsInitialized && timers.Count == 0)
            timers.AddRange(PlayerPrefsPlus.GetObject<List<Timer>>(StoreKey) ?? []);
        // Raised after loading, so that a listener to ACTIVE finds the stored timers.
        OnGameTimerStatusChange.Raise(pIsInitialized ? Status.ACTIVE : Status.FAILD_TO_RECEIVE_TIMESTAMP);
    }
}
