namespace Game.Data;

/// <summary>Keeps the player's record of the season against others.</summary>
public sealed class PvpModeData
{
    private const string Key = "KEY_PVP_MODEE_GW_DATA";

    private PvpModeGWData? mPvpModeGwData;

    public PvpModeGWData GetPvpModeGwData() => mPvpModeGwData ??= PlayerPrefsPlus.GetObject(Key, new PvpModeGWData());

    /// <summary>Holds the record for this run, and stores it when asked to.</summary>
    public void SavePvpModeGwData(PvpModeGWData record, bool updateOnServer)
    {
        mPvpModeGwData = record;
        if (updateOnServer)
            PlayerPrefsPlus.SetObject(Key, record);
    }

    /// <summary>Starts afresh: no league, no team, no introduction seen. It is stored with the next save.</summary>
    public void FlushPvpModeGwData()
    {
        ProfileManager.Instance.mUserData.pPvpModeUserTeam = TeamDataContainer.EmptyEleven();
        SavePvpModeGwData(new PvpModeGWData(), updateOnServer: false);
    }
}
