using System.Numerics;

namespace Framework.Timelines;

/// <summary>What a role does from a moment on. Whatever it doesn't say goes on as before.</summary>
public sealed record Cue(float Time)
{
    /// <summary>A figure is put there; a thing has flown there from its last place.</summary>
    public Vector3? Place { get; init; }

    public float? Yaw { get; init; }

    /// <summary>A figure is there by its next cue, at whatever pace that takes.</summary>
    public Vector3? Goal { get; init; }

    public string? Clip { get; init; }

    /// <summary>Where in the clip to begin, from 0 to 1.</summary>
    public float From { get; init; }

    /// <summary>The clip begins where the last one has got to, so that a walk keeps its step.</summary>
    public bool IsInStep { get; init; }

    public bool IsMirrored { get; init; }

    public float? Speed { get; init; }

    /// <summary>The role that the eyes follow. Any other word leaves the head to the clip.</summary>
    public string? Watches { get; init; }

    /// <summary>The role in whose stronger hand a thing lies.</summary>
    public string? Holder { get; init; }

    /// <summary>How far a thing rises above the straight way to this place.</summary>
    public float Arc { get; init; }

    /// <summary>How often a thing turns over on that way.</summary>
    public float Flips { get; init; }
}
