/*
 * Plays the game's own RealtimeLauncher against an OwnServer, with a Peer as the opponent whose
 * commands the test sends by hand. The launcher's events are written to one list of strings, so a
 * test can check both what happened and in which order. World.Current.Tick moves the game, while
 * the clock shared with the server moves the server's time. Host must come before BeginMatch,
 * because the match needs both players in their seats.
 */
using System.Net;
using System.Net.Sockets;
using Framework;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Match;
using Game.Services;
using Game.Tests.Account;
using Game.Tests.Walk;
using Wire;

namespace Game.Tests.Rooms;

/// <summary>The whole game in a room with somebody who sends what he likes.</summary>
public sealed class RoomLinkTests : IDisposable
{
    private readonly WalkClock clock = new();
    private readonly OwnServer server;
    private readonly List<string> news = [];
    private readonly Peer peer;

    public RoomLinkTests()
    {
        // The game has to be running and its static data fetched before any test, since BeginMatch
        // takes the line-up and the ground from that data.
        server = new(clock);
        server.Play();
        StaticGameData.Instance.FetchBeforeAnyModeClickRelatedData();
        Visitor.Until(StaticGameData.Instance.FetchBeforeAnyModeClickRelatedDataSuccess);
        peer = new(server);
        MainContoller.pInstance.pCurrentScreenID = UiScreenID.SCREEN_LOBBY_MAIN_SCREEN;
        Rooms.HandleConnectToMaster.Add(() => news.Add("connected"));
        Rooms.HandleDisconnectToMaster.Add(cause => news.Add($"disconnected {cause}"));
        Rooms.HandleCreateRoom.Add(() => news.Add("created"));
        Rooms.HandleJoinRoom.Add(() => news.Add("joined"));
        Rooms.HandleJoinRoomFail.Add(error => news.Add($"failed {error}"));
        Rooms.HandleOpponentJoinRoom.Add(() => news.Add("opponent came"));
        Rooms.HandlePlayerLeftRoom.Add(() => news.Add("opponent left"));
        Rooms.HandleShowFinalScreen.Add(who => news.Add($"final {who}"));
    }

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    public void Dispose()
    {
        peer.Dispose();
        server.Dispose();
    }

    [Fact]
    public void News_of_a_room_come_on_ticks_and_in_order()
    {
        Host();
        Assert.Equal(["connected", "created", "joined", "opponent came"], news);
        Assert.Equal(("Guest User", 2), (Rooms.Room!.Opponent!.Name, Rooms.Room.PlayerCount));
        BeginMatch();
        peer.Send("SetScore", new Score(7, 1, 1));
        // The score has reached the client's side by now at the earliest, but the game takes it
        // over only on a tick.
        World.Current.Tick();
        Assert.Equal((7, 1, 1), (Rooms.CheckRoomScore().GetRuns(), Rooms.CheckRoomScore().GetBalls(), Rooms.CheckRoomScore().GetWickets()));
    }

    [Fact]
    public void A_name_that_he_chooses_on_the_line_is_the_one_that_others_see()
    {
        Rooms.Connect();
        World.Current.Tick();
        GWHelper.Instance.SetDisplayName("Ravi", null);
        // The server must have the new name before Host takes a seat, because the name is read
        // from the first room state that the peer hears.
        GWManager.instance.WaitForReplies();
        Host();
        Assert.Equal("Ravi", peer.EverHeard.First(static report => report.Room != null).Room!.Seats[0].Name);
    }

    [Fact]
    public void What_was_said_while_the_line_was_down_is_said_on_return()
    {
        Host();
        BeginMatch();
        news.Clear();
        GWManager.instance.IsUnplugged = true;
        // This tick lets the game notice the lost line, so the two scores below are said while it
        // is down.
        World.Current.Tick();
        Rooms.SetScoreInRoom(4, 1, 0);
        Rooms.SetScoreInRoom(12, 2, 0);
        GWManager.instance.IsUnplugged = false;
        Rooms.ReConnect();
        World.Current.Tick();
        Rooms.ReJoinRoom();
        World.Current.Tick(2);
        Assert.Equal(["disconnected Timeout", "connected", "joined"], news);
        // Both scores arrive, oldest first. Sending only the latest would be a step of two balls
        // at once, which the room refuses.
        Assert.Equal([new(4, 1, 0), new(12, 2, 0)], [peer.Await(News.ScoreChanged).Score!, peer.Await(News.ScoreChanged).Score!]);
        // Waiting past the limit after the return shows that the countdown for the lost line was
        // stopped.
        Visitor.Pass(Rooms.NETWORK_WAIT_TIME + 1);
        Assert.DoesNotContain("final PLAYER", news);
    }

