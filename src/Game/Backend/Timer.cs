namespace Game.Backend;

/// <summary>The server's clock, and an alarm that it keeps for a player. He hears of it with his news.</summary>
/// <param name="timestamp">When it goes off, in seconds since 1970.</param>
public sealed record Timer(GWUser owner, string? timer_id, long timestamp, int type)
{
    private const int Once = 1;
    private const int Repeating = 2;

    public static DateTime ConvertToDateTime(double timestamp) => DateTime.UnixEpoch.AddSeconds(timestamp);

    /// <summary>Whole seconds since 1970; the time is taken as UTC.</summary>
    public static long ConvertToUnixTime(DateTime datetime) => (long)(datetime - DateTime.UnixEpoch).TotalSeconds;

    public static void GetCurrentTime(string? TAG = null) => new BaseRequest(Endpoints.CurrentTime, TAG).Execute(
        data =>
        {
            var seconds = data.Need("timestamp").Whole();
            GWManager.User?.Writes.NoteTime(seconds);
            Events.Timer.OnCurrentTimeRequestSuccess.Raise(seconds, ConvertToDateTime(seconds), TAG);
        },
        Events.Timer.OnCurrentTimeRequestFailed.Raise);

    /// <param name="interval">In seconds.</param>
    /// <param name="type">1 goes off once, 2 again and again.</param>
    public static void AddTimer(GWUser owner, long interval, int type = Once, string? TAG = null)
    {
        var start_time = ConvertToUnixTime(DateTime.UtcNow);
        Endpoints.AddTimer.Ask(TAG, owner).AddIfGiven("timeout", type == Once ? interval : null).AddIfGiven("period", type == Repeating ? interval : null)
            .Execute(data => Events.Timer.OnTimerAddSuccess.Raise(new(owner, data.NeedTextOrNull("timer_id"), start_time + interval, type), TAG));
    }

    public void Cancel(string? TAG = null) => Endpoints.CancelTimer.Ask(TAG, timer_id ?? "").Execute(_ => Events.Timer.OnTimerCancelSuccess.Raise(this, TAG));
}
