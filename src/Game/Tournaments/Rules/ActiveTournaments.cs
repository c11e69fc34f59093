namespace Game.Tournaments;

/// <summary>The tournaments that the player has entered and not yet put away.</summary>
public static class ActiveTournaments
{
    private const string Premier2020ClearedKey = "KEY_CLEAR_PREMIER2020_PROGRESS_ONCE1";

    private static readonly StoredTournaments Stored = new("KEY_ACTIVE_TOURNAMENT_LIST");

    public static List<TournamentType> All => Stored.All;

    public static void Add(TournamentType type) => Stored.Add(type);

    public static void Remove(TournamentType type) => Stored.Remove(type);

    /// <summary>Takes that season off the list, once for each player; its saved state stays.</summary>
    public static void DeletePremier2020Progress()
    {
        if (PlayerPrefsPlus.GetBool(Premier2020ClearedKey))
            return;
        Remove(TournamentType.PREMIER2020);
        PlayerPrefsPlus.SetBool(Premier2020ClearedKey, true);
    }
}
