/*
 * Plays the timed events through the game's client against an in-process server whose clock stands
 * still until a test moves it. A typical test enters the first running event with a score, moves
 * the clock past its end and looks for the prize in the news, the purse or the reward handler.
 * Requests are answered during WaitForReplies or while the world ticks, so a check must follow one
 * of these. Running()[0] is the one-day event, which the tests rely on for their hours.
 */
using Framework;
using Game.App.Content;
using Game.Backend;
using Game.Backend.Groups;
using Game.Data;
using Game.Tests.Account;
using Game.Services;
using static Game.Tests.Boards.Answers;
using Hub = Game.Backend.Events;

namespace Game.Tests.Boards;

/// <summary>The timed events, from the calendar to the prize, through the game's own client and a real server.</summary>
public sealed class BoardTests : IDisposable
{
    /// <summary>
    /// The start is nine in the morning UTC: 14 hours later the one-day event still runs, 24 hours
    /// later it is over.
    /// </summary>
    private readonly StandingClock clock = new() { Now = new(2026, 3, 4, 9, 0, 0, TimeSpan.Zero) };
    private readonly OwnServer server;
    private readonly ProfileManager player;

    public BoardTests()
    {
        server = new(clock);
        player = server.Play();
    }

    /// <summary>
    /// Looked up anew at each use, so after another Play it belongs to the current helper.
    /// </summary>
    private static AutomaticRewardHandler Rewards => GWHelper.Instance.mAutomaticRewardHandler;

    public void Dispose() => server.Dispose();

    [Fact]
    public void Something_is_always_on_just_over_and_coming()
    {
        for (var day = 0; day < 30; day++, Pass(hours: 24))
        {
            var (running, coming, past) = (
                Running(),
                To(Hub.Leagues.OnFutureLeaguesRetrieved, static () => GWManager.FetchFutureLeagues(Me, 0, 3, null)),
                To(Hub.Leagues.OnPastLeaguesRetrieved, static () => GWManager.FetchPastLeagues(Me, [], 0, 3, null)));
            // The first two running events are ordered by length, one day and then seven; Enter
            // depends on the first.
            Assert.Equal([1, 7], running.Take(2).Select(static league => (league.end_time - league.start_time).Days));
            Assert.All(running, league => Assert.True(league.start_time <= clock.Now.UtcDateTime && clock.Now.UtcDateTime < league.end_time && league.lb_scoring_field == "EV_" + league.league_id));
            Assert.All(coming, league => Assert.True(league.start_time > clock.Now.UtcDateTime));
            Assert.All(past, league => Assert.True(league.end_time <= clock.Now.UtcDateTime));
            Assert.Equal(past.OrderByDescending(static league => league.end_time), past);
            // Three coming and three past events were asked for. With the running ones they must
            // all have different ids, so no event stands in two lists.
            Assert.Equal(running.Count + 6, running.Concat(coming).Concat(past).Select(static league => int.Parse(league.league_id)).Distinct().Count());
            Assert.Contains(running, league => past.TrueForAll(other => other.name != league.name));
        }
    }

    [Fact]
    public void The_second_of_a_hundred_is_paid_once_however_late_and_often_he_asks()
    {
        var league = Enter(380);
        Pass(hours: 14);
        var (own, page) = Nearby(league);
        Assert.Equal((2, 380, 100), ((int)own.rank, own.score, page.total_entries));
        Assert.Equal((380, GWUser.GetNimboPlayerId()), (page.entries[1].score, page.entries[1].user.id));

        Pass(hours: 40 * 24);
        // Read before the news is asked for, because that question is what brings the prize into
        // the purse.
        var gems = player.GetCurrPremiumCurrencyCnt();
        var news = News();
        var reward = Assert.Single((List<GWRewardEntry>)Assert.Single(news).data!);
        Assert.Equal((30, "2", league.league_id), (reward.reward_items["currency:premium"].quantity, news[0].raw_msg["custom"]!["rank"].Text(), news[0].raw_msg["custom"]!["league_id"].Text()));
        // The second question must find nothing, and the purse below grows by 30 once, not by 60.
        Assert.Empty(News());
        Assert.Equal(gems + 30, player.GetCurrPremiumCurrencyCnt());

        World.Current.Tick();
        server.Play("friend's");
        // The waiting reward belongs to one player: the friend sees none, and it is there again
        // when the first player returns.
        Assert.Null(Rewards.GetReadyEventRewardHolderObj());
        server.Play();
        // Read through Instance, since player was taken from the first Play.
        Assert.Equal(gems + 30, ProfileManager.Instance.GetCurrPremiumCurrencyCnt());
        var shown = Rewards.GetReadyEventRewardHolderObj()!;
        Assert.Equal((2, league.name, new RewardBlock(RewardTypeEnum.ePremium, 30)), (shown.GetRank(), shown.GetEventName(), Assert.Single(shown.GetRewardBlockList())));
        Rewards.RemoveObj(shown);
        Assert.Null(Rewards.GetReadyEventRewardHolderObj());
    }

