namespace Game.Match;

/// <summary>A match between friends who play at the same time.</summary>
public sealed class LobbyModeMatchData : MatchDataBase
{
    public override TeamDataContainer? GetUserTeamInfo() => mUserTeamContainer ??= TeamOf(_PlayerTeamId, GameMode.LOBBY, isPlayers: true);

    public override TeamDataContainer? GetOppoTeamInfo()
    {
        if (mAITeamContainer == null && StaticGameData.Instance.GetTeamInfo(_OpponentTeamId, GameMode.LOBBY, forOpponentUser: true) is { } team)
        {
            team.mIsUserTeam = false;
            mAITeamContainer = team;
        }
        return mAITeamContainer;
    }
}
