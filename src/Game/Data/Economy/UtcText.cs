using System.Globalization;

namespace Game.Data;

/// <summary>A moment as it is stored: in UTC, and the same in every language.</summary>
public static class UtcText
{
    /// <summary>By so much the clocks of game and server may differ.</summary>
    private static readonly TimeSpan Slack = TimeSpan.FromMinutes(1);

    public static string Write(DateTime moment) => moment.ToString("yyyy-MM-dd'T'HH:mm:ss.FFF'Z'", CultureInfo.InvariantCulture);

    /// <summary>None for what is no date.</summary>
    public static DateTime? Read(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var moment) ? moment : null;

    /// <summary>What is left of a wait.</summary>
    /// <param name="wait">All of it. If more is left than that, the clock has been set back since, and nobody waits for it to catch up.</param>
    public static TimeSpan Until(string? end, DateTime now, TimeSpan wait) => Until(Read(end), now, wait);

    public static TimeSpan Until(DateTime? end, DateTime now, TimeSpan wait) =>
        end - now is { } left && left > TimeSpan.Zero && left <= wait + Slack ? left : TimeSpan.Zero;
}
