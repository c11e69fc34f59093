/*
 * Draws one letter as a row of the inbox list, with a short preview, its marks and its timer, and
 * passes a click on it back to the inbox. It decides nothing itself: UiUserInbox calls SetInfo at
 * each refresh and says which row is selected.
 */
using Framework.Ui;
using Game.App.Screens;

namespace Game.Home;

/// <summary>A letter in the list of the inbox.</summary>
public sealed class UiInboxMessage : Component
{
    private const int PreviewLetters = 64;

    public Picture mRewardImage = null!;
    public Label mTitleText = null!;
    public Label mBodyText = null!;
    public SceneObject mBadgeImage = null!;
    public SceneObject mSelected = null!;
    public Countdown mTimer = null!;

    private Action<Message>? cbOnClickMessage;

    public Message mMessage { get; private set; } = null!;

    public void SetInfo(Message message, bool isSelected, Action<Message> clicked)
    {
        (mMessage, cbOnClickMessage) = (message, clicked);
        mTitleText.Text = message.content.title;
        mBodyText.Text = MessageView.Shortened(message.content.body, PreviewLetters);
        // Follows reading, not claiming, so a gift that was opened but not collected loses its
        // mark.
        mBadgeImage.IsActive = !message.is_read;
        mSelected.IsActive = isSelected;
        // News has one icon whatever its state; for a gift the claim decides between open and
        // closed.
        mRewardImage.Source = message.message_type == InboxMessageType.NEWS ? "icons/gifts/letter" : message.is_claimed ? "icons/gifts/open" : "icons/gifts/closed";
        MessageView.ShowTimer(mTimer, message);
    }

    public void OnClickMessage() => cbOnClickMessage?.Invoke(mMessage);
}
