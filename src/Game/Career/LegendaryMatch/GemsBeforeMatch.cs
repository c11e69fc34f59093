/*
 * Counts the videos watched for gems today and pays for them. The count is stored with the time of
 * the last payment and holds only on that date, so a new day starts at 0 without any reset.
 */
using System.Globalization;
using Game.Services;

namespace Game.Career;

/// <summary>Gems for a video before a legendary match, so many times a day.</summary>
internal static class GemsBeforeMatch
{
    private const string CountKey = "LAST_WATCH_AD_COUNT_LEGEND_MODE";
    private const string DateKey = "LAST_DATE_AND_TIME_LEGEND_MODE";
    private const string StatusKey = "LAST_WATCH_AD_STATUS_LEGEND_MODE";

    public static int Gems => Settings._RewardAmountAfterWatchAdLegendary;

    public static bool IsOnOffer => RewardedAd.CanBeOffered && WatchedToday < Settings._WatchAdLimitInADayLegendary;

    /// <summary>The offer was ticked when he last pressed play.</summary>
    public static bool WasWanted
    {
        get => PlayerPrefsPlus.GetInt(StatusKey) == 1;
        set => PlayerPrefsPlus.SetInt(StatusKey, value ? 1 : 0);
    }

    private static GlobalData Settings => StaticGameData.Instance.pGlobalDataInstance;

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>
    /// A missing or unreadable date also gives 0.
    /// </summary>
    private static int WatchedToday =>
        long.TryParse(PlayerPrefsPlus.GetString(DateKey), CultureInfo.InvariantCulture, out var last) && Now.Date == DateTime.FromBinary(last).Date
            ? PlayerPrefsPlus.GetInt(CountKey)
            : 0;

    public static void Pay()
    {
        // The count must be written before the date. The other way round, yesterday's 3 would pass
        // for today's and become 4 instead of 1.
        PlayerPrefsPlus.SetInt(CountKey, WatchedToday + 1);
        PlayerPrefsPlus.SetString(DateKey, Now.ToBinary().ToString(CultureInfo.InvariantCulture));
        ProfileManager.Instance.AddPremiumCurrency(Gems, aTag: SyncPoint.TAG_WALLET);
    }
}
