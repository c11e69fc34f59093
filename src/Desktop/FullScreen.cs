using Raylib_cs;

namespace Desktop;

/// <summary>F11 and Alt+Enter fill the whole display and give the window back.</summary>
internal static class FullScreen
{
    public static bool IsOn => Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);

    public static void SwitchOnKey()
    {
        var withAlt = Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);
        if (Raylib.IsKeyPressed(KeyboardKey.F11) || (withAlt && Raylib.IsKeyPressed(KeyboardKey.Enter)))
            Switch();
    }

    public static void Switch() => Raylib.ToggleBorderlessWindowed();
}
