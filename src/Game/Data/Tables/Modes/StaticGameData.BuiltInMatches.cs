using Game.Match;

namespace Game.Data;

/// <summary>Matches that no table holds. Each call gives a new one, for the caller to change.</summary>
public sealed partial class StaticGameData
{
    private const string BuiltInStadium = "Tarnwick_stadium";

    /// <summary>The first match of a new player.</summary>
    public LegendaryModeMatchData GetFTUELegendaryModeMatchData() => new()
    {
        _LegendaryMatchID = 1,
        _MatchDateTime = "03/22/1991 12:00:00 AM",
        _MatchName = "M1_MatchName",
        _MatchNameShort = "M1_MatchNameShort",
        _Description = "M1_DESC",
        _IsTestMatch = true,
        _PlayerTeamId = 1,
        _OpponentTeamId = 109,
        _StadiumSceneName = BuiltInStadium,
    };

    /// <summary>With the player's side of the season, if he has one.</summary>
    public PvpModeMatchData GetPvpModeMatchData() => new()
    {
        _PlayerTeamId = Math.Max(1, GetPvpModeData().GetPvpModeGwData()._CurrentUserTeamID),
        _PlayerLineUp = ProfileManager.Instance.pUserData.pPvpModeUserTeam,
        _PlayerName = ProfileManager.Instance.GetUserName(),
        _OpponentTeamId = 2,
        _TargetScore = 30,
        _BallsToPlay = 12,
        _StadiumSceneName = BuiltInStadium,
        _IsNewMatch = true,
        _MatchTime = 120,
        _BoosterPerMatch = 2,
        _PowerPlay = [0],
    };

    public LobbyModeMatchData GetLobbyModeMatchData() => new()
    {
        _PlayerLineUp = GetLobbyModeData().GetLobbyModeGwData()._LineUp,
        _PlayerName = ProfileManager.Instance.GetUserName(),
        _PlayerTeamId = 1,
        _OpponentTeamId = 1,
        _BallsToPlay = 18,
        _StadiumSceneName = BuiltInStadium,
        _IsNewMatch = true,
        _MatchTime = 120,
        _BoosterPerMatch = 2,
        _PowerPlay = [0],
    };
}
