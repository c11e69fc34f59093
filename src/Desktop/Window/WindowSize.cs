using System.Numerics;
using Raylib_cs;

namespace Desktop.Window;

/// <summary>How large the window is, on displays that show everything larger too.</summary>
internal static class WindowSize
{
    /// <summary>The rest is for the window's title above it, and for the system's bar below.</summary>
    private const float MostOfDisplay = 0.85f;

    /// <summary>The system tells places in the window in units of its own. On most systems those are pixels, however large texts are there.</summary>
    public static Vector2 PixelsPerUnit => new((float)Raylib.GetRenderWidth() / Raylib.GetScreenWidth(), (float)Raylib.GetRenderHeight() / Raylib.GetScreenHeight());

    /// <summary>Makes a new window as large as the player's display shows other things, as far as there is room.</summary>
    public static void Suit()
    {
        var usual = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var monitor = Raylib.GetCurrentMonitor();
        var display = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var size = Fit(usual, display, Raylib.GetWindowScaleDPI().X / PixelsPerUnit.X);
        if (size == usual)
            return;
        var corner = Raylib.GetMonitorPosition(monitor) + (display - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    public static Vector2 Fit(Vector2 usual, Vector2 display, float scale)
    {
        var room = display * MostOfDisplay / usual;
        return usual * Math.Min(scale, Math.Min(room.X, room.Y));
    }
}
