/*
 * Reads feeds of activities page by page and posts new ones for a user. The three fetches differ
 * in their endpoint row and success signal, and FetchFeed does the rest. PostActivity lets
 * AddActivity fill in the fields and raises its signal without reading the reply. The failure
 * signals stand in FeedRows, beside the paths they belong to.
 */
using Game.Backend.ActivityFeed;
using static Game.Backend.ActivityFeed.GWActivityRecord;
using static Game.Backend.Endpoint;
using Hub = Game.Backend.Events.ActivityFeed;

namespace Game.Backend;

/// <content>What players have done: of all, addressed to one, and by one.</content>
public sealed partial class GWManager
{
    public static void FetchAppActivityFeed(uint start = 0, uint limit = 100, string? TAG = null) =>
        FetchFeed(FeedRows.OfAll.Ask(TAG), start, limit, Hub.OnAppActivityFeedRetrieved);

    public static void FetchUserActivityInbox(GWUser user, uint start = 0, uint limit = 100, string? TAG = null) =>
        FetchFeed(FeedRows.Inbox.Ask(TAG, user), start, limit, Hub.OnUserActivityInboxRetrieved);

    public static void FetchUserActivityOutbox(GWUser user, uint start = 0, uint limit = 100, string? TAG = null) =>
        FetchFeed(FeedRows.Outbox.Ask(TAG, user), start, limit, Hub.OnUserActivityOutboxRetrieved);

    /// <param name="scopes">Without any, all may see it.</param>
    public static void PostActivity(
        GWUser user, string activity_type, Scopes[]? scopes = null, IReadOnlyDictionary<string, object?>? extra_data = null, string? TAG = null) =>
        AddActivity(FeedRows.New.Ask(TAG, user), activity_type, scopes ?? [Scopes.ALL], extra_data).Execute(_ => Hub.OnActivityPostSucceeded.Raise(TAG));

    /// <summary>The same fields serve the feeds of groups.</summary>
    internal static BaseRequest AddActivity(BaseRequest request, string type, Scopes[]? scopes, IReadOnlyDictionary<string, object?>? extra) =>
        request.AddField("type", type.ToUpperInvariant()).AddIfGiven("extra_data", extra == null ? null : ModuleRequest.ObjectOf(extra))
            .AddIfGiven("scopes", scopes == null ? null : string.Join(',', scopes).ToLowerInvariant());

    /// <summary>
    /// Takes the tag back from the request, so that the callers hand it over once, in Ask. Adding
    /// the page here keeps start and limit alike for the three feeds.
    /// </summary>
    private static void FetchFeed(BaseRequest request, uint start, uint limit, Signal<List<GWActivityRecord>, string?> done) =>
        request.AddPage(start, limit).Execute(data => done.Raise(ReadAll(data), request.TAG));

    private static class FeedRows
    {
        public static readonly Endpoint OfAll = Get("activity", Hub.OnAppActivityFeedFailed);
        public static readonly Endpoint Inbox = Get("activity/{0}/{1}/inbox", Hub.OnUserActivityInboxRetrievalFailed);
        public static readonly Endpoint Outbox = Get("activity/{0}/{1}/outbox", Hub.OnUserActivityOutboxRetrievalFailed);
        /// <summary>
        /// Sent with the fields from AddActivity: a type "win" goes out as "WIN", and the scopes
        /// APP and FRIENDS go out as "app,friends".
        /// </summary>
        public static readonly Endpoint New = Post("activity/{0}/{1}/post", Hub.OnActivityPostFailed);
    }
}
