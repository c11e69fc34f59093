using Game.Tests.Walk;
using Server.Rooms;
using Wire;

namespace Game.Tests.Rooms;

/// <summary>The rules of a room, without a line: two players, a stranger and a clock.</summary>
public sealed class RoomHouseTests
{
    private const string Ground = "Tarnwick_stadium";

    private readonly WalkClock clock = new();
    private readonly RoomHouse house;
    private readonly Player cid;
    private Player ann;
    private Player ben;
    private string code = "A7KQ29";
    private int rooms;

    public RoomHouseTests()
    {
        house = new(new RoomRules([1, 2], Enumerable.Range(1, 30), [Ground], ballsOfInnings: 18), clock);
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
        Assert.Equal(ann.Heard.Where(static report => report.News != News.Answered), ben.Heard.Where(static report => report.News != News.Answered));
    }

    [Fact]
    public void Nobody_speaks_for_another_or_says_what_the_rules_forbid()
    {
        StartMatch();
        Assert.All(
            (PlayerValues[])[new(TeamId: 9), new(BatPower: 5001), new(CountDown: 3), new(Result: 3), new(Mom: "<color=red>"), new(Mom: new('x', 49))],
            said => Assert.Equal(Answer.Refused, ben.Say(said)));
        var eleven = Enumerable.Range(1, 11).ToArray();
        Assert.All(
            (RoomCall[])
            [
                new(RoomCall.SetOpponent, [.. eleven, 12]), new(RoomCall.SetOpponent, [.. eleven[1..], 2]), new(RoomCall.SetOpponent, [.. eleven[1..], 99]),
                new(RoomCall.LoadGame, Stadium: Ground), new(RoomCall.PowerPlayState, State: true, Stadium: "../x"), new("Quit"), new(RoomCall.SendScore, Balls: []),
                new(RoomCall.SendScore, Balls: [new("<b>", 0, 0, 1, 1, 0, false, false)]), new(RoomCall.SendScore, Balls: [null!]),
                new(RoomCall.ForceResult, State: false),
            ],
            call => Assert.Equal(Answer.Refused, ben.Call(call)));
        Assert.Equal(Answer.Refused, ann.Call(new(RoomCall.LoadGame, Stadium: "../x")));
        Assert.Equal(Answer.Done, ben.Bat(12, 6, 1));
        Assert.All((Score[])[new(11, 6, 1), new(12, 5, 1), new(12, 6, 0), new(1000, 7, 1), new(12, 19, 1), new(12, 7, 11)], said => Assert.Equal(Answer.Refused, ben.Bat(said.Runs, said.Balls, said.Wickets)));
        Assert.Equal(Answer.Refused, cid.Bat(1, 1, 0));
    }

    [Fact]
    public void A_win_needs_scores_that_bear_it_out()
    {
        StartMatch();
        ben.Bat(36, 6, 0);
        Assert.Equal(Answer.Refused, ben.Say(new(Result: Outcome.Won)));
        ann.Bat(20, 18, 3);
        Assert.Equal(Answer.Refused, ann.Say(new(Result: Outcome.Won)));
        Assert.Equal(Answer.Done, ann.Say(new(Result: Outcome.Lost)));
        Assert.Null(ben.Verdict);
        Assert.Equal(Answer.Done, ben.Say(new(Result: Outcome.Won)));
        Assert.Equal(new Verdict(Side.Guest, Outcome.Won), ann.Verdict);
        Assert.Equal(ann.Verdict, ben.Verdict);
    }

    [Fact]
    public void A_tie_needs_both_and_a_concession_only_the_loser()
    {
        StartMatch();
        ann.Bat(20, 18, 3);
        ben.Bat(20, 12, 10);
        ann.Say(new(Result: Outcome.Tie));
        Assert.Null(ann.Verdict);
        ben.Say(new(Result: Outcome.Tie));
        Assert.Equal(Outcome.Tie, ann.Verdict?.Result);

        StartMatch();
        ben.Call(new(RoomCall.ForceResult));
        Assert.Equal(new Verdict(Side.Guest, Outcome.Lost), ann.Verdict);
    }

    [Fact]
    public void Who_comes_back_in_time_has_his_seat_and_learns_what_he_missed()
    {
        StartMatch();
        ann.Leave();
        Assert.Equal(News.MasterChanged, ben.Heard[^1].News);
        ben.Bat(30, 18, 2);
        ben.Call(new(RoomCall.PowerPlayState, State: true));
        Pass(Room.SecondsOfSeat - 1);
        ann = new(house, "Ann");
        Assert.Equal(Answer.NoSuchRoom, cid.Do(house.Rejoin, code));
        Assert.Equal(Answer.Done, ann.Do(house.Rejoin, code));
        Assert.Equal((Side.Host, Side.Guest), (ann.Room.Own, ann.Room.Master));
        Assert.Equal(new Score(30, 18, 2), ann.Room.Seats[1].Score);
        Assert.Equal([RoomCall.LoadGame, RoomCall.PowerPlayState], ann.Heard.Where(static report => report.News == News.Called).Select(static report => report.Call!.Name));
        Assert.Null(ben.Verdict);
    }

