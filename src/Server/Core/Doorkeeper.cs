using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Threading.RateLimiting;

namespace Server.Core;

/// <summary>
/// Keeps one address from taking the server away from the others. The game in whose process a server runs has no
/// address, and no limits.
/// </summary>
internal sealed class Doorkeeper : IDisposable
{
    /// <summary>More than all the games of a household hold open, rooms among them.</summary>
    public const int MostConnections = 100;

    private const int MostAtOnce = 2;
    private const int MostWaiting = 200;
    private const int NewcomersAtOnce = 20;
    private const int NetworkBytes = 8;
    private const int AliasBytes = 8;

    private static readonly TimeSpan UntilNextNewcomer = TimeSpan.FromMinutes(1);

    /// <summary>It is gone when the server ends: nobody can count an address back from what was stored.</summary>
    private readonly byte[] key = RandomNumberGenerator.GetBytes(HMACSHA256.HashSizeInBytes);

    private readonly PartitionedRateLimiter<string> turns =
        PartitionedRateLimiter.Create<string, string>(static address =>
        RateLimitPartition.GetConcurrencyLimiter(
            address, static _ => new() { PermitLimit = MostAtOnce, QueueLimit = MostWaiting }));

    private readonly PartitionedRateLimiter<string> newcomers =
        PartitionedRateLimiter.Create<string, string>(static address =>
        RateLimitPartition.GetTokenBucketLimiter(
            address,
            static _ =>
                new() { TokenLimit = NewcomersAtOnce, TokensPerPeriod = 1, ReplenishmentPeriod = UntilNextNewcomer }));

    private readonly PartitionedRateLimiter<string> connections =
        PartitionedRateLimiter.Create<string, string>(static address =>
        RateLimitPartition.GetConcurrencyLimiter(address, static _ => new() { PermitLimit = MostConnections }));

    /// <summary>
    /// Empty for the own game. One household has a whole network of the newer addresses, which counts as one.
    /// </summary>
    public static string AddressOf(IPAddress? address) => address switch
    {
        null => "",
        { IsIPv4MappedToIPv6: true } => address.MapToIPv4().ToString(),
        { AddressFamily: AddressFamily.InterNetworkV6 } => Convert.ToHexString(
            address.GetAddressBytes().AsSpan(0, NetworkBytes)),
        _ => address.ToString(),
    };

    /// <summary>For whatever is stored: the same as long as the server runs, and it doesn't tell the address.</summary>
    public string AliasOf(string address) => address.Length == 0
        ? ""
        : Convert.ToHexString(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(address)).AsSpan(0, AliasBytes));

    /// <summary>
    /// Waits until few enough requests of that address are under way. Dispose it when the reply is sent.
    /// </summary>
    public async Task<IDisposable?> TakeTurn(string address) =>
        address.Length == 0 ? null : Admitted(await turns.AcquireAsync(address));

    /// <summary>None when the address has too many already.</summary>
    public IDisposable? Connect(string address) =>
        connections.AttemptAcquire(address) is { IsAcquired: true } lease ? lease : null;

    /// <summary>For whatever stays for good: a player, a club account.</summary>
    public void AdmitNewcomer(string address)
    {
        if (address.Length > 0)
            Admitted(newcomers.AttemptAcquire(address)).Dispose();
    }

    public void Dispose()
    {
        turns.Dispose();
        newcomers.Dispose();
        connections.Dispose();
    }

    private static RateLimitLease Admitted(RateLimitLease lease) => lease.IsAcquired ? lease : throw Refusal.TooMany();
}
