/*
 * Shows one letter in full and sets its button to fit the letter's type, claim state and timer.
 * ShowMessage redraws everything from the letter, and UiUserInbox calls it again at each refresh,
 * so it must be harmless to repeat; only the choice to unfold a long text is kept between calls.
 * The list tiles borrow ShowTimer and Shortened.
 */
using Framework.Ui;
using Game.App.Screens;
using static Game.Home.InboxTimerStatus;

namespace Game.Home;

/// <summary>The open letter: its picture, its words, its gifts, and the one thing to do with it.</summary>
public sealed class MessageView : Component
{
    private const int LongBody = 160;

    public Picture mImage = null!;
    public SceneObject mWords = null!;
    public Label mTitleText = null!;
    public Label mBodyText = null!;
    public Button mRewardShowMoreBtn = null!;
    public Label mRewardShowMoreBtnText = null!;
    public RewardBlockPanel mRewardBlock = null!;
    public Button mActionBtn = null!;
    public Label mActionBtnText = null!;
    public Countdown mTimerPanel = null!;

    private Message? mMessage;
    private bool aShowMoreClicked;

    /// <summary>
    /// Shared with the tiles of the list, so that a letter shows the same timer in both places.
    /// </summary>
    public static void ShowTimer(Countdown timer, Message message)
    {
        timer.Object.IsActive = !message.is_claimed && message.attrib.TimeLeft != null;
        // The time is asked for anew on each call, and it becomes null once the letter opens or
        // ends while the countdown runs; zero stands in for that.
        timer.Follow(() => message.attrib.TimeLeft ?? TimeSpan.Zero);
    }

    /// <summary>Ends after the last whole word that fits.</summary>
    public static string Shortened(string text, int letters) => text.Length <= letters ? text : text[..Math.Max(text.LastIndexOf(' ', letters), 1)] + " …";

    public void ShowMessage(Message message)
    {
        // A redraw of the same letter keeps its text unfolded, while another one starts folded.
        // Objects are compared, not ids, so a letter fetched again folds too.
        aShowMoreClicked &= message == mMessage;
        mMessage = message;
        var isGift = message.message_type == InboxMessageType.REWARD;
        // Only gifts are folded, since they share the room with their rewards; news is shown whole
        // at any length.
        var isLong = isGift && message.content.body.Length > LongBody;

        mImage.Source = PictureOf(message.attrib.img_name);
        mWords.IsActive = isGift || message.attrib.info.info_type != "full";
        mTitleText.Text = TitleOf(message);
        // The cut falls at the last space up to index 160, so a space right there leaves 160
        // letters. A text without any space in that stretch keeps just its first letter.
        mBodyText.Text = isLong && !aShowMoreClicked ? Shortened(message.content.body, LongBody) : message.content.body;
        mRewardShowMoreBtn.Object.IsActive = isLong;
        mRewardShowMoreBtnText.Term = aShowMoreClicked ? "KEY_SHOW_LESS_TEXT" : "KEY_SHOW_MORE_TEXT";
        mRewardBlock.SetRewards(message.attrib.rewards.reward_BlockList);
        ShowTimer(mTimerPanel, message);

        // News without a redirect has nowhere to lead and so gets no button.
        mActionBtn.Object.IsActive = isGift || message.attrib.info.redirect != "";
        // Holds for news as well: outside its effective times its button is seen but cannot be
        // pressed.
        mActionBtn.IsInteractable = !message.is_claimed && message.attrib.currentTimerStatus is eNoTimer or eEffectiveTimerRunning;
        mActionBtnText.Term = isGift ? GiftAction(message) : message.attrib.info.redirect == "email" ? "KEY_SUBMIT_TEXT" : "KEY_GOTO_TEXT";
    }

    public void OnClickShowMoreReward()
    {
        // The flag has to turn before the redraw, which reads it; as the letter is the same one,
        // ShowMessage lets it stand.
        aShowMoreClicked = !aShowMoreClicked;
        if (mMessage != null)
            ShowMessage(mMessage);
    }

    // The name comes from the server, so it may name nothing but a picture of that one folder.
    private static string PictureOf(string name) =>
        "pictures/inbox/" + (name.All(char.IsAsciiLetterOrDigit) && File.Exists(ContentFolder.PathOf($"pictures/inbox/{name}.webp")) ? name : "welcome");

    /// <summary>
    /// Rank and tier are added only if the letter has a season reward type and its event is a
    /// season too; otherwise the title stays as sent.
    /// </summary>
    private static string TitleOf(Message message) =>
        message is { message_type: InboxMessageType.REWARD, attrib: { rewardTye: not InBoxRewardType.NON, event_details.type: "season" } season }
            ? $"{message.content.title} {I2Utility.GetTermValue("KEY_YOUR_RANK")}: {season.rank} {I2Utility.GetTermValue("KEY_PVP_YOUR_TIER")}: {season.event_details.tier_name}"
            : message.content.title;

    /// <summary>
    /// The order counts: a claimed gift whose time has since run out must read as collected, not as
    /// missed.
    /// </summary>
    private static string GiftAction(Message message) => message switch
    {
        { is_claimed: true } => "KEY_COLLECTED_TEXT",
        { attrib.currentTimerStatus: eWaitingForEffectiveStart } => "KEY_WAITING_TIMER_TEXT",
        { attrib.currentTimerStatus: eEffectiveEnd } => "KEY_MISSED_REWARD_TEXT",
        { attrib.rewards.watch_ad: 1 } => "KEY_WATCH_AD",
        _ => "KEY_COLLECT_TEXT",
    };
}
