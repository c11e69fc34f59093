/*
 * Asks the server about seasons and passes the answers on as events of Hub; nothing is returned or
 * kept here. Each method fills an endpoint, turns the reply into records with their Read methods
 * and raises an event. Running, future and past seasons share ListSeasons, while the full list and
 * the details of a season go through RaiseUnlessEmpty. The status and hall of fame fetches have no
 * failure event of their own and report a failure as null.
 */
using System.Globalization;
using static Game.Backend.REQ_TYPE;
using Hub = Game.Backend.Events.PvpSeason;

namespace Game.Backend;

/// <content>The seasons of play against others.</content>
public sealed partial class GWManager
{
    /// <summary>
    /// Replies of the endpoints marked Envelope.V1 are read through their "data" member, those of
    /// the others directly. Whoever changes an envelope has to check the reader as well.
    /// </summary>
    private static readonly Endpoint RunningSeason = new("RunningPvpSeasonRequest", HTTP_GET, "season/info/running") { Envelope = Envelope.V1 };
    private static readonly Endpoint FutureSeason = new("FuturePvpSeasonRequest", HTTP_GET, "season/info/future") { Envelope = Envelope.V1 };
    private static readonly Endpoint PastSeason = new("PastPvpSeasonRequest", HTTP_GET, "season/info/past") { Envelope = Envelope.V1 };
    private static readonly Endpoint AllSeason = new("AllPvpSeasonRequest", HTTP_GET, "event/admin/config/season/list");
    private static readonly Endpoint SeasonDetails = new("SeasonDetailsRequest", HTTP_GET, "event/admin/config/detail/{0}");
    private static readonly Endpoint SeasonLeaderBoard = new("PvpSeasonLeaderBoardRequest", HTTP_GET, "leaderboard/display/overall/");
    private static readonly Endpoint SeasonUserStatus = new("PvpSeasonUserStatusRequest", HTTP_GET, "event/user-state/{0}");
    private static readonly Endpoint SeasonHOF = new("PvpSeasonHOFRequest", HTTP_GET, "event/hof/{0}");
    private static readonly Endpoint AllSeasonHOF = new("PvpAllSeasonHOFRequest", HTTP_GET, "event/hof");
    private static readonly Endpoint SeasonProfile = new("PvpSeasonProfileIdRequest", HTTP_GET, "season/profile-id/{0}/{1}") { Envelope = Envelope.V1 };

    public static void FetchRunningSeason(GWUser user, uint start, uint limit, string? tag) =>
        ListSeasons(RunningSeason, limit, tag, Hub.OnRunningSeasonRetrieved, Hub.OnRunningSeasonRequestFailed);

    public static void FetchFutureSeason(GWUser user, uint start, uint limit, string? tag) =>
        ListSeasons(FutureSeason, limit, tag, Hub.OnFutureSeasonRetrieved, Hub.OnFutureSeasonRequestFailed);

    public static void FetchPastSeason(GWUser user, uint start, uint limit, string? tag) =>
        ListSeasons(PastSeason, limit, tag, Hub.OnPastSeasonRetrieved, Hub.OnPastSeasonRequestFailed);

    /// <summary>
    /// Unlike the three lists above, this one is read from "results", and an empty list raises the
    /// failure event.
    /// </summary>
    public static void FetchAllSeason(GWUser user, uint start, uint limit, string? tag) => new BaseRequest(AllSeason, tag).AddField("limit", limit).Execute(
        data => RaiseUnlessEmpty([.. data.Need("results").Elements().Select(GWPvpSeason.Read)], tag, Hub.OnAllSeasonRetrieved, Hub.OnAllSeasonRequestFailed),
        Hub.OnAllSeasonRequestFailed.Raise);

    /// <summary>
    /// Gives one record for each league of the season. A season without leagues is reported as a
    /// failure.
    /// </summary>
    public static void FetchSeasonDetail(GWUser user, string seasonId, string? tag) => new BaseRequest(SeasonDetails, tag, seasonId).AddField("expand-reward", "true").Execute(
        data => RaiseUnlessEmpty([.. data.Need("tiers").Elements().Select(GWPvpSeasonDetail.Read)], tag, Hub.OnSeasonDetailsRetrieved, Hub.OnSeasonDetailsRetrievalFailed),
        Hub.OnSeasonDetailsRetrievalFailed.Raise);

