/*
 * Runs the screens of an offline league match: a HUD, the batsman selection and the scoreboard,
 * made together once the game has loaded. The HUD is returned to the base root, which keeps it but
 * does not open it when the match starts running.
 */
using Game.Hud;
using Game.Match;
using Game.Modes;
using static Game.App.Screens.UiScreenID;

namespace Game.MatchScreens;

/// <summary>Everything on the screen during a match of the offline league.</summary>
public sealed class UIGameOM : MatchScreenRoot
{
    protected override int Id => SCREEN_OFFLINE_GAME;

    protected override int HudScreen => SCREEN_OFFLINE_HUD;

    // The last screen before the first ball brings it.
    protected override bool OpensWithHud => false;

    public void Congratulate() => ShowChild(Make<UIOfflineModeCongratulationScreen>("League/LeagueWon"));

    protected override bool IsFor(GameMode mode) => mode == GameMode.OFFLINE;

    protected override IGameHUD MakeScreens()
    {
        var hud = Make<UIOfflineModeHud>("InGameUI/OfflineHud");
        Add<UIOfflineModeBatsmanSelection>(MatchScreen.BatsmanSelection, ScreenMode.Offline, SCREEN_OFFLINE_BATSMAN_SELECTION);
        Add<UIOfflineModeScoreBoard>(MatchScreen.ScoreBoard, ScreenMode.Offline, SCREEN_OFFLINE_SCORE_BOARD);
        return hud;
    }

    protected override void MatchIsOver()
    {
        // Other results leave the current screen in place. The number must be the one given to
        // Add, or no child is found.
        if (_RefGamePlayAdapter!.pResult is GameResult.WON or GameResult.LOST or GameResult.TIE)
            ShowChildScreen(SCREEN_OFFLINE_SCORE_BOARD);
    }
}
