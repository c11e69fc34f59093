/*
 * Checks RoomHouse and its rooms in memory, with commands given through Player and answers read
 * from the last Answered report. Time stands still unless a test moves it, mostly through Pass,
 * which ticks the clock and then has the house review its rooms. StartMatch puts a fresh Ann in
 * the host's seat and a fresh Ben in the guest's under a new code, and PlayInnings bats for one of
 * them at the quickest pace the room accepts. Whoever leaves comes back as a new Player with the
 * same name, whose list of reports starts empty.
 */
using Game.Tests.Walk;
using Server.Rooms;
using Wire;

namespace Game.Tests.Rooms;

/// <summary>The rules of a room, without a line: two players, a stranger and a clock.</summary>
public sealed class RoomHouseTests
{
    private const string Ground = "Tarnwick_stadium";

    private static readonly RoomCall Eleven = new(RoomCall.SetOpponent, [.. Enumerable.Range(1, 11)]);
    private static readonly RoomCall Begin = new(RoomCall.LoadGame, Stadium: Ground);

    private readonly WalkClock clock = new();
    /// <summary>
    /// Filled by the callback given to the house, which reports how a match that a player has named
    /// came out.
    /// </summary>
    private readonly List<(string Player, string Match, int Result)> kept = [];
    private readonly RoomHouse house;
    private readonly Player cid;
    private Player ann;
    private Player ben;
    private string code = "A7KQ29";
    /// <summary>
    /// Counts the matches begun in one test, so that each StartMatch gets a code of its own:
    /// A7KQ21, A7KQ22 and so on.
    /// </summary>
    private int rooms;

    public RoomHouseTests()
    {
        // The small numbers are what the tests reckon with: teams 1 and 2, players 1 to 30, one
        // ground, eighteen balls and two boosters for an innings.
        house = new(new RoomRules([1, 2], Enumerable.Range(1, 30), [Ground], ballsOfInnings: 18, boosters: 2), clock, (player, match, result) => kept.Add((player, match, result)));
        (ann, ben, cid) = (new(house, "Ann"), new(house, "Ben"), new(house, "Cid"));
    }

    [Fact]
    public void Two_share_a_room_by_its_code_and_hear_everything_in_one_order()
    {
        Assert.Equal(Answer.Done, ann.Do(house.Create, code));
        Assert.Equal(Answer.CodeIsTaken, ben.Do(house.Create, code));
        Assert.Equal(Answer.NoSuchRoom, ben.Do(house.Join, "ZZZZZZ"));
        Assert.Equal(Answer.Done, ben.Do(house.Join, code));
        Assert.Equal(Answer.RoomIsFull, cid.Do(house.Join, code));
        Assert.Equal((Side.Host, true), (ann.Room.Own, ann.Room.IsNew));
        Assert.Equal((Side.Guest, Side.Host, 2), (ben.Room.Own, ben.Room.Master, ben.Room.Seats.Length));

        (ann.Heard, ben.Heard) = ([], []);
        ben.Say(new PlayerValues(TeamId: 2, BatPower: 700, BowlPower: 800));
        ann.Say(new PlayerValues(TeamId: 1));
        ann.Say(new PlayerValues(CountDown: 3));
        Assert.Equal([Side.Guest, Side.Host, Side.Host], ann.Heard.Where(static report => report.News == News.PlayerChanged).Select(static report => report.Side));
        // Answers go only to the one who asked, so they are left out. What remains must be the
        // same for both, a player's own changes included.
        Assert.Equal(ann.Heard.Where(static report => report.News != News.Answered), ben.Heard.Where(static report => report.News != News.Answered));
    }

