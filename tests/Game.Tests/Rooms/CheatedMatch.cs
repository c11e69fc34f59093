using Framework;
using Game.Tests.Account;
using Game.Tests.Walk;

namespace Game.Tests.Rooms;

/// <summary>A whole match of an honest player, with a friend or for the e-sports boards, against a <see cref="Cheat"/>.</summary>
internal sealed class CheatedMatch : IDisposable
{
    private const double LongestMatchInMinutes = 20;

    /// <summary>Nobody has to be faster.</summary>
    private const double SecondsABall = 20;
    private const double LongestDelay = 45;

    private readonly WalkClock clock = new();
    private readonly OwnServer server;
    private readonly Friend player;
    private readonly Cheat cheat;
    private double seconds;

    public CheatedMatch(int seed)
    {
        server = new(clock);
        player = new("Ann", server.FolderOf("ann"), seed, server.Client, server.OpenRoomLine, clock);
        cheat = new(server);
    }

    public void Dispose()
    {
        cheat.Dispose();
        player.Dispose();
        server.Dispose();
    }

    public CheatReport Play(Cheat.Way way, bool isForBoards)
    {
        Meet(isForBoards);
        var (script, next) = (way(cheat).GetEnumerator(), 0.0);
        var (ended, ballsThen) = ((double?)null, 0);
        var isOver = Until(() => player.Outcome.Length > 0, () =>
        {
            cheat.Listen();
            if (cheat.HasBegun && seconds >= next)
                next = seconds + (script.MoveNext() ? script.Current : double.MaxValue);
            if (ended == null && cheat.Other is { Balls: 18 } or { Wickets: 10 })
                (ended, ballsThen) = (seconds, cheat.Own.Balls);
        });
        var delay = ended == null ? 0 : seconds - ended.Value - SecondsABall * (cheat.Own.Balls - ballsThen + 1);
        return new($"{way.Method.Name}{(isForBoards ? " for the boards" : "")}", !isOver, player.Outcome.StartsWith("You lose", StringComparison.Ordinal), delay > LongestDelay, $"{player.Outcome} {player.Place} {player.State}, {delay:0} s too late");
    }

    private void Meet(bool isForBoards)
    {
        if (isForBoards)
            player.PlayAnybody();
        else
            player.Host();
        Until(() => player.Place == "UiLobbyVsScreen" && (isForBoards || player.Code.Length > 0));
        cheat.Join(isForBoards ? "" : player.Code);
    }

    private bool Until(Func<bool> isSo, Action? everySecond = null)
    {
        for (var ticks = 0; !isSo(); ticks++, seconds += World.TickSeconds)
        {
            if (ticks > LongestMatchInMinutes * 60 * World.TicksPerSecond)
                return false;
            clock.Tick();
            player.Tick();
            if (ticks % World.TicksPerSecond == 0)
                everySecond?.Invoke();
        }
        return true;
    }
}

/// <param name="What">Tells the rest to who looks for the cause.</param>
internal sealed record CheatReport(string Way, bool IsBlocked, bool HasCheatWon, bool IsDelayed, string What)
{
    public bool HasWorked => IsBlocked || HasCheatWon || IsDelayed;
}
