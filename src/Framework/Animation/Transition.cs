namespace Framework.Animation;

/// <summary>What leads a figure by itself from one state to another.</summary>
internal sealed record Transition(AnimationState To)
{
    /// <summary>The state must have got this far (0 to 1); below 0 it may be left at once.</summary>
    public float After { get; init; } = -1;

    /// <summary>Parameters and the values that they must have.</summary>
    public (string Parameter, float Value)[] Conditions { get; init; } = [];
}