    [Fact]
    public void Nobody_speaks_for_another_or_says_what_the_rules_forbid()
    {
        StartMatch();
        // Each value breaks one rule: a team outside 1 and 2, too much power, a countdown from the
        // guest, an unknown result, markup in a name, and a name of 49 characters.
        Assert.All(
            (PlayerValues[])[new(TeamId: 9), new(BatPower: 5001), new(CountDown: 3), new(Result: 3), new(Mom: "<color=red>"), new(Mom: new('x', 49))],
            said => Assert.Equal(Answer.Refused, ben.Say(said)));
        var eleven = Enumerable.Range(1, 11).ToArray();
        // The line-ups are twelve players, then eleven with number 2 twice, then eleven with a 99
        // that the rules do not know. LoadGame fails here because Ben is the guest, though the
        // ground itself is a good one.
        Assert.All(
            (RoomCall[])
            [
                new(RoomCall.SetOpponent, [.. eleven, 12]), new(RoomCall.SetOpponent, [.. eleven[1..], 2]), new(RoomCall.SetOpponent, [.. eleven[1..], 99]),
                new(RoomCall.LoadGame, Stadium: Ground), new(RoomCall.PowerPlayState, State: true, Stadium: "../x"), new("Quit"), new(RoomCall.SendScore, Balls: []),
                new(RoomCall.SendScore, Balls: [new("<b>", 0, 0, 1, 1, 0, false, false)]), new(RoomCall.SendScore, Balls: [null!]),
                new(RoomCall.SendScore, Balls: [new(new('0', 7000), 0, 0, 0, 0, 0, false, false)]),
                new(RoomCall.ForceResult, State: false),
            ],
            call => Assert.Equal(Answer.Refused, ben.Call(call)));
        Assert.Equal(Answer.Refused, ann.Call(new(RoomCall.LoadGame, Stadium: "../x")));
        // Cid has no seat, so this refusal comes from Player's own InRoom and does not reach a
        // room.
        Assert.Equal(Answer.Refused, cid.Bat(1, 1, 0));
    }

    [Fact]
    public void Who_sends_his_balls_on_and_on_does_not_fill_the_line_of_the_other_one()
    {
        StartMatch();
        Pass(60);
        ben.Bat(1, 1, 0);
        var list = new RoomCall(RoomCall.SendScore, Balls: [.. Enumerable.Repeat(new ScoredBall("1", 0, 0, 1, 1, 0, false, false), 64)]);
        ann.Heard = [];
        // The clock stands still during all 1800 calls, so no passing time can make room for more.
        // Ann may hear 200 reports at most, and Ben's next score must still be taken after the
        // flood.
        for (var call = 0; call < 1800; call++)
            ben.Call(list);
        Assert.InRange(ann.Heard.Count, 18, 200);
        Assert.Equal(Answer.Done, ben.Bat(2, 2, 0));
    }

    /// <summary>The most that one ball can bring, and then each part of it once more.</summary>
    [Fact]
    public void An_innings_grows_by_one_ball_at_a_time()
    {
        ann.Do(house.Create, code);
        // A possible score is refused all the same, because Ann sits alone and no match has begun.
        Assert.Equal(Answer.Refused, ann.Bat(6, 1, 0));
        StartMatch();
        // A minute in hand keeps the pace of deliveries out of it, so the refusals below come from
        // the size of the step alone.
        Pass(60);
        Assert.Equal(Answer.Done, ben.Bat(12, 0, 0));
        Assert.Equal(Answer.Refused, ben.Bat(25, 0, 0));
        Assert.Equal(Answer.Done, ben.Bat(24, 1, 1));
        // Measured from 24 runs, 1 ball and 1 wicket: thirteen runs at once, two balls at once,
        // two wickets at once, and then runs, balls and wickets that go backwards. A refused score
        // leaves the old one standing, so each is compared with the same 24, 1, 1.
        Assert.All(
            (Score[])[new(37, 2, 1), new(24, 3, 1), new(24, 2, 3), new(23, 2, 1), new(24, 0, 1), new(24, 2, 0)],
            said => Assert.Equal(Answer.Refused, ben.Bat(said.Runs, said.Balls, said.Wickets)));
        Assert.Equal(Answer.Done, ben.Bat(30, 2, 2));
        // The list of balls has to agree with the score already given. It stands at 30 for 2 after
        // 2 balls, so a ball that ends at 31 is refused, while a list that ends at 30 is accepted.
        Assert.Equal(Answer.Refused, ben.Call(new(RoomCall.SendScore, Balls: [new("6", 0, 0, 31, 2, 2, false, false)])));
        Assert.Equal(Answer.Done, ben.Call(new(RoomCall.SendScore, Balls: [new("6", 0, 0, 24, 1, 1, false, false), new("W", 0, 1, 30, 2, 2, false, false)])));

        PlayInnings(ann, 20, 10, 10);
        // Ten wickets are down after ten balls, so there is no eleventh ball although the innings
        // allows eighteen.
        Assert.Equal(Answer.Refused, ann.Bat(21, 11, 10));
    }

