namespace Framework.Animation;

/// <summary>One thing that a figure can be doing.</summary>
public sealed record AnimationState(string Name, float Seconds, bool IsLooping)
{
    public static readonly AnimationState None = new("", Seconds: 1, IsLooping: true);

    public IReadOnlyList<(float Time, string Name)> Events { get; init; } = [];
}
