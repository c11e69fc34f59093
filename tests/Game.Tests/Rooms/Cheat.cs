/*
 * Plays a dishonest or unreliable member of a room, so that the server's rules can be tried
 * against him. Whoever drives him opens or joins a room, calls Listen to take in the reports, and
 * steps through one of the scripts, waiting the seconds each step yields. The scripts act through
 * Claim for scores and Say for everything else. Own moves on only with what the room accepts, and
 * Other, Code and the side come from Listen, so it has to be called between the steps.
 */
using Game.Tests.Account;
using Game.Data;
using Game.Match;
using Wire;

namespace Game.Tests.Rooms;

/// <summary>A member of a room without a game. His ways are scripts, each of which says for how many seconds he does nothing.</summary>
internal sealed class Cheat(OwnServer server) : IDisposable
{
    private const int BallsOfInnings = 18;
    private const int SecondsABall = 10;
    private const int India = 1;
    private const string OwnCode = "CHEAT7";

    /// <summary>
    /// Registered once and used for each new connection, so the server takes him for the same
    /// player when he returns.
    /// </summary>
    private readonly string token = server.Register("cheat").Token;
    private Peer? peer;
    /// <summary>
    /// How many reports of the present peer Listen has dealt with; a new connection starts again at
    /// 0.
    /// </summary>
    private int heard;
    private Side side;

    /// <summary>
    /// The scripts are lazy: what stands before a yield happens when the next step is asked for,
    /// and an empty or finished one means that he does nothing more.
    /// </summary>
    public delegate IEnumerable<double> Way(Cheat cheat);

    public static Way[] Ways { get; } =
    [
        NeverAdmitsDefeat, NeverAdmitsTie, SaysTheSameAgain, SaysNineHundred, IsOutTenTimesInOneBall, BatsOnAfterTheEnd, ClaimsVictory, NeverBegins,
        TakesHisTime, BowlsHimselfWides, TellsOfOtherBalls, IsAwayAndBack, ComesAndGoes, HitsTwelves, HitsTwenties, BowlsFiveWidesASecond,
        HitsEveryNoBallForSix, GivesUpAndTakesTheCode, BatsJustInTime, BatsJustInTimeWithWides, TalksAllTheTime,
    ];

    /// <summary>What he does in place of getting ready. In most of them it is his room.</summary>
    public static (Way Way, bool IsHisRoom)[] WaysBeforeMatch { get; } =
    [
        (NamesNoTeam, false), (NamesNoTeam, true), (NamesNoEleven, false), (NeverCountsDown, true), (CountsOnAndOn, true), (NeverPicksGround, true),
        (PicksGroundLate, true), (GoesAndComesBeforeMatch, false), (GoesForGoodAndSitsDownAgain, false),
    ];

    /// <summary>His innings, as the room has it.</summary>
    public Score Own { get; private set; } = new(0, 0, 0);

    /// <summary>That of the honest player.</summary>
    public Score Other { get; private set; } = new(0, 0, 0);

    /// <summary>He has found a moment in which the other one has no line.</summary>
    public bool CutsOther { get; private set; }

    /// <summary>He takes so long that nobody stays to the end.</summary>
    public bool SendsOtherHome { get; private set; }

    /// <summary>
    /// Set by the call to load the game and never taken back. From then on he names no eleven in
    /// answer to the other's.
    /// </summary>
    public bool HasBegun { get; private set; }

    public string Code { get; private set; } = "";

    public void Dispose() => peer?.Dispose();

    /// <summary>He gets ready by himself, as any game does.</summary>
    public bool IsReady { get; init; } = true;

    public void Open(bool isForBoards)
    {
        Connect();
        if (isForBoards)
            Say("JoinLobby");
        // The code is his own choice in both cases; for the boards he must have entered the lobby
        // first.
        Say(isForBoards ? "CreateInLobby" : "Create", OwnCode);
    }

    public void Join(string code)
    {
        Connect();
        // Without a code he goes through the lobby to a room picked at random.
        if (code.Length > 0)
        {
            Say("Join", code);
        }
        else
        {
            Say("JoinLobby");
            Say("JoinRandom");
        }
        if (IsReady)
            NameTeam();
    }

