namespace Game.Home;

/// <summary>The home screen asks, and the modes tell when they know. It never waits for them.</summary>
public static class HomeNews
{
    /// <summary>The player has come to a screen that shows this mode's news. The mode asks the server, if need be, and tells.</summary>
    public static readonly Signal<HomeEntry> Wanted = new();

    public static readonly Signal<HomeEntry> Told = new();

    private static readonly PerWorld<Dictionary<HomeEntry, IReadOnlyList<ModeNews>>> latest = new(static () => []);

    /// <summary>What was told last. Nothing of a mode that the player can't enter yet.</summary>
    public static IReadOnlyList<ModeNews> Of(HomeEntry entry) =>
        entry.IsShown && !entry.IsCutOff && !entry.IsLocked && latest.Value.TryGetValue(entry, out var news) ? news : [];

    /// <param name="news">In the order in which they are shown.</param>
    public static void Tell(HomeEntry entry, params IReadOnlyList<ModeNews> news)
    {
        latest.Value[entry] = news;
        Told.Raise(entry);
    }
}
