/*
 * Runs each till request through Serve, which first brings the purse and the subscriptions up to
 * date, then performs the purchase, stop or redemption, and last describes the resulting state.
 * Sell and Redeem share HandOver, which writes the receipt and, for a subscription, starts its
 * period. Receipts stay in their table after delivery, because HasReceipt and Owns still consult
 * them; OpenReceipts merely filters out those whose mark is booked.
 */
using Server.Economy;

namespace Server.Till;

/// <summary>
/// The till: it sells for play money and gives a receipt. The game books the goods together with the mark "purchase-RECEIPT";
/// until that mark is there, the receipt comes with every answer. So what is paid is delivered, and only once.
/// </summary>
internal static class Counter
{
    public static readonly Module Module = new("till",
        """
        create table purses (player text primary key references players on delete cascade, cents bigint not null check (cents >= 0), day bigint not null);
        create table receipts (
            player text not null references players on delete cascade, id text not null, store_id text not null,
            is_code integer not null, at bigint not null, primary key (player, id));
        create table subscriptions (
            player text not null references players on delete cascade, store_id text not null,
            bought bigint not null, ends bigint not null, is_trial integer not null, stopped bigint not null, primary key (player, store_id))
        """)
    {
        Routes =
        [
            Route.Get(Route.Game + "till", static call => Serve(call, static () => null)),
            Route.Put(Route.Game + "till/buy/{ware}", static call => Serve(call, () => Sell(call))),
            Route.Put(Route.Game + "till/stop/{ware}", static call => Serve(call, () => StopRenewing(call))),
            Route.Put(
                Route.Game + "till/redeem/{ware}",
                static call => Serve(call, () => Redeem(call))) with { IsOnlyForOwner = true },
        ],
    };

    private const int LongestOrder = 64;
    private const int MostReceipts = 100_000;

    /// <param name="serve">Says why nothing was sold. That is no refusal: the day's money and the renewals stay.</param>
    private static JsonObject Serve(Call call, Func<string?> serve)
    {
        // The order matters: TopUp creates the purse and adds the day's money, from which Settle
        // then pays the renewals that are due, before anything new is bought.
        Purses.TopUp(call);
        Subscriptions.Settle(call);
        // Initializers run from top to bottom, so serve acts first and the purse, receipts and
        // subscriptions below already show its result.
        return new()
        {
            ["declined"] = serve(),
            ["now"] = call.Now,
            ["purse"] = Purses.Cents(call),
            ["wares"] = new JsonArray([.. call.Catalogue.Wares.Values.Select(ware => Describe(call, ware))]),
            ["receipts"] = new JsonArray([.. OpenReceipts(call)]),
            ["subscriptions"] = Subscriptions.Running(call),
        };
    }

    // The game names its order, so one that comes again is paid once.
    private static string? Sell(Call call)
    {
        // Must come before Owns: the order's own receipt would otherwise make a repeated purchase
        // of a product sold once look like a duplicate.
        if (HasReceipt(call))
            return null;
        if (!call.Catalogue.Wares.TryGetValue(call.Part("ware"), out var ware))
            return "ProductUnavailable";
        if (Owns(call, ware))
            return "DuplicateTransaction";
        // Read before HandOver, whose new subscription row uses the trial up.
        var isTrial = Subscriptions.HasTrial(call, ware);
        // A trial leaves the purse untouched. Otherwise Take is the last check, so no money is
        // gone when an earlier one declines.
        if (!isTrial && !Purses.Take(call, ware.Cents))
            return "PaymentDeclined";
        HandOver(call, ware, isTrial, isCode: false);
        return null;
    }

    private static string? StopRenewing(Call call)
    {
        Subscriptions.Stop(call, call.Part("ware"));
        return null;
    }

    // No codes are printed: the developer's console names the product.
    private static string? Redeem(Call call)
    {
        // An unknown product is a refusal here, whereas Sell gives it as a reason in a normal
        // reply.
        var ware = call.Catalogue.Wares.GetValueOrDefault(call.Part("ware")) ?? throw Refusal.NotFound("product");
        // Ownership comes before the receipt here, so repeating the order for a product sold once
        // gives DuplicateTransaction. For a ware that can be had again, the repeat hands over
        // nothing more.
        if (Owns(call, ware))
            return "DuplicateTransaction";
        if (!HasReceipt(call))
            HandOver(call, ware, isTrial: false, isCode: true);
        return null;
    }

    private static bool HasReceipt(Call call) =>
        call.Db.ExecuteScalar<long>(
            "select count(*) from receipts where player = @Player and id = @order",
            new { call.Player, order = Order(call) }) > 0;

    private static string Order(Call call) => Input.Name(call.Json["order"].Text("The order", LongestOrder));

    /// <summary>
    /// A subscription counts only while it runs, so it can be bought again afterwards. A product
    /// sold once counts from its receipt on, even before the game has booked the goods. Anything
    /// else is never owned.
    /// </summary>
    private static bool Owns(Call call, Ware ware) => ware.PeriodDays > 0
        ? Subscriptions.IsRunning(call, ware)
        : ware.IsSoldOnce && (Inventories.Holds(call, ware.Product)
            || call.Db.ExecuteScalar<long>(
                "select count(*) from receipts where player = @Player and store_id = @StoreId",
                new { call.Player, ware.StoreId }) > 0);

    /// <summary>
    /// Callers check HasReceipt first, as the primary key admits an order only once for each
    /// player.
    /// </summary>
    private static void HandOver(Call call, Ware ware, bool isTrial, bool isCode)
    {
        call.Db.Execute(
            "insert into receipts values (@Player, @order, @StoreId, @isCode, @Now)",
            new { call.Player, order = Order(call), ware.StoreId, isCode, call.Now });
        call.LimitRows("receipts", MostReceipts);
        if (ware.PeriodDays > 0)
            Subscriptions.Begin(call, ware, isTrial);
    }

    /// <summary>
    /// Shows trial days only while this player can still use them, so the reply agrees with what
    /// Sell will do.
    /// </summary>
    private static JsonObject Describe(Call call, Ware ware) => new()
    {
        ["id"] = ware.StoreId,
        ["cents"] = ware.Cents,
        ["days"] = ware.PeriodDays,
        ["trial_days"] = Subscriptions.HasTrial(call, ware) ? ware.TrialDays : 0,
    };

    /// <summary>
    /// An order "a1" stays in the list until the player has the mark "purchase-a1". The oldest come
    /// first, and the id settles ties.
    /// </summary>
    private static IEnumerable<JsonObject> OpenReceipts(Call call) => call.Db
        .Query<(string Id, string StoreId, bool IsCode)>(
            """
            select id, store_id, is_code from receipts where player = @Player
                and not exists (select 1 from marks where marks.player = receipts.player
                    and mark = 'purchase-' || receipts.id)
            order by at, id
            """,
            new { call.Player })
        .Select(static receipt => new JsonObject
        {
            ["id"] = receipt.Id,
            ["ware"] = receipt.StoreId,
            ["code"] = receipt.IsCode,
        });
}
