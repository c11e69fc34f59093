using System.Text;

namespace Game.App.Content;

/// <summary>The downloaded content files of one content version, and the list of what they are.</summary>
public sealed class ContentCache
{
    private const string Folder = "CMS";
    private const string VersionKey = "KEY_PREVIOUS_VERSION";

    private readonly string root = DataFolder.PathOf(Folder);
    private readonly string tables;
    private readonly string pictures;
    private readonly string index;

    /// <summary>Opens the folder of a version. What an earlier version of the game downloaded is thrown away.</summary>
    public ContentCache(string version)
    {
        if (PlayerPrefsPlus.GetString(VersionKey, version) != version)
            Delete();
        PlayerPrefsPlus.SetString(VersionKey, version);
        var folder = Path.Combine(root, FileManager.Platform, "ver" + version);
        tables = Path.Combine(folder, "BalancingFiles");
        pictures = Path.Combine(folder, "Assets");
        index = Path.Combine(folder, "Index.txt");
    }

    public void Delete()
    {
        if (Directory.Exists(root))
            FileOperations.DeleteFolder(Folder);
    }

    /// <summary>What is known of every content file on this machine: downloaded ones and those that came with the game.</summary>
    public List<FileData> ReadIndex() =>
        FileData.ReadIndex(File.Exists(index) ? ContentFiles.Read(index) : ContentFiles.Read("", "Index.txt"));

    public void WriteIndex(List<FileData> entries) => SafeFile.Write(index, Encoding.UTF8.GetBytes(FileData.WriteIndex(entries)));

    /// <summary>Where a downloaded table or list is, or would be.</summary>
    public string PathOf(string folder, string fileName) => Path.Combine(tables, folder, fileName);

    public string PathOfPicture(eFolderToMake folder, string fileName) =>
        Path.Combine(pictures, folder == eFolderToMake.None ? "" : folder.ToString(), fileName);
}

/// <summary>Downloaded pictures of a kind lie together, so that old ones can be cleared away.</summary>
public enum eFolderToMake
{
    None,
    Store,
    UserInbox,
    Pvp,
    Events,
}
