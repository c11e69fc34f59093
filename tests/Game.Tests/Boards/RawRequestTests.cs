/*
 * Sends hand-made requests to the server and checks the bare status codes and JSON, including
 * input that the game's client might never produce. The constructor starts a game and takes a
 * player from it whose token signs the requests. After each test Dispose also demands that the
 * server has recorded no complaint, so a refusal must be an orderly answer and not an internal
 * failure.
 */
using Game.Tests.Account;

namespace Game.Tests.Boards;

/// <summary>Boards, asked past the game's own client.</summary>
public sealed class RawRequestTests : IDisposable
{
    private readonly OwnServer server = new(new StandingClock { Now = new(2026, 3, 4, 9, 0, 0, TimeSpan.Zero) });
    private readonly Stranger player;

    public RawRequestTests()
    {
        server.Play();
        player = Stranger.WhoPlays(server);
    }

    public void Dispose()
    {
        Assert.Empty(server.Complaints);
        server.Dispose();
    }

    [Theory]
    [InlineData(404, "GET", "leaderboard/display/overall/?event_id=2147483641")]
    [InlineData(404, "GET", "leaderboard/display/overall/?event_id=7")]
    [InlineData(400, "GET", "leaderboard/display/overall/?event_id=205161&start=first")]
    [InlineData(409, "GET", "leaderboard/display/overall/?event_id=SEASON")]
    [InlineData(400, "GET", "event/admin/config/league/list?status=all")]
    [InlineData(409, "POST", "event/join/205171")]
    [InlineData(404, "POST", "event/join/205160")]
    [InlineData(404, "GET", "event/user-state/SEASON")]
    [InlineData(404, "GET", "custom/tournament/admin/qualifier/list/5")]
    [InlineData(404, "GET", "custom/tournament/user/leaderboard/all")]
    [InlineData(400, "PUT", "custom/tournament/user/register", """{"phone":7}""")]
    public void What_is_not_there_or_not_open_is_refused(int status, string method, string path, string body = "{}") =>
        player.IsRefused(status, method, path.Replace("SEASON", (string)player.Ask("GET", "event/admin/config/season/list").Reply["data"]!["results"]![0]!["id"]!), body);

    [Fact]
    public void No_score_is_refused_and_none_counts_where_it_does_not_belong()
    {
        player.Ask("PUT", "scores/set", """{"EV_205161":0}""");
        // The running event's 1e12 is cut to 300, and the figures for the other boards vanish
        // without an error. XP, sent in the same request, still counts.
        var (status, reply) = player.Ask("PUT", "scores/set", """{"XP":7,"EV_205161":1e12,"EV_205151":5,"EV_x":5,"LIVE_1":5,"HOF_9":5,"PVP_9":5,"ES_9":5,"override":{"EV_205162":-3}}""");
        Assert.Equal(200, status);
        // Compares only scores above zero whose keys begin with the listed letters, so other
        // stored figures do not matter.
        Assert.Equal(["EV_205161=300", "XP=7"], reply["data"]!["data"]!.AsObject().Where(static score => score.Key[..2] is "XP" or "EV" or "LI" or "HO" or "PV" or "ES" && (double)score.Value! > 0).Select(static score => $"{score.Key}={score.Value}").Order());
    }

    [Fact]
    public void A_figure_that_is_no_number_is_refused_also_when_a_newer_one_is_held()
    {
        player.Ask("PUT", "scores/set", """{"override":{"BALL_PLAY":6,"OPPONENT":1}}""");
        var (status, _) = server.Ask(
            "PUT", "v2/play/1/scores/set", """{"override":{"BALL_PLAY":6,"OPPONENT":"x"}}""",
            ("Authorization", player.Token), ("writer", "other machine"), ("write-number", "1"), ("written-ago", "5000"));
        Assert.Equal(400, status);
    }

    [Fact]
    public void A_board_tells_nothing_of_others_but_name_country_and_score()
    {
        // 300 and 90 add up to the 390 expected below; the second 0 does not wipe out the first
        // figure.
        foreach (var points in (int[])[0, 300, 0, 90])
            player.Ask("PUT", "scores/set", $$"""{"EV_205161":{{points}}}""");
        server.Play("friend's");
        var board = Stranger.WhoPlays(server).Ask("GET", "leaderboard/display/overall/?event_id=205161&start=1").Reply["data"]!;
        // The friend only looks and has not entered, so the one row that is no bot belongs to the
        // first player.
        var other = Assert.Single(board["overall"]!.AsArray(), static row => (bool)row!["attrib"]!["is_bot"]! == false)!;
        // The whole text is compared, so any additional field about him would fail the test; even
        // his profile id is left empty.
        Assert.Equal("""{"rank":1,"score":390,"profile_id":"","attrib":{"is_bot":false}}""", other.ToJsonString());
    }
}
