using Game.App.Screens;
using Game.Backend;
using Game.Match;
using static Game.Data.UserProfileDataContainer;

namespace Game.Events;

/// <summary>A timed event as the game sees it: what the server says of it, and how far the player is in it.</summary>
public sealed class EventData
{
    // The server has closed its board by then.
    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(10);

    private readonly DateTime next;

    public EventData(GWLeague league, EventTypeEnum type)
    {
        (mGWLeague, mEventType) = (league, type);
        (mEventId, mEventName) = (league.league_id, league.name);
        next = (type == EventTypeEnum.eFuture ? league.start_time : league.end_time) + Grace;
        Config = new(league);
        Booster = new(mEventId, Config.boosterData);
        Board = new(this);
    }

    /// <summary>The event that teaches a newcomer; it has no board and no end.</summary>
    public EventData(EventSpecificFTUE lesson)
    {
        (mEventId, mEventName, mIsFTUEEvent) = (lesson._FTUE_EventId, lesson._FTUE_EventName, true);
        next = DateTime.MaxValue;
        Config = new(lesson);
        Booster = new(mEventId, default);
        Board = new(this);
    }

    public string mEventId { get; }

    public string mEventName { get; }

    public EventTypeEnum mEventType { get; }

    public bool mIsFTUEEvent { get; }

    /// <summary>None for the event that teaches.</summary>
    public GWLeague? mGWLeague { get; }

    public EventConfig Config { get; }

    public string Picture => Config.mEventDetailData._EventDisplayURL is { Length: > 0 } picture ? "pictures/" + Path.ChangeExtension(picture, null) : "pictures/match";

    public EventBooster Booster { get; }

    public EventBoard Board { get; }

    /// <summary>Until it ends, or if it is still to come, until it begins.</summary>
    public TimeSpan TimeLeft => next == DateTime.MaxValue ? TimeSpan.MaxValue : next - GlobalTimer.Instance.GetCurrentDateTime();

    /// <summary>It has begun or ended since the list was fetched.</summary>
    public bool IsOutdated => mEventType != EventTypeEnum.ePast && TimeLeft <= TimeSpan.Zero;

    public bool HasEnded => mEventType == EventTypeEnum.ePast || (mEventType == EventTypeEnum.eCurrent && IsOutdated);

    /// <summary>Zeros for somebody who isn't in it.</summary>
    public EventProgressionData Progress => ProfileManager.Instance.GetParticipatedEventInfo(mEventId) ?? new() { _Id = mEventId };

    public bool mIsParticipated => ProfileManager.Instance.GetParticipatedEventInfo(mEventId) != null;

    public MileStoneRewardsData Milestones => Config.mileStoneRewardsData;

    public MilestoneLadder Ladder => new(mEventId, next, Milestones);

    public int MilestoneAchieved => Ladder.Reached;

    /// <summary>Enough milestones are reached to show him on the board.</summary>
    public bool EligibleForLB => Milestones.IsEmpty || MilestoneAchieved >= Milestones.LeaderboardUnlocksAt;

    /// <summary>The conditions of entry that he doesn't meet. Whoever is in it has met them.</summary>
    public List<EligibilityData> UnmetConditions() => mIsParticipated ? [] : Config.mEligibilityDataList.FindAll(static condition => !CheckForEligibility(condition));

    public static bool CheckForEligibility(EligibilityData condition) => UnmetCondition.Of(condition) is not { } lack || lack.Held >= condition._Value;

    /// <summary>What a streak of wins adds to trophies and to coins.</summary>
    public (float Trophies, float Coins) Multipliers(int streak)
    {
        var rewards = Config.mMatchRewardData;
        return mEventType == EventTypeEnum.eCurrent
            ? (MatchRewardData.After(streak, rewards._TrophyMultiplier), MatchRewardData.After(streak, rewards._CurrencyMultiplier))
            : default;
    }

    /// <summary>A match of this event, drawn from its sides, lengths and grounds. The computer has batted already.</summary>
    public EventModeMatchData DrawMatch(RandomSource chance)
    {
        var detail = Config.mEventDetailData;
        var match = new EventModeMatchData
        {
            Chance = chance,
            _OpponentTeamId = chance.Pick(EventTeam.OpponentsAmong(detail._TeamIds)),
            _BallsToPlay = chance.Pick(detail._OverLimits) * CurrentOver.BallsInOver,
            _StadiumSceneName = chance.Pick(detail._StadiumNames),
            _WinStreak = Progress._WinStreakCnt,
        };
        match.CalculateAIScore();
        return match;
    }
}
