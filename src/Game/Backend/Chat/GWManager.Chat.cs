/*
 * Posts chat messages and fetches new ones. The posting methods choose an endpoint from ChatRows
 * by who is addressed, then hand the request to Write, which adds sender and text and reports
 * success with the request's own tag. FetchChat, polled by ChatHandler, raises the messages
 * together with the stamp from which the next poll goes on.
 */
using Game.Backend.Chat;
using Game.Backend.Sessions;
using static Game.Backend.Endpoint;
using Hub = Game.Backend.Events.Chat;

namespace Game.Backend;

/// <content>Messages from player to player.</content>
public sealed partial class GWManager
{
    public static void PostP2PChatMsg(GWUser sender, GWUser receiver, string msg, string? TAG = null) => Write(ChatRows.ToUser.Ask(TAG, receiver), sender, msg);

    public static void PostSessChatMsg(GWUser sender, GWSession session, string msg, string? TAG = null) =>
        Write(ChatRows.ToSession.Ask(TAG, session.sess_id), sender, msg);

    public static void PostSessChatMsg(GWUser sender, string sess_id, string msg, string? TAG = null) => PostSessChatMsg(sender, new GWSession(sess_id), msg, TAG);

    public static void PostBroadcastChatMsg(GWUser sender, string msg, string? TAG = null) => Write(ChatRows.ToAll.Ask(TAG), sender, msg);

    /// <summary>When there is nothing new, no event is raised.</summary>
    internal static void FetchChat(GWUser receiver, long since, int limit, string? TAG = null) =>
        ChatRows.Fetch.Ask(TAG, receiver).AddField("since", since).AddField("limit", limit).Execute(data =>
        {
            // ReadAll sorts the oldest first, so the last element has the highest stamp: with 5, 9
            // and 12, it is 12 that ChatHandler keeps and sends as the next "since". An empty list
            // does not match the pattern.
            if (ChatMessage.ReadAll(data) is [.., var newest] messages)
                Hub.OnChatRetrieved.Raise(messages, newest.timestamp, TAG);
        });

    private static void Write(BaseRequest request, GWUser sender, string msg) =>
        request.AddUser(sender, "sender:").AddField("msg", msg).Execute(_ => Hub.OnChatPostSuccess.Raise(request.TAG));

    private static class ChatRows
    {
        public static readonly Endpoint ToUser = Post("chat/user/{0}/{1}/post", Hub.OnChatPostFailed);
        public static readonly Endpoint ToSession = Post("chat/session/{0}/post", Hub.OnChatPostFailed);
        public static readonly Endpoint ToAll = Post("chat/broadcast/post", Hub.OnChatPostFailed);
        public static readonly Endpoint Fetch = Get("chat/user/{0}/{1}", Hub.OnChatRetrivalFailed);
    }
}
