/*
 * Fetches the signed-in player's notifications by polling and posts notifications to other users.
 * PollNotifications hands FetchNews to the poller, which runs it once or repeatedly; each reply is
 * parsed into messages and raised as one event. Posting is a separate single request that doesn't
 * touch the poller.
 */
using static Game.Backend.REQ_TYPE;
using Hub = Game.Backend.Events.Notifications;

namespace Game.Backend;

/// <content>News by polling: once at home, and when an event ends.</content>
public sealed partial class GWManager
{
    private const int notification_poll_interval = 30;
    private const int notification_msg_limit = 100;
    private const string CustomField = "custom:";

    private static readonly Endpoint Poll = new("NotificationRequest", HTTP_GET, "notification");
    /// <summary>
    /// The slots take the receiver's mode and id, in that order.
    /// </summary>
    private static readonly Endpoint Post = new("PostNotificationRequest", HTTP_POST, "notifications/{0}/{1}/post", Api.V1);

    /// <summary>
    /// Start and Stop must work on this same poller, or the loop couldn't be ended.
    /// </summary>
    private readonly Poller notifications = new();

    /// <summary>Asks for the signed-in player's news: once, or again and again.</summary>
    public static void PollNotifications(bool onetime, string? TAG) => instance.notifications.Start(static () => notification_poll_interval, () => FetchNews(TAG), onetime);

    public static void StopNotificationLoop() => instance.notifications.Stop();

    /// <summary>
    /// Null texts are left out of the request. push is a number and so is always sent, even as 0;
    /// push_only is sent as 1 or not at all.
    /// </summary>
    public static void PostNotification(
        GWUser receiver, string msg, IReadOnlyDictionary<string, string> custom_data, string? badge, string? sound, int push, bool push_only, string? TAG)
    {
        var request = new BaseRequest(Post, TAG, receiver.mode, receiver.id);
        foreach (var (name, value) in new (string, object?)[] { ("msg", msg), ("badge", badge), ("sound", sound), ("push", push), ("push_only", push_only ? 1 : null) })
            if (value != null)
                request.AddField(name, value);
        request.AddEach(CustomField, custom_data).Execute(_ => Hub.OnPostNotificationSuccess.Raise(TAG), Hub.OnPostNotificationFailed.Raise);
    }

    private static void FetchNews(string? tag)
    {
        // Looked up anew at each poll, so a poll with nobody signed in sends nothing. The reply is
        // parsed for the player found here, even if another has signed in meanwhile.
        if (User is not { } player)
            return;
        // A count of 0 still raises the event, with an empty list, and "notification" isn't needed
        // then.
        new BaseRequest(Poll, tag).AddField("limit", notification_msg_limit).Execute(
            data => Hub.OnNotificationMsgsReceived.Raise(
                data.Need("count").Whole() > 0 ? [.. data.Need("notification").Elements().Select(message => GWNotificationMessage.Parse(message.AsObject(), player))] : [],
                tag),
            Hub.OnNotificationReqFailed.Raise);
    }
}
