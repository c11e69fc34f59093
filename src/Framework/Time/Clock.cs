namespace Framework;

/// <summary>
/// Time as one part of the game sees it. It moves on only in ticks, so that everything that reads it
/// within a tick sees the same moment.
/// </summary>
public sealed class Clock(string name)
{
    public string Name { get; } = name;

    /// <summary>Seconds since the clock was made.</summary>
    public double Now { get; private set; }

    /// <summary>Seconds that passed in the current tick; 0 while the clock stands.</summary>
    public float Delta { get; private set; }

    /// <summary>How fast the clock runs: 1 is life, 0.3 is slow motion.</summary>
    public float Scale { get; set; } = 1;

    public bool IsPaused { get => field || IsHeld; set; }

    /// <summary>Stops it from outside, for as long as something lies over the game. A pause may begin or end meanwhile.</summary>
    public bool IsHeld { get; set; }

    internal void Advance(float seconds)
    {
        Delta = IsPaused ? 0 : seconds * Scale;
        Now += Delta;
    }
}