    /// <summary>Each ball could be true; all of them are not.</summary>
    [Fact]
    public void No_innings_has_a_third_booster_thirteen_wides_or_a_ball_a_second()
    {
        StartMatch();
        Pass(110);
        // Twelve runs off one ball take a booster. The first two such steps, to 12 and 24, use up
        // both, so 36 is refused. The same third ball with 31, a step of seven, is accepted.
        Assert.Equal([Answer.Done, Answer.Done, Answer.Refused, Answer.Done], ((int[])[12, 24, 36, 31]).Select((runs, ball) => ben.Bat(runs, Math.Min(ball + 1, 3), 0)));
        // The ball count stays at 3, so each further run can only be an uncounted delivery. Of
        // twenty tries just MostUncounted are accepted.
        Assert.Equal(InningsWatch.MostUncounted, Enumerable.Range(1, 20).Count(wide => ben.Bat(31 + wide, 3, 0) == Answer.Done));

        StartMatch();
        // Time for four and a half deliveries buys four. After the fourth the rest fail, the fifth
        // for want of time and the later ones also because they skip balls.
        Pass(4.5 * InningsWatch.SecondsADelivery);
        Assert.Equal(4, Enumerable.Range(1, 18).Count(ball => ben.Bat(6 * ball, ball, 0) == Answer.Done));
    }

    /// <summary>Ann has played her eighteen balls for twenty. Whatever Ben says of the result, it follows from the two innings, and not before.</summary>
    [Theory]
    [InlineData(19, 18, 0, Outcome.Lost)]
    [InlineData(20, 18, 0, Outcome.Tie)]
    [InlineData(20, 12, 10, Outcome.Tie)]
    [InlineData(21, 2, 0, Outcome.Won)]
    [InlineData(20, 17, 9, null)]
    public void The_room_decides_by_the_two_innings(int runs, int balls, int wickets, int? bens)
    {
        // Ann always makes 20. Ben at 19 with no balls left has lost, 20 with no balls or no
        // wickets left is a tie, and 21 wins at once after two balls. At 20 with one ball and one
        // wicket left nothing is decided, hence the null.
        StartMatch();
        ann.Say(new(Mom: "Ann's best 12 (9)"));
        ben.Say(new(Mom: "Ben's best 15 (6)"));
        PlayInnings(ann, 20, 18, 3);
        // What Ben claims about the result settles nothing while his innings is still to come.
        Assert.All((int[])[Outcome.Won, Outcome.Tie, Outcome.Lost], said => ben.Say(new(Result: said)));
        Assert.Null(ann.Verdict);
        PlayInnings(ben, runs, balls, wickets);
        Assert.Equal(ann.Verdict, ben.Verdict);
        // A verdict names a side and what befell it, so it is turned into Ben's view here: a tie
        // stays a tie, and otherwise he has won if the winner is the guest.
        Assert.Equal(bens, ann.Verdict is not { } verdict ? null : verdict.Result == Outcome.Tie ? Outcome.Tie : verdict.Winner == Side.Guest ? Outcome.Won : Outcome.Lost);
        // Room shows the state as it was on last coming in, so Ben has to leave and rejoin to see
        // whom the room has named. That is the winner's own man, or Nobody after a tie or without
        // a verdict.
        ben.Leave();
        ben = new(house, "Ben");
        ben.Do(house.Rejoin, code);
        Assert.Equal(bens switch { Outcome.Won => "Ben's best 15 (6)", Outcome.Lost => "Ann's best 12 (9)", _ => PlayerValues.Nobody }, ben.Room.Mom);
    }

