/*
 * Runs the inbox dialog: it lists the letters of the chosen tab, shows one of them, and claims
 * gifts singly or all in turn. State lives in mCurrentMessage and the tab choice, and Refresh
 * draws everything from these and from UserInbox, whose Changed signal calls it again. Claims pass
 * through ClaimOneByOne, which locks the dialog until its queue is empty. Replies can arrive after
 * the dialog has closed, hence the IsAlive checks.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Services;

namespace Game.Home;

/// <summary>The inbox: gifts and news in two tabs, and the chosen letter beside them.</summary>
public sealed class UiUserInbox : UiDialog
{
    /// <summary>
    /// The order must match the tabs on screen, as other methods choose them by number: 0 for
    /// gifts, 1 for news.
    /// </summary>
    private static readonly InboxMessageType[] Tabs = [InboxMessageType.REWARD, InboxMessageType.NEWS];

    public Choices mTabs = null!;
    public SceneObject mRewardTabBadge = null!;
    public SceneObject mNewsTabBadge = null!;
    public Rows mMessages = null!;
    public MessageView mMessageView = null!;
    public SceneObject mEmpty = null!;
    public Label mNoMsgText = null!;
    public Button mCollectAllBtn = null!;

    private Message? mCurrentMessage;
    private long shownSecond;

    /// <summary>A gift is on its way; nothing else can be done until it has arrived.</summary>
    public bool pIsPlayingRewardAnimation { get; private set; }

    private static InboxData? Letters => UserInbox.Instance.mInboxData;

    /// <summary>
    /// A negative index, when no tab is chosen, counts as the gifts tab.
    /// </summary>
    private bool ShowsGifts => Tabs[Math.Max(mTabs.Chosen, 0)] == InboxMessageType.REWARD;

    private IEnumerable<Message> Shown => ((ShowsGifts ? Letters?.rewardMessages : Letters?.infoMessages) ?? []).Where(static message => message.attrib.shouldDisplay);

    public void OnClickMessageTab(int tab) => OnClickMessage(Shown.FirstOrDefault());

    public void OnClickActionButton()
    {
        if (mCurrentMessage is not { } message || pIsPlayingRewardAnimation || !IsOnlineOrSay())
            return;
        if (message.message_type == InboxMessageType.NEWS)
            InboxRedirects.Follow(message.attrib.info.redirect, this);
        else if (message.CanBeClaimed)
            ClaimOneByOne(new([message]));
    }

    public void OnClickCollectAll()
    {
        if (pIsPlayingRewardAnimation || !IsOnlineOrSay())
            return;
        // The tab comes first, because Shown depends on it. It is set without telling, so that no
        // click on a tab follows and opens another letter.
        mTabs.SetWithoutTelling(0);
        // The queue copies the letters at once, so refreshes during the claims do not change what
        // is still to come.
        ClaimOneByOne(new(Shown.Where(static message => message.CanBeClaimed)));
    }

    protected override void Started()
    {
        base.Started();
        UserInbox.Changed.Add(Refresh);
        OpenFirst();
        // Remembered before the fetch, so that TakeNewLetters can tell whether the player has
        // picked another letter meanwhile.
        var first = mCurrentMessage;
        UserInbox.Instance.FetchInboxData(_ => TakeNewLetters(first));
    }

    // Letters open and close by the server's clock.
    protected override void Tick()
    {
        // Refresh notes the time it has drawn, so the list is rebuilt only when the clock's value
        // has moved on.
        if (shownSecond != GlobalTimer.Instance.mRunningTime)
            Refresh();
    }

    private static bool IsOnlineOrSay()
    {
        if (!InternetReachabilityVerifier.IsVerified)
            Notices.NoInternet();
        return InternetReachabilityVerifier.IsVerified;
    }

    private static void TellAnalytics(Message message, string what) =>
        AnalyticsEvent.InboxMsgEvent(message.id, message.message_type, what, message.attrib.seasonId, message.attrib.event_details.tier_name, 0, 0, 0, 0, 0);

    private void OpenFirst()
    {
        if (!IsAlive)
            return;
        // News opens first only if it has something unread and no gift is waiting; before any
        // letters are there it is the gifts tab.
        mTabs.SetWithoutTelling(Letters is { HasGifts: false, HasUnreadNews: true } ? 1 : 0);
        OnClickMessage(Shown.FirstOrDefault());
    }

    /// <param name="shown">Was opened by itself. Another that the player has chosen since stays open.</param>
    private void TakeNewLetters(Message? shown)
    {
        if (!IsAlive)
            return;
        if (mCurrentMessage == shown && !pIsPlayingRewardAnimation)
        {
            OpenFirst();
            return;
        }
        // Swaps the old object for the fetched one with the same id, so that the row is still
        // marked as selected. A letter that is gone from the reply stays open as it was.
        mCurrentMessage = Letters?.Find(mCurrentMessage?.id ?? "") ?? mCurrentMessage;
        Refresh();
    }

    private void OnClickMessage(Message? message)
    {
        // Set before Refresh, which draws from it.
        mCurrentMessage = message;
        Refresh();
        // Offline the letter is shown but stays unread, so opening it again later tries once more.
        if (message is { is_read: false } && InternetReachabilityVerifier.IsVerified)
            UserInbox.Instance.ChangeMessageStatus(message, isRead =>
            {
                if (isRead)
                    TellAnalytics(message, "Read");
            });
    }

    private void Refresh()
    {
        shownSecond = GlobalTimer.Instance.mRunningTime;
        // Selection compares objects, so mCurrentMessage has to come from the present lists.
        mMessages.Show(Shown, (UiInboxMessage tile, Message message) => tile.SetInfo(message, message == mCurrentMessage, OnClickMessage));
        mRewardTabBadge.IsActive = mCollectAllBtn.IsInteractable = Letters?.HasGifts == true;
        mNewsTabBadge.IsActive = Letters?.HasUnreadNews == true;
        mCollectAllBtn.Object.IsActive = ShowsGifts && mMessages.Count > 0;
        mMessageView.Object.IsActive = mCurrentMessage != null;
        mEmpty.IsActive = mCurrentMessage == null;
        mNoMsgText.Term = ShowsGifts ? "KEY_NO_REWARDS_TEXT" : "KEY_NO_NEWS_TEXT";
        if (mCurrentMessage != null)
            mMessageView.ShowMessage(mCurrentMessage);
    }

    /// <summary>
    /// Takes one gift and calls itself with the rest. With two gifts it claims the first, lets it
    /// fly, claims the second, and the third call finds the queue empty and unlocks the dialog.
    /// </summary>
    private void ClaimOneByOne(Queue<Message> gifts)
    {
        if (!IsAlive)
            return;
        pIsPlayingRewardAnimation = gifts.TryDequeue(out var message);
        // Locks clicks on the dialog while a gift is under way; the flag also holds back the
        // handlers and keeps new letters from opening another one.
        _CanvasGroup!.IsInteractable = !pIsPlayingRewardAnimation;
        if (message == null)
            return;
        // Opens the letter first, since the rewards fly out of the block that shows them.
        OnClickMessage(message);
        UserInbox.Instance.ClaimReward(message, isClaimed =>
        {
            if (isClaimed && IsAlive)
            {
                message.attrib.rewards.reward_BlockList.ForEach(InboxGains.Announce);
                // The next claim waits for the end of this flight, so gifts are never claimed side
                // by side.
                mMessageView.mRewardBlock.Fly(() => ClaimOneByOne(gifts));
                return;
            }
            // A failure drops the gifts still queued, and the empty queue unlocks the dialog. The
            // letters are fetched again because the server may have credited the gift although its
            // reply was lost.
            ClaimOneByOne([]);
            _ = IsOnlineOrSay();
            UserInbox.Instance.FetchInboxData(_ => OpenFirst());
        });
    }
}
