/*
 * Every request to the server passes through Carry, which opens a player's sums with the first
 * wallet it sees and books presents from the balances before and after. Changes made by the game
 * itself arrive through Note. Differences then sets the sums beside the game's wallet and the
 * server's balances. Carry and Note share one lock, but Differences takes none.
 */
using System.Text.Json.Nodes;
using Game.Backend;
using Game.Data;
using Game.Tests.Account;

namespace Game.Tests.Walk;

/// <summary>Adds up what each player earned and spent, apart from the game's count and the server's.</summary>
internal sealed class Ledger
{
    /// <summary>Where the server pays by itself, and decides how much.</summary>
    private static readonly string[] Presents = ["inbox", "survey/answer", "notification", "league/list", "tournament", "bundle"];

    private readonly Dictionary<string, Dictionary<string, long>> sums = [];
    private readonly OwnServer server;

    /// <summary>The game sends several requests at once. What one of them pays mustn't count as a present that comes with another.</summary>
    private readonly Lock oneAtATime = new();

    public Ledger(OwnServer server)
    {
        this.server = server;
        server.Transport = request =>
        {
            lock (oneAtATime)
                return Task.FromResult(Carry(request));
        };
    }

    /// <summary>
    /// Null until a profile with a wallet has come for the signed-in player; until then Note drops
    /// changes and Differences throws.
    /// </summary>
    private Dictionary<string, long>? Sums => sums.GetValueOrDefault(GWUser.GetNimboPlayerId() ?? "");

    /// <summary>
    /// Carry calls this while it holds the lock, which works because a Lock may be entered again by
    /// the same thread. A currency missing from the opening wallet throws.
    /// </summary>
    public void Note(string currency, double change)
    {
        lock (oneAtATime)
            if (Sums is { } own)
                own[currency] += (long)change;
    }

    /// <summary>To be asked when nothing waits to be booked.</summary>
    public IEnumerable<string> Differences()
    {
        var booked = Balances(server.Profile());
        foreach (var (currency, sum) in Sums ?? throw new InvalidOperationException("The ledger doesn't know this player."))
        {
            var shown = ProfileManager.Instance.mUserProfile!._UserWallet.GetCurrencyCount(currency);
            if (shown != sum || booked[currency] != sum)
                yield return $"{currency}: the game has {shown}, the server {booked[currency]}, earned less spent is {sum}";
        }
        // Starting again from the server's balances keeps one difference from being reported at
        // each later audit. This is an iterator, so the line is reached only if the caller reads
        // to the end.
        sums[GWUser.GetNimboPlayerId()!] = booked;
    }

    private static Dictionary<string, long> Balances(JsonNode profile) => profile["wallet"]!.AsObject().ToDictionary(held => held.Key, held => (long)held.Value!);

    private HttpResponseMessage Carry(HttpRequestMessage request)
    {
        var path = request.RequestUri!.AbsolutePath;
        var writes = path.EndsWith("/writes", StringComparison.Ordinal) ? JsonNode.Parse(request.Content!.ReadAsStringAsync().Result)!["writes"]!.AsArray() : [];
        // A bundle can also travel inside a batch of writes, where the path doesn't show it.
        var isPresent = Presents.Any(path.Contains) || writes.Any(write => (string?)write!["kind"] == "bundle");
        var before = isPresent ? Balances(server.Profile()) : null;
        var reply = server.Deliver(request).Result;
        if (!reply.IsSuccessStatusCode)
            return reply;
        if (before != null)
        {
            // Wallet writes in the same request are taken off, because the game's wallet event
            // books them. If 100 coins become 130 and the batch holds a write of 10, the present
            // is 20.
            foreach (var (currency, after) in Balances(server.Profile()))
                Note(currency, after - before[currency] - writes.Where(write => (string?)write!["kind"] == "wallet").Sum(write => (double?)write!["body"]![currency] ?? 0));
        }
        else if (path.Contains("profile") && JsonNode.Parse(reply.Content.ReadAsStringAsync().Result)!["data"] is JsonObject profile && profile.ContainsKey("wallet"))
        {
            // A profile fetched again leaves the sums alone; overwriting them would hide whatever
            // went wrong before.
            sums.TryAdd((string)profile["id"]!, Balances(profile));
        }
        return reply;
    }
}