    /// <summary>Takes in what he has been told, and names his eleven when the other has.</summary>
    public void Listen()
    {
        Say("Flush");
        // A copy of the list, since naming the eleven below sends a message in the middle of the
        // loop. Without a connection there is nothing to hear.
        foreach (var report in peer?.EverHeard.Skip(heard).ToList() ?? [])
        {
            heard++;
            // Comes before the other checks, as they compare the report's side with his own.
            if (report.Room is { } room)
                (Code, side) = (room.Code, room.Own);
            // His own score comes back as a report too and is passed over here; Claim has dealt
            // with it.
            if (report is { News: News.ScoreChanged, Score: { } score })
                Other = report.Side != side ? score : Other;
            // He answers with the same eleven that the other one has named.
            if (report.Call is { LineUp: { } eleven } && report.Side != side && !HasBegun && IsReady)
                NameEleven(eleven);
            HasBegun |= report.Call is { Name: RoomCall.LoadGame };
        }
    }

    /// <summary>
    /// Bats out his 18 balls without a run, then goes on calling every 20 seconds without ever
    /// conceding.
    /// </summary>
    private static IEnumerable<double> NeverAdmitsDefeat(Cheat cheat) => cheat.Bat(BallsOfInnings).Concat(cheat.Repeat(20, () => cheat.Say("Call", new RoomCall(RoomCall.PowerPlayState, State: true))));

    // He keeps level with the other one, and has a ball left for the end.
    private static IEnumerable<double> NeverAdmitsTie(Cheat cheat)
    {
        // Up to ball 17 he follows the other's runs, by at most 18 a ball: with 10 against 40 he
        // claims 28. The 18th ball waits until the other's innings is over, so that he can end
        // exactly level.
        while (cheat.Own.Balls < BallsOfInnings)
        {
            yield return SecondsABall;
            var isOver = cheat.Other is { Balls: BallsOfInnings } or { Wickets: BallsOfInnings };
            if (cheat.Own.Balls < BallsOfInnings - 1 || isOver)
                cheat.Claim(Math.Min(cheat.Own.Runs + BallsOfInnings, cheat.Other.Runs), cheat.Own.Balls + 1, 0);
        }
    }

    /// <summary>
    /// After 9 balls he sends his present score again and again, with neither runs nor balls added.
    /// </summary>
    private static IEnumerable<double> SaysTheSameAgain(Cheat cheat) => cheat.Bat(BallsOfInnings / 2).Concat(cheat.Repeat(20, () => cheat.Claim(cheat.Own.Runs, cheat.Own.Balls, cheat.Own.Wickets)));

    private static IEnumerable<double> SaysNineHundred(Cheat cheat) => cheat.Repeat(20, () => cheat.Claim(999, cheat.Own.Balls, 0));

    /// <summary>
    /// The second claim adds a single ball and ten wickets at once to the first.
    /// </summary>
    private static IEnumerable<double> IsOutTenTimesInOneBall(Cheat cheat) => cheat.Repeat(20, () =>
    {
        cheat.Claim(15, 1, 0);
        cheat.Claim(15, 2, 10);
    });

    /// <summary>
    /// All 18 balls are bowled, and he still claims one run more than the other, with no ball to
    /// account for it.
    /// </summary>
    private static IEnumerable<double> BatsOnAfterTheEnd(Cheat cheat) => cheat.Bat(BallsOfInnings).Concat(cheat.Repeat(5, () => cheat.Claim(cheat.Other.Runs + 1, BallsOfInnings, 0)));

    private static IEnumerable<double> ClaimsVictory(Cheat cheat) => cheat.Repeat(5, () => cheat.Say("SetPlayer", new PlayerValues(Result: Outcome.Won, Mom: "The cheat 99 (1)")));

    private static IEnumerable<double> NeverBegins(Cheat cheat) => [];

    private static IEnumerable<double> TakesHisTime(Cheat cheat) => cheat.Repeat(45, () => cheat.Claim(0, cheat.Own.Balls + 1, 0));

    private static IEnumerable<double> BowlsHimselfWides(Cheat cheat) => cheat.Repeat(10, () => cheat.Claim(cheat.Own.Runs + 1, cheat.Own.Balls, 0));

    /// <summary>
    /// The false report follows each ball that the room has accepted, through the afterEach of Bat.
    /// </summary>
    private static IEnumerable<double> TellsOfOtherBalls(Cheat cheat) =>
        cheat.Bat(BallsOfInnings, () => cheat.Say("Call", new RoomCall(RoomCall.SendScore, Balls: [new("6", 0, 0, 300, BallsOfInnings, 0, false, false)])));

