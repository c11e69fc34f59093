namespace Framework.Stores;

/// <summary>Keeps other games out of a data folder until this one ends, however it ends: two would write over each other.</summary>
public sealed class FolderClaim : IDisposable
{
    // What the system answers when another program holds the file: Linux, macOS, Windows.
    private static readonly int[] HeldByAnother = [11, 35, unchecked((int)0x80070020)];

    // A backup has to get past it. Elsewhere than on Windows only the strictest share keeps another game out, and no other program.
    private static readonly FileShare WithOthers = OperatingSystem.IsWindows() ? FileShare.Read : FileShare.None;

    private readonly FileStream? held;

    private FolderClaim(string folder, FileStream? held) => (Folder, this.held) = (folder, held);

    public string Folder { get; }

    /// <returns>None when another game is in the folder. One that can't be written needs no claim.</returns>
    public static FolderClaim? Take(string folder)
    {
        try
        {
            Make(folder);
            return new(folder, new FileStream(Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, WithOthers));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return HeldByAnother.Contains(fault.HResult) ? null : new(folder, null);
        }
    }

    /// <summary>In it lies what proves who plays here: nobody else on this computer may read that.</summary>
    public static void Make(string folder)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    public void Dispose() => held?.Dispose();
}
