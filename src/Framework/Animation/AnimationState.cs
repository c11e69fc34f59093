namespace Framework.Animation;

/// <summary>One thing that a figure can be doing.</summary>
public sealed class AnimationState(string name, Clip clip)
{
    public static readonly AnimationState None = new("", Clip.Standing);

    public string Name { get; } = name;

    public Clip Clip { get; } = clip;

    public float Speed { get; init; } = 1;

    /// <summary>Plays the clip with left and right changed.</summary>
    public bool IsMirrored { get; init; }

    /// <summary>How long the picture takes to go over into this state.</summary>
    public float BlendSeconds { get; init; } = 0.15f;

    public float Seconds => Clip.Seconds / Speed;

    internal List<Transition> Transitions { get; } = [];
}
