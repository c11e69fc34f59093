namespace Game.Services;

/// <summary>What content/tuning/analytics.json says.</summary>
public sealed class AnalyticsSettings
{
    private static readonly Lazy<AnalyticsSettings> Read = new(static () => Load());

    /// <summary>Whether a server on another machine is told that the game was started.</summary>
    public bool TellsOtherMachines;

    /// <summary>The event that follows the purchase of a product, by its store id.</summary>
    public Dictionary<string, string> PurchaseMarkers = [];

    public static AnalyticsSettings Shipped => Read.Value;

    private static AnalyticsSettings Load()
    {
        try
        {
            return JsonHelper.RecordFromJson<AnalyticsSettings>(File.ReadAllText(ContentFolder.PathOf("tuning/analytics.json"))) ?? new();
        }
        catch (Exception fault) when (fault is IOException or System.Text.Json.JsonException)
        {
            Log.Warning($"tuning/analytics.json can't be read: {fault.Message}");
            return new();
        }
    }
}
