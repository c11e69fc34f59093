using System.Globalization;

namespace Game.Data;

/// <summary>A moment as it is stored: in UTC, and the same in every language.</summary>
public static class UtcText
{
    public static string Write(DateTime moment) => moment.ToString("yyyy-MM-dd'T'HH:mm:ss.FFF'Z'", CultureInfo.InvariantCulture);

    /// <summary>None for what is no date.</summary>
    public static DateTime? Read(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var moment) ? moment : null;
}
