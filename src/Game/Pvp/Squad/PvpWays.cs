using Game.Home;

namespace Game.Pvp;

/// <summary>From one screen of the season to another.</summary>
internal static class PvpWays
{
    public static void GoTo(this UiHome home, int screen)
    {
        if (HomeScreens.IsBuilt(screen))
            home.ShowChildScreen(screen);
        else
            home.OnClickHome();
    }
}
