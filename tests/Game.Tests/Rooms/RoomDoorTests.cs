/*
 * Hosts a real GameServer on a loopback port and checks what it lets through: which tokens open a
 * line, which HTTP requests find nothing, and how much talk or rubbish a line bears. The
 * constructor registers one account on an OwnServer, stops it and starts the hosted server on the
 * same database, so that account's token is known there too. Tests open a line through Call, which
 * gives a Peer, and judge by its answers. WrongCodes is also tried alone, with a clock that the
 * test turns by hand.
 */
using Framework.Stores;
using Game.Backend;
using Game.Tests.Account;
using Game.Tests.Walk;
using Server.Rooms;
using Wire;

namespace Game.Tests.Rooms;

/// <summary>The rooms of a hosted server, as strangers and vandals meet them.</summary>
public sealed class RoomDoorTests : IDisposable
{
    private readonly OwnServer server = new();
    private readonly Stranger known;
    private readonly Server.GameServer hosted;
    private readonly HttpClient client;

    /// <summary>
    /// The account must be written before the first server stops, since the hosted one only opens
    /// the database left behind. Port 0 lets the system pick a free port, so the client has to take
    /// its address from the hosted server.
    /// </summary>
    public RoomDoorTests()
    {
        known = server.Register("known");
        server.Stop();
        hosted = Server.GameServer.Listen(new(server.DatabasePath, ContentFolder.Root), "http://127.0.0.1:0");
        client = new() { BaseAddress = hosted.Address };
    }

    public void Dispose()
    {
        client.Dispose();
        hosted.Dispose();
        server.Dispose();
    }

    [Fact]
    public void Nobody_gets_in_without_a_token()
    {
        // An empty token, the account's id and its secret are each turned down while the line is
        // being opened, before any command could be sent.
        Assert.All((string[])["", known.Id, known.Secret], token => Assert.ThrowsAny<AggregateException>(() => Call(token)));
        using var peer = Call(known.Token);
        Assert.Equal(Answer.Done, peer.Send("Create", "A7KQ29"));
    }

    [Fact]
    public void Codes_cannot_be_guessed()
    {
        // Ten joins, A7KQ11 to A7KQ20, are answered as plain misses. The eleventh try is a Rejoin
        // and is still turned away, so both commands draw on one count.
        using var peer = Call(known.Token);
        for (var tries = 0; tries < 10; tries++)
            Assert.Equal(Answer.NoSuchRoom, peer.Send("Join", $"A7KQ{tries + 11}"));
        Assert.Equal(Answer.TooManyTries, peer.Send("Rejoin", "A7KQ29"));
    }

    [Fact]
    public void A_new_minute_brings_new_tries()
    {
        var clock = new WalkClock();
        var codes = new WrongCodes(clock);
        string[] names = ["ann", "127.0.0.1"];
        for (var tries = 0; tries < WrongCodes.MostPerMinute; tries++)
        {
            Assert.False(codes.AreTooMany(names));
            codes.Count(names);
        }
        // The count is kept for each name by itself: Ben is new, but his address has used up its
        // tries with Ann. From another address he is free.
        Assert.True(codes.AreTooMany(["ben", "127.0.0.1"]));
        Assert.False(codes.AreTooMany(["ben", "127.0.0.2"]));
        clock.PassHours(1);
        Assert.False(codes.AreTooMany(names));
    }

    /// <summary>Only a web socket opens a line. Whatever else a client of such hubs may ask for first would stay in the server's memory.</summary>
    [Theory]
    [InlineData("POST", "rooms/negotiate?negotiateVersion=1")]
    [InlineData("POST", "rooms/negotiate/")]
    [InlineData("POST", "ROOMS/Negotiate")]
    [InlineData("GET", "rooms")]
    [InlineData("GET", "rooms/")]
    public async Task Nothing_else_is_answered_there(string method, string path)
    {
        var request = new HttpRequestMessage(new(method), path);
        // The token is a good one, so the 404 cannot come from a missing login. It goes in
        // unvalidated because it stands in the header without a scheme.
        request.Headers.TryAddWithoutValidation("Authorization", known.Token);
        using var reply = await client.SendAsync(request, TestContext.Current.CancellationToken);
        Assert.Equal(System.Net.HttpStatusCode.NotFound, reply.StatusCode);
    }

    [Fact]
    public void Who_talks_too_much_is_not_heard_and_who_shouts_is_cut_off()
    {
        using var peer = Call(known.Token);
        peer.Send("Create", "A7KQ29");
        var answers = Enumerable.Range(0, 100).Select(_ => peer.Send("Flush")).ToList();
        Assert.Equal(Answer.Done, answers[0]);
        // The bounds are wide because the calls run in real time, and a slower machine may have
        // more of its hundred calls heard.
        Assert.InRange(answers.Count(static answer => answer == Answer.Done), 25, 60);
        Assert.ThrowsAny<Exception>(() => peer.Send("SetPlayer", new PlayerValues(Mom: new('x', 9000))));
    }

    [Fact]
    public void Who_floods_his_line_loses_it()
    {
        // The counter lives outside the lambda so that it survives the exception and tells how
        // many calls went through before the cut.
        using var peer = Call(known.Token);
        var heard = 0;
        Assert.ThrowsAny<Exception>(() =>
        {
            for (; heard < 1000; heard++)
                peer.Send("Flush");
        });
        Assert.InRange(heard, 300, 999);
        Assert.ThrowsAny<AggregateException>(() => Call(known.Token));
    }

    [Fact]
    public void Rubbish_changes_nothing_and_harms_nobody()
    {
        using var peer = Call(known.Token);
        peer.Send("Create", "A7KQ29");
        foreach (var (command, said) in ((string, object?)[])
        [
            ("SetPlayer", null), ("SetPlayer", new { teamId = "1" }), ("SetPlayer", new { teamId = -1, isAdmin = true }), ("SetScore", new { runs = 1 }),
            ("Call", new { name = (string?)null }), ("Call", new { name = "RPC_SendScore", balls = new[] { new { ballAction = (string?)null } } }), ("Create", 5), ("Steal", 1),
        ])
            peer.SendUnanswered(command, said);
        // An answered Flush after the rubbish shows that the line still stands. Only then is it
        // worth looking for news that the rubbish should not have made.
        Assert.Equal(Answer.Done, peer.Send("Flush"));
        Assert.DoesNotContain(peer.EverHeard, static report => report.News is News.PlayerChanged or News.ScoreChanged or News.Called);
    }

    private Peer Call(string token) => new(new ServerLink(client, IsAwaited: false), token);
}
