namespace Game.Backend.Events;

public static class Leaderboards
{
    public static readonly Signal<GWLeaderboard, string?> OnGlobalLBRetrieved = new();
    public static readonly Signal<GWException, string?> OnGlobalLBFailed = new();

    public static readonly Signal<string?> OnTeamRegistrationSucess = new();
    public static readonly Signal<GWException, string?> OnTeamRegistrationFail = new();
    public static readonly Signal<string?> OnScoreSubmissionSucess = new();
    public static readonly Signal<GWException, string?> OnScoreSubmissionFail = new();
    public static readonly Signal<List<LiveTournamentMatchLBEntry>, string?> OnGetMatchLeaderBoardSucess = new();
    public static readonly Signal<GWException, string?> OnGetMatchLeaderBoardFail = new();
    public static readonly Signal<LBEntry, GWLeaderboard, string?> OnLiveTournamentUserLBRetrieved = new();
    public static readonly Signal<GWException, string?> OnLiveTournamentUserLBFailed = new();
    public static readonly Signal<List<LiveTournamentTeamLBEntry>, string?> OnGetTeamLeaderBoardSucess = new();
    public static readonly Signal<GWException, string?> OnGetTeamLeaderBoardFail = new();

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
