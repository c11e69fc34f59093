using System.IO.Pipelines;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.DependencyInjection;

namespace Server.Rooms;

/// <summary>
/// Lines to the rooms within this process: a pair of pipes in place of a socket. Nothing is made before the first.
/// </summary>
internal sealed class InMemoryLines(Lazy<RoomDoor> door) : IDisposable
{
    private readonly Lazy<HubConnectionHandler<RoomHub>> hub = new(() =>
    {
        var services = new ServiceCollection().AddLogging();
        RoomServices.Add(services, door.Value);
        return services.BuildServiceProvider().GetRequiredService<HubConnectionHandler<RoomHub>>();
    });

    private readonly CancellationTokenSource end = new();

    public IDuplexPipe Open(string token)
    {
        var (up, down) = (new Pipe(), new Pipe());
        _ = Serve(token, new(up.Reader, down.Writer));
        return new Line(down.Reader, up.Writer);
    }

    public void Dispose() => end.Cancel();

    private async Task Serve(string token, Line line)
    {
        Exception? fault = null;
        try
        {
            var visitor = await door.Value.Admit(token, address: null);

            // Never disposed of: it may still be aborted after its end, and holds nothing.
            var connection = new DefaultConnectionContext(Guid.NewGuid().ToString(), line, line);
            using var heartbeat = new Heartbeat(connection);
            using var pulled = end.Token.Register(connection.Abort);
            RoomDoor.Introduce(visitor, connection.Items);
            await hub.Value.OnConnectedAsync(connection);
        }
        catch (Refusal refusal)
        {
            fault = refusal;
        }
        await line.Output.CompleteAsync(fault);
        await line.Input.CompleteAsync(fault);
    }

    private sealed record Line(PipeReader Input, PipeWriter Output) : IDuplexPipe;

    /// <summary>What Kestrel does for its connections: without it no keep-alive is sent.</summary>
    private sealed class Heartbeat : IConnectionHeartbeatFeature, IDisposable
    {
        private readonly List<(Action<object> Beat, object State)> beats = [];
        private readonly Timer timer;

        public Heartbeat(ConnectionContext connection)
        {
            connection.Features.Set<IConnectionHeartbeatFeature>(this);
            timer = new(
                _ => beats.ForEach(static beat => beat.Beat(beat.State)), null, TimeSpan.FromSeconds(1),
                TimeSpan.FromSeconds(1));
        }

        public void OnHeartbeat(Action<object> action, object state) => beats.Add((action, state));

        public void Dispose() => timer.Dispose();
    }
}
