namespace Framework.Stores;

/// <summary>
/// Where the game's tables, texts, screens, figures and sounds are. An installed game has them beside the
/// program; a working copy has them at its top, some folders above the built program.
/// </summary>
public static class ContentFolder
{
    private static readonly Lazy<string?> Found = new(Find);

    public static bool IsThere => Found.Value != null;

    public static string Root => Found.Value ?? throw new DirectoryNotFoundException($"The folder \"content\" is neither beside {AppContext.BaseDirectory} nor above it.");

    /// <summary>The full path of a file or folder, such as "texts/LoadingTips.txt".</summary>
    public static string PathOf(string relative) => Path.Combine(Root, relative);

    private static string? Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "texts")))
                return Path.Combine(folder.FullName, "content");
        return null;
    }
}
