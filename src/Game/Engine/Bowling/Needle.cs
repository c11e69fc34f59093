namespace Game.Engine;

/// <summary>A needle of the bowling panel: it swings between two values until it is stopped, or runs to one and stays.</summary>
public sealed class Needle
{
    private float from;
    private float to;
    private float seconds;
    private float running;
    private bool swings;

    public float Value { get; private set; }

    public bool IsRunning { get; private set; }

    /// <summary>Swings to and fro without end.</summary>
    public void Swing(float start, float end, float secondsPerSweep) => Begin(start, end, secondsPerSweep, forth: true);

    public void RunTo(float start, float end, float afterSeconds) => Begin(start, end, afterSeconds, forth: false);

    public void Stop() => IsRunning = false;

    /// <returns>True when a single run has arrived.</returns>
    public bool Advance(float passed)
    {
        if (!IsRunning)
            return false;
        running += passed;
        var sweep = running / seconds;
        if (!swings && sweep >= 1)
        {
            Value = to;
            IsRunning = false;
            return true;
        }
        var turn = sweep % 2;
        Value = float.Lerp(from, to, turn <= 1 ? turn : 2 - turn);
        return false;
    }

    private void Begin(float start, float end, float sweepSeconds, bool forth)
    {
        (from, to, seconds, swings) = (start, end, sweepSeconds, forth);
        running = 0;
        Value = start;
        IsRunning = true;
    }
}