    [Fact]
    public void Who_gives_up_has_lost_but_not_before_the_match()
    {
        ann.Do(house.Create, code);
        ben.Do(house.Join, code);
        // Both are seated but no match has begun, so giving up has no effect yet. The same call
        // after StartMatch settles it against the guest.
        ben.Call(new(RoomCall.ForceResult));
        Assert.Null(ann.Verdict);
        StartMatch();
        ben.Call(new(RoomCall.ForceResult));
        Assert.Equal(new Verdict(Side.Guest, Outcome.Lost), ann.Verdict);
    }

    /// <summary>Whoever hears of the ground before he has named his eleven would never get there.</summary>
    [Fact]
    public void A_match_begins_once_and_when_both_have_said_who_plays()
    {
        ann.Do(house.Create, code);
        ann.Call(Eleven);
        // The refusals go by steps: first Ann is alone, then Ben sits there without an eleven, and
        // then he has one but is not the master.
        Assert.Equal(Answer.Refused, ann.Call(Begin));
        ben.Do(house.Join, code);
        Assert.Equal(Answer.Refused, ann.Call(Begin));
        ben.Call(Eleven);
        Assert.Equal(Answer.Refused, ben.Call(Begin));
        Assert.Equal(Answer.Done, ann.Call(Begin));
        // Saying it again is answered with Done but not passed on, so Ben hears of the ground just
        // once.
        Assert.Equal(Answer.Done, ann.Call(Begin));
        Assert.Single(ben.Heard, static report => report.Call is { Stadium: not null });
        ben.Leave();
        new Player(house, "Ben").Do(house.Create, "B2B2B2");
        // Ben has taken a seat in another room. His old place is still not open to Cid, who is
        // told that the room has ended and not that it is full.
        Assert.Equal(Answer.RoomHasEnded, cid.Do(house.Join, code));
    }

    [Fact]
    public void Who_comes_back_in_time_has_his_seat_and_learns_what_he_missed()
    {
        StartMatch();
        ann.Leave();
        Assert.Equal(News.MasterChanged, ben.Heard[^1].News);
        Pass(InningsWatch.SecondsADelivery);
        ben.Bat(4, 1, 0);
        ben.Call(new(RoomCall.PowerPlayState, State: true));
        // Together with the delivery above this makes one second less than SecondsOfSeat, the last
        // moment at which Ann's seat is surely still hers.
        Pass(Room.SecondsOfSeat - InningsWatch.SecondsADelivery - 1);
        ann = new(house, "Ann");
        Assert.Equal(Answer.NoSuchRoom, cid.Do(house.Rejoin, code));
        Assert.Equal(Answer.Done, ann.Do(house.Rejoin, code));
        // Her seat is kept but not her mastery, which went to Ben when her line fell and stays
        // with him.
        Assert.Equal((Side.Host, Side.Guest), (ann.Room.Own, ann.Room.Master));
        Assert.Equal(new Score(4, 1, 0), ann.Room.Seats[1].Score);
        // Ann's new line has heard nothing before, so these calls are the room's replay. The
        // ground comes first although the elevens were named before it, and only one of the two
        // line-ups is sent.
        Assert.Equal([RoomCall.LoadGame, RoomCall.SetOpponent, RoomCall.PowerPlayState], ann.Heard.Where(static report => report.News == News.Called).Select(static report => report.Call!.Name));
        Assert.Null(ben.Verdict);
    }

