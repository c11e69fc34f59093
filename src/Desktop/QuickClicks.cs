using System.Numerics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Counts every press of the left mouse button, as the system tells it. The window only tells how the buttons stand when
/// a frame begins, so a click that is over by then would be lost: on slow machines, and from tools that click for
/// the player. On Linux it also knows where: a hand that flicks is elsewhere by the end of the frame.
/// </summary>
internal sealed unsafe partial class QuickClicks
{
    private const int GenericEvent = 35;
    private const int RawButtonPress = 15;
    private const int RawButtonRelease = 16;
    private const int AllMasterDevices = 1;
    private const int EventBytes = 192;
    private const int LeftButton = 1;
    private const int ButtonsAreSwapped = 23;

    private readonly Lock news = new();
    private readonly nint display;
    private readonly nuint root;
    private readonly int extension;
    private int presses;
    private (Vector2 Down, Vector2 Up)? last;

    public QuickClicks()
    {
        if (!OperatingSystem.IsLinux() || (display = XOpenDisplay(0)) == 0)
            return;
        int major = 2, minor = 2;
        if (XQueryExtension(display, "XInputExtension", out extension, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
            return;
        root = XDefaultRootWindow(display);
        var bits = stackalloc byte[4];
        bits[RawButtonPress / 8] = 1 << (RawButtonPress % 8);
        bits[RawButtonRelease / 8] |= 1 << (RawButtonRelease % 8);
        var mask = new EventMask { Device = AllMasterDevices, Length = 4, Bits = bits };
        XISelectEvents(display, root, &mask, 1);
        XFlush(display);
        new Thread(Listen) { IsBackground = true, Name = "Quick clicks" }.Start();
    }

    /// <summary>From where to where on the display the mouse went while the button was down last, if that is known.</summary>
    public (Vector2 Down, Vector2 Up)? Last
    {
        get
        {
            lock (news)
                return last;
        }
    }

    /// <summary>How often it went down since this was asked last; on Windows at most once.</summary>
    public int Take()
    {
        if (OperatingSystem.IsWindows())
            return WasPressedOnWindows() ? 1 : 0;
        lock (news)
        {
            var count = presses;
            presses = 0;
            return count;
        }
    }

    /// <summary>Windows is asked for the left or the right key of the mouse itself, whatever the player's settings make of them.</summary>
    private static bool WasPressedOnWindows() => (GetAsyncKeyState(GetSystemMetrics(ButtonsAreSwapped) == 0 ? 1 : 2) & 1) != 0;

    // By the time a frame asks, the mouse has gone on; here it is asked for its place at once.
    private void Listen()
    {
        var place = stackalloc byte[EventBytes];
        var heard = (Cookie*)place;
        while (true)
        {
            XNextEvent(display, place);
            if (heard->Type != GenericEvent || heard->Extension != extension || XGetEventData(display, heard) == 0)
                continue;
            if (((RawEvent*)heard->Data)->Button == LeftButton)
                Note(heard->Kind == RawButtonPress);
            XFreeEventData(display, heard);
        }
    }

    private void Note(bool isDown)
    {
        XQueryPointer(display, root, out _, out _, out var x, out var y, out _, out _, out _);
        var mouse = new Vector2(x, y);
        lock (news)
        {
            last = (isDown ? mouse : last?.Down ?? mouse, mouse);
            if (isDown)
                presses++;
        }
    }

    [LibraryImport("user32.dll")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32.dll")]
    private static partial int GetSystemMetrics(int which);

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryPointer(
        nint display, nuint window, out nuint root, out nuint child, out int rootX, out int rootY, out int x, out int y, out uint buttons);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, void* news);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, Cookie* news);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, Cookie* news);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nuint window, EventMask* masks, int count);

    [StructLayout(LayoutKind.Sequential)]
    private struct EventMask
    {
        public int Device;
        public int Length;
        public byte* Bits;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Cookie
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public uint Number;
        public void* Data;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct RawEvent
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension;
        public int Kind;
        public nuint Time;
        public int Device;
        public int Source;
        public int Button;
    }
}
