namespace Game.Backend;

/// <summary>The server's clock.</summary>
public static class Timer
{
    public static DateTime ConvertToDateTime(double timestamp) => DateTime.UnixEpoch.AddSeconds(timestamp);

    /// <summary>Whole seconds since 1970; the time is taken as UTC.</summary>
    public static long ConvertToUnixTime(DateTime datetime) => (long)(datetime - DateTime.UnixEpoch).TotalSeconds;

    public static void GetCurrentTime(string? TAG = null) => new BaseRequest(Endpoints.CurrentTime, TAG).Execute(
        data =>
        {
            var seconds = data.Need("timestamp").Whole();
            Events.Timer.OnCurrentTimeRequestSuccess.Raise(seconds, ConvertToDateTime(seconds), TAG);
        },
        Events.Timer.OnCurrentTimeRequestFailed.Raise);
}
