/*
 * Passes each score update to the base HUD and then to the ball marks, and turns the answer of the
 * pause popup into what happens next. The popup hands a result number to OnPausePopupResult, where
 * each branch resumes the match, whether the player goes home, replays or plays on.
 */
using Game.App.Scenes;
using Game.App.Screens;
using Game.App.Texts;
using Game.Match;
using Game.Modes;

namespace Game.Hud;

/// <summary>The HUD of the nets: instead of a score it shows how each ball of the over was met.</summary>
public sealed class UIPracticeModeHud : MatchHud
{
    private const int GoHome = 1;
    private const int ChooseAgain = 3;
    private const int SameAgain = 4;

    public UIPracticeModeBallInfo _BallInfo = null!;

    /// <summary>
    /// Kept so that the result handler can close it; null until the first pause, or when there is
    /// no mUIManager.
    /// </summary>
    private UiDialog? mPausePopup;

    public override void ScoreUpdateReceiver(ScoreCard scoreCard)
    {
        base.ScoreUpdateReceiver(scoreCard);
        _BallInfo.UpdateInfo(scoreCard);
    }

    protected override void Created()
    {
        base.Created();
        mID = UiScreenID.SCREEN_PRACTICE_HUD;
    }

    protected override UiDialog? OpenPausePopup() => mPausePopup = mUIManager?.ShowPopup("PfPracticeModePausePopup", OnPausePopupResult, aCanDissmissFromOutSide: true);

    private void OnPausePopupResult(int aResult)
    {
        switch (aResult)
        {
            case GoHome:
                mPausePopup!.HideImmediately();
                ResumeGame();
                MainContoller.pInstance.SwitchScene(SceneNames.Home);
                break;
            case ChooseAgain or SameAgain:
                var practice = (GamePlayPracticeMode)GamePlay;
                // Written for both answers, so 4 sets it and 3 clears what an earlier 4 left. It
                // must be set before Replay.
                practice._SkipConfiguration = aResult == SameAgain;
                mPausePopup!.HideImmediately();
                ResumeGame();
                practice.Replay();
                break;
            case UiDialog.BTN_BACK:
                ResumeGame();
                break;
            default:
                mPausePopup!.Hide();
                ResumeGame();
                break;
        }
    }
}
