using System.Globalization;

namespace Game.App.Timers;

/// <summary>How much time is left, as numbers and as texts for the screens.</summary>
public sealed partial class TimedProperty
{
    private const string ErrorText = "<color=red>error</color>";

    /// <summary>Seconds that one whole step takes.</summary>
    public long GetRemTimeInSec() => _DurationInSseconds;

    public long GetRemainingTimeInSeconds() => _DurationInSseconds - mTimeElapsed;

    /// <summary>The end is so near that it should already look reached.</summary>
    public bool IsFakeTimeStart() => RemainingWithBuffer < 1;

    public long TimeToMaxInSeconds() =>
        mStartTime + (_MaxValue - Currentvalue) * _DurationInSseconds - GlobalTimer.Instance.mRunningTime;

    public TimeSpan GetTimeSpan() => TimeSpan.FromSeconds(Math.Max(0, RemainingWithBuffer));

    /// <summary>Such as 01:02:05; empty when nothing is left.</summary>
    public string GetFormattedRemaningTime() => HasError ? ErrorText : Clock(GetRemainingTimeInSeconds());

    public string GetFormattedRemaningTimeWithBuffer() => HasError ? ErrorText : Clock(RemainingWithBuffer);

    /// <summary>Such as 01h 02m 05s; empty when nothing is left.</summary>
    public string GetCustomFormattedRemaningTime() => HasError ? ErrorText : Words(GetRemainingTimeInSeconds());

    private long RemainingWithBuffer => GetRemainingTimeInSeconds() - bufferTime;

    private static string Clock(long seconds) => Format(seconds, @"dd\:hh\:mm\:ss", @"hh\:mm\:ss", @"mm\:ss");

    private static string Words(long seconds) => Format(seconds, @"dd'd 'hh'h 'mm'm 'ss's'", @"hh'h 'mm'm 'ss's'", @"mm'm 'ss's'");

    private static string Format(long seconds, string withDays, string withHours, string withMinutes)
    {
        if (seconds < 1)
            return "";
        var span = TimeSpan.FromSeconds(seconds);
        var format = span.Days > 0 ? withDays : span.Hours > 0 ? withHours : withMinutes;
        return span.ToString(format, CultureInfo.InvariantCulture);
    }
}
