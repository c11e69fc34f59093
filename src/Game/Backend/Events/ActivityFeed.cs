/*
 * Holds the signals for reading activity feeds and posting to them. The app's feed, a player's
 * inbox and a player's outbox carry the same record type, so only the choice of signal tells a
 * listener which was fetched.
 */
using Game.Backend.ActivityFeed;

namespace Game.Backend.Events;

public static class ActivityFeed
{
    public static readonly Signal<List<GWActivityRecord>, string?> OnAppActivityFeedRetrieved = new();
    public static readonly Signal<GWException, string?> OnAppActivityFeedFailed = new();
    public static readonly Signal<List<GWActivityRecord>, string?> OnUserActivityInboxRetrieved = new();
    public static readonly Signal<GWException, string?> OnUserActivityInboxRetrievalFailed = new();
    public static readonly Signal<List<GWActivityRecord>, string?> OnUserActivityOutboxRetrieved = new();
    public static readonly Signal<GWException, string?> OnUserActivityOutboxRetrievalFailed = new();
    /// <summary>
    /// Carries no record, only the tag.
    /// </summary>
    public static readonly Signal<string?> OnActivityPostSucceeded = new();
    public static readonly Signal<GWException, string?> OnActivityPostFailed = new();
}
