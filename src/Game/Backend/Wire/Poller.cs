namespace Game.Backend;

/// <summary>Asks the server again and again, on the clock that never stops, until it is stopped or the game ends. It doesn't wait for the answers.</summary>
internal sealed class Poller
{
    private RunningTask? running;

    public bool IsRunning => running is { IsDone: false };

    /// <param name="interval">In seconds, looked up anew each time.</param>
    public void Start(Func<float> interval, Action ask, bool onetime = false)
    {
        Stop();
        running = GWManager.instance.StartTask(Loop(interval, ask, onetime));
    }

    /// <summary>A request that is under way is still answered.</summary>
    public void Stop() => running?.Stop();

    private static IEnumerator<Wait> Loop(Func<float> interval, Action ask, bool onetime)
    {
        for (ask(); !onetime; ask())
            yield return Wait.Seconds(Math.Max(0, interval()), Clocks.Screen);
    }
}
