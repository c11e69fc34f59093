using System.Text.Json;

namespace Game.Home;

public enum EDailyRewardStatus
{
    ReadyToClaim,
    InProgress,
    Missed,
}

/// <summary>Where the player stands in the four weeks of daily rewards. It is kept with his account.</summary>
public sealed class DailyRewardSaveData
{
    public const int DaysAWeek = 7;
    public const int Days = 4 * DaysAWeek;

    /// <summary>The day that is claimed next, from 1.</summary>
    public int currentDay = 1;

    /// <summary>The last claim on the server's clock, in the ticks of a date; 0 before the first.</summary>
    public long startTime;
    public List<int> collectedTournamentId = [];

    public int Week => (currentDay - 1) / DaysAWeek;

    public bool IsWheelDay => currentDay % DaysAWeek == 0;

    public DateTime OpensAt => new DateTime(startTime).AddDays(1);

    /// <summary>A record that can't be read is that of a new player.</summary>
    public static DailyRewardSaveData From(string json)
    {
        try
        {
            if (json != "" && JsonHelper.RecordFromJson<DailyRewardSaveData>(json) is { currentDay: >= 1 and <= Days, startTime: >= 0 } saved
                && saved.startTime < DateTime.MaxValue.AddDays(-2).Ticks)
                return saved;
        }
        catch (JsonException fault)
        {
            Log.Warning($"The daily rewards begin anew: {fault.Message}");
        }
        return new();
    }

    public EDailyRewardStatus StatusAt(DateTime now) =>
        startTime == 0 ? EDailyRewardStatus.ReadyToClaim
        : UtcText.Until(OpensAt, now, TimeSpan.FromDays(1)) > TimeSpan.Zero ? EDailyRewardStatus.InProgress
        : now < OpensAt.AddDays(1) ? EDailyRewardStatus.ReadyToClaim
        : EDailyRewardStatus.Missed;

    public void Claim(DateTime now) => (currentDay, startTime) = (currentDay % Days + 1, now.Ticks);

    public void StartOver() => (currentDay, startTime) = (1, 0);
}
