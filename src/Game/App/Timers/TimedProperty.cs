using System.Globalization;

namespace Game.App.Timers;

/// <summary>
/// A value that fills up by one each time its duration has passed on the server's clock, up to a maximum: energy,
/// stamina. With a maximum of 1 it is a countdown that reports 1 at its end.
/// </summary>
public sealed partial class TimedProperty
{
    private const string TimeEnd = "TIME";
    private const string ValueEnd = "VAL";

    public string _id = "";
    public int _MaxValue;
    public bool _StopTimerOnMax = true;

    /// <summary>Seconds by which the end is shown early.</summary>
    public long bufferTime;

    private string _tag = "TAG";
    private long _DurationInSseconds;
    private bool mPersistant = true;
    private bool mUpdate;

    // Server time at which the current step began; 0 while the server's time isn't known yet.
    private long mStartTime;
    private long mTimeElapsed;

    /// <summary>Raised whenever the value is set, also to the same value.</summary>
    public readonly Signal<int, string> ValueChanged = new();

    /// <summary>The clock has been put back to before the current step, which begins anew: what else was read from the clock is wrong too.</summary>
    public readonly Signal PutBack = new();

    public int Currentvalue { get; private set; }

    /// <summary>The server's time could not be had; the value stands until it comes again.</summary>
    public bool HasError { get; private set; }

    private string TimeKey => _id + TimeEnd;

    private string ValueKey => _id + ValueEnd;

    public void Init(string TAG, string aUniqueID, long aDurationInSec, int aMaxValue, bool aPresistent, bool aDefaultToMax)
    {
        _tag = TAG;
        Init(aUniqueID, aDurationInSec, aMaxValue, aPresistent, aDefaultToMax);
    }

    /// <summary>Starts, or goes on with what was stored under the id; from now on the server's clock moves it.</summary>
    public void Init(string aUniqueID, long aDurationInSec, int aMaxValue, bool aPresistent, bool aDefaultToMax)
    {
        _id = aUniqueID;
        _DurationInSseconds = aDurationInSec;
        _MaxValue = aMaxValue;
        mPersistant = aPresistent;
        mUpdate = true;
        mStartTime = long.TryParse(PlayerPrefsPlus.GetString(TimeKey), CultureInfo.InvariantCulture, out var start)
            ? start
            : GlobalTimer.Instance.mRunningTime;
        Currentvalue = aPresistent ? StoredValue(aDefaultToMax) : 0;
        StoreTime();
        StoreValue();
        Announce();
        GlobalTimer.Instance.RegisterProperty(this);
    }

    /// <summary>One tick of the server's clock.</summary>
    public void Update(long runningTime, bool error)
    {
        if (!mUpdate)
            return;
        HasError = error;
        if (error)
            return;
        if (Currentvalue >= _MaxValue)
        {
            if (_StopTimerOnMax)
                StopFull();
            return;
        }
        // Either no time was known at the start, or the clock has been put back since: the step begins now.
        if (mStartTime == 0 || mStartTime > runningTime)
        {
            mStartTime = runningTime;
            StoreTime();
            PutBack.Raise();
        }
        mTimeElapsed = runningTime - mStartTime;
        var steps = _DurationInSseconds < 1 ? 0 : mTimeElapsed / _DurationInSseconds;
        if (steps < 1)
            return;
        mStartTime += steps * _DurationInSseconds;
        StoreTime();
        IncreaseLevel((int)Math.Min(steps, int.MaxValue));
        if (Currentvalue < _MaxValue)
            mTimeElapsed -= steps * _DurationInSseconds;
    }

    public int IncreaseLevel(int val)
    {
        var raised = Currentvalue + (long)val;
        if (raised > _MaxValue)
            mUpdate = false;
        Currentvalue = (int)Math.Min(raised, _MaxValue);
        StoreValue();
        Announce();
        return Currentvalue;
    }

    /// <summary>Spends one; a full property starts to fill again from now.</summary>
    public int DecreaseLevel()
    {
        if (Currentvalue > 0)
            Currentvalue--;
        if (!mUpdate)
        {
            mStartTime = GlobalTimer.Instance.mRunningTime;
            StoreTime();
        }
        StoreValue();
        mUpdate = true;
        Announce();
        return Currentvalue;
    }

    public void SetMax() => IncreaseLevel(_MaxValue - Currentvalue);

    public bool IsRunning() => mUpdate;

    public long GetStartTime() => mStartTime;

    /// <summary>Puts what another machine has stored in the place of what this one has; <see cref="Init(string, long, int, bool, bool)"/> goes on with it.</summary>
    /// <param name="start">When the step began that is under way; 0 where none is.</param>
    public static void Store(string id, int value, long start)
    {
        PlayerPrefsPlus.SetString(id + ValueEnd, value.ToString(CultureInfo.InvariantCulture));
        if (start == 0)
            PlayerPrefsPlus.DeleteKey(id + TimeEnd);
        else
            PlayerPrefsPlus.SetString(id + TimeEnd, start.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Forgets what was stored under the id.</summary>
    public void ClearTimerIds()
    {
        PlayerPrefsPlus.DeleteKey(TimeKey);
        PlayerPrefsPlus.DeleteKey(ValueKey);
    }

    private int StoredValue(bool defaultToMax)
    {
        if (!PlayerPrefsPlus.HasKey(ValueKey))
            return defaultToMax ? _MaxValue : 0;
        return int.TryParse(PlayerPrefsPlus.GetString(ValueKey), CultureInfo.InvariantCulture, out var stored) ? stored : _MaxValue;
    }

    private void StopFull()
    {
        mUpdate = false;
        if (mPersistant)
            PlayerPrefsPlus.DeleteKey(TimeKey);
    }

    private void StoreTime()
    {
        if (mPersistant && mStartTime != 0)
            PlayerPrefsPlus.SetString(TimeKey, mStartTime.ToString(CultureInfo.InvariantCulture));
    }

    private void StoreValue()
    {
        if (mPersistant)
            PlayerPrefsPlus.SetString(ValueKey, Currentvalue.ToString(CultureInfo.InvariantCulture));
    }

    private void Announce() => ValueChanged.Raise(Currentvalue, _tag);
}
