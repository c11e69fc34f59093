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
            >= 5 => ("WELL DONE", "TRY OTHER REGIONS"),
            >= 3 => ("GOOD JOB", "YOU CAN PLAY BETTER"),
            _ => ("", "WORK ON YOUR SHOT TIMING"),
        };
        SetBodyText(praise);
        _TextBody!.Object.IsActive = praise.Length > 0;
        _TextAdvice.Text = advice;
        _BallInfo.UpdateInfo(scoreCard);
    }
}
