/*
 * Handles the live match: a player takes a side, his points are submitted, and three boards show
 * the sides, the clubs and the players. Taking a side is sent at once, while points go into the
 * user's queue of writes. The boards are read through Ask, which waits behind the writes of the
 * signed-in player. Points queued for another user object don't hold them back.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using static Game.Backend.REQ_TYPE;
using Hub = Game.Backend.Events.Leaderboards;

namespace Game.Backend;

/// <summary>A side of a live match.</summary>
/// <param name="selected_by">How many players have taken it.</param>
public sealed record LiveTournamentMatchLBEntry(string team_id, int score, int selected_by)
{
    internal static LiveTournamentMatchLBEntry Read(JsonNode side) => new(side["team_id"].Text(), side.Count("score"), side.Count("selected_by"));
}

/// <summary>A club in the table of the live matches.</summary>
public sealed record LiveTournamentTeamLBEntry(string team_id, int global_score, int globally_selected_by, int matches_played, int win, int loose)
{
    /// <summary>
    /// Can be set after reading, unlike the counts, which are fixed when the entry is made.
    /// </summary>
    public int rank { get; set; }

    public int fpRank { get; set; }

    /// <summary>
    /// The counts go to the constructor by position and five of them are ints, so a swapped pair
    /// would still compile. Keep them in the order of the record's parameters.
    /// </summary>
    internal static LiveTournamentTeamLBEntry Read(JsonNode club) =>
        new(club["team_id"].Text(), club.Count("global_score"), club.Count("globally_selected_by"), club.Count("matches_played"), club.Count("win"), club.Count("loose"))
        {
            rank = club.Count("rank"),
            fpRank = club.Count("fpRank"),
        };
}

/// <content>The live match of the day.</content>
public sealed partial class GWManager
{
    /// <summary>
    /// Has the same path as TakeLiveSide, so the body has to tell the server which of the two is
    /// meant: a team and score here, a selected team and the pairing there.
    /// </summary>
    internal static readonly Endpoint SubmitLivePoints = new("LiveTournament_ScoreSubmissionForMatchRequest", HTTP_POST, "leaderboard/set/leaguedata");

    private static readonly Endpoint TakeLiveSide = new("LiveTournament_TeamRegistrationForMatchRequest", HTTP_POST, "leaderboard/set/leaguedata");
    /// <summary>
    /// Shares its path with LiveClubs; the name of the event field, "event_id" or
    /// "global_event_id", is what differs between the two requests.
    /// </summary>
    private static readonly Endpoint LiveSides = new("LiveTournament_GetMatchLeaderBoardRequest", HTTP_GET, "leaderboard/leaguelb");
    private static readonly Endpoint LiveClubs = new("LiveTournament_GetTeamLeaderboardRequest", HTTP_GET, "leaderboard/leaguelb");
    private static readonly Endpoint LivePlayers = new("LiveTournament_GetUerGlobalLeaderBoardRequest", HTTP_GET, "leaderboard/display/overall");

    /// <summary>
    /// Team numbers travel as text. Teams 3 and 7 give a selected_team of "3" and a team_vs_team of
    /// ["3","7"], with the player's own side first.
    /// </summary>
    public static void LiveTournament_SetUserTeamFormMatch(string event_id, GWUser user, int userTeamID, int opponentTeamID, string? tag) =>
        new BaseRequest(TakeLiveSide, tag)
        {
            Body = new JsonObject { ["event_id"] = event_id, ["selected_team"] = Text(userTeamID), ["team_vs_team"] = new JsonArray(Text(userTeamID), Text(opponentTeamID)) },
        }.Execute(_ => Hub.OnTeamRegistrationSucess.Raise(tag), Hub.OnTeamRegistrationFail.Raise);

    /// <summary>The points count once, however often they have to be sent.</summary>
    public static void LiveTournament_SubmittScoreForMatch(string event_id, GWUser user, int userTeamID, int score, string? tag) =>
        user.Writes.Add(new(WriteKind.LivePoints, new() { ["event_id"] = event_id, ["team_id"] = Text(userTeamID), ["score"] = score }, tag));

    /// <summary>
    /// The reply itself is the list of sides, with no object around it, so its elements are read
    /// directly.
    /// </summary>
    public static void LiveTournament_GetMatchLeaderBoard(string event_id, string? tag) => Ask(
        new BaseRequest(LiveSides, tag).AddField("event_id", event_id),
        data => Hub.OnGetMatchLeaderBoardSucess.Raise([.. data.Elements().Select(LiveTournamentMatchLBEntry.Read)], tag),
        Hub.OnGetMatchLeaderBoardFail.Raise);

    /// <summary>
    /// Answers in the shape of the ordinary user board, with the owner's row under "local", so
    /// LBEntry.Own and ReadPage can be used again.
    /// </summary>
    public static void LiveTournament_GetUserGlobalLeaderBoard(GWUser owner, int start, int limit, string lb_id, string? tag) => Ask(
        new BaseRequest(LivePlayers, tag).AddField("start", start).AddField("limit", limit).AddField("lb_id", lb_id),
        data => Hub.OnLiveTournamentUserLBRetrieved.Raise(LBEntry.Own(owner, data?["local"]), ReadPage(data, lb_id), tag),
        Hub.OnLiveTournamentUserLBFailed.Raise);

    public static void LiveTournament_GetTeamLeaderBoard(string event_id, string? tag) => Ask(
        new BaseRequest(LiveClubs, tag).AddField("global_event_id", event_id),
        data => Hub.OnGetTeamLeaderBoardSucess.Raise([.. data.Elements().Select(LiveTournamentTeamLBEntry.Read)], tag),
        Hub.OnGetTeamLeaderBoardFail.Raise);

    /// <summary>
    /// The invariant culture keeps the device's language settings from changing how the number is
    /// written, such as its minus sign.
    /// </summary>
    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
