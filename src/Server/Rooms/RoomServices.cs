/*
 * Puts the rooms' SignalR hub behind the door's check. Add runs before the app is built and Map
 * after, with the same door, or tokens that the hub shuts out would still be admitted.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.Extensions.DependencyInjection;
using Wire;

namespace Server.Rooms;

internal static class RoomServices
{
    /// <summary>Beside the requests' own address.</summary>
    private const string Path = "/rooms";

    private const int LargestMessage = 8 * 1024;

    public static void Add(IServiceCollection services, RoomDoor door) => services
        .AddSingleton(door)
        .AddSignalR()
        .AddHubOptions<RoomHub>(static options =>
        {
            options.KeepAliveInterval = TimeSpan.FromSeconds(2);
            // A client silent for 10 seconds loses his line, so he must ping more often.
            options.ClientTimeoutInterval = TimeSpan.FromSeconds(10);
            options.MaximumReceiveMessageSize = LargestMessage;
        })
        .AddJsonProtocol(static options => WireJson.Configure(options.PayloadSerializerOptions));

    /// <summary>Opens the rooms to the network.</summary>
    public static void Map(WebApplication app, RoomDoor door)
    {
        // Must precede the door, which turns away whatever isn't a WebSocket request.
        app.UseWebSockets();
        app.UseWhen(static context => context.Request.Path.StartsWithSegments(Path), branch => branch.Use(door.Admit));
        // Clients must skip SignalR's negotiation: the door refuses that plain request.
        app.MapHub<RoomHub>(Path, static options => options.Transports = HttpTransportType.WebSockets);
    }
}
