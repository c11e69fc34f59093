using Game.Tests.Account;
using Game.Tests.Walk;

namespace Game.Tests.Rooms;

/// <summary>Two whole games in one room of one server.</summary>
public sealed class TwoGamesTests : IDisposable
{
    private readonly WalkClock clock = new();
    private readonly OwnServer server;
    private readonly IFriend ann;
    private readonly IFriend ben;

    public TwoGamesTests()
    {
        server = new(clock);
        ann = new Friend(server.FolderOf("ann"), server.Client, server.OpenRoomLine, clock);
        ben = SecondCopy.Create<IFriend, Friend>(server.FolderOf("ben"), server.Client, (Func<string, System.IO.Pipelines.IDuplexPipe>)server.OpenRoomLine, clock);
    }

    public void Dispose()
    {
        Assert.Empty(ben.TakeFaults());
        ben.Dispose();
        ann.Dispose();
        server.Dispose();
    }

    [Fact]
    public void What_one_plays_the_other_sees_also_after_a_while_without_a_line()
    {
        ben.Join(ann.Host());
        ann.Bat(4, 1, 0);
        ben.Bat(6, 1, 0);
        Pass(0.1);
        Assert.Equal(("6/0 (1)", "4/0 (1)"), (ann.OpponentScore(), ben.OpponentScore()));

        ben.SetPlugged(false);
        Pass(5);
        ann.Bat(5, 2, 0);
        ben.Bat(6, 2, 1);
        ben.SetPlugged(true);
        Pass(1);
        Assert.Equal(("6/1 (2)", "5/0 (2)"), (ann.OpponentScore(), ben.OpponentScore()));
    }

    private void Pass(double seconds)
    {
        for (var tick = 0; tick < seconds * Framework.World.TicksPerSecond; tick++)
        {
            clock.Tick();
            ann.Tick();
            ben.Tick();
        }
    }
}