    [Fact]
    public void Who_stays_away_has_lost_and_finds_that_out_when_he_returns_late()
    {
        StartMatch();
        ann.Leave();
        Pass(Room.SecondsOfSeat + 1);
        // The verdict must be heard before the news that she is gone.
        Assert.Equal([News.Settled, News.Gone], ben.Heard[^2..].Select(static report => report.News));
        Assert.Equal(new Verdict(Side.Host, Outcome.Lost), ben.Verdict);
        ann = new(house, "Ann");
        ann.Do(house.Rejoin, code);
        Assert.Equal(ben.Verdict, ann.Room.Verdict);
    }

    [Fact]
    public void Who_has_batted_may_go_and_his_innings_stands()
    {
        StartMatch();
        PlayInnings(ben, 20, 18, 3);
        ben.Leave();
        PlayInnings(ann, 14, 6, 0);
        Pass(Room.SecondsOfSeat + 1);
        // Ben's seat has run out, yet he has not lost: his 20 are complete and Ann, at 14, has
        // still to pass them. Her 21 decides it.
        Assert.Null(ann.Verdict);
        ann.Bat(21, 7, 0);
        Assert.Equal(new Verdict(Side.Host, Outcome.Won), ann.Verdict);
        ann.Destroy();
        ann.Leave();
        ben = new(house, "Ben");
        // Ann has closed the room and left, but it is kept for Ben, who has not yet seen the end.
        Assert.Equal(Answer.Done, ben.Do(house.Rejoin, code));
        Assert.Equal((new Score(21, 7, 0), ann.Verdict), (ben.Room.Seats[0].Score, ben.Room.Verdict));
    }

    [Fact]
    public void Who_was_cut_off_for_minutes_still_learns_that_the_other_has_given_up()
    {
        StartMatch();
        ben.Leave();
        ann.Call(new(RoomCall.ForceResult));
        ann.Destroy();
        ann.Leave();
        Pass(5 * 60);
        ben = new(house, "Ben");
        // The pair is evaluated from left to right: Ben must have rejoined before his Room can be
        // read.
        Assert.Equal((Answer.Done, new Verdict(Side.Host, Outcome.Lost)), (ben.Do(house.Rejoin, code), ben.Room.Verdict));
    }

    /// <summary>Whoever asks later hears the same, however the other one ends it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_gone_home_after_his_innings_can_ask_how_the_match_ended(bool isCutOff)
    {
        StartMatch();
        // A match is named once, and a second, different name is refused.
        Assert.Equal((Answer.Done, Answer.Refused), (ben.NameMatch("his match"), ben.NameMatch("another")));
        PlayInnings(ben, 20, 18, 3);
        ben.Destroy();
        ben.Leave();
        PlayInnings(ann, 14, 6, 0);
        Assert.Empty(kept);
        if (isCutOff)
            ann.Leave();
        else
            ann.Bat(21, 7, 0);
        Pass(Room.SecondsOfSeat + 1);
        // Only Ben has named his match, so there is one entry and none for Ann. The result is told
        // from his side: he has won if she stayed away, and lost if she passed his 20.
        Assert.Equal([("Ben", "his match", isCutOff ? Outcome.Won : Outcome.Lost)], kept);
    }

    /// <summary>Nothing but a further delivery gives him time, and never more than a minute.</summary>
    [Fact]
    public void Who_keeps_the_other_waiting_loses()
    {
        StartMatch();
        PlayInnings(ann, 20, 18, 3);
        // Ann's eighteen deliveries have used part of the time to the first ball. This brings Ben
        // to four seconds before its end, and he begins just in time.
        Pass(BattingClock.SecondsToFirstBall - 18 * InningsWatch.SecondsADelivery - 4);
        PlayInnings(ben, 10, 8, 0);
        Pass(BattingClock.MostSecondsLeft - 1);
        Assert.Null(ann.Verdict);
        ben.Bat(11, 9, 0);
        Pass(BattingClock.SecondsABall - 1);
        // The same score again, a new name and a power play are no deliveries, so none of them
        // gives him time.
        ben.Bat(11, 9, 0);
        ben.Say(new(Mom: "Nobody 0 (0)"));
        ben.Call(new(RoomCall.PowerPlayState, State: true));
        Assert.Null(ann.Verdict);
        // At most two seconds are left to him here, one from before his ninth ball and one from
        // that ball, so three are enough to run him out.
        Pass(3);
        Assert.Equal(new Verdict(Side.Guest, Outcome.Lost), ann.Verdict);
    }

