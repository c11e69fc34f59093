/*
 * Copies left button presses and releases from the X11 event queue into Clicks.OfFrame without
 * removing them. XCheckIfEvent shows each queued event to Look, which notes the clicks and refuses
 * them all. Clicks.Poll must call Read before raylib polls, because polling empties the queue.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Desktop.Input;

/// <summary>Reads what waits in the window's connection to the display, and leaves it there for the window.</summary>
internal static unsafe partial class ClicksOnLinux
{
    private const int ButtonPress = 4;
    private const int ButtonRelease = 5;
    private const uint LeftButton = 1;
    private const int EventBytes = 192;

    public static void Read()
    {
        // XCheckIfEvent wants room for a matching event, but as Look accepts none, nothing is
        // copied here.
        var none = stackalloc byte[EventBytes];
        if (glXGetCurrentDisplay() is var display and not 0)
            XCheckIfEvent(display, none, &Look, 0);
    }

    /// <returns>0: it stays where it is, and the next is looked at.</returns>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Look(nint display, ButtonEvent* news, nint unused)
    {
        // The type is tested first, since Button, X and Y mean something only in a button event.
        if (news->Type is ButtonPress or ButtonRelease && news->Button == LeftButton)
            Clicks.OfFrame.Add(new Click(news->Type == ButtonPress, new Vector2(news->X, news->Y)));
        return 0;
    }

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial int XCheckIfEvent(nint display, void* found, delegate* unmanaged[Cdecl]<nint, ButtonEvent*, nint, int> isWanted, nint argument);

    /// <summary>
    /// Mirrors Xlib's XButtonEvent, so even unread fields must keep their order and size: on 64-bit
    /// Linux, X lies at byte 64 and Button at 84.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct ButtonEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nuint Window;
        public nuint Root;
        public nuint Child;
        public nuint Time;
        public int X;
        public int Y;
        public int XOnDisplay;
        public int YOnDisplay;
        public uint State;
        public uint Button;
    }
}
