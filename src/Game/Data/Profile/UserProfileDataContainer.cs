namespace Game.Data;

/// <summary>
/// The player's own small record. The amounts of the last result live here; all else is read from the preferences
/// and written there at once.
/// </summary>
public partial struct UserProfileDataContainer
{
    public int mCurrentReultRP;
    public int mCurrentReultXP;
    public int mCurrentReultGrindCurrency;
    public int mCurrentReultPremiumCurrency;

    /// <summary>Furthest unlocked set of historical matches, and the furthest match in it.</summary>
    public readonly int pIndexOf_LastUnlockedLegendaryModeSet
    {
        get => PlayerPrefsPlus.GetInt("KEY_LEGENDARY_LAST_UNLOCK_SET_INDEX");
        set => PlayerPrefsPlus.SetInt("KEY_LEGENDARY_LAST_UNLOCK_SET_INDEX", value);
    }

    public readonly int pIndexOf_LastUnlockedLegendaryModeSetItem
    {
        get => PlayerPrefsPlus.GetInt("KEY_LEGENDARY_LAST_UNLOCK_MATCH_INDEX");
        set => PlayerPrefsPlus.SetInt("KEY_LEGENDARY_LAST_UNLOCK_MATCH_INDEX", value);
    }

    /// <summary>The set and match being played.</summary>
    public readonly int pIndexOf_CurrentLegendaryModeSet
    {
        get => PlayerPrefsPlus.GetInt("KEY_CURRENT_PLAYING_SET");
        set => PlayerPrefsPlus.SetInt("KEY_CURRENT_PLAYING_SET", value);
    }

    public readonly int pIndexOf_CurrentLegendaryModeSetItem
    {
        get => PlayerPrefsPlus.GetInt("KEY_CURRENT_PLAYING_SETITEM");
        set => PlayerPrefsPlus.SetInt("KEY_CURRENT_PLAYING_SETITEM", value);
    }

    /// <summary>One byte a historical match: it was won, it was played.</summary>
    public readonly byte[] pLegendaryModeProgressionDataWin
    {
        get => Bytes("KEY_LEGENDARY_DATA_WIN");
        set => PlayerPrefsPlus.SetObject("KEY_LEGENDARY_DATA_WIN", value);
    }

    public readonly byte[] pLegendaryModeProgressionData
    {
        get => Bytes("KEY_LEGENDARY_DATA");
        set => PlayerPrefsPlus.SetObject("KEY_LEGENDARY_DATA", value);
    }

    /// <summary>One byte a set: 0 not started, 1 its timer runs, 2 ready, 3 claimed.</summary>
    public readonly byte[] pLegendaryModeSetReward
    {
        get => Bytes("KEY_SET_REWARD");
        set => PlayerPrefsPlus.SetObject("KEY_SET_REWARD", value);
    }

    public readonly int pSet
    {
        get => Number("KEY_SET_NUM", 1);
        set => PlayerPrefsPlus.SetInt("KEY_SET_NUM", value);
    }

    public readonly int pTotalLoseCount
    {
        get => PlayerPrefsPlus.GetInt("KEY_TOTAL_LOSE");
        set => PlayerPrefsPlus.SetInt("KEY_TOTAL_LOSE", value);
    }

    /// <summary>Revives used in the running historical match.</summary>
    public readonly int pReviveCount
    {
        get => PlayerPrefsPlus.GetInt("KEY_REVIVE_COUNT");
        set => PlayerPrefsPlus.SetInt("KEY_REVIVE_COUNT", value);
    }

    /// <summary>How often the player has been asked to rate the game.</summary>
    public readonly int pRateUS
    {
        get => Number("KEY_RATE_US", 0);
        set => PlayerPrefsPlus.SetInt("KEY_RATE_US", value);
    }

    public readonly int pAchievementLegendaryCardCount
    {
        get => PlayerPrefsPlus.GetInt("KEY_ACHIEVEMENT_LEGENDARY_CARD_COUNT");
        set => PlayerPrefsPlus.SetInt("KEY_ACHIEVEMENT_LEGENDARY_CARD_COUNT", value);
    }

    /// <summary>The player's saved teams, by card; -1 is an empty place. They are kept with the account, and on this machine for who has none.</summary>
    public readonly int[] pEventModeUserTeam
    {
        get => ProfileManager.Instance.EventEleven.Get().Cricketers ?? Team("KEY_EVENT_MODE_USER_TEAM");
        set
        {
            PlayerPrefsPlus.SetObject("KEY_EVENT_MODE_USER_TEAM", value);
            ProfileManager.Instance.EventEleven.Save(new() { Cricketers = value }, send: true);
        }
    }

    public readonly int[] pPvpModeUserTeam
    {
        get => SeasonRecord._LineUp ?? Team("KEY_PVP_MODE_USER_TEAM");
        set
        {
            PlayerPrefsPlus.SetObject("KEY_PVP_MODE_USER_TEAM", value);
            SeasonRecord._LineUp = value;
            StaticGameData.Instance.GetPvpModeData().SavePvpModeGwData(SeasonRecord, updateOnServer: false);
        }
    }

    public readonly int pPvpFTUE_Team
    {
        get => PlayerPrefsPlus.GetInt("KEY_PVP_FTUE_TEAM");
        set => PlayerPrefsPlus.SetInt("KEY_PVP_FTUE_TEAM", value);
    }

    private static PvpModeGWData SeasonRecord => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();

    private static int Number(string key, int atFirst)
    {
        if (!PlayerPrefsPlus.HasKey(key))
            PlayerPrefsPlus.SetInt(key, atFirst);
        return PlayerPrefsPlus.GetInt(key, atFirst);
    }

    private static byte[] Bytes(string key)
    {
        if (!PlayerPrefsPlus.HasKey(key))
            PlayerPrefsPlus.SetObject<byte[]>(key, []);
        return PlayerPrefsPlus.GetObject<byte[]>(key, []);
    }

    private static int[] Team(string key) =>
        PlayerPrefsPlus.GetObject<int[]>(key) ?? TeamDataContainer.EmptyEleven();

    /// <summary>How far the player is in an event; kept under the event's id.</summary>
    public sealed record EventProgressionData
    {
        public string _Id = "";
        public int _TrophyCnt;
        public int _WinStreakCnt;
        public int _Rank;
        public bool _Lock;
        public ulong _mileStonePoints;

        /// <summary>The first milestone whose reward is still to be collected.</summary>
        public int _milestoneRewardCollectedIndex;

        /// <summary>His side in a live tournament; -1 for none.</summary>
        public int _selectedTeamID = -1;
        public int _noOfMatchPlayed;
    }
}
