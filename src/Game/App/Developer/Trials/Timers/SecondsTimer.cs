/*
 * Measures elapsed seconds as the server's time from TimeSynchronizer less a start. StartTimer and
 * Resume ask for that start, TimeStampRequestCallBack sets it once the time is known, and Tick
 * then counts until the duration is reached and raises TimerDoneCallback. A pause or disabling
 * stores a timer marked with _Presist under three names that begin with _Key, so timers need
 * different keys. Nothing here resumes a stored timer by itself: a caller does so through Resume
 * or ResumeEnergyTimer.
 */
using System.Globalization;
using Game.Services;

namespace Game.App.Developer.Trials;

/// <summary>Counts seconds of the server's time from a start that can be stored, so that it goes on while the game is closed.</summary>
internal sealed class SecondsTimer : Component
{
    public readonly Signal TimerDoneCallback = new();

    /// <summary>It has stopped because the time couldn't be fetched.</summary>
    public readonly Signal TimerErrorCallback = new();

    public int _DurationInSec = 120;
    public string _Key = "GlobalTimer";
    public bool _Presist;

    /// <summary>
    /// In seconds since 1970; 0 stands for no start, and Save then stores nothing.
    /// </summary>
    private int mStartTimeStamp;
    private bool mRunning;

    /// <summary>It begins with the next time that the server tells.</summary>
    private bool mGetStartTimeStamp;
    private int mCurrentTime;

    private static TimeSynchronizer Clock => TimeSynchronizer.Instance;

    public bool IsRunning() => mRunning;

    public bool WasSaved() => PlayerPrefsPlus.HasKey(_Key + "STS");

    /// <summary>
    /// The flag as last stored, which may differ from IsRunning.
    /// </summary>
    public bool GetKeyRunning() => PlayerPrefsPlus.GetBool(_Key + "RUNNING");

    public string GetFormattedTime() => TimerUtility.GetFormattedTime(mCurrentTime);

    public string GetFormattedTimeDown() => TimerUtility.GetFormattedTime(_DurationInSec - mCurrentTime);

    public void StartTimer(int aDurationInSec)
    {
        (_DurationInSec, mCurrentTime, mRunning) = (aDurationInSec, 0, true);
        // Resume prefers a stored start to the present time, so call ResetTimer first where the
        // count must begin at 0.
        Resume();
    }

    /// <summary>From the stored start, or else from now.</summary>
    public void Resume()
    {
        mGetStartTimeStamp = true;
        // With the time at hand the start is set at once; otherwise the reply to the request calls
        // the same method later.
        if (Clock.TimeStampReceivedFlag)
            TimeStampRequestCallBack(ERestStatus.Success);
        else
            Clock.RecordTimeStamp();
    }

    public void ResumeEnergyTimer()
    {
        if (_Presist && WasSaved())
            Resume();
    }

    public void StopTimer() => mRunning = false;

    public void ResetTimer()
    {
        (mRunning, mGetStartTimeStamp, mCurrentTime) = (false, false, 0);
        ClearSave();
    }

    public void Save()
    {
        if (mStartTimeStamp == 0)
            return;
        PlayerPrefsPlus.SetString(_Key + "STS", ContentCipher.Encode(mStartTimeStamp.ToString(CultureInfo.InvariantCulture)));
        PlayerPrefsPlus.SetInt(_Key + "DUR", _DurationInSec);
        PlayerPrefsPlus.SetBool(_Key + "RUNNING", mRunning);
    }

    public void ClearSave()
    {
        mStartTimeStamp = 0;
        foreach (var ending in (string[])["STS", "DUR", "RUNNING"])
            PlayerPrefsPlus.DeleteKey(_Key + ending);
    }

    protected override void Created()
    {
        InterruptHandler.OnApplicationPauseEvent.Add(OnPause);
        Clock.mTimeStampRequestCallBack.Add(TimeStampRequestCallBack);
        Clock.OnFetchError.Add(Instance_OnFetchError);
    }

    protected override void Disabled() => OnPause(pause: true);

    protected override void Tick()
    {
        // While the start is awaited it may still be 0, and the difference would be all the
        // seconds since 1970, which would end the timer at once.
        if (!mRunning || mGetStartTimeStamp || InterruptHandler.Instance.IsPaused)
            return;
        // Started at 1000 and read at 1090, it has counted 90, which leaves 30 of 120.
        mCurrentTime = Clock.RealTimeStamp - mStartTimeStamp;
        if (mCurrentTime < _DurationInSec)
            return;
        // Stopping and clearing come before the signal, so a listener can start the timer again
        // without its new state being wiped.
        mRunning = false;
        ClearSave();
        TimerDoneCallback.Raise();
    }

    /// <summary>
    /// Null if nothing is stored or it can't be read; the caller then starts from the present time.
    /// </summary>
    private int? StoredStart()
    {
        try
        {
            return WasSaved() ? int.Parse(ContentCipher.Decode(PlayerPrefsPlus.GetString(_Key + "STS")), CultureInfo.InvariantCulture) : null;
        }
        catch (Exception damage) when (damage is FormatException or OverflowException or DamagedContentException)
        {
            Log.Warning($"The start of {_Key} can't be read.");
            return null;
        }
    }

    private void TimeStampRequestCallBack(ERestStatus aStatus)
    {
        // Hears replies that others asked for too. The flag lets through just the one it waits
        // for, so later replies don't move the start.
        if (mGetStartTimeStamp && aStatus == ERestStatus.Success)
            (mStartTimeStamp, mGetStartTimeStamp, mRunning) = (StoredStart() ?? Clock.RealTimeStamp, false, true);
    }

    private void Instance_OnFetchError(RestStatus restError)
    {
        // The stored start is kept after an error, so a later Resume can go on from it.
        if (!mRunning)
            return;
        mRunning = false;
        TimerErrorCallback.Raise();
    }

    private void OnPause(bool pause)
    {
        // The stored flag counts too: a timer stopped since the last save is stored once more, now
        // as not running.
        if (pause && _Presist && (mRunning || GetKeyRunning()))
            Save();
    }
}
