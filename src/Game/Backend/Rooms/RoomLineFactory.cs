/*
 * Builds SignalR connections that the caller still has to start. Create looks at the link's
 * OpenRoomLine: if it is set, Pipes and PipeConnection stand in for the network, otherwise the URL
 * and the token go to a web socket. The JSON settings and the timing are the same for both.
 */
using System.IO.Pipelines;
using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;
using Wire;

namespace Game.Backend;

/// <summary>Makes connections to the rooms: over a pair of pipes to a server in this process, over a web socket to any other.</summary>
public static class RoomLineFactory
{
    private const string Address = "rooms";
    private static readonly TimeSpan BetweenSignsOfLife = TimeSpan.FromSeconds(2);
    /// <summary>
    /// The connection closes after so long without a word from the server, so the server has to
    /// speak more often than that.
    /// </summary>
    private static readonly TimeSpan MostSilence = TimeSpan.FromSeconds(10);

    public static HubConnection Create(ServerLink link, string token)
    {
        var builder = new HubConnectionBuilder();
        builder.AddJsonProtocol(static options => WireJson.Configure(options.PayloadSerializerOptions));
        if (link.OpenRoomLine is { } open)
        {
            builder.Services.AddSingleton<IConnectionFactory>(new Pipes(open, token));
            // The builder demands an end point, though Pipes never looks at it.
            builder.Services.AddSingleton<EndPoint>(new UriEndPoint(link.Client.BaseAddress!));
        }
        else
        {
            // The address is relative: a base path "/api/" gives "/api/rooms", but "/api" gives
            // "/rooms". Negotiation can be skipped only because web sockets are the sole
            // transport.
            builder.WithUrl(new Uri(link.Client.BaseAddress!, Address), options =>
            {
                (options.Transports, options.SkipNegotiation) = (HttpTransportType.WebSockets, true);
                options.Headers["Authorization"] = token;
            });
        }
        var connection = builder.Build();
        (connection.KeepAliveInterval, connection.ServerTimeout) = (BetweenSignsOfLife, MostSilence);
        return connection;
    }

    private sealed class Pipes(Func<string, IDuplexPipe> open, string token) : IConnectionFactory
    {
        /// <summary>
        /// Each start of the connection opens a new pair of pipes with the same token.
        /// </summary>
        public ValueTask<ConnectionContext> ConnectAsync(EndPoint endpoint, CancellationToken cancellationToken = default) => new(new PipeConnection(open(token)));
    }

    /// <summary>The other end notices at once when it is over.</summary>
    private sealed class PipeConnection(IDuplexPipe pipe) : DefaultConnectionContext(Guid.NewGuid().ToString(), pipe, pipe)
    {
        public override async ValueTask DisposeAsync()
        {
            // Completing both directions ends the other side's reading as well as its writing.
            await Transport.Output.CompleteAsync();
            await Transport.Input.CompleteAsync();
        }
    }
}
