namespace Game.Backend.Events;

public static class Leaderboards
{
    public static readonly Signal<GWLeaderboard, string?> OnGlobalLBRetrieved = new();
    public static readonly Signal<GWException, string?> OnGlobalLBFailed = new();

    /// <summary>The player's own row, and the page.</summary>
    public static readonly Signal<LBEntry, GWLeaderboard, string?> OnUserLBRetrieved = new();
    public static readonly Signal<GWException, string?> OnUserLBFailed = new();

    /// <summary>The own row, how many there are, and the board's id.</summary>
    public static readonly Signal<LBEntry, long, string, string?> OnUserLBEntryRetrieved = new();
    public static readonly Signal<GWException, string?> OnUserLBEntryFailed = new();

    /// <summary>The own row, the rows around it, and the top of the board: of that only the length is told.</summary>
    public static readonly Signal<LBEntry, GWLeaderboard, GWLeaderboard, string?> OnUserLBNearbyEntriesRetrieved = new();
    public static readonly Signal<GWException, string?> OnUserLBNearbyEntriesFailed = new();
}
