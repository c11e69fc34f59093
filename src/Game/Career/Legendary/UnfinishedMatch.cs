/*
 * Asks what shall become of a legendary match that was left midway. Ask rebuilds the score from
 * the saved balls, works out what giving up costs and opens the popup. To continue only moves the
 * timeline to the match. To forfeit, once confirmed, books the defeat, deletes the saved match and
 * then shows the loss when the sync popup has reported back.
 */
using Game.App.Screens;
using Game.Match;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Career;

/// <summary>Stands in the way of every other match, until the player goes back to it or forfeits it.</summary>
internal sealed class UnfinishedMatch(LegendaryPlace place, UiLegendaryTimeline timeline)
{
    private const int Overs = 50;
    private const float SecondsToVerdict = 0.4f;

    private ResumeMatchPopup refResumeMatchPopup = null!;
    private BatsMan star = null!;
    private int remainingRuns;
    private int remainingBalls;
    private int mLoseRP;

    private static ProfileManager Player => ProfileManager.Instance;

    private static UiScreenManager Screens => UiScreenManager.pInstance!;

    public void Ask()
    {
        // Comes first, as the cost is counted from the runs it leaves in remainingRuns.
        InitScoreCardForMatch();
        Player.SetIndex(place.Set, place.Item);
        mLoseRP = Player.CountLoseRp(place.Index, remainingRuns);
        refResumeMatchPopup = UiDialog.Open<ResumeMatchPopup>("PfResumeMatchPopup", ResultResumeMatchPopup, aCanDissmissFromOutSide: true);
        refResumeMatchPopup.pTextRP = $"-{mLoseRP}";
        refResumeMatchPopup.SetTemaName(place.Index);
    }

    private void InitScoreCardForMatch()
    {
        var match = place.Match;
        var batting = new BattingLineup(null, match.GetUserTeamInfo());
        var card = new ScoreCard(batting, new BowlingLineup(GameMode.LEGEND, match.GetOppoTeamInfo()!), GameMode.LEGEND, Overs);
        card.BeginAt(match);
        // Taken before the saved balls are added, while the star is the batsman on strike; later
        // the strike may be another's. The reference stays, so Forfeit reads his figures from it.
        star = batting._BatsManOnStrike;
        // What remains is target less score: 250 to win with 180 made leaves 70 runs, and ball 300
        // less 240 bowled leaves 60.
        card.ResumeSavedMatch(SavedLegendMatch.BallsOf(place.Key));
        (remainingRuns, remainingBalls) = (match.WinningTotal - card.mScore.mRun, match.LastBall - card.mScore.mBall);
    }

    private void ResultResumeMatchPopup(int button)
    {
        if (button == UiDialog.BTN_YES)
        {
            // The popup stays open under this question, so a player who declines is back at the
            // choice.
            Dialogs.Confirm("KEY_FORFEIT_POPUP_TITLE", "KEY_FORFEIT_POPUP_INFO", Forfeit);
        }
        else if (button == UiDialog.BTN_NO)
        {
            refResumeMatchPopup.HideImmediately();
            timeline.SetSelectedItem(place);
            AnalyticsEvent.ForFeitEvent("Continue", 0);
        }
    }

    // All of it is booked at once; only the telling waits for the server.
    private void Forfeit()
    {
        refResumeMatchPopup.HideImmediately();
        // Read before the booking, which resets it; the event below still needs it.
        var difficulty = Player.GetGameDifficultyForLegendaryMode();
        Player.Together(() =>
        {
            Player.UpdateLegendaryModeProgression(place.Set, place.Item, false, 0, star.m4s, star.m6s, star.mRun, remainingRuns, remainingBalls);
            Player.AddReputationPoint(-mLoseRP, aTag: SyncPoint.TAG_PROFILE_SCORE);
            Player.SetReAttemptCountForLegendaryMode(0);
            Player.SetGameDifficultyForLegendaryMode(GameDifficulty.NOT_DEFINED);
            SavedLegendMatch.Delete();
        });
        AnalyticsEvent.MatchEndEvent(star.mRun, star.mBall, "Forfeited", star.m4s, star.m6s, star.mMissedBall, star.mPowerShots, "Lose", $"{difficulty}");
        AnalyticsEvent.ForFeitEvent("Forfeit", -mLoseRP);
        timeline.Refresh();
        SyncPoint.pInstance.ShowSyncPopup(isBooked =>
        {
            // The answer may come after the player has left the timeline, and then nothing is
            // told.
            if (timeline.IsActive)
                timeline.StartTask(CallContinuePopup(isBooked));
        });
    }

    private IEnumerator<Wait> CallContinuePopup(bool isBooked)
    {
        // Only the sound depends on the booking; the loss is shown either way.
        if (isBooked)
            SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.FORFEIT_MATCH);
        yield return Wait.Seconds(SecondsToVerdict, Clocks.Screen);
        // A match may have begun to load during the pause, and no popup should open over that.
        if (timeline.IsLeaving)
            yield break;
        UiDialog.OpenToRead<LoseRpPopup>("PfLoseRpPopup")._TextRP.Text = $"{-mLoseRP}";
    }
}
