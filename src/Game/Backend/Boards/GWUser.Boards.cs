/*
 * Lets a player object ask for leaderboards by passing itself to GWManager's static methods;
 * nothing is returned, and the tag goes along unchanged.
 */
namespace Game.Backend;

/// <content>Boards as this player sees them.</content>
public sealed partial class GWUser
{
    /// <summary>
    /// GWManager takes the event id before the player here, but the player first in the two calls
    /// below.
    /// </summary>
    public void FetchLeaderboards(string event_id, LBType? type, long start, long limit, string lb_id, IReadOnlyDictionary<string, string>? extra_params, string? tag) =>
        GWManager.FetchUserLeaderboards(event_id, this, type, start, limit, lb_id, extra_params, tag);

    public void FetchMyLBEntry(string lb_id, IReadOnlyDictionary<string, string>? extra_params, string? tag) => GWManager.FetchUserLBEntry(this, lb_id, extra_params, tag);

    public void FetchMyLBNearbyEntries(
        string lb_id, string event_id, long top_count, long limit, long higher_count, long lower_count, IReadOnlyDictionary<string, string>? extra_params, string? tag) =>
        GWManager.FetchUserLBNearbyEntries(this, lb_id, event_id, top_count, limit, higher_count, lower_count, extra_params, tag);
}
