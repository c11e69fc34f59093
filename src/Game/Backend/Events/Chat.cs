/*
 * Links GWManager's chat requests to their listeners: ChatHandler adds itself to OnChatRetrieved
 * on Start, and a successful post brings only its tag.
 */
using Game.Backend.Chat;

namespace Game.Backend.Events;

public static class Chat
{
    /// <summary>The messages, and the newest one's time stamp.</summary>
    public static readonly Signal<List<ChatMessage>, long, string?> OnChatRetrieved = new();
    public static readonly Signal<GWException, string?> OnChatRetrivalFailed = new();
    public static readonly Signal<string?> OnChatPostSuccess = new();
    public static readonly Signal<GWException, string?> OnChatPostFailed = new();
}
