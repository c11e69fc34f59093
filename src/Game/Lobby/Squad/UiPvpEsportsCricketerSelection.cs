/*
 * Ties the shared line-up screen to the e-sports screen id and main screen.
 */
using Game.App.Screens;

namespace Game.Lobby;

public sealed class UiPvpEsportsCricketerSelection : FriendsLineUpScreen
{
    protected override int Id => UiScreenID.SCREEN_PVP_ESPORTS_MODE_CRICKETER_SELECTION;

    protected override int MainScreen => UiScreenID.SCREEN_PVP_ESPORTS_MAIN_SCREEN;
}
