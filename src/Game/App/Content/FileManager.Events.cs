namespace Game.App.Content;

/// <content>Tells screens which checkpoints are complete. Who waits for one of them uses <see cref="Need"/>.</content>
public sealed partial class FileManager
{
    private readonly List<EventTypeFileStatus> listeners = [];

    public delegate void EventTypeFileStatus(FileDownloadCheckPoint checkPoint);

    /// <summary>No screen is waiting to be told. One that was closed without a word doesn't hold up the others.</summary>
    public bool mIsCallBackClear => listeners.TrueForAll(IsGone);

    public void RegisterFileEvents(EventTypeFileStatus listener) => listeners.Add(listener);

    public void UnRegisterFileEvents(EventTypeFileStatus listener) => listeners.Remove(listener);

    /// <summary>Everything that could be had of the checkpoint is here.</summary>
    internal void OnHanldeFileDownloadSuccess(FileDownloadCheckPoint checkPoint)
    {
        listeners.RemoveAll(IsGone);
        foreach (var listener in listeners.ToArray())
            World.Current.Guard(listener.Target!, () => listener(checkPoint));
    }

    private static bool IsGone(EventTypeFileStatus listener) => listener.Target is Component { IsAlive: false };
}
