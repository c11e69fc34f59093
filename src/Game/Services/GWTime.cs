using Game.Backend;
using Hub = Game.Backend.Events.Timer;

namespace Game.Services;

/// <summary>This machine's clock, put right by the server's. It hears every answer about the time, whoever asked.</summary>
public sealed class GWTime : Singleton<GWTime>
{
    /// <summary>Whole seconds by which this machine is ahead.</summary>
    private long? gwTimeOffset;

    public enum Status
    {
        TIMESTAMP_REQUESTED,
        RECEIVED_WITH_SUCCESS,
        RECEIVED_WITH_FAIL,
    }

    public Status pStatus { get; private set; }

    /// <summary>Local time.</summary>
    public DateTime Now() => DateTime.Now.AddSeconds(-(gwTimeOffset ?? 0));

    /// <summary>Asks anew. Until the answer the last difference holds, so that no countdown jumps at each change of window.</summary>
    public void StartSession()
    {
        pStatus = Status.TIMESTAMP_REQUESTED;
        Backend.Timer.GetCurrentTime();
    }

    protected override void Created()
    {
        base.Created();
        Hub.OnCurrentTimeRequestSuccess.Add(Received);
        Hub.OnCurrentTimeRequestFailed.Add(Failed);
        InterruptHandler.OnApplicationPauseEvent.Add(AskAfterPause);
        StartSession();
    }

    private void AskAfterPause(bool isPaused)
    {
        if (!isPaused)
            StartSession();
    }

    private void Received(long seconds, DateTime time, string? tag) =>
        (gwTimeOffset, pStatus) = ((long)(DateTime.UtcNow - time).TotalSeconds, Status.RECEIVED_WITH_SUCCESS);

    private void Failed(GWException error, string? tag) => pStatus = Status.RECEIVED_WITH_FAIL;
}
