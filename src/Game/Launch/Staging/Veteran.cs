using Game.Backend;

namespace Game.Launch;

/// <summary>A player who has come far enough to see everything, for looking at screens and for tests.</summary>
public static class Veteran
{
    private const int Level = 12;
    private const int Rank = 7;
    private const int LastLesson = 99;

    /// <summary>A real player's account gets no presents.</summary>
    public static bool MayBeMade => !DataFolder.Root.StartsWith(DataFolder.OfPlayer, StringComparison.Ordinal);

    /// <summary>Turns the signed-in player into one, once. No popup greets him.</summary>
    /// <param name="level">His level.</param>
    /// <param name="hasHadLessons">Otherwise those in bowling and in the presets are still to come.</param>
    public static void Make(int level = Level, bool hasHadLessons = true)
    {
        GWManager.instance.WaitForReplies();
        StaticGameData.Instance.FetchInitiaLaunchData();
        var player = ProfileManager.Instance;
        player.PayOnce("veteran", () =>
        {
            var (reached, next) = (Home.LevelProgress.RowOf(level), Home.LevelProgress.RowOf(level + 1));
            player.AddXp((reached.mUserXPRequired + next.mUserXPRequired) / 2);
            player.mUserProfile!._ProfilData.UpdateScore("LEVEL", $"{level}", null, true);
            player.AddReputationPoint(1240);
            player.AddFanPoints(380);
            player.AddGrindCurrency(7250);
            player.AddPremiumCurrency(240);
            player.AddTournamentTickets(6400);
            player.SetTournamentCurrRank(Rank, true, null);
            player.SetTournamentPrevRank(Rank, true, null);
            player.AddTournamentXp(150, true, null);
            player.SetIsQMTWelcomPopupShown();
            player.SaveFtue(ProfileData.FTUEMode.LEGENDARY, SyncPoint.TAG_USER_ATTRIB);
        });
        player.EventUnlocked();
        player.SetLegendaryFtueCompleted();
        player.SavePlayOffBowlingModeFtue(hasHadLessons ? LastLesson : 1);
        player.SaveNewBattingModeFtue(hasHadLessons ? 1 : 0);
        player.UpdateMatchFinishedFlag();
        PlayerPrefsPlus.SetInt("KEY_COMMENTARY_ONCE_POPUP_SHOWN", 1);
        StaticGameData.Instance.OfPlayer.pIsDailyRewardShown = true;
        player._FirstValueAnimateCurrency = false;
        GWManager.instance.WaitForReplies();
    }
}
