/*
 * Runs the screens of a practice session: the HUD and the set-up screen at the start, and a
 * verdict popup at the end. The popup's answer comes back to OnGameOverResult as a number, which
 * leads home, repeats the session or returns to the choices.
 */
using Game.App.Screens;
using Game.Hud;
using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.MatchScreens;

/// <summary>Everything on the screen while the player is in the nets.</summary>
public sealed class UIGamePM : MatchScreenRoot
{
    private const int GoHome = 1;
    private const int SameAgain = 2;
    private const int ChooseAgain = 3;

    private PracticeVerdict? mGameOver;

    protected override int Id => UiScreenID.SCREEN_PRACTICE_GAME;

    protected override int HudScreen => UiScreenID.SCREEN_PRACTICE_HUD;

    private GamePlayPracticeMode Practice => (GamePlayPracticeMode)_RefGamePlayAdapter!;

    protected override bool IsFor(GameMode mode) => mode == GameMode.PRACTICE;

    protected override IGameHUD MakeScreens()
    {
        var hud = Make<UIPracticeModeHud>("InGameUI/PracticeHud");
        Make<UIPracticeModeConfiguration>("InGameUI/PracticeSetUp");
        return hud;
    }

    protected override void MatchIsOver()
    {
        AnalyticsEvent.FBScreenEvents("PracticeMatchEndScreen", "PRACTICEMODE");
        // If the end is reported again while the popup is still alive, only the analytics event is
        // sent again; no second popup is opened.
        if (mGameOver is { IsAlive: true })
            return;
        HideHUD();
        Practice.ShowBatsman();
        mGameOver = mUIManager?.ShowPopup("PfPracticeModeGameOverPopup", OnGameOverResult) as PracticeVerdict;
        mGameOver?.Judge(Practice.pScoreCardData);
    }

    private void OnGameOverResult(int aResult)
    {
        if (aResult == GoHome)
            MainContoller.pInstance.SwitchScene(SceneNames.Home);
        else if (aResult is SameAgain or ChooseAgain)
            mGameOver!.Hide(() =>
            {
                // The flag is set before Replay, so the new session starts with it: 2 gives true
                // and skips the set-up, 3 gives false.
                Practice._SkipConfiguration = aResult == SameAgain;
                Practice.Replay();
            });
        else
            Notices.RefuseBackKey();
    }
}
