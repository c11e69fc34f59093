namespace Framework.Stores;

/// <summary>
/// Where the running game keeps what belongs to the player. Only the program itself opens the player's own folder;
/// tests, measurements and pictures get an empty one that goes when they end.
/// </summary>
public static class DataFolder
{
    private static readonly string Temporary = Path.Combine(Path.GetTempPath(), $"ravlo-cricket-{Environment.ProcessId}");

    private static int count;

    static DataFolder() => AppDomain.CurrentDomain.ProcessExit += (_, _) => DeleteTemporary();

    /// <summary>The platform's place for it: $XDG_DATA_HOME, the library folder, the local application data.</summary>
    public static string OfPlayer => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "ravlo-cricket");

    public static string Root { get; private set; } = NewTemporary();

    public static void Use(string? folder) => Root = folder ?? NewTemporary();

    /// <summary>The full path of a file or folder in it.</summary>
    public static string PathOf(string relative) => Path.Combine(Root, relative);

    /// <summary>The full path of a file that lasts as long as this process, whichever game is running.</summary>
    public static string PathOfTemporary(string name) => Path.Combine(Temporary, name);

    private static void DeleteTemporary()
    {
        try
        {
            if (Directory.Exists(Temporary))
                Directory.Delete(Temporary, recursive: true);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Windows keeps what is still open. The system tidies up its temporary files.
        }
    }

    private static string NewTemporary() => Path.Combine(Temporary, (++count).ToString());
}
