namespace Game.Match;

/// <summary>A match of the offline league, whose teams are those of the seasons.</summary>
public sealed class OfflineMatchData : MatchDataBase
{
    public int _MatchIndexInFixture;

    public override string? GroundName => (_IsHomeGround ? GetUserTeamInfo() : GetOppoTeamInfo())?._HomeGround;

    public override TeamDataContainer? GetUserTeamInfo() =>
        mUserTeamContainer ??= TeamOf(_PlayerTeamId, GameMode.SEASON, isPlayers: true);

    public override TeamDataContainer? GetOppoTeamInfo() =>
        mAITeamContainer ??= TeamOf(_OpponentTeamId, GameMode.SEASON, isPlayers: false);
}
