/*
 * Measures how fast the server answers writes, how long the slowest take and what memory it uses,
 * once in peace and once beside a hostile guest. Each of the two runs happens when a measurement
 * first asks for it, and its three figures are then kept. Drive registers the players, lets them
 * write to warm up, and counts only the second round.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>The real program with --host, under many players who each write as fast as they are answered.</summary>
internal static class ServerMeasurements
{
    /// <summary>
    /// Each player's home ends in his number, from 1 to 200. That part of an address goes no higher
    /// than 255, which bounds this count.
    /// </summary>
    private const int Players = 200;
    private const double SecondsToWarmUp = 2;
    private const double Seconds = 5;

    private static readonly Lazy<(double Writes, double Slowest, double Memory)> Run = new(static () => Drive(isAttacked: false).GetAwaiter().GetResult());
    private static readonly Lazy<(double Writes, double Slowest, double Memory)> Attack = new(static () => Drive(isAttacked: true).GetAwaiter().GetResult());

    public static readonly Measurement[] All =
    [
        new("server_writes", "per_s", static () => Run.Value.Writes),
        new("server_write_p99", "ms", static () => Run.Value.Slowest),
        new("server_memory", "MB", static () => Run.Value.Memory),
        new("server_p99_under_attack", "ms", static () => Attack.Value.Slowest),
        new("server_memory_under_attack", "MB", static () => Attack.Value.Memory),
    ];

    private static async Task<(double, double, double)> Drive(bool isAttacked)
    {
        using var server = new HostedServer();
        var players = await Task.WhenAll(Enumerable.Range(0, Players).Select(number => Player.Register(server, $"127.0.1.{number + 1}")));
        // Comes after the registrations, so that these run in peace, and before the warm-up. It is
        // disposed before the server, as it was declared later.
        using var guest = isAttacked ? await HostileGuest.Attack(server.Address) : null;
        await Task.WhenAll(players.Select(static player => player.WriteFor(SecondsToWarmUp)));
        var watch = Stopwatch.StartNew();
        // The waits of all players are sorted together for the percentile: of 1000, index 990 is
        // taken. The rate divides by the time that really passed, since each player still finishes
        // the write he has begun when his seconds are over.
        var waits = (await Task.WhenAll(players.Select(static player => player.WriteFor(Seconds)))).SelectMany(static each => each).Order().ToList();
        return (waits.Count / watch.Elapsed.TotalSeconds, waits[waits.Count * 99 / 100], server.Megabytes);
    }

    private sealed class Player(HostedPlayer hosted)
    {
        /// <summary>
        /// The balance before his first write, worked out from the first answer. It lasts from the
        /// warm-up into the measured round, as Written does.
        /// </summary>
        private long? coinsAtFirst;

        public static async Task<Player> Register(HostedServer server, string home) => new(await HostedPlayer.Register(server, home));

        /// <returns>The milliseconds that each write took.</returns>
        public async Task<List<double>> WriteFor(double seconds)
        {
            var waits = new List<double>();
            for (var all = Stopwatch.StartNew(); all.Elapsed.TotalSeconds < seconds;)
            {
                var began = Stopwatch.GetTimestamp();
                var coins = (long)(await hosted.Write("wallet/update", """{"GRIND":1}"""))["wallet"]!["GRIND"]!;
                // Every write adds one coin, so the balance must keep step with the writes. A
                // first answer of 501 sets the start to 500, and after the third write 503 is due.
                if (coins != (coinsAtFirst ??= coins - 1) + hosted.Written)
                    throw new InvalidDataException("A write was answered but not booked.");
                waits.Add(Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            }
            return waits;
        }
    }
}
