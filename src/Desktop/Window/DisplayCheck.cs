using System.Runtime.InteropServices;
using Desktop.Start;

namespace Desktop.Window;

/// <summary>
/// Asks the display for what the game needs before a window is opened: opening one on a display that is dead or
/// has too old an OpenGL ends the whole process without a word.
/// </summary>
internal static unsafe partial class DisplayCheck
{
    private const int MajorVersion = 0x2091;
    private const int MinorVersion = 0x2092;
    private const int ProfileMask = 0x9126;
    private const int CoreProfile = 1;

    /// <summary>Without one of these the runtime would give up in the middle of the start, with a page of paths for a player to read.</summary>
    private static readonly string[] Libraries = ["libX11.so.6", "libGL.so.1", "libfontconfig.so.1"];

    private static Task? asking;

    /// <summary>The driver takes a while to answer: meanwhile the game gets ready.</summary>
    public static void Begin() => asking = OperatingSystem.IsLinux() ? Task.Run(Ask) : null;

    /// <summary>Returns when the game can open its window; says why not otherwise.</summary>
    public static void Pass()
    {
        if (asking == null)
            Begin();
        asking?.GetAwaiter().GetResult();
        asking = null;
    }

    public static void Require(params string[] libraries)
    {
        var missing = Array.FindAll(libraries, static name => !NativeLibrary.TryLoad(name, out _));
        if (missing.Length > 0)
            throw new CannotStartException($"The game needs packages that aren't installed on this system: those with {string.Join(", ", missing)}.");
    }

    private static void Ask()
    {
        Require(Libraries);
        var name = Environment.GetEnvironmentVariable("DISPLAY");
        if (string.IsNullOrEmpty(name))
            throw new CannotStartException("The game needs a display, and none is open here (DISPLAY is not set).");
        var display = XOpenDisplay(0);
        if (display == 0)
            throw new CannotStartException($"The game needs a display, and {name} does not answer.");
        // The connection stays open: a display that nobody else uses starts anew when its last one ends, and then it
        // can't open a window for a moment.
        if (!HasOpenGl33(display))
            throw new CannotStartException($"The game needs OpenGL 3.3, and the display {name} offers less.");
    }

    private static bool HasOpenGl33(nint display)
    {
        if (glXQueryExtension(display, out _, out _) == 0)
            return false;
        if (CoreVersion(display) is { } version)
            return version >= 33;
        var create = (delegate* unmanaged<nint, nint, nint, int, int*, nint>)glXGetProcAddressARB("glXCreateContextAttribsARB");
        var found = glXChooseFBConfig(display, XDefaultScreen(display), null, out var count);
        if (create == null || found == null || count == 0)
            return false;

        var wanted = stackalloc int[] { MajorVersion, 3, MinorVersion, 3, ProfileMask, CoreProfile, 0 };
        // The display's answer to an unknown version is an error, and errors end the process unless somebody takes them.
        var before = XSetErrorHandler(&IgnoreError);
        var context = create(display, found[0], 0, 1, wanted);
        XSync(display, 0);
        XSetErrorHandler(before);
        XFree(found);
        if (context == 0)
            return false;
        glXDestroyContext(display, context);
        return true;
    }

    /// <summary>The version times ten, from drivers that tell it without starting up.</summary>
    private static uint? CoreVersion(nint display)
    {
        const int coreProfileVersion = 0x818A;
        var query = (delegate* unmanaged<nint, int, int, int, uint*, int>)glXGetProcAddressARB("glXQueryRendererIntegerMESA");
        var version = stackalloc uint[2];
        return query != null && query(display, XDefaultScreen(display), 0, coreProfileVersion, version) != 0 ? version[0] * 10 + version[1] : null;
    }

    [UnmanagedCallersOnly]
    private static int IgnoreError(nint display, nint fault) => 0;

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XDefaultScreen(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discard);

    [LibraryImport("libX11.so.6")]
    private static partial int XFree(void* data);

    [LibraryImport("libX11.so.6")]
    private static partial delegate* unmanaged<nint, nint, int> XSetErrorHandler(delegate* unmanaged<nint, nint, int> handler);

    [LibraryImport("libGL.so.1")]
    private static partial int glXQueryExtension(nint display, out int errors, out int events);

    [LibraryImport("libGL.so.1")]
    private static partial nint* glXChooseFBConfig(nint display, int screen, int* wanted, out int count);

    [LibraryImport("libGL.so.1")]
    private static partial void glXDestroyContext(nint display, nint context);

    [LibraryImport("libGL.so.1", StringMarshalling = StringMarshalling.Utf8)]
    private static partial void* glXGetProcAddressARB(string function);
}
