using Game.Services;

namespace Game.Modes;

/// <summary>Books an attempt at a legendary match. Progress and rewards are stored together, before anything of them is shown.</summary>
public static class LegendaryBooking
{
    /// <summary>What every win adds to the rank in tournaments.</summary>
    public static int TournamentXp => RemoteConfigHandler.GetInt("KEY_TOURNAMENT_XP_DEFAULT");

    private static ProfileManager Player => ProfileManager.Instance;

    public static void Book(GamePlayLegendaryMode match, bool isWon) => Player.Together(() =>
    {
        var star = match.Star;
        Player.UpdateLegendaryModeProgression(
            Player.CurrentPlace.Set,
            Player.CurrentPlace.Item,
            isWon,
            aStar: 0,
            star.m4s,
            star.m6s,
            star.mRun,
            match.RemainingRuns,
            match.RemainingBalls);
        var result = Player.mUserData;
        if (isWon)
        {
            Player.AddXp(result.mCurrentReultXP, aSaveToServer: false);
            Player.AddTournamentXp(TournamentXp, false, SyncPoint.TAG_PROFILE_SCORE);
            Player.AddGrindCurrency(result.mCurrentReultGrindCurrency, aTag: SyncPoint.TAG_WALLET);
        }
        Player.AddReputationPoint(result.mCurrentReultRP, aTag: SyncPoint.TAG_PROFILE_SCORE);
        match.DeleteSavedMatch();
    });

    /// <summary>Tells analytics how the attempt ended.</summary>
    public static void Report(GamePlayLegendaryMode match, string reason, bool isWon)
    {
        var star = match.Star;
        AnalyticsEvent.MatchEndEvent(
            star.mRun, star.mBall, reason, star.m4s, star.m6s, star.mMissedBall, star.mPowerShots, isWon ? "Win" : "Lose", $"{Player.GetGameDifficultyForLegendaryMode()}");
    }
}
