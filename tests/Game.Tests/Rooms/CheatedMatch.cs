/*
 * Plays one match between a whole game, the honest player's, and a scripted cheat on a server of
 * its own, and reports whether the cheat blocked, won or delayed it. Play and PlayBeforeMatch
 * first bring the two into a room, then give Until a goal and a step to run once a simulated
 * second, which moves the script on. Script, patience and delays are all measured on one running
 * count of seconds, which grows with each tick in Until and never restarts.
 */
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

    /// <summary>From the moment in which the two have met until he bats, or is out of the room.</summary>
    private const double LongestWayIntoMatch = 75;

    /// <summary>Then he leaves a friend who doesn't get ready.</summary>
    private const double Patience = 60;

    private readonly WalkClock clock = new();
    private readonly OwnServer server;
    private readonly Friend player;
    private readonly Cheat cheat;
    private double seconds;

    public CheatedMatch(int seed, bool isBeforeMatch = false)
    {
        server = new(clock);
        player = new("Ann", server.FolderOf("ann"), seed, server.Client, server.OpenRoomLine, clock);
        cheat = new(server) { IsReady = !isBeforeMatch };
    }

    /// <summary>As his screen said it, or as he was told at home.</summary>
    private string Result => player.Outcome.Length > 0 ? player.Outcome : player.ToldAtHome;

    public void Dispose()
    {
        cheat.Dispose();
        player.Dispose();
        server.Dispose();
    }

    /// <summary>A friend may always go; for the boards he has to get his match, against whomever.</summary>
    public CheatReport PlayBeforeMatch(Cheat.Way way, bool isHisRoom, bool isForBoards)
    {
        if (isHisRoom)
            MeetInHisRoom(isForBoards);
        else
            Meet(isForBoards);
        // The script may start at once, since next is the present second; patience and delay count
        // from met.
        var (script, next, met) = (way(cheat).GetEnumerator(), seconds, seconds);
        var isOver = Until(() => player.IsBatting || (!isForBoards && player.Place == "UiLobbyMainScreen"), () =>
        {
            next = FollowScript(script, next);
            if (!isForBoards && seconds > met + Patience)
                player.LeaveRoom();
        });
        var delay = seconds - met;
        // The right side runs even after a timeout above. If he is out of the room already, it
        // ends at once.
        isOver &= Until(() => !player.IsBatting, () => next = FollowScript(script, next));
        return new(NameOf(way, isForBoards), !isOver, player.Outcome.StartsWith("You lose", StringComparison.Ordinal) && cheat.HasBegun, delay > LongestWayIntoMatch, $"{player.Outcome} {player.Place} {player.State}, after {delay:0} s");
    }

    public CheatReport Play(Cheat.Way way, bool isForBoards)
    {
        Meet(isForBoards);
        var (script, next) = (way(cheat).GetEnumerator(), 0.0);
        var (ended, ballsThen) = ((double?)null, 0);
        var isOver = Until(() => Result.Length > 0, () =>
        {
            // Until the match has begun the cheat only listens. As next is still 0, the first step
            // of the script follows in the first second after that.
            if (cheat.HasBegun)
                next = FollowScript(script, next);
            else
                cheat.Listen();
            // The "or" joins the two patterns, not the two conditions, so the moment is noted only
            // once.
            if (ended == null && cheat.Other is { Balls: 18 } or { Wickets: 10 })
                (ended, ballsThen) = (seconds, cheat.Own.Balls);
            if (cheat.SendsOtherHome && player.IsAwaitingResult)
                player.GoHome();
        });
        // The cheat gets 20 s for each ball after that moment, and for one more. With 6 balls then
        // and 18 at the end that is 260 s, so a result after 300 s is 40 s late, still within
        // LongestDelay.
        var delay = ended == null ? 0 : seconds - ended.Value - SecondsABall * (cheat.Own.Balls - ballsThen + 1);
        return new(NameOf(way, isForBoards), !isOver, Result.StartsWith("You lose", StringComparison.Ordinal), delay > LongestDelay, $"{Result} {player.Place} {player.State}, {delay:0} s too late");
    }

    private static string NameOf(Cheat.Way way, bool isForBoards) => $"{way.Method.Name}{(isForBoards ? " for the boards" : "")}";

    /// <returns>When it goes on.</returns>
    private double FollowScript(IEnumerator<double> script, double next)
    {
        cheat.Listen();
        // What the script yields is its wait in seconds: 5 at second 100 means on at 105. Once it
        // has ended, next is too large ever to be reached.
        if (seconds >= next)
            next = seconds + (script.MoveNext() ? script.Current : double.MaxValue);
        player.SetPlugged(!cheat.CutsOther);
        return next;
    }

    private void MeetInHisRoom(bool isForBoards)
    {
        cheat.Open(isForBoards);
        cheat.Listen();
        if (isForBoards)
            player.PlayAnybody();
        else
            player.Join(cheat.Code);
        Until(() => player.Place == "UiLobbyVsScreen");
    }

    private void Meet(bool isForBoards)
    {
        if (isForBoards)
            player.PlayAnybody();
        else
            player.Host();
        // A friend's room can only be joined by its code, so the wait includes the code; for the
        // boards none is needed.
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
            // True for tick 0 as well, so the step runs at once and not only after a second.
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