    [Fact]
    public void While_the_server_stood_still_nobody_kept_the_other_waiting()
    {
        StartMatch();
        PlayInnings(ann, 20, 18, 3);
        PlayInnings(ben, 10, 8, 0);
        // The clock is ticked directly, because Pass would end with a review and Ben would lose
        // before the ninety seconds could be excused.
        for (var tick = 0; tick < 90 * 60; tick++)
            clock.Tick();
        house.Excuse(90);
        Pass(1);
        Assert.Null(ann.Verdict);
        Pass(BattingClock.MostSecondsLeft);
        Assert.Equal(new Verdict(Side.Guest, Outcome.Lost), ann.Verdict);
    }

    /// <summary>Both machines are slow: nobody is kept waiting by more than a ball.</summary>
    [Fact]
    public void Who_bats_as_fast_as_the_other_has_time()
    {
        StartMatch();
        for (var ball = 1; ball <= 18; ball++)
        {
            Pass(40);
            Assert.Equal(Answer.Done, ann.Bat(2 * ball, ball, 0));
            Pass(10);
            Assert.Equal(Answer.Done, ben.Bat(ball, ball, 0));
        }
        // Fifty seconds lie between a player's own balls, but neither falls more than one ball
        // behind. Ben's last ball ends it with 36 runs against 18.
        Assert.Equal(new Verdict(Side.Host, Outcome.Won), ann.Verdict);
    }

    /// <summary>A cold disk, a scanner for viruses: nobody was kept waiting until the first of them bats.</summary>
    [Fact]
    public void Who_loads_a_little_longer_than_the_other_slow_one_has_time()
    {
        StartMatch();
        // The time to the first ball is over for both, but as neither has batted there is nobody
        // who was kept waiting. Ann's ball begins Ben's time, and twenty seconds are within it.
        Pass(BattingClock.SecondsToFirstBall + 5);
        Assert.Equal(Answer.Done, ann.Bat(1, 1, 0));
        Pass(20);
        Assert.Equal(Answer.Done, ben.Bat(1, 1, 0));
    }

    /// <summary>His computer needs twice the time, and a wide as long as any ball.</summary>
    [Fact]
    public void A_slow_computer_and_three_wides_in_a_row_cost_nobody_his_match()
    {
        StartMatch();
        PlayInnings(ann, 20, 18, 3);
        // From 1 to 4 runs the ball count stays at 1, which makes three uncounted deliveries. Each
        // must bring as much time as a counted ball, or the next wait, one second short of
        // SecondsABall, could end the match.
        foreach (var (runs, balls) in ((int, int)[])[(1, 1), (2, 1), (3, 1), (4, 1), (5, 2), (6, 3)])
        {
            Pass(BattingClock.SecondsABall - 1);
            Assert.Equal(Answer.Done, ben.Bat(runs, balls, 0));
        }
    }

    /// <summary>Nobody waits any more for one who is all out, however long the other one bats.</summary>
    [Fact]
    public void Who_is_all_out_does_not_lose_by_his_clock()
    {
        StartMatch();
        PlayInnings(ann, 20, 10, 10);
        PlayInnings(ben, 5, 11, 0);
        // The loop stops at seventeen balls, since an eighteenth would end Ben's innings and
        // settle the match by runs.
        for (var ball = 12; ball < 18; ball++)
        {
            Pass(BattingClock.SecondsABall - 1);
            ben.Bat(5, ball, 0);
        }
        Assert.Null(ann.Verdict);
    }

