using Game.Backend;

namespace Game.App.Timers;

/// <summary>
/// The server's clock as the game knows it. It counts on by real time between two answers of the server, and moves
/// every timed property on once a second.
/// </summary>
public sealed class GlobalTimer : Singleton<GlobalTimer>
{
    private const float SecondsBetweenQuestions = 1.1f;
    private const double SecondsOfJump = 2;

    private readonly PerPlayer<List<TimedProperty>> ofPlayer = new(static () => []);

    // The server's last answer, and when it came.
    private long mNetworkTimestamp;
    private double receivedAt;
    private double wallAhead = WallAhead;
    private RunningTask? asking;

    /// <summary>The server's time in seconds since 1970; 0 until it is known.</summary>
    public long mRunningTime { get; private set; }

    /// <summary>The server's time is known.</summary>
    public bool Ready { get; private set; }

    private List<TimedProperty> Registered => ofPlayer.Value;

    // Jumps when the machine has slept, as its real-time counter may sleep too, and when somebody sets the clock.
    private static double WallAhead => (World.Current.RealTime.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalSeconds - Clocks.Real;

    public long GetRunningTime() => mRunningTime;

    /// <summary>The server's date and time, in UTC; the zero date until it is known.</summary>
    public DateTime GetCurrentDateTime() => Ready ? DateTime.UnixEpoch.AddSeconds(mRunningTime) : default;

    public void RegisterProperty(TimedProperty aProperty)
    {
        if (Registered.Exists(known => known._id == aProperty._id))
            return;
        Registered.Add(aProperty);
    }

    public void UnRegisterProperty(TimedProperty aProperty) => Registered.RemoveAll(known => known._id == aProperty._id);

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

    /// <summary>Moves every registered property to the present. A running match is left in peace: they catch up after it.</summary>
    public void UpdateProperties(bool error)
    {
        if (StaticGameData.Instance.GetGamePlayRunningStatus())
            return;
        for (var index = Registered.Count - 1; index >= 0; index--)
            if (index < Registered.Count)
                Registered[index].Update(mRunningTime, error);
    }

    protected override void Created()
    {
        base.Created();
        InterruptHandler.OnApplicationPauseEvent.Add(AskAfterPause);
        Backend.Events.Timer.OnCurrentTimeRequestSuccess.Add(Received);
    }

    protected override void Started()
    {
        if (!Ready)
            GetTime();
    }

    protected override void Tick()
    {
        if (Math.Abs(WallAhead - wallAhead) > SecondsOfJump)
            AskAnew();
        var now = mNetworkTimestamp + (long)(Clocks.Real - receivedAt);
        if (!Ready || now == mRunningTime)
            return;
        mRunningTime = now;
        UpdateProperties(error: false);
    }

    private void AskAfterPause(bool isPaused)
    {
        if (!isPaused)
            AskAnew();
    }

    private void AskAnew()
    {
        wallAhead = WallAhead;
        asking?.Stop();
        asking = StartTask(AskUntilAnswered());
    }

    private IEnumerator<Wait> AskUntilAnswered()
    {
        var last = receivedAt;
        do
        {
            GetTime();
            yield return Wait.Seconds(SecondsBetweenQuestions, Clocks.Screen);
        }
        while (receivedAt == last);
    }

    // Until somebody has signed in, this machine tells the time. Without an answer the clock counts on from the last.
    private void GetTime()
    {
        if (GWManager.User == null)
            OnGetTimeSuccess(World.Current.RealTime.GetUtcNow().ToUnixTimeSeconds());
        else
            Backend.Timer.GetCurrentTime("GLOBAL");
    }

    private void Received(long timestamp, DateTime time, string? tag) => OnGetTimeSuccess(timestamp);
}
