using Framework.Ui;
using Game.App.Screens;
using Game.Hud;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>After an over in the nets: how each ball was met, what that is worth, and what to do next.</summary>
public sealed class PracticeVerdict : UiDialog
{
    private const int BallsInPractice = 6;

    public UIPracticeModeBallInfo _BallInfo = null!;
    public Label _TextAdvice = null!;

    public void Judge(ScoreCard scoreCard)
    {
        var hits = BallsInPractice - scoreCard.mSavedBallList.Count(static ball => ball._IsMissed);
        var (verdict, advice) = hits switch
        {
            >= 5 => ("KEY_WELL_DONE", "KEY_TRY_OTHER_REGIONS"),
            >= 3 => ("KEY_GOOD_JOB", "KEY_PLAY_BETTER"),
            _ => ("KEY_KEEP_AT_IT", "KEY_WORK_ON_TIMING"),
        };
        SetBodyText(verdict, aLocalizeFlag: true);
        _TextAdvice.Term = advice;
        _BallInfo.UpdateInfo(scoreCard);
    }
}
