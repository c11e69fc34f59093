using System.Runtime.InteropServices;
using System.Text;

namespace Desktop.Start;

/// <summary>On Windows the game has no console of its own: what it says goes to the terminal from which it was started, if there is one.</summary>
internal static partial class ParentTerminal
{
    private const int Parent = -1;
    private const uint IconOfAnError = 0x10;

    /// <summary>What the system answers to who has a console already, as when he was started by a script.</summary>
    private const int IsAttached = 5;

    private static bool isMissing;
    private static Encoding? encodingBefore;

    public static void Join()
    {
        if (!OperatingSystem.IsWindows())
            return;
        isMissing = !AttachConsole(Parent) && Marshal.GetLastPInvokeError() != IsAttached;
        if (isMissing)
            return;
        // Names of folders have letters that the terminal's own table may lack.
        encodingBefore = Console.OutputEncoding;
        Console.OutputEncoding = Encoding.UTF8;
        AppDomain.CurrentDomain.ProcessExit += static (_, _) => GiveBackEncoding();
    }

    /// <summary>The window is open: whoever closes the terminal now doesn't end a match with it.</summary>
    public static void Leave()
    {
        if (!OperatingSystem.IsWindows() || isMissing)
            return;
        GiveBackEncoding();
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

    /// <summary>It belongs to the terminal, where other programs write after this one.</summary>
    private static void GiveBackEncoding()
    {
        if (encodingBefore != null)
            Console.OutputEncoding = encodingBefore;
        encodingBefore = null;
    }

    [LibraryImport("kernel32.dll", SetLastError = true)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool FreeConsole();

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string title, uint kind);
}
