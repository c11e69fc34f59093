/*
 * Asks the backend for timed events and their leaderboards. GetEvents picks the request by the
 * kind of event, and the board methods pick it by whose board is wanted. sortingDictionary
 * prepares the order for past events: it pairs keys and orders by position, ignores what is left
 * over in the longer array, and throws on a key given twice.
 */
using Game.Backend;

namespace Game.Services;

public enum GWEventType
{
    PAST,
    RUNNING,
    FUTURE,
}

/// <content>Timed events and boards.</content>
public sealed partial class GWHelper
{
    public enum LeaderBoardType
    {
        GLOBAL,
        USER,
    }

    /// <summary>Each key with the <see cref="SortOrder"/> of the same place, by key.</summary>
    public static SortedDictionary<string, SortOrder> sortingDictionary(string[] keys, int[] orderType) =>
        new(keys.Zip(orderType).ToDictionary(static pair => pair.First, static pair => (SortOrder)pair.Second));

    public static void GetEventsDetail(string id) => GWManager.FetchLeagueDetails(id, null);

    /// <param name="order_by">Only for past events.</param>
    public void GetEvents(GWEventType eType, uint startLimit, uint endlimit, SortedDictionary<string, SortOrder>? order_by, string? tag, GWUser? user = null) => For(user, player =>
    {
        // Only past events use the order, and a missing one becomes an empty one. Running events
        // are asked for without the limits.
        if (eType == GWEventType.PAST)
            GWManager.FetchPastLeagues(player, order_by ?? [], startLimit, endlimit, tag);
        else if (eType == GWEventType.RUNNING)
            GWManager.FetchRunningLeagues(player, tag);
        else if (eType == GWEventType.FUTURE)
            GWManager.FetchFutureLeagues(player, startLimit, endlimit, tag);
    });

    public void FetchGlobalLeaderBoard(
        string event_id, string lb_id, LeaderBoardType type, uint start, uint limit, IReadOnlyDictionary<string, string>? extraParams, string? tag)
    {
        // The global board needs no signed-in player. Any other type goes through Player, so
        // offline nothing is asked.
        if (type == LeaderBoardType.GLOBAL)
            GWManager.FetchGlobalLeaderboards(event_id, null, start, limit, lb_id, extraParams, tag);
        else
            Player?.FetchLeaderboards(event_id, null, start, limit, lb_id, extraParams, tag);
    }

    /// <summary>
    /// Takes no other user, unlike FetchUserLBEntry: the entries around the signed-in player are
    /// the only ones to be had.
    /// </summary>
    public void FetchNearbyEntry(
        string event_id, string lb_id, long topCount, long limit, long higherCount, long lowerCount, IReadOnlyDictionary<string, string>? extraParams, string? tag) =>
        Player?.FetchMyLBNearbyEntries(lb_id, event_id, topCount, limit, higherCount, lowerCount, extraParams, tag);

    public void FetchUserLBEntry(string lb_id, GWUser? user, IReadOnlyDictionary<string, string>? extraParams, string? tag) =>
        For(user, player => player.FetchMyLBEntry(lb_id, extraParams, tag));
}
