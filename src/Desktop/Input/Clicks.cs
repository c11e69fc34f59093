using System.Numerics;
using Raylib_cs;

namespace Desktop.Input;

/// <summary>The left mouse button went down or up, at this place in the window.</summary>
internal readonly record struct Click(bool IsDown, Vector2 Place);

/// <summary>
/// All that the left mouse button did since the last frame, in its order. The window itself only tells how button and mouse
/// stand when a frame begins: a click that is over by then would be lost, and a flick would end wherever the hand went after it.
/// </summary>
internal static class Clicks
{
    /// <summary>Always empty on macOS.</summary>
    public static List<Click> OfFrame { get; } = [];

    public static void Begin()
    {
        if (OperatingSystem.IsWindows())
            ClicksOnWindows.Listen();
    }

    /// <summary>Has the window read what the player did.</summary>
    public static void Poll()
    {
        OfFrame.Clear();
        if (OperatingSystem.IsLinux())
            ClicksOnLinux.Read();
        Raylib.PollInputEvents();
    }
}
