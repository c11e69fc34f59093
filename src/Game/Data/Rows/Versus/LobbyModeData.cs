namespace Game.Data;

/// <summary>Keeps the player's record of matches between friends, with his account.</summary>
public sealed class LobbyModeData
{
    private readonly AccountRecord<LobbyModeGWData> mLobbyModeGwData = new("KEY_LOBBY_MODEE_GW_DATA");

    public LobbyModeGWData GetLobbyModeGwData() => mLobbyModeGwData.Get();

    public void SaveLobbyModeGwData(LobbyModeGWData aLobbyModeGWData) => mLobbyModeGwData.Save(aLobbyModeGWData, send: true);

    /// <summary>Forgets the eleven and the challenges. The powers stay until the next eleven is picked.</summary>
    public void FlushLobbyModeGwData()
    {
        var before = GetLobbyModeGwData();
        SaveLobbyModeGwData(new LobbyModeGWData { _BattingPower = before._BattingPower, _BowlingPower = before._BowlingPower });
    }
}
