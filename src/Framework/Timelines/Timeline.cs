namespace Framework.Timelines;

/// <summary>A short film as it was written: who does what and when, and how the camera sees it. Places are in the world.</summary>
public sealed class Timeline(string name)
{
    /// <summary>Stands for one that is missing: nothing is seen, and it is over at once.</summary>
    public static Timeline Empty { get; } = new("");

    public string Name { get; } = name;

    public float Seconds { get; internal set; }

    /// <summary>The occasion that it is made for; empty when it suits any.</summary>
    public string Occasion { get; internal set; } = "";

    /// <summary>What follows it is seen from where its camera has got to.</summary>
    public bool LeavesCamera { get; internal set; }

    /// <summary>In the order in which the text first names them.</summary>
    public List<Track> Tracks { get; } = [];

    public List<CameraKey> Camera { get; } = [];

    /// <summary>The moments at which it waits until whoever plays it lets it go on.</summary>
    public List<float> Waits { get; } = [];

    /// <summary>What is laid over the picture, in words that whoever plays it understands.</summary>
    public List<(float Time, string[] Words)> Graphics { get; } = [];
}

/// <summary>All that one role does, by time.</summary>
public sealed record Track(string Role, List<Cue> Cues);