    [Fact]
    public void Who_stays_without_a_line_is_told_once_that_his_time_is_up()
    {
        Host();
        GWManager.instance.IsUnplugged = true;
        // Twice the waiting time gives a second notice the chance to show itself, and there must
        // be none.
        Visitor.Pass(2 * Rooms.NETWORK_WAIT_TIME);
        Assert.Single(news, "final PLAYER");
    }

    [Fact]
    public void A_token_that_the_server_no_longer_knows_keeps_nobody_from_the_rooms()
    {
        World.Current.Tick(World.TicksPerSecond);
        server.Stop();
        server.Rewrite("delete from sessions");
        server.Start();
        Rooms.Connect();
        World.Current.Tick(10);
        // What the first try brings after the sessions are gone is left open. The second must
        // connect, with no other news beside it.
        news.Clear();
        Rooms.Connect();
        World.Current.Tick(10);
        Assert.Equal(["connected"], news);
    }

    [Fact]
    public void A_server_that_takes_the_call_and_says_nothing_is_given_up()
    {
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        // The system completes connections to a listening socket even if nobody accepts them. The
        // call therefore gets through and then waits for a reply that does not come, which is a
        // different case from a refused connection.
        silent.Start();
        ServerLink.Current = new(new HttpClient { BaseAddress = new($"http://{silent.LocalEndpoint}/") }, IsAwaited: false);
        Rooms.Connect();
        SpinWait.SpinUntil(
            () =>
            {
                World.Current.Tick();
                return news.Count > 0;
            },
            TimeSpan.FromSeconds(30));
        Assert.Equal(["disconnected Timeout"], news);
    }

    [Fact]
    public void A_ban_ends_the_line_and_so_does_a_stopped_server()
    {
        Host();
        ServerSwitches.SetBan(true);
        Await("disconnected ByServerLogic");
        ServerSwitches.SetBan(false);
        Visitor.Pass(1);
        Host();
        server.Stop();
        // The list still holds the news of the ban, but Await looks for another cause, so the
        // earlier entry cannot satisfy it.
        Await("disconnected Timeout");
        Assert.False(Rooms.IsConnected());
    }

    // It comes from another thread, in its own time.
    private void Await(string expected) => Assert.True(SpinWait.SpinUntil(
        () =>
        {
            // The wait must tick the world itself, since the handlers that fill the list run on
            // ticks and nothing else turns them here.
            World.Current.Tick();
            return news.Contains(expected);
        },
        TimeSpan.FromSeconds(10)), $"There is no news of \"{expected}\".");

    /// <summary>
    /// Connecting is begun by the first call and finished on a tick, so the second call can report
    /// that the line is up. The room likewise needs a tick before the peer joins it, and the last
    /// tick brings the news of his coming.
    /// </summary>
    private void Host()
    {
        Rooms.Connect();
        World.Current.Tick();
        Assert.True(Rooms.Connect());
        Rooms.CreateRoom(RoomCode.Draw());
        World.Current.Tick();
        peer.Send("Join", Rooms.roomCode);
        World.Current.Tick();
    }

    private void BeginMatch()
    {
        var eleven = new RoomCall(RoomCall.SetOpponent, LineUp: StaticGameData.Instance.GetTeamInfo(2, GameMode.LOBBY)!._PlayerList);
        // The peer's line-up is sent first and answered before the launcher speaks. Both must be
        // named before LoadGame, which the launcher's side calls because it is the host.
        peer.Send("Call", eleven);
        Rooms.Call(eleven);
        Rooms.Call(new(RoomCall.LoadGame, Stadium: StaticGameData.Instance.mLobbyModeGlobalData._LobbyModeStadium[0]));
        World.Current.Tick();

        // Nobody has faced a ball at once.
        for (var tick = 0; tick < 20 * World.TicksPerSecond; tick++)
            clock.Tick();
    }
}
