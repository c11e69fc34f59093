using System.Globalization;

namespace Game.Home;

public enum InboxTimerStatus
{
    eNoTimer,
    eWaitingForScheduleStart,
    eWaitingForEffectiveStart,
    eEffectiveEnd,
    eScheduleEnd,
    eEffectiveTimerRunning,
}

public enum InBoxRewardType
{
    SEASON_ADVANCEMENT,
    SEASON_COMPLETED,
    NON,
}

/// <summary>
/// How and when a letter is shown. It is seen within its schedule, and can be acted on between its effective times; where it
/// stands between them is read off the server's clock.
/// </summary>
public sealed class MessageAttributes
{
    public int priority;
    public string scheduled_starttime = "";
    public string scheduled_endtime = "";
    public string effective_starttime = "";
    public string effective_endtime = "";
    public string img_name = "";
    public MessageReward rewards = new();
    public MessageInfo info = new();
    public InBoxRewardType rewardTye = InBoxRewardType.NON;
    public string seasonId = "";
    public int rank;
    public MessageAttributesEvent event_details = new();

    public InboxTimerStatus currentTimerStatus =>
        Now < At(scheduled_starttime) ? InboxTimerStatus.eWaitingForScheduleStart
        : Now > At(scheduled_endtime) ? InboxTimerStatus.eScheduleEnd
        : Now < At(effective_starttime) ? InboxTimerStatus.eWaitingForEffectiveStart
        : Now < At(effective_endtime) ? InboxTimerStatus.eEffectiveTimerRunning
        : effective_endtime == "" ? InboxTimerStatus.eNoTimer
        : InboxTimerStatus.eEffectiveEnd;

    public bool shouldDisplay => currentTimerStatus is not (InboxTimerStatus.eWaitingForScheduleStart or InboxTimerStatus.eScheduleEnd);

    /// <summary>Until it opens or closes; nothing when it does neither.</summary>
    public TimeSpan? TimeLeft => currentTimerStatus switch
    {
        InboxTimerStatus.eWaitingForEffectiveStart => At(effective_starttime) - Now,
        InboxTimerStatus.eEffectiveTimerRunning => At(effective_endtime) - Now,
        _ => null,
    };

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    // What is no date lies before all dates.
    private static DateTime? At(string text) => text == "" ? null
        : DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time) ? time
        : DateTime.MinValue;

    public sealed class MessageReward
    {
        public int watch_ad;

        internal List<RewardBlock> reward_BlockList = [];
    }

    public sealed class MessageInfo
    {
        public string redirect = "";
        public string info_type = "";
        public string packid = "";
    }

    public sealed class MessageAttributesEvent
    {
        public string type = "";
        public string tier_name = "";
    }
}
