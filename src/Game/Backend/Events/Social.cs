/*
 * Announces the outcome of token updates, friend lists, friend requests and unfriending. A failure
 * carries the exception and a nullable text, with no argument for the friend or the request
 * concerned.
 */
using Game.Backend.Social;

namespace Game.Backend.Events;

public static class Social
{
    public static readonly Signal<string?> OnTokenUpdateSuccess = new();
    public static readonly Signal<GWException, string?> OnTokenUpdateFailed = new();
    public static readonly Signal<List<GWFriend>, string?> OnFriendListRetrieved = new();
    public static readonly Signal<GWException, string?> OnFriendListRetrievalFailed = new();

    /// <summary>How many of those who were asked there are.</summary>
    public static readonly Signal<long, string?> OnFriendRequestsSent = new();
    public static readonly Signal<GWException, string?> OnFriendRequestSendFailed = new();
    public static readonly Signal<List<GWFriendRequest>, string?> OnFriendRequestsRetrieved = new();
    public static readonly Signal<GWException, string?> OnFriendRequestRetrievalFailed = new();
    /// <summary>
    /// Neither the request nor the answer given to it is an argument here.
    /// </summary>
    public static readonly Signal<string?> OnFriendRequestReplied = new();
    public static readonly Signal<GWException, string?> OnFriendRequestReplyFailed = new();
    /// <summary>
    /// Both users are of one type, so the compiler won't notice if a handler swaps them.
    /// </summary>
    public static readonly Signal<GWUser, GWUser, string?> OnUnfriendCompleted = new();
    public static readonly Signal<GWException, string?> OnUnfriendFailed = new();
}
