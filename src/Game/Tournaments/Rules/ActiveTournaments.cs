namespace Game.Tournaments;

/// <summary>The tournaments that the player has entered and not yet put away.</summary>
public static class ActiveTournaments
{
    private const string Key = "KEY_ACTIVE_TOURNAMENT_LIST";
    private const string Premier2020ClearedKey = "KEY_CLEAR_PREMIER2020_PROGRESS_ONCE1";

    /// <summary>Empty when any of it can't be read.</summary>
    public static List<TournamentType> All =>
        PlayerPrefsPlus.GetString(Key).Split(',') is var ids && ids.All(static id => int.TryParse(id, out _)) ? [.. ids.Select(static id => (TournamentType)int.Parse(id))] : [];

    public static void Add(TournamentType type) => Keep(All.Union([type]));

    public static void Remove(TournamentType type) => Keep(All.Where(other => other != type));

    /// <summary>Takes that season off the list, once for each player; its saved state stays.</summary>
    public static void DeletePremier2020Progress()
    {
        if (PlayerPrefsPlus.GetBool(Premier2020ClearedKey))
            return;
        Remove(TournamentType.PREMIER2020);
        PlayerPrefsPlus.SetBool(Premier2020ClearedKey, true);
    }

    private static void Keep(IEnumerable<TournamentType> types) => PlayerPrefsPlus.SetString(Key, string.Join(',', types.Cast<int>()));
}