    /// <summary>One router, two friends: whoever is back first goes on, and the other one has his time from then.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_has_lost_while_both_are_away(bool isHostBackFirst)
    {
        StartMatch();
        PlayInnings(ann, 3, 3, 0);
        PlayInnings(ben, 2, 2, 0);
        ann.Leave();
        ben.Leave();
        Pass(Room.SecondsOfSeat + 5);
        var (first, second) = isHostBackFirst ? ("Ann", "Ben") : ("Ben", "Ann");
        var back = new Player(house, first);
        Assert.Equal(Answer.Done, back.Do(house.Rejoin, code));
        // The seat of the one still away is counted from the return of the first. Counted from his
        // own leaving it would have run out long ago.
        Pass(Room.SecondsOfSeat - 1);
        Assert.Null(back.Verdict);
        var late = new Player(house, second);
        Assert.Equal(Answer.Done, late.Do(house.Rejoin, code));
        Assert.Null(late.Room.Verdict);
        late.Leave();
        Pass(Room.SecondsOfSeat + 1);
        Assert.Equal(new Verdict(isHostBackFirst ? Side.Guest : Side.Host, Outcome.Lost), back.Verdict);
    }

    /// <summary>He was cut off when the other one gave up.</summary>
    [Fact]
    public void The_code_of_a_match_is_free_once_both_know_how_it_ended()
    {
        StartMatch();
        ann.Leave();
        ben.Call(new(RoomCall.ForceResult));
        ben.Destroy();
        ben.Leave();
        ben = new(house, "Ben");
        // Ann does not know yet that Ben has given up, so the room and its code are held for her.
        // Once she has rejoined and said a result, the same command succeeds.
        Assert.Equal(Answer.CodeIsTaken, ben.Do(house.Create, code));
        ann = new(house, "Ann");
        Assert.Equal(Answer.Done, ann.Do(house.Rejoin, code));
        Assert.Equal(new Verdict(Side.Guest, Outcome.Lost), ann.Room.Verdict);
        ann.Say(new(Result: Outcome.Won));
        Assert.Equal(Answer.Done, ben.Do(house.Create, code));
    }

    [Fact]
    public void Strangers_who_sat_together_in_vain_do_not_meet_again_soon()
    {
        (ann.Member.IsInLobby, ben.Member.IsInLobby, cid.Member.IsInLobby) = (true, true, true);
        ann.Do(house.CreateInLobby, code);
        ben.Do(house.JoinRandom);
        Pass(Room.SecondsToBegin + 5);
        ann.Destroy();
        ann.Leave();
        ann = new(house, "Ann");
        ann.Member.IsInLobby = true;
        ann.Do(house.CreateInLobby, "C3C3C3");
        ben.Leave();
        ben = new(house, "Ben");
        ben.Member.IsInLobby = true;
        // Ann's new room is open, as Cid's success on the next line shows. Ben is passed over only
        // because he has sat with her before without a match.
        Assert.Equal(Answer.NothingOpen, ben.Do(house.JoinRandom));
        Assert.Equal(Answer.Done, cid.Do(house.JoinRandom));
    }

    [Fact]
    public void Rooms_end()
    {
        ann.Do(house.Create, code);
        ann.Leave();
        Pass(Room.SecondsOfSeat + 1);
        // An ended room is still known by its code for a while. After SecondsWhenEmpty in all,
        // counted from Ann's leaving, the code is as unknown as one never used.
        Assert.Equal(Answer.RoomHasEnded, ben.Do(house.Join, code));
        Pass(Room.SecondsWhenEmpty - Room.SecondsOfSeat);
        Assert.Equal(Answer.NoSuchRoom, ben.Do(house.Join, code));

        StartMatch();
        ben.Leave();
        ann.Destroy();
        ann.Leave();
        ben = new(house, "Ben");
        Assert.Equal(Answer.Done, ben.Do(house.Rejoin, code));
    }

