namespace Game.App.Content;

/// <content>Pictures, as the names under which widgets show them.</content>
public sealed partial class FileManager
{
    /// <summary>
    /// Gives a picture of the content server: the copy that was downloaded before, else the one that comes now. The
    /// callback gets nothing when there is none.
    /// </summary>
    public IEnumerator<Wait> DownloadImageAsset(string aName, Action<string?> responseCallBack, eFolderToMake currentFolderToMake = eFolderToMake.None)
    {
        if (!FileData.IsPlainName(aName))
        {
            responseCallBack(null);
            yield break;
        }
        var path = cache.PathOfPicture(currentFolderToMake, aName);
        if (!File.Exists(path) && !_Offline)
        {
            var arriving = DownloadManager.Instance.Get($"{ServerFolder}Assets/{aName}");
            yield return Wait.For(() => arriving.IsCompleted);
            if (arriving.Result is { } content && ContentCheck.Fault(aName, content) == null)
                SafeFile.Write(path, content);
        }
        responseCallBack(File.Exists(path) ? path : ContentFiles.Find("", aName));
    }

    /// <summary>The logo of a team, as it came with the game.</summary>
    public string GetGTDLogoTexturesLocalResources(string file) => "pictures/teams/" + file;

    /// <summary>Clears away the downloaded pictures of a kind, but for the named ones.</summary>
    public bool DeleteFolderData(eFolderToMake folder, IReadOnlyCollection<string> keptNames) =>
        FileOperations.DeleteFiles(Path.GetDirectoryName(cache.PathOfPicture(folder, "any"))!, keptNames);
}
