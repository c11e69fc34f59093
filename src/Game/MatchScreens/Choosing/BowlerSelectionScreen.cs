/*
 * Lets the player choose the bowler of the next over, starting from the one BowlerChoice thinks
 * best. SetInfo works out who bowled last, the suggestion and whether the lesson runs, and only
 * then shows the rows, because Fill reads all of these. In the lesson nobody is chosen beforehand,
 * and a chain of spotlights leads from a text to the first row and on to the continue button.
 * Apply hands the chosen index to the match.
 */
using Game.App.Screens;
using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.MatchScreens;

/// <summary>Picks who bowls the next over. In the first match of the first season it shows how.</summary>
public class BowlerSelectionScreen : PlayerChoiceScreen
{
    /// <summary>
    /// Stands for no bowler, both as the last one and as the choice; no row has this index.
    /// </summary>
    private const int Nobody = -1;

    private int lastBowler;
    private int best;
    private int chosen;
    private bool isInTutorial;
    private Spotlight? lesson;

    protected override bool IsComplete => chosen != Nobody;

    private BowlingLineup Side => GamePlay.mBowlingLineup;

    protected override void SetInfo()
    {
        // The last saved ball tells who bowled the previous over. With no ball counted, or a list
        // that is missing or empty, nobody is ruled out as the last bowler.
        lastBowler = Score.mBall > 0 && GamePlay.mScoreCard.mSavedBallList is [.., var ball] ? Side.GetBowlingOrderIndex(ball._BowlerId) : Nobody;
        isInTutorial = Mode.HasTutorial && Score.mBall == 0 && MatchData is TwoInningsMatchData { _MatchIndexInFixture: 0 }
            && StaticGameData.Instance.GetSeasonModeData()?.SeasonId == SeasonModeData.FirstSeriesId && !ProfileManager.Instance.IsSeasonFTUECompeleted();
        best = BowlerChoice.Best(Side, lastBowler);
        // Without a choice IsComplete is false, so the continue button stays disabled until the
        // learner picks.
        chosen = isInTutorial ? Nobody : best;
        _Heading.ShowBowling(GamePlay.mBowlingTeam, GamePlay.mBattingTeam, Score);
        ShowRows(Side._ListBowler.Length);
    }

    protected override void BecameReady()
    {
        base.BecameReady();
        if (isInTutorial)
            lesson = Spotlight.Show(null, I2Utility.GetTermValue("KEY_PLAY_OFF_BOWLING_FTUE_BOWLER_SELECTION_INFO"), PointAtBowler);
    }

    protected override void Pick(int row) => chosen = row;

    protected override void Fill(PlayerChoiceRow row, int index)
    {
        var bowler = Side._ListBowler[index];
        var cricketer = bowler.mAssignedCricketer;
        row.Show(
            [
                Words.RoleIcon(cricketer), cricketer._Name, $"{bowler.Overs}/{StaticGameData.Instance._MaxOver}.0", $"{bowler.mRun}", $"{bowler.mWicket}",
                $"{bowler.mMadenOver}", Words.Of(bowler.GetEconomyRate()), $"{cricketer._BaseBowlingPower}", " " + Words.StyleOf(cricketer),
            ],
            isChosen: index == chosen,
            canBePicked: index == best || BowlerChoice.MayBowl(Side, index, lastBowler));
    }

    protected override void Apply()
    {
        lesson?.Close();
        if (isInTutorial)
            AnalyticsEvent.TournamentFTUEEvent("Click_Continue_4", "");
        GamePlay._SelectedBowlerIndex = chosen;
        GamePlay.LoadNextBowlerByPlayer(chosen);
    }

    protected override void TellTheMatch() => FullMatch.BowlingSelectionOver();

    /// <summary>
    /// Each step stores its spotlight in lesson, so Apply closes the one shown last.
    /// </summary>
    private void PointAtBowler() => lesson = Spotlight.Show(Rows[0].Button, "", () =>
    {
        AnalyticsEvent.TournamentFTUEEvent("Click_Continue_3(Fast Bowler selection)", "");
        lesson = Spotlight.Show(_btnContinue, "");
    });
}
