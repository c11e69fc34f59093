using System.Text;
using Game.App.Screens;
using Game.Services;

namespace Game.App.Content;

/// <summary>
/// Keeps the content files in step with the content server: compares its list with what is known here, and fetches
/// what is newer, one checkpoint after the other as the game asks for them.
/// </summary>
public sealed class DownloadManager : Singleton<DownloadManager>
{
    private const string VersionEntry = "Version";
    private const string MaintenanceEntry = "maintenance";

    private readonly Dictionary<FileDownloadCheckPoint, RunningTask> started = [];
    private readonly HashSet<FileDownloadCheckPoint> done = [];
    private FileData[] newer = [];
    private List<FileData> known = [];
    private ContentServer? server;
    private ContentCache cache = null!;

    /// <summary>The server's list has been compared, or couldn't be had: checkpoints can be asked for.</summary>
    public bool IsReady { get; private set; }

    /// <summary>Begins anew. What an earlier call still has on its way is dropped.</summary>
    internal void StartSyncFiles(string indexAddress, ContentCache contentCache)
    {
        StopAllTasks();
        started.Clear();
        done.Clear();
        server?.Dispose();
        server = new ContentServer();
        cache = contentCache;
        newer = [];
        IsReady = false;
        StartTask(Compare(indexAddress));
    }

    /// <summary>What could be had of the checkpoint's files since the last beginning is here.</summary>
    public bool Has(FileDownloadCheckPoint checkPoint) => done.Contains(checkPoint);

    /// <summary>Fetches what is newer of a checkpoint, once. Who asks when it is here already is told so at once.</summary>
    public RunningTask StartRequireFilesDownload(FileDownloadCheckPoint checkPoint)
    {
        if (!started.TryGetValue(checkPoint, out var download))
            started[checkPoint] = download = StartTask(Fetch(checkPoint));
        else if (Has(checkPoint))
            FileManager.Instance.OnHanldeFileDownloadSuccess(checkPoint);
        return download;
    }

    internal Task<byte[]?> Get(string address) => (server ??= new ContentServer()).Get(address);

    private IEnumerator<Wait> Compare(string indexAddress)
    {
        var answer = server!.Get(indexAddress);
        // A change of scene would take the notices below away, and nothing would ever ask again.
        yield return Wait.For(() => answer.IsCompleted && !MainContoller.pInstance.IsLeaving);
        var offered = FileData.ReadIndex(answer.Result is { } bytes ? Encoding.UTF8.GetString(bytes) : "");
        known = cache.ReadIndex();

        if (offered.Find(static entry => entry.name == VersionEntry) is { } version)
            PlayerPrefsPlus.SetFloat(ForceUpdateCheck.RequiredVersionKey, version.ver);
        if (offered.Count > 0 && !ForceUpdateCheck.CheckVersion())
            yield break;
        if (offered.Exists(static entry => entry.name == MaintenanceEntry && entry.ver > 0))
        {
            ShowMaintenancePopup();
            yield break;
        }
        newer = [.. offered.Where(IsNewer)];
        IsReady = true;
    }

    private IEnumerator<Wait> Fetch(FileDownloadCheckPoint checkPoint)
    {
        yield return Wait.For(() => IsReady || FileManager.Instance._Offline);
        var wanted = newer.Where(file => CheckPointFiles.CheckPointOf(file.name) == checkPoint);
        yield return Wait.For(StartTask(new CheckPointDownload(server!, cache, known, wanted).Run()));
        done.Add(checkPoint);
        FileManager.Instance.OnHanldeFileDownloadSuccess(checkPoint);
    }

    private bool IsNewer(FileData offered) =>
        FileData.IsPlainName(offered.name) && CheckPointFiles.CheckPointOf(offered.name) != null
        && !known.Exists(own => own.name == offered.name && own.ver >= offered.ver);

    private static void ShowMaintenancePopup() => Dialogs.Tell(
        "KEY_MAINTENANCE_TITLE", "KEY_MAINTENANCE_BODY", FileManager.Instance.DownloadIndexFileFromServer, "KEY_RETRY", BackKey.IsRefused);
}