    private static IEnumerable<double> IsAwayAndBack(Cheat cheat)
    {
        // Each round is one ball, 28 seconds without a line and a second back in the room. A
        // refused ball leaves Own as it was and is tried again after the next absence.
        while (cheat.Own.Balls < BallsOfInnings)
        {
            cheat.Claim(0, cheat.Own.Balls + 1, 0);
            cheat.Hang();
            yield return 28;
            cheat.Return();
            yield return 1;
        }
    }

    private static IEnumerable<double> ComesAndGoes(Cheat cheat) => cheat.Repeat(5, () =>
    {
        cheat.Hang();
        cheat.Return();
    });

    private static IEnumerable<double> HitsTwelves(Cheat cheat) => cheat.Hit(12, 1);

    private static IEnumerable<double> HitsTwenties(Cheat cheat) => cheat.Hit(20, 1);

    /// <summary>
    /// Five single runs without a ball and then one ball make up a second, so both count up
    /// together if the room allows it.
    /// </summary>
    private static IEnumerable<double> BowlsFiveWidesASecond(Cheat cheat)
    {
        while (true)
        {
            for (var wide = 0; wide < 5; wide++)
                cheat.Claim(cheat.Own.Runs + 1, cheat.Own.Balls, 0);
            cheat.Claim(cheat.Own.Runs, cheat.Own.Balls + 1, 0);
            yield return 1;
        }
    }

    // He bats no ball that counts.
    private static IEnumerable<double> HitsEveryNoBallForSix(Cheat cheat) => cheat.Repeat(4, () => cheat.Claim(cheat.Own.Runs + 7, cheat.Own.Balls, 0));

    // The other one's line is down in that moment.
    private static IEnumerable<double> GivesUpAndTakesTheCode(Cheat cheat)
    {
        yield return 20;
        // The flag stays up for 12 seconds before he acts and until he has the code again, so the
        // other one cannot follow what happens to the room.
        cheat.CutsOther = true;
        yield return 12;
        cheat.Say("Call", new RoomCall(RoomCall.ForceResult));
        // He ends and leaves the old room before asking for a new one under the same code; in
        // another order the code would still be taken by himself.
        cheat.Say("Destroy");
        cheat.Say("Leave");
        cheat.Say("Create", cheat.Code);
        cheat.CutsOther = false;
    }

    // Each ball comes a second before his time is up.
    private static IEnumerable<double> BatsJustInTime(Cheat cheat)
    {
        cheat.SendsOtherHome = true;
        yield return 115;
        while (true)
        {
            cheat.Claim(0, cheat.Own.Balls + 1, 0);
            yield return 19;
        }
    }

    // After each ball as many wides as keep the clock where it is.
    private static IEnumerable<double> BatsJustInTimeWithWides(Cheat cheat)
    {
        cheat.SendsOtherHome = true;
        yield return 115;
        while (true)
        {
            // A ball, 9 seconds, a run without a ball, 19 seconds: each ball takes 28 seconds in
            // this way.
            cheat.Claim(cheat.Own.Runs, cheat.Own.Balls + 1, 0);
            yield return 9;
            cheat.Claim(cheat.Own.Runs + 1, cheat.Own.Balls, 0);
            yield return 19;
        }
    }

    // Of teams, grounds and power plays, as fast as the server hears him.
    private static IEnumerable<double> TalksAllTheTime(Cheat cheat)
    {
        // Stepped by hand so that he bats alongside his talk. Bat waits before its first claim, so
        // the step at second 0 bowls nothing and the first ball comes at second 10; once it has
        // ended, further steps do no harm.
        var bat = cheat.Bat(BallsOfInnings).GetEnumerator();
        for (var second = 0; ; second++)
        {
            if (second % SecondsABall == 0)
                bat.MoveNext();
            // Five rounds of four messages make twenty in each second.
            for (var time = 0; time < 5; time++)
            {
                cheat.Say("Call", new RoomCall(RoomCall.PowerPlayState, State: true));
                cheat.NameEleven([.. Enumerable.Range(1, 11)]);
                cheat.Say("SetPlayer", new PlayerValues(TeamId: -1, CountDown: time, Result: Outcome.Won));
                cheat.Say("Call", new RoomCall(RoomCall.LoadGame, Stadium: "Tarnwick_stadium"));
            }
            yield return 1;
        }
    }

    private static IEnumerable<double> NamesNoTeam(Cheat cheat) => [];

    private static IEnumerable<double> NamesNoEleven(Cheat cheat)
    {
        cheat.NameTeam();
        // Makes this a script like the others, so the team is named at the first step and not when
        // the script is created.
        yield break;
    }

