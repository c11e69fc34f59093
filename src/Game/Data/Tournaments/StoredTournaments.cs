namespace Game.Data;

/// <summary>Some tournaments, kept under one key as their numbers with commas between. Each stands in it once.</summary>
public readonly struct StoredTournaments(string key)
{
    /// <summary>Empty when any of it can't be read.</summary>
    public List<TournamentType> All =>
        PlayerPrefsPlus.GetString(key).Split(',') is var ids && ids.All(static id => int.TryParse(id, out _)) ? [.. ids.Select(static id => (TournamentType)int.Parse(id))] : [];

    public void Add(params IEnumerable<TournamentType> types) => Keep(All.Union(types.Where(static type => type != TournamentType.NONE)));

    public void Remove(TournamentType type) => Keep(All.Where(other => other != type));

    private void Keep(IEnumerable<TournamentType> types) => PlayerPrefsPlus.SetString(key, string.Join(',', types.Cast<int>()));
}
