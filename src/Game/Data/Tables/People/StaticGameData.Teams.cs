using Game.Match;

namespace Game.Data;

public sealed partial class StaticGameData
{
    /// <summary>The first teams of the seasons also play the offline league.</summary>
    private const int ClubsOfLeague = 8;

    public Dictionary<int, TeamDataContainer> mDict_GlobalTeamData = [];
    public Dictionary<int, TeamDataContainer> mDict_LegendaryTeamData = [];
    public Dictionary<int, TeamDataContainer> mDist_EventModeOppoTeamData = [];
    public Dictionary<int, TeamDataContainer> mDist_SeasonModeTeamData = [];
    public Dictionary<int, TeamDataContainer> mDist_PvpModeTeamData = [];
    public Dictionary<int, TeamDataContainer> mDist_LobbyModeTeamData = [];
    public Dictionary<int, TeamDataContainer> mDist_LobbyModeTeamDataForOpp = [];

    /// <summary>The team of that id in the mode's table, none when it isn't there.</summary>
    public TeamDataContainer? GetTeamInfo(int teamId, GameMode mode, bool forOpponentUser = false)
    {
        var team = TeamsOf(mode, forOpponentUser).GetValueOrDefault(teamId);
        if (team == null)
            Log.Error($"There is no team {teamId} in the mode {mode}.");
        return team;
    }

    /// <summary>The teams of the quick-match modes.</summary>
    public Dictionary<int, TeamDataContainer>? GetAllTeamsInfo(GameMode mode) =>
        mode.IsQuickMatch() ? mDict_GlobalTeamData : null;

    public int[] GetTeamIds(GameMode mode) => [.. TeamsOf(mode, forOpponentUser: false).Keys];

    /// <summary>Teams by their id, each with the mode whose cricketers it plays with. The first row of an id counts.</summary>
    private static Dictionary<int, TeamDataContainer> ById(List<TeamDataContainer> teams, GameMode mode)
    {
        var byId = new Dictionary<int, TeamDataContainer>();
        foreach (var team in teams)
        {
            team._GameMode = mode;
            if (!byId.TryAdd(team._TeamId, team))
                Log.Warning($"Two teams of the mode {mode} have the id {team._TeamId}; the first one plays.");
        }
        return byId;
    }

    private Dictionary<int, TeamDataContainer> TeamsOf(GameMode mode, bool forOpponentUser) => mode switch
    {
        GameMode.LEGEND => mDict_LegendaryTeamData,
        GameMode.EVENT => mDist_EventModeOppoTeamData,
        GameMode.SEASON => mDist_SeasonModeTeamData,
        GameMode.OFFLINE => mDist_SeasonModeTeamData.Where(static team => team.Key <= ClubsOfLeague).ToDictionary(),
        GameMode.PVP => mDist_PvpModeTeamData,
        GameMode.LOBBY or GameMode.PVP_ESPORTS => forOpponentUser ? mDist_LobbyModeTeamDataForOpp : mDist_LobbyModeTeamData,
        GameMode.QUICK_MATCH or GameMode.TOURNAMENTS or GameMode.LIVETOURNAMENT_EVENT => mDict_GlobalTeamData,
        GameMode.NONE or GameMode.PRACTICE or GameMode.FTUE_LEGEND => [],
    };
}
