using System.IO.Pipelines;
using Framework;
using Game.Tests.Account;
using Game.Tests.Walk;

namespace Game.Tests.Rooms;

/// <summary>
/// Two friends play a match from the home screen and back, on lines that break, fail for a while and come back, with a game
/// or the server killed now and then. The seed says how it goes.
/// </summary>
internal sealed class FriendsMatch : IDisposable
{
    private const double LongestMatchInMinutes = 15;
    private const double LongestWayHomeInMinutes = 2;

    private readonly WalkClock clock = new();
    private readonly OwnServer server;
    private readonly Random random;
    private readonly IFriend[] friends;
    private readonly double[] cutUntil = new double[2];
    private readonly int? killed;
    private readonly bool killsServer;
    private bool hasServerGone;
    private double seconds;

    public FriendsMatch(int seed)
    {
        random = new(seed);
        server = new(clock);
        Func<string, IDuplexPipe> line = new BadLine(server.OpenRoomLine, seed).Open;
        friends =
        [
            new Friend("Ann", server.FolderOf("ann"), seed, server.Client, line, clock),
            SecondCopy.Create<IFriend, Friend>("Ben", server.FolderOf("ben"), seed + 1000, server.Client, line, clock),
        ];
        (killed, killsServer) = random.Next(20) switch { 0 => (0, false), 1 => (1, false), 2 => (null, true), _ => ((int?)null, false) };
    }

    public void Dispose()
    {
        foreach (var friend in friends)
            friend.Dispose();
        server.Dispose();
    }

    /// <returns>What went wrong; nothing as a rule.</returns>
    public FriendsReport Play()
    {
        var tickets = friends.Select(static friend => friend.Tickets).ToArray();
        var end = random.Next(60, 240);
        var isOver = Until(() => seconds > end || HaveAllFinished(), LongestMatchInMinutes);
        if (!HaveAllFinished() && killed is { } victim)
            Kill(victim);
        if (!HaveAllFinished() && killsServer)
        {
            server.Stop();
            hasServerGone = true;
        }
        isOver &= Until(HaveAllFinished, hasServerGone ? LongestWayHomeInMinutes : LongestMatchInMinutes);
        isOver &= Until(() => Playing.All(IsOut), LongestWayHomeInMinutes);
        var left = Playing.Where(static friend => friend.IsOwedResult).ToList();
        left.ForEach(static friend => friend.GoHome());
        isOver &= hasServerGone || Until(() => left.TrueForAll(static friend => friend.ToldAtHome.Length > 0), LongestMatchInMinutes);
        return new(
            IsStuck: !isOver,
            Disagrees: friends.All(static friend => friend.Outcome.Length > 0) && !Agree(),
            IsPaidWrong: isOver && !hasServerGone && Playing.Any(friend => friend.Tickets != tickets[Array.IndexOf(friends, friend)] - (friend == friends[0] ? friend.Matches : 0)),
            What: $"{friends[0].Outcome} / {friends[1].Outcome} at {friends[0].Place} ({friends[0].State}), {friends[1].Place} ({friends[1].State}); killed {killed}, server {hasServerGone}; {string.Join(' ', friends.SelectMany(static friend => friend.TakeFaults()))}");
    }

    private IEnumerable<IFriend> Playing => friends.Where((_, number) => number != killed || cutUntil[number] < double.MaxValue);

    /// <summary>What one calls his own is the other's in the other's words.</summary>
    public static bool Agree(string hers, string his) =>
        hers.Split('|') is [var own, var other, var best] && his == $"{other}|{own}|{best}";

    // Whoever was away for too long has not finished: he has lost, but never saw the last balls.
    private bool Agree() => friends.Any(static friend => friend.WasAway)
        ? friends.Count(static friend => friend.Outcome.StartsWith("You win", StringComparison.Ordinal)) < 2
        : Agree(friends[0].Outcome, friends[1].Outcome);

    // Who has left before the match began has no result of his own.
    private bool HaveAllFinished() => Playing.All(friend => friend.Outcome.Length > 0 || (IsOut(friend) && (hasServerGone || cutUntil.Contains(double.MaxValue) || friends.Any(static other => other.Outcome.Length > 0))));

    private static bool IsOut(IFriend friend) => friend.Place is "UiLobbyMainScreen" or "UiHome";

    // They try until they meet, as long as both are there.
    private void Meet(int number)
    {
        if (cutUntil.Contains(double.MaxValue) || friends.Any(static friend => friend.Outcome.Length > 0))
            friends[number].StopWaiting();
        else if (!IsOut(friends[number]) || hasServerGone)
            return;
        else if (number == 0)
            friends[0].Host();
        else if (friends[0].Code is { Length: > 0 } code)
            friends[1].Join(code);
    }

    // Without a word: the others only notice that his line is dead.
    private void Kill(int victim)
    {
        friends[victim].SetPlugged(false);
        friends[victim].Tick();
        cutUntil[victim] = double.MaxValue;
    }

    private bool Until(Func<bool> isSo, double minutes)
    {
        for (var end = seconds + minutes * 60; !isSo(); seconds += World.TickSeconds)
        {
            if (seconds > end)
                return false;
            clock.Tick();
            for (var number = 0; number < friends.Length; number++)
                if (cutUntil[number] < double.MaxValue)
                    Tick(number);
        }
        return true;
    }

    private void Tick(int number)
    {
        if (cutUntil[number] > 0 && seconds >= cutUntil[number])
        {
            friends[number].SetPlugged(true);
            cutUntil[number] = 0;
        }
        else if (cutUntil[number] == 0 && random.Next(30 * World.TicksPerSecond) == 0)
        {
            friends[number].SetPlugged(false);
            cutUntil[number] = seconds + (random.Next(10) == 0 ? random.Next(5, 45) : random.Next(1, 5));
        }
        friends[number].Tick();
        if (random.Next(World.TicksPerSecond) == 0)
            Meet(number);
    }
}

/// <param name="What">Tells the rest to who looks for the cause.</param>
internal sealed record FriendsReport(bool IsStuck, bool Disagrees, bool IsPaidWrong, string What);
