using static Game.App.Content.FileDownloadCheckPoint;

namespace Game.App.Content;

/// <summary>Which content files belong to which checkpoint. What no list names always comes from the game itself.</summary>
public static class CheckPointFiles
{
    private const string SeasonMark = "Series_";

    private static readonly Dictionary<FileDownloadCheckPoint, string[]> Names = new()
    {
        [eBeforeLaunchCheckPoint] =
        [
            "Txt_CommonKey.csv", "Txt_EventMode_DataKey.csv", "Txt_LegendaryMode_EventDataKey.csv",
            "Txt_LegendaryMode_MatchDataKey.csv", "Txt_LeagueStadium_DataKey.csv", "Txt_PvPMode_DataKey.csv",
        ],
        [eGameLaunchCheckPoint] =
        [
            "NotificationData.json", "GlobalData.json", "LevelUpData.json", "StoreData.json", "StoreData_CricketerCards.json",
            "StoreData_PvP_Packs.json", "TipData.json", "AdsPriorityFillData.json", "InterstitialRelatedData.json",
            "FirebaseEvents.json", "SubscriptionsRewardsData.json", "EventMode_GlobalData.json", "LiveTournamentGlobalConfig.json",
        ],
        [eEventModeCheckPoint] =
        [
            "AIScoreCalculationData.json", "DynamicMatchSummary.json", "EventMode_OpponentTeamData.json",
            "RunRateMatchSummary.json", "EventModeOverDetail.json",
        ],
        [eLegendaryModeCheckPoint] =
        [
            "Legendary_EventDB.json", "LegendaryLose_Reputation.json", "LegendaryMode_CricketerData.json",
            "LegendaryWin_Reputation.json", "LegendaryMode_MatchData.json", "LegendaryMode_TeamData.json",
        ],
        [eBallPhysicsCheckPoint] =
        [
            "AdvertsData.json", "TimingMeterDataDB.json", "DeliveriesData.json", "BattingAI_Scale_Easy.json",
            "BattingAI_Scale_Medium.json", "BattingAI_Scale_Hard.json", "BowlingAI_GlobalParameters.json", "BowlerScoreForAI.json",
        ],
        [ePvpModeCheckpoint] = ["PvpMode_BotData.json", "PvpMode_TeamData.json", "PvpMode_WinstreakRewards.json"],
        [eLobbyModeCheckpoint] = ["SocialStore.json", "SocialChallanges_Set.json", "SocialChallanges_Set_Info.json"],
        [eBeforeAnyModeClickCheckPoint] =
        [
            "Badwords.txt", "LoadingTips.txt", "SeasonModeOverDetail.json", "Legendary_SetOfMatchesData.json",
            "CommonCricketerData.json", "LobbyMode_GlobalData.json", "LobbyMode_TeamData.json",
        ],
        [eBeforeClickSeasonEventTile] = ["SeasonMode_TeamData.json", "SeasonModeData.json"],
        [eBeforeClickPvpLobbyTile] = ["PvpMode_GlobalData.json"],
        [eBeforeVideoRewardClick] = ["HomeAdWatchRewards.json", "HomeAdWatchSets.json"],
        [ePvpEsportsModeCheckpoint] = ["PvpEsportsMode_BotData.json", "PvpEsports_BotProfile.json"],
    };

    public static IReadOnlyList<string> Of(FileDownloadCheckPoint checkPoint) => Names[checkPoint];

    /// <summary>The first checkpoint that needs a file; none when the file is never downloaded.</summary>
    public static FileDownloadCheckPoint? CheckPointOf(string file)
    {
        foreach (var checkPoint in Enum.GetValues<FileDownloadCheckPoint>())
            if (checkPoint == eSeasonCheckPoint ? file.Contains(SeasonMark, StringComparison.Ordinal) : Names[checkPoint].Contains(file))
                return checkPoint;
        return null;
    }
}
