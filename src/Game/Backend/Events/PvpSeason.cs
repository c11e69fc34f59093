namespace Game.Backend.Events;

public static class PvpSeason
{
    public static readonly Signal<List<GWPvpSeason>, string?> OnRunningSeasonRetrieved = new();
    public static readonly Signal<GWException, string?> OnRunningSeasonRequestFailed = new();
    public static readonly Signal<List<GWPvpSeason>, string?> OnFutureSeasonRetrieved = new();
    public static readonly Signal<GWException, string?> OnFutureSeasonRequestFailed = new();
    public static readonly Signal<List<GWPvpSeason>, string?> OnPastSeasonRetrieved = new();
    public static readonly Signal<GWException, string?> OnPastSeasonRequestFailed = new();

    /// <summary>Never empty: without a season it fails with the code 0.</summary>
    public static readonly Signal<List<GWPvpSeason>, string?> OnAllSeasonRetrieved = new();
    public static readonly Signal<GWException, string?> OnAllSeasonRequestFailed = new();
    public static readonly Signal<List<GWPvpSeasonDetail>, string?> OnSeasonDetailsRetrieved = new();
    public static readonly Signal<GWException, string?> OnSeasonDetailsRetrievalFailed = new();
    public static readonly Signal<List<GWPvpSeasonLB>, string?> OnSeasonLBRetrieved = new();
    public static readonly Signal<GWException, string?> OnSeasonLBRetrievalFailed = new();

    /// <summary>True, the season's id, and the tag.</summary>
    public static readonly Signal<bool, string, string?> OnSeasonJoined = new();

    /// <summary>Also when a change of leagues began, what time it is there, and how many hours that takes. Here it takes none.</summary>
    public static readonly Signal<GWException, DateTime, DateTime, double> OnSeasonJoinFailed = new();

    /// <summary>The new total of the score with that name.</summary>
    public static readonly Signal<GWUser, long, string, string?> OnSeasonScoresUpdated = new();
    public static readonly Signal<GWException, string?> OnSeasonScoreUpdateFailed = new();
    public static readonly Signal<List<GWPvpSeasonMatchMaking>, string?> OnSeasonMMRetrieved = new();
    public static readonly Signal<GWException, string?> OnSeasonMMFailed = new();

    /// <summary>With the season's id. None when the server doesn't answer, or he hasn't finished a round.</summary>
    public static readonly Signal<GWPvpSeasonUserStatus?, string> OnSeasonUserStatus = new();

    /// <summary>The id and "PASS", or nothing and "FAIL".</summary>
    public static readonly Signal<string, string> OnSeasonProfileId = new();

    /// <summary>None when the server doesn't answer.</summary>
    public static readonly Signal<GWPvpSeasonHOF?, string> OnSeasonHOF = new();

    /// <summary>None when the server doesn't answer.</summary>
    public static readonly Signal<List<GWPvpSeasonHOF>?, string> OnAllSeasonHOF = new();
}
