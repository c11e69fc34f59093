namespace Game.Data;

/// <summary>Keeps the player's record of the season against others, with his account.</summary>
public sealed class PvpModeData
{
    private readonly AccountRecord<PvpModeGWData> mPvpModeGwData = new("KEY_PVP_MODEE_GW_DATA");

    public PvpModeGWData GetPvpModeGwData() => mPvpModeGwData.Get();

    /// <param name="updateOnServer">Otherwise it travels with whatever is sent next.</param>
    public void SavePvpModeGwData(PvpModeGWData record, bool updateOnServer) => mPvpModeGwData.Save(record, updateOnServer);

    /// <summary>Another season has begun: the form of the last one no longer counts.</summary>
    public void ResetPvpModeGwData()
    {
        var record = GetPvpModeGwData();
        (record._CurrentRunRate, record._CurrentMatchCount, record._CurrentWinStreak) = (0, 0, 0);
        record._listGhostData = [];
        SavePvpModeGwData(record, updateOnServer: true);
    }

    /// <summary>Everybody begins a season without league, team and form. What he has paid for a match that never began still counts.</summary>
    public void BeginSeason(string id)
    {
        var before = GetPvpModeGwData();
        FlushPvpModeGwData();
        var record = GetPvpModeGwData();
        (record._CurrentSeasonID, record._IsEntryPaid, record._WagerPaid) = (id, before._IsEntryPaid, before._WagerPaid);
        SavePvpModeGwData(record, updateOnServer: true);
    }

    /// <summary>Starts afresh: no league, no team, no introduction seen.</summary>
    public void FlushPvpModeGwData()
    {
        ProfileManager.Instance.mUserData.pPvpModeUserTeam = TeamDataContainer.EmptyEleven();
        SavePvpModeGwData(new PvpModeGWData(), updateOnServer: false);
    }
}
