using Server.Rooms;
using Wire;

namespace Game.Tests.Rooms;

/// <summary>Somebody whose line to the rooms is up, with all that he has heard on it.</summary>
internal sealed class Player
{
    private readonly RoomHouse house;

    public Player(RoomHouse house, string name)
    {
        this.house = house;
        Member = new(name, name, report => Heard.Add(report));
        house.Enter(Member);
    }

    public Member Member { get; }

    public List<RoomReport> Heard { get; set; } = [];

    /// <summary>As he found it when he last came in.</summary>
    public RoomState Room => Heard.Last(static report => report.News == News.Joined).Room!;

    public Verdict? Verdict => Heard.LastOrDefault(static report => report.News == News.Settled)?.Verdict;

    public int Do(Func<Member, int> command) => Answered(() => command(Member));

    public int Do(Func<Member, string, int> command, string code) => Answered(() => command(Member, code));

    public int Say(PlayerValues said) => InRoom(seat => seat.Room.SetPlayer(seat, said));

    /// <summary>He says at once that he has got so far.</summary>
    public int Bat(int runs, int balls, int wickets) => InRoom(seat => seat.Room.SetScore(seat, new(runs, balls, wickets)));

    public int Call(RoomCall call) => InRoom(seat => seat.Room.Call(seat, call));

    public int NameMatch(string name) => InRoom(seat => seat.Room.NameMatch(seat, name));

    public void Destroy() => InRoom(static seat => seat.Room.Destroy(seat));

    public void Leave() => house.Exit(Member);

    private int InRoom(Func<Seat, int> command) => Answered(() => Member.Seat is { } seat ? command(seat) : Answer.Refused);

    private int Answered(Func<int> command)
    {
        house.Do(Member, 1, command);
        return Heard.Last(static report => report.News == News.Answered).Code;
    }
}
