namespace Game.App.Content;

/// <content>Pictures, as the names under which widgets show them.</content>
public sealed partial class FileManager
{
    /// <summary>What is shown in the place of a picture that can't be had.</summary>
    public const string NoFile = "pictures/nofile";

    /// <summary>
    /// Gives a picture of the content server: the copy that was downloaded before, else the one that comes now, else
    /// the one that came with the game, else <see cref="NoFile"/>. The name may have folders in front.
    /// </summary>
    public IEnumerator<Wait> DownloadImageAsset(string aName, Action<string> responseCallBack, eFolderToMake currentFolderToMake = eFolderToMake.None)
    {
        if (!aName.Split('/').All(FileData.IsPlainName))
        {
            responseCallBack(NoFile);
            yield break;
        }
        var path = cache.PathOfPicture(currentFolderToMake, aName);
        if (!File.Exists(path) && !_Offline)
        {
            var arriving = DownloadManager.Instance.Get($"{ServerFolder}Assets/{aName}");
            yield return Wait.For(() => arriving.IsCompleted);
            if (arriving.Result is { } content && ContentCheck.Fault(aName, content) == null)
                World.Current.Guard($"Keeping {aName}", () => SafeFile.Write(path, content));
        }
        responseCallBack(File.Exists(path) ? path : GetDefaultImage(aName));
    }

    /// <summary>A picture that came with the game, whatever its kind is here; <see cref="NoFile"/> when there is none of that name.</summary>
    public string GetDefaultImage(string aName) =>
        ContentFiles.FindPicture(Path.GetDirectoryName(aName) ?? "", Path.GetFileNameWithoutExtension(aName)) ?? NoFile;

    /// <summary>The logo of a team, as it came with the game.</summary>
    public string GetTeamLogoTexturesLocalResources(string file) => "pictures/teams/" + file;

    /// <summary>Clears away the downloaded pictures of a kind, but for the named ones.</summary>
    public bool DeleteFolderData(eFolderToMake folder, IReadOnlyCollection<string> keptNames) =>
        FileOperations.DeleteFiles(Path.GetDirectoryName(cache.PathOfPicture(folder, "any"))!, keptNames);
}
