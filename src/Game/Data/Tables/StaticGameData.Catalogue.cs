/*
 * Declares what each content table is called, which checkpoint it belongs to and how its rows are
 * stored. The methods that fetch a group hand a checkpoint to Reader, and the lambda of a table
 * then puts the parsed rows into the StaticGameData instance it is given, which is why the
 * catalogue itself can be static. Most lambdas replace a whole list or holder, so a reference
 * taken earlier keeps the old rows. Tables of one record go through FirstOf, and two of them are
 * parsed by BareRecord because their text is a single record and not a list.
 */
using Game.Engine;
using Game.Match;
using Game.Services;
using static Game.App.Content.FileDownloadCheckPoint;

namespace Game.Data;

/// <summary>Every content table: its file, its group and the holder that its rows go to.</summary>
public sealed partial class StaticGameData
{
    /// <summary>
    /// This field and the two after it must stay above Tables and in the same source file. Static
    /// initialisers run from top to bottom within a file, so if Tables came first it would copy
    /// null for these three entries, and across the files of a partial class the order is not
    /// defined at all. The entry in Tables is this same object, so both names reach one table and
    /// not two copies of it.
    /// </summary>
    private static readonly ContentTable GeneralStoreTable =
        new ContentTable<StoreProductData>("StoreData", eGameLaunchCheckPoint, (data, rows) => data.GeneralStore = new(rows));

    /// <summary>
    /// Uses the same row type as the general store but fills a holder of its own,
    /// CricketerCardStore. The three stores of the launch group are thus replaced independently:
    /// new rows here leave GeneralStore and PvpPacksStore as they were.
    /// </summary>
    private static readonly ContentTable CricketerCardStoreTable =
        new ContentTable<StoreProductData>("StoreData_CricketerCards", eGameLaunchCheckPoint, (data, rows) => data.CricketerCardStore = new(rows));

    /// <summary>
    /// Belongs to the launch group like the other two stores, although its rows concern PvP packs,
    /// so it does not depend on FetchPvPRelatedData. The social store is the exception: it is
    /// declared directly in Tables, under eLobbyModeCheckpoint.
    /// </summary>
    private static readonly ContentTable PvpPacksStoreTable =
        new ContentTable<StoreProductData>("StoreData_PvP_Packs", eGameLaunchCheckPoint, (data, rows) => data.PvpPacksStore = new(rows));

