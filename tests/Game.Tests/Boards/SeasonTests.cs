/*
 * Plays the ranked PvP season through the client's own calls against a real server whose clock the
 * tests move. The constructor steps that clock until the season the server answers with began no
 * more than a day ago, which leaves room for several 48-hour rounds. A test then joins, posts
 * matches, moves the clock and reads back board, status, offers or inbox. The private helpers wait
 * for the replies to what they send, so steps run strictly in order. Calling server.Play with
 * another name changes who is playing, while server, clock and season stay the same.
 */
using Game.Backend;
using Game.Home;
using Game.Services;
using Game.Tests.Account;
using static Game.Tests.Boards.Answers;
using Hub = Game.Backend.Events.PvpSeason;

namespace Game.Tests.Boards;

/// <summary>The season of play against others, through the game's own client and a real server.</summary>
public sealed class SeasonTests : IDisposable
{
    /// <summary>
    /// Eleven player ids, sent as the line-up in Play and expected back unchanged when another
    /// player is offered that innings.
    /// </summary>
    private const string India = "1,2,3,4,5,6,7,8,9,10,11";

    // A Monday on which a season begins.
    private readonly StandingClock clock = new() { Now = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero) };
    private readonly OwnServer server;

    public SeasonTests()
    {
        server = new(clock);
        server.Play();
        // Season() is asked anew after each step, because the server can answer with a later
        // season once the running one is over. The loop ends at once if the season is at most a
        // day old.
        while (Season().start_time < clock.Now.UtcDateTime.AddDays(-1))
            clock.Now += TimeSpan.FromDays(1);
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_round_is_closed_once_however_long_he_stays_away()
    {
        var season = Join();
        Assert.Equal((20, 0L, 20), Own(Board(season)));
        for (var match = 0; match < 3; match++)
            Post(season, 100);
        // The three matches before make 300 of the final 450. This oversized score and the next
        // one, sent without the zero that begins a match, may therefore add only 150 between them.
        Post(season, 100_000);
        GWPvpSeason.UpdateScore(season.lb_scoring_field!, $$"""{"{{season.lb_scoring_field}}":100}""", Me);
        GWManager.instance.WaitForReplies();
        Assert.Equal((1, 450L, 20), Own(Board(season)));

        // Ten days are five rounds of 48 hours. He is on no board until he joins again, yet his
        // status still tells of the round he played, with its rank 1 and its 450 points.
        clock.Now += TimeSpan.FromDays(10);
        Assert.Equal("ERR_NOT_ON_BOARD", To(Hub.OnSeasonLBRetrievalFailed, () => GWManager.FetchSeasonLeaderBoard(Me, season.season_id!, 0, 20, null)).err_str);
        Assert.Equal(new GWPvpSeasonUserStatus(1, 2, 1, 450), Status(season));
        Join();
        var board = Board(season);
        // One round won and the others missed make one step, from tier 1 to tier 2, and the new
        // board starts at 0 points.
        Assert.Equal((2, 0L), (board.Single(static row => row.local_user).tier_id, board.Single(static row => row.local_user).trophy));

        // A match that outlasts its round counts in the next one. Who doesn't play isn't demoted.
        clock.Now += TimeSpan.FromDays(2);
        // The round he joined ended with the two days, so these 31 points must not appear as a
        // result of it: Status stays null, and they turn up on the board he joins next.
        Post(season, 31);
        Assert.Null(Status(season));
        Join();
        Assert.Equal(31, Own(Board(season)).Score);
        Assert.Equal(2, Board(season).Single(static row => row.local_user).tier_id);

        // The inbox is the second witness that the round was closed once: just one advancement
        // letter, for rank 1, despite the joins and status requests since.
        UserInbox.Instance.FetchInboxData();
        GWManager.instance.WaitForReplies();
        var letters = UserInbox.Instance.mInboxData!.rewardMessages.Where(static letter => letter.attrib.rewardTye == InBoxRewardType.SEASON_ADVANCEMENT).ToList();
        Assert.Equal((1, "Village"), (Assert.Single(letters).attrib.rank, letters[0].attrib.event_details.tier_name));
    }

    [Fact]
    public void Who_only_begins_his_matches_is_demoted_like_who_loses_them()
    {
        var season = Join();
        Post(season, 400);
        clock.Now += TimeSpan.FromDays(2);
        Join();
        // A score of 0 is what Post sends to begin a match. No result follows, and the round still
        // has to end in a step down from tier 2 to tier 1.
        GWPvpSeason.UpdateScore(season.lb_scoring_field!, $$"""{"{{season.lb_scoring_field}}":0}""", Me);
        GWManager.instance.WaitForReplies();
        clock.Now += TimeSpan.FromDays(2);
        Assert.True(Status(season) is { old_tier: 2, new_tier: 1 });
    }

    [Fact]
    public void A_match_that_was_begun_before_an_update_of_the_server_brings_its_points()
    {
        var season = Join();
        GWPvpSeason.UpdateScore(season.lb_scoring_field!, $$"""{"{{season.lb_scoring_field}}":0}""", Me);
        GWManager.instance.WaitForReplies();
        server.Stop();
        // Rewriting happens between Stop and Start, so the server comes up with no begun match on
        // record and with migration 4 of the seasons not marked as done. The 32 points sent
        // afterwards must count all the same.
        server.Rewrite("delete from begun_matches; delete from migrations where module = 'seasons' and number = 4");
        server.Start();
        GWPvpSeason.UpdateScore(season.lb_scoring_field!, $$"""{"{{season.lb_scoring_field}}":32}""", Me);
        GWManager.instance.WaitForReplies();
        Assert.Equal(32, Own(Board(season)).Score);
    }

    [Fact]
    public void A_clock_that_was_ahead_and_is_put_right_costs_no_round()
    {
        // Joining while the clock is ten days ahead leaves the server with a round that lies in
        // the future once the clock goes back. The second Join, the score and the closing two days
        // later must work as if that had not happened.
        clock.Now += TimeSpan.FromDays(10);
        Join();
        clock.Now -= TimeSpan.FromDays(10);
        var season = Join();
        Post(season, 32);
        Assert.Equal(32, Own(Board(season)).Score);
        clock.Now += TimeSpan.FromDays(2);
        Assert.Equal(32, Status(season)?.score);
    }

    [Fact]
    public void Who_was_passed_over_is_not_met_and_who_was_played_is()
    {
        var season = Join();
        foreach (var name in new[] { "Asha", "Bela", "Cira", "Dov", "Emil", "Fenn" })
        {
            server.Play(name);
            Join();
            Play(season, name, rate: 9);
            // Five minutes between innings give each its own time, which makes the order of newest
            // first certain.
            clock.Now += TimeSpan.FromMinutes(5);
        }
        server.Play();
        Assert.Equal(["Fenn", "Emil", "Dov", "Cira", "Bela"], Offered());
        // Asha, the sixth, did not fit among the first five offered, so she now leads. Those who
        // were shown but not played stay available, newest first, and Bela drops off the end.
        Assert.Equal(["Asha", "Fenn", "Emil", "Dov", "Cira"], Offered());
        // Opponent counts from zero within the latest offer: 4 is Cira, who is missing from the
        // next list while the other five remain.
        Post(season, 33, opponent: 4);
        Assert.Equal(["Fenn", "Emil", "Dov", "Bela", "Asha"], Offered());

        IEnumerable<string?> Offered() => Opponents(season).Select(static opponent => opponent.display_name);
    }

    [Fact]
    public void Friends_meet_each_others_newest_innings_and_otherwise_rivals_and_bots()
    {
        var season = Join();
        var alone = Opponents(season);
        Assert.Equal((5, 3), (alone.Count, alone.Count(static opponent => !opponent.is_bot)));
        // None of the names on page 0 may come back on pages 1 to 3.
        Assert.Empty(alone.IntersectBy(Enumerable.Range(1, 3).SelectMany(page => Opponents(season, page)).Select(static later => later.display_name), static first => first.display_name));
        // Nobody else has played on this server yet, so even the three who aren't marked as bots
        // must look plausible: eleven different players, a run rate from 5 to 8 and a rating over
        // 500.
        Assert.All(alone.Where(static opponent => !opponent.is_bot), static rival => Assert.True(rival.teamLineUp!.Distinct().Count() == 11 && rival.run_rate is >= 5 and <= 8 && rival.team_rating > 500));
        Play(season, "Asha", rate: 12);

        server.Play("friend's");
        Join();
        Assert.Equal(2, Board(season).Count(static row => !row.isBot));
        var first = Opponents(season)[0];
        Assert.Equal(("Asha", 12, India), (first.display_name, first.run_rate, string.Join(',', first.teamLineUp!)));
        Assert.Equal("Asha", Opponents(season)[0].display_name);
        // Post names opponent 0 by default, here Asha, who led the last offer. She is now met, and
        // Bela is the player himself, so neither may be offered.
        Play(season, "Bela", rate: 9);
        Assert.DoesNotContain(Opponents(season), static opponent => opponent.display_name is "Asha" or "Bela");

        server.Play();
        Assert.Equal("Bela", Opponents(season)[0].display_name);
        Play(season, "Asha", rate: 40);
        server.Play("friend's");
        Assert.DoesNotContain(Opponents(season), static opponent => opponent.display_name == "Asha");
    }

    [Fact]
    public void Each_season_has_five_leagues_and_its_best_stay_in_the_hall()
    {
        var season = Season();
        Assert.Equal((5, 48, 28), (season.season_max_tier, season.advancement_hours, (season.end_time - season.start_time).Days));
        var tiers = To(Hub.OnSeasonDetailsRetrieved, () => GWManager.FetchSeasonDetail(Me, season.season_id!, null));
        Assert.Equal([1, 2, 3, 4, 5], tiers.Select(static tier => tier.tier_id));

        List<GWPvpSeasonHOF>? halls = null;
        Hub.OnAllSeasonHOF.Add((heard, _) => halls = heard);
        GWHelper.Instance.GetAllSeasonHOF(season.season_id!, null, 10, 50, null);
        GWManager.instance.WaitForReplies();
        Assert.Equal(3, halls!.Count);
        // Equal counts before and after Distinct mean that no two halls share the same best score.
        Assert.Equal(halls.Count, halls.Select(static hall => hall.hof[0].score).Distinct().Count());
        Assert.All(halls, static hall => Assert.True(hall.hof.Count == 50 && hall.status == "past" && hall.hof[0].score > hall.hof[49].score));
    }

    private static GWPvpSeason Season() => To(Hub.OnAllSeasonRetrieved, static () => GWManager.FetchAllSeason(Me, 0, 1, null)).Single();

    /// <summary>
    /// Joins twice on purpose: the second request must be answered as joined too, not refused. Each
    /// call counts in its own variable, so handlers added by earlier calls can't disturb the count
    /// of 2.
    /// </summary>
    private static GWPvpSeason Join()
    {
        var (season, joined) = (Season(), 0);
        Hub.OnSeasonJoined.Add((_, _, _) => joined++);
        season.JoinSeason(Me, null);
        GWManager.instance.WaitForReplies();
        season.JoinSeason(Me, null);
        GWManager.instance.WaitForReplies();
        Assert.Equal(2, joined);
        return season;
    }

    private static List<GWPvpSeasonLB> Board(GWPvpSeason season) => To(Hub.OnSeasonLBRetrieved, () => GWManager.FetchSeasonLeaderBoard(Me, season.season_id!, 0, 20, null));

    /// <summary>
    /// Single throws unless the board has exactly one row of the local user, so this also checks
    /// that he is on it once.
    /// </summary>
    private static (int Rank, long Score, int Total) Own(List<GWPvpSeasonLB> board) => (board.Single(static row => row.local_user).rank, board.Single(static row => row.local_user).trophy, board.Count);

    /// <summary>
    /// Gives null if no status was heard by the time the replies are in, which is how a round
    /// without a result of his shows.
    /// </summary>
    private static GWPvpSeasonUserStatus? Status(GWPvpSeason season)
    {
        GWPvpSeasonUserStatus? told = null;
        Hub.OnSeasonUserStatus.Add((status, _) => told = status);
        GWManager.FetchUserStatus(season.season_id!, Me, null);
        GWManager.instance.WaitForReplies();
        return told;
    }

    // A match begins with what it may cost him.
    private static void Post(GWPvpSeason season, int points, double rate = 8, int opponent = 0)
    {
        GWPvpSeason.UpdateScore(season.lb_scoring_field!, $$"""{"{{season.lb_scoring_field}}":0}""", Me);
        // The space before the last brace is needed: three braces close the placeholder and the
        // override object, and a fourth directly after them would not compile in a raw string with
        // two dollar signs.
        GWPvpSeason.UpdateScore(season.lb_scoring_field!, $$"""{"{{season.lb_scoring_field}}":{{points}},"override":{"RUN_RATE":{{rate}},"BALL_PLAY":12,"OPPONENT":{{opponent}}} }""", Me);
        GWManager.instance.WaitForReplies();
    }

    /// <summary>
    /// Name and line-up go out before the score, so that the innings others are offered carries
    /// them.
    /// </summary>
    private static void Play(GWPvpSeason season, string name, double rate)
    {
        GWHelper.Instance.SetPvpTeamData(1, India, null);
        GWHelper.Instance.SetDisplayName(name, null);
        Post(season, 33, rate);
    }

    private static List<GWPvpSeasonMatchMaking> Opponents(GWPvpSeason season, int page = 0) =>
        To(Hub.OnSeasonMMRetrieved, () => season.MatchMaking(Me, "streak-0", page, "NORMAL"));
}
