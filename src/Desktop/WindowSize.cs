using System.Numerics;
using Raylib_cs;

namespace Desktop;

/// <summary>How large the window is, on displays that show everything larger too.</summary>
internal static class WindowSize
{
    private const float MostOfDisplay = 0.9f;

    /// <summary>The system tells places in the window in units of its own. On most systems those are pixels, however large texts are there.</summary>
    public static Vector2 PixelsPerUnit => new((float)Raylib.GetRenderWidth() / Raylib.GetScreenWidth(), (float)Raylib.GetRenderHeight() / Raylib.GetScreenHeight());

    /// <summary>Makes a new window as large as the player's display shows other things, as far as there is room.</summary>
    public static void Suit()
    {
        var size = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var monitor = Raylib.GetCurrentMonitor();
        var display = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var room = display * MostOfDisplay / size;
        var growth = Math.Min(Raylib.GetWindowScaleDPI().X / PixelsPerUnit.X, Math.Min(room.X, room.Y));
        if (growth <= 1)
            return;
        size *= growth;
        var corner = Raylib.GetMonitorPosition(monitor) + (display - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }
}
