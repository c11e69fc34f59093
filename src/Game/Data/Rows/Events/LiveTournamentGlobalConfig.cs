namespace Game.Data;

/// <summary>The boards of the live tournament that all players share.</summary>
public sealed class LiveTournamentGlobalConfig
{
    public List<int> tournamentTeamIDList = [];
    public string userGlobalLB_ID = "";
    public string teamPointTableLB_ID = "";
}
