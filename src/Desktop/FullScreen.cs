using Framework;
using Game.Data.Stores;
using Raylib_cs;

namespace Desktop;

/// <summary>Lets the window fill the whole display when the player wants that, and gives it back.</summary>
internal static class FullScreen
{
    private const string Key = "KEY_FULL_SCREEN";

    /// <summary>The game opens as the player left it.</summary>
    public static void Recall(World world) => world.Drawn.IsFullScreen = Preferences.Store.Get(Key, 0) == 1;

    public static void Follow(World world)
    {
        if (world.Drawn.IsFullScreen == Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode))
            return;
        Raylib.ToggleBorderlessWindowed();
        // On Windows it needn't be above all others to cover the taskbar, and would hide whatever the player turns to.
        if (OperatingSystem.IsWindows())
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        Preferences.Store.Set(Key, world.Drawn.IsFullScreen ? 1 : 0);
    }
}
