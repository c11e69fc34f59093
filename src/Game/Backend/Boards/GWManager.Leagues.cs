/*
 * Lists running, future and past events, fetches the details of one, and holds the endpoints
 * through which GWLeague joins. The three lists share a path and are told apart by their "status"
 * field; ListLeagues sends them through Ask and parses the results. Details go straight to
 * Execute, so they don't wait for pending writes.
 */
using static Game.Backend.REQ_TYPE;
using Hub = Game.Backend.Events.Leagues;

namespace Game.Backend;

/// <content>The timed events.</content>
public sealed partial class GWManager
{
    internal static readonly Endpoint JoinEvent = new("LeagueJoinRequest", HTTP_POST, "event/join/{0}");

    /// <summary>
    /// Used when a group joins; it differs from JoinEvent in path, API version and envelope, so the
    /// two can't be exchanged.
    /// </summary>
    internal static readonly Endpoint JoinEventWithGroup = new("LeagueJoinRequest", HTTP_POST, "leagues/{0}/join", Api.V1) { Envelope = Envelope.V2 };

    private const string LeagueList = "event/admin/config/league/list";

    /// <summary>
    /// The three rows differ in name alone; the caller has to add the status that picks the list.
    /// </summary>
    private static readonly Endpoint RunningLeagues = new("RunningLeaguesRequest", HTTP_GET, LeagueList);
    private static readonly Endpoint FutureLeagues = new("FutureLeaguesRequest", HTTP_GET, LeagueList);
    private static readonly Endpoint PastLeagues = new("PastLeaguesRequest", HTTP_GET, LeagueList);
    private static readonly Endpoint LeagueDetails = new("LeagueDetailsRequest", HTTP_GET, "leagues/{0}", Api.V1);

    public static void FetchRunningLeagues(GWUser user, string? tag) =>
        ListLeagues(new BaseRequest(RunningLeagues, tag).AddField("status", "running"), Hub.OnRunningLeaguesRetrieved, Hub.OnRunningLeaguesRequestFailed);

    public static void FetchFutureLeagues(GWUser user, uint start, uint limit, string? tag) => ListLeagues(
        new BaseRequest(FutureLeagues, tag).AddField("status", "future").AddField("start", start).AddField("limit", limit),
        Hub.OnFutureLeaguesRetrieved,
        Hub.OnFutureLeaguesRequestFailed);

    /// <param name="order_by">Names of a league's members.</param>
    public static void FetchPastLeagues(GWUser user, IEnumerable<KeyValuePair<string, SortOrder>> order_by, uint start, uint limit, string? tag)
    {
        var request = new BaseRequest(PastLeagues, tag).AddField("status", "past").AddField("start", start).AddField("limit", limit);
        // Each pair is added as its own order_by, for example "end_time=desc". Whatever isn't
        // SORT_ASC counts as descending.
        foreach (var (name, order) in order_by)
            request.AddField("order_by", $"{name}={(order == SortOrder.SORT_ASC ? "asc" : "desc")}");
        ListLeagues(request, Hub.OnPastLeaguesRetrieved, Hub.OnPastLeaguesRequestFailed);
    }

    /// <summary>
    /// The reply wraps the event in "league", whereas the lists hold the events directly in
    /// "results".
    /// </summary>
    public static void FetchLeagueDetails(string league_id, string? tag) => new BaseRequest(LeagueDetails, tag, league_id).Execute(
        data => Hub.OnLeagueDetailsRetrieved.Raise(GWLeague.Read(data.Need("league")), tag), Hub.OnLeagueDetailsRetrievalFailed.Raise);

    // Prizes are paid as the lists are made, so these too wait for the writes.
    private static void ListLeagues(BaseRequest request, Signal<List<GWLeague>, string?> retrieved, Signal<GWException, string?> failed) => Ask(
        request.AddField("expand-reward", "true"),
        data =>
        {
            // A count of 0 is reported through the failure signal, with code 0 and empty texts.
            // Listeners must therefore expect it when there are simply no events, and not wait for
            // an empty list.
            if (data.Need("count").Whole() < 1)
                failed.Raise(new(0, "", ""), request.TAG);
            else
                retrieved.Raise([.. data.Need("results").Elements().Select(GWLeague.Read)], request.TAG);
        },
        failed.Raise);
}
