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
        var (praise, advice) = hits switch
        {
            >= 5 => ("KEY_PRACTICE_WELL_DONE", "KEY_PRACTICE_OTHER_REGIONS"),
            >= 3 => ("KEY_PRACTICE_GOOD_JOB", "KEY_PRACTICE_PLAY_BETTER"),
            _ => ("", "KEY_PRACTICE_WORK_ON_TIMING"),
        };
        SetBodyText(praise);
        _TextBody!.Object.IsActive = praise.Length > 0;
        _TextAdvice.Term = advice;
        _BallInfo.UpdateInfo(scoreCard);
    }
}
