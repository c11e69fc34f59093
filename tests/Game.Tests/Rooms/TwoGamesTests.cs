using System.IO.Pipelines;
using Framework;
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
        ann = new Friend("Ann", server.FolderOf("ann"), 1, server.Client, server.OpenRoomLine, clock);
        ben = SecondCopy.Create<IFriend, Friend>("Ben", server.FolderOf("ben"), 2, server.Client, (Func<string, IDuplexPipe>)server.OpenRoomLine, clock);
    }

    public void Dispose()
    {
        Assert.Empty(ben.TakeFaults());
        ben.Dispose();
        ann.Dispose();
        server.Dispose();
    }

    [Fact]
    public void Two_friends_find_each_other_by_a_code_play_and_agree()
    {
        ann.Host();
        Until(() => ann.Code.Length > 0);
        ben.Join(ann.Code.ToLowerInvariant());
        Until(() => ann.Outcome.Length > 0 && ben.Outcome.Length > 0, minutes: 15);
        AssertTheyAgree();
    }

    private void AssertTheyAgree()
    {
        var (hers, his) = (ann.Outcome.Split('|'), ben.Outcome.Split('|'));
        Assert.Equal((hers[0], hers[1], hers[2]), (his[1], his[0], his[2]));
    }

    private void Until(Func<bool> isSo, double minutes = 0.5)
    {
        for (var tick = 0; !isSo(); tick++)
        {
            Assert.True(tick < minutes * 60 * World.TicksPerSecond, $"They are stuck at {ann.Place} and {ben.Place}.");
            clock.Tick();
            ann.Tick();
            ben.Tick();
        }
    }
}
