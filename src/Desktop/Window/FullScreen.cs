using System.Numerics;
using Framework;
using Game.Data.Stores;
using Raylib_cs;

namespace Desktop.Window;

/// <summary>Lets the window fill the whole display when the player wants that, and gives it back.</summary>
internal static class FullScreen
{
    private const string Key = "KEY_FULL_SCREEN";

    private static Vector2 sizeBefore;

    private static bool IsOn => Raylib.IsWindowFullscreen() || Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);

    /// <summary>The game opens as the player left it, and fills a display that is too small for its window.</summary>
    public static void Recall(World world) => world.Drawn.IsFullScreen = !WindowSize.HasRoom || Preferences.Store.Get(Key, 0) == 1;

    public static void Follow(World world)
    {
        if (world.Drawn.IsFullScreen == IsOn)
            return;
        if (!OperatingSystem.IsLinux())
            ToggleBorder();
        else if (IsOn)
            Shrink();
        else
            Fill();
        // What a small display asks for says nothing about how he likes it on his next one.
        if (WindowSize.HasRoom)
            Preferences.Store.Set(Key, world.Drawn.IsFullScreen ? 1 : 0);
    }

    private static void ToggleBorder()
    {
        Raylib.ToggleBorderlessWindowed();
        // On Windows it needn't be above all others to cover the taskbar, and would hide whatever the player turns to.
        if (OperatingSystem.IsWindows())
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
    }

    /// <summary>The window manager is told: panels lie behind the game then, and whatever the player turns to before it.</summary>
    private static void Fill()
    {
        var monitor = Raylib.GetCurrentMonitor();
        sizeBefore = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        // Any other size would change the resolution of the display.
        Raylib.SetWindowSize(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        Raylib.ToggleFullscreen();
        // The middle of the grown window may lie on the next display.
        Raylib.SetWindowMonitor(monitor);
    }

    private static void Shrink()
    {
        Raylib.ToggleFullscreen();
        Raylib.SetWindowSize((int)sizeBefore.X, (int)sizeBefore.Y);
    }
}
