using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Desktop.Tests;

/// <summary>Tells programs how large the player wants things on this display, as a desktop's settings do.</summary>
internal static partial class DisplayScale
{
    private const int ResourceManager = 23;
    private const int Text = 31;
    private const int UsualDotsPerInch = 96;

    /// <summary>
    /// Stays connected. A virtual display begins anew when its last window closes: who comes meanwhile is turned away, or gets no keys.
    /// </summary>
    [ModuleInitializer]
    internal static void Keep() => XOpenDisplay(0);

    public static void Set(int percent)
    {
        var display = XOpenDisplay(0);
        var setting = Encoding.ASCII.GetBytes($"Xft.dpi:\t{percent * UsualDotsPerInch / 100}\n");
        XChangeProperty(display, XDefaultRootWindow(display), ResourceManager, Text, format: 8, mode: 0, setting, setting.Length);
        XCloseDisplay(display);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XChangeProperty(nint display, nuint window, nuint name, nuint type, int format, int mode, byte[] value, int count);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
