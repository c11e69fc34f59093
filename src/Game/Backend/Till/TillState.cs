using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Backend;

/// <param name="Declined">Why the order that this answers wasn't served; empty when it was.</param>
/// <param name="Now">The server's time, in seconds since 1970.</param>
/// <param name="Receipts">What is paid and not yet booked as delivered, the oldest first.</param>
public sealed record TillState(
    string Declined, long Now, decimal Purse, Dictionary<string, TillWare> Wares, List<TillReceipt> Receipts, List<SubscriptionInfo> Subscriptions)
{
    /// <summary>The code that is kept for money that isn't real.</summary>
    public const string CurrencyCode = "XTS";

    public static string Words(decimal money) => money.ToString("0.00", CultureInfo.InvariantCulture);

    internal static TillState Read(JsonNode? data)
    {
        var wares = data.Need("wares").Elements().ToDictionary(
            static ware => ware.Need("id").Text(),
            static ware => new TillWare(Money(ware.Need("cents")), (int)ware.Need("days").Whole(), (int)ware.Need("trial_days").Whole()));
        var receipts = data.Need("receipts").Elements()
            .Select(static receipt => new TillReceipt(receipt.Need("id").Text(), receipt.Need("ware").Text(), (bool)receipt.Need("code")));
        var subscriptions = data.Need("subscriptions").Elements().Select(held => Subscription(held, wares));
        return new(data!["declined"].Text(), data.Need("now").Whole(), Money(data.Need("purse")), wares, [.. receipts], [.. subscriptions]);
    }

    private static SubscriptionInfo Subscription(JsonNode held, Dictionary<string, TillWare> wares)
    {
        var (id, stopped) = (held.Need("id").Text(), held.Need("stopped"));
        var ware = wares.GetValueOrDefault(id) ?? new(0, 0, 0);
        return new(id, Date(held.Need("bought")), Date(held.Need("ends")), stopped.Whole() > 0 ? Date(stopped) : null, (bool)held.Need("trial"), ware);
    }

    private static decimal Money(JsonNode cents) => cents.Whole() / 100m;

    private static DateTime Date(JsonNode seconds) => DateTime.UnixEpoch.AddSeconds(seconds.Whole());
}

/// <param name="PeriodDays">Of a subscription; 0 for anything else.</param>
/// <param name="TrialDays">That this player can still have for nothing.</param>
public sealed record TillWare(decimal Price, int PeriodDays, int TrialDays);

/// <param name="IsCode">It was had for a promotion code.</param>
public sealed record TillReceipt(string Id, string StoreId, bool IsCode)
{
    /// <summary>Booked together with the goods; it closes the receipt.</summary>
    public string Mark => "purchase-" + Id;
}

/// <summary>A running subscription; its times are UTC.</summary>
/// <param name="Cancelled">When he stopped its renewal.</param>
public sealed record SubscriptionInfo(string StoreId, DateTime Bought, DateTime NextBilling, DateTime? Cancelled, bool IsFreeTrial, TillWare Ware);
