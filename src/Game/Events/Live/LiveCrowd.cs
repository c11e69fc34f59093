using System.Globalization;

namespace Game.Events;

/// <summary>How many watch the day's match. The ground fills by day, and late at night they go home.</summary>
internal static class LiveCrowd
{
    private const float DailyGrowth = 0.01f;
    private const float UsualBase = 2500;
    private const int StepsOfAnHour = 12;
    private const int MinutesOfAStep = 5;

    private static readonly DateTime FirstDay = new(2023, 4, 20, 7, 0, 0, DateTimeKind.Utc);

    /// <summary>By full hours of the match that are over: how many percent come in one more hour.</summary>
    private static readonly float[] Hourly = [60, 60, 60, 60, 60, 60, 60, -10, -10, -10, -10, 60, -10, -10, -9, -9, -9, -9, -9, -9, -9, -9, -9, -9];

    /// <summary>"2.5K"</summary>
    public static string Words(DateTime start, TimeSpan left) => Count(StartingWith(), start.Day - FirstDay.Day, left).ToString("0.0K", CultureInfo.InvariantCulture);

    /// <returns>Thousands.</returns>
    public static float Count(float first, int day, TimeSpan left)
    {
        var count = first * (1 + DailyGrowth * day);
        var hoursGone = Hourly.Length - 1 - left.Hours;
        for (var hour = 0; hour < hoursGone; hour++)
            count += count * Hourly[hour] / 100;
        var steps = (60 - left.Minutes) / MinutesOfAStep;
        return count * (1 + Hourly[hoursGone] / StepsOfAnHour * steps / 100) / 1000;
    }

    private static float StartingWith() =>
        float.TryParse(StaticGameData.Instance.pGlobalDataInstance._BaseValueLiveCount, CultureInfo.InvariantCulture, out var set) ? set : UsualBase;
}
