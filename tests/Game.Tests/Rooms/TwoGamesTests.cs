/*
 * Runs two complete games against one server and checks that they agree on results and on what a
 * match costs. Ann's game uses the code loaded here, while Ben's lives in a second copy of it,
 * because static state would otherwise be shared. One clock drives the server and both games, and
 * time passes only through TickAll, which Pass and Until call. The tests pull plugs, idle a player
 * or stop the server at chosen moments, then wait for outcomes, places and balances.
 */
using System.IO.Pipelines;
using Framework;
using Game.Tests.Account;
using Game.Tests.Walk;

namespace Game.Tests.Rooms;

/// <summary>Two whole games in one room of one server.</summary>
public sealed class TwoGamesTests : IDisposable
{
    /// <summary>
    /// Places are compared as text, since Ben's screens are types of the other copy and wouldn't
    /// match the ones here.
    /// </summary>
    private const string Home = "UiLobbyMainScreen";
    private const string Tournament = "UiPvpEsportsMainScreen";

    private readonly WalkClock clock = new();
    private readonly OwnServer server;
    private readonly IFriend ann;
    private readonly IFriend ben;

    public TwoGamesTests()
    {
        server = new(clock);
        ann = new Friend("Ann", server.FolderOf("ann"), 1, server.Client, server.OpenRoomLine, clock);
        // The cast gives the method a delegate type, which an argument passed as an object needs,
        // and one from the base library, which both copies share.
        ben = SecondCopy.Create<IFriend, Friend>("Ben", server.FolderOf("ben"), 2, server.Client, (Func<string, IDuplexPipe>)server.OpenRoomLine, clock);
    }

    public void Dispose()
    {
        // Faults in the second copy don't fail a test by themselves, so they are collected here,
        // before Ben is disposed of.
        Assert.Empty(ben.TakeFaults());
        ben.Dispose();
        ann.Dispose();
        server.Dispose();
    }

    [Fact]
    public void Two_friends_find_each_other_by_a_code_play_and_agree()
    {
        var (hers, his) = (ann.Tickets, ben.Tickets);
        Meet();
        var code = ann.Code;
        Until(HaveBothFinished, minutes: 15);
        AssertTheyAgree();
        Until(() => ann.Place == Home && ben.Place == Home);
        // The host pays one ticket and the guest none.
        Assert.Equal((hers - 1, his), (ann.Tickets, ben.Tickets));

        // For another match he still has her code.
        ann.Host();
        Until(() => ann.Code.Length > 0);
        Assert.Equal(code, ann.Code);
    }

    [Fact]
    public void Two_strangers_meet_in_the_tournament_and_each_is_back_in_it_afterwards()
    {
        ann.PlayAnybody();
        // Ann has to be waiting for an opponent before Ben looks for one, so that the two are
        // brought together.
        Until(() => ann.Place == "UiLobbyVsScreen");
        ben.PlayAnybody();
        Until(HaveBothFinished, minutes: 15);
        AssertTheyAgree();
        Until(() => ann.Place == Tournament && ben.Place == Tournament);
    }

    [Fact]
    public void Who_comes_back_in_time_plays_on_and_both_agree()
    {
        Meet();
        Until(() => ben.IsBatting, minutes: 2);
        // Up to six rounds of 15 seconds away and 20 seconds back, 210 seconds at most, fewer if
        // the match ends first.
        for (var cut = 0; cut < 6 && !HaveBothFinished(); cut++)
        {
            ben.SetPlugged(false);
            Pass(15);
            ben.SetPlugged(true);
            Pass(20);
        }
        Until(HaveBothFinished, minutes: 15);
        AssertTheyAgree();
    }

