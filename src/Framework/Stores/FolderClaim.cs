namespace Framework.Stores;

/// <summary>Keeps other games out of a data folder until this one ends, however it ends: two would write over each other.</summary>
public static class FolderClaim
{
    // What the system answers when another program holds the file: Linux, macOS, Windows.
    private static readonly int[] HeldByAnother = [11, 35, unchecked((int)0x80070020)];

    private static FileStream? held;

    /// <summary>False when another game is in the folder. One that can't be written needs no claim.</summary>
    public static bool Take(string folder)
    {
        try
        {
            Make(folder);
            held = new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return !HeldByAnother.Contains(fault.HResult);
        }
    }

    // In it lies what proves who plays here: nobody else on this computer may read that.
    private static void Make(string folder)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }
}
