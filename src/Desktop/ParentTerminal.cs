using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>On Windows the game has no console of its own: what it says goes to the terminal from which it was started.</summary>
internal static partial class ParentTerminal
{
    private const int Parent = -1;

    public static void Join()
    {
        if (OperatingSystem.IsWindows())
            AttachConsole(Parent);
    }

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);
}
