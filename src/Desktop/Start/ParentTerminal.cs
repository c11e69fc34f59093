using System.Runtime.InteropServices;
using System.Text;

namespace Desktop.Start;

/// <summary>On Windows the game has no console of its own: what it says goes to the terminal from which it was started, if there is one.</summary>
internal static partial class ParentTerminal
{
    private const int Parent = -1;
    private const uint IconOfAnError = 0x10;

    private static bool isMissing;

    public static void Join()
    {
        if (!OperatingSystem.IsWindows())
            return;
        isMissing = !AttachConsole(Parent);
        // Names of folders have letters that the terminal's own table may lack.
        if (!isMissing)
            Console.OutputEncoding = Encoding.UTF8;
    }

    /// <summary>The window is open: whoever closes the terminal now doesn't end a match with it.</summary>
    public static void Leave()
    {
        if (!OperatingSystem.IsWindows() || isMissing)
            return;
        if (!Console.IsOutputRedirected)
            Console.SetOut(TextWriter.Null);
        if (!Console.IsErrorRedirected)
            Console.SetError(TextWriter.Null);
        isMissing = FreeConsole();
    }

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

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool FreeConsole();

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string title, uint kind);
}
