namespace Game.App.Content;

/// <summary>Reads the game's tables and lists: the copy that was downloaded, else the one that came with the game.</summary>
public sealed class FileManager : Singleton<FileManager>
{
    /// <summary>Receives the text and whether it came with the game; the text is empty when there is no such file.</summary>
    public delegate void FileDataCallback(string text, bool isLocally);

    public delegate void EventTypeFileStatus(FileDownloadCheckPoint checkPoint);

    /// <summary>Reads one content file. The callback is called exactly once.</summary>
    public IEnumerator<Wait> GetFileData(string folder, string fileName, bool isEncrypted, FileDataCallback callback)
    {
        var path = ContentFiles.Find(folder, fileName);
        callback(path != null ? File.ReadAllText(path) : "", true);
        yield break;
    }

    /// <summary>Reads a table that only comes with the game, such as the rosters.</summary>
    public string GetFileDataLocalResources(string folder, string fileName, bool isEncrypted) =>
        ContentFiles.Find(folder, fileName) is { } path ? File.ReadAllText(path) : "";
}
