using System.Collections.Concurrent;
using System.IO.Pipelines;
using System.Security.Cryptography;
using System.Text.Json.Nodes;
using Framework;
using Framework.Stores;
using Game.Backend;
using Game.Data;
using Game.Data.Stores;
using Game.Launch;
using Server;

namespace Game.Tests.Account;

/// <summary>A real server with a database of its own, for tests that stop it, throw its switches or meddle with the way to it.</summary>
internal sealed class OwnServer : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("ravlo-test-").FullName;
    private readonly TimeProvider time;
    private readonly ConcurrentQueue<string> keptAside = [];
    private readonly ConcurrentQueue<string> missedFiles = [];
    private GameServer? server;

    public OwnServer(TimeProvider? time = null)
    {
        this.time = time ?? TimeProvider.System;
        Client = new(new Way(this)) { BaseAddress = new("http://localhost/") };
        Start();
    }

    public delegate Task<HttpResponseMessage> Carry(HttpRequestMessage request);

    /// <summary>What the host runs it by.</summary>
    public string Content { get; set; } = ContentFolder.Root;

    public string DatabasePath => Path.Combine(folder, "server.db");

    public HttpClient Client { get; }

    /// <summary>Stands between the game and the server; it passes a request on with <see cref="Deliver"/>, or doesn't.</summary>
    public Carry? Transport { get; set; }

    public List<string> Complaints { get; } = [];

    public void Start() => server ??= GameServer.StartInProcess(new(DatabasePath, Content) { Complain = Complaints.Add, Time = time, SetAside = keptAside.Enqueue, MissFile = missedFiles.Enqueue });

    public void Stop()
    {
        server?.Dispose();
        server = null;
    }

    /// <summary>Leaves the files as a kill would: with what was written so far, and without the tidying of an orderly end.</summary>
    public void Kill()
    {
        var files = new[] { DatabasePath, DatabasePath + "-wal" }.ToDictionary(static path => path, ReadWhileOpen);
        Stop();
        foreach (var (path, bytes) in files)
            File.WriteAllBytes(path, bytes);
    }

    private static byte[] ReadWhileOpen(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Starts the game on that machine. The game before it is killed: what it hadn't stored is gone.</summary>
    public ProfileManager Play(string machine = "home", bool isAwaited = true)
    {
        CreateWorld(machine, isAwaited);
        LastingObjects.Create();
        return ProfileManager.Instance;
    }

    public string FolderOf(string machine) => Path.Combine(folder, machine);

    public World CreateWorld(string machine = "home", bool isAwaited = true)
    {
        var world = Startup.CreateWorld(seed: 1, server: new(Client, isAwaited) { OpenRoomLine = OpenRoomLine, KeptAside = keptAside, MissedFiles = missedFiles });
        DataFolder.Use(FolderOf(machine));
        Preferences.Open();
        return world;
    }

    public Task<HttpResponseMessage> Deliver(HttpRequestMessage request) =>
        new HttpMessageInvoker(server?.CreateHandler() ?? throw new HttpRequestException("Nothing listens there.")).SendAsync(request, default);

    /// <summary>Ends at once while the server is stopped.</summary>
    public IDuplexPipe OpenRoomLine(string token) => server?.OpenRoomLine(token) ?? throw new IOException("Nothing listens there.");

    /// <summary>Past the game's own client.</summary>
    public (int Status, JsonNode Reply) Ask(string method, string path, string? body = null, params (string Name, string Value)[] headers)
    {
        var request = new HttpRequestMessage(new(method), new Uri(Client.BaseAddress!, path)) { Content = body == null ? null : new StringContent(body) };
        foreach (var (name, value) in headers)
            request.Headers.TryAddWithoutValidation(name, value);
        using var reply = Deliver(request).Result;
        return ((int)reply.StatusCode, JsonNode.Parse(reply.Content.ReadAsStream())!);
    }

    /// <summary>Somebody on another machine.</summary>
    public Stranger Register(string device)
    {
        var secret = RandomNumberGenerator.GetHexString(64);
        var data = Ask("POST", "v2/play/1/profile/register", $$"""{"mode":"guest","device":"{{device}}"}""", ("device-secret", secret)).Reply["data"]!;
        return new(this, (string)data["id"]!, (string)data["token"]!, secret);
    }

    /// <summary>What the server holds of a player; without a token, of the one who plays.</summary>
    public JsonNode Profile(string? token = null)
    {
        var profile = Ask("GET", "v2/play/1/profile", null, ("Authorization", token ?? GWManager.instance.nimbo_user_token)).Reply["data"]!.AsObject();
        profile.Remove("time");
        return profile;
    }

    /// <summary>Meddles with the database, as another version of the server would have left it.</summary>
    public void Rewrite(string statements)
    {
        using var file = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={DatabasePath};Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        command.CommandText = statements;
        command.ExecuteNonQuery();
    }

    /// <summary>The tables in whose rows that text stands.</summary>
    public List<string> TablesWith(string text)
    {
        using var file = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={DatabasePath};Pooling=False");
        file.Open();
        return [.. Read("select name from sqlite_master where type = 'table'").SelectMany(static row => row).Where(table => Read($"select * from {table}").Any(row => row.Any(value => value.Contains(text))))];

        List<List<string>> Read(string query)
        {
            using var command = file.CreateCommand();
            command.CommandText = query;
            using var rows = command.ExecuteReader();
            var read = new List<List<string>>();
            while (rows.Read())
                read.Add([.. Enumerable.Range(0, rows.FieldCount).Select(column => rows.GetValue(column).ToString() ?? "")]);
            return read;
        }
    }

    public void Dispose()
    {
        Startup.CreateWorld(seed: 1);
        Stop();
        Directory.Delete(folder, recursive: true);
    }

    private sealed class Way(OwnServer owner) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            (owner.Transport ?? owner.Deliver)(request);
    }
}
