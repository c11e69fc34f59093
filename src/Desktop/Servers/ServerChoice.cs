using System.Collections.Concurrent;
using Desktop.Start;
using Framework;
using Framework.Stores;
using Game.Backend;
using Game.Data.Stores;
using Server;

namespace Desktop.Servers;

/// <summary>Which server the program has to do with: the game's own, one that it joins, or one that it runs for others.</summary>
internal static class ServerChoice
{
    private const string DatabaseFile = "server.db";

    /// <summary>Without a scheme it is HTTPS: plain HTTP has to be asked for.</summary>
    public static Uri? ParseAddress(string text) =>
        Uri.TryCreate(text.Contains("://", StringComparison.Ordinal) ? text : "https://" + text, UriKind.Absolute, out var address)
        && address is { Scheme: "https" or "http", UserInfo: "", Query: "" }
            ? new(address.AbsoluteUri.TrimEnd('/') + "/")
            : null;

    /// <returns>None when another game is in the player's folder.</returns>
    public static FolderClaim? ClaimDataFolder(Uri? joined)
    {
        if (joined == null)
            return FolderClaim.Take(DataFolder.OfPlayer);
        var claim = new JoinedFolders(Path.Combine(DataFolder.OfPlayer, "joined"), ServerGreeting.NameOf, ServerGreeting.Knows).Claim(joined);
        if (claim != null)
            Habits.Take(DataFolder.OfPlayer, claim.Folder);
        return claim;
    }

    /// <summary>Gives every world of this run its server. It starts beside the window; the first world waits for it.</summary>
    /// <returns>To be closed at the end.</returns>
    public static IDisposable Connect(Options options)
    {
        var starting = Task.Run(() => Start(options));
        ServerLink.Usual = () => starting.GetAwaiter().GetResult().Link;
        return new Connection(starting);
    }

    private static (ServerLink Link, GameServer? Own) Start(Options options)
    {
        var database = options.DataFolder == null ? DataFolder.PathOfTemporary(DatabaseFile) : Path.Combine(options.DataFolder, DatabaseFile);
        var (keptAside, missedFiles) = (new ConcurrentQueue<string>(), new ConcurrentQueue<string>());
        var own = options.Join != null ? null
            : GameServer.StartInProcess(new(database, ContentFolder.Root) { Complain = Log.Warning, SetAside = keptAside.Enqueue, MissFile = missedFiles.Enqueue });

        // A redirect would take the secrets along, to wherever it points.
        var client = own?.CreateClient() ?? new HttpClient(new SocketsHttpHandler { AllowAutoRedirect = false }) { BaseAddress = options.Join };
        if (own != null)
            WarmUp(client);
        var link = new ServerLink(client, IsAwaited: options.Shot != null)
        {
            OpenRoomLine = own == null ? null : own.OpenRoomLine,
            KeptAside = keptAside,
            MissedFiles = missedFiles,
            Joined = options.Join,
        };
        return (link, own);
    }

    private sealed class Connection(Task<(ServerLink Link, GameServer? Own)> starting) : IDisposable
    {
        public void Dispose() => starting.GetAwaiter().GetResult().Own?.Dispose();
    }

    // The first request of all builds the server's table of routes.
    private static void WarmUp(HttpClient client) => Task.Run(() => client.GetStringAsync("getTimestamp.php"));

    /// <summary>Runs the server alone, until the process is told to end.</summary>
    public static int Host(Uri address)
    {
        var folder = Path.Combine(DataFolder.OfPlayer, "hosted");
        using var claim = FolderClaim.Take(folder);
        if (claim == null)
        {
            Console.Error.WriteLine($"Another server is running with the players in {folder}. Join that one, or end it first.");
            return 1;
        }
        var database = Path.Combine(folder, DatabaseFile);
        GameServer server;
        try
        {
            server = GameServer.Listen(new(database, ContentFolder.Root), address.GetLeftPart(UriPartial.Authority));
        }
        catch (Exception fault)
        {
            // The address is taken, the certificate or its key missing, of another kind, not to be read, the disk full …
            Console.Error.WriteLine($"The server can't open at {address}: {fault.Message}");
            return 1;
        }
        using (server)
        {
            Console.WriteLine($"The server listens at {server.Address} and keeps its players in {database}. Ctrl+C ends it.");
            server.WaitForShutdown();
        }
        return 0;
    }
}