    /// <summary>
    /// The rows don't tell the league; it stands once in the reply's "group". It is parsed here and
    /// handed to Read, which keeps it for the player's own row. A group that doesn't start with a
    /// number makes int.Parse throw.
    /// </summary>
    public static void FetchSeasonLeaderBoard(GWUser user, string seasonId, int top, int limit, string? tag) => Ask(
        new BaseRequest(SeasonLeaderBoard, tag).AddField("limit", limit).AddField("event_id", seasonId),
        data =>
        {
            // "4:17" is the seventeenth board of the fourth league.
            var tier = int.Parse(data.Need("group").Text().Trim().Split(':')[0], CultureInfo.InvariantCulture);
            Hub.OnSeasonLBRetrieved.Raise([.. data.Need("overall").Elements().Select(row => GWPvpSeasonLB.Read(row, tier))], tag);
        },
        Hub.OnSeasonLBRetrievalFailed.Raise);

    /// <summary>
    /// Success and failure raise the same event, so listeners must expect null. They get the season
    /// id to tell answers apart, but neither the error nor the tag.
    /// </summary>
    public static void FetchUserStatus(string seasonId, GWUser user, string? tag) => Ask(
        new(SeasonUserStatus, tag, seasonId),
        data => Hub.OnSeasonUserStatus.Raise(GWPvpSeasonUserStatus.Read(data), seasonId),
        (_, _) => Hub.OnSeasonUserStatus.Raise(null, seasonId));

    /// <summary>
    /// isLocal makes Read take the player's own rank and score from the reply as well. A failure
    /// comes as null.
    /// </summary>
    public static void FetchHOF(string seasonId, GWUser user, string? tag) => Ask(
        new(SeasonHOF, tag, seasonId),
        data => Hub.OnSeasonHOF.Raise(GWPvpSeasonHOF.Read(data, isLocal: true), seasonId),
        (_, _) => Hub.OnSeasonHOF.Raise(null, seasonId));

    /// <summary>
    /// The request isn't narrowed to seasonId, which only goes back to the listeners with the
    /// event. The halls are read without the player's own place, so localRank and localScore are 0
    /// in each.
    /// </summary>
    public static void FetchAllHOF(string seasonId, GWUser user, int limit, int lbLimit, string? tag) => Ask(
        new BaseRequest(AllSeasonHOF, tag).AddField("limit", limit).AddField("lb-limit", lbLimit),
        data => Hub.OnAllSeasonHOF.Raise([.. data.Need("results").Elements().Select(static hall => GWPvpSeasonHOF.Read(hall, isLocal: false))], seasonId),
        (_, _) => Hub.OnAllSeasonHOF.Raise(null, seasonId));

    /// <summary>
    /// The path depends on the user's mode: "fb" gives season/profile-id/fbid/ and his id, any
    /// other mode season/profile-id/guest/ and his id. With raiseEvent false the request is still
    /// sent, but its outcome isn't told.
    /// </summary>
    public static void SeasonProfileId(GWUser user, bool raiseEvent, string? tag)
    {
        new BaseRequest(SeasonProfile, tag, user.mode == "fb" ? "fbid" : "guest", user.id).AddField("resync", "true").Execute(
            data => Tell(data.Need("data").Need("season_profile_id").Text(), "PASS"),
            (_, _) => Tell("", "FAIL"));

        // Both outcomes share one event: the id with "PASS", or an empty id with "FAIL".
        void Tell(string id, string outcome)
        {
            if (raiseEvent)
                Hub.OnSeasonProfileId.Raise(id, outcome);
        }
    }

    /// <summary>
    /// An empty "data" list is a success here and reaches the listeners as an empty list.
    /// </summary>
    private static void ListSeasons(Endpoint endpoint, uint limit, string? tag, Signal<List<GWPvpSeason>, string?> retrieved, Signal<GWException, string?> failed) =>
        new BaseRequest(endpoint, tag).AddField("limit", limit).Execute(
            data => retrieved.Raise([.. data.Need("data").Elements().Select(GWPvpSeason.Read)], tag),
            failed.Raise);

    /// <summary>
    /// Listeners of the retrieved event can count on at least one element. For an empty list the
    /// failure event brings a GWException made of 0 and two empty texts, so its listeners can't
    /// expect a server's message in it.
    /// </summary>
    private static void RaiseUnlessEmpty<T>(List<T> found, string? tag, Signal<List<T>, string?> retrieved, Signal<GWException, string?> failed)
    {
        if (found.Count > 0)
            retrieved.Raise(found, tag);
        else
            failed.Raise(new(0, "", ""), tag);
    }
}
