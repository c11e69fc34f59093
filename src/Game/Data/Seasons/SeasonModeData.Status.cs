using System.Text.Json.Serialization;
using Game.Services;

namespace Game.Data;

/// <summary>Where the player stands in a season by the server's clock, and the countdowns to the next change.</summary>
public sealed partial class SeasonModeData
{
    /// <summary>A countdown has ended, and the status of its kind has been worked out anew.</summary>
    [JsonIgnore]
    public readonly Signal<StatusFor> OnHandleTimerStatusUpdate = new();

    /// <summary>The answers to <see cref="RequestForUserSeasonStatus"/>, whoever asked.</summary>
    [JsonIgnore]
    public readonly Signal<UserSeasonStatus> OnHandleSeasonStatusResponse = new();

    [JsonIgnore]
    public readonly Signal<UserMileStoneRewardStatus> OnHandleRewardStatusResponse = new();

    private readonly PerPlayer<Standing> ofPlayer = new(static () => new());
    private SeasonCalendar? calendar;

    public enum StatusFor
    {
        eSeasonRelated,
        eMileStoneRewardRelated,
    }

    public enum UserSeasonStatus
    {
        eNone,
        eNoSeasonRunning,
        eWaitingForSeasonStart,
        eNotEnterYet,
        ePlayingSeasonMode,
        eEntryTimeFinished,
        eSeasonFinished,
        eAllMatchesWon,
    }

    public enum UserMileStoneRewardStatus
    {
        eNone,
        eNoRewardInProgress,
        eWaitingForReward,
        eRewardIsReady,
    }

    [JsonIgnore]
    public SeasonModeTimer pSeasonTimer => ofPlayer.Value.SeasonTimer;

    [JsonIgnore]
    public SeasonModeTimer pMileStoneRewardTimer => ofPlayer.Value.MileStoneRewardTimer;

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>A match or a milestone of that season has left something that the player hasn't seen yet.</summary>
    public static bool OwesRewards(string seasonId) =>
        OfflineModeProfileData.Instance.GetPendingMatchRewardStatus<PlayoffMatchRewardUIData>(seasonId) != null
        || OfflineModeProfileData.Instance.GetPendingMilestoneRewardStatus<PlayoffMilestoneRewardUIData>(seasonId) != null;

    /// <summary>As it was last worked out.</summary>
    public UserSeasonStatus GetUserCurrentSeasonStatus() => ofPlayer.Value.SeasonStatus;

    public UserMileStoneRewardStatus GetUserCurrentMileStoneStatus() => ofPlayer.Value.MileStoneRewardStatus;

    /// <summary>
    /// Is answered within the call when the status is known; otherwise as soon as the player is signed in. Only here a live
    /// season gives way to the next: a match that is played across that moment has to be booked in its own.
    /// </summary>
    public void RequestForUserSeasonStatus(StatusFor kind) => StaticGameData.Instance.StartTask(Answer(kind));

    public void UpdateUserSeasonStatus()
    {
        (ofPlayer.Value.SeasonStatus, var until) = IsTimeBase ? StatusByClock() : (UserSeasonStatus.ePlayingSeasonMode, null);
        CountDown(pSeasonTimer, StatusFor.eSeasonRelated, until, UpdateUserSeasonStatus);
    }

    public void UpdateUserMileStoneRewardStatus()
    {
        var ready = UtcText.Read(GetSeasonModeGwData()._MilestoneRewardEndDateTime);
        ofPlayer.Value.MileStoneRewardStatus = ready == null ? UserMileStoneRewardStatus.eNoRewardInProgress
            : ready > Now ? UserMileStoneRewardStatus.eWaitingForReward
            : UserMileStoneRewardStatus.eRewardIsReady;
        CountDown(pMileStoneRewardTimer, StatusFor.eMileStoneRewardRelated, ready, UpdateUserMileStoneRewardStatus);
    }

    /// <summary>The time left as the screens write it; empty when nothing counts down.</summary>
    public string GetSeasonDisplayTimer(StatusFor kind) =>
        (kind == StatusFor.eSeasonRelated ? pSeasonTimer : pMileStoneRewardTimer) is { _Timer: not null } timer ? App.Screens.Countdown.Words(timer.Left) : "";

