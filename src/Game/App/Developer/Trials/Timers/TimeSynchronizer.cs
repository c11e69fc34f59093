using System.Globalization;
using Game.Services;

namespace Game.App.Developer.Trials;

/// <summary>The server's time without a sign-in: fetched as plain text, now and after every pause, and counted on from there.</summary>
internal sealed class TimeSynchronizer : Singleton<TimeSynchronizer>
{
    private const string timeURL = "getTimestamp.php";

    /// <summary>Is told the status of every reply.</summary>
    public readonly Signal<ERestStatus> mTimeStampRequestCallBack = new();

    /// <summary>No reply came.</summary>
    public readonly Signal<RestStatus> OnFetchError = new();

    private double askedAt;
    private double? receivedAt;

    /// <summary>Seconds since 1970 at the last reply.</summary>
    public int TimeStamp { get; private set; }

    public int RealTimeStamp => TimeStamp + (int)(Clocks.Screen.Now - receivedAt ?? 0);

    public bool TimeStampReceivedFlag { get; private set; }

    public void RecordTimeStamp()
    {
        (TimeStampReceivedFlag, askedAt) = (false, Clocks.Screen.Now);
        RestManager.Instance.ResourceAt(timeURL, OnFetchError.Raise).Get(Received);
    }

    protected override void Created()
    {
        base.Created();
        InterruptHandler.OnApplicationPauseEvent.Add(AskAfterPause);
        RecordTimeStamp();
    }

    private void AskAfterPause(bool isPaused)
    {
        if (!isPaused)
            RecordTimeStamp();
    }

    private void Received(RestResponse reply)
    {
        var status = (ERestStatus)reply.Status;
        if (status == ERestStatus.Success && int.TryParse(reply.textData, CultureInfo.InvariantCulture, out var seconds))
        {
            // The server read its clock about half-way through the wait.
            (TimeStamp, receivedAt, TimeStampReceivedFlag) = (seconds + (int)(Clocks.Screen.Now - askedAt) / 2, Clocks.Screen.Now, true);
        }
        else if (status == ERestStatus.Success)
        {
            status = ERestStatus.WrongResponseFormatError;
        }
        mTimeStampRequestCallBack.Raise(status);
    }
}
