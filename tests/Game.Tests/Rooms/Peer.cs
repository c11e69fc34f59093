using System.Collections.Concurrent;
using Game.Backend;
using Game.Tests.Account;
using Microsoft.AspNetCore.SignalR.Client;
using Wire;

namespace Game.Tests.Rooms;

/// <summary>Another player, without a game: he sends what the test tells him to.</summary>
internal sealed class Peer : IDisposable
{
    /// <summary>A busy machine is slow to say it; who hears it goes on at once.</summary>
    private const int MostSeconds = 30;

    private readonly HubConnection connection;
    private readonly BlockingCollection<RoomReport> heard = [];
    private int number;

    public Peer(OwnServer server)
        : this(new ServerLink(server.Client, IsAwaited: false) { OpenRoomLine = server.OpenRoomLine }, server.Register(Guid.NewGuid().ToString()).Token)
    {
    }

    public Peer(ServerLink link, string token)
    {
        connection = RoomLineFactory.Create(link, token);
        connection.On<RoomReport>("Told", report =>
        {
            EverHeard.Enqueue(report);
            heard.Add(report);
        });
        connection.Closed += _ => Task.Run(heard.CompleteAdding);
        connection.StartAsync().Wait();
    }

    public ConcurrentQueue<RoomReport> EverHeard { get; } = [];

    public void SendUnanswered(string command, object? argument) => connection.SendCoreAsync(command, [++number, argument]).Wait();

    /// <returns>How it went; all that it has caused has been said by then.</returns>
    public int Send(string command, params object?[] arguments)
    {
        connection.SendCoreAsync(command, [++number, .. arguments]).Wait();
        return Await(report => report.News == News.Answered && report.Number == number).Code;
    }

    public RoomReport Await(News kind) => Await(report => report.News == kind);

    // What came before is forgotten.
    private RoomReport Await(Func<RoomReport, bool> isWanted)
    {
        while (heard.TryTake(out var report, TimeSpan.FromSeconds(MostSeconds)))
            if (isWanted(report))
                return report;
        throw new TimeoutException("He doesn't hear that.");
    }

    public void Dispose() => connection.DisposeAsync().AsTask().Wait();
}
