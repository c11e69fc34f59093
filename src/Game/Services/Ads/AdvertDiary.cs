using System.Globalization;

namespace Game.Services;

/// <summary>What the rules for adverts between screens look at: launches, matches, and when things last happened by the server's clock.</summary>
internal static class AdvertDiary
{
    public const string Install = "KEY_INSTALL_TIME";
    public const string Launch = "KEY_TIME_AFTER_GAME_LAUCH";
    public const string LastVideo = "KEY_TIME_AFTER_REWARDED_ADS";
    public const string LastInterstitial = "KEY_TIME_AFTER_INTERSTITIAL_ADS";

    private const string LaunchedKey = "KEY_IS_GAME_LAUNCHED";
    private const string LaunchesKey = "KEY_NO_OF_LAUNCHES";
    private const string MatchesKey = "KEY_TOTAL_PLAYED_MATCHES";

    public static int PlayedMatches
    {
        get => PlayerPrefsPlus.GetInt(MatchesKey);
        set => PlayerPrefsPlus.SetInt(MatchesKey, value);
    }

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    public static void Stamp(string key) => PlayerPrefsPlus.SetString(key, Now.ToString("s", CultureInfo.InvariantCulture));

    /// <summary>Only a start of the program counts, which the splash has marked.</summary>
    public static void NoteLaunch()
    {
        if (!PlayerPrefsPlus.HasKey(Install))
            Stamp(Install);
        Stamp(Launch);
        if (PlayerPrefsPlus.HasKey(LaunchedKey))
            PlayerPrefsPlus.SetInt(LaunchesKey, PlayerPrefsPlus.GetInt(LaunchesKey) + 1);
        PlayerPrefsPlus.DeleteKey(LaunchedKey);
    }

    /// <summary>Whether an advert may come now. If so, the count of matches begins again.</summary>
    public static bool TakeTurn(InterstitialRelatedData rules, int level)
    {
        var isDue = level > rules.minLvlToShowAd
            && PlayerPrefsPlus.GetInt(LaunchesKey) >= rules.stopForLaunchAfterInstall
            && HasPassed(Install, TimeSpan.FromDays(rules.stopForDaysAfterInstall))
            && HasPassed(Launch, TimeSpan.FromSeconds(rules.delayTimeForLaunch))
            && HasPassed(LastVideo, TimeSpan.FromSeconds(rules.delayTimeAfterRewardAd))
            && HasPassed(LastInterstitial, TimeSpan.FromSeconds(rules.delayTimeAfterInterstitial));
        if (!isDue || rules.stopforNoOfMatches < 1)
            return isDue;
        if (PlayedMatches < rules.stopforNoOfMatches || PlayedMatches % rules.stopforNoOfMatches != 1)
            return false;
        PlayedMatches = 0;
        return true;
    }

    // What never happened, or can't be read, is long ago.
    private static bool HasPassed(string key, TimeSpan delay) =>
        delay <= TimeSpan.Zero || !DateTime.TryParse(PlayerPrefsPlus.GetString(key), CultureInfo.InvariantCulture, out var then) || Now - then >= delay;
}
