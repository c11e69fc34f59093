/*
 * Turns what the server sends for a league, or the lesson that comes with the game, into typed
 * settings for one event. The league constructor wraps the league in EventSections and hands its
 * sections to one reader each, which pick or merge rows by their own rules. Tournament data is
 * read last, and only when the category calls for it. The lesson constructor fills just the
 * details and match rewards, and leaves the rest at initial values.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Backend;
using static Game.Data.EligibilityTypeEnum;
using static Game.Data.EventSections;

namespace Game.Events;

/// <summary>Everything that the server says of one event.</summary>
public sealed class EventConfig
{
    /// <summary>
    /// Once three conditions are found the rest are passed over, so the order of the table decides
    /// which count. With level, rp, rare and premium all set, premium is dropped.
    /// </summary>
    private const int MostConditions = 3;

    /// <summary>The conditions of entry, in the order in which they are looked for.</summary>
    private static readonly (EligibilityTypeEnum Type, string? Group, string Name)[] Conditions =
    [
        (eLevel, null, "LEVEL"), (eRP, null, "rp"),
        (eRarrity_Rare, "char_rarrity", "rare"), (eRarrity_Common, "char_rarrity", "common"),
        (eRarrity_Legendary, "char_rarrity", "legendary"), (eRarrity_Uncommon, "char_rarrity", "uncommon"),
        (eEventTickets, null, "event_tickets"), (ePremium, "currency", "premium"), (eGrind, "currency", "grind"),
    ];

    public EventConfig(GWLeague league)
    {
        var sections = new EventSections(league);
        // A missing or unknown name gives the enum's default, and the tournament sections below
        // are read only if the result is TOURNAMENT_EVENT.
        eventCatagory = Enum.TryParse<EventCatagory>(sections.Last("EVENT_FILTER")?["eventType"].Text(), out var kind) ? kind : default;
        mEligibilityDataList = ReadConditions(sections.Last("ELIGIBILITY"));
        mEventRewardList = EventRewardReader.Read(league.event_rewards);
        mMatchRewardData = ReadMatchRewards(sections);
        mEventDetailData = ReadDetails(sections);
        mileStoneRewardsData = ReadMilestones(sections.Last("MILESTONE_REWARDS"));
        // Without a booster section both times are zero. Fractions of a second are cut off by the
        // casts.
        boosterData = sections.Last("BOOSTER_DATA") is { } booster ? new((long)Number(booster, "activatedTime"), (long)Number(booster, "cooldownTime")) : default;
        if (eventCatagory != EventCatagory.TOURNAMENT_EVENT)
            return;
        // An absent or unreadable row becomes an empty record, so the property isn't null.
        liveTournamentEventData = Record<LiveTournamentEventData>(sections.Last("LIVE_TOURNAMENT_DATA")) ?? new();
        // Record gives null for a row that it can't read, and OfType drops those, so one damaged
        // row doesn't cost the others.
        m_LiveTournamantMatchRewards = [.. sections.Rows("MATCH_REWARDS").Select(Record<TournamentEconomyHandler.MatchRewards>).OfType<TournamentEconomyHandler.MatchRewards>()];
    }

    /// <summary>The event that a newcomer learns with. It comes with the game.</summary>
    public EventConfig(EventSpecificFTUE lesson)
    {
        // The lesson has single values where an event has lists, so each is wrapped in a list of
        // one. EventBoard compares the minimum of 1000 with the player's trophies before it posts
        // a score.
        var (detail, reward) = (lesson._FTUE_Event_Detail_Data, lesson._FTUE_Match_Reward_Data);
        mEventDetailData = new()
        {
            _StadiumNames = [detail._StadiumName],
            _TeamIds = [detail._TeamId],
            _OverLimits = [detail._OverLimits],
            _EventDisplayURL = detail._DisplayUrl,
            _EventBadgeURL = detail._BadgeUrl,
            _LbMinTrophyReq = 1000,
        };
        mMatchRewardData = new()
        {
            _BaseTrophy = reward._BaseTrophy,
            _BasePremium = reward._BasePremium,
            _BaseGrind = reward._BaseGrind,
            _BaseXP = reward._BaseXP,
            _TrophyMultiplier = [reward._TrophyMultipler],
            _CurrencyMultiplier = [reward._CurrencyMultipler],
        };
    }

    public EventCatagory eventCatagory { get; }

    /// <summary>What he must have to enter; the fee is among it.</summary>
    public List<EligibilityData> mEligibilityDataList { get; } = [];

    /// <summary>
    /// EventBoard counts the eRank brackets only up to the first of another type, so single ranks
    /// must stand at the front.
    /// </summary>
    public List<EventRewardData> mEventRewardList { get; } = [];

    public MatchRewardData mMatchRewardData { get; }

    public EventDetailData mEventDetailData { get; }

    public MileStoneRewardsData mileStoneRewardsData { get; } = new();

    public BoosterData boosterData { get; }

    public LiveTournamentEventData liveTournamentEventData { get; } = new();

    public List<TournamentEconomyHandler.MatchRewards> m_LiveTournamantMatchRewards { get; } = [];

    private static List<EligibilityData> ReadConditions(JsonObject? row)
    {
        var needed = new List<EligibilityData>();
        // A name without a group is looked up in the row itself, one with a group in the first
        // object of that group. Zero or less counts as no condition and takes up none of the
        // places.
        foreach (var (type, group, name) in Conditions)
            if (needed.Count < MostConditions && Int(group == null ? row : Objects(row, group).FirstOrDefault(), name) is > 0 and var value)
                needed.Add(new EligibilityData { _Type = type, _Value = value });
        return needed;
    }

    private static MatchRewardData ReadMatchRewards(EventSections sections)
    {
        var rewards = sections.Rows("REWARDS_DETAILS").FirstOrDefault(static row => row["reward_type"].Text() == "MATCH_REWARDS");
        // The rewards are nested two deep under the same name. All inner rows are strung together
        // and the last one wins; with none, the match rewards stay at their defaults.
        if (Objects(rewards, "reward_data").SelectMany(static group => Objects(group, "reward_data")).LastOrDefault() is not { } row)
            return new();
        var currency = Objects(row, "currency_data").FirstOrDefault();
        return new()
        {
            _BaseTrophy = Amount(row, "base_trophy"),
            _BaseXP = Amount(row, "base_xp"),
            _BasePremium = Amount(currency, "premium"),
            _BaseGrind = Amount(currency, "grind"),
            _TrophyMultiplier = List(row, "streak_trophy_multiplier", static share => (float)share.Number()),
            _CurrencyMultiplier = List(row, "streak_currency_multiplier", static share => (float)share.Number()),
        };

        // Negative amounts become zero. The streak multipliers don't pass through here and keep
        // their sign.
        static int Amount(JsonNode? row, string name) => Math.Max(0, Int(row, name));
    }

    // Later rows complete the earlier ones.
    private static EventDetailData ReadDetails(EventSections sections)
    {
        var all = new JsonObject();
        // Rows are merged name by name. If one row has over_limit and a later one only
        // event_badge_url, both survive; if both have over_limit, the later wins, even when it is
        // null. The clone is needed because a JsonNode can have only one parent, and adding one
        // that still belongs to its row would throw.
        foreach (var (name, value) in sections.Rows("EVENT_DETAILS").SelectMany(static row => row))
            all[name] = value?.DeepClone();
        return new()
        {
            _StadiumNames = List(all, "stadium_names", static name => name.Text()),
            _TeamIds = List(all, "team_ids", static id => (int)id.Whole()),
            _OverLimits = List(all, "over_limit", static overs => (int)overs.Whole()),
            _EventDisplayURL = all["event_display_url"].Text(),
            _EventBadgeURL = all["event_badge_url"].Text(),
            _LbMinTrophyReq = Int(all, "lb_min_trophy_req"),
            TopBracketUser = Int(all, "lb_top_bracket_user"),
        };
    }

    /// <summary>
    /// Points below zero are raised to zero before the cast, since a negative number has no place
    /// in a ulong.
    /// </summary>
    private static MileStoneRewardsData ReadMilestones(JsonObject? row) => new()
    {
        LeaderboardUnlocksAt = Int(row, "LeaderboarUnlockAt"),
        MileStoneSegmentData =
        [
            .. Objects(row, "MileStoneSegmentData").Select(static segment => new MileStoneSegment(
                (ulong)Math.Max(0, Number(segment, "pointsToBeAchieved")),
                [.. Objects(segment, "milesStoneSegmentRewards").Select(static reward => new MilestoneRewards(Int(reward, "milestoneRewards"), Int(reward, "rewardCounts")))])),
        ],
        MilestoneRewardsCriterias = [.. Objects(row, "MilestoneRewardsCriterias").Select(static row => new MilestoneRewardsCriteria(row["milestoneVariable"].Text(), Int(row, "points")))],
    };

    /// <summary>
    /// Null stands both for no row and for one that doesn't fit T, so callers must replace or
    /// filter it. Only a JsonException is caught and logged; anything else leaves the constructor.
    /// </summary>
    private static T? Record<T>(JsonObject? row)
        where T : class
    {
        try
        {
            return row == null ? null : JsonHelper.RecordFromJson<T>(row.ToJsonString());
        }
        catch (JsonException damage)
        {
            Log.Warning($"A row of an event can't be read: {damage.Message}");
            return null;
        }
    }
}
