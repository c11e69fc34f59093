/*
 * Receives wins, losses, ranks and other events of play, counts them, and passes achievements on
 * to GPGSAdapter and events to AnalyticsEvent. The run of wins and the tournaments won go through
 * OfAccount and Keep, which hold them in the account once a profile is loaded and in the local
 * preferences until then; what CountUp counts stays local. Started signs in after a short wait.
 */
namespace Game.Services;

/// <summary>Turns what the player does into achievements, counted events and analytics.</summary>
public sealed class GameSocialAdapter : PlayerSingleton<GameSocialAdapter>
{
    private const string WinsKey = "KEY_PREF_QMTMATCHWIN";
    private const string LossesKey = "KEY_PREF_QMTMATCHLOST";
    private const string EventKey = "KEY_GAME_EVENT_";
    private const string TournamentWon = "tournament_won";
    private const string CupsKey = EventKey + TournamentWon;
    private const float SecondsBeforeSignIn = 0.1f;
    private const int LongRun = 3;

    /// <summary>Until the player is signed in for achievements, none is counted.</summary>
    public bool Authenicated => Service.Authenicated;

    public static int WinsInARow => OfAccount(WinsKey);

    public static int TournamentsWon => OfAccount(CupsKey);

    private static GPGSAdapter Service => GPGSAdapter.Instance;

    public void Login(bool mathodCallback, bool methodCalled) => Service.Login(methodCalled);

    public void Logout() => Service.Logout();

    public void ShowAchievementsUI() => Service.ShowAchievementsUI();

    public void UnlockAchievement(string achievementId_, bool triggerForAppServices = false)
    {
        Service.UnlockAchievement(achievementId_);
        if (Authenicated && triggerForAppServices)
            FireAnalyticEvent(achievementId_);
    }

    public void IncrementalAchievement(string achievementId_, int steps) => Service.IncrementalAchievement(achievementId_, steps);

    public void TriggerEvents(string eventName) => CountUp(EventKey + eventName);

    public void FireAnalyticEvent(string eventName) => AnalyticsEvent.FBUnlockAchievementEvent(eventName);

    /// <param name="levelNo">The rank in tournaments.</param>
    public void OnLevelUp(int levelNo)
    {
        // A rank without an achievement is only reported to analytics.
        if (Achievement.Rank(levelNo) is { } id)
            CountAndUnlock(id);
        AnalyticsEvent.RankUpEvent(levelNo);
    }

    public void OnMatchWin()
    {
        // Exactly two losses count, not three, and the number must be read before it is set to 0
        // below.
        if (PlayerPrefsPlus.GetInt(LossesKey) == 2)
            UnlockAchievement(Achievement.WinAfterTwoLosses);
        PlayerPrefsPlus.SetInt(LossesKey, 0);
        Keep(WinsKey, WinsInARow + 1);
        // Equality lets only the third win through; a fourth in a row gives nothing more, and a
        // loss starts the run again.
        if (WinsInARow != LongRun)
            return;
        AnalyticsEvent.Consecutive3WinsEvent();
        CountAndUnlock(Achievement.ThreeWins);
    }

    public void OnMatchLost()
    {
        Keep(WinsKey, 0);
        // Only the third loss goes further; the count then runs on to 4 and beyond until a win
        // resets it.
        if (CountUp(LossesKey) != LongRun)
            return;
        AnalyticsEvent.Consecutive3LossEvent();
        CountAndUnlock(Achievement.ThreeLosses);
    }

    public void OnTournamentWin(TournamentType type)
    {
        AnalyticsEvent.TournamentWinEvent();
        // CupsKey is the key that TriggerEvents would use for this event, but Keep lets the count
        // follow the account.
        Keep(CupsKey, TournamentsWon + 1);
        if (Achievement.Tournament(type) is { } id)
            UnlockAchievement(id);
    }

    public void OnTournamentLost(TournamentType type)
    {
        AnalyticsEvent.TournamentLossEvent();
        TriggerEvents("tournament_lost");
    }

    public void OnInsufficientCurrency()
    {
        AnalyticsEvent.InsufficientCurrencyEvent();
        CountAndUnlock(Achievement.InsufficientCurrency);
    }

    public void OnInterstitialWatched() => AnalyticsEvent.InterstitialImpressionEvent();

    public void OnVidoAdCompleted() => AnalyticsEvent.RewardedVideoImpressionEvent();

    protected override void Started() => StartTask(SignIn());

    // What was counted on this computer alone joins the account's.
    private static int OfAccount(string key)
    {
        var here = PlayerPrefsPlus.GetInt(key);
        if (ProfileManager.Instance.mUserProfile?._ProfilData is not { } account)
            return here;
        // With 2 here and 5 in the account, Keep stores 7 and deletes the local key, so the next
        // read finds 0 here and adds nothing.
        if (here > 0)
            Keep(key, here + (int)account.GetScore(key));
        return (int)account.GetScore(key);
    }

    private static void Keep(string key, int count)
    {
        if (ProfileManager.Instance.mUserProfile?._ProfilData is not { } account)
        {
            PlayerPrefsPlus.SetInt(key, count);
            return;
        }
        // The local count has to go once the account holds the number, or OfAccount would add it
        // again.
        PlayerPrefsPlus.DeleteKey(key);
        account.UpdateScore(key, $"{count}", saveToServer: true, TAG: SyncPoint.TAG_PROFILE_SCORE);
    }

    private static int CountUp(string key)
    {
        var count = PlayerPrefsPlus.GetInt(key) + 1;
        PlayerPrefsPlus.SetInt(key, count);
        return count;
    }

    private IEnumerator<Wait> SignIn()
    {
        yield return Wait.Seconds(SecondsBeforeSignIn, Clocks.Screen);
        Login(false, false);
    }

    private void CountAndUnlock(string id)
    {
        // The event is counted even before the sign-in, when GPGSAdapter ignores the unlocking.
        TriggerEvents(id);
        UnlockAchievement(id);
    }
}