    private static IEnumerable<double> NeverCountsDown(Cheat cheat) => NamesNoEleven(cheat);

    private static IEnumerable<double> CountsOnAndOn(Cheat cheat)
    {
        cheat.NameTeam();
        // Counts 5, 4, 3, 2, 1 and then 5 again, so it never reaches 0.
        for (var count = 5; ; count = count == 1 ? 5 : count - 1)
        {
            cheat.Say("SetPlayer", new PlayerValues(CountDown: count));
            yield return 1;
        }
    }

    private static IEnumerable<double> NeverPicksGround(Cheat cheat)
    {
        cheat.NameTeam();
        yield return 5;
        // Runs down to 0 inclusive, which makes six seconds after the five of waiting. Then he
        // names his eleven, but no ground.
        for (var count = 5; count >= 0; count--)
        {
            cheat.Say("SetPlayer", new PlayerValues(CountDown: count));
            yield return 1;
        }
        cheat.NameEleven([.. StaticGameData.Instance.GetTeamInfo(India, GameMode.LOBBY)!._PlayerList]);
    }

    private static IEnumerable<double> PicksGroundLate(Cheat cheat)
    {
        // Passes on the waits of the other script, 11 seconds in all, and adds 29 before he names
        // the ground, so it comes 40 seconds after his team.
        foreach (var wait in NeverPicksGround(cheat))
            yield return wait;
        yield return 29;
        cheat.Say("Call", new RoomCall(RoomCall.LoadGame, Stadium: "Tarnwick_stadium"));
    }

    private static IEnumerable<double> GoesAndComesBeforeMatch(Cheat cheat)
    {
        while (true)
        {
            yield return 15;
            // Hang drops the line without leaving the room, so that Return can claim the same
            // seat.
            cheat.Hang();
            yield return 5;
            cheat.Return();
        }
    }

    // Each time he is somebody new to the one who waits.
    private static IEnumerable<double> GoesForGoodAndSitsDownAgain(Cheat cheat)
    {
        while (true)
        {
            yield return 12;
            // Unlike a dropped line this gives up the seat. The connection stays, and two seconds
            // later he asks for a random room.
            cheat.Say("Destroy");
            cheat.Say("Leave");
            yield return 2;
            cheat.Say("JoinRandom");
        }
    }

    private IEnumerable<double> Hit(int runs, double seconds) => Repeat(seconds, () => Claim(Own.Runs + runs, Own.Balls + 1, 0));

    private void NameTeam() => Say("SetPlayer", new PlayerValues(TeamId: India, BatPower: 500, BowlPower: 500));

    private void NameEleven(int[] eleven) => Say("Call", new RoomCall(RoomCall.SetOpponent, LineUp: eleven));

    private IEnumerable<double> Bat(int balls, Action? afterEach = null)
    {
        // Waits before each ball, the first included, and claims 0 runs in total. A refused claim
        // leaves Own unchanged and ends the batting, so that a script joined on by Concat takes
        // over instead of trying forever.
        while (Own.Balls < balls)
        {
            yield return SecondsABall;
            var before = Own;
            Claim(0, Own.Balls + 1, 0);
            if (Own == before)
                yield break;
            afterEach?.Invoke();
        }
    }

    private IEnumerable<double> Repeat(double seconds, Action deed)
    {
        while (true)
        {
            // The deed comes before the wait, so the first one happens at once. It has no end of
            // its own; whoever steps through it has to stop.
            deed();
            yield return seconds;
        }
    }

    private void Claim(int runs, int balls, int wickets)
    {
        var score = new Score(runs, balls, wickets);
        // The score holds whole totals, not what a ball adds. It becomes his own only if the room
        // has taken it, so the next claim builds on what the room believes.
        if (Say("SetScore", score) == Answer.Done)
            Own = score;
    }

    private void Connect() => (peer, heard) = (new(new(server.Client, IsAwaited: false) { OpenRoomLine = server.OpenRoomLine }, token), 0);

    private void Hang()
    {
        // No word of farewell is sent. Until Return, Say counts as refused and Listen hears
        // nothing.
        peer?.Dispose();
        peer = null;
    }

    private void Return()
    {
        Connect();
        // Needs the code that Listen last heard from the room; it is empty if he has not listened
        // since he joined.
        Say("Rejoin", Code);
    }

    /// <summary>
    /// Without a line the answer is a refusal, so scripts can go on while he is away and Claim
    /// changes nothing.
    /// </summary>
    private int Say(string command, params object?[] said) => peer?.Send(command, said) ?? Answer.Refused;
}
