/*
 * Runs the screens of an event match: the HUD is made when the game has loaded, the result screen
 * only when the match is over.
 */
using Game.App.Screens;
using Game.Hud;
using Game.Match;

namespace Game.MatchScreens;

/// <summary>Everything on the screen during a match of an event.</summary>
public sealed class UIGameEM : MatchScreenRoot
{
    protected override int Id => UiScreenID.SCREEN_EVENT_GAME;

    protected override int HudScreen => UiScreenID.SCREEN_EVENT_HUD;

    protected override bool IsFor(GameMode mode) => mode == GameMode.EVENT;

    protected override IGameHUD MakeScreens() => Make<UIEventModeHud>("InGameUI/EventHud");

    /// <summary>
    /// Any result other than WON or LOST, a tie included, shows the draw screen.
    /// </summary>
    protected override void MatchIsOver() => ShowChild(Make<UiOverlayScreen>(_RefGamePlayAdapter!.pResult switch
    {
        GameResult.WON => "UiEventModeWin",
        GameResult.LOST => "UiEventModeLose",
        _ => "UiEventModeDraw",
    }));
}