    /// <summary>
    /// A name does not identify an entry: TimingMeterDataDB stands here twice, once for
    /// mTimingDataHolder and once, with a RemoteKey, for mTimingDataHolderQMT. Some lambdas also
    /// shape the rows, and readers rely on it. Reputation rows are sorted downwards, so 10, 30 and
    /// 20 balls remaining are kept as 30, 20, 10, and sets of social challenges whose Status is not
    /// "A" are dropped. LeastRows = 1 marks tables whose readers need a row: with an empty
    /// AIScoreCalculationData, GetAIScoreCalData would call Math.Clamp with a maximum of -1, which
    /// throws.
    /// </summary>
    internal static readonly ContentTable[] Tables =
    [
        new ContentTable<NotificationsInfo>("NotificationData", eGameLaunchCheckPoint, (data, rows) => data.mList_NotificationData = rows),
        new ContentTable<GlobalData>("GlobalData", eGameLaunchCheckPoint, (data, rows) => data.KeepGlobalData(FirstOf(rows))) { LeastRows = 1 },
        new ContentTable<LevelUpData>("LevelUpData", eGameLaunchCheckPoint, (data, rows) => data.mList_LevelUpData = rows) { LeastRows = 1 },
        GeneralStoreTable,
        CricketerCardStoreTable,
        new ContentTable<Cricketer>("CommonCricketerData", eGameLaunchCheckPoint, (data, rows) => data.mList_CommonCricketerData = rows),
        PvpPacksStoreTable,
        new ContentTable<TipData>("TipData", eGameLaunchCheckPoint, (data, rows) => data.mList_TipData = rows),
        new ContentTable<AdsPriorityFillData>("AdsPriorityFillData", eGameLaunchCheckPoint, (data, rows) => data.mList_AdsPriority = AdsPriority.From(FirstOf(rows))),
        new ContentTable<InterstitialRelatedData>("InterstitialRelatedData", eGameLaunchCheckPoint, (data, rows) => data.mList_InterstitialRelatedData = rows),
        new ContentTable<AppServicesEvents>("AppServicesEvents", eGameLaunchCheckPoint, (data, rows) => data.pAppServicesEventsData = rows),
        new ContentTable<SubscripionRewardsData>("SubscriptionsRewardsData", eGameLaunchCheckPoint, (data, rows) => data.mList_SubscriptionsRewardData = rows),
        new ContentTable<EventModeGlobalData>("EventMode_GlobalData", eGameLaunchCheckPoint, (data, rows) => data.pEventModeGlobalData = FirstOf(rows)) { LeastRows = 1 },
        new ContentTable<BattingShotMeta>("ShotMetaData", eGameLaunchCheckPoint, (data, rows) => data.mBattingShotMeta = FirstOf(rows)) { Parse = BareRecord<BattingShotMeta>, RemoteKey = "KEY_SHOT_MAPPING_DATA" },

        new ContentTable<AIScoreCalculationData>("AIScoreCalculationData", eEventModeCheckPoint, (data, rows) => data.mList_AIScoreCalculationData = rows) { LeastRows = 1 },
        new ContentTable<DynamicMatchSummary>("DynamicMatchSummary", eEventModeCheckPoint, (data, rows) => data.mDict_DynamicmatchSummeryData = rows.ToLookup(row => row._Stadium)),
        new ContentTable<TeamDataContainer>("EventMode_OpponentTeamData", eEventModeCheckPoint, (data, rows) => data.mDist_EventModeOppoTeamData = ById(rows, GameMode.EVENT)),
        new ContentTable<RunRateMatchSummary>("RunRateMatchSummary", eEventModeCheckPoint, (data, rows) => data.mList_RunRateMatchSummary = rows) { LeastRows = 1 },
        new ContentTable<EventModeOverDetails>("EventModeOverDetail", eEventModeCheckPoint, (data, rows) => data.mList_EventModeOverDetails = rows) { LeastRows = 1 },

        new ContentTable<LegendaryModeEventData>("Legendary_EventDB", eLegendaryModeCheckPoint, (data, rows) => data.mList_LegendaryEventData = rows),
        new ContentTable<LegendaryModeWinReputationData>("LegendaryWin_Reputation", eLegendaryModeCheckPoint, (data, rows) => data.mList_LegendaryModeWinReputationData = [.. rows.OrderByDescending(row => row.mBallsRemaining)]),
        new ContentTable<LegendaryModeLoseReputationData>("LegendaryLose_Reputation", eLegendaryModeCheckPoint, (data, rows) => data.mList_LegendaryModeLoseReputationData = [.. rows.OrderByDescending(row => row.mRunsRemaining)]),
        new ContentTable<Cricketer>("LegendaryMode_CricketerData", eLegendaryModeCheckPoint, (data, rows) => data.mList_LegendaryCricketerData = rows),
        new ContentTable<LegendaryModeMatchData>("LegendaryMode_MatchData", eLegendaryModeCheckPoint, (data, rows) => data.mList_LegendaryMatchData = rows),
        new ContentTable<TeamDataContainer>("LegendaryMode_TeamData", eLegendaryModeCheckPoint, (data, rows) => data.mDict_LegendaryTeamData = ById(rows, GameMode.LEGEND)),

        new ContentTable<AdvertsData>("AdvertsData", eBallPhysicsCheckPoint, (data, rows) => data.mList_AdvertsData = rows),
        new ContentTable<TimingDataHolder.BattingTimingData>("TimingMeterDataDB", eBallPhysicsCheckPoint, (data, rows) => data.mTimingDataHolder = new() { _ListBattingTimingData = rows }) { LeastRows = 1 },
        new ContentTable<TimingDataHolder.BattingTimingData>("TimingMeterDataDB", eBallPhysicsCheckPoint, (data, rows) => data.mTimingDataHolderQMT = new() { _ListBattingTimingData = rows }) { LeastRows = 1, RemoteKey = "KEY_QMT_TIMING_METER" },
        new ContentTable<BowlerDeliveryData>("DeliveriesData", eBallPhysicsCheckPoint, (data, rows) => data.mList_BowlerDeliveriesData = rows) { LeastRows = 1 },
        new ContentTable<BattingAIScaleData>("BattingAI_Scale_Easy", eBallPhysicsCheckPoint, (data, rows) => data.mList_BattingAIScaleData_Easy = rows),
        new ContentTable<BattingAIScaleData>("BattingAI_Scale_Medium", eBallPhysicsCheckPoint, (data, rows) => data.mList_BattingAIScaleData_Medium = rows),
        new ContentTable<BattingAIScaleData>("BattingAI_Scale_Hard", eBallPhysicsCheckPoint, (data, rows) => data.mList_BattingAIScaleData_Hard = rows),
        new ContentTable<BowlingAIGlobleData>("BowlingAI_GlobalParameters", eBallPhysicsCheckPoint, (data, rows) => data.mBowlingAIGlobleData = FirstOf(rows)) { LeastRows = 1 },
        new ContentTable<BowlerScoreForAIData>("BowlerScoreForAI", eBallPhysicsCheckPoint, (data, rows) => data.mList_BowlerScoreForAIData = rows),

        new ContentTable<PvpModeBotData>("PvpMode_BotData", ePvpModeCheckpoint, (data, rows) => data.mPvpModeBotDataList = rows) { LeastRows = 1 },
        new ContentTable<TeamDataContainer>("PvpMode_TeamData", ePvpModeCheckpoint, (data, rows) => data.mDist_PvpModeTeamData = ById(rows, GameMode.PVP)),
        new ContentTable<PvPModeWinStreakData>("PvpMode_WinstreakRewards", ePvpModeCheckpoint, (data, rows) => data.pCurrPVPWinstreakData = PvpTierWinstreakData.From(rows)),

        new ContentTable<StoreProductData>("SocialStore", eLobbyModeCheckpoint, (data, rows) => data.SocialStore = new(rows)),
        new ContentTable<SocialChallange_Sets>("SocialChallanges_Set", eLobbyModeCheckpoint, (data, rows) => data.mSocialChallengesSetsData = rows.ConvertAll(set => set.Open())),
        new ContentTable<SocialChallange_Set_Info>("SocialChallanges_Set_Info", eLobbyModeCheckpoint, (data, rows) => data.mSocialChallange_Set_Info = rows.FindAll(set => set.Status == "A")),

        new ContentTable<SeasonModeOverDetails>("SeasonModeOverDetail", eBeforeAnyModeClickCheckPoint, (data, rows) => data.mList_SeasonModeOverDetails = rows) { LeastRows = 1 },
        new ContentTable<LegendaryModeSetOfMatchData>("Legendary_SetOfMatchesData", eBeforeAnyModeClickCheckPoint, (data, rows) => data.mList_LegendarySetOfMatchesData = rows),
        new ContentTable<LobbyModeGlobalData>("LobbyMode_GlobalData", eBeforeAnyModeClickCheckPoint, (data, rows) => data.mLobbyModeGlobalData = FirstOf(rows)) { LeastRows = 1 },
        new ContentTable<TeamDataContainer>("LobbyMode_TeamData", eBeforeAnyModeClickCheckPoint, (data, rows) => data.KeepLobbyTeams(rows)),
        new ContentTable<LiveTournamentGlobalConfig>("LiveTournamentGlobalConfig", eBeforeAnyModeClickCheckPoint, (data, rows) => data.liveTournamentGlobalData = FirstOf(rows)) { Parse = BareRecord<LiveTournamentGlobalConfig> },

        new ContentTable<TeamDataContainer>("SeasonMode_TeamData", eBeforeClickSeasonEventTile, (data, rows) => data.mDist_SeasonModeTeamData = ById(rows, GameMode.SEASON)),
        new ContentTable<SeasonModeData>("SeasonModeData", eBeforeClickSeasonEventTile, KeepSeason),

        new ContentTable<PvpModeGlobalData>("PvpMode_GlobalData", eBeforeClickPvpLobbyTile, (data, rows) => data.mPvpModeGlobalData = FirstOf(rows)) { LeastRows = 1 },

        new ContentTable<HomeAdWatchReward>("HomeAdWatchRewards", eBeforeVideoRewardClick, (data, rows) => data.mList_HomeAdsRewardJsonData = rows),
        new ContentTable<HomeAdWatchSets>("HomeAdWatchSets", eBeforeVideoRewardClick, (data, rows) => data.mList_HomeAdsSetsJsonData = rows),

        new ContentTable<PvpEsportsBotData>("PvpEsportsMode_BotData", ePvpEsportsModeCheckpoint, (data, rows) => data.mPvpEsportsModeBotDataList = rows),
        new ContentTable<PvpEsportsBotProfile>("PvpEsports_BotProfile", ePvpEsportsModeCheckpoint, (data, rows) => data.mPvpEsportsModeBotProfileList = rows),
    ];

    /// <summary>For tables that hold one record: its first row, or the defaults.</summary>
    private static T FirstOf<T>(List<T> rows)
        where T : new() => rows.Count > 0 ? rows[0] : new T();

    /// <summary>
    /// Wraps a text that holds one bare record in a list of one row, so that such a table can be
    /// stored by the same kind of lambda as those that hold many. Null is refused with a
    /// FormatException because FirstOf looks only at the count: a list holding one null would pass
    /// as filled, and the null would replace the defaults in mBattingShotMeta or
    /// liveTournamentGlobalData. A table that uses this needs no LeastRows, since a result has
    /// exactly one row.
    /// </summary>
    private static List<T> BareRecord<T>(string text) =>
        [JsonHelper.RecordFromJson<T>(text) ?? throw new FormatException("it holds nothing")];
}
