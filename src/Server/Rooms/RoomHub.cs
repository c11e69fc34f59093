using System.Threading.RateLimiting;
using Microsoft.AspNetCore.SignalR;
using Wire;

namespace Server.Rooms;

/// <summary>
/// What a line brings goes to the house as it is. Each command has a number, under which its answer comes.
/// </summary>
internal sealed class RoomHub(RoomDoor door) : Hub
{
    private const string Line = "line";

    private Member Me => Own.Member;

    private RoomLine Own => (RoomLine)Context.Items[Line]!;

    public override Task OnConnectedAsync()
    {
        Context.Items[Line] = door.LetIn(Context, Clients.Caller);
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        door.LetOut(Own);
        return Task.CompletedTask;
    }

    public void JoinLobby(int number) => Do(number, () => Enter(isInLobby: true));

    public void LeaveLobby(int number) => Do(number, () => Enter(isInLobby: false));

    public Task Create(int number, string code) => SitDown(number, () => door.House.Create(Me, code));

    public Task CreateInLobby(int number, string code) => SitDown(number, () => door.House.CreateInLobby(Me, code));

    public Task Join(int number, string code) =>
        SitDown(number, () => door.Guard(Own, () => door.House.Join(Me, code)));

    public Task JoinRandom(int number) => SitDown(number, () => door.House.JoinRandom(Me));

    public void Rejoin(int number, string code) => Do(number, () => door.Guard(Own, () => door.House.Rejoin(Me, code)));

    public void Leave(int number) => InRoom(number, static seat => seat.Room.Leave(seat));

    /// <summary>Nobody else comes in.</summary>
    public void Close(int number) => InRoom(number, static seat => seat.Room.Close());

    public void Destroy(int number) => InRoom(number, static seat => seat.Room.Destroy(seat));

    public void SetPlayer(int number, PlayerValues said) => InRoom(number, seat => seat.Room.SetPlayer(seat, said));

    public void SetScore(int number, Score said) => InRoom(number, seat => seat.Room.SetScore(seat, said));

    public void Call(int number, RoomCall said) => InRoom(number, seat => seat.Room.Call(seat, said));

    /// <summary>By that name he may ask later how it ended.</summary>
    public void NameMatch(int number, string name) => InRoom(number, seat => seat.Room.NameMatch(seat, name));

    /// <summary>Its answer tells that all before it has arrived.</summary>
    public void Flush(int number) => Do(number, static () => Answer.Done);

    private int Enter(bool isInLobby)
    {
        Me.IsInLobby = isInLobby;
        return Answer.Done;
    }

    // No other command of this line is looked at before.
    private async Task SitDown(int number, Func<int> command)
    {
        await door.LearnName(Own);
        Do(number, command);
    }

    private void InRoom(int number, Func<Seat, int> command) =>
        Do(number, () => Me.Seat is { } seat ? command(seat) : Answer.Refused);

    private void Do(int number, Func<int> command)
    {
        var maySpeak = Own.MaySpeak();
        if (Own.IsFlooded)
            door.ShutOut(Own);
        else
            door.House.Do(Me, number, maySpeak ? command : static () => Answer.Refused);
    }
}

/// <summary>One connection of a player, and how much he may say on it.</summary>
internal sealed class RoomLine(Visitor visitor, Member member, HubCallerContext context, bool isLimited)
{
    private const int MostPerSecond = 30;

    /// <summary>No game ever says so much too much.</summary>
    private const int MostIgnored = 300;

    private readonly TokenBucketRateLimiter? limiter = isLimited
        ? new(new()
        {
            TokenLimit = MostPerSecond,
            TokensPerPeriod = MostPerSecond,
            ReplenishmentPeriod = TimeSpan.FromSeconds(1),
            AutoReplenishment = false,
        })
        : null;

    private int ignored;

    /// <summary>He has gone on and on without being heard.</summary>
    public bool IsFlooded => ignored >= MostIgnored;

    public Visitor Visitor => visitor;

    public Member Member => member;

    public void Cut() => context.Abort();

    public bool MaySpeak()
    {
        limiter?.TryReplenish();
        if (limiter?.AttemptAcquire().IsAcquired ?? true)
            return true;
        ignored++;
        return false;
    }
}
