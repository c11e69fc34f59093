using System.Numerics;
using Raylib_cs;

namespace Desktop.Window;

/// <summary>How large the window is, on displays that show everything larger too.</summary>
internal static class WindowSize
{
    /// <summary>The rest is for the window's title above it, and for the system's bar below.</summary>
    private const float MostOfDisplay = 0.85f;

    /// <summary>In a smaller window its texts can't be read.</summary>
    private static readonly Vector2 Least = new(960, 540);

    /// <summary>The system tells places in the window in units of its own. On most systems those are pixels, however large texts are there.</summary>
    public static Vector2 PixelsPerUnit => new((float)Raylib.GetRenderWidth() / Raylib.GetScreenWidth(), (float)Raylib.GetRenderHeight() / Raylib.GetScreenHeight());

    /// <summary>The display has room for a window.</summary>
    public static bool HasRoom => HasRoomOn(Display);

    private static Vector2 Display => new(Raylib.GetMonitorWidth(Raylib.GetCurrentMonitor()), Raylib.GetMonitorHeight(Raylib.GetCurrentMonitor()));

    /// <summary>Makes a new window as large as the player's display shows other things, as far as there is room.</summary>
    public static void Suit()
    {
        var usual = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var size = Fit(usual, Display, Raylib.GetWindowScaleDPI().X / PixelsPerUnit.X);
        if (size == usual)
            return;
        var corner = Raylib.GetMonitorPosition(Raylib.GetCurrentMonitor()) + (Display - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    /// <summary>Keeps the player from making it too small.</summary>
    public static void Limit()
    {
        var least = Vector2.Min(Least, Display);
        Raylib.SetWindowMinSize((int)least.X, (int)least.Y);
    }

    /// <summary>An upright display always has: filled, it would show no more than a strip of the ground.</summary>
    public static bool HasRoomOn(Vector2 display) => display.X >= Least.X || display.Y > display.X;

    public static Vector2 Fit(Vector2 usual, Vector2 display, float scale)
    {
        var room = display * MostOfDisplay / usual;
        return Vector2.Max(usual * Math.Min(scale, Math.Min(room.X, room.Y)), Vector2.Min(Least, display));
    }
}
