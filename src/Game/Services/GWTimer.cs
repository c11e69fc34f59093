/*
 * Ticks move the clock on by the screen clock's delta, and a successful time reply, whoever asked
 * for it, replaces it outright; until the first reply it runs from this machine's own UTC time.
 */
using Hub = Game.Backend.Events.Timer;

namespace Game.Services;

/// <summary>The server's last word on the time, counted on. It asks as often as <see cref="GWData.refreshRate"/> says.</summary>
public sealed class GWTimer : Singleton<GWTimer>
{
    private double nextPoll;

    /// <summary>In UTC.</summary>
    public DateTime _DateTime { get; private set; } = DateTime.UtcNow;

    public long _Timestamp => Backend.Timer.ConvertToUnixTime(_DateTime);

    public DateTime GetUpdatedTime() => _DateTime.ToLocalTime();

    protected override void Created()
    {
        base.Created();
        Hub.OnCurrentTimeRequestSuccess.Add(Received);
        InterruptHandler.OnApplicationPauseEvent.Add(PollAfterPause);
    }

    protected override void Tick()
    {
        _DateTime = _DateTime.AddSeconds(Clocks.Screen.Delta);
        var period = GWHelper.Instance._GwData.refreshRate;
        if (period == 0 || Clocks.Screen.Now < nextPoll)
            return;
        // Set before the reply comes, so a failed request waits a period too: asked at 100 with a
        // period of 30, again at 130.
        nextPoll = Clocks.Screen.Now + period;
        Backend.Timer.GetCurrentTime();
    }

    /// <summary>
    /// Zero lets the next tick ask at once, unless refreshRate is 0.
    /// </summary>
    private void PollAfterPause(bool isPaused) => nextPoll = isPaused ? nextPoll : 0;

    private void Received(long seconds, DateTime time, string? tag) => _DateTime = time;
}