    [Fact]
    public void A_prize_reaches_the_purse_also_while_another_question_is_refused()
    {
        Enter(380);
        Pass(hours: 48);
        // The season id is fetched beforehand, so that only the search for rewards and the refused
        // question are under way together.
        var (season, gems) = (To(Hub.PvpSeason.OnAllSeasonRetrieved, static () => GWManager.FetchAllSeason(Me, 0, 1, null))[0], player.GetCurrPremiumCurrencyCnt());
        Rewards.LookForRewards();
        GWManager.FetchSeasonLeaderBoard(Me, season.season_id!, 0, 20, null);
        GWManager.instance.WaitForReplies();
        Assert.Equal(gems + 30, player.GetCurrPremiumCurrencyCnt());
    }

    [Theory]
    [InlineData("notification")]
    [InlineData("wallet")]
    public void A_prize_reaches_the_purse_also_when_the_answer_that_tells_of_it_is_lost(string lost)
    {
        Enter(380);
        Pass(hours: 48);
        var gems = player.GetCurrPremiumCurrencyCnt();
        server.Transport = async request =>
        {
            // The server handles the request before the reply is thrown away, so it has done its
            // part while the game knows nothing of it.
            var reply = await server.Deliver(request);
            return request.RequestUri!.AbsolutePath.Contains(lost) ? throw new HttpRequestException("The reply is lost.") : reply;
        };
        Rewards.LookForRewards();
        GWManager.instance.WaitForReplies();
        Assert.Equal(gems, player.GetCurrPremiumCurrencyCnt());
        server.Transport = null;
        // Nobody calls LookForRewards again: within six seconds of game time the game has to
        // recover the prize by itself.
        World.Current.Tick(6 * World.TicksPerSecond);
        Assert.Equal(gems + 30, player.GetCurrPremiumCurrencyCnt());
    }

    [Fact]
    public void A_clock_that_was_ahead_and_is_put_right_costs_no_prize_and_brings_none_twice()
    {
        Enter(0);
        Pass(hours: 48);
        // A score of 0 earns nothing, and this early settlement must not close the event for the
        // prize that is won after the clock goes back.
        Assert.Empty(News());
        Pass(hours: -48);
        Enter(380);
        Pass(hours: 48);
        Assert.Single(News());
        Pass(hours: -48);
        Enter(380);
        Pass(hours: 48);
        // The prize was paid in the round before, so entering and finishing the same event again
        // brings no second one.
        Assert.Empty(News());
    }

    [Fact]
    public void A_late_score_counts_for_nothing_and_refuses_none_of_what_was_booked_with_it()
    {
        var league = Enter(40);
        Pass(hours: 24);
        // Both figures travel in one call. The event has ended, so its 400 is ignored and the 40
        // stays, while XP still receives its 7.
        Me.profile_scores.UpdateScores([new(league.lb_scoring_field, "400"), new("XP", "+7")], league.league_id, null);
        GWManager.instance.WaitForReplies();
        var (own, _) = Nearby(league);
        Assert.Equal((54, 40, 7), ((int)own.rank, own.score, Me.profile_scores.scores["XP"]));
    }

