namespace Framework.Audio;

/// <summary>
/// One channel that holds a clip and plays it. It keeps its own time, so that a match without a window
/// knows as well as one with loudspeakers whether a sound is still on.
/// </summary>
public sealed class Voice(MixerGroup group)
{
    private double startedAt;
    private double? pausedAt;
    private bool isStarted;

    public AudioClip? Clip { get; set; }

    public MixerGroup Group { get; set; } = group;

    public bool Loops { get; set; }

    public float Pitch { get; set; } = 1;

    /// <summary>The level the voice was authored with.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>What a fade adds to the authored level: 1 when none is on.</summary>
    public float Fade { get; set; } = 1;

    /// <summary>What is left of its level while it makes room for another voice.</summary>
    public float Room { get; set; } = 1;

    /// <summary>How strongly it is heard, all things taken together.</summary>
    public float Level => Volume * Fade * Room * Group.Gain;

    /// <summary>Grows with each start, so that an output can tell a new start from the old one going on.</summary>
    public int Starts { get; private set; }

    public bool IsPaused => pausedAt != null;

    public bool IsPlaying => isStarted && !IsPaused && (Loops || Elapsed < Clip!.Seconds / Pitch);

    public double Elapsed => (pausedAt ?? Clocks.Screen.Now) - startedAt;

    public void Play()
    {
        if (Clip == null)
            return;
        isStarted = true;
        pausedAt = null;
        startedAt = Clocks.Screen.Now;
        Starts++;
    }

    public void Stop()
    {
        isStarted = false;
        pausedAt = null;
    }

    /// <summary>Keeps the place in the clip; only a sound that is on can be paused.</summary>
    public void Pause()
    {
        if (IsPlaying)
            pausedAt = Clocks.Screen.Now;
    }

    public void Resume()
    {
        if (pausedAt is not { } since)
            return;
        startedAt += Clocks.Screen.Now - since;
        pausedAt = null;
    }
}
