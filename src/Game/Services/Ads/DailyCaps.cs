/*
 * Keeps two numbers per limited placement in the player's preferences: the day of the last counted
 * video and the count for that day. Nothing resets at midnight; a count stored under another day
 * simply reads as 0.
 */
namespace Game.Services;

/// <summary>How often a day some videos pay. The others have no limit.</summary>
internal static class DailyCaps
{
    private const int FreeGems = 5;

    private static int Today => DateOnly.FromDateTime(GlobalTimer.Instance.GetCurrentDateTime()).DayNumber;

    /// <summary>
    /// With a limit of 5, the fifth counted video makes this true.
    /// </summary>
    public static bool IsReached(string placement) => MostADay(placement) is { } most && WatchedToday(placement) >= most;

    public static void Count(string placement)
    {
        if (MostADay(placement) == null)
            return;
        // The count goes first: were the day written before it, yesterday's 5 would read as
        // today's and become 6, not 1.
        PlayerPrefsPlus.SetInt($"KEY_ADS_OF_DAY_{placement}", WatchedToday(placement) + 1);
        PlayerPrefsPlus.SetInt($"KEY_ADS_DAY_{placement}", Today);
    }

    private static int? MostADay(string placement) => placement switch
    {
        nameof(AdsManager.AdsPlacementName.free_gem) => FreeGems,
        nameof(AdsManager.AdsPlacementName.PrematchGemsEvents) => StaticGameData.Instance.pGlobalDataInstance._WatchAdLimitInADayEvent,
        _ => null,
    };

    private static int WatchedToday(string placement) =>
        PlayerPrefsPlus.GetInt($"KEY_ADS_DAY_{placement}") == Today ? PlayerPrefsPlus.GetInt($"KEY_ADS_OF_DAY_{placement}") : 0;
}
