/*
 * Sets up the screens of one PVP match. MakeScreens builds the HUD, the batsman selection and the
 * score board, and adds the two result screens when PvpSeasonFrameworkManager.IsPlaying holds. The
 * locked top bar is made later, when a result screen is first opened.
 */
using Game.Home;
using Game.Hud;
using Game.Match;
using Game.Modes;
using Game.VersusUi;
using static Game.App.Screens.UiScreenID;

namespace Game.Pvp;

public sealed class UIGamePVP : VersusRoot
{
    private UiTopBar? refUiTopBar;

    protected override int Id => SCREEN_PVP_MODE_GAME;

    protected override int HudScreen => SCREEN_PVP_MODE_HUD;

    /// <summary>What a win pays flies into his balances.</summary>
    public override void ShowChildScreen(int SCREEN_ID)
    {
        base.ShowChildScreen(SCREEN_ID);
        // Either result screen can ask for the bar, and `??=` keeps the one already made when the
        // second follows the first.
        if (SCREEN_ID is SCREEN_PVP_RESULT or SCREEN_PVP_RESULT_WINSTREAK)
            refUiTopBar ??= UiTopBar.CreateLocked(Object, TopBarLayout.Pvp);
    }

    protected override bool IsFor(GameMode mode) => mode == GameMode.PVP;

    protected override IGameHUD MakeScreens()
    {
        var hud = Make<UIPvpModeHud>("InGameUI/Versus/PvpHud");
        Add<UIPvpModeBatsmanSelection>(MatchScreen.BatsmanSelection, RaceEnding.Pvp, SCREEN_PVP_MODE_BATSMAN_SELECTION);
        Make<UIPvpModeScoreBoard>("InGameUI/Versus/PvpScoreBoard").Join(RaceEnding.Pvp, SCREEN_PVP_MODE_SCORE_BOARD);
        if (PvpSeasonFrameworkManager.IsPlaying)
        {
            Make<UiPvpResultScreen>("UiPvpResultScreen");
            Make<UIPvpResultWinstreakScreen>("UIPvpResultWinstreakScreen");
        }
        return hud;
    }
}