    /// <summary>The match costs him what it costs anybody: otherwise pulling the plug would save who is behind from paying.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_stays_away_gets_home_without_a_line_and_hears_there_that_he_has_lost(bool isForBoards)
    {
        Meet(isForBoards);
        Until(() => ann.IsBatting && ben.IsBatting, minutes: 2);
        // Read when both are batting, so the price of the match is already taken off. The same
        // figure at the end means that nothing was given back.
        var paid = isForBoards ? ann.Energy : ann.Tickets;
        ann.SetPlugged(false);
        Until(() => ann.IsOwedResult);
        ann.SetPlugged(true);
        // Back in time, she is no longer owed a result, but closing the game must still count as a
        // loss.
        Until(() => !ann.IsOwedResult);
        Assert.True(ann.LosesByClosing, "Who was away for a moment could close the game later, and get back what the match has cost.");
        ann.SetPlugged(false);
        Until(() => ann.IsOwedResult);
        // A moment's return that doesn't last must not wipe out the result she is owed, even 25
        // seconds later.
        ann.ComeBackForAMoment();
        Pass(25);
        Assert.True(ann.IsOwedResult, "Closing the game would lose her what going home wouldn't.");
        Until(() => ben.IsOwedResult);
        Until(() => ben.Outcome.Length > 0 && ann.Place == (isForBoards ? Tournament : Home), minutes: 2);
        // Ben sees his win in the match, while Ann's outcome stays empty: she was sent home
        // without a line and is told there, after plugging in.
        Assert.Equal((true, ""), (ben.Outcome.StartsWith("You win", StringComparison.Ordinal), ann.Outcome));
        ann.SetPlugged(true);
        ann.GoHome();
        Until(() => ann.ToldAtHome.Length > 0, minutes: 2);
        Assert.Equal(("You lose", paid), (ann.ToldAtHome, isForBoards ? ann.Energy : ann.Tickets));
    }

    /// <summary>The room is gone by then; what the match has cost isn't given back.</summary>
    [Fact]
    public void Who_comes_back_after_the_room_has_gone_still_hears_that_he_has_lost()
    {
        Meet();
        Until(() => ann.IsBatting && ben.IsBatting, minutes: 2);
        var paid = ann.Tickets;
        ann.SetIdle(true);
        ann.SetPlugged(false);
        Until(() => ben.Outcome.Length > 0 && ben.Place == Home, minutes: 2);
        // Eleven minutes, counted from when Ben has already seen his result and got home.
        Pass(11 * 60);
        ann.SetIdle(false);
        ann.SetPlugged(true);
        ann.GoHome();
        Until(() => ann.ToldAtHome.Length > 0, minutes: 2);
        Assert.Equal(("You lose", paid), (ann.ToldAtHome, ann.Tickets));
    }

    /// <summary>Both think that they were away for too long; the room knows whether anybody has waited.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_comes_back_too_late_has_lost_unless_the_other_was_away_as_well(bool isOtherAwayToo)
    {
        Meet();
        Until(() => ann.IsBatting && ben.IsBatting, minutes: 2);
        ann.SetIdle(true);
        ben.SetIdle(true);
        ann.SetPlugged(false);
        // Ann is away for 50 seconds in all, and Ben either for the last 45 of them or not at all.
        Pass(5);
        ben.SetPlugged(!isOtherAwayToo);
        Pass(45);
        Assert.Equal((true, isOtherAwayToo), (ann.WasAway, ben.WasAway));
        ann.SetIdle(false);
        ben.SetIdle(false);
        ann.SetPlugged(true);
        ben.SetPlugged(true);
        // If both were away nobody has waited in vain, so the match must resume before it is
        // played to its end.
        if (isOtherAwayToo)
            Until(() => ann.IsBatting && ben.IsBatting);
        Until(HaveBothFinished, minutes: 15);
        if (isOtherAwayToo)
            AssertTheyAgree();
        else
            Assert.Equal((true, true, "You were away for too long."), (ann.Outcome.StartsWith("You lose", StringComparison.Ordinal), ben.Outcome.StartsWith("You win", StringComparison.Ordinal), ann.Reason));
    }

