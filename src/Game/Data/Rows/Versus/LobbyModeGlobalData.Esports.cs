namespace Game.Data;

public sealed partial class LobbyModeGlobalData
{
    /// <summary>Seconds until a computer opponent takes the seat.</summary>
    public int _EsportsMatchMakingTimer;

    public string _EsportsSponsorLink1 = "";
    public string _EsportsSponsorImage1 = "";
    public string _EsportsSponsorLink2 = "";
    public string _EsportsSponsorImage2 = "";

    /// <summary>Points for a win, and per six, four, run and wicket in hand.</summary>
    public int _EsportsWinPointsMultiplier;
    public int _Esports6sPointsMultiplier;
    public int _Esports4sPointsMultiplier;
    public int _EsportsRunsPointsMultiplier;
    public int _EsportsWktsLeftPointsMultiplier;

    public string _eSportsLBTile = "";
}
