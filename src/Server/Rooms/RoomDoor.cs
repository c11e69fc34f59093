using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.SignalR;
using Wire;

namespace Server.Rooms;

/// <summary>Whose token opened the line.</summary>
internal sealed record Visitor(string Token, string Player, string Name, string? Address);

/// <summary>Lets lines in by their token, and shuts those that have lost the right to be here.</summary>
internal sealed class RoomDoor : IDisposable
{
    private const string VisitorKey = "visitor";
    private const string Told = "Told";
    private const int MostUnheard = 256;
    private const int ReviewsBetweenChecks = 3;
    private const int SecondsShutOut = 30;

    private readonly FrontDesk desk;
    private readonly bool isHosted;
    private readonly ConcurrentDictionary<RoomLine, bool> lines = [];
    private readonly WrongCodes wrongCodes;

    /// <summary>Tokens on which a line was flooded, and when.</summary>
    private readonly ConcurrentDictionary<string, long> shutOut = [];
    private readonly Timer timer;
    private int reviews;

    public RoomDoor(FrontDesk desk, bool isHosted)
    {
        (this.desk, this.isHosted) = (desk, isHosted);
        (House, wrongCodes) = (new(ReadRules(), desk.Time, Keep), new(desk.Time));
        timer = new(_ => Review(), null, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(1));
    }

    public RoomHouse House { get; }

    /// <exception cref="Refusal">The token is no good, its player is banned, or the server is in maintenance.</exception>
    public Task<Visitor> Admit(string token, string? address)
    {
        var request = new DefaultHttpContext().Request;
        request.Headers.Authorization = token;
        var call = new Call(request, [], Access.Player, desk);
        return call.InTransaction(() => new Visitor(token, call.Player, Profiles.Profile.NameOf(call), address));
    }

    /// <summary>
    /// Over the network a line begins as a request. Anything else that is asked here would leave something behind on
    /// the server.
    /// </summary>
    public async Task Admit(HttpContext context, RequestDelegate next)
    {
        if (!context.WebSockets.IsWebSocketRequest
            || shutOut.ContainsKey(context.Request.Headers.Authorization.ToString()))
        {
            await FrontDesk.AnswerUnknown(context);
            return;
        }
        try
        {
            var address = Doorkeeper.AddressOf(context.Connection.RemoteIpAddress);
            using var turn = await desk.Doorkeeper.TakeTurn(address);
            context.Items[VisitorKey] = await Admit(context.Request.Headers.Authorization.ToString(), address);
        }
        catch (Refusal refusal)
        {
            context.Response.StatusCode = refusal.Status;
            return;
        }
        await next(context);
    }

    public static void Introduce(Visitor visitor, IDictionary<object, object?> items) => items[VisitorKey] = visitor;

    public RoomLine LetIn(HubCallerContext context, ISingleClientProxy client)
    {
        var known = context.Items.TryGetValue(VisitorKey, out var own) ? own : context.GetHttpContext()!.Items[VisitorKey];
        var visitor = (Visitor)known!;
        var unheard = 0;
        var line = new RoomLine(visitor, new(visitor.Player, visitor.Name, Hear), context, isHosted);
        lines[line] = true;
        House.Enter(line.Member);
        return line;

        // Nobody waits for a slow line. Reports stay in order, since each takes its place in the queue at once.
        async void Hear(RoomReport report)
        {
            if (Interlocked.Increment(ref unheard) > MostUnheard)
            {
                context.Abort();
                return;
            }
            try
            {
                await client.SendAsync(Told, report);
                Interlocked.Decrement(ref unheard);
                if (report.News == News.Dismissed)
                {
                    await Task.Delay(TimeSpan.FromSeconds(1));
                    context.Abort();
                }
            }
            catch (Exception fault) when (fault is IOException or InvalidOperationException or OperationCanceledException)
            {
                context.Abort();
            }
        }
    }

    /// <summary>He may have chosen it since his line began.</summary>
    public async Task LearnName(RoomLine line)
    {
        try
        {
            line.Member.Name = (await Admit(line.Visitor.Token, line.Visitor.Address)).Name;
        }
        catch (Refusal)
        {
            // He is shut out soon, or the database is in trouble: the name that he had will do.
        }
    }

    /// <summary>He floods his line: it ends, and he gets no other for a while.</summary>
    public void ShutOut(RoomLine line)
    {
        shutOut[line.Visitor.Token] = desk.Time.GetTimestamp();
        line.Cut();
    }

    public void LetOut(RoomLine line)
    {
        lines.TryRemove(line, out _);
        House.Exit(line.Member);
    }

    /// <summary>Codes can't be guessed.</summary>
    public int Guard(RoomLine line, Func<int> tryCode)
    {
        string[] names = line.Visitor.Address is { } address ? [line.Visitor.Player, address] : [line.Visitor.Player];
        if (wrongCodes.AreTooMany(names))
            return Answer.TooManyTries;
        var answer = tryCode();
        if (answer is Answer.NoSuchRoom or Answer.RoomHasEnded)
            wrongCodes.Count(names);
        return answer;
    }

    public void Dispose() => timer.Dispose();

    // No room waits for the disk. Where that is full his game hears of no result.
    private void Keep(string player, string match, int result) => _ = desk.Database.Run(
        db => KeptResults.Keep(db, player, match, result, desk.Time.GetUtcNow().ToUnixTimeSeconds()));

    private void Review()
    {
        House.Review();
        foreach (var (token, since) in shutOut)
            if (desk.Time.GetElapsedTime(since).TotalSeconds >= SecondsShutOut)
                shutOut.TryRemove(token, out _);
        if (++reviews % ReviewsBetweenChecks == 0)
            foreach (var line in lines.Keys)
                _ = Check(line);
    }

    // The token was good when the line began.
    private async Task Check(RoomLine line)
    {
        try
        {
            await Admit(line.Visitor.Token, line.Visitor.Address);
        }
        catch (Refusal refusal) when (refusal.Status != Refusal.Unavailable().Status || refusal.Code == Refusal.Maintenance().Code)
        {
            House.Dismiss(line.Member);
        }
        catch (Refusal)
        {
            // The database is in trouble; that is no reason to end a match.
        }
    }

    private RoomRules ReadRules()
    {
        var settings = Rows("LobbyMode_GlobalData").First();
        return new(
            Rows("LobbyMode_TeamData").Select(static team => (int)team["_TeamId"]!),
            Rows("CommonCricketerData").Select(static cricketer => (int)cricketer["_CricketerId"]!),
            settings["_LobbyModeStadium"]!.AsArray().Select(static name => (string)name!),
            (int)settings["_LobbyModeTotaMatchBall"]!,
            (int)settings["_LobbyModeMaxBoosterAllow"]!);

        IEnumerable<JsonNode> Rows(string table) =>
            desk.ReadContent($"tables/{table}.json")["Items"]!.AsArray().OfType<JsonNode>();
    }
}
