namespace Game.Services;

/// <summary>The one gate of all analytics: it hands each event to both sinks, and tells the server that a session has begun.</summary>
public sealed class AnalyticsCheck : Singleton<AnalyticsCheck>
{
    private const string Purchase = "IAP_Purchase";

    private readonly SessionPosts posts = new();

    public void LogEvent(string eventName, IReadOnlyList<string> values)
    {
        var attribution = AttributionManager.Instance;
        if (eventName == Purchase && ModeFacts.Now.LastPurchase() is var (currency, price))
            attribution.SendRevenue(Purchase, currency, (double)price);
        else
            attribution.SendEventWithArgs(eventName, [.. Numbered(values), ("advid", "")]);

        if (!StaticGameData.Instance.pAppServicesEventsData.Exists(silent => silent._EventsName == eventName))
            AppServicesAnalytics.Instance.LogPositions(eventName, values);
    }

    /// <summary>Sends again what the server didn't get.</summary>
    public void CheckForOfflineEntry() => StartTask(posts.Replay());

    internal static IEnumerable<(string Key, object Value)> Numbered(IReadOnlyList<string> values) =>
        values.Select(static (value, index) => ($"param{index + 1}", (object)value));

    protected override void Started()
    {
        StartTask(posts.StartSession());
        CheckForOfflineEntry();
    }
}
