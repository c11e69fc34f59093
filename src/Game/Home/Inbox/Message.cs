/*
 * Holds one letter and answers what can be done with it. The answers are worked out at each call
 * from the claim and read marks and from the timer status in its attributes, so they can change as
 * the clock runs, without a new fetch.
 */
using System.Text.Json.Nodes;

namespace Game.Home;

public enum InboxMessageType
{
    NEWS,
    REWARD,
    NONE,
}

/// <summary>A letter in the inbox, as the server sends it.</summary>
public sealed class Message
{
    public string id = "";
    public InboxMessageType message_type;
    public bool is_read;
    public bool is_claimed;
    public Content content = new();

    public MessageAttributes attrib => content.attrib;

    /// <summary>It holds a gift that can be had now or soon.</summary>
    public bool HasGift => message_type == InboxMessageType.REWARD && !is_claimed
        && attrib.currentTimerStatus is InboxTimerStatus.eNoTimer or InboxTimerStatus.eWaitingForEffectiveStart or InboxTimerStatus.eEffectiveTimerRunning;

    /// <summary>
    /// Stricter than HasGift: a gift still waiting to open lights the badge but cannot be claimed
    /// yet, nor can one whose watch_ad is 1.
    /// </summary>
    public bool CanBeClaimed => HasGift && attrib.currentTimerStatus != InboxTimerStatus.eWaitingForEffectiveStart && attrib.rewards.watch_ad != 1;

    public bool IsUnreadNews => message_type == InboxMessageType.NEWS && !is_read && attrib.shouldDisplay;

    public sealed class Content
    {
        public string title = "";
        public string body = "";
        /// <summary>
        /// InboxData reads the reward items out of this; when it is null the letter simply has no
        /// rewards.
        /// </summary>
        public JsonNode? reference_id;
        public MessageAttributes attrib = new();
    }
}
