namespace Game.VersusUi;

/// <summary>What the ticker can say of a rival: several lines for each occasion, one text with ";" between them.</summary>
public static class PvpBroadcastUtility
{
    public static string[] LinesOf(string key) => I2Utility.GetTermValue(key).Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
