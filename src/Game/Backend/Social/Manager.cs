/*
 * Reads and changes a player's friends and friend requests on the server. Each method takes its
 * row, lets Ask fill the path from the acting user, adds fields and executes. The read callback
 * turns the payload into arguments for a success event; a server error, or a payload of the wrong
 * shape, raises the failure signal of the row instead. No state is kept between calls, so the TAG
 * is what ties an event to its call.
 */
using static Game.Backend.Endpoint;
using static Game.Backend.ModuleRequest;
using Hub = Game.Backend.Events.Social;

namespace Game.Backend.Social;

/// <summary>
/// The names go to the server in lower case, ALL as "all", so renaming a member changes the
/// request.
/// </summary>
public enum SocialFilterMode
{
    ALL,
    REGISTERED,
    UNREGISTERED,
}

/// <summary>Friends, and the requests by which players become friends.</summary>
public static class Manager
{
    private static readonly Endpoint Token = Post("social/graph/{0}/{1}/token", Hub.OnTokenUpdateFailed);
    private static readonly Endpoint Friends = Get("social/graph/{0}/{1}", Hub.OnFriendListRetrievalFailed);
    private static readonly Endpoint Send = Post("social/graph/{0}/{1}/friend_requests", Hub.OnFriendRequestSendFailed);
    private static readonly Endpoint Requests = Get("social/graph/{0}/{1}/friend_requests", Hub.OnFriendRequestRetrievalFailed);
    private static readonly Endpoint Reply = Post("social/graph/{0}/{1}/friend_requests/reply", Hub.OnFriendRequestReplyFailed);
    private static readonly Endpoint End = Post("social/graph/{0}/{1}/friend_requests/unfriend", Hub.OnUnfriendFailed);

    /// <param name="expiry">-1 for none.</param>
    public static void UpdateToken(GWUser user, string token, long expiry = -1, string? TAG = null) =>
        Token.Ask(TAG, user).AddField("token", token).AddIfGiven("expires", expiry == -1 ? null : expiry).Execute(_ => Hub.OnTokenUpdateSuccess.Raise(TAG));

    /// <summary>
    /// The asking user goes along to GWFriend.Read, which falls back on his mode for an entry
    /// without one. One entry lacking its status or picture fails the whole list.
    /// </summary>
    public static void FetchFriends(GWUser user, SocialFilterMode filter = SocialFilterMode.ALL, int start = 0, int count = 10, string? TAG = null) =>
        Friends.Ask(TAG, user).AddField("show", filter.ToString().ToLowerInvariant()).AddPage(start, count).Execute(data =>
            Hub.OnFriendListRetrieved.Raise([.. data.Need("friends").Elements().Select(entry => GWFriend.Read(entry, user))], TAG));

    public static void SendFriendRequests(GWUser user, IEnumerable<GWUser> friends, string? TAG = null) =>
        Send.Ask(TAG, user).AddIfGiven("friends", LoginsOf(friends)).Execute(data => Hub.OnFriendRequestsSent.Raise(data.Need("found").Whole(), TAG));

    /// <summary>
    /// The count is read first, so that with 0 the reply may leave out "requests"; Need would
    /// otherwise make the request fail.
    /// </summary>
    public static void ListFriendRequests(GWUser user, string? TAG = null) => Requests.Ask(TAG, user).Execute(data =>
        Hub.OnFriendRequestsRetrieved.Raise(data.Need("count").Whole() > 0 ? [.. data.Need("requests").Elements().Select(GWFriendRequest.Read)] : [], TAG));

    /// <summary>
    /// The path already names the user who answers, so the requester goes in as fields marked
    /// "friend:". Without an explicit accept the reply is "deny".
    /// </summary>
    public static void FriendRequestReply(GWUser user, string req_id, GWUser requester, bool accept = false, string? TAG = null) =>
        Reply.Ask(TAG, user).AddField("req_id", req_id).AddUser(requester, "friend:").AddField("reply", accept ? "accept" : "deny")
            .Execute(_ => Hub.OnFriendRequestReplied.Raise(TAG));

    public static void Unfriend(GWUser actor, GWUser friend, bool confirm = false, string? TAG = null) =>
        End.Ask(TAG, actor).AddField("confirm", confirm ? 1 : 0).AddUser(friend, "friend:").Execute(_ => Hub.OnUnfriendCompleted.Raise(actor, friend, TAG));
}
