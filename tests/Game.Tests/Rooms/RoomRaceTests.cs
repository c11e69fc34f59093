/*
 * Plays a match against a friend who is just a connection to the test's own server, and checks how
 * often the power play is reported. Begin fetches the tables, opens a room, has the friend join by
 * its code and stages the race with its arguments as the power play. The tests then move the match
 * on by balls or ticks and read what the friend, the rival's news or the broadcast panel got.
 */
using Framework;
using Game.App.Texts;
using Game.Data;
using Game.Launch;
using Game.Lobby;
using Game.Match;
using Game.Services;
using Game.Tests.Account;
using Game.Tests.Modes;
using Game.VersusUi;
using Wire;
using static Game.Match.eOpponentBroadCastState;

namespace Game.Tests.Rooms;

/// <summary>A whole match against a friend who has no game, so that all that reaches him can be counted.</summary>
public sealed class RoomRaceTests : IDisposable
{
    private const int OverIsCalled = -1;

    private readonly OwnServer server = new();
    private readonly Peer friend;

    public RoomRaceTests()
    {
        friend = new(server);
        server.Play();
    }

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    public void Dispose()
    {
        friend.Dispose();
        server.Dispose();
    }

    [Fact]
    public void A_power_play_that_the_player_calls_reaches_the_room_once()
    {
        using var match = Begin(OverIsCalled, 1);
        // Playing on until the engine has its power play on makes the test independent of the ball
        // at which it is called. The further ball gives a second report the chance to show up.
        while (!match.Engine.powerPlayOn)
            match.PlayBall();
        match.PlayBall();
        match.AwaitBall();
        friend.Send("Flush");
        Assert.Single(friend.EverHeard, static report => report.Call is { Name: RoomCall.PowerPlayState });
    }

    [Fact]
    public void Where_the_overs_are_fixed_the_friends_panel_says_when_one_begins()
    {
        using var match = Begin(1);
        match.Player.IsEnabled = false;
        match.World.Tick(3 * World.TicksPerSecond);
        var said = World.Current.Scenes.FindFirst<UIBroadcastSystem>()!.BroadCastText.Text;
        // The term holds several wordings separated by semicolons, so the panel's text must equal
        // one of the parts.
        Assert.Contains(said, I2Utility.GetTermValue("KEY_PVP_BROADCAST_POWER_PLAY").Split(';'));
    }

    [Fact]
    public void A_fixed_power_play_is_told_once()
    {
        using var match = Begin(2);
        var news = new List<eOpponentBroadCastState>();
        match.Race.Race.Rival.News.Add(news.Add);
        for (var ball = 0; ball < CurrentOver.BallsInOver; ball++)
        {
            // The check stands before each ball, so news brought by the over's last ball doesn't
            // fail it.
            Assert.DoesNotContain(PowerPlayUsed, news);
            match.PlayBall();
        }
        match.AwaitBall();
        // One more ball is played after the news is due, so that a repetition would be counted.
        match.PlayBall();
        match.AwaitBall();
        Assert.Single(news, PowerPlayUsed);
    }

    private ModelMatch Begin(params int[] powerPlay)
    {
        var (world, tables) = (World.Current, StaticGameData.Instance);
        tables.FetchBeforeAnyModeClickRelatedData();
        tables.FetchLobbyRelatedData();
        // The calls above merely start the fetching; the race needs both sets of tables.
        Visitor.Until(() => tables.FetchBeforeAnyModeClickRelatedDataSuccess() && tables.FetchLobbyRelatedDataSuccess());
        _ = RealtimeController.Instance;
        Rooms.ReConnect();
        world.Tick();
        Rooms.CreateRoom(RoomCode.Draw());
        world.Tick();
        friend.Send("Join", Rooms.roomCode);
        Rooms.isLoad = true;
        GameScenes.Open(new StagedRace { Mode = GameMode.LOBBY, IsRivalLive = true, PowerPlay = powerPlay });
        return new(world);
    }
}
