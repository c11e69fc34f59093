using System.Globalization;

namespace Game.Services;

/// <summary>A set of videos at home: what each of them pays, and the rest after the last.</summary>
public sealed class HomeSingleAdRewardsData
{
    public List<PvpSingleWinstreakReward> watchAdsRewards = [];

    /// <summary>Seconds.</summary>
    public long coolDownTimer;

    /// <summary>A row with more ids than counts, or fewer, is left out and those after it move up. A place outside the list is passed over.</summary>
    public static List<HomeSingleAdRewardsData> From(IEnumerable<HomeAdWatchReward> rewards, IEnumerable<HomeAdWatchSets> sets)
    {
        var entries = rewards.Select(static row => (Ids: Numbers(row.rewardIds), Counts: Numbers(row.rewardCounts)))
            .Where(static row => row.Ids.Length == row.Counts.Length)
            .Select(static row => new PvpSingleWinstreakReward { lstPvpRewards = [.. row.Ids.Zip(row.Counts, static (id, count) => new PvpSingleReward(id, count))] })
            .ToList();
        return
        [
            .. sets.Select(set => new HomeSingleAdRewardsData
            {
                watchAdsRewards = [.. Numbers(set.adSets).Where(place => place >= 1 && place <= entries.Count).Select(place => entries[place - 1])],
                coolDownTimer = set.coolDownTimer,
            }),
        ];
    }

    private static int[] Numbers(string list) =>
        [.. list.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static number => int.Parse(number, CultureInfo.InvariantCulture))];
}
