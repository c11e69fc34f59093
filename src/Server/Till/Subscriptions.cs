/*
 * Holds one row for each player and product, which Begin writes, Settle renews and Stop marks as
 * not to be renewed. Whether a subscription runs depends on its end alone, so a stopped one still
 * counts until then. Settle takes money through Purses, so the purse must be topped up before it.
 */
namespace Server.Till;

/// <summary>
/// What a player has subscribed to. A row stays when its time is over: it tells that the trial is used up.
/// </summary>
internal static class Subscriptions
{
    public static bool IsRunning(Call call, Ware ware) =>
        All(call).Exists(held => held.StoreId == ware.StoreId && held.Ends > call.Now);

    /// <summary>
    /// Any row rules the trial out, whether it came from a trial, a purchase or a code.
    /// </summary>
    public static bool HasTrial(Call call, Ware ware) =>
        ware.TrialDays > 0 && !All(call).Exists(held => held.StoreId == ware.StoreId);

    /// <summary>
    /// Buying again overwrites the old row and clears the stop, so renewal starts afresh.
    /// </summary>
    public static void Begin(Call call, Ware ware, bool isTrial) => call.Db.Execute(
        """
        insert into subscriptions values (@Player, @StoreId, @Now, @ends, @isTrial, 0)
        on conflict (player, store_id) do update set bought = @Now, ends = @ends, is_trial = @isTrial, stopped = 0
        """,
        new
        {
            call.Player,
            ware.StoreId,
            call.Now,
            ends = call.Now + (isTrial ? ware.TrialDays : ware.PeriodDays) * Purses.SecondsPerDay,
            isTrial,
        });

    /// <summary>It runs to the end of what is paid.</summary>
    public static void Stop(Call call, string storeId) =>
        call.Db.Execute(
            "update subscriptions set stopped = @Now where player = @Player and store_id = @storeId and stopped = 0",
            new { call.Player, storeId, call.Now });

    /// <summary>Renews what is due, or lets it lapse. Whole periods in which he never came aren't charged.</summary>
    public static void Settle(Call call)
    {
        // The list is read in full before the loop changes rows. It is sorted by end, so when
        // money is short, what ended first is paid first.
        foreach (var due in All(call).Where(held => held.Stopped == 0 && held.Ends <= call.Now))
        {
            if (!call.Catalogue.Wares.TryGetValue(due.StoreId, out var ware) || !Purses.Take(call, ware.Cents))
            {
                // The end has passed already, so the stop makes it lapse and keeps later calls
                // from trying to charge it again.
                Stop(call, due.StoreId);
                continue;
            }
            var period = ware.PeriodDays * Purses.SecondsPerDay;
            // With 30 days a period, one that ended 10 days ago goes on from its old end and has
            // 20 days left; one that ended 40 days ago starts now with a full 30. Either way one
            // period is charged.
            var ends = (due.Ends + period > call.Now ? due.Ends : call.Now) + period;
            // A trial that is renewed has been paid for, so it is no trial any more.
            call.Db.Execute(
                "update subscriptions set ends = @ends, is_trial = 0 where player = @Player and store_id = @StoreId",
                new { call.Player, due.StoreId, ends });
        }
    }

    public static JsonArray Running(Call call) =>
    [
        .. All(call).Where(held => held.Ends > call.Now).Select(static held => new JsonObject
        {
            ["id"] = held.StoreId,
            ["bought"] = held.Bought,
            ["ends"] = held.Ends,
            ["trial"] = held.IsTrial,
            ["stopped"] = held.Stopped,
        }),
    ];

    private static List<(string StoreId, long Bought, long Ends, bool IsTrial, long Stopped)> All(Call call) =>
    [
        .. call.Db.Query<(string, long, long, bool, long)>(
            "select store_id, bought, ends, is_trial, stopped from subscriptions "
            + "where player = @Player order by ends, store_id",
            new { call.Player }),
    ];
}
