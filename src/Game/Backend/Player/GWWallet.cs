/*
 * Keeps a user's currency balances as replies last gave them and queues changes to them in
 * owner.Writes. Update and Debit go through Add, which queues a write and raises OnWalletChanged
 * but leaves currencies alone. The balances move when a reply reaches update, by way of Refresh,
 * TakeUpdate or TakeDebit, or when HandleRewards adds a reward. Until then PendingChange gives the
 * difference.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Game.Backend;

/// <summary>A user's balances.</summary>
public sealed partial class GWWallet(GWUser owner)
{
    /// <summary>As the server last told them.</summary>
    public Dictionary<string, double> currencies { get; } = [];

    /// <summary>What the changes that aren't booked yet add up to.</summary>
    public double PendingChange(string currency)
    {
        // Credits are stored with their sign, debits as positive amounts, so debits are subtracted
        // here. A queued Wallet change of -30 and a WalletDebit of 20 for the same currency give
        // -50.
        var (pending, sum) = (owner.Writes.Pending, 0.0);
        for (var index = 0; index < pending.Count; index++)
            if ((pending[index].Kind == WriteKind.Wallet || pending[index].Kind == WriteKind.WalletDebit) && pending[index].Body[currency] is { } change)
                sum += pending[index].Kind == WriteKind.Wallet ? change.Number() : -change.Number();
        return sum;
    }

    /// <summary>Takes the balances that a reply names; the others stay.</summary>
    public void update(JsonNode? balances)
    {
        // The numbers are totals that replace the old ones, so taking the same reply twice changes
        // nothing.
        foreach (var (name, balance) in balances.Members())
            currencies[name] = balance.Number();
    }

    public void Refresh(string? tag) => owner.Writes.Ask(
        new BaseRequest(Endpoints.ListWallet, tag),
        data =>
        {
            update(data.Need("wallet_data"));
            Events.Wallet.OnWalletUpdated.Raise(this, tag);
        },
        Events.Wallet.OnWalletUpdateFailed.Raise);

    /// <param name="changes">Below 0 for what is spent.</param>
    public void Update(IEnumerable<KeyValuePair<string, double>> changes, string? tag, bool send = true) => Add(WriteKind.Wallet, changes, 1, tag, send);

    /// <param name="amounts">What is spent, above 0.</param>
    public void Debit(IEnumerable<KeyValuePair<string, double>> amounts, string? tag) => Add(WriteKind.WalletDebit, amounts, -1, tag, send: true);

    /// <summary>Shows the currencies of a reward that the server has credited by itself.</summary>
    internal void HandleRewards(Dictionary<string, GWRewardState> rewards)
    {
        // The quantity is added to the balance, from 0 for a new currency, so pass each reward
        // only once. Keys that RewardKey doesn't match are left unmarked.
        foreach (var (key, state) in rewards)
            if (state.processed_on_server && RewardKey().Match(key) is { Success: true } match)
            {
                var name = match.Groups["name"].Value;
                currencies[name] = currencies.GetValueOrDefault(name) + state.quantity;
                state.locally_updated = true;
            }
    }

    /// <summary>
    /// Takes the balances at once but hands the event back, so the caller decides when listeners
    /// hear of it. "wallet" is preferred over "wallet_data".
    /// </summary>
    internal Action TakeUpdate(Write write, JsonNode? data)
    {
        update(data?["wallet"] ?? data.Need("wallet_data"));
        return () => Events.Wallet.OnWalletCreditSuccess.Raise(this, write.Tag);
    }

    /// <summary>
    /// The action that TakeUpdate returns is dropped on purpose: a debit must not be announced as a
    /// credit.
    /// </summary>
    internal Action TakeDebit(Write write, JsonNode? data)
    {
        TakeUpdate(write, data);
        return () => Events.Wallet.OnWalletDebitSuccess.Raise(this, write.Tag);
    }

    /// <summary>
    /// The sign is only for the event. A debit of 20 is queued as 20, with its kind telling the
    /// direction, and announced as -20.
    /// </summary>
    private void Add(WriteKind kind, IEnumerable<KeyValuePair<string, double>> amounts, int sign, string? tag, bool send)
    {
        owner.Writes.Add(new(kind, new(amounts.Select(static amount => KeyValuePair.Create(amount.Key, (JsonNode?)amount.Value))), tag), send);
        foreach (var (currency, amount) in amounts)
            Events.Wallet.OnWalletChanged.Raise(currency, sign * amount);
    }

    /// <summary>
    /// Both "wallet.currencies[gold]" and "currency:gold:x" give the name "gold"; what follows the
    /// name is ignored.
    /// </summary>
    [GeneratedRegex(@"^(wallet\.currencies\[(?<name>\w+)\]|(currency|currencies|wallet\.[^:]*):(?<name>[^:]+))")]
    private static partial Regex RewardKey();
}
