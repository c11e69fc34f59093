namespace Game.Data;

/// <summary>The offline league: the player's team, its fixtures, how far it has come.</summary>
public sealed partial class OfflineModeProfileData
{
    private const string FixtureFile = "FIXTURE_TEAM_ID_FILE";
    private const string TargetKey = "KEY_LEAGUE_DRAWN_TARGET";
    private const string TeamKey = "KEY_LEAGUE_CURRENT_TEAM_ID";
    private const string TrophyKey = "KEY_LEAGUE_TROPHY_STATUS";

    /// <summary>The place among the fixtures of the match that waits to be resumed.</summary>
    public int? InterruptedLeagueMatch
    {
        get => GetCurrentPlayingMatchIndex(ProfileDataFor.eForOfflineMode, AnySeason) is >= 0 and var index ? index : null;
        set
        {
            if (value is { } index)
                SetCurrentPlayingMatchIndex(index, ProfileDataFor.eForOfflineMode, AnySeason);
            else
                ClearCurrentPlayingMatchIndex(ProfileDataFor.eForOfflineMode, AnySeason);
        }
    }

    public int GetLeagueTeamId() => PlayerPrefsPlus.GetInt(TeamKey);

    /// <summary>Chooses the team and draws its fixtures: every other team twice, once at home.</summary>
    public void SetLeagueTeamId_Fixtures(int aLeagueTeamId, int aTotalTeamCount)
    {
        PlayerPrefsPlus.SetInt(TeamKey, aLeagueTeamId);
        if (aTotalTeamCount < 1)
            return;
        int[] opponents = [.. RandomOrder(aTotalTeamCount, aLeagueTeamId), .. RandomOrder(aTotalTeamCount, aLeagueTeamId)];
        var firstMeetings = new Dictionary<int, int>();
        int[] places = [.. opponents.Select(team => firstMeetings.TryGetValue(team, out var place) ? 1 - place : firstMeetings[team] = RandomSource.Play.Range(0, 2))];
        ObjectPrefsManager.Instance.Save(new OfflineModeFileData { _FixtureTeamId = opponents, _HomeAwayHolder = places }, FixtureFile);
    }

    public OfflineModeFileData GetFixtureTeamIds() => ObjectPrefsManager.Instance.Load<OfflineModeFileData>(FixtureFile) ?? new();

    /// <summary>What has to be chased. It is drawn once for each try, however often the player looks at it.</summary>
    public int TargetOf(int fixture, int least, int most)
    {
        if (!PlayerPrefsPlus.HasKey(TargetKey + fixture))
            PlayerPrefsPlus.SetInt(TargetKey + fixture, RandomSource.Play.Range(least, most + 1));
        return PlayerPrefsPlus.GetInt(TargetKey + fixture);
    }

    public void ForgetTargetOf(int fixture) => PlayerPrefsPlus.DeleteKey(TargetKey + fixture);

    /// <summary>Only a win of the newest fixture counts. The next one is opened by the fixture screen, which knows its level.</summary>
    public void BookLeagueWin(int fixture)
    {
        if (fixture != GetLastUnlockLeagueIndex())
            return;
        SetLastWinLeagueIndex(fixture + 1);
        if (fixture + 1 >= GetFixtureTeamIds()._FixtureTeamId.Length)
            SetLastUnlockLeagueIndex(fixture + 1);
    }

    /// <summary>After the last fixture the trophy is the player's, and the league begins anew.</summary>
    public bool CloseLeagueIfWon()
    {
        if (GetFixtureTeamIds()._FixtureTeamId.Length is var count && (count == 0 || GetLastUnlockLeagueIndex() < count))
            return false;
        SetOfflineTrophyStatus(true);
        ResetLeague();
        return true;
    }

    public void ResetLeague()
    {
        InterruptedLeagueMatch = null;
        SetLastUnlockLeagueIndex(0);
        SetLastWinLeagueIndex(0);
        SetLeagueTeamId_Fixtures(0, 0);
    }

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