    /// <summary>When a season that is entered now ends for the player.</summary>
    public DateTime GetEndDateTimeToSaveInServer() => Now.AddSeconds(SeasonDurationInSeconds);

    /// <summary>A season that renews itself becomes the one of today, but not before the player has had what he won in the last, its trophy too.</summary>
    internal void Renew()
    {
        if (!RenewsItself || !GlobalTimer.Instance.Ready || (calendar ??= SeasonCalendar.Of(this)) is not { } seasons)
            return;
        var record = GetSeasonModeGwData();
        var entered = record._CurrentSeasonID;
        var wasCurrent = StaticGameData.Instance.OfPlayer.CurrentSeasonId == SeasonId;
        seasons.Stamp(this, (OwesRewards(entered) || OwesTrophy(record) ? seasons.StartOf(entered) : null) ?? Now);
        if (wasCurrent)
            StaticGameData.Instance.OfPlayer.CurrentSeasonId = SeasonId;
    }

    private IEnumerator<Wait> Answer(StatusFor kind)
    {
        var isKnown = ofPlayer.Value.SeasonStatus != UserSeasonStatus.eNone && ofPlayer.Value.MileStoneRewardStatus != UserMileStoneRewardStatus.eNone;
        while (!isKnown && !(GWHelper.Instance._IsLoggedIn && ProfileManager.Instance.IsInitizlized()))
            yield return Wait.NextTick;
        var before = SeasonId;
        Renew();
        if (!isKnown || SeasonId != before)
        {
            UpdateUserSeasonStatus();
            UpdateUserMileStoneRewardStatus();
        }
        if (kind == StatusFor.eSeasonRelated)
            OnHandleSeasonStatusResponse.Raise(ofPlayer.Value.SeasonStatus);
        else
            OnHandleRewardStatusResponse.Raise(ofPlayer.Value.MileStoneRewardStatus);
    }

    private (UserSeasonStatus Status, DateTime? Until) StatusByClock()
    {
        if (UtcText.Read(ParticipationStartDateTime) is not { } start)
            return (UserSeasonStatus.eNoSeasonRunning, null);
        if (Now < start)
            return (UserSeasonStatus.eWaitingForSeasonStart, start);

        var record = GetSeasonModeGwData();
        var (lastEntry, next) = (UtcText.Read(ParticipationEndDateTime), UtcText.Read(ParticipationStartDateTimeForNextSeason));
        if (record._CurrentSeasonID != SeasonId)
            return Now < lastEntry ? (UserSeasonStatus.eNotEnterYet, lastEntry) : (UserSeasonStatus.eEntryTimeFinished, next);
        if (UtcText.Read(record._UserSeasonEndDateTime) is not { } end)
        {
            Log.Warning($"The player has entered the season {SeasonId}, but his record doesn't say when it ends.");
            return (UserSeasonStatus.eNotEnterYet, Now < lastEntry ? lastEntry : next);
        }

        // Who has won the final is congratulated first, however late he comes back.
        return OwesTrophy(record) || (HasWonAll(record) && Now < end) ? (UserSeasonStatus.eAllMatchesWon, next)
            : Now >= end ? (UserSeasonStatus.eSeasonFinished, next)
            : (UserSeasonStatus.ePlayingSeasonMode, end);
    }

    private bool HasWonAll(SeasonModeGWData record) => record._LastUnlockMacthIndex >= FixtureDetails.Count;

    private bool OwesTrophy(SeasonModeGWData record) => HasWonAll(record) && !record._TourComplete;

    private void CountDown(SeasonModeTimer timer, StatusFor kind, DateTime? until, Action update)
    {
        timer.DestroyTimer();
        if (until > Now)
            timer.StartTimer(SeasonId + kind, Now, until.Value, () =>
            {
                update();
                OnHandleTimerStatusUpdate.Raise(kind);
            });
    }

    private sealed class Standing
    {
        public readonly SeasonModeTimer SeasonTimer = new();
        public readonly SeasonModeTimer MileStoneRewardTimer = new();
        public UserSeasonStatus SeasonStatus;
        public UserMileStoneRewardStatus MileStoneRewardStatus;
        public SeasonModeGWData? Record;
    }
}
