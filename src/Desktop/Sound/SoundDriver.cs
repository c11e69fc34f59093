using System.Runtime.InteropServices;

namespace Desktop.Sound;

/// <summary>On a machine without a sound card the system's sound library complains on the terminal about every device it tries.</summary>
internal static unsafe class SoundDriver
{
    /// <summary>Takes those complaints. The library stays loaded, or it would forget that.</summary>
    public static void Hush()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var library) && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly]
    private static void Ignore()
    {
    }
}
