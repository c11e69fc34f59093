namespace Game.Services;

/// <summary>Values that are tuned from afar, over the tables that come with the game. None is set until a service delivers some.</summary>
public static class RemoteConfigHandler
{
    private const string NotSet = "NA";

    private static readonly PerWorld<Dictionary<string, string>> Known = new(static () => []);

    public static Dictionary<string, string> Values => Known.Value;

    /// <summary>The value of a key, nothing when it isn't set.</summary>
    public static string? GetValue(string key) =>
        Values.GetValueOrDefault(key) is { Length: > 0 } value && value != NotSet ? value : null;
}
