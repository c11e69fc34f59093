namespace Game.Data;

/// <summary>Keeps the player's record of matches between friends.</summary>
public sealed class LobbyModeData
{
    private const string Key = "KEY_LOBBY_MODEE_GW_DATA";

    private LobbyModeGWData? mLobbyModeGwData;

    public LobbyModeGWData GetLobbyModeGwData() => mLobbyModeGwData ??= PlayerPrefsPlus.GetObject(Key, new LobbyModeGWData());

    public void SaveLobbyModeGwData(LobbyModeGWData aLobbyModeGWData)
    {
        PlayerPrefsPlus.SetObject(Key, aLobbyModeGWData);
        mLobbyModeGwData = aLobbyModeGWData;
    }

    /// <summary>Forgets the eleven and the challenges. The powers stay until the next eleven is picked.</summary>
    public void FlushLobbyModeGwData()
    {
        var before = GetLobbyModeGwData();
        SaveLobbyModeGwData(new LobbyModeGWData { _BattingPower = before._BattingPower, _BowlingPower = before._BowlingPower });
    }
}
