namespace Game.Services;

/// <summary>Values that are tuned from afar, over the tables that come with the game.</summary>
public static class RemoteConfigHandler
{
    private const string NotSet = "NA";

    /// <summary>What holds where nothing is set. A key that isn't here leaves its reader to the game's own table.</summary>
    private static readonly Dictionary<string, int> Defaults = new()
    {
        ["KEY_TOURNAMENT_LIQUIDITY_COST"] = 1000,
        ["KEY_TOURNAMENT_XP_DEFAULT"] = 1,
        ["KEY_QMT_WELCOME_TT_REWARD"] = 2000,
        ["KEY_QMT_MAX_REVIVES_INMATCH"] = 0,
        ["KEY_QMT_MAX_REVIVES_PER_CRICKETER"] = 0,
        ["KEY_QMT_REVIVE_GEMS"] = 0,
        ["KEY_QMT_REVIVE_WITH_PREMIUM"] = 0,
        ["KEY_ADD_RAVLO_IN_QM"] = 0,
        ["KEY_DEDUCT_GEMS_COUNT_LEAGUE_IN_QM"] = 10,
    };

    private static readonly PerWorld<Dictionary<string, string>> Known = new(static () => []);

    public static Dictionary<string, string> Values => Known.Value;

    /// <summary>Begins with the values that were last known and asks for newer ones. Nothing waits for them.</summary>
    public static void FetchDataAsync()
    {
        var known = RemoteValuesCopy.Read();
        foreach (var (key, value) in known)
            Values.TryAdd(key, value);
        RemoteValuesCopy.Fetch(fetched =>
        {
            foreach (var key in known.Keys.Union(fetched.Keys).Where(key => known.GetValueOrDefault(key) != fetched.GetValueOrDefault(key)))
                Values[key] = fetched.GetValueOrDefault(key, NotSet);
        });
    }

    /// <summary>The value of a key, nothing when it isn't set and has no default.</summary>
    public static string? GetValue(string key) =>
        Values.GetValueOrDefault(key) is { Length: > 0 } value && value != NotSet ? value
        : Defaults.TryGetValue(key, out var number) ? $"{number}" : null;

    /// <summary>A value that is no number counts as not set.</summary>
    public static int GetInt(string key) => int.TryParse(GetValue(key), out var number) ? number : Defaults.GetValueOrDefault(key);
}
