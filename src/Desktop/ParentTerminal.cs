using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>On Windows the game has no console of its own: what it says goes to the terminal from which it was started, if there is one.</summary>
internal static partial class ParentTerminal
{
    private const int Parent = -1;
    private const uint IconOfAnError = 0x10;

    private static bool isMissing;

    public static void Join() => isMissing = OperatingSystem.IsWindows() && !AttachConsole(Parent);

    /// <summary>Tells the player why the game doesn't go on.</summary>
    public static void Complain(string reason)
    {
        Console.Error.WriteLine(reason);
        if (isMissing)
            ShowMessage(0, reason, "Ravlo Cricket", IconOfAnError);
    }

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string title, uint kind);
}
