namespace Game.App.Content;

/// <summary>
/// Reads the game's tables, lists and pictures: the copy that was downloaded, else the one that came with the game.
/// Whoever needs the newest files of a checkpoint waits for <see cref="Need"/> first.
/// </summary>
public sealed partial class FileManager : Singleton<FileManager>
{
    private const string GameName = "ravlo";

    /// <summary>The server keeps the content of each platform apart. All games read the same one so far.</summary>
    internal const string Platform = "android";

    /// <summary>Where newer content is found, with a slash at the end.</summary>
    public string _BaseURL = "";

    /// <summary>Everything comes from the game itself; nothing is downloaded.</summary>
    public bool _Offline = true;

    /// <summary>The version of the content that this game understands.</summary>
    public string _VersionString = "1.0.11";

    private ContentCache cache = null!;

    /// <summary>Receives the text and whether it came with the game; the text is empty when there is no such file.</summary>
    public delegate void FileDataCallback(string text, bool isLocally);

    private string ServerFolder => $"{_BaseURL}{GameName}/{Platform}/ver{_VersionString}/";

    /// <summary>Begins anew with comparing and downloading, as at the start of the game.</summary>
    public void InitFileManager()
    {
        cache = new ContentCache(_VersionString);
        if (!_Offline)
            DownloadIndexFileFromServer();
    }

    /// <summary>Asks the server what it has, and compares that with what is here.</summary>
    public void DownloadIndexFileFromServer() => DownloadManager.Instance.StartSyncFiles(ServerFolder + "Index.txt", cache);

    /// <summary>Goes back to what came with the game.</summary>
    public void DeleteDownloads()
    {
        cache.Delete();
        InitFileManager();
    }

    /// <summary>The newest files of the checkpoint are here, as far as they can be had.</summary>
    public bool GetDownloadStatus(FileDownloadCheckPoint checkPoint) => _Offline || DownloadManager.Instance.Has(checkPoint);

    /// <summary>Waits until <see cref="GetDownloadStatus"/> holds, and fetches what is missing. Several may wait at a time.</summary>
    public IEnumerator<Wait> Need(FileDownloadCheckPoint checkPoint)
    {
        // A restart of the game drops what is on its way: then it is asked for again.
        while (!GetDownloadStatus(checkPoint))
            yield return Wait.For(DownloadManager.Instance.StartRequireFilesDownload(checkPoint));
    }

    /// <summary>Reads one content file. The callback is called exactly once.</summary>
    public IEnumerator<Wait> GetFileData(string folder, string fileName, bool isEncrypted, FileDataCallback callback)
    {
        var path = cache.PathOf(folder, fileName);
        var isLocally = _Offline || !File.Exists(path);
        var text = isLocally ? ContentFiles.Read(folder, fileName) : ContentFiles.Read(path);
        callback(isEncrypted ? ContentCipher.Decode(text) : text, isLocally);
        yield break;
    }

    /// <summary>Reads a table that only comes with the game, such as the rosters.</summary>
    public string GetFileDataLocalResources(string folder, string fileName, bool isEncrypted)
    {
        var text = ContentFiles.Read(folder, fileName);
        return isEncrypted ? ContentCipher.Decode(text) : text;
    }

    protected override void Created()
    {
        base.Created();
        InitFileManager();
    }
}
