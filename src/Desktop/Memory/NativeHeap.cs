using System.Runtime.InteropServices;

namespace Desktop.Memory;

/// <summary>
/// Memory outside the runtime: decoded pictures and, where no graphics card has them, textures. The C library of most Linux
/// systems keeps what is freed. Told to give back every large block at once, it makes loading a match a tenth slower.
/// </summary>
internal static partial class NativeHeap
{
    private const int MostHeaps = -8;

    /// <summary>It would make several for each core, and never give back the end of any but the first.</summary>
    public static void KeepTogether() => Ask(static () => SetOption(MostHeaps, 2));

    /// <summary>Gives back all that is free. It takes some tenths of a second; no thread that draws should wait for it.</summary>
    public static void Trim() => Ask(static () => Trim(0));

    private static void Ask(Func<int> call)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            _ = call();
        }
        catch (EntryPointNotFoundException)
        {
            // Not every C library has this, or needs it.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