    /// <summary>He may even have closed the game by then.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_goes_home_after_his_innings_hears_there_how_the_match_ended(bool isForBoards)
    {
        Meet(isForBoards);
        Until(() => ann.IsBatting && ben.IsBatting, minutes: 2);

        // While his line is down his next ball waits.
        while (!ann.IsAwaitingResult && ann.Outcome.Length == 0)
        {
            // Ben is connected for 5 seconds in every 25, which holds his innings back so that Ann
            // finishes hers first and is left awaiting the result.
            ben.SetPlugged(false);
            Pass(20);
            ben.SetPlugged(true);
            Pass(5);
        }
        ann.GoHome();
        Until(() => ben.Outcome.Length > 0, minutes: 15);
        Until(() => ann.ToldAtHome.Length > 0, minutes: 2);
        // Ben's outcome has parts separated by a bar. The second must begin with exactly what Ann
        // was told at home; if that has 8 letters, the first 8 of the part are compared.
        Assert.Equal((ann.ToldAtHome, ""), (ben.Outcome.Split('|')[1][..ann.ToldAtHome.Length], ann.Outcome));
    }

    [Fact]
    public void A_computer_bats_its_last_balls_at_once_for_who_wants_to_go()
    {
        ann.PlayAnybody();
        Until(() => ann.IsAwaitingResult, minutes: 15);
        ann.GoHome();
        // A tenth of a minute is six seconds, too short for balls played at the usual pace.
        Until(() => ann.Outcome.Length > 0, minutes: 0.1);
    }

    [Fact]
    public void Without_the_server_a_match_for_the_boards_costs_no_energy()
    {
        ann.PlayAnybody();
        Until(() => ann.Place == "UiLobbyVsScreen");
        // Read before Ben joins and so before the match is paid for; the check below shows that
        // one energy is then taken.
        var energy = ann.Energy;
        ben.PlayAnybody();
        Until(() => ann.IsBatting && ben.IsBatting, minutes: 2);
        Assert.Equal(energy - 1, ann.Energy);
        server.Stop();
        Until(() => !ann.IsBatting && !ben.IsBatting, minutes: 2);
        server.Start();
        ann.GoHome();
        Until(() => ann.Energy == energy, minutes: 5);
    }

    /// <summary>A server that comes back knows none of its rooms.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_the_server_both_get_home_and_nobody_has_paid(bool isOnlyRestarted)
    {
        // Taken before the meeting, because hosting costs a ticket and the test is about getting
        // it back.
        var hers = ann.Tickets;
        Meet();
        Until(() => ann.IsBatting && ben.IsBatting, minutes: 2);
        server.Stop();
        if (isOnlyRestarted)
        {
            Pass(3);
            server.Start();
        }
        Until(() => ann.Place == Home && ben.Place == Home, minutes: 2);
        server.Start();
        if (!isOnlyRestarted)
            ann.GoHome();
        // If the server was merely restarted, the ticket must be back within six seconds of both
        // being home. If it was down until now, up to five minutes are allowed.
        Until(() => ann.Tickets == hers, minutes: isOnlyRestarted ? 0.1 : 5);
    }

    private void Meet(bool isForBoards)
    {
        if (!isForBoards)
        {
            Meet();
            return;
        }
        ann.PlayAnybody();
        Until(() => ann.Place == "UiLobbyVsScreen");
        ben.PlayAnybody();
    }

    private void Meet()
    {
        ann.Host();
        Until(() => ann.Code.Length > 0);
        // The code is typed in small letters to show that case doesn't matter.
        ben.Join(ann.Code.ToLowerInvariant());
    }

    private bool HaveBothFinished() => ann.Outcome.Length > 0 && ben.Outcome.Length > 0;

    private void AssertTheyAgree()
    {
        Assert.True(FriendsMatch.Agree(ann.Outcome, ben.Outcome), $"{ann.Outcome} against {ben.Outcome}");
    }

    private void Pass(double seconds)
    {
        for (var tick = 0; tick < seconds * World.TicksPerSecond; tick++)
            TickAll();
    }

    private void TickAll()
    {
        // The clock moves first, so that both games see the new time in the same round.
        clock.Tick();
        ann.Tick();
        ben.Tick();
    }

    /// <summary>
    /// The limit is in the games' time, not the machine's: half a minute by default. The condition
    /// is tested before each tick, so one that already holds lets no time pass.
    /// </summary>
    private void Until(Func<bool> isSo, double minutes = 0.5)
    {
        for (var tick = 0; !isSo(); tick++)
        {
            Assert.True(tick < minutes * 60 * World.TicksPerSecond, $"They are stuck at {ann.Place} and {ben.Place}.");
            TickAll();
        }
    }
}
