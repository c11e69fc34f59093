/*
 * Gathers the figures of a match and sends them as one analytics event at its beginning and one at
 * its end. MatchEnds reads the finished score card, and takes the worth of each kind of point from
 * the same array whose sum the manager books.
 */
using Game.Match;
using Game.Modes;
using Game.Services;
using static Game.Match.MatchStats.EStatType;

namespace Game.Lobby;

/// <summary>What is reported of a match for the e-sports boards.</summary>
internal static class EsportsReports
{
    public static void MatchBegins(VersusMatchData race, RealtimeProfile opponent) => AnalyticsEvent.ESportMatchStartEvent(
        RoomReports.Role, race.GetUserTeamInfo()?._DisplayName ?? "", race.GetOppoTeamInfo()?._DisplayName ?? "", opponent.isBot);

    /// <remarks>Of a win it tells what one is worth; whether it was one stands beside it.</remarks>
    public static void MatchEnds(GamePlayVersusMode match, EsportsPoints[] points)
    {
        var stats = new MatchStats(match.mScoreCard);
        // Each label asked for below has to stand in points: for one that is missing, Array.Find
        // gives only the type's default.
        EsportsPoints For(string label) => Array.Find(points, part => part.Label == label)!;
        int PointsFor(string label) => For(label).Points;
        AnalyticsEvent.ESportMatchEndEvent(
            stats.GetMatchStat(BALLS_PLAYED), match.mScoreCard.mScore.mWicket, PointsFor("KEY_ESPORTS_POINTS_WICKETS"), stats.GetMatchStat(TOTAL_RUNS), PointsFor("KEY_ESPORTS_POINTS_RUNS"),
            stats.GetMatchStat(BALL_MISSED), stats.GetMatchStat(POWER_SHOT), match.loseReason ?? "", For("KEY_ESPORTS_POINTS_WIN").Multiplier, stats.GetMatchStat(FOURRUNS), PointsFor("KEY_ESPORTS_POINTS_FOURS"),
            stats.GetMatchStat(SIXRUNS), PointsFor("KEY_ESPORTS_POINTS_SIXES"), $"{match.mGameResult}");
    }
}
