namespace Game.App.Developer.Trials;

internal static class TimerUtility
{
    /// <summary>The three largest units at most; nothing for no time.</summary>
    public static string GetFormattedTime(int _seconds) => TimeSpan.FromSeconds(_seconds) switch
    {
        { Days: > 0, Hours: 0 } time => $"{time.Days - 1:D2}D:24H:{time.Minutes:D2}M",
        { Days: > 0 } time => $"{time.Days:D2}D:{time.Hours:D2}H:{time.Minutes:D2}M",
        { Hours: > 0 } time => $"{time.Hours:D2}H:{time.Minutes:D2}M:{time.Seconds:D2}S",
        { Minutes: > 0 } time => $"{time.Minutes:D2}M:{time.Seconds:D2}S",
        { Seconds: > 0 } time => $"{time.Seconds:D2}S",
        _ => "",
    };
}

/// <summary>Between dates and seconds since 1970. The zero date is −1.</summary>
internal static class TimeStampConverter
{
    public static int ToInt(DateTime aDate) => aDate == DateTime.MinValue ? -1 : (int)Math.Floor((aDate - DateTime.UnixEpoch).TotalSeconds);

    public static DateTime ToDateTime(int anInt) => anInt == -1 ? DateTime.MinValue : DateTime.UnixEpoch.AddSeconds(anInt);
}
