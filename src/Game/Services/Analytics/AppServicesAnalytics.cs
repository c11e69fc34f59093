using Game.Backend;

namespace Game.Services;

/// <summary>
/// The second sink of analytics, with some events of its own. It listens once the player is signed in, and while the global
/// table allows it. It also registers this run for messages, of which our server sends none.
/// </summary>
public sealed class AppServicesAnalytics : Singleton<AppServicesAnalytics>
{
    public static readonly Signal<string> OnTokenReceived = new();

    private const string Sink = "app_services";
    private const string PushTokenKey = "pushToken";

    public bool isAppServicesInitailzed;

    public string pPushToken { get; private set; } = "";

    // The switch can't be known before the table that holds it.
    private static bool IsAllowed => !StaticGameData.Instance.FetchInitiaLaunchDataSuccess() || PlayerFacts.Global._IsAppServicesEnabled == 1;

    public void SetScreenName(string aScreenName, string aScreenClass) => Log("screen_view", ("screen_name", aScreenName), ("screen_class", aScreenClass));

    public void UnlockAchivement(string achievementId) => Log("unlock_achievement", ("achievement_id", achievementId));

    public void FTUEBeginEvent() => Log("tutorial_begin", ("Tutorial_Begin", ""));

    public void FTUEEndEvent() => Log("tutorial_complete", ("Tutorial_Finished", ""));

    public void LevelUpEvent(int level) => Log("level_up", ("level", level));

    public void EarnInGameCurrency(string currencyName, int value, string source) =>
        Log("earn_currency", ("currency", currencyName), ("value", value), ("Source", source));

    public void SpendInGameCurrency(string source, string currencyName, int value) =>
        Log("spend_currency", ("item", source), ("currency", currencyName), ("value", value));

    public void AdWatchedEvent(string source) => Log("Ad_watched", ("EventName", source));

    /// <summary>An event of the catalogue. Empty positions are left out; the others keep their numbers.</summary>
    public void LogPositions(string eventName, IReadOnlyList<string> values) =>
        Log(eventName, [.. AnalyticsCheck.Numbered(values).Where(static value => value.Value is not "")]);

    /// <summary>Unlike the others, this one doesn't wait for the sign-in.</summary>
    public void AnalyticsEvent(string eventName)
    {
        if (IsAllowed)
            AnalyticsFile.Append(Sink, eventName, []);
    }

    protected override void Enabled() => StartTask(Begin());

    private void Log(string eventName, params (string, object)[] values)
    {
        if (isAppServicesInitailzed && IsAllowed)
            AnalyticsFile.Append(Sink, eventName, values);
    }

    private IEnumerator<Wait> Begin()
    {
        yield return Wait.For(static () => PlayerFacts.Profile?.mUserProfile != null);
        isAppServicesInitailzed = true;
        if (Preferences.Store.Get(PushTokenKey, "") == "")
            Preferences.Store.Set(PushTokenKey, Guid.NewGuid().ToString("N"));
        pPushToken = Preferences.Store.Get(PushTokenKey, "");
        OnTokenReceived.Raise(pPushToken);

        yield return Wait.For(static () => PlayerFacts.Profile?.mIsFullUserProfileInitialized == true);
        var device = JsonHelper.RecordToJson(new DeviceRegister { token = pPushToken });
        GWManager.RegisterDeviceForPushNotifications(GWHelper.Instance._CurrUser!, device, "Device Registration for PNS");
    }

    private sealed class DeviceRegister
    {
        public string token = "";
        public string carrier = "fcm";
    }
}
