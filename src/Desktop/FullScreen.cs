using Framework;
using Raylib_cs;

namespace Desktop;

/// <summary>F11, Alt+Enter and the settings fill the whole display and give the window back.</summary>
internal static class FullScreen
{
    public static void Follow(World world)
    {
        var withAlt = Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);
        if (Raylib.IsKeyPressed(KeyboardKey.F11) || (withAlt && Raylib.IsKeyPressed(KeyboardKey.Enter)))
            world.Drawn.IsFullScreen = !world.Drawn.IsFullScreen;
        if (world.Drawn.IsFullScreen != Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode))
            Raylib.ToggleBorderlessWindowed();
    }
}
