using System.Text.Json;
using Game.Services;

namespace Game.Home;

/// <summary>What each of the 28 days brings, and what stands on each week's wheel.</summary>
public sealed class DailyRewardData
{
    public const int Sectors = 8;

    /// <summary>A store id and how much of it, or "TL" for a turn of the wheel.</summary>
    public KeyValueData[] RewardData = [];
    public Lottery[] LotteryData = [];

    private bool IsWhole => RewardData.Length >= DailyRewardSaveData.Days && LotteryData.Length >= DailyRewardSaveData.Days / DailyRewardSaveData.DaysAWeek
        && Array.TrueForAll(LotteryData, static week => week.TournamentLotteryDetails.Length > Sectors
            && Array.TrueForAll(week.TournamentLotteryDetails, static sector => Enum.IsDefined((TournamentType)sector.Id) && sector is { Id: > 0, value: > 0 }));

    /// <summary>The remote table, else the game's own; nothing when neither is whole.</summary>
    public static DailyRewardData? Load() =>
        Parse(() => RemoteConfigHandler.GetValue("KEY_DAILYREWARD_DB")) ?? Parse(static () => File.ReadAllText(ContentFolder.PathOf("tables/DailyReward/DailyRewardInfo.json")));

    public KeyValueData[] Week(int week) => [.. RewardData.Skip(week * DailyRewardSaveData.DaysAWeek).Take(DailyRewardSaveData.DaysAWeek)];

    /// <summary>The first tournament that the player has won already makes way for the ninth.</summary>
    public KeyValueData[] Wheel(DailyRewardSaveData saved)
    {
        var all = LotteryData[saved.Week].TournamentLotteryDetails;
        var won = Array.Find(all, sector => saved.collectedTournamentId.Contains(sector.Id));
        return [.. all.Where(sector => sector != won).Take(Sectors)];
    }

    private static DailyRewardData? Parse(Func<string?> read)
    {
        try
        {
            return read() is { } json && JsonHelper.RecordFromJson<DailyRewardData>(json) is { IsWhole: true } table ? table : null;
        }
        catch (Exception fault) when (fault is JsonException or IOException)
        {
            Log.Warning($"A table of daily rewards can't be read: {fault.Message}");
            return null;
        }
    }

    public sealed class Lottery
    {
        /// <summary>A tournament and its weight.</summary>
        public KeyValueData[] TournamentLotteryDetails = [];
    }
}

public sealed class KeyValueData
{
    public string key = "";
    public int value;

    /// <summary>0 where the key is no number.</summary>
    public int Id => int.TryParse(key, out var id) ? id : 0;
}
