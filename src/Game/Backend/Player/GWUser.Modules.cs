/*
 * Lets a user act on the further modules. Most methods only pass this user, the arguments and the
 * tag to GWManager or to the social, lobby and gift code, so rules about the arguments belong
 * there. Search and FetchHistory build their own requests and raise UserProfile events with the
 * answer. PostChatMsg turns the roles round: this user receives and the sender is a parameter.
 */
using Game.Backend.ActivityFeed;
using Game.Backend.Gifts;
using Game.Backend.Lobby;
using Game.Backend.Sessions;
using Game.Backend.Social;

namespace Game.Backend;

/// <content>The further modules, with this user as the one who acts.</content>
public sealed partial class GWUser
{
    /// <summary>By their ids. One stays until it is closed.</summary>
    public Dictionary<string, GWSession> active_sessions { get; } = [];

    /// <summary>Looks for players by their names, countries and levels.</summary>
    public static void Search(IReadOnlyDictionary<string, string> queries, string? tag) => Endpoints.SearchProfiles.Ask(tag).AddQueries(queries).Execute(data =>
        Events.UserProfile.OnProfileSearchCompleted.Raise(data.Need("count").Whole() > 0 ? [.. data.Need("profiles").Elements().Select(UserReader.Person)] : [], tag));

    /// <summary>His finished matches, a page at a time.</summary>
    public void FetchHistory(long start, long limit, SortOrder order, string? tag) =>
        Endpoints.History.Ask(tag, this).AddPage(start, limit).AddField("order", order == SortOrder.SORT_DESC ? "desc" : "asc").Execute(data =>
        {
            // Without paging in the reply, next is 0. A caller that feeds next back as start has
            // to stop at 0, or it asks for the beginning again.
            var (next, history) = (data.NeedOrNull("paging")?.Need("next").Need("start").Whole() ?? 0, data.Need("history"));
            // The count is checked first, so an empty history needs no data array in the reply.
            // Each record gets this very object as its owner, and as its creator when the entry
            // says that he began the match.
            Events.UserProfile.OnHistoryRetrieved.Raise(
                this, history.Need("count").Whole() > 0 ? [.. history.Need("data").Elements().Select(entry => GWHistoryRecord.Read(entry, this))] : [], next, tag);
        });

    public void FetchAchievements(string? TAG = null) => GWManager.FetchUserAchievements(this, TAG);

    /// <summary>
    /// Start and limit are unsigned here, unlike in the friend and gift lists. With the defaults
    /// the next page begins at start 100.
    /// </summary>
    public void FetchActivityInbox(uint start = 0, uint limit = 100, string? TAG = null) => GWManager.FetchUserActivityInbox(this, start, limit, TAG);

    public void FetchActivityOutbox(uint start = 0, uint limit = 100, string? TAG = null) => GWManager.FetchUserActivityOutbox(this, start, limit, TAG);

    public void PostActivity(
        string activity_type, GWActivityRecord.Scopes[]? scopes = null, IReadOnlyDictionary<string, object?>? extra_data = null, string? TAG = null) =>
        GWManager.PostActivity(this, activity_type, scopes, extra_data, TAG);

    public void FetchQuests(string? quest_status = null, string? TAG = null) => GWManager.FetchUserQuests(this, quest_status, TAG);

    /// <summary>To this user. Who can't be addressed gets nothing.</summary>
    public void PostChatMsg(GWUser sender, string msg, string? TAG = null)
    {
        // The order of ID_ATTRS decides: a user with both an email and a deviceid is addressed by
        // the email. The attribute "id" isn't among them, so a user known by that alone finds no
        // identity here.
        var identity = Array.Find(ID_ATTRS, attribs.ContainsKey);
        if (mode.Length > 0 || id.Length > 0)
            GWManager.PostP2PChatMsg(sender, this, msg, TAG);
        else if (identity != null)
            GWManager.PostP2PChatMsg(sender, new(identity, attribs[identity]), msg, TAG);
    }

    public void UpdateToken(string token, long expiry = -1, string? TAG = null) => Social.Manager.UpdateToken(this, token, expiry, TAG);

    public void FetchFriends(SocialFilterMode filter = SocialFilterMode.ALL, int start = 0, int count = 10, string? TAG = null) =>
        Social.Manager.FetchFriends(this, filter, start, count, TAG);

    public void SendFriendRequests(IEnumerable<GWUser> friends, string? TAG = null) => Social.Manager.SendFriendRequests(this, friends, TAG);

    public void ListFriendRequests(string? TAG = null) => Social.Manager.ListFriendRequests(this, TAG);

    /// <summary>
    /// A request without a sender is answered with an empty user in his place, so the manager gets
    /// no null there. The req_id still tells which request is meant.
    /// </summary>
    public void FriendRequestReply(GWFriendRequest request, bool accept = false, string? TAG = null) =>
        Social.Manager.FriendRequestReply(this, request.req_id, request.sender ?? new(), accept, TAG);

    public void FindOpponents(LobbyFilter filter = LobbyFilter.LEVEL, float delta = 3, int start = 0, int limit = 10, string? TAG = null) =>
        Lobby.Manager.FindOpponents(this, filter, delta, start, limit, TAG);

    /// <summary>
    /// Friends and players who are offline are left in unless the caller sets the two flags.
    /// </summary>
    public void FindRandomOpponents(
        LobbyFilter filter = LobbyFilter.LEVEL, float delta = 3, float epsilon = 5, int limit = 5, bool exclude_friends = false, bool online_only = false,
        IReadOnlyDictionary<string, string>? custom_queries = null, string? TAG = null) =>
        Lobby.Manager.FindRandomOpponents(this, filter, delta, epsilon, limit, exclude_friends, online_only, custom_queries, TAG);

    public void SendGiftRequest(
        List<GWGiftItem>? items, GWGiftRequestTarget request_from = GWGiftRequestTarget.FRIENDS, IEnumerable<IReadOnlyDictionary<string, string>>? specific_users = null,
        long expiry = 86400, string? TAG = null) =>
        GWGiftRequest.Create(this, request_from, specific_users, items, expiry, TAG);

    /// <param name="items">Without any, those that were asked for.</param>
    public void GiftRequestReply(GWGiftRequest request, List<GWGiftItem>? items = null, bool accept = true, string? TAG = null) =>
        request.Reply(this, items ?? request.items, accept, TAG);

    /// <summary>
    /// Oldest or newest first isn't settled here: the ordering is handed on, ascending by default.
    /// More than 100 requests take further calls with a higher start.
    /// </summary>
    public void ListGiftRequests(int start = 0, int limit = 100, SortOrder ordering = SortOrder.SORT_ASC, string? TAG = null) =>
        GWGiftRequest.FetchGiftRequests(this, start, limit, ordering, TAG);

    public void SendGifts(List<GWGiftItem>? items, IReadOnlyList<GWUser>? users, string? TAG = null) => Gifts.Manager.SendGifts(this, items, users, TAG);
}