    [Fact]
    public void A_friend_gets_in_while_the_hosts_line_is_down()
    {
        ann.Do(house.Create, code);
        ann.Leave();
        Assert.Equal(Answer.Done, ben.Do(house.Join, code));
        // The guest's seat and the mastery are two things: Ben has both while Ann is away, and she
        // gets back only the host's seat.
        Assert.Equal((Side.Guest, Side.Guest), (ben.Room.Own, ben.Room.Master));
        ann = new(house, "Ann");
        Assert.Equal(Answer.Done, ann.Do(house.Rejoin, code));
        Assert.Equal((Side.Host, Side.Guest), (ann.Room.Own, ann.Room.Master));
    }

    [Fact]
    public void The_second_who_finds_no_open_room_sits_down_with_the_first()
    {
        Assert.Equal(Answer.Refused, ann.Do(house.CreateInLobby, code));
        (ann.Member.IsInLobby, ben.Member.IsInLobby, cid.Member.IsInLobby) = (true, true, true);
        Assert.Equal(Answer.NothingOpen, ann.Do(house.JoinRandom));
        Assert.Equal(Answer.NothingOpen, ben.Do(house.JoinRandom));
        ann.Do(house.CreateInLobby, code);
        // Ben asks for a room of his own but is seated in Ann's, which is open. Without this, two
        // who both found nothing would each wait alone.
        ben.Do(house.CreateInLobby, "B2B2B2");
        Assert.Equal((code, Side.Guest, false), (ben.Room.Code, ben.Room.Own, ben.Room.IsNew));
        Assert.Equal(Answer.NothingOpen, cid.Do(house.JoinRandom));
        // A room of the lobby cannot be entered by its code, and Cid is not even told that it
        // exists.
        Assert.Equal(Answer.NoSuchRoom, cid.Do(house.Join, code));
    }

    [Fact]
    public void A_players_second_line_takes_the_place_of_his_first()
    {
        StartMatch();
        var again = new Player(house, "Ann");
        Assert.Equal(News.Dismissed, ann.Heard[^1].News);
        // The old line keeps nothing: the seat waits for the new one, which still has to rejoin.
        Assert.Equal(Answer.Refused, ann.Bat(1, 1, 0));
        Assert.Equal(Answer.Done, again.Do(house.Rejoin, code));
        Assert.Equal(News.Entered, ben.Heard[^1].News);
    }

    /// <summary>
    /// Replaces both players and the code, so a test must read these fields again after the call.
    /// Both elevens come before Begin, which would otherwise be refused.
    /// </summary>
    private void StartMatch()
    {
        (ann, ben) = (new(house, "Ann"), new(house, "Ben"));
        code = $"A7KQ2{++rooms}";
        ann.Do(house.Create, code);
        ben.Do(house.Join, code);
        ann.Call(Eleven);
        ben.Call(Eleven);
        Assert.Equal(Answer.Done, ann.Call(Begin));
    }

    /// <summary>A whole innings, ball by ball and as fast as can be, with the wickets at the end.</summary>
    private void PlayInnings(Player player, int runs, int balls, int wickets)
    {
        for (var ball = 1; ball <= balls; ball++)
        {
            Pass(InningsWatch.SecondsADelivery);
            // Runs are spread by whole division and wickets fall on the last balls. For 20 runs,
            // 18 balls and 3 wickets, ball 9 gives 10 runs, and balls 16, 17 and 18 bring the
            // wickets. Each step must be legal by itself, so a total that needs too large a step
            // fails here.
            Assert.Equal(Answer.Done, player.Bat(runs * ball / balls, ball, Math.Max(0, wickets - balls + ball)));
        }
    }

    /// <summary>
    /// Sixty ticks make a second. The house reviews once at the end, so a long wait is judged as
    /// one stretch, and whatever falls due within it is settled then.
    /// </summary>
    private void Pass(double seconds)
    {
        for (var tick = 0; tick < seconds * 60; tick++)
            clock.Tick();
        house.Review();
    }
}
