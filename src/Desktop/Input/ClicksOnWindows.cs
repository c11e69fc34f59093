/*
 * Puts Pass in place of the window's own procedure, so that left button messages land in
 * Clicks.OfFrame in the order they arrive. Every message still goes on to the earlier procedure,
 * without which raylib would hear nothing.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Desktop.Input;

/// <summary>Reads along what the system tells the window.</summary>
internal static unsafe partial class ClicksOnWindows
{
    private const int WindowProcedure = -4;
    private const uint LeftButtonDown = 0x201;
    private const uint LeftButtonUp = 0x202;

    private static nint ownProcedure;

    /// <summary>
    /// Call it once, after the window is open: a second call would store Pass as ownProcedure, and
    /// Pass would then call itself endlessly.
    /// </summary>
    public static void Listen()
    {
        delegate* unmanaged[Stdcall]<nint, uint, nint, nint, nint> procedure = &Pass;
        ownProcedure = SetWindowLongPtr((nint)Raylib.GetWindowHandle(), WindowProcedure, (nint)procedure);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    private static nint Pass(nint window, uint message, nint keys, nint place)
    {
        // The low 16 bits hold x and the next 16 y, both signed: 0x0010FFFF gives (-1, 16).
        if (message is LeftButtonDown or LeftButtonUp)
            Clicks.OfFrame.Add(new Click(message == LeftButtonDown, new Vector2((short)place, (short)(place >> 16))));
        return CallWindowProc(ownProcedure, window, message, keys, place);
    }

    [LibraryImport("user32.dll", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLongPtr(nint window, int which, nint value);

    [LibraryImport("user32.dll", EntryPoint = "CallWindowProcW")]
    private static partial nint CallWindowProc(nint procedure, nint window, uint message, nint keys, nint place);
}
