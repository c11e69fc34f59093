using Game.Match;
using Game.Modes;
using static Game.Match.MatchStats.EStatType;

namespace Game.Lobby;

/// <summary>What a match is worth on the e-sports boards.</summary>
/// <param name="Label">Key of its text.</param>
public sealed record EsportsPoints(string Label, int Count, int Multiplier)
{
    public int Points => Count * Multiplier;

    public static int OfWin => Rates[0].Points;

    /// <summary>What one of each is worth.</summary>
    public static EsportsPoints[] Rates => For(1, 1, 1, 1, 1);

    public static EsportsPoints[] Of(GamePlayVersusMode match)
    {
        var stats = new MatchStats(match.mScoreCard);

        // Who leaves at the first ball has kept them all.
        var wickets = match.HasLeftInnings ? 0 : stats.GetMatchStat(WICKETS_SAVED);
        return For(match.mGameResult == GameResult.WON ? 1 : 0, stats.GetMatchStat(SIXRUNS), stats.GetMatchStat(FOURRUNS), stats.GetMatchStat(TOTAL_RUNS), wickets);
    }

    private static EsportsPoints[] For(int wins, int sixes, int fours, int runs, int wickets)
    {
        var rates = StaticGameData.Instance.mLobbyModeGlobalData;
        return
        [
            new("KEY_ESPORTS_POINTS_WIN", wins, rates._EsportsWinPointsMultiplier),
            new("KEY_ESPORTS_POINTS_SIXES", sixes, rates._Esports6sPointsMultiplier),
            new("KEY_ESPORTS_POINTS_FOURS", fours, rates._Esports4sPointsMultiplier),
            new("KEY_ESPORTS_POINTS_RUNS", runs, rates._EsportsRunsPointsMultiplier),
            new("KEY_ESPORTS_POINTS_WICKETS", wickets, rates._EsportsWktsLeftPointsMultiplier),
        ];
    }
}
