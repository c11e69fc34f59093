namespace Game.Services;

/// <summary>The first sink of analytics: it hears every event with all its positions, and what was spent at the till.</summary>
public sealed class AttributionManager : Singleton<AttributionManager>
{
    private const string Sink = "attribution";

    public bool isAttributionInitailzed;

    public void InitSDK() => isAttributionInitailzed = true;

    public void SendEventWithArgs(string eventName, IEnumerable<(string, object)> attributes) => AnalyticsFile.Append(Sink, eventName, attributes);

    public void SendRevenue(string eventName, string currency, double amount) => SendEventWithArgs(eventName, [("currency", currency), ("amount", amount)]);

    public void SendUninstallEvent(string pushToken) => SendEventWithArgs("uninstall_token", [("token", AnalyticsEvent.Masked)]);

    protected override void Enabled()
    {
        InitSDK();
        AppServicesAnalytics.OnTokenReceived.Add(SendUninstallEvent);
    }
}
