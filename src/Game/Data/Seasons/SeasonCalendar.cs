using System.Globalization;

namespace Game.Data;

/// <summary>The endless row of live seasons that one file stands for. Each is named after the day on which it begins.</summary>
internal sealed record SeasonCalendar(string Name, DateTime FirstStart, TimeSpan EntryOpen, TimeSpan Period)
{
    private const string DayFormat = "yyyyMMdd";

    /// <summary>None when the file's dates give no such row.</summary>
    public static SeasonCalendar? Of(SeasonModeData first) =>
        UtcText.Read(first.ParticipationStartDateTime) is { } start
        && UtcText.Read(first.ParticipationEndDateTime) is { } lastEntry
        && UtcText.Read(first.ParticipationStartDateTimeForNextSeason) - start is { TotalDays: >= 1 } period
            ? new(first.SeasonId + "_", start, lastEntry - start, period)
            : null;

    /// <summary>Gives the season the id and the dates of the one that runs at that moment.</summary>
    public void Stamp(SeasonModeData season, DateTime moment)
    {
        var start = FirstStart + Period * Math.Max(0, (moment - FirstStart).Ticks / Period.Ticks);
        season.SeasonId = Name + start.ToString(DayFormat, CultureInfo.InvariantCulture);
        season.ParticipationStartDateTime = UtcText.Write(start);
        season.ParticipationEndDateTime = UtcText.Write(start + EntryOpen);
        season.ParticipationStartDateTimeForNextSeason = UtcText.Write(start + Period);
    }

    /// <summary>A moment of the first day of that season at which it runs; none for an id of another row.</summary>
    public DateTime? StartOf(string seasonId) =>
        seasonId.StartsWith(Name, StringComparison.Ordinal)
        && DateTime.TryParseExact(seasonId[Name.Length..], DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
            ? day.AddDays(1).AddTicks(-1)
            : null;
}
