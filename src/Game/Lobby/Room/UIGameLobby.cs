/*
 * Builds the match screens that friends' rooms and the boards share: the HUD goes back to the base
 * class, while the score board and the result are joined to the Lobby ending under their own
 * screen ids.
 */
using Game.Hud;
using Game.Match;
using Game.VersusUi;
using static Game.App.Screens.UiScreenID;

namespace Game.Lobby;

public sealed class UIGameLobby : VersusRoot
{
    protected override int Id => SCREEN_LOBBY_MODE_GAME;

    protected override int HudScreen => SCREEN_LOBBY_MODE_HUD;

    protected override bool IsFor(GameMode mode) => mode is GameMode.LOBBY or GameMode.PVP_ESPORTS;

    protected override IGameHUD MakeScreens()
    {
        var hud = Make<UILobbyModeHud>("InGameUI/Versus/LobbyHud");
        Make<UILobbyModeScoreBoard>("InGameUI/Versus/LobbyScoreBoard").Join(RaceEnding.Lobby, SCREEN_LOBBY_MODE_SCORE_BOARD);
        Make<UILobbyResultScreen>("Lobby/LobbyResult").Join(RaceEnding.Lobby, SCREEN_LOBBY_RESULT);
        return hud;
    }
}
