namespace Game.App.Timers;

/// <summary>
/// The server's clock as the game knows it. It counts on by real time between two answers of the server, and moves
/// every timed property on once a second.
/// </summary>
public sealed class GlobalTimer : Singleton<GlobalTimer>
{
    private readonly List<TimedProperty> registered = [];

    // The server's last answer, and when it came.
    private long mNetworkTimestamp;
    private double receivedAt;

    /// <summary>The server's time in seconds since 1970; 0 until it is known.</summary>
    public long mRunningTime { get; private set; }

    /// <summary>The server's time is known.</summary>
    public bool Ready { get; private set; }

    public long GetRunningTime() => mRunningTime;

    /// <summary>The server's date and time, in UTC; the zero date until it is known.</summary>
    public DateTime GetCurrentDateTime() => Ready ? DateTime.UnixEpoch.AddSeconds(mRunningTime) : default;

    public void RegisterProperty(TimedProperty aProperty)
    {
        if (registered.Exists(known => known._id == aProperty._id))
            return;
        registered.Add(aProperty);
    }

    public void UnRegisterProperty(TimedProperty aProperty) => registered.RemoveAll(known => known._id == aProperty._id);

    public void UnRegisterAllProperties() => registered.Clear();

    public void OnGetTimeSuccess(long timestamp)
    {
        Log.Info($"TIMER OnGetTimeSuccess {timestamp}");
        mNetworkTimestamp = timestamp;
        receivedAt = Clocks.Real;
        mRunningTime = timestamp;
        Ready = true;
    }

    public void OnGetTimeFailed()
    {
        Log.Info("TIMER OnGetTimeFailed");
        UpdateProperties(error: true);
    }

    /// <summary>Moves every registered property to the present.</summary>
    public void UpdateProperties(bool error)
    {
        for (var index = registered.Count - 1; index >= 0; index--)
            if (index < registered.Count)
                registered[index].Update(mRunningTime, error);
    }

    protected override void Started() => OnGetTimeSuccess(DateTimeOffset.UtcNow.ToUnixTimeSeconds());

    protected override void Tick()
    {
        var now = mNetworkTimestamp + (long)(Clocks.Real - receivedAt);
        if (!Ready || now == mRunningTime)
            return;
        mRunningTime = now;
        UpdateProperties(error: false);
    }
}
