namespace Game.Backend.Events;

public static class Timer
{
    /// <summary>The server's time in seconds since 1970, and the same as a date in UTC.</summary>
    public static readonly Signal<long, DateTime, string?> OnCurrentTimeRequestSuccess = new();
    public static readonly Signal<GWException, string?> OnCurrentTimeRequestFailed = new();
    public static readonly Signal<Backend.Timer, string?> OnTimerAddSuccess = new();
    public static readonly Signal<GWException, string?> OnTimerAddFailed = new();
    public static readonly Signal<Backend.Timer, string?> OnTimerCancelSuccess = new();
    public static readonly Signal<GWException, string?> OnTimerCancelFailed = new();
}
