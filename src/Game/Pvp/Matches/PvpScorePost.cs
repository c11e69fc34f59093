using System.Text.Json.Nodes;
using Game.Backend;
using Game.Match;

namespace Game.Pvp;

/// <summary>Writes league points to the season's board, and with them how others will meet this player.</summary>
internal static class PvpScorePost
{
    /// <summary>A match has begun: until it is decided it counts as lost, also for who has no points to lose.</summary>
    public static void Stake(PvpSeasonData season, long points) => Post(season, new() { [season.lb_scoring_field] = -points });

    /// <param name="hof">Points for the hall of fame. Only the highest league has any.</param>
    public static void Result(PvpSeasonData season, PvpModeGWData record, PvpSeasonMMData rival, long points, long hof) => Post(season, new()
    {
        [season.lb_scoring_field] = points,
        ["HOF_" + season.mSeasonId] = record._CurrentLeague == season.mMaxTier ? hof : 0,
        ["override"] = new JsonObject
        {
            ["WIN_STREAK"] = record.GetWinStreakModulus(false),
            ["RUN_RATE"] = record._CurrentRunRate,
            ["TEAM_RATING"] = record._CurrentTeamRating,
            ["BAT_STRENGTH"] = record._CurrentTeamBattingStrength,
            ["BALL_STRENGTH"] = record._CurrentTeamBowlingStrength,
            ["BALL_PLAY"] = record._CurrentBallPlay,
            ["OPPONENT"] = rival.place,
            ["WICKET"] = Math.Min(record._CurrentWicket, Math.Min(Matchscore.WicketsOfAnInnings - 1, record._CurrentBallPlay / 2)),
        },
    });

    private static void Post(PvpSeasonData season, JsonObject scores)
    {
        if (ProfileManager.Instance.mUserProfile is { pUser: var user })
            GWPvpSeason.UpdateScore(season.lb_scoring_field, scores.ToJsonString(), user);
    }
}
