/*
 * Ties the shared line-up screen to the lobby's screen id and main screen.
 */
using Game.App.Screens;

namespace Game.Lobby;

public sealed class UiLobbyCricketerSelection : FriendsLineUpScreen
{
    protected override int Id => UiScreenID.SCREEN_LOBBY_MODE_CRICKETER_SELECTION;

    protected override int MainScreen => UiScreenID.SCREEN_LOBBY_MAIN_SCREEN;
}
