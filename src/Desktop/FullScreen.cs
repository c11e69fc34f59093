using Framework;
using Raylib_cs;

namespace Desktop;

/// <summary>Lets the window fill the whole display when the player wants that, and gives it back.</summary>
internal static class FullScreen
{
    public static void Follow(World world)
    {
        if (world.Drawn.IsFullScreen != Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode))
            Raylib.ToggleBorderlessWindowed();
    }
}
