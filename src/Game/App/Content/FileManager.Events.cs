namespace Game.App.Content;

/// <content>Tells screens which checkpoints are complete. Who waits for one of them uses <see cref="Need"/>.</content>
public sealed partial class FileManager
{
    private readonly Signal<FileDownloadCheckPoint> listeners = new();

    /// <summary>No screen is waiting to be told. One that was closed without a word doesn't hold up the others.</summary>
    public bool mIsCallBackClear => !listeners.HasListeners;

    public void RegisterFileEvents(Action<FileDownloadCheckPoint> listener) => listeners.Add(listener);

    public void UnRegisterFileEvents(Action<FileDownloadCheckPoint> listener) => listeners.Remove(listener);

    /// <summary>Everything that could be had of the checkpoint is here.</summary>
    internal void OnHanldeFileDownloadSuccess(FileDownloadCheckPoint checkPoint) => listeners.Raise(checkPoint);
}
