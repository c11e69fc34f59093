/*
 * Gathers two kinds of figures about rooms. Matches and Cheats play seeded matches and count the
 * reports that went wrong. Drive puts two Members into each room of a hosted server, lets them all
 * send at once, and works out lost messages, the 99th percentile of the waits and the server's
 * memory. A Member sends numbered commands, and Hear takes in what the server tells: answers for
 * Ask, and the other member's values for the waits.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text.Json.Nodes;
using Framework.Stores;
using Game.Backend;
using Game.Tests.Rooms;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;
using Tests;
using Wire;

namespace Bench;

/// <summary>Whole matches between two games on bad lines; and a thousand rooms on a hosted server, where each member tells his score once a second.</summary>
internal static class RoomMeasurements
{
    private const int Rooms = 1000;
    private const int Seconds = 15;
    private const int AtOnce = 50;
    private const int Friends = 200;

    private static readonly JsonNode Cricketers = JsonNode.Parse(File.ReadAllText(ContentFolder.PathOf("tables/CommonCricketerData.json")))!["Items"]!;

    /// <summary>
    /// Needs Cricketers to be set already, so it must stay below it.
    /// </summary>
    private static readonly RoomCall Eleven = new(RoomCall.SetOpponent, LineUp: [.. Cricketers.AsArray().Take(11).Select(static cricketer => (int)cricketer!["_CricketerId"]!)]);

    /// <summary>
    /// The drive runs once, when the first of its three figures is asked for, and the others read
    /// the same result.
    /// </summary>
    private static readonly Lazy<(double Lost, double Slowest, double Memory)> Run = new(static () => Drive().GetAwaiter().GetResult());

    public static Series<FriendsReport> Matches { get; } = new("rooms_match", Friends, static seed => Play((int)seed));

    /// <summary>
    /// Twice the number of ways, because PlayCheat plays each way in both settings.
    /// </summary>
    public static Series<CheatReport> Cheats { get; } = new("rooms_cheat", 2 * (Cheat.Ways.Length + Cheat.WaysBeforeMatch.Length), static seed => PlayCheat((int)seed));

    public static IEnumerable<Measurement> All =>
    [
        new("rooms_matches", "", static () => Matches.Results.Length),
        new("rooms_disagreements", "", static () => Matches.Results.Count(static match => match.Disagrees)),
        new("rooms_stuck", "", static () => Matches.Results.Count(static match => match.IsStuck)),
        new("rooms_paid_wrong", "", static () => Matches.Results.Count(static match => match.IsPaidWrong)),
        new("rooms_cheats", "", static () => Cheats.Results.Count(static match => match.HasWorked)),
        new("rooms_lost_messages", "", static () => Run.Value.Lost),
        new("rooms_p99", "ms", static () => Run.Value.Slowest),
        new("rooms_memory", "MB", static () => Run.Value.Memory),
    ];

    private static FriendsReport Play(int seed)
    {
        using var match = new FriendsMatch(seed);
        var report = match.Play();
        // The seed is printed with the report, so that a bad match can be played again.
        if (report.IsStuck || report.Disagrees || report.IsPaidWrong)
            Console.Error.WriteLine($"Match {seed}: {report}");
        return report;
    }

    // Each way with a friend, and for the boards.
    private static CheatReport PlayCheat(int seed)
    {
        // Seeds 1 and 2 both give way 0, first with a friend and then for the boards; seeds 3 and
        // 4 give way 1. Numbers past the end of Ways go on into WaysBeforeMatch: if Ways held ten,
        // seed 21 would give number 10 and so the first of those.
        var (number, isForBoards) = ((seed - 1) / 2, seed % 2 == 0);
        using var match = new CheatedMatch(seed, isBeforeMatch: number >= Cheat.Ways.Length);
        var report = number < Cheat.Ways.Length
            ? match.Play(Cheat.Ways[number], isForBoards)
            : match.PlayBeforeMatch(Cheat.WaysBeforeMatch[number - Cheat.Ways.Length].Way, Cheat.WaysBeforeMatch[number - Cheat.Ways.Length].IsHisRoom, isForBoards);
        if (report.HasWorked)
            Console.Error.WriteLine($"Cheat {seed}: {report}");
        return report;
    }

    private static async Task<(double, double, double)> Drive()
    {
        using var server = new HostedServer();
        var members = new ConcurrentBag<Member>();
        // No more than 50 rooms are set up at a time, which is why the members are collected in a
        // concurrent bag.
        await Parallel.ForAsync(0, Rooms, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, async (number, _) =>
        {
            // Room 0 becomes R1111 and room 889 becomes R2XXX. Only zeros change and no X was
            // there before, so codes stay distinct.
            var code = $"R{number + 1111}".Replace('0', 'X');
            var (host, guest) = (await Member.Connect(server, HomeOf(number, 1)), await Member.Connect(server, HomeOf(number, 2)));
            // Each Ask returns only after the server's answer, so the room exists before the guest
            // joins, and both have called their elevens before the host loads the game.
            await host.Ask("Create", code);
            await guest.Ask("Join", code);
            await host.Ask("Call", Eleven);
            await guest.Ask("Call", Eleven);
            await host.Ask("Call", new RoomCall(RoomCall.LoadGame, Stadium: "Tarnwick_stadium"));
            (host.Other, guest.Other) = (guest, host);
            members.Add(host);
            members.Add(guest);
        });
        // Starts only when all rooms are ready, so setting up does not disturb the waits.
        await Task.WhenAll(members.Select(static member => member.Bat(Seconds)));
        // Messages still on their way get one more second; what comes later counts as lost.
        await Task.Delay(1000);
        var waits = members.SelectMany(static member => member.Waits).Order().ToList();
        // 2000 members with 15 balls each should bring 30,000 waits, and those missing are the
        // lost ones. With all of them there, the sorted wait at index 29,700 is the 99th
        // percentile.
        return (members.Count * Seconds - waits.Count, waits[waits.Count * 99 / 100], server.Megabytes);
    }

    /// <summary>
    /// Gives each member a loopback address of its own. Room 999 ends in 4 and 250, so the last two
    /// parts stay within the range of a byte and never are 0.
    /// </summary>
    private static string HomeOf(int room, int member) => $"127.{member}.{room / 250 + 1}.{room % 250 + 1}";

    private sealed class Member
    {
        private readonly HubConnection connection;
        /// <summary>
        /// Indexed by the number of the ball, which starts at 1, so slot 0 stays empty.
        /// </summary>
        private readonly long[] sentAt = new long[Seconds + 1];
        /// <summary>
        /// Holds one open question at a time and is not matched by command number, so calls of Ask
        /// on one member must not overlap.
        /// </summary>
        private TaskCompletionSource<int> answer = new();
        private int number;
        private Side side;

        // The game's own way in would bring all of them from one address, where a server lets only so many in.
        private Member(Uri server, string home, string token)
        {
            var builder = new HubConnectionBuilder().WithUrl(new Uri(server, "rooms"), options =>
            {
                (options.Transports, options.SkipNegotiation) = (HttpTransportType.WebSockets, true);
                // The socket is made by hand to send the token as a header and to connect through
                // the handler for this member's home address. Skipping negotiation leaves no other
                // request that would go out without them.
                options.WebSocketFactory = async (context, cancel) =>
                {
                    var socket = new ClientWebSocket();
                    socket.Options.SetRequestHeader("Authorization", token);
                    await socket.ConnectAsync(context.Uri, new HttpMessageInvoker(Loopback.From(home)), cancel);
                    return socket;
                };
            });
            connection = builder.AddJsonProtocol(static options => WireJson.Configure(options.PayloadSerializerOptions)).Build();
            connection.KeepAliveInterval = TimeSpan.FromSeconds(2);
            // Registered before Connect starts the connection, so that no early report is missed.
            connection.On<RoomReport>("Told", Hear);
        }

        public Member Other { get; set; } = null!;

        /// <summary>Milliseconds until the other one's scores came here.</summary>
        public ConcurrentQueue<double> Waits { get; } = [];

        public static async Task<Member> Connect(HostedServer server, string home)
        {
            var (client, token) = await server.Register(home);
            // Only the token is needed from registering; the hub connection is made separately.
            client.Dispose();
            var member = new Member(server.Address, home, token);
            await member.connection.StartAsync();
            return member;
        }

        public async Task Ask(string command, params object?[] arguments)
        {
            // Replaced before sending, or a quick answer would land in the old, completed source
            // and the wait would never end.
            answer = new();
            await connection.SendCoreAsync(command, [++number, .. arguments]);
            if (await answer.Task is not Answer.Done and var refusal)
                throw new InvalidDataException($"{command} is answered with {refusal}.");
        }

        // No innings goes so fast: what he says of his side reaches the other one in the same way.
        public async Task Bat(int balls)
        {
            // Spreads the members over the second, so that they do not all send at the same
            // moment.
            await Task.Delay(Random.Shared.Next(1000));
            for (var ball = 1; ball <= balls; ball++)
            {
                // Stamped before sending, so the wait covers the whole way. BatPower carries the
                // number of the ball, by which the receiver finds this stamp.
                sentAt[ball] = Stopwatch.GetTimestamp();
                await connection.SendCoreAsync("SetPlayer", [++number, new PlayerValues(BatPower: ball)]);
                await Task.Delay(1000);
            }
        }

        private void Hear(RoomReport report)
        {
            // TrySetResult ignores an answer that comes when none is awaited, where SetResult
            // would throw. A changed player counts only if it is the other side, which is known
            // from an earlier report with the room. A BatPower of 3 is then timed from
            // Other.sentAt[3]; both members live in one process, so they share a clock.
            if (report.News == News.Answered)
                answer.TrySetResult(report.Code);
            else if (report.News == News.PlayerChanged && report.Side != side)
                Waits.Enqueue(Stopwatch.GetElapsedTime(Other.sentAt[report.Player!.BatPower!.Value]).TotalMilliseconds);
            else if (report.Room is { } room)
                side = room.Own;
        }
    }
}
