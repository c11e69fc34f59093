using Game.Match;
using static Game.Match.MatchStats.EStatType;

namespace Game.Lobby;

/// <summary>What a match is worth on the e-sports boards.</summary>
/// <param name="Label">Key of its text.</param>
public sealed record EsportsPoints(string Label, int Count, int Multiplier)
{
    public int Points => Count * Multiplier;

    public static EsportsPoints[] Of(GamePlayBase match)
    {
        var (stats, rates) = (new MatchStats(match.mScoreCard), StaticGameData.Instance.mLobbyModeGlobalData);
        return
        [
            new("KEY_ESPORTS_POINTS_WIN", match.mGameResult == GameResult.WON ? 1 : 0, rates._EsportsWinPointsMultiplier),
            new("KEY_ESPORTS_POINTS_SIXES", stats.GetMatchStat(SIXRUNS), rates._Esports6sPointsMultiplier),
            new("KEY_ESPORTS_POINTS_FOURS", stats.GetMatchStat(FOURRUNS), rates._Esports4sPointsMultiplier),
            new("KEY_ESPORTS_POINTS_RUNS", stats.GetMatchStat(TOTAL_RUNS), rates._EsportsRunsPointsMultiplier),
            new("KEY_ESPORTS_POINTS_WICKETS", stats.GetMatchStat(WICKETS_SAVED), rates._EsportsWktsLeftPointsMultiplier),
        ];
    }
}
