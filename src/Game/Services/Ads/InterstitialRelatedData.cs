namespace Game.Services;

/// <summary>When full-screen adverts stay away, for a group of countries. A number below 1 switches its rule off; times are seconds.</summary>
public sealed class InterstitialRelatedData
{
    public int stopForDaysAfterInstall;
    public string[] countryTiers = [];
    public int minLvlToShowAd;
    public int stopForLaunchAfterInstall;
    public int delayTimeForLaunch;
    public int delayTimeAfterRewardAd;
    public int delayTimeAfterInterstitial;
    public int stopforNoOfMatches;
    public bool stopForPaidUsers;
}