    [Fact]
    public void Rivals_rise_in_steps_never_fall_and_are_marked()
    {
        var league = Enter(2);
        var before = new Dictionary<string, double>();
        for (var hour = 0; hour < 14; hour++, Pass(hours: 1))
        {
            var rows = To(Hub.Leaderboards.OnUserLBRetrieved, () => Me.FetchLeaderboards(league.league_id, null, 1, 100, league.league_id, null, null)).Second.entries;
            Assert.Equal(Enumerable.Range(1, 100), rows.Select(static row => (int)row.rank));
            Assert.Equal(rows.OrderByDescending(static row => row.score).Select(static row => row.score), rows.Select(static row => row.score));
            foreach (var rival in rows.Where(static row => row.user.is_bot == true))
            {
                // At the first look there is no earlier score and the default of 0 is used.
                Assert.True(rival.score >= before.GetValueOrDefault(rival.user.attribs["displayname"]));
                before[rival.user.attribs["displayname"]] = rival.score;
            }
        }
        // Rivals are told apart by displayed name. A shared name would leave fewer than 99
        // entries, a name that changed over the hours would make more.
        Assert.Equal(99, before.Count);
        Assert.InRange(before.Values.Max(), 300, 400);
    }

    [Fact]
    public void What_no_screen_asks_is_answered_too()
    {
        var league = Enter(380);
        Assert.Equal(league.name, To(Hub.Leagues.OnLeagueDetailsRetrieved, () => GWHelper.GetEventsDetail(league.league_id)).name);

        var (rank, total) = (0UL, 0L);
        // This event carries four values, which fits no overload of To, so the listener stores
        // them; the wait inside the next To also covers this request.
        Hub.Leaderboards.OnUserLBEntryRetrieved.Add((own, all, _, _) => (rank, total) = (own.rank, all));
        GWHelper.Instance.FetchUserLBEntry(league.league_id, null, null, null);
        var page = To(Hub.Leaderboards.OnGlobalLBRetrieved, () =>
            GWHelper.Instance.FetchGlobalLeaderBoard(league.league_id, league.league_id, GWHelper.LeaderBoardType.GLOBAL, 1, 5, null, null));
        Assert.Equal((100L, page.entries.Single(static row => row.user.is_bot == false).rank), (total, rank));
        // The page starts at rank 1, so his row lies at index rank - 1.
        Assert.Equal((5, 100L, 380.0), (page.entries.Count, page.total_entries, page.entries[(int)rank - 1].score));

        var clan = To(Hub.Groups.Clan.OnClanCreated, static () => GWClan.Create(Me, new Dictionary<string, object?> { ["name"] = "Tailenders" })).Second;
        var (joined, segment) = To(Hub.Leagues.OnLeagueJoined, () => league.JoinLeague(clan, Me, null));
        Assert.Equal((league, "Tailenders"), (joined, ((GWClan)Assert.Single(segment!.members)!).name));
        // A made-up id names a clan the server does not know, which must come back as a failure
        // event.
        clan = new(Guid.NewGuid().ToString(), Me);
        Assert.Equal("ERR_NOT_FOUND", To(Hub.Leagues.OnLeagueJoinFailed, () => league.JoinLeague(clan, Me, null)).err_str);
    }

    /// <summary>
    /// Moves only the clock and runs nothing in the game; negative hours put it back.
    /// </summary>
    private void Pass(int hours) => clock.Now += TimeSpan.FromHours(hours);

    private static GWLeague Enter(int score)
    {
        var league = Running()[0];
        league.JoinLeague(Me, null);
        // For 380 the figures are 0, 190, 0 and 380, and the entry ends at 380, not at 190 + 380;
        // the 0 in between takes nothing away.
        foreach (var sum in (int[])[0, score / 2, 0, score])
            Me.profile_scores.UpdateScores([new(league.lb_scoring_field, $"{sum}")], league.league_id, null);
        GWManager.instance.WaitForReplies();
        return league;
    }

    private static (LBEntry Own, GWLeaderboard Page) Nearby(GWLeague league)
    {
        (LBEntry, GWLeaderboard)? heard = null;
        Hub.Leaderboards.OnUserLBNearbyEntriesRetrieved.Add((own, page, _, _) => heard = (own, page));
        Me.FetchMyLBNearbyEntries(league.league_id, league.league_id, 20, 20, 3, 10, null, null);
        GWManager.instance.WaitForReplies();
        // Without an answer there is no value here and the test fails.
        return heard!.Value;
    }
}
