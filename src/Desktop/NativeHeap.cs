using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Memory outside the runtime: decoded pictures and, where no graphics card has them, textures.</summary>
internal static partial class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MmapThreshold = -3;
    private const int LargeBlock = 1 << 20;

    /// <summary>So much of the freed small blocks is kept, or each frame would ask for the same memory again.</summary>
    private const int Reserve = 16 << 20;

    /// <summary>
    /// Large blocks go back to the system as soon as they are freed. The C library of most Linux systems would keep ever
    /// larger ones for itself, and a match would hold half as much again.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = SetOption(MmapThreshold, LargeBlock);
            _ = SetOption(TrimThreshold, Reserve);
        }
        catch (EntryPointNotFoundException)
        {
            // Not every C library has this option, or needs it.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