    [Fact]
    public void Who_stays_away_has_lost_and_finds_that_out_when_he_returns_late()
    {
        StartMatch();
        ann.Leave();
        Pass(Room.SecondsOfSeat + 1);
        Assert.Equal([News.Settled, News.Gone], ben.Heard[^2..].Select(static report => report.News));
        Assert.Equal(new Verdict(Side.Host, Outcome.Lost), ben.Verdict);
        ann = new(house, "Ann");
        ann.Do(house.Rejoin, code);
        Assert.Equal(ben.Verdict, ann.Room.Verdict);
    }

    [Fact]
    public void Who_was_away_in_the_end_still_sees_what_the_winner_has_scored()
    {
        StartMatch();
        ben.Bat(20, 18, 3);
        ben.Leave();
        ann.Bat(21, 15, 0);
        ann.Say(new(Result: Outcome.Won));
        ann.Destroy();
        ann.Leave();
        ben = new(house, "Ben");
        Assert.Equal(Answer.Done, ben.Do(house.Rejoin, code));
        Assert.Equal(new Score(21, 15, 0), ben.Room.Seats[0].Score);
    }

    [Fact]
    public void Who_stays_silent_while_he_should_bat_is_sent_off_but_not_who_waits_for_the_other()
    {
        StartMatch();
        ann.Bat(20, 18, 3);
        for (var ball = 1; ball <= 3; ball++)
        {
            Pass(Room.SecondsOfSilence - 1);
            ben.Bat(ball, ball, 0);
        }
        Assert.Null(ann.Verdict);
        Pass(Room.SecondsOfSilence + 1);
        Assert.Equal(News.Dismissed, ben.Heard[^1].News);
        Assert.Equal(new Verdict(Side.Guest, Outcome.Lost), ann.Verdict);
    }

    [Fact]
    public void Rooms_end()
    {
        ann.Do(house.Create, code);
        ann.Leave();
        Assert.Equal(Answer.RoomHasEnded, ben.Do(house.Join, code));
        Pass(Room.SecondsWhenEmpty + 1);
        Assert.Equal(Answer.NoSuchRoom, ben.Do(house.Join, code));

        StartMatch();
        ben.Leave();
        ann.Destroy();
        ann.Leave();
        ben = new(house, "Ben");
        Assert.Equal(Answer.Done, ben.Do(house.Rejoin, code));
    }

    [Fact]
    public void The_second_who_finds_no_open_room_sits_down_with_the_first()
    {
        Assert.Equal(Answer.Refused, ann.Do(house.CreateInLobby, code));
        (ann.Member.IsInLobby, ben.Member.IsInLobby, cid.Member.IsInLobby) = (true, true, true);
        Assert.Equal(Answer.NothingOpen, ann.Do(house.JoinRandom));
        Assert.Equal(Answer.NothingOpen, ben.Do(house.JoinRandom));
        ann.Do(house.CreateInLobby, code);
        ben.Do(house.CreateInLobby, "B2B2B2");
        Assert.Equal((code, Side.Guest, false), (ben.Room.Code, ben.Room.Own, ben.Room.IsNew));
        Assert.Equal(Answer.NothingOpen, cid.Do(house.JoinRandom));
        Assert.Equal(Answer.NoSuchRoom, cid.Do(house.Join, code));
    }

    [Fact]
    public void A_players_second_line_takes_the_place_of_his_first()
    {
        StartMatch();
        var again = new Player(house, "Ann");
        Assert.Equal(News.Dismissed, ann.Heard[^1].News);
        Assert.Equal(Answer.Refused, ann.Bat(1, 1, 0));
        Assert.Equal(Answer.Done, again.Do(house.Rejoin, code));
        Assert.Equal(News.Entered, ben.Heard[^1].News);
    }

    private void StartMatch()
    {
        (ann, ben) = (new(house, "Ann"), new(house, "Ben"));
        code = $"A7KQ2{++rooms}";
        ann.Do(house.Create, code);
        ben.Do(house.Join, code);
        Assert.Equal(Answer.Done, ann.Call(new(RoomCall.LoadGame, Stadium: Ground)));
    }

    private void Pass(double seconds)
    {
        for (var tick = 0; tick < seconds * 60; tick++)
            clock.Tick();
        house.Review();
    }
}
