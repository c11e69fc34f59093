namespace Game.Match;

/// <summary>A match against another player's innings. The player always bats.</summary>
public sealed class PvpModeMatchData : MatchDataBase
{
    public override TeamDataContainer? GetUserTeamInfo() => mUserTeamContainer ??= TeamOf(_PlayerTeamId, GameMode.PVP, isPlayers: true);

    public override TeamDataContainer? GetOppoTeamInfo() => mAITeamContainer ??= TeamOf(_OpponentTeamId, GameMode.PVP, isPlayers: false);
}
