namespace Game.App.Content;

/// <summary>The files that came with the game, by the names under which others ask for them.</summary>
public static class ContentFiles
{
    private static readonly string[] Places = ["tables", "texts", "pictures"];

    /// <summary>The usual way to match, made for old names, finds nothing where Windows programs run on another system.</summary>
    private static readonly EnumerationOptions MatchPlainly = new() { MatchType = MatchType.Simple };

    /// <summary>The path of a file; a name without an ending is a table. Nothing when there is no such file.</summary>
    public static string? Find(string folder, string fileName)
    {
        var name = Path.HasExtension(fileName) ? fileName : fileName + ".json";
        return Places
            .Select(place => ContentFolder.PathOf(Path.Combine(place, folder, name)))
            .FirstOrDefault(File.Exists);
    }

    /// <summary>The path of a picture, whatever its kind; nothing when there is no such picture.</summary>
    public static string? FindPicture(string folder, string name)
    {
        var place = ContentFolder.PathOf(Path.Combine("pictures", folder));
        return name.Length > 0 && Directory.Exists(place) ? Directory.EnumerateFiles(place, name + ".*", MatchPlainly).FirstOrDefault() : null;
    }

    public static string Read(string folder, string fileName) => Find(folder, fileName) is { } path ? Read(path) : "";

    /// <summary>A file that can't be read is as good as empty: whoever needs it has something to fall back on.</summary>
    public static string Read(string path)
    {
        try
        {
            return File.ReadAllText(path);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be read: {fault.Message}");
            return "";
        }
    }
}
