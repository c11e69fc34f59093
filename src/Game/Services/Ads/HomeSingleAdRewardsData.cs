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
        var entries = rewards.Select(static row => PvpSingleWinstreakReward.From(row.rewardIds, row.rewardCounts)).OfType<PvpSingleWinstreakReward>().ToList();
        return
        [
            .. sets.Select(set => new HomeSingleAdRewardsData
            {
                watchAdsRewards = [.. NumberList.Of(set.adSets).Where(place => place >= 1 && place <= entries.Count).Select(place => entries[place - 1])],
                coolDownTimer = set.coolDownTimer,
            }),
        ];
    }
}
