namespace Game.Data;

/// <summary>What the player keeps of a season: with his account, and on this machine.</summary>
public sealed partial class SeasonModeData
{
    private const string RecordKey = "KEY_SEASON_MODE_GW_DATA";
    private const string ChallengesKey = "KEY_SEASON_MODE_GW_CHALLENGES_DATA";
    private const string CompletedBeforeKey = "KEY_SEASON_CHALLENGES_COMPLETED_LIST";
    private const string WinCountKey = "KEY_SEASON_PROGRESSION_DATA";
    private const string RunKey = "KEY_SEASON_RUN_";
    private const string AutoPlayedKey = "KEY_IS_SEASON_MODE_MATCH_AUTOPLAYED";

    private int RunsBegun => GetSeasonModeGwData().RunsBegun;

    /// <summary>Where the figures of a first innings wait for the end of the match.</summary>
    public static string GetPrefIdForWickets() => GetSeasonId() + "KEY_SEASON_TOTAL_WICKETS";

    public static string GetPrefIdFor4s() => GetSeasonId() + "KEY_SEASON_TOTAL_4S";

    public static string GetPrefIdFor6s() => GetSeasonId() + "KEY_SEASON_TOTAL_6S";

    public static string GetPrefIdForRuns() => GetSeasonId() + "KEY_SEASON_TOTAL_SCORE";

    /// <summary>The challenges of a fixture, by its <see cref="ChallengeRecordId"/>; none before they are first stored.</summary>
    public static SeasonModeChallengesGWData? GetSeasonModeChallengeGwData(string recordId) =>
        AccountRecords.Read<SeasonModeChallengesGWData>(ChallengesKey + recordId);

    public static void SaveSeasonModeChallengeGwData(SeasonModeChallengesGWData? record, string recordId, bool updateOnServer) =>
        AccountRecords.Write(ChallengesKey + recordId, record, updateOnServer);

    /// <summary>Ends the keys of what each series keeps for itself, and the live seasons together.</summary>
    public string KeySuffix => IsTimeBase ? "" : SeasonId;

    public SeasonModeReviveData GetSeasonModeReviveData() => PlayerPrefsPlus.GetJson<SeasonModeReviveData>(OfflineModeProfileData.SeasonRevivesKey + KeySuffix) ?? new();

    public void SaveSeasonModeReviveData(SeasonModeReviveData record) => OfflineModeProfileData.Instance.SetSeasonModeReviveData(JsonHelper.RecordToJson(record), KeySuffix);

    /// <summary>
    /// Every series has a record of its own. All live seasons share one, which names the season that was entered last.
    /// What is changed in it holds until it is saved, or the game ends.
    /// </summary>
    public SeasonModeGWData GetSeasonModeGwData()
    {
        ref var held = ref ofPlayer.Value.Record;
        if (held?._CurrentSeasonID != SeasonId)
            held = AccountRecords.Read<SeasonModeGWData>(GetKeySeasonGwData()) ?? new();
        return held;
    }

    public void SaveSeasonModeGwData(SeasonModeGWData record, bool updateOnServer)
    {
        AccountRecords.Write(GetKeySeasonGwData(), record, updateOnServer);
        ofPlayer.Value.Record = record;
    }

    /// <summary>The challenges that were complete when the running match began, and so bring no points again.</summary>
    public void SavePreviousChallengesCompletedList(IEnumerable<int> ids) => PlayerPrefsPlus.SetString(CompletedBeforeKey + SeasonId, JsonHelper.ToJson([.. ids]));

    public int[] GetPreviousChallengesCompletedList() => PlayerPrefsPlus.GetJson<JsonHelper.Wrapper<int>>(CompletedBeforeKey + SeasonId)?.Items ?? [];

    /// <summary>This machine's copy of the fixture to play next. It is worth nothing once the fixtures have begun anew on another.</summary>
    public int GetLocalMatchWinCount() => PlayerPrefsPlus.GetInt(RunKey + SeasonId, RunsBegun) == RunsBegun ? PlayerPrefsPlus.GetInt(WinCountKey + SeasonId) : 0;

    public void SaveLocalMatchWinCount(int count)
    {
        PlayerPrefsPlus.SetInt(WinCountKey + SeasonId, count);
        PlayerPrefsPlus.SetInt(RunKey + SeasonId, RunsBegun);
    }

    /// <summary>The computer has played a part of the running match for the player.</summary>
    public bool GetMatchAutoPlayedStatus() => PlayerPrefsPlus.GetBool(AutoPlayedKey + SeasonId);

    public void SaveMatchAutoPlayStatus(bool wasAutoPlayed) => PlayerPrefsPlus.SetBool(AutoPlayedKey + SeasonId, wasAutoPlayed);

    /// <summary>Drops the challenges and points of a live season: of one that begins anew, or of one that is over, or the account would grow with every fortnight.</summary>
    public void ForgetChallenges(string seasonId)
    {
        for (var fixture = 0; fixture < FixtureDetails.Count; fixture++)
            SaveSeasonModeChallengeGwData(null, $"{seasonId}_{fixture}", updateOnServer: false);
        AccountRecords.Write<SeasonMilestoneChallengePoints>(BankedKey + seasonId, null, send: false);
        for (var milestone = 0; milestone < MilestoneDetails.Count; milestone++)
        {
            PlayerPrefsPlus.DeleteKey(BankedKey + seasonId + milestone);
            PlayerPrefsPlus.DeleteKey(EarnedKey + seasonId + milestone);
        }
    }

    private static string GetSeasonId() => StaticGameData.Instance.GetSeasonIdBasedOnType();

    private string GetKeySeasonGwData() => RecordKey + KeySuffix;
}
