using Framework;
using Framework.Stores;
using Game.Data.Stores;

namespace Game.Data;

/// <summary>The offline league: the player's team, its fixtures, how far it has come.</summary>
public sealed partial class OfflineModeProfileData
{
    private const string FixtureFile = "FIXTURE_TEAM_ID_FILE";
    private const string TeamKey = "KEY_LEAGUE_CURRENT_TEAM_ID";
    private const string TrophyKey = "KEY_LEAGUE_TROPHY_STATUS";

    private OfflineModeFileData? mFixtureTeamId;

    public int GetLeagueTeamId() => PlayerPrefsPlus.GetInt(TeamKey);

    /// <summary>Chooses the team and draws its fixtures: every other team twice, once at home.</summary>
    public void SetLeagueTeamId_Fixtures(int aLeagueTeamId, int aTotalTeamCount)
    {
        PlayerPrefsPlus.SetInt(TeamKey, aLeagueTeamId);
        mFixtureTeamId = null;
        if (aTotalTeamCount < 1)
            return;
        int[] opponents = [.. RandomOrder(aTotalTeamCount, aLeagueTeamId), .. RandomOrder(aTotalTeamCount, aLeagueTeamId)];
        var firstMeetings = new Dictionary<int, int>();
        int[] places = [.. opponents.Select(team => firstMeetings.TryGetValue(team, out var place) ? 1 - place : firstMeetings[team] = RandomSource.Play.Range(0, 2))];
        mFixtureTeamId = new OfflineModeFileData { _FixtureTeamId = opponents, _HomeAwayHolder = places };
        FileManager.Instance.SaveData(FixtureFile, mFixtureTeamId);
    }

    public OfflineModeFileData GetFixtureTeamIds() =>
        mFixtureTeamId ??= FileManager.Instance.LoadData<OfflineModeFileData>(FixtureFile) ?? new();

    public int GetLastWinLeagueIndex() => PlayerPrefsPlus.GetInt("KEY_LEAGUE_LAST_WIN_INDEX", None);

    public void SetLastWinLeagueIndex(int index) => PlayerPrefsPlus.SetInt("KEY_LEAGUE_LAST_WIN_INDEX", index);

    public int GetLastUnlockLeagueIndex() => PlayerPrefsPlus.GetInt("KEY_LEAGUE_LAST_UNLOCK_INDEX");

    public void SetLastUnlockLeagueIndex(int index) => PlayerPrefsPlus.SetInt("KEY_LEAGUE_LAST_UNLOCK_INDEX", index);

    /// <summary>The trophy was won, here or on another machine.</summary>
    public bool GetOfflineTrophyStatus()
    {
        if (!PlayerPrefsPlus.GetBool(TrophyKey) && ProfileManager.Instance.GetOfflineLeagueTrophyStatusFrmServer())
            PlayerPrefsPlus.SetBool(TrophyKey, true);
        return PlayerPrefsPlus.GetBool(TrophyKey);
    }

    /// <summary>Once won, it stays won.</summary>
    public void SetOfflineTrophyStatus(bool aIsTrophyEarned)
    {
        if (aIsTrophyEarned)
            PlayerPrefsPlus.SetBool(TrophyKey, true);
    }

    private static IEnumerable<int> RandomOrder(int teams, int without)
    {
        int[] order = [.. Enumerable.Range(1, teams)];
        RandomSource.Play.Shuffle(order);
        return order.Where(team => team != without);
    }

    /// <summary>The opponents in their order, and whether each match is at home (0) or away (1).</summary>
    [StoredRecord]
    public sealed class OfflineModeFileData
    {
        public int[] _FixtureTeamId = [];
        public int[] _HomeAwayHolder = [];
    }
}
