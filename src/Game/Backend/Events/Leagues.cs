namespace Game.Backend.Events;

/// <summary>An empty list comes as a failure with the code 0.</summary>
public static class Leagues
{
    public static readonly Signal<List<GWLeague>, string?> OnRunningLeaguesRetrieved = new();
    public static readonly Signal<GWException, string?> OnRunningLeaguesRequestFailed = new();
    public static readonly Signal<List<GWLeague>, string?> OnFutureLeaguesRetrieved = new();
    public static readonly Signal<GWException, string?> OnFutureLeaguesRequestFailed = new();
    public static readonly Signal<List<GWLeague>, string?> OnPastLeaguesRetrieved = new();
    public static readonly Signal<GWException, string?> OnPastLeaguesRequestFailed = new();
    public static readonly Signal<GWLeague, string?> OnLeagueDetailsRetrieved = new();
    public static readonly Signal<GWException, string?> OnLeagueDetailsRetrievalFailed = new();

    /// <summary>The league as it was joined, and the group of players into which the player came, if there is one.</summary>
    public static readonly Signal<GWLeague, GWLeagueSegmentInfo?, string?> OnLeagueJoined = new();
    public static readonly Signal<GWException, string?> OnLeagueJoinFailed = new();
}
