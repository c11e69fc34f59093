/*
 * Tests the daily match between two clubs: choosing a side, scoring for it and the table that
 * finished days add up to. Match finds the running event that carries live tournament data, Sides
 * reads its two clubs with their points, and Table reads the standing of all clubs. Most requests
 * go through the game's client, but one test writes to the server directly to send far more wins
 * than a player would. The standing clock decides which match is on.
 */
using Framework;
using Game.Backend;
using Game.Data;
using Game.Tests.Account;
using static Game.Tests.Boards.Answers;
using Hub = Game.Backend.Events.Leaderboards;

namespace Game.Tests.Boards;

/// <summary>The live match of the day: sides, points, and the table of the clubs.</summary>
public sealed class LiveMatchTests : IDisposable
{
    private readonly StandingClock clock = new() { Now = new(2026, 3, 4, 9, 0, 0, TimeSpan.Zero) };
    private readonly OwnServer server;

    public LiveMatchTests()
    {
        server = new(clock);
        server.Play();
        // The ids of the boards come from this static data, so it is fetched, and given two ticks,
        // before a test reads Ids.
        StaticGameData.Instance.FetchBeforeAnyModeClickRelatedData();
        World.Current.Tick(2);
    }

    private static LiveTournamentGlobalConfig Ids => StaticGameData.Instance.liveTournamentGlobalData;

    public void Dispose() => server.Dispose();

    [Fact]
    public void Points_go_once_to_the_side_that_he_took_first()
    {
        var match = Match();
        var (own, other) = Sides(match);
        Take(match, own, other);
        // Taking the same side again is accepted; only the change to the other side below is
        // refused.
        Take(match, own, other);
        Assert.Equal("ERR_SIDE_TAKEN", To(Hub.OnTeamRegistrationFail, () => GWManager.LiveTournament_SetUserTeamFormMatch(match.league_id, Me, other.Id, own.Id, null)).err_str);

        // The reply to the points gets lost, and the game is killed before it can send them again.
        server.Transport = request => request.RequestUri!.AbsolutePath.EndsWith("leaguedata") ? LoseReply(request) : server.Deliver(request);
        foreach (var points in (int[])[0, 500, 500])
            GWManager.LiveTournament_SubmittScoreForMatch(match.league_id, Me, other.Id, points, null);
        GWManager.instance.WaitForReplies();
        server.Transport = null;
        // Starts the game again with the replies still unknown to it. Anything it sends a second
        // time must not be counted a second time.
        server.Play();
        StaticGameData.Instance.FetchBeforeAnyModeClickRelatedData();
        World.Current.Tick(2);
        var (after, otherAfter) = Sides(match);
        // The figures 0, 500, 500 are worth 10 points together: 500 is not taken at face value and
        // its repetition adds nothing.
        Assert.Equal((own.Points + 10, other.Points), (after.Points, otherAfter.Points));

        var (me, players) = To(Hub.OnLiveTournamentUserLBRetrieved, static () => GWManager.LiveTournament_GetUserGlobalLeaderBoard(Me, 0, 100, Ids.userGlobalLB_ID, null));
        Assert.Equal((10, 100), (me.score, players.entries.Count));
    }

    [Fact]
    public void However_often_somebody_wins_he_alone_does_not_decide_the_day()
    {
        var match = Match();
        var (own, other) = Sides(match);
        var stranger = server.Register("stranger");
        // One win is a pair of writes, first 0 and then 10. Repeated 300 times below, that makes
        // 600 writes in a single request.
        var win = string.Join(',', new[] { 0, 10 }.Select(points =>
            $$$"""{"kind":"live points","target":"","body":{"event_id":"{{{match.league_id}}}","team_id":"{{{own.Id}}}","score":{{{points}}}}}"""));
        var (status, _) = server.Ask(
            "PUT", "v2/play/1/writes", $$"""{"writes":[{{string.Join(',', Enumerable.Repeat(win, 300))}}]}""", ("Authorization", stranger.Token), ("writer", "w"), ("write-number", "1"));
        // 300 wins of 10 would be 3000, but one player moves his club by no more than 1000. The
        // request itself still succeeds.
        Assert.Equal((200, own.Points + 1000, other.Points), (status, Sides(match).Item1.Points, Sides(match).Item2.Points));
    }

    [Fact]
    public void In_a_round_each_club_meets_each_other_and_days_that_are_over_make_the_table()
    {
        Assert.All(Table(), static club => Assert.Equal(club.win + club.loose, club.matches_played));
        // Moves on to the first day of a round, when the table holds no finished match.
        while (Table().Sum(static club => club.matches_played) > 0)
            clock.Now += TimeSpan.FromDays(1);
        var pairs = new HashSet<string>();
        // Eight clubs form 8 * 7 / 2 = 28 pairs, so a full round takes 28 days.
        for (var day = 0; day < 28; day++, clock.Now += TimeSpan.FromDays(1))
        {
            var (club, other) = Sides(Match());
            // The smaller id comes first, so A against B and B against A give the same key and a
            // repeated pairing fails.
            Assert.True(pairs.Add($"{Math.Min(club.Id, other.Id)} {Math.Max(club.Id, other.Id)}"));
            var table = Table();
            // Each finished match counts for both clubs, hence twice the number of days. The match
            // of the current day is not in yet: day 0 gives 0.
            Assert.Equal((8, day * 2), (table.Count, table.Sum(static row => row.matches_played)));
            Assert.Equal(table.OrderByDescending(static row => row.global_score), table);
            // A win is worth two points and a loss none.
            Assert.All(table, static row => Assert.Equal((row.win * 2, row.win + row.loose), (row.global_score, row.matches_played)));
        }
        Assert.Equal(Ids.tournamentTeamIDList, Table().Select(static row => int.Parse(row.team_id)).Order());
    }

    private static GWLeague Match() => Running().Single(static league => league.configs.Exists(static section => section.config_type == "LIVE_TOURNAMENT_DATA"));

    private static void Take(GWLeague match, Side own, Side other)
    {
        var answers = 0;
        Hub.OnTeamRegistrationSucess.Add(_ => answers++);
        GWManager.LiveTournament_SetUserTeamFormMatch(match.league_id, Me, own.Id, other.Id, null);
        GWManager.instance.WaitForReplies();
        Assert.NotEqual(0, answers);
    }

    private static (Side, Side) Sides(GWLeague match)
    {
        var sides = To(Hub.OnGetMatchLeaderBoardSucess, () => GWManager.LiveTournament_GetMatchLeaderBoard(match.league_id, null)).ConvertAll(static side => new Side(int.Parse(side.team_id), side.score));
        // The first row serves as his own side merely by position; the tests expect the same order
        // at each later call.
        return (sides[0], sides[1]);
    }

    private static List<LiveTournamentTeamLBEntry> Table() =>
        To(Hub.OnGetTeamLeaderBoardSucess, static () => GWManager.LiveTournament_GetTeamLeaderBoard(Ids.teamPointTableLB_ID, null));

    private async Task<HttpResponseMessage> LoseReply(HttpRequestMessage request)
    {
        (await server.Deliver(request)).Dispose();
        throw new HttpRequestException();
    }

    private readonly record struct Side(int Id, int Points);
}
