using Game.App.Scenes;
using Game.App.Screens;
using Game.App.Texts;
using Game.Hud;
using Game.Match;
using Game.Modes;

namespace Game.MatchScreens;

/// <summary>Everything on the screen while the player is in the nets.</summary>
public sealed class UIGamePM : MatchScreenRoot
{
    private const int GoHome = 1;
    private const int SameAgain = 2;
    private const int ChooseAgain = 3;
    private const int BallsInPractice = 6;

    private UiDialog? mGameOver;

    protected override int HudScreen => UiScreenID.SCREEN_PRACTICE_HUD;

    private GamePlayPracticeMode Practice => (GamePlayPracticeMode)_RefGamePlayAdapter!;

    protected override void Created()
    {
        base.Created();
        mID = UiScreenID.SCREEN_PRACTICE_GAME;
    }

    protected override bool IsFor(GameMode mode) => mode == GameMode.PRACTICE;

    protected override IGameHUD MakeScreens()
    {
        var hud = Make<UIPracticeModeHud>("InGameUI/PracticeHud");
        Make<UIPracticeModeConfiguration>("InGameUI/PracticeSetUp");
        return hud;
    }

    protected override void MatchIsOver()
    {
        if (mGameOver is { IsAlive: true })
            return;
        mGameOver = mUIManager?.ShowPopup("PfPracticeModeGameOverPopup", OnGameOverResult);
        if (mGameOver == null)
            return;
        mGameOver.SetTitleText("KEY_RETRY", aLocalizeFlag: true);
        mGameOver.SetButtonText(0, I2Utility.GetTermValue("KEY_HOME"));
        mGameOver.SetButtonText(1, I2Utility.GetTermValue("KEY_CHANGE_SELECTION"));
        mGameOver.SetButtonText(2, I2Utility.GetTermValue("KEY_RESET"));
        mGameOver.SetBodyText(Verdict(BallsInPractice - Practice.pScoreCardData.mSavedBallList.Count(static ball => ball._IsMissed)));
    }

    private static string Verdict(int hits) => hits switch
    {
        >= 5 => "WELL DONE\n<size=40>TRY OTHER REGIONS</size>",
        >= 3 => "GOOD JOB\n<size=40>YOU CAN PLAY BETTER</size>",
        _ => "<size=40>WORK ON YOUR SHOT TIMING</size>",
    };

    private void OnGameOverResult(int aResult)
    {
        if (aResult == GoHome)
            MainContoller.pInstance.SwitchScene(SceneNames.Home);
        else if (aResult is SameAgain or ChooseAgain)
            mGameOver!.Hide(() =>
            {
                Practice._SkipConfiguration = aResult == SameAgain;
                Practice.Replay();
            });
    }
}
