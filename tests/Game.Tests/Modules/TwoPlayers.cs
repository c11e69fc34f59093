using System.Reflection;
using Framework;
using Game.Backend;
using Game.Tests.Account;

namespace Game.Tests.Modules;

/// <summary>Anna and Bob take turns at one real server, each at a computer of his own. What they send is noted, and every request that fails.</summary>
internal sealed class TwoPlayers : IDisposable
{
    public const string Anna = "anna";
    public const string Bob = "bob";

    private const string Api = "/v1/app/ravlo/";

    private static readonly List<(Type Hub, string Name, Signal<GWException, string?> Signal)> AllFailures =
    [
        .. from type in typeof(GWManager).Assembly.GetTypes()
           where type.Namespace?.StartsWith("Game.Backend.Events") == true && type != typeof(Game.Backend.Events.GWManager)
           from member in type.GetMembers(BindingFlags.Static | BindingFlags.Public)
           let signal = (member as FieldInfo)?.GetValue(null) ?? (member as PropertyInfo)?.GetValue(null)
           where signal is Signal<GWException, string?>
           select (type, member.Name, (Signal<GWException, string?>)signal),
    ];

    private readonly List<string> sent = [];

    public TwoPlayers(TimeProvider? time = null)
    {
        Server = new(time);
        Server.Transport = Note;
        Play(Bob);
    }

    public OwnServer Server { get; }

    /// <summary>Those of the player who has the turn: the event, what the server said, and the tag.</summary>
    public List<(string Event, string Error, string? Tag)> Failures { get; } = [];

    public static IEnumerable<string> FailureEventsOf(Type[] hubs) => AllFailures.Where(failure => hubs.Contains(failure.Hub)).Select(static failure => failure.Name);

    /// <summary>The game starts again, with that player.</summary>
    public GWUser Play(string name)
    {
        Server.CreateWorld(name);
        Game.Data.Stores.Preferences.Store.Set("KEY_DEVICE_ID", name);
        Failures.Clear();
        foreach (var (_, failure, signal) in AllFailures)
            signal.Add((error, tag) => Failures.Add((failure, error.err_str, tag)));
        new GWUser("guest", name).Login(GWUser.GetNimboPlayerId(), null);
        GWManager.instance.WaitForReplies();
        Game.Data.Stores.Preferences.Store.Flush();
        return GWManager.User!;
    }

    /// <summary>Does it, and waits for the end.</summary>
    /// <returns>What went over the wire, one request a line.</returns>
    public string Do(Action ask)
    {
        sent.Clear();
        ask();
        GWManager.instance.WaitForReplies();
        lock (sent)
            return string.Join('\n', sent);
    }

    /// <summary>The same, for what has to work.</summary>
    public string Succeed(Action ask)
    {
        var wire = Do(ask);
        Assert.Empty(Failures);
        return wire;
    }

    public void Fail(string error, Action ask)
    {
        Do(ask);
        Assert.Equal(error, Assert.Single(Failures).Error);
        Failures.Clear();
    }

    public void Dispose() => Server.Dispose();

    private async Task<HttpResponseMessage> Note(HttpRequestMessage request)
    {
        var body = request.Content == null ? "" : await request.Content.ReadAsStringAsync();
        var address = request.RequestUri!.PathAndQuery.Replace(Api, "").Replace('?', ' ');
        lock (sent)
            sent.Add(Uri.UnescapeDataString($"{request.Method} {address} {body}".TrimEnd()));
        return await Server.Deliver(request);
    }
}
