using System.IO.Pipelines;
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Server.Rooms;

namespace Server;

/// <summary>The server, inside the game's process or alone. Routes, checks and bytes are the same.</summary>
public sealed class GameServer : IDisposable
{
    private const int SecondsForHeaders = 10;
    private const string Certificate = "Kestrel:Certificates:Default";

    /// <summary>What a connection may send before anybody reads it.</summary>
    private const int MostBytesAhead = 32 * 1024;

    private readonly Database database;
    private readonly InMemoryServer inMemory = new();
    private readonly FrontDesk desk;
    private readonly Lazy<RoomDoor> rooms;
    private readonly InMemoryLines roomLines;
    private readonly Task<WebApplication> app;

    private GameServer(ServerOptions options, string? address)
    {
        database = new(options, Modules.All, keepsCopy: address == null);
        desk = new(options, database, isOwnersOwn: address == null);
        rooms = new(() => new(desk, isHosted: address != null));
        roomLines = new(rooms);
        app = Task.Run(() => Start(address));
    }

    /// <summary>Where it listens; a port of 0 has been filled in.</summary>
    public Uri Address => new(app.Result.Urls.First());

    /// <summary>Opens no port. It returns at once, and starts in the background; requests wait for it.</summary>
    public static GameServer StartInProcess(ServerOptions options) => new(options, address: null);

    /// <summary>
    /// For several players. With "https" the certificate is named in Kestrel's own environment variables.
    /// </summary>
    /// <exception cref="IOException">The address is taken, or the players can't be kept.</exception>
    /// <exception cref="InvalidOperationException">It is no address to listen at, or the certificate is missing.</exception>
    public static GameServer Listen(ServerOptions options, string address)
    {
        var server = new GameServer(options, address);
        try
        {
            server.app.GetAwaiter().GetResult();
        }
        catch
        {
            // It is being opened by now.
            server.database.Dispose();
            throw;
        }
        if (server.database.FaultAtStart.GetAwaiter().GetResult() is not { } fault)
            return server;
        server.Dispose();
        throw new IOException($"The players can't be kept in {options.DatabasePath}. {fault.Message}", fault);
    }

    /// <summary>The way to a server in this process.</summary>
    public HttpMessageHandler CreateHandler() => inMemory.CreateHandler(app);

    public HttpClient CreateClient() => new(CreateHandler()) { BaseAddress = InMemoryServer.Address };

    /// <summary>A line to the rooms from within this process. It ends at once when the token is no good.</summary>
    public IDuplexPipe OpenRoomLine(string token) => roomLines.Open(token);

    /// <summary>Until the process is told to end.</summary>
    public void WaitForShutdown() => app.Result.WaitForShutdown();

    public void Dispose()
    {
        roomLines.Dispose();
        app.Result.StopAsync().GetAwaiter().GetResult();
        app.Result.DisposeAsync().AsTask().GetAwaiter().GetResult();
        if (rooms.IsValueCreated)
            rooms.Value.Dispose();
        database.Dispose();
        desk.Doorkeeper.Dispose();
    }

    /// <summary>As a file, or as one that the system keeps. A key alone, or a name left empty, names none.</summary>
    private static bool IsNamed(IConfigurationSection certificate) =>
        !string.IsNullOrEmpty(certificate["Path"]) || !string.IsNullOrEmpty(certificate["Subject"]);

    // A registration that is taken back: the code of the first sign-in is compiled while the game's window opens.
    private static Task Rehearse(FrontDesk desk)
    {
        var call = new Call(new DefaultHttpContext().Request, [], Access.Public, desk);
        return call.InTransaction<bool>(() =>
        {
            Accounts.Players.Create(call, device: null, account: null);
            Accounts.Sessions.Begin(call);
            Profiles.Profile.Describe(call).ToJsonString();
            throw new OperationCanceledException();
        });
    }

    private async Task<WebApplication> Start(string? address)
    {
        _ = Rehearse(desk);
        // A certificate is looked for where the server was started.
        var builder = WebApplication.CreateEmptyBuilder(
            new() { ContentRootPath = address == null ? AppContext.BaseDirectory : Environment.CurrentDirectory });
        builder.Services.AddRoutingCore();
        if (address == null)
        {
            builder.Services.AddSingleton<IServer>(inMemory).AddSingleton<IHostLifetime>(inMemory);
        }
        else
        {
            builder.Configuration.AddEnvironmentVariables();
            // Whatever else the machine has is trusted by nobody outside it.
            if (address.StartsWith(Uri.UriSchemeHttps, StringComparison.OrdinalIgnoreCase) && !IsNamed(builder.Configuration.GetSection(Certificate)))
                throw new InvalidOperationException($"HTTPS needs a certificate, named in {Certificate.Replace(":", "__", StringComparison.Ordinal)}__Path.");
            builder.WebHost.UseKestrelCore().UseKestrelHttpsConfiguration().UseUrls(address).ConfigureKestrel(kestrel =>
            {
                kestrel.Configure(builder.Configuration.GetSection("Kestrel"));
                kestrel.AddServerHeader = false;
                kestrel.Limits.MaxRequestBodySize = FrontDesk.LargestBody + 1;
                kestrel.Limits.MaxRequestBufferSize = MostBytesAhead;
                kestrel.Limits.RequestHeadersTimeout = TimeSpan.FromSeconds(SecondsForHeaders);
                kestrel.ConfigureEndpointDefaults(endpoint => endpoint.Use(next => async connection =>
                {
                    using var place = desk.Doorkeeper.Connect(
                        Doorkeeper.AddressOf((connection.RemoteEndPoint as IPEndPoint)?.Address));
                    if (place != null)
                        await next(connection);
                }));
            });
            RoomServices.Add(builder.Services, rooms.Value);
        }
        var built = builder.Build();
        if (address != null)
            RoomServices.Map(built, rooms.Value);
        foreach (var route in Modules.Routes)
            built.MapMethods(route.Path, [route.Method], context => desk.Answer(context, route));
        built.MapFallback("{**path}", FrontDesk.AnswerUnknown);
        await built.StartAsync();
        return built;
    }
}
