namespace Game.Services;

/// <summary>How often a day some videos pay. The others have no limit.</summary>
internal static class DailyCaps
{
    private static readonly Dictionary<string, int> MostADay = new() { [nameof(AdsManager.AdsPlacementName.free_gem)] = 5 };

    private static int Today => DateOnly.FromDateTime(GlobalTimer.Instance.GetCurrentDateTime()).DayNumber;

    public static bool IsReached(string placement) => MostADay.TryGetValue(placement, out var most) && WatchedToday(placement) >= most;

    public static void Count(string placement)
    {
        if (!MostADay.ContainsKey(placement))
            return;
        PlayerPrefsPlus.SetInt($"KEY_ADS_OF_DAY_{placement}", WatchedToday(placement) + 1);
        PlayerPrefsPlus.SetInt($"KEY_ADS_DAY_{placement}", Today);
    }

    private static int WatchedToday(string placement) =>
        PlayerPrefsPlus.GetInt($"KEY_ADS_DAY_{placement}") == Today ? PlayerPrefsPlus.GetInt($"KEY_ADS_OF_DAY_{placement}") : 0;
}
