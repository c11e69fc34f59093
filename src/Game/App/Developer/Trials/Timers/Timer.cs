/*
 * Starting a run notes the server's time and launches a task that counts seconds up to a length,
 * raising one signal for intervals, rounds and the end alike. The record holds what must survive a
 * restart; the fields beside it hold only the present count. A pause or disabling writes the
 * record of a running timer, and creation reads it back. Counting then resumes when the clock
 * reports a successful time request, with the length cut to what is left.
 */
using Game.Services;

namespace Game.App.Developer.Trials;

internal enum ETimerType
{
    COUNT_DOWN,
    COUNT_UP,
}

/// <summary>One run of a <see cref="Timer"/>, as it is stored.</summary>
[StoredRecord]
internal sealed class TimerData
{
    public int duration;
    public int startTimeStamp;
    public bool running;
    public int elapsedTime;

    /// <summary>Above 0, the timer also reports every so many seconds.</summary>
    public int interval;
    public bool loopable;
}

/// <summary>Counts whole seconds, the first of them at once. It is stored under the name of its object, and goes on when the server's time is next known.</summary>
internal sealed class Timer : Component
{
    public readonly Signal TimerDoneCallback = new();

    public ETimerType timerType { get; set; }

    /// <summary>Time away from the game doesn't count.</summary>
    public bool pauseOnExit { get; set; }

    public bool saveTimer { get; set; } = true;

    private TimerData data = new();
    private RunningTask? ticking;
    private int length;
    private int counted;

    public bool IsRunning => data.running;

    public int timeInSec => timerType == ETimerType.COUNT_UP ? counted : length - counted;

    private static TimeSynchronizer Clock => TimeSynchronizer.Instance;

    private string Key => Object.Name + "_timer";

    public Timer DurationInSec(int _sec, bool loopable = false)
    {
        (data.duration, data.loopable) = (_sec, loopable);
        return this;
    }

    public Timer AddInterval(int _interval)
    {
        data.interval = Math.Max(0, _interval);
        return this;
    }

    /// <summary>False until the server's time is known.</summary>
    public bool StartTimer()
    {
        if (!Clock.TimeStampReceivedFlag)
            return false;
        // A timer already marked as running keeps its start and length; GoOn relies on that to
        // resume with a shortened length.
        if (!data.running)
            (data.startTimeStamp, length) = (Clock.RealTimeStamp, data.duration);
        (data.running, counted) = (true, 0);
        ticking?.Stop();
        ticking = StartTask(Count());
        return true;
    }

    public void StopTimer()
    {
        ticking?.Stop();
        (data.elapsedTime, data.running, length, counted) = (0, false, 0, 0);
        PlayerPrefsPlus.DeleteKey(Key);
    }

    public string ShowTick() => TimerUtility.GetFormattedTime(timeInSec);

    protected override void Created()
    {
        data = PlayerPrefsPlus.GetObject(Key, data);
        InterruptHandler.OnApplicationPauseEvent.Add(SaveOnPause);
        Clock.mTimeStampRequestCallBack.Add(GoOn);
    }

    protected override void Disabled() => SaveOnPause(isPaused: true);

    private void SaveOnPause(bool isPaused)
    {
        // StopTimer deletes the stored entry, so saving a stopped timer here would bring it back.
        if (isPaused && data.running && saveTimer)
            PlayerPrefsPlus.SetObject(Key, data);
    }

    private void GoOn(ERestStatus status)
    {
        if (status != ERestStatus.Success || !data.running)
            return;
        var timeSinceActive = Math.Abs(Clock.TimeStamp - data.startTimeStamp);
        // With a duration of 30, 12 seconds since the start and 5 counted, 18 are left, or 25 with
        // pauseOnExit. At 0 the task skips its loop and reports the end at once.
        length = timeSinceActive < data.duration ? data.duration - (pauseOnExit ? data.elapsedTime : timeSinceActive) : 0;
        StartTimer();
    }

    private IEnumerator<Wait> Count()
    {
        while (counted < length)
        {
            (counted, data.elapsedTime) = (counted + 1, data.elapsedTime + 1);
            // Tested on elapsedTime, which a resume doesn't reset as it does counted: an interval
            // of 10 stays due at 10, 20 and 30.
            if (data.interval > 0 && data.elapsedTime % data.interval == 0)
                TimerDoneCallback.Raise();
            if (counted >= length && !data.loopable)
                break;
            var isRoundOver = counted >= length;
            if (isRoundOver)
            {
                (counted, length, data.elapsedTime) = (0, data.duration, 0);
                TimerDoneCallback.Raise();
            }

            // A round of one second would never wait.
            if (!isRoundOver || length == 1)
                yield return Wait.Seconds(1, Clocks.Screen);
        }
        // Cleared first, or StopTimer would stop the very task that calls it. The signal comes
        // after StopTimer, so that a listener can start the timer again without that run being
        // wiped.
        ticking = null;
        StopTimer();
        TimerDoneCallback.Raise();
    }
}
