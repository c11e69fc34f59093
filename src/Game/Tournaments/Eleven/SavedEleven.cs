namespace Game.Tournaments;

/// <summary>The eleven that the player picked for a team last time: its cricketers' ids in batting order.</summary>
public readonly struct SavedEleven(string key)
{
    /// <summary>Whatever isn't eleven different men of this squad gives way to its default eleven.</summary>
    public List<Cricketer> Load(IReadOnlyList<Cricketer> squad)
    {
        var ids = PlayerPrefsPlus.GetString(key).Split(',');
        var eleven = ids.Select(id => squad.FirstOrDefault(player => $"{player._CricketerId}" == id)).OfType<Cricketer>().Distinct().ToList();
        return ids.Length == CricketersDataHelper.Eleven && eleven.Count == ids.Length ? eleven : Reset(squad);
    }

    public List<Cricketer> Reset(IReadOnlyList<Cricketer> squad)
    {
        var eleven = CricketersDataHelper.GetDefaultPlayingXIFromAllCricketers(squad);
        Save(eleven);
        return eleven;
    }

    public void Save(IEnumerable<Cricketer> eleven) => PlayerPrefsPlus.SetString(key, string.Join(',', eleven.Select(static player => player._CricketerId)));
}
