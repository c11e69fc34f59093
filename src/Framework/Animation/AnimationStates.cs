namespace Framework.Animation;

/// <summary>All that one kind of figure can do, by name.</summary>
public class AnimationStates
{
    public static readonly AnimationStates Any = new();

    private readonly Dictionary<string, AnimationState> states = [];

    public virtual AnimationState Find(string name)
    {
        if (!states.TryGetValue(name, out var state))
            states[name] = state = new AnimationState(name, Seconds: 1, IsLooping: false);
        return state;
    }
}
